// How long the gem bag takes to show another page and another order, and a gem to be laid.
import './onNode';
import { pass } from '../player';
import { enterGame } from './enterGame';

const ROUNDS = 20;

/** Milliseconds of script. */
export async function benchGems(): Promise<Record<string, number>> {
  const kinds = [40_100_101, 40_100_201, 40_100_301, 40_100_401];
  const owned = Array.from({ length: 200 }, (_, index): [number] => [kinds[index % kinds.length]]);
  const { app, end, timed } = await enterGame({ level: 60, mainTasks: 60, gems: { owned } });
  await pass(1000);
  const panel = (await app.guiManager.pushPanel('UIGemPanel'))!;
  panel.onStartXiangQianClick();
  await pass(1000);

  const pages: number[] = [];
  const orders: number[] = [];
  const color = app.gemstoneManager.selectIndex_UIGemPaneGemColorPopListItem;
  for (let round = 0; round < ROUNDS; round++) {
    pages.push(await timed(() => panel.objGemItems.onBtnGemRightClick()));
    await pass(50);
    orders.push(
      await timed(() => {
        color.value = color.value === 2 ? 3 : 2;
      }),
    );
    await pass(50);
  }
  await end();
  const middle = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)];
  return { 'another page of 200 gems, ms': middle(pages), 'another order of 200 gems, ms': middle(orders) };
}
