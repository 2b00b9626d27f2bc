// Builds the asset bundles: pictures, skeletons, sounds, layouts and documents.
// By hand: npx tsx tools/bundles.ts
// To look at the art, as a PNG:
//   --sheet /tmp/sheet.png [resources-atlas]   all pictures, or those of a bundle
//   --film /tmp/film.png spine/chest           the motions of a skeleton
//   --emoji /tmp/emoji.png fish boat           the emoji with such names

import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { BundleIndex, Catalogue, FrameInfo, PrefabPack } from '../src/engine/bundleFormat';
import { pack } from './art/atlas';
import { type Picture, readFeatureArt } from './art/features';
import { drawEmoji, drawFilm, drawSheet } from './art/look';
import { kept } from './art/render';
import { CACHE, ROOT } from './cache';
import { collectDocuments } from './data';
import { type Content, type Formats, PAGE_FORMATS } from './formats';
import { writeGenerated } from './gather';
import { SHARED, START } from './homes';
import { LayoutCompiler, type Layouts } from './layouts';
import { type Puppet, toSkeleton } from './skeletons/puppet';
import { toMp3 } from './sounds/mp3';
import type { Recipe } from './sounds/recipe';
import { loopPart, SAMPLE_RATE, synthesise } from './sounds/synth';

/** Everything that goes into one bundle. */
interface Bundle {
  pictures: Picture[];
  /** These by asset path. */
  skeletons: Record<string, Puppet>;
  sounds: Record<string, Recipe>;
  /** Files that a studio has made, in the place of skeletons and sounds of the same paths. */
  files: Record<string, string>;
  documents: Record<string, unknown>;
  layouts?: PrefabPack;
}

interface BuildOptions {
  /** Folder with the features. */
  source: string;
  /** Folder for the bundles. */
  output: string;
  documents(): Promise<Map<string, Record<string, unknown>>>;
  layouts(): Promise<Layouts>;
  /** Those of browsers unless given. */
  formats?: Formats;
  /** Hears what lies where. */
  onCatalogue?(catalogue: Catalogue): void;
}

/** The bundle whose panel comes first, and what darkens the screen under a dialog. */
const LOGIN = 'login';
const MASK = 'ui_white';
/** What code alone brings to the main screen: the tile behind each item, the chest, the player's face and his gold. */
const BY_CODE = /^(icon_quality|chest|avatar)_|^icon_gold$/;
/** So many icons that are drawn together are a set. */
const SET = 8;

const layouts = new LayoutCompiler();

export const CLIENT: BuildOptions = {
  source: join(ROOT, 'src'),
  output: join(ROOT, 'src/generated/public/bundles'),
  documents: collectDocuments,
  layouts: () => layouts.compile(),
  onCatalogue(catalogue) {
    const content = `import { bundles } from '../engine';\n\nbundles.describe(${JSON.stringify(catalogue)});\n`;
    writeGenerated('catalogue.ts', content);
  },
};

/** The generators' own state: another way to draw or to pack makes all bundles new. */
const TOOLS = hash(['bundles.ts', 'art/atlas.ts', 'art/render.ts'].map(readTool).join());
const SYNTHESISER = hash(['sounds/synth.ts', 'sounds/mp3.ts'].map(readTool).join());

function readTool(file: string) {
  return readFileSync(join(ROOT, 'tools', file), 'utf8');
}

function hash(content: string | Buffer): string {
  return createHash('sha1').update(content).digest('hex').slice(0, 16);
}

interface BuildResult {
  /** Names of the bundles that were built; the others had no change. */
  changed: string[];
  /** What was left out of the bundles, and why: sentences for whoever wrote it. */
  mistakes: string[];
}

/** Builds what changed since the last time. */
export async function buildBundles(options: BuildOptions = CLIENT): Promise<BuildResult> {
  const { bundles, mistakes } = await collect(options);
  options.onCatalogue?.(describe(bundles));
  const { output, formats = PAGE_FORMATS } = options;
  const stateFile = join(CACHE, `bundles-${hash(output + TOOLS + readTool(formats.tool))}.json`);
  const before: Record<string, BundleState> = existsSync(stateFile) ? JSON.parse(readFileSync(stateFile, 'utf8')) : {};
  const after: Record<string, BundleState> = {};
  const changed: string[] = [];
  await Promise.all(
    [...bundles.keys()].map(async (name) => {
      const known = before[name] && isInPlace(join(output, name), before[name].index) ? before[name] : undefined;
      const missing: string[] = [];
      after[name] = await buildBundle(name, bundles, join(output, name), formats, known, missing);
      if (after[name] !== known) changed.push(name);
      mistakes.push(...missing);
    }),
  );
  if (existsSync(output)) {
    for (const name of readdirSync(output)) if (!bundles.has(name)) rmSync(join(output, name), { recursive: true });
  }
  if (changed.length) {
    mkdirSync(CACHE, { recursive: true });
    writeFileSync(stateFile, JSON.stringify(after));
  }
  return { changed: changed.sort(), mistakes };
}

