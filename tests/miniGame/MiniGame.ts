import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';
import { onTestFinished, vi } from 'vitest';
import type { Server } from '../../server';
import { startServer } from '../../server/start';
import { ROOT } from '../../tools/cache';
import { FLAGS, PHONE } from '../browser/BrowserGame';
import type {} from './page';

const PAGE = `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no" />
<style>
  html, body { margin: 0; height: 100%; overflow: hidden }
  canvas { display: block; width: 100%; height: 100%; touch-action: none }
</style>
<body><script src="/page.js"></script></body>`;

/** The game's code as the host runs it. */
const asModule = (code: string) => `define(function (require, module, exports, wx, GameGlobal) {${code}\n});`;

/** The built mini game on a stand-in of its host, played with real touches. It ends with the test. */
export class MiniGame {
  private readonly errors: string[] = [];
  /** Packages that can't be downloaded now. */
  readonly broken = new Set<string>();

  private constructor(
    readonly server: Server,
    readonly folder: string,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? String(error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(`${message.text()} (${message.location().url})`);
      else if (process.env.TALK) console.log(message.type(), message.text());
    });
  }

  static async open(executablePath: string): Promise<MiniGame> {
    const server = await startServer();
    onTestFinished(() => server.close());
    const folder = await buildGame(server.url);
    const browser = await chromium.launch({ executablePath, args: FLAGS });
    onTestFinished(() => browser.close());
    const game = new MiniGame(server, folder, await browser.newPage(PHONE));
    onTestFinished(async ({ task }) => {
      if (task.result?.state === 'fail') await game.photograph('failure');
      if (game.errors.length) throw new Error(`The game complains:\n${game.errors.join('\n')}`);
    });
    await game.page.goto(await game.serve());
    return game;
  }

  /** Gives the page, the phone and the packages to the browser. */
  private async serve() {
    const scripts = { '/page.js': await bundle('page'), '/phone.js': await bundle('phone') };
    const web = createServer((request, response) => {
      const { pathname } = new URL(request.url!, 'http://phone');
      const [, kind, path] = /^\/(\w+)\/(.*)/.exec(pathname) ?? [];
      // Hosts run no code made from text.
      response.setHeader('Content-Security-Policy', "script-src 'self'");
      if (pathname === '/favicon.ico') return void response.writeHead(204).end();
      response.setHeader('Content-Type', pathname === '/' ? 'text/html' : 'text/javascript');
      if (pathname === '/') response.end(PAGE);
      else if (pathname in scripts) response.end(scripts[pathname as keyof typeof scripts]);
      else if (kind === 'code') response.end(asModule(readFileSync(join(this.folder, path), 'utf8')));
      else if (kind === 'raw') response.end(readFileSync(join(this.folder, path)));
      else {
        response.statusCode = kind === 'package' && !this.broken.has(path) ? 200 : 404;
        response.end();
      }
    }).listen(0, '127.0.0.1');
    onTestFinished(() => void web.close());
    await new Promise((resolve) => web.once('listening', resolve));
    return `http://127.0.0.1:${(web.address() as AddressInfo).port}/`;
  }

  /** Opens the game on the phone, also a second time. */
  start() {
    const files = readdirSync(this.folder, { recursive: true, encoding: 'utf8' }).filter((file) => extname(file));
    return this.page.evaluate((files) => phone.start(files), files);
  }

  async tap(target: string) {
    const { x, y } = await this.page.evaluate((target) => phone.look('place', target), target);
    const { width, height } = PHONE.viewport!;
    await this.page.touchscreen.tap(x * width, y * height);
  }

  see(target: string) {
    return this.page.evaluate((target) => phone.look('see', target), target);
  }

  text(target: string): Promise<string> {
    return this.page.evaluate((target) => phone.look('text', target), target);
  }

  photograph(name: string) {
    return this.page.screenshot({ path: `${ROOT}/.cache/screenshots/mini game ${name}.png` });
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

/** Builds the game as `npm run build -- wechat` does, with eyes for the test. */
async function buildGame(server: string) {
  const outDir = mkdtempSync(join(tmpdir(), 'mini-game-'));
  onTestFinished(() => rmSync(outDir, { recursive: true }));
  vi.stubEnv('NODE_ENV', 'production');
  vi.stubEnv('VITE_SERVERS', JSON.stringify({ product_plus: server }));
  const { buildMiniGame } = await import('../../tools/miniGame/build');
  await buildMiniGame('wechat', { outDir, extra: `${ROOT}/tests/miniGame/eyes.ts` });
  vi.unstubAllEnvs();
  return outDir;
}
