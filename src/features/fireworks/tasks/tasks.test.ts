import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import { SwitchKeys } from '../../../app/SwitchKeys';
import { GDFireworksAct } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { shownRewards } from './stages';
import { UIActFireworksTask } from './UIActFireworksTask';

async function celebrate(items: PlayerStart['items'] = {}) {
  const game = await play({ mainTasks: 99, fireworks: [600, 600], items });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  await game.open(UIActFireworksTask);
  return game;
}

function count(game: Game, taskId: number, done: number) {
  const { server } = game;
  server.change(() => {
    server.world.at(server.players[0].get(GDFireworksAct).tasks.get(taskId))!.count = done;
  });
  return game.pass(200);
}

test('stages that are reached pay together and once, and the next fuse burns', async () => {
  const game = await celebrate({ diamond: 0, fireBindCoin: 0 });
  const task = () => game.rows('list')[0];
  expect([task().text('taskDesc'), task().isVisible('btnGetReward')]).toEqual(['任务一:燃放鞭炮或烟花 0/5', false]);
  await count(game, 1, 20);
  expect(task().text('taskDesc')).toBe('任务三:燃放鞭炮或烟花 20/50');
  const button = task().find('btnGetReward');
  await Promise.all([game.tap(button), game.tap(button)]);
  await game.tap('btnClosed');
  const { rootModel } = game.app;
  expect([EMValueItemId.FireBindCoin, EMValueItemId.Diamond].map((id) => rootModel.getItemCount(id))).toEqual([60, 30]);
  expect([task().isVisible('btnGetReward'), task().isVisible('btnGetRewardGray')]).toEqual([false, true]);
});

test('the details name each stage’s goal, how far he is, and what it brings', async () => {
  const game = await celebrate();
  await count(game, 1, 60);
  await game.rows('list')[0].tap('detailBtn');
  const [, second] = game.rows('list');
  expect([second.text('tittle'), second.text('desc'), second.text('awardDesc')]).toEqual([
    '任务二',
    '燃放鞭炮或烟花 20 (60/20)',
    '奖励：绑定烟火币 x40, 钻石 x30',
  ]);
});

test('a task that must be bought pays only then', async () => {
  const game = await celebrate();
  await count(game, 4, 10);
  const task = () => game.rows('list')[3];
  expect([task().text('openCount'), task().isVisible('btnGetReward')]).toEqual(['6元', false]);
  await task().tap('openTaskBtn');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect([task().isVisible('openTaskBtn'), task().isVisible('btnGetReward')]).toEqual([false, true]);
});

test('where nothing can be paid for, no task is for sale', async () => {
  const game = await celebrate();
  const { switchManager } = game.app;
  const get = switchManager.get.bind(switchManager);
  switchManager.get = (key) => key !== SwitchKeys.Payment && get(key);
  await game.open(UIActFireworksTask);
  expect(game.rows('list').map((task) => task.isVisible('openTaskBtn'))).not.toContain(true);
});

test.each([
  ['nothing is reached', { count: 0 }, true, ['7 10 a']],
  ['two stages wait', { count: 20 }, true, ['7 15 a']],
  ['one of them was claimed', { count: 20, claimed: [1] }, true, ['7 5 b']],
  ['all are claimed', { count: 60, claimed: [1, 2, 3] }, true, ['9 1 c', '8 2 c']],
  ['it must be bought first', { count: 0 }, false, ['7 15 b', '9 1 c']],
])(
  'the row shows what is to be had when %s',
  (_, { count, claimed = [] }: { count: number; claimed?: number[] }, isOpen, shown) => {
    const row = { stepCount: [5, 20, 50], stepAwards: ['7,10', '7,5', '9,1,8,2'], quality: ['a', 'b', 'c'] };
    const task = { count, awardStatus: new Map(claimed.map((stage) => [stage, true])) };
    const rewards = shownRewards(row as never, task as never, isOpen);
    expect(rewards.map(({ count, id, quality }) => `${id} ${count} ${quality}`)).toEqual(shown);
  },
);
