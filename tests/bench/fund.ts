// How long the longest growth fund takes to open: all its steps are made at once.
// By hand: npx tsx tests/bench/fund.ts
import { fileURLToPath } from 'node:url';
import { enterGame } from './enterGame';

const STEPS = 20;
const ROUNDS = 15;

/** Milliseconds of script from opening the fund to its first frame; the median of some. */
export async function benchFund(): Promise<Record<string, number>> {
  const { app, end } = await enterGame({ level: 30 });
  const { stage } = await import('../../src/engine');
  const { GDGrowthGiftItem } = await import('../../src/generated/records');
  const { pass } = await import('../player');
  await pass(1000);
  const { items } = app.packageManager.funds!;
  for (let id = items.size + 1; id <= STEPS; id++) {
    items.set(id, Object.assign(new GDGrowthGiftItem(), items.get(1), { id }));
  }

  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    const panel = await app.guiManager.pushPanel('UIPackageFund');
    stage.step(1 / 60);
    times.push(performance.now() - start);
    panel?.onBtnClosedClick();
    await pass(100);
  }
  await end();
  return { [`open a growth fund of ${STEPS} steps, ms`]: times.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)] };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  console.log(await benchFund());
  process.exit();
}
