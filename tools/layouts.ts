// Compiles the layouts: `*.prefab.tsx` to plain data.
// By hand: npx tsx tools/layouts.ts
// To look at one: npx tsx tools/layouts.ts --png prefabs/panels/UIFoo /tmp/foo.png [width height]

import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Declaration } from '../src/app/data';
import type { PrefabPack } from '../src/engine/bundleFormat';
import type { PrefabNode } from '../src/engine/prefabFormat';
import type { Prefab } from '../src/ui/kit/element';
import { ROOT } from './cache';
import { bundleOf, START } from './homes';
import { ModuleLoader } from './layouts/ModuleLoader';
import { Pictures } from './layouts/Pictures';
import { filesNamed, SourceFiles } from './layouts/SourceFiles';
import { Surroundings } from './layouts/Surroundings';
import { showSamples } from './layouts/samples';
import { Texts } from './layouts/Texts';
import { viewClasses, writePanels, writeViews } from './layouts/viewsFile';
import { writePrefab } from './layouts/writePrefab';

/** Samples for people who make panels; their classes don't go into the client. */
const GALLERY = /\.gallery\.prefab\.tsx$/;

interface CompiledFile {
  prefabs: { bundle: string; path: string; root: PrefabNode }[];
  /** Classes that its layouts use. */
  classes: string[];
  mistakes: string[];
}

export interface Layouts {
  /** Bundle name to its layouts. */
  packs: Map<string, PrefabPack>;
  /** Plain sentences, each with the file it is about. */
  mistakes: string[];
}

/** Compiles all layouts, and later only what changed. One of it lives as long as the dev server. */
export class LayoutCompiler {
  private readonly loader = new ModuleLoader();
  private readonly pictures = new Pictures();
  private readonly texts = new Texts();
  private readonly artFiles = new SourceFiles(/(^|[/\\])art(\.ts$|[/\\])/, this.loader);
  private readonly dataFiles = new SourceFiles(/\.data\.ts$/, this.loader);
  private files = new Map<string, CompiledFile>();
  private running: Promise<unknown> = Promise.resolve();

  /** Also brings `src/generated/views` up to date. Mistakes leave out only what they are about. */
  compile(): Promise<Layouts> {
    const result = this.running.then(() => this.run());
    this.running = result.catch(() => {});
    return result;
  }

  /** A layout with samples in place of what the code will show. They stay in it: for a process that only draws. */
  async preview(path: string) {
    await this.refresh();
    for (const file of filesNamed(/\.prefab\.tsx$/)) {
      const prefab = (await this.prefabsOf(file)).find((each) => each.path === path);
      if (!prefab) continue;
      const surroundings = new Surroundings(prefab.bundle, this.pictures, this.texts, true);
      const root = writePrefab(showSamples(prefab.root), surroundings);
      return { root, bundle: prefab.bundle, mistakes: surroundings.mistakes };
    }
    throw new Error(`There is no layout ${path}`);
  }

  /** Draws pictures for previews. */
  get art() {
    return this.pictures;
  }

  /** Forgets what has changed on disk, with all that depends on it. */
  private async refresh() {
    const stale = this.loader.forgetChanged();
    for (const file of stale) this.files.delete(file);
    if (await this.artFiles.loadChanged(stale)) {
      await this.pictures.read();
      this.files.clear();
    }
    const data = await this.dataFiles.loadChanged(stale);
    if (data) {
      this.texts.read(data.flat() as Declaration[]);
      this.files.clear();
    }
  }

  private async run(): Promise<Layouts> {
    await this.refresh();
    const files = new Map<string, CompiledFile>();
    for (const file of filesNamed(/\.prefab\.tsx$/))
      files.set(file, this.files.get(file) ?? (await this.compileFile(file)));
    this.files = files;

    const mistakes = [...files].flatMap(([file, compiled]) =>
      compiled.mistakes.map((text) => `${short(file)}: ${text}`),
    );
    const packs = collect(files, mistakes);
    this.writeModules(files, mistakes);
    return { packs, mistakes };
  }

