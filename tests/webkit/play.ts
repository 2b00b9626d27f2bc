// Plays the built client in WebKit, the browser engine of iPhones: it starts, is heard, and shows a fight.
// Needs Debian's packages webkit2gtk-driver and xvfb. By hand: npx tsx tests/webkit/play.ts
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { startServer } from '../../server/start';
import { CACHE } from '../../tools/cache';
import { buildClient, serveClient } from '../browser/serveClient';
import { retry, WebKit } from './WebKit';

const PICTURES = join(CACHE, 'screenshots');
/** What a player taps on his way into a fight, once he is in the game. */
const WAY = ['btnPvp', 'btnPVP', 'btnFight', 'btnFight'];

mkdirSync(PICTURES, { recursive: true });
const server = await startServer({ start: { isVeteran: true } });
const outDir = await buildClient('/tests/browser/PageSight.ts');
const web = await serveClient(outDir, server);
const webKit = await WebKit.open();
try {
  const tap = async (target: string) => {
    console.log(`taps ${target}`);
    await webKit.tap(await webKit.evaluate(`sight.place(${JSON.stringify(target)})`));
  };
  const see = (target: string) => webKit.evaluate(`sight.see(${JSON.stringify(target)})`);
  await webKit.visit(web.url);
  await retry(() => see('btnLogin'));
  await tap('duihaoButton');
  await tap('btnLogin');
  await see('btnOpenBox');
  for (const target of WAY) await tap(target);
  await see('box_hp');
  await webKit.photograph(join(PICTURES, 'webkit fight.png'));
  await see('lab_award');
  const { sounds, seam } = await webKit.evaluate<typeof heardInPage>('{ ...heardInPage, context: null }');
  console.log(`${sounds} sounds were heard; the music repeats with a seam of ${seam.toFixed(3)}`);
  if (sounds < 5 || seam < 0 || seam > 0.05) throw new Error('That is not how it sounds');
} catch (error) {
  await webKit.photograph(join(PICTURES, 'webkit failure.png'));
  console.error(error);
  process.exitCode = 1;
} finally {
  await webKit.close();
  await web.close();
  await server.close();
  rmSync(outDir, { recursive: true });
}
process.exit();
