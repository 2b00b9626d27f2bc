import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { GDPlayerActivity, GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { UIActivityWeeklyNew } from './UIActivityWeeklyNew';

const DAY = 86_400_000;
const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);
const start = { activities: ['weekly'], mainTasks: 99, items: { box: 0, gold: 0, diamond: 0 } };
const openBoxes = (game: Game, count: number) =>
  game.server.change(() => game.server.players[0].emit('openBox', count));

function weekOf(game: Game) {
  const [player] = game.server.players;
  return game.server.world.at(player.get(GDPlayerActivity).weeklyRotated)!;
}

test('a task is claimed, a level reached, and its reward taken; the next one says what it still needs', async () => {
  const game = await play(start);
  const tile = game.find('UIMainActivityWeeklyNew');
  await game.tap(tile);
  expect([game.panel(UIActivityWeeklyNew).labTitle.string, game.text('labLv')]).toEqual(['开箱周', '周等级：0']);
  expect([game.isVisible('btnShopRed'), game.isVisible('btnFundRed')]).toEqual([true, false]);

  openBoxes(game, 10);
  await game.until(() => game.text('labLv') === '周等级：1');
  expect(game.isVisible('btnFundRed')).toBe(true);
  const [task] = game.rows('UIItemsEx');
  expect([task.text('labTitle'), task.text('labSlider')]).toEqual(['开启宝箱 5 次', '10/5']);
  await Promise.all([task.tap('btnGetReward'), task.tap('btnGetReward')]);
  await game.tap('btnClosed');
  expect(held(game, Value.Box)).toBe(5);
  expect(game.rows('UIItemsEx')[0].text('labTitle')).toBe('开启宝箱 30 次');

  await game.tap('btnFund');
  const [first, second] = game.rows('UIItemsEx');
  expect([first.isVisible('obj_canBuy'), second.isVisible('obj_noCanBuy'), second.text('lab_closedValue')]).toEqual([
    true,
    true,
    '等级2',
  ]);
  await first.tap('obj_canBuy');
  await game.tap('btnClosed');
  expect([held(game, Value.Box), first.isVisible('obj_buySucc')]).toEqual([10, true]);
});

test('each fish of a catch counts, for the level and for the task', async () => {
  const game = await play({ ...start, week: 'weeklyFish' });
  game.server.change(() => game.server.players[0].emit('catchFish', 5));
  await game.tap('UIMainActivityWeeklyNew');
  expect([game.text('labLv'), game.rows('UIItemsEx')[0].text('labSlider')]).toEqual(['周等级：1', '5/5']);
});

test('the shop has a treat for every day, and more for higher levels', async () => {
  const game = await play({ ...start, counters: { weeklyBoxLevel: 5 } });
  await game.tap('UIMainActivityWeeklyNew');
  await game.tap('btnShop');
  await game.rows('upItems')[0].tap('btnBuy');
  await game.tap('btnClosed');
  expect(held(game, Value.Box)).toBe(5);
  const states = game.rows('downItems').map((row) => row.isVisible('obj_canBuy'));
  expect(states[0]).toBe(true);
  await game.tap('btnClosed');
  expect(game.isVisible('btnShopRed')).toBe(false);
});

test('the week ends: its pages go, one of them says so, and the next theme begins from level 0', async () => {
  const game = await play({ ...start, counters: { weeklyBoxLevel: 5 } });
  await game.tap('UIMainActivityWeeklyNew');
  await game.tap('btnShop');
  game.server.change(() => {
    weekOf(game).closeAt = game.server.clock.now() + 2000;
  });
  await game.pass(3000);
  expect([game.panels, game.tips]).toEqual([['UIMain'], ['开箱周已结束']]);
  expect(game.isVisible('UIMainActivityWeeklyNew')).toBe(false);

  await game.pass(7 * DAY, 60_000);
  await game.until(() => game.isVisible('UIMainActivityWeeklyNew'));
  game.takeComplaints();
  expect(game.app.activityWeeklyNewManager.getName()).toBe('竞技周');
  expect(game.server.players[0].get(GDPlayerBaseInfo).weeklyBoxLevel).toBe(0);
});

test('who comes back long after the end reads which week has ended', async () => {
  const game = await play(start);
  await game.tap('UIMainActivityWeeklyNew');
  game.app.tesselManager.transport!.socket!.send = () => {};
  game.server.disconnect();
  game.server.clock.advance(20 * DAY);
  await game.until(() => game.tips.length > 0);
  expect([game.panels, game.tips]).toEqual([['UIMain'], ['开箱周已结束']]);
});

test('in the battle week each fight in the arena raises the level', async () => {
  const game = await play({ ...start, week: 'weeklyBattle' });
  const { activityWeeklyNewManager: manager, rootModel, tesselManager } = game.app;
  const player = rootModel.player!;
  await player.requestRefreshPvpTargets();
  const [target] = player.battleTargets.values();
  await player.requestAttackPlayer(tesselManager.getEntity(target)!.id, true);
  await game.until(() => manager.getLevel() === 1);
  expect(manager.getTaskList()[0].data.process).toBe(1);
});

test('without a week the pages close at once, and whatever asks gets an answer', async () => {
  const game = await play({ level: 20 });
  const { activityWeeklyNewManager: manager, guiManager } = game.app;
  expect([manager.getName(), manager.getActivityWeekTexIcon(), manager.getActivityWeekItemId()]).toEqual([
    undefined,
    '',
    Value.WeeklyFishLevel,
  ]);
  await guiManager.pushPanel('UIActivityWeeklyNew');
  await guiManager.pushPanel('UIActivityWeeklyNewShop');
  expect(game.panels).toEqual(['UIMain']);
});

test('it still runs at the very moment of its end', async () => {
  const game = await play(start);
  const { activityWeeklyNewManager: manager, timerManager } = game.app;
  const { closeAt, openAt } = manager.getInfo()!;
  const isOpenAt = (time: number) => {
    Object.assign(timerManager.timestamps, { frame: time, second: time });
    return manager.activityWeekIsOpen();
  };
  expect([openAt - 1, openAt, closeAt, closeAt + 1].map(isOpenAt)).toEqual([false, true, true, false]);
});
