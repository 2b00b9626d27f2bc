// How much goes on while a player only looks at the main screen.
// By hand: npx tsx tests/bench/mainScreen.ts
import '../../src/engine/nodeCanvas';
import { fileURLToPath } from 'node:url';
import { ReactiveEffect } from '@vue/reactivity';
import { enterGame } from './enterGame';

const SECONDS = 20;
const HOUR = 3_600_000;

/** Watchers that run in each second, with every function of the game there, unlocked, and on until its hours are over. */
export async function benchMainScreen(): Promise<Record<string, number>> {
  const { setHost } = await import('../../src/engine/host');
  const { nodeHost } = await import('../../src/engine/nodeHost');
  setHost(nodeHost);
  const { EMFunctionType } = await import('../../src/app/EMFunctionType');
  const { entry } = await import('../../src/ui/entries/FeatureEntry');
  const { default: entries } = await import('../../src/generated/entries');
  const { pass } = await import('../player');

  const times = () => ({ startAt: nodeHost.now() - HOUR, endAt: nodeHost.now() + HOUR });
  const there = new Set(entries.map(({ key }) => key));
  for (const type of Object.values(EMFunctionType)) {
    if (typeof type === 'string' || there.has(type)) continue;
    const { startAt, endAt } = times();
    entries.push(
      entry(type, {
        open() {},
        times: () => ({ startAt, endAt }),
        isOpen: ({ timerManager }) => !timerManager.hasCome(endAt),
        isRed: ({ timerManager }) => !timerManager.isToday(startAt),
      }),
    );
  }

  const { end } = await enterGame({ mainTasks: 50, level: 30, activities: 'all' });
  await pass(5000);

  let runs = 0;
  const { run } = ReactiveEffect.prototype;
  ReactiveEffect.prototype.run = function () {
    runs += 1;
    return run.call(this);
  };
  await pass(1000 * SECONDS);
  ReactiveEffect.prototype.run = run;
  await end();
  return { 'watchers run in a second of the quiet main screen': runs / SECONDS };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchMainScreen());
  process.exit();
}