  /** The modules that bring the classes of the layouts, and the names of all panels. */
  private writeModules(files: Map<string, CompiledFile>, mistakes: string[]) {
    const uses = new Map<string, string>();
    const users = new Map<string, Set<string>>();
    for (const [file, { classes, prefabs }] of files) {
      for (const name of classes) {
        uses.set(name, short(file));
        users.set(name, new Set([...(users.get(name) ?? []), ...prefabs.map(({ bundle }) => bundle)]));
      }
    }
    const classes = viewClasses(uses, mistakes);
    writeViews(classes, users);
    writePanels(
      [...files].flatMap(([file, { prefabs }]) => (GALLERY.test(file) ? [] : prefabs.map(({ path }) => path))),
      classes,
    );
  }

  private async compileFile(file: string): Promise<CompiledFile> {
    const compiled: CompiledFile = { prefabs: [], classes: [], mistakes: [] };
    const classes = new Set<string>();
    try {
      for (const { bundle, path, root, isSample } of await this.prefabsOf(file)) {
        const surroundings = new Surroundings(bundle, this.pictures, this.texts, isSample);
        const shown = isSample ? showSamples(root) : root;
        compiled.prefabs.push({ bundle, path, root: writePrefab(shown, surroundings) });
        compiled.mistakes.push(...surroundings.mistakes.map((text) => `${path}: ${text}`));
        for (const name of surroundings.classes) classes.add(name);
      }
    } catch (error) {
      compiled.mistakes.push(error instanceof Error ? error.message : String(error));
    }
    compiled.classes = [...classes];
    return compiled;
  }

  private async prefabsOf(file: string): Promise<(Prefab & { bundle: string })[]> {
    const exported = (await this.loader.load(file)).default;
    const prefabs: Prefab[] = [exported].flat();
    if (!prefabs.every((prefab) => prefab?.root)) {
      throw new Error("has no default export made by prefab('path', <…/>)");
    }
    const place = relative(join(ROOT, 'src'), file);
    return prefabs.map((prefab) => ({
      ...prefab,
      bundle: GALLERY.test(file) ? 'gallery' : bundleOf(place, prefab.bundle, START),
    }));
  }
}

const short = (file: string) => relative(ROOT, file);

function collect(files: Map<string, CompiledFile>, mistakes: string[]) {
  const packs = new Map<string, PrefabPack>();
  const owners = new Map<string, string>();
  for (const [file, { prefabs }] of files) {
    for (const { bundle, path, root } of prefabs) {
      const key = `${bundle}/${path}`;
      if (owners.has(key)) mistakes.push(`${short(file)}: ${path} is already laid out in ${owners.get(key)}`);
      owners.set(key, short(file));
      let pack = packs.get(bundle);
      if (!pack) packs.set(bundle, (pack = {}));
      pack[path] = root;
    }
  }
  return packs;
}

/** All layouts by bundle, for a build. Throws one error that names every mistake. */
export async function compileLayouts(): Promise<Map<string, PrefabPack>> {
  const { packs, mistakes } = await new LayoutCompiler().compile();
  if (mistakes.length) throw new Error(`Layouts:\n${mistakes.map((text) => `  ${text}`).join('\n')}`);
  return packs;
}

async function main([flag, path, target, width, height]: string[]) {
  if (flag === '--png') {
    // Named so that the build, which includes this file, doesn't take in the renderer.
    const drawing = new URL('./layouts/drawPreview.ts', import.meta.url).href;
    const { drawPreview }: typeof import('./layouts/drawPreview') = await import(drawing);
    const compiler = new LayoutCompiler();
    const { root, bundle, mistakes } = await compiler.preview(path);
    for (const text of mistakes) console.log(text);
    await drawPreview(root, bundle, compiler.art, target, Number(width) || 750, Number(height) || 1334);
    return;
  }
  const packs = await compileLayouts();
  const count = [...packs.values()].reduce((sum, pack) => sum + Object.keys(pack).length, 0);
  console.log(`layouts: ${count} in ${packs.size} bundles`);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  main(process.argv.slice(2)).catch((error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
}
