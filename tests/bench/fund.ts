// How long the longest growth fund takes to open: all its steps are made at once.
import './onNode';
import { GDGrowthGiftItem } from '../../src/generated/records';
import { pass } from '../player';
import { enterGame } from './enterGame';

const STEPS = 20;

/** Milliseconds of script from opening the fund to its first frame; the median of some. */
export async function benchFund(): Promise<Record<string, number>> {
  const { app, end, timeOpening } = await enterGame({ level: 30 });
  await pass(1000);
  const { items } = app.packageManager.funds!;
  for (let id = items.size + 1; id <= STEPS; id++) {
    items.set(id, Object.assign(new GDGrowthGiftItem(), items.get(1), { id }));
  }

  const opening = await timeOpening('UIPackageFund');
  await end();
  return { [`open a growth fund of ${STEPS} steps, ms`]: opening };
}
