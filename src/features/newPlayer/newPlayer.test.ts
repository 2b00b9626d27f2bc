import { expect, test } from 'vitest';
import { play } from '../../../tests/play';
import { EMValueItemId as Value } from '../../items/enums';

// On a new server the carnival runs as well.
test('newcomers are welcomed with gifts, first steps, packs and a market', async () => {
  const game = await play({ activities: ['carnival', 'newPlayer'], mainTasks: 99, items: { gold: 0 } });
  const gold = () => game.app.rootModel.getItemCount(Value.Gold);
  await game.tap('btnActivityNewPlayer');
  await game.until(() => game.panels.at(-1) === 'UIActivityNewPlayerSignIn');
  await game.tap('btnGetReward');
  await game.tap('btnClosed');
  expect([gold(), game.isVisible('btn1SignRed')]).toEqual([3000, false]);

  game.server.change(() => game.server.players[0].emit('openBox', 10));
  await game.until(() => game.isVisible('btn2TaskRed'));
  await game.tap('开箱大吉');
  await game.rows('UIItemsEx')[0].tap('btnGetReward');
  await game.tap('btnClosed');
  expect([gold(), game.rows('UIItemsEx').some((row) => row.text('labTitle') === '开启宝箱 40 次')]).toEqual([
    4500,
    true,
  ]);

  await game.tap('特惠礼包');
  expect(game.rows('UIItemsEx').map((row) => row.text('btnBuylab'))).toEqual(['免费', '6元', '30元']);
  await game.tap('集市商店');
  await game.until(() => game.rows('UIItemsEx').length === 6);
});
