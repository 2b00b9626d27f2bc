import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { GDActivityDig } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { partsOf } from '../activities/calendar.server';
import { UIActivityHoliday51 } from './UIActivityHoliday51';

const PRIZES = 'UIShowGetItemExs';
const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);
const boardOf = (game: Game) => partsOf(game.server.players[0], GDActivityDig).get('islandDig')!;
const dugUp = (game: Game) => [...boardOf(game).digHole.values()].filter(({ confPoolId }) => confPoolId).length;

/** What the player sees at each place: a bush, what he has found, or neither. */
function look(game: Game) {
  const rows = game.panel(UIActivityHoliday51).UIItemsEx;
  return rows
    .map(({ btn_dig, btn_itemTips }) => (btn_dig.active ? 'b' : btn_itemTips.node.active ? 'f' : '-'))
    .join('');
}

async function celebrate(shovels: number) {
  const game = await play({
    activities: ['mayDay'],
    mainTasks: 99,
    items: { islandActCoin: shovels, islandShopCoin: 0 },
  });
  await game.tap('btnActivityHolidayIsland');
  await game.until(() => game.isOpen(UIActivityHoliday51));
  return game;
}

async function seePrizes(game: Game) {
  await game.until(() => game.panels.at(-1) === PRIZES);
  await game.tap('btnClosed');
}

test('the prizes are no secret; one hole, then the rest, and the first reward for all the digging', async () => {
  const game = await celebrate(9);
  await game.tap('奖励预览');
  expect(game.rows('UIItemsEx').map((row) => row.text('lab_gailv'))[0]).toBe('获得概率：2%');
  await game.pass(400);
  await game.tap('btnClosed');

  const bush = game.find('btn_dig', 4);
  await Promise.all([game.tap(bush), game.tap(bush)]);
  await seePrizes(game);
  expect([look(game), dugUp(game), held(game, Value.IslandActCoin)]).toEqual(['bbbbfbbbb', 1, 8]);

  await game.tap('全部开启');
  await seePrizes(game);
  expect([look(game), held(game, Value.IslandActCoin), game.text('getAwardPor')]).toEqual(['fffffffff', 0, '90/90']);
  await game.tap('全部开启');
  expect(game.tips).toEqual(['已开启全部宝藏，请换一批后再尝试开启']);

  const reward = game.find('btn_quality');
  await Promise.all([game.tap(reward), game.tap(reward)]);
  await seePrizes(game);
  expect([boardOf(game).progressInfoList.size, game.text('getAwardPor')]).toEqual([1, '90/270']);
  await game.tap('换一批');
  await game.until(() => look(game) === 'bbbbbbbbb');
});

test('what lies in a hole tells what it is, a mount by all that it can do', async () => {
  const game = await celebrate(1);
  await game.tap('btn_dig');
  await seePrizes(game);
  const { activityHoliday51Manager, staticConfig } = game.app;
  const [{ confPoolId }] = activityHoliday51Manager.getdDigHoleList();
  await game.tap('btn_itemTips');
  expect(game.isVisible('UIDescribe')).toBe(true);
  await game.tap('btnMask');
  const prize = activityHoliday51Manager.geActivityDigConfig().items.get(confPoolId)!;
  prize.itemId = staticConfig.MountsConfigList[0].id;
  await game.tap('btn_itemTips');
  await game.until(() => game.panels.at(-1) === 'UIMountTips2');
});

test('without shovels the rest stays; new bushes come when the player agrees', async () => {
  const game = await celebrate(2);
  await game.tap('换一批');
  expect(game.tips).toEqual(['未挖取时无法更换']);
  for (const place of [0, 1]) {
    await game.tap(game.panel(UIActivityHoliday51).UIItemsEx[place].btn_dig);
    await seePrizes(game);
  }
  await game.tap('全部开启');
  await game.tap('btn_dig');
  expect([game.tips, dugUp(game)]).toEqual([['挖宝铲不足', '挖宝铲不足'], 2]);

  await game.tap('换一批');
  await game.tap('取消');
  await game.pass(1500);
  expect([look(game), dugUp(game)]).toEqual(['ffbbbbbbb', 2]);
  await game.tap('换一批');
  await game.tap('btnConfirm');
  await game.until(() => look(game) === 'bbbbbbbbb');
  expect(dugUp(game)).toBe(0);
});

