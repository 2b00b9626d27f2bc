import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';
import { ROOT } from '../../tools/cache';
import { FLAGS, PHONE } from '../browser/device';
import type {} from './page';
import type { Kind } from './phone';

const PAGE = `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no" />
<style>
  html, body { margin: 0; height: 100%; overflow: hidden }
  canvas { display: block; width: 100%; height: 100%; touch-action: none }
</style>
<body><script src="/page.js"></script></body>`;

/** The game's code as the host runs it. */
const asModule = (code: string) =>
  `define(function (require, module, exports, GameGlobal, wx, tt, qq, qg) {${code}\n});`;

/** A browser whose page is the stand-in of a mini-game host, with the content network that the game was built for. */
export class PhoneBrowser {
  /** Downloads whose address has this in it fail. */
  broken = '';

  private constructor(
    readonly kind: Kind,
    readonly page: Page,
    readonly browser: Browser,
    private readonly web: Server,
    /** Holds the built game in "game", and what belongs on the network beside it. */
    private readonly folder: string,
  ) {}

  static async open(executablePath: string, kind: Kind, folder: string) {
    const scripts = { '/page.js': await bundle('page'), '/phone.js': await bundle('phone') };
    const web = createServer((request, response) => {
      const { pathname } = new URL(request.url!, 'http://phone');
      const [status, type, content] = opened.find(pathname, scripts);
      // Hosts run no code made from text.
      response.writeHead(status, { 'Content-Security-Policy': "script-src 'self'", 'Content-Type': `text/${type}` });
      response.end(content);
    });
    await new Promise<void>((resolve) => web.listen(0, '127.0.0.1', resolve));
    const browser = await chromium.launch({ executablePath, args: FLAGS });
    const opened = new PhoneBrowser(kind, await browser.newPage(PHONE), browser, web, folder);
    return opened;
  }

  get url() {
    return `http://127.0.0.1:${(this.web.address() as AddressInfo).port}/`;
  }

  private find(pathname: string, scripts: Record<string, string>): [number, string, (string | Buffer)?] {
    const [, kind, path] = /^\/(\w+)\/(.*)/.exec(pathname) ?? [];
    const read = (folder: string, file = path) => readFileSync(join(folder, file));
    if (this.broken && pathname.includes(this.broken)) return [503, 'plain'];
    if (pathname === '/') return [200, 'html', PAGE];
    if (pathname in scripts) return [200, 'javascript', scripts[pathname]];
    if (kind === 'code') return [200, 'javascript', asModule(read(`${this.folder}/game`).toString())];
    if (pathname === '/watcher.js') return [200, 'javascript', asModule(read(this.folder, 'watcher.js').toString())];
    if (kind === 'raw') return [200, 'plain', read(`${this.folder}/game`)];
    if (kind === 'package' || pathname === '/favicon.ico') return [204, 'plain'];
    const file = join(this.folder, 'game-network', pathname);
    return existsSync(file) ? [200, 'plain', readFileSync(file)] : [404, 'plain'];
  }

  /** Opens the game on the phone, which remembers what an earlier one has left there. */
  async start() {
    if (this.page.url() !== this.url) await this.page.goto(this.url);
    const files = readdirSync(join(this.folder, 'game'), { recursive: true, encoding: 'utf8' });
    await this.page.evaluate(([kind, files]) => phone.start(kind, files), [this.kind, files.filter(extname)] as const);
  }

  async close() {
    await this.browser.close();
    this.web.close();
  }
}

/** Builds a script of the stand-in. */
async function bundle(name: 'page' | 'phone') {
  const lib = { entry: `${ROOT}/tests/miniGame/${name}.ts`, formats: ['iife' as const], name: '_' };
  const result = await build({
    configFile: false,
    publicDir: false,
    logLevel: 'warn',
    build: { lib, write: false, minify: false },
  });
  return (result as Rolldown.RolldownOutput[])[0].output[0].code;
}
