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

const LAYOUT = /\.prefab\.tsx$|[/\\]ui[/\\]kit[/\\]/;
const SOURCE = /\.(checks|data|entries|records|server|skeletons)\.ts$|[/\\]art\.ts$|[/\\]art[/\\]/;

/** While the client is being worked on: changed layouts show at once, other sources are generated anew. */
export function liveSources(): Plugin {
  return {
    name: 'live-sources',
    apply: 'serve',
    configureServer(server) {
      const layouts = new LiveLayouts(server);
      const onChange = (file: string) => {
        if (LAYOUT.test(file)) layouts.update();
        else if (SOURCE.test(file)) generate(() => server.ws.send({ type: 'full-reload' }));
      };
      for (const event of ['add', 'change', 'unlink'] as const) server.watcher.on(event, onChange);
    },
  };
}

class LiveLayouts {
  private readonly compiler = new LayoutCompiler();
  /** The layouts as the page has them, by bundle and path. */
  private shown = this.compile();

  constructor(private readonly server: ViteDevServer) {}

  async update() {
    const before = await this.shown;
    this.shown = this.compile();
    const changed: ChangedLayout[] = [];
    for (const [key, text] of await this.shown) {
      if (before.get(key) === text) continue;
      const [bundle, path] = key.split(':');
      changed.push({ bundle, path, prefab: JSON.parse(text) });
    }
    if (changed.length > 0) this.server.ws.send('layouts', changed);
    // Pages that load later read the bundles.
    generate(() => {});
  }

  private async compile() {
    const { packs, mistakes } = await this.compiler.compile();
    for (const mistake of mistakes) console.error(mistake);
    const texts = new Map<string, string>();
    for (const [bundle, pack] of packs) {
      for (const [path, prefab] of Object.entries(pack)) texts.set(`${bundle}:${path}`, JSON.stringify(prefab));
    }
    return texts;
  }
}

let running = false;
let again = false;

/** One run of the generators at a time; what changes meanwhile is seen by the next. */
function generate(done: () => void) {
  if (running) {
    again = true;
    return;
  }
  running = true;
  spawn('npx', ['tsx', 'tools/generate.ts'], { cwd: ROOT, stdio: 'inherit' }).on('exit', () => {
    running = false;
    if (again) {
      again = false;
      generate(done);
    } else done();
  });
}