async function collect({ source, documents, layouts }: BuildOptions) {
  const bundles = new Map<string, Bundle>();
  const bundle = (name: string) => {
    const known = bundles.get(name) ?? { pictures: [], skeletons: {}, sounds: {}, files: {}, documents: {} };
    bundles.set(name, known);
    return known;
  };
  const mistakes: string[] = [];
  for (const art of await readFeatureArt(source, mistakes)) {
    const { pictures, skeletons, sounds, files } = bundle(art.bundle);
    Object.assign(files, art.exports);
    for (const [sound, file] of Object.entries(art.recordings)) files[`sounds/${sound}`] = file;
    pictures.push(...art.pictures);
    Object.assign(skeletons, art.skeletons);
    for (const [sound, recipe] of Object.entries(art.sounds ?? {})) sounds[`sounds/${sound}`] = recipe;
  }
  for (const [name, texts] of await documents()) Object.assign(bundle(name).documents, texts);
  const { packs, mistakes: layoutMistakes } = await layouts();
  for (const [name, prefabs] of packs) bundle(name).layouts = prefabs;
  shareItemIcons(bundles);
  packFirstScreens(bundles);
  return { bundles, mistakes: [...mistakes, ...layoutMistakes] };
}

/**
 * Any bag may show any item: their icons are shared, whoever draws them. A set, such as all pieces of one quality, keeps
 * its page; of the others those of one kind lie together.
 */
function shareItemIcons(bundles: Bundles) {
  const data = bundles.get(START)?.documents['config/data'] as { Item?: GameTables['Item'][] } | undefined;
  const kinds = new Map(data?.Item?.map(({ icon, type }) => [icon, type]));
  const shared = bundles.get(SHARED);
  if (!shared) return;
  for (const bundle of bundles.values()) {
    const isIcon = (picture: Picture) => kinds.has(pictureName(picture));
    const icons = bundle.pictures.filter(isIcon);
    for (const page of new Set(icons.map((icon) => icon.page))) {
      const set = icons.filter((icon) => icon.page === page);
      for (const icon of set)
        icon.page = set.length < SET ? `items of kind ${kinds.get(pictureName(icon))}` : `items of ${page}`;
    }
    if (bundle === shared) continue;
    bundle.pictures = bundle.pictures.filter((picture) => !isIcon(picture));
    shared.pictures.push(...icons);
  }
}

/** What a player sees first lies on pages of its own, however many pictures there are to share. */
function packFirstScreens(bundles: Bundles) {
  const shared = bundles.get(SHARED);
  if (!shared) return;
  const layoutsOf = (name: string) => bundles.get(name)?.layouts;
  const login = shownIn({ ...layoutsOf(LOGIN), wait: layoutsOf(START)?.['prefabs/panels/UIWait'] }, bundles);
  const main = shownIn({ ...layoutsOf('mainscreen'), ...layoutsOf('boxes') }, bundles);
  const screenOf = (name: string) => {
    if (login.has(name)) return LOGIN;
    return main.has(name) || BY_CODE.test(name) ? 'main screen' : undefined;
  };
  for (const picture of shared.pictures) picture.page = screenOf(pictureName(picture)) ?? picture.page;
  // They also come before the others.
  const isLater = (picture: Picture) => Number(!screenOf(pictureName(picture)));
  shared.pictures.sort((a, b) => isLater(a) - isLater(b));
}

