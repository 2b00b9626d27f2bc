import { spawn } from 'node:child_process';
import type { Plugin, ViteDevServer } from 'vite';
import type { PrefabNode } from '../src/engine/prefabFormat';
import { ROOT } from './cache';
import { LayoutCompiler } from './layouts';

/** What the page gets when layouts have changed. */
export interface ChangedLayout {
  bundle: string;
  path: string;
  prefab: PrefabNode;
}

/** Layouts, the parts that they share, and their building blocks. */
const LAYOUT = /\.tsx$|[/\\]ui[/\\]kit[/\\]/;
/** What the generators read. */
const CONTENT = /\.(data|records)\.ts$|[/\\]art\.ts$|[/\\]art[/\\]/;
/** What they only list: the rest is up to whoever imports it. */
const LISTED = /(\.(dots|entries|server)|Manager)\.ts$/;

/** While the client is being worked on: changed layouts show at once, other sources are generated anew. */
export function liveSources(): Plugin {
  return {
    name: 'live-sources',
    apply: 'serve',
    configureServer(server) {
      const layouts = new LiveLayouts(server);
      const onChange = (file: string, isListChanged = true) => {
        if (LAYOUT.test(file)) layouts.update();
        else if (CONTENT.test(file)) generate().then(() => layouts.reload());
        else if (isListChanged && LISTED.test(file)) generate();
      };
      server.watcher.on('change', (file) => onChange(file, false));
      server.watcher.on('add', (file) => onChange(file));
      server.watcher.on('unlink', (file) => onChange(file));
    },
  };
}

class LiveLayouts {
  private readonly compiler = new LayoutCompiler();
  /** The layouts as the page has them, by bundle and path. */
  private shown = this.compile(new Map());

  constructor(private readonly server: ViteDevServer) {}

  async update() {
    const before = await this.shown;
    this.shown = this.compile(before);
    const changed: ChangedLayout[] = [];
    for (const [key, text] of await this.shown) {
      if (before.get(key) === text) continue;
      const [bundle, path] = key.split(':');
      changed.push({ bundle, path, prefab: JSON.parse(text) });
    }
    if (changed.length === 0) return;
    this.server.ws.send('layouts', changed);
    // Pages that load later read the bundles.
    await generate();
    if (changed.some(({ path }) => !path.startsWith('prefabs/'))) this.reload();
  }

  /** For what the page doesn't change while it runs, such as its first scene. */
  reload() {
    this.server.ws.send({ type: 'full-reload' });
  }

  /** All layouts as texts; while a source that they need is broken, those from before. */
  private async compile(before: Map<string, string>) {
    const texts = new Map<string, string>();
    try {
      const { packs, mistakes } = await this.compiler.compile();
      for (const mistake of mistakes) console.error(mistake);
      for (const [bundle, pack] of packs) {
        for (const [path, prefab] of Object.entries(pack)) texts.set(`${bundle}:${path}`, JSON.stringify(prefab));
      }
    } catch (error) {
      console.error((error as Error).message);
      return before;
    }
    return texts;
  }
}

let last = Promise.resolve();
let waiting: Promise<void> | undefined;

/** Resolves when the generators have run with all that has changed so far. They run once at a time. */
function generate(): Promise<void> {
  waiting ??= last = last.then(() => {
    waiting = undefined;
    return new Promise((resolve) => {
      const run = spawn('npx', ['tsx', 'tools/generate.ts'], { cwd: ROOT, stdio: 'inherit' });
      run.on('exit', () => resolve());
    });
  });
  return waiting;
}
