import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { build, type Rolldown } from 'vite';
import { expect, onTestFinished, vi } from 'vitest';
import type { Server } from '../../server';
import { startServer } from '../../server/start';
import { ROOT } from '../../tools/cache';
import { FLAGS, PHONE } from '../browser/BrowserGame';
import { MENU } from './menu';
import type {} from './page';
import type { Kind } from './phone';

const PAGE = `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no" />
<style>
  html, body { margin: 0; height: 100%; overflow: hidden }
  canvas { display: block; width: 100%; height: 100%; touch-action: none }
</style>
<body><script src="/page.js"></script></body>`;

const PHOTOGRAPHS = `${ROOT}/.cache/screenshots/mini game`;
const SCREEN = PHONE.viewport!;

/** The game's code as the host runs it. */
const asModule = (code: string) =>
  `define(function (require, module, exports, GameGlobal, wx, tt, qq, qg) {${code}\n});`;

/** The built mini game on a stand-in of its host, played with real touches. It ends with the test. */
export class MiniGame {
  private errors: string[] = [];
  /** Downloads whose address has this in it fail. */
  broken = '';

  private constructor(
    private readonly kind: Kind,
    readonly server: Server,
    readonly page: Page,
    /** Holds the built game. */
    private readonly folder: string,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? String(error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(message.text());
    });
  }

  static async open(executablePath: string, kind: Kind = 'wechat'): Promise<MiniGame> {
    const server = await startServer();
    onTestFinished(() => server.close());
    const folder = mkdtempSync(join(tmpdir(), 'mini-game-'));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const browser = await chromium.launch({ executablePath, args: FLAGS });
    onTestFinished(() => browser.close());
    const game = new MiniGame(kind, server, await browser.newPage(PHONE), folder);
    onTestFinished(async ({ task }) => {
      if (task.result?.state === 'fail') await game.page.screenshot({ path: `${PHOTOGRAPHS} failure.png` });
      if (game.errors.length) throw new Error(`The game complains:\n${game.errors.join('\n')}`);
    });
    const url = await game.serve();
    const servers = Object.fromEntries(['', '_qq', '_hw'].map((host) => [`product_plus${host}`, server.url]));
    await buildGame(kind, join(folder, 'game'), { VITE_SERVERS: JSON.stringify(servers), VITE_CDN: url });
    await game.page.goto(url);
    return game;
  }

  /** Gives the phone, the packages and the content network to the browser. */
  private async serve() {
    const scripts: Record<string, string> = { '/page.js': await bundle('page'), '/phone.js': await bundle('phone') };
    const roots = { raw: 'game', code: 'game', mini: 'game-network/mini' };
    const web = createServer((request, response) => {
      const { pathname } = new URL(request.url!, 'http://phone');
      const [, kind, path] = /^\/(\w+)\/(.*)/.exec(pathname) ?? [];
      // Hosts run no code made from text.
      response.setHeader('Content-Security-Policy', "script-src 'self'");
      response.setHeader('Content-Type', pathname === '/' ? 'text/html' : 'text/javascript');
      if (this.broken && pathname.includes(this.broken)) response.writeHead(503).end();
      else if (pathname === '/') response.end(PAGE);
      else if (pathname in scripts) response.end(scripts[pathname]);
      else if (kind === 'dynamic') response.end(readFileSync(`${ROOT}/src/generated/public${pathname}`));
      else if (kind in roots) {
        const content = readFileSync(join(this.folder, roots[kind as keyof typeof roots], path));
        response.end(kind === 'code' ? asModule(content.toString()) : content);
      } else response.writeHead(kind === 'package' || pathname === '/favicon.ico' ? 204 : 404).end();
    }).listen(0, '127.0.0.1');
    onTestFinished(() => void web.close());
    await new Promise((resolve) => web.once('listening', resolve));
    return `http://127.0.0.1:${(web.address() as AddressInfo).port}/`;
  }

  /** Opens the game on the phone, which remembers what an earlier one has left there. */
  start() {
    const files = readdirSync(join(this.folder, 'game'), { recursive: true, encoding: 'utf8' });
    return this.page.evaluate(([kind, files]) => phone.start(kind, files), [this.kind, files.filter(extname)] as const);
  }

  async tap(target: string) {
    const { x, y } = await this.page.evaluate((target) => phone.look('place', target), target);
    await this.page.touchscreen.tap(x * SCREEN.width, y * SCREEN.height);
  }

  /** Writes on the host's keyboard as soon as it is open. */
  async type(text: string) {
    await this.page.waitForFunction(() => phone.keyboard);
    await this.page.evaluate((text) => phone.type(text), text);
  }

  see(target: string) {
    return this.page.evaluate((target) => phone.look('see', target), target);
  }

  text(target: string) {
    return this.page.evaluate((target) => phone.look('text', target), target);
  }

  /** What can be read or tapped where the host has its menu button. */
  underMenu() {
    const { left: x, top: y, width, height } = MENU;
    const area = { x, y, width, height };
    return this.page.evaluate(([area, screen]) => phone.look('within', area, screen), [area, SCREEN]);
  }

  /** Waits for an error that has to come; the test fails on all others. */
  async expectError(expected: RegExp) {
    await expect.poll(() => this.errors).toContainEqual(expect.stringMatching(expected));
    this.errors = this.errors.filter((error) => !expected.test(error));
  }

  /** For people to look at, and to compare. */
  async photograph(name: string) {
    await this.page.evaluate(() => phone.look('painted'));
    return this.page.screenshot({ path: `${PHOTOGRAPHS} ${name}.png` });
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
async function buildGame(kind: Kind, outDir: string, settings: Record<string, string>) {
  for (const [name, value] of Object.entries({ ...settings, NODE_ENV: 'production' })) vi.stubEnv(name, value);
  const { buildMiniGame } = await import('../../tools/miniGame/build');
  await buildMiniGame(kind, { outDir, extra: `${ROOT}/tests/miniGame/eyes.ts` });
  vi.unstubAllEnvs();
}
