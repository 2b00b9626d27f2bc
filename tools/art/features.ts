import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { bundleOf, SHARED } from '../homes';
import { ModuleLoader } from '../layouts/ModuleLoader';
import { type Borders, SHARP } from './drawing';
import type { Art } from './index';
import { draw, drawingKey, kept, render } from './render';
import { cutAtlas } from './spineAtlas';

/** A picture on its way into an atlas. */
export interface Picture {
  /** Folders and name below "altas". */
  path: string;
  /** Equal keys, equal pixels. */
  key: string;
  /** Design units. */
  width: number;
  height: number;
  /** Pixels for one design unit. */
  scale: number;
  sliced?: Borders;
  /** Pictures of one such name share atlas pages. */
  page: string;
  png(): Promise<Buffer>;
}

interface BundleArt extends Pick<Art, 'skeletons' | 'sounds'> {
  bundle: string;
  pictures: Picture[];
  /** Files in the place of skeletons and sounds, by the same names. */
  exports: Record<string, string>;
  recordings: Record<string, string>;
}

/** Before it is clear where the folder's things lie. */
type FolderArt = Omit<BundleArt, 'bundle'> & Pick<Art, 'bundle'>;

const modules = new ModuleLoader();

/**
 * Reads the `art.ts` files and `art/` folders below a folder, in the order of their paths. What can't be read is left
 * out and named in `mistakes`.
 */
export async function readFeatureArt(source: string, mistakes: string[] = []): Promise<BundleArt[]> {
  modules.forgetChanged();
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).sort();
  const folders = new Set(files.filter((file) => /^art(\.ts)?$/.test(basename(file))).map((file) => dirname(file)));
  const arts: BundleArt[] = [];
  for (const folder of folders) {
    const declaration = join(source, folder, 'art.ts');
    try {
      const declared: Art[] = existsSync(declaration) ? [(await modules.load(declaration)).default].flat() : [];
      for (const [index, art] of (await withFiles(declared, join(source, folder, 'art'))).entries()) {
        for (const picture of art.pictures) picture.page = `${folder} ${index}`;
        arts.push({ ...art, bundle: bundleOf(folder, art.bundle, SHARED) });
      }
    } catch (error) {
      mistakes.push(`${folder}/art.ts: ${(error as Error).message}`);
    }
  }
  return arts;
}

/** Drawings, with real pictures in the place of those that have their names. */
async function withFiles(arts: Art[], folder: string): Promise<FolderArt[]> {
  const result = arts.map(({ pictures = {}, ...art }): FolderArt => {
    const drawn = Object.entries(pictures).map(([path, drawing]): Picture => {
      const { width, height, scale, sliced } = drawing;
      const key = drawingKey(drawing);
      return { path, key, width, height, scale, sliced, page: '', png: () => render(drawing, key) };
    });
    return { ...art, pictures: drawn, exports: {}, recordings: {} };
  });
  const files = existsSync(folder) ? readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort() : [];
  const isReal = (file: string) => /\.(json|skel|atlas|mp3|ogg|wav)$/.test(file);
  if (!result.length && files.some((file) => isReal(file) || /\.(png|svg)$/.test(file)))
    result.push({ pictures: [], exports: {}, recordings: {} });
  const packed = new Set<string>();
  for (const file of files.filter((name) => name.endsWith('.atlas'))) {
    const { pages, pictures } = await cutAtlas(join(folder, file));
    for (const page of pages) packed.add(join(dirname(file), page));
    result[0].pictures.push(...pictures);
  }
  for (const file of files.filter((name) => isReal(name) && !name.endsWith('.atlas'))) {
    const kind = /\.(json|skel)$/.test(file) ? 'skeletons' : 'sounds';
    const path = file.replaceAll('\\', '/').replace(/\.\w+$/, '');
    const named = (art: FolderArt) => Object.keys(art[kind] ?? {}).find((name) => basename(name) === basename(path));
    const home = result.find(named) ?? result[0];
    home[kind === 'sounds' ? 'recordings' : 'exports'][named(home) ?? path] = join(folder, file);
  }
  for (const file of files.filter((name) => /\.(png|svg)$/.test(name) && !packed.has(name))) {
    const path = file.replace(/(@\dx)?\.\w+$/, '');
    const isSame = (drawn: Picture) => basename(drawn.path) === basename(path);
    const home = result.find(({ pictures }) => pictures.some(isSame));
    if (home) {
      home.pictures = home.pictures.map((drawn) => (isSame(drawn) ? readPicture(join(folder, file), drawn) : drawn));
      continue;
    }
    result[0].pictures.push({ ...readPicture(join(folder, file)), path });
  }
  return result;
}

/** A picture file, in the place of a drawing when there is one. "name@2x.png" has two pixels for each unit. */
function readPicture(file: string, drawn?: Picture): Picture {
  const content = readFileSync(file);
  const isSvg = file.endsWith('.svg');
  const size = isSvg
    ? new Resvg(content, { font: { loadSystemFonts: false } })
    : { width: content.readUInt32BE(16), height: content.readUInt32BE(20) };
  const declaredScale = isSvg ? SHARP : Number(/@(\d)x/.exec(file)?.[1] ?? 1);
  const width = drawn?.width ?? (isSvg ? size.width : size.width / declaredScale);
  const scale = isSvg ? (drawn?.scale ?? SHARP) : size.width / width;
  const pixels = Math.round(width * scale);
  const key = createHash('sha1').update(content).update(String(pixels)).digest('hex');
  const png = async () => (isSvg ? kept(`pictures/${key}.png`, () => draw(content.toString(), pixels)) : content);
  const height = drawn?.height ?? (size.height * width) / size.width;
  return { path: '', page: '', ...drawn, key, width, height, scale, png };
}