/** Names of the pictures that layouts show, also as parts of skeletons. */
function shownIn(layouts: object, bundles: Bundles) {
  const text = JSON.stringify(layouts);
  const shown = new Set([MASK, ...[...text.matchAll(/"image":"([^"]+)"/g)].map(([, image]) => image)]);
  const skeletons: Bundle['skeletons'] = Object.assign({}, ...[...bundles.values()].map((bundle) => bundle.skeletons));
  for (const [, skeleton] of text.matchAll(/"skeleton":"([^"]+)"/g)) {
    for (const { picture } of Object.values(skeletons[skeleton]?.parts ?? {})) if (picture) shown.add(picture);
  }
  return shown;
}

type Bundles = Map<string, Bundle>;

const isSound = (path: string) => path.startsWith('sounds/');

/** What lies where. People's samples are found by their own bundle only. */
function describe(bundles: Bundles): Catalogue {
  const lists = [...bundles].map(([name, { pictures, skeletons, sounds, files, layouts = {} }]) => {
    const made = Object.keys(files);
    const all = {
      frame: [...new Set(pictures.map(pictureName))],
      prefab: Object.keys(layouts),
      skeleton: [...new Set([...Object.keys(skeletons), ...made.filter((path) => !isSound(path))])],
      sound: [...new Set([...Object.keys(sounds), ...made.filter(isSound)])],
    };
    return [name, Object.fromEntries(Object.entries(all).filter(([, names]) => names.length > 0))] as const;
  });
  return Object.fromEntries(lists.sort(([a], [b]) => (a < b ? -1 : 1)));
}

/** A picture that something in a bundle shows: its own, a shared one, or anybody's. */
function findPicture(name: string, home: string, bundles: Bundles) {
  for (const bundle of new Set([home, SHARED, ...bundles.keys()])) {
    const picture = bundles.get(bundle)?.pictures.findLast((one) => pictureName(one) === name);
    if (picture) return { bundle, picture };
  }
  return undefined;
}

/** Bundles whose pictures are named by the layouts and skeletons of this one. */
function needsOf(home: string, bundles: Bundles): string[] {
  const { layouts, skeletons } = bundles.get(home)!;
  const named = JSON.stringify(layouts ?? {}).matchAll(/"bundle":"([^"]+)"/g);
  const parts = Object.values(skeletons).flatMap((skeleton) => Object.values(skeleton.parts));
  const ofParts = parts.map(({ picture }) => picture && findPicture(picture, home, bundles)?.bundle);
  const needs = new Set(
    [...named].map(([, bundle]) => bundle).concat(ofParts.filter((bundle) => !!bundle) as string[]),
  );
  needs.delete(home);
  return [...needs].filter((bundle) => bundles.has(bundle)).sort();
}

/** What the last build made of a bundle. */
interface BundleState {
  key: string;
  picturesKey: string;
  index: BundleIndex;
}

async function buildBundle(
  name: string,
  bundles: Bundles,
  folder: string,
  formats: Formats,
  before: BundleState | undefined,
  mistakes: string[],
): Promise<BundleState> {
  const bundle = bundles.get(name)!;
  const picturesKey = hash(JSON.stringify([TOOLS, bundle.pictures]));
  const skeletons = writeSkeletons(name, bundles, mistakes);
  const needs = needsOf(name, bundles);
  const json = mapValues(bundle.documents, (document) => JSON.stringify(document));
  const prefabs = bundle.layouts && JSON.stringify(bundle.layouts);
  const made = mapValues(bundle.files, (file) => ({ content: readFileSync(file), kind: endingOf(file, formats) }));
  for (const [path, { kind }] of Object.entries(made)) {
    if (isSound(path) && !formats.recordings.includes(kind))
      mistakes.push(`${name}: ${path}: ${kind} can't be played there, only ${formats.recordings.join(', ')}`);
  }
  const files = mapValues(made, ({ content }) => hash(content));
  const key = hash(JSON.stringify([picturesKey, SYNTHESISER, skeletons, json, prefabs, needs, bundle.sounds, files]));
  if (before?.key === key) return before;

  mkdirSync(folder, { recursive: true });
  const write = ([content, ending]: Content) => {
    const file = `${hash(content)}.${ending}`;
    if (!existsSync(join(folder, file))) putInPlace(join(folder, file), content);
    return file;
  };
  const writeText = (text: string) => write(formats.document(text));
  const sounds = Object.entries(bundle.sounds).map(async ([path, recipe]) => {
    const { loopMargin } = formats;
    const name = `sounds/${hash(SYNTHESISER + loopMargin + JSON.stringify(recipe))}.mp3`;
    const content = await kept(name, () => toMp3(synthesise(recipe, loopMargin), SAMPLE_RATE));
    return [path, write([content, 'mp3']) + loopPart(recipe, loopMargin)];
  });
  const writeMade = (belongs: (path: string) => boolean) =>
    mapValues(Object.fromEntries(Object.entries(made).filter(([path]) => belongs(path))), ({ content, kind }) =>
      write([content, kind]),
    );
  const index: BundleIndex = {
    name,
    ...(before?.picturesKey === picturesKey
      ? before.index
      : await buildAtlas(name, bundle.pictures, formats, write, mistakes)),
    json: mapValues(json, writeText),
    skeletons: { ...mapValues(skeletons, writeText), ...writeMade((path) => !isSound(path)) },
    sounds: { ...Object.fromEntries(await Promise.all(sounds)), ...writeMade(isSound) },
    ...(prefabs && { prefabs: writeText(prefabs), layouts: Object.keys(bundle.layouts!) }),
    ...(needs.length > 0 && { needs }),
  };
  putInPlace(join(folder, 'index.json'), JSON.stringify(index));
  removeOldFiles(folder, index);
  // What lacks something is built again next time, and says so again.
  return mistakes.length ? { key: '', picturesKey: '', index } : { key, picturesKey, index };
}

