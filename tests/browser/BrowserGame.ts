import { rmSync } from 'node:fs';
import { chromium, type Page } from 'playwright-core';
import { onTestFinished } from 'vitest';
import type { Server } from '../../server';
import { startServer } from '../../server/start';
import { ROOT } from '../../tools/cache';
import { FLAGS, PHONE } from './device';
import type {} from './PageSight';
import { buildClient, serveClient } from './serveClient';

/** The built client in a real browser, played with real touches. It ends with the test, and fails it on any error. */
export class BrowserGame {
  private readonly errors: string[] = [];

  private constructor(
    readonly server: Server,
    readonly url: string,
    readonly page: Page,
  ) {
    page.on('pageerror', (error) => this.errors.push(error.stack ?? String(error)));
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(`${message.text()} (${message.location().url})`);
    });
  }

  /** An empty page. The client lies at `url`, served as any web server would, with a game server behind "/ws". */
  static async open(executablePath: string): Promise<BrowserGame> {
    const server = await startServer();
    onTestFinished(() => server.close());
    const outDir = await buildClient('/tests/browser/PageSight.ts');
    onTestFinished(() => rmSync(outDir, { recursive: true }));
    const web = await serveClient(outDir, server);
    onTestFinished(() => web.close());
    const browser = await chromium.launch({ executablePath, args: FLAGS });
    onTestFinished(() => browser.close());
    const game = new BrowserGame(server, web.url, await browser.newPage(PHONE));
    onTestFinished(async ({ task }) => {
      if (task.result?.state === 'fail') await game.photograph('failure');
      if (game.errors.length) throw new Error(`The page complains:\n${game.errors.join('\n')}`);
    });
    return game;
  }

  /** Requests for this address wait until the returned function is called. */
  async hold(address: string): Promise<() => void> {
    let release = () => {};
    const released = new Promise<void>((resolve) => (release = resolve));
    await this.page.route(address, async (route) => {
      await released;
      await route.continue();
    });
    return release;
  }

  /** Taps something by its name or by the text on it, as soon as a finger gets there. */
  async tap(target: string) {
    const { x, y } = await this.page.evaluate((target) => sight.place(target), target);
    await this.page.touchscreen.tap(x, y);
  }

  /** Waits until the player sees something of this name or with this text. */
  see(target: string) {
    return this.page.evaluate((target) => sight.see(target), target);
  }

  /** For people to look at. */
  photograph(name: string) {
    return this.page.screenshot({ path: `${ROOT}/.cache/screenshots/${name}.png` });
  }
}
