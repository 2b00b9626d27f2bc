import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, onTestFinished, vi } from 'vitest';
import type { Server } from '../../server';
import { startServer } from '../../server/start';
import { ROOT } from '../../tools/cache';
import { PHONE } from '../browser/device';
import { MENU } from './menu';
import { PhoneBrowser } from './PhoneBrowser';
import type {} from './page';
import type { Kind } from './phone';

const PHOTOGRAPHS = `${ROOT}/.cache/screenshots/mini game`;
const SCREEN = PHONE.viewport;

/** The built mini game on a stand-in of its host, played with real touches. It ends with the test. */
export class MiniGame {
  private errors: string[] = [];

  private constructor(
    readonly server: Server,
    private readonly phone: PhoneBrowser,
  ) {
    const { page } = phone;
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
    const phone = await PhoneBrowser.open(executablePath, kind, folder);
    onTestFinished(() => phone.close());
    const game = new MiniGame(server, phone);
    onTestFinished(async ({ task }) => {
      if (task.result?.state === 'fail') await game.page.screenshot({ path: `${PHOTOGRAPHS} failure.png` });
      if (game.errors.length) throw new Error(`The game complains:\n${game.errors.join('\n')}`);
    });
    await buildGame(kind, join(folder, 'game'), readGuide(server.url, phone.url));
    return game;
  }

  get page(): Page {
    return this.phone.page;
  }

  /** Opens the game on the phone, which remembers what an earlier one has left there. */
  start() {
    return this.phone.start();
  }

  /** Downloads whose address has this in it fail from now on; an empty text mends them. */
  breakDownloads(address: string) {
    this.phone.broken = address;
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

/** The settings that the guide's command names, with these addresses in place of its own. */
function readGuide(gameServer: string, network: string) {
  const guide = readFileSync(`${ROOT}/docs/mini-games.md`, 'utf8');
  const [, settings] = /^(.*) npm run build -- wechat$/m.exec(guide)!;
  const addresses = settings.replace(/wss:[^"]+/, gameServer).replace(/https:[^']+/, network);
  return Object.fromEntries([...addresses.matchAll(/(\w+)='([^']+)'/g)].map(([, name, value]) => [name, value]));
}

/** Builds the game as `npm run build -- wechat` does, and eyes for the test beside it. */
async function buildGame(kind: Kind, outDir: string, settings: Record<string, string>) {
  for (const [name, value] of Object.entries({ ...settings, NODE_ENV: 'production' })) vi.stubEnv(name, value);
  const { buildMiniGame } = await import('../../tools/miniGame/build');
  await buildMiniGame(kind, { outDir, watcher: `${ROOT}/tests/miniGame/eyes.ts` });
  vi.unstubAllEnvs();
}