function endingOf(file: string, formats: Formats) {
  const ending = extname(file).slice(1);
  return ending === 'skel' ? formats.skeleton : ending;
}

/** Writes a file so that whoever reads it meanwhile never sees half of it. */
function putInPlace(path: string, content: string | Buffer) {
  writeFileSync(`${path}.${process.pid}`, content);
  renameSync(`${path}.${process.pid}`, path);
}

function writeSkeletons(name: string, bundles: Bundles, mistakes: string[]): Record<string, string> {
  const sizeOf = (picture: string) => {
    const found = findPicture(picture, name, bundles);
    if (!found) throw new Error(`there is no picture "${picture}"`);
    return found.picture;
  };
  const written: Record<string, string> = {};
  for (const [path, puppet] of Object.entries(bundles.get(name)!.skeletons)) {
    try {
      written[path] = JSON.stringify(toSkeleton(puppet, sizeOf));
    } catch (error) {
      mistakes.push(`${name}: ${path}: ${(error as Error).message}`);
    }
  }
  return written;
}

function mapValues<T, R>(record: Record<string, T>, change: (value: T) => R): Record<string, R> {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));
}

const pictureName = ({ path }: Picture) => path.slice(path.lastIndexOf('/') + 1);

async function buildAtlas(
  bundle: string,
  pictures: Picture[],
  formats: Formats,
  write: (content: Content) => string,
  mistakes: string[],
) {
  // The last of several with one path counts, and equal pictures lie in the atlas once.
  const byPath = new Map(pictures.map((picture) => [picture.path, picture]));
  const unique = new Map([...byPath.values()].map((picture) => [picture.key, picture]));
  const drawn = new Map<string, Buffer>();
  await Promise.all(
    [...unique.values()].map(async (picture) => {
      try {
        drawn.set(picture.key, await picture.png());
      } catch (error) {
        mistakes.push(`${bundle}: ${picture.path}: ${(error as Error).message}`);
      }
    }),
  );
  // In their own order, whichever was ready first: equal pictures make equal pages.
  const keys = [...unique.keys()].filter((key) => drawn.has(key));
  const { pages, places } = await pack(keys.map((key) => ({ png: drawn.get(key)!, page: unique.get(key)!.page })));
  const frames = [...byPath.values()].flatMap(({ key, path, scale, sliced }): [string, FrameInfo][] => {
    const place = places[keys.indexOf(key)];
    if (!place) return [];
    return [[`altas/${path}/spriteFrame`, { ...place, ...(scale !== 1 && { scale }), ...(sliced && { sliced }) }]];
  });
  const files = pages.map(async (canvas) => {
    const { file, mask } = await formats.page(canvas);
    return { file: write(file), ...(mask && { mask: write(mask) }), width: canvas.width, height: canvas.height };
  });
  return { pages: await Promise.all(files), frames: Object.fromEntries(frames) };
}

function filesOf({ pages, json, skeletons, sounds, prefabs }: BundleIndex): string[] {
  const named = [json, skeletons, sounds].flatMap((files) => Object.values(files).map((file) => file.split('#')[0]));
  return [
    'index.json',
    ...pages.flatMap(({ file, mask }) => (mask ? [file, mask] : [file])),
    ...named,
    ...(prefabs ? [prefabs] : []),
  ];
}

/** Whether a folder still holds what was built: other runs of this tool write there too. */
function isInPlace(folder: string, index: BundleIndex): boolean {
  if (!filesOf(index).every((file) => existsSync(join(folder, file)))) return false;
  return readFileSync(join(folder, 'index.json'), 'utf8') === JSON.stringify(index);
}

/** Milliseconds that a replaced file stays, for a client that started with the index before. */
const KEPT = 10 * 60_000;

function removeOldFiles(folder: string, index: BundleIndex) {
  const used = new Set(filesOf(index));
  for (const file of readdirSync(folder)) {
    const path = join(folder, file);
    if (!used.has(file) && Date.now() - statSync(path).mtimeMs > KEPT) rmSync(path);
  }
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const [option, file, ...names] = process.argv.slice(2);
  const view = { '--sheet': drawSheet, '--film': drawFilm, '--emoji': drawEmoji }[option];
  if (view) writeFileSync(file, await (view as (...names: string[]) => Promise<Buffer>)(...names));
  else {
    const { changed, mistakes } = await buildBundles();
    console.log(`bundles: ${changed.length ? `built ${changed.join(', ')}` : 'unchanged'}`);
    for (const mistake of mistakes) console.error(`  ${mistake}`);
    if (mistakes.length) process.exitCode = 1;
  }
}