test('the rest is dug up after the player has seen what he digs up at the moment', async () => {
  const game = await celebrate(9);
  await game.tap('btn_dig');
  await game.tap('全部开启');
  expect(dugUp(game)).toBe(1);
  await seePrizes(game);
  await seePrizes(game);
  expect([look(game), held(game, Value.IslandActCoin)]).toEqual(['fffffffff', 0]);
});

test('after a lost answer the board shows the holes that are there', async () => {
  const game = await celebrate(9);
  game.server.trouble('OpenHole', 'lost');
  await game.tap('全部开启');
  await game.until(() => look(game) === 'fffffffff');
  game.takeComplaints();
  await game.tap('换一批');
  await game.until(() => look(game) === 'bbbbbbbbb');
});

test('on new bushes too, what lay in a hole is seen when the answer to the digging was lost', async () => {
  const game = await celebrate(9);
  const { UIItemsEx: places } = game.panel(UIActivityHoliday51);
  await game.tap(places[0].btn_dig);
  await seePrizes(game);
  await game.tap('换一批');
  await game.tap('btnConfirm');
  await game.until(() => look(game) === 'bbbbbbbbb');

  game.server.trouble('OpenHole', 'lost');
  await game.tap(places[4].btn_dig);
  await game.until(() => places[4].btn_itemTips.node.active);
  await game.pass(2000);
  game.takeComplaints();
  expect(places[4].btn_itemTips.node.worldBox().width).toBeGreaterThan(20);
});

test('the beach stays shut while it has no bushes', async () => {
  const game = await play({ activities: ['mayDay'], mainTasks: 99 });
  game.server.change(() => boardOf(game).digHole.clear());
  await game.until(() => game.app.activityHoliday51Manager.getdDigHoleList().length === 0);
  game.server.trouble('ResetHole', { refused: 'SERVER_ERROR' });
  await game.tap('btnActivityHolidayIsland');
  game.expectError('SERVER_ERROR');
  expect(game.panels).toEqual(['UIMain']);
  await game.tap('btnActivityHolidayIsland');
  await game.until(() => game.isOpen(UIActivityHoliday51));
  expect(look(game)).toBe('bbbbbbbbb');
});

test('what was dug up is shown after a lost connection, but not to who has left the game', async () => {
  const game = await celebrate(9);
  await game.tap('btn_dig');
  game.server.trouble('*', { late: 4000 });
  game.server.disconnect();
  await seePrizes(game);
  await game.pass(5000);
  game.takeComplaints();
  await game.tap('btn_dig');
  game.app.rootModel.backToLogin();
  await game.pass(3000);
  expect(game.panels).toEqual(['UILogin']);
});

test('at its end the shop goes with the beach', async () => {
  const game = await celebrate(0);
  await game.tap('商店');
  expect(game.rows('UIItemsEx')).toHaveLength(9);
  const { groups } = game.app.playerActivityManager.getPlayerActivity()!;
  const festival = game.server.world.at(groups.get('island'))!;
  game.server.change(() => {
    festival.closeAt = game.server.clock.now() + 1000;
  });
  await game.pass(2000);
  expect([game.panels, game.tips, game.isVisible('btnActivityHolidayIsland')]).toEqual([
    ['UIMain'],
    ['海岛活动已结束'],
    false,
  ]);
});

test('a step whose prize the configuration has forgotten is claimed like the others', async () => {
  const game = await celebrate(0);
  const config = game.app.activityHoliday51Manager.geActivityDigConfig();
  config.progressRewardConf.get(0)!.rewardPoolId = 999;
  game.server.change(() => {
    boardOf(game).digProgressVal = 100;
  });
  await game.pass(500);
  expect(game.isVisible('已领取全部阶段奖励')).toBe(false);
  await game.tap('btn_quality');
  await game.until(() => game.app.activityHoliday51Manager.getStep()?.number === 1);
});
