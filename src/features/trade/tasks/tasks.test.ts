import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { GDPlayerTrade } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UITrade } from '../UITrade';

test('a trader takes the reward of his task, sees the next one, and spends the medals', async () => {
  const game = await play({ mainTasks: 99, items: { tradeMedal: 20 } });
  const { players, world } = game.server;
  game.server.change(() => {
    for (const address of players[0].get(GDPlayerTrade).task.values()) {
      const task = world.at(address)!;
      if (task.group === 1) task.cur = 7;
    }
  });
  await game.open(UITrade);
  expect(game.isVisible('btnTradeHistoryRed')).toBe(true);
  await game.tap('btnTradeHistory');
  const read = () => game.rows('UIListView').map((row) => [row.text('labDesc'), row.text('labSlider')]);
  expect(read()[0]).toEqual(['累计买入1件货物', '7/1']);
  await game.rows('UIListView')[0].tap('btnGetReward');
  const medals = () => game.app.rootModel.getItemCount(EMValueItemId.TradeMedal);
  expect([game.panels.at(-1), medals()]).toEqual(['UIShowGetItems', 25]);
  await game.tap('btnClosed');
  expect(read()).toEqual([
    ['累计买入50件货物', '7/50'],
    ['累计卖出1件货物', '0/1'],
    ['累计完成1局贸易', '0/1'],
  ]);
  await game.tap('btnClosed');
  expect(game.isVisible('btnTradeHistoryRed')).toBe(false);

  await game.tap('btnTradeShop');
  expect(game.text('Label')).toBe('航海商店');
  await game.rows('UIItemsEx')[1].tap();
  await game.tap('btnBuy');
  expect([medals(), game.app.rootModel.getItemCount(EMValueItemId.BoostTicket)]).toEqual([0, 5]);
});

test('when all tasks of a group are done, the last one stays with its mark', async () => {
  const game = await play({ mainTasks: 99 });
  const { players, world } = game.server;
  game.server.change(() => {
    for (const address of players[0].get(GDPlayerTrade).task.values()) {
      Object.assign(world.at(address)!, { cur: 1000, gotAward: true });
    }
  });
  await game.open(UITrade);
  await game.tap('btnTradeHistory');
  const [row] = game.rows('UIListView');
  expect(row.text('labDesc')).toBe('累计买入1000件货物');
  expect([row.isVisible('objGetRewardSucc'), row.isVisible('btnGetReward')]).toEqual([true, false]);
});
