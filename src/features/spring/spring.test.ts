import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { Skeleton } from '../../engine';
import { GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { beginActivity } from '../activities/calendar.server';
import { UIActivityHolidaySpring } from './UIActivityHolidaySpring';

const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);

async function celebrate(start: PlayerStart = {}) {
  const game = await play({ activities: ['spring'], mainTasks: 99, ...start });
  await game.tap('btn_activityHolidaySpring');
  await game.until(() => game.isOpen(UIActivityHolidaySpring));
  return game;
}

async function water(game: Game) {
  await game.tap('btn');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems2');
  await game.tap('btnClosed');
}

test('watered ten times at a time, the tree grows to its next shape, and its height pays once', async () => {
  const game = await celebrate({ items: { plantKettle: 31 } });
  const { activityHolidaySpringManager: manager } = game.app;
  expect([game.text('labHeight'), game.text('labHeight2'), manager.getTreeType()]).toEqual(['0米', '再长5米有奖励', 1]);
  for (let times = 0; times < 3; times++) await water(game);
  expect([game.text('labHeight'), game.text('labHeight2'), manager.getTreeType()]).toEqual([
    '30米',
    '再长20米有奖励',
    2,
  ]);
  expect([held(game, Value.PlantKettle), game.text('btn_lable')]).toEqual([1, '浇水一次']);

  await game.tap('成长奖励');
  const rows = game.rows('UIItemsEx');
  expect(rows.map((row) => row.text(row.isVisible('lab_openValue') ? 'lab_openValue' : 'lab_closedValue'))).toEqual([
    '75m',
    '50m',
    '25m',
    '15m',
    '5m',
  ]);
  const third = rows[2];
  await third.tap('obj_canBuy');
  await game.tap('btnClosed');
  expect([third.isVisible('obj_buySucc'), held(game, Value.PlantKettle)]).toEqual([true, 1]);
  expect(rows[1].isVisible('obj_noCanBuy')).toBe(true);
});

test('the next festival starts from the seed, with all of its rewards', async () => {
  const game = await celebrate({ counters: { plantVal: 6 } });
  const { activityHolidaySpringManager: manager } = game.app;
  await game.tap('成长奖励');
  await game.tap('obj_canBuy');
  await game.until(() => !manager.levelUpRed);
  const [player] = game.server.players;
  game.server.change(() => beginActivity(player, 'spring'));
  await game.until(() => manager.getHeight() === 0);
  game.server.change(() => {
    player.get(GDPlayerBaseInfo).plantVal = 5;
  });
  await game.until(() => manager.levelUpRed);
});

test('after a lost answer the tree stands as high as the server says, and can be watered again', async () => {
  const game = await celebrate({ items: { plantKettle: 2 }, counters: { plantVal: 24 } });
  const play = vi.spyOn(game.find('sp_tree_stand').getComponent(Skeleton)!, 'play');
  game.server.trouble('WheelBuy', 'lost');
  await game.tap('btn');
  await game.until(() => game.text('labHeight') === '25米' && !game.isVisible('mask_nocanclick'));
  game.takeComplaints();
  expect(play).toHaveBeenLastCalledWith('2stand', true);
  await water(game);
  expect([game.text('labHeight'), held(game, Value.PlantKettle)]).toEqual(['26米', 0]);
});

test('a task brings cans', async () => {
  const game = await celebrate({ items: { plantKettle: 0 } });
  await game.tap('btn');
  expect(game.tips).toEqual(['浇水壶不足']);
  game.server.change(() => game.server.players[0].emit('openBox', 5));
  await game.until(() => game.isVisible('btn_taskRed'));
  await game.tap('任务');
  await game.rows('UIItemsEx')[0].tap('btnGetReward');
  await game.tap('btnClosed');
  expect(held(game, Value.PlantKettle)).toBe(3);
});

test('who waters at the last moment still sees what he has won', async () => {
  const game = await celebrate({ items: { plantKettle: 1 } });
  const { groups } = game.app.playerActivityManager.getPlayerActivity()!;
  game.server.change(() => {
    game.server.world.at(groups.get('spring'))!.closeAt = game.server.clock.now() + 1000;
  });
  await game.tap('btn');
  await game.until(() => game.panels.join() === 'UIMain,UIShowGetItems2');
});

test('at its end the growth rewards go with the tree, and nobody speaks any more', async () => {
  const game = await celebrate();
  await game.tap('成长奖励');
  const { groups } = game.app.playerActivityManager.getPlayerActivity()!;
  const festival = game.server.world.at(groups.get('spring'))!;
  game.server.change(() => {
    festival.closeAt = game.server.clock.now() + 1000;
  });
  await game.pass(2000);
  expect([game.panels, game.tips]).toEqual([['UIMain'], ['春日庆典已结束']]);
  await game.pass(30_000, 100);
});
