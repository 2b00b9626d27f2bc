// How much goes on while a player only looks at the main screen.
import './onNode';
import { ReactiveEffect } from '@vue/reactivity';
import { EMFunctionType } from '../../src/app/EMFunctionType';
import { nodeHost } from '../../src/engine/nodeHost';
import { default as entries } from '../../src/generated/entries';
import { entry } from '../../src/ui/entries/FeatureEntry';
import { pass } from '../player';
import { enterGame } from './enterGame';

const SECONDS = 20;
const HOUR = 3_600_000;

/** Watchers that run in each second, with every function of the game there, unlocked, and on until its hours are over. */
export async function benchMainScreen(): Promise<Record<string, number>> {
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
