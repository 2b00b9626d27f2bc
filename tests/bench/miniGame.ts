// What a mini game needs until its first picture.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from '../browser/findBrowser';
import { PhoneBrowser } from '../miniGame/PhoneBrowser';

/** Of the browser's trace. */
interface TraceEvent {
  name: string;
  tid: number;
  /** Microseconds of processor time. */
  tdur?: number;
  args: { name?: string };
}

/** Held to 4 MB; and the time that the first scene's code works until it has drawn a picture. */
export async function benchMiniGame(): Promise<Record<string, number>> {
  // The game is never opened so far that it would look there.
  Object.assign(process.env, { NODE_ENV: 'production', VITE_CDN: 'https://cdn.example.com/' });
  const { buildMiniGame } = await import('../../tools/miniGame/build');
  const folder = mkdtempSync(join(tmpdir(), 'mini-game-'));
  try {
    const { first, all } = await buildMiniGame('wechat', { outDir: join(folder, 'game') });
    const sizes = { 'mini game, first package, MB': first / 1e6, 'mini game, all packages, MB': all / 1e6 };
    const browser = findBrowser();
    return browser
      ? { ...sizes, 'mini game, script to the first picture, ms': await timeFirstPicture(browser, folder) }
      : sizes;
  } finally {
    rmSync(folder, { recursive: true });
  }
}

async function timeFirstPicture(executablePath: string, folder: string) {
  const opened = await PhoneBrowser.open(executablePath, 'wechat', folder);
  try {
    // The rest of the code is not to mix with it.
    opened.broken = '/package/scripts';
    await opened.browser.startTracing(opened.page, { categories: ['toplevel', '__metadata'] });
    await opened.start();
    await opened.page.waitForFunction(() => phone.hasPicture);
    const trace = JSON.parse((await opened.browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] };
    return workOf('DedicatedWorker thread', trace.traceEvents);
  } finally {
    await opened.close();
  }
}

/** Milliseconds that a thread has worked. */
function workOf(thread: string, events: TraceEvent[]) {
  const tid = events.find(({ name, args }) => name === 'thread_name' && args.name === thread)?.tid;
  const tasks = events.filter((event) => event.tid === tid && event.name === 'ThreadControllerImpl::RunTask');
  return tasks.reduce((sum, { tdur = 0 }) => sum + tdur, 0) / 1000;
}
