import { expect, test } from 'vitest';
import { play } from '../../../tests/play';
import { GDGloryInfo, GDPlayerBaseInfo } from '../../generated/records';
import { EMPropertyType } from '../../items/enums';
import { addItem, wear } from '../../items/items.server';
import { gainExperience } from '../../net/player.server';
import { gearId } from '../equipment/gear';
import { UIGolry } from './UIGolry';

test('tasks of the handbook are claimed, one is refused, and the knight rises', async () => {
  const game = await play({ mainTasks: 99, counters: { boxCount: 50 } });
  const [player] = game.server.players;
  await game.tap('btnOther');
  await game.pass(300);
  await game.tap('btnTaskGlory');
  await game.until(() => game.isOpen(UIGolry));
  const rows = () => game.rows('UIItemsEx');
  expect(rows().map((row) => row.text('labSlider'))).toEqual(['0/10', '0/3', '0/1']);
  expect(game.isVisible('objHaveGlory')).toBe(false);

  // More than asked for counts as enough.
  game.server.change(() => player.emit('openBox', 12));
  game.server.change(() => player.emit('levelUp', 2));
  await game.until(() => rows()[0].isVisible('btnGetReward'));
  expect([rows()[0].text('labSlider'), game.app.gloryManager.showRed()]).toEqual(['10/10', true]);
  game.server.trouble('GetTaskAward', { refused: 'NOT_READY' });
  await rows()[0].tap('btnGetReward');
  await game.pass(200);
  expect(rows()[0].isVisible('btnGetReward')).toBe(true);
  game.expectError('NOT_READY');
  for (const index of [0, 2]) {
    await rows()[index].tap('btnGetReward');
    await game.until(() => rows()[index].isVisible('objGetRewardSucc'));
  }
  expect(game.rows('proUIItemsEx').map((row) => row.text('labProValue'))).toEqual(['40', '5']);
  await game.tap('晋升');
  expect(game.tips.at(-1)).toBe('领取全部训练任务后才能晋升');

  for (const slot of [1, 2, 3]) {
    game.server.change(() => wear(player, addItem(player, gearId(slot, 1))));
  }
  await game.until(() => rows()[1].isVisible('btnGetReward'));
  await rows()[1].tap('btnGetReward');
  await game.until(() => game.isVisible('btnUp'));
  await game.tap('晋升');
  await game.until(() => game.text('labRank') === '见习骑士');
  expect([game.text('labLevel'), rows()[0].text('labSlider')]).toEqual(['荣耀1级', '0/20']);
  await game.tap('btnClosed');
  expect(game.text('labGloryLevel')).toBe('1');
});

test('what tasks and the next level add follows the server', async () => {
  const game = await play();
  await game.open(UIGolry);
  game.server.change(() => {
    const info = game.server.players[0].get(GDGloryInfo);
    info.attributes = new Map([[EMPropertyType.Speed, 7]]);
    for (const task of info.tasks.values()) task.attributes = new Map([[EMPropertyType.Speed, 9]]);
  });
  await game.pass(100);
  expect(game.texts('labProValue')[0]).toBe('+7');
  expect(game.texts('labProNameAndPro')).toEqual(Array(3).fill('速度增加9'));
});

test('at the top the handbook is complete', async () => {
  const game = await play({ glory: 20 });
  await game.open(UIGolry);
  expect([game.text('labRank'), game.isVisible('恭喜！训练完成！'), game.isVisible('btnUp')]).toEqual([
    '荣耀骑士',
    true,
    false,
  ]);
});

test('a rank that has no name here goes by what the server calls it', async () => {
  const game = await play({ glory: 3 });
  game.server.change(() => {
    Object.assign(game.server.players[0].get(GDGloryInfo), { title: 11, desc: '龙骑士' });
  });
  await game.pass(100);
  await game.open(UIGolry);
  expect(game.text('labRank')).toBe('龙骑士');
});

test('who can gain no more levels finishes the tasks that ask for them', async () => {
  const game = await play({ level: 199 });
  const [player] = game.server.players;
  const levels = () => [...player.get(GDGloryInfo).tasks.values()][2];
  game.server.change(() => {
    levels().requestProgress = 3;
    gainExperience(player, 1e9);
  });
  expect([player.get(GDPlayerBaseInfo).level, levels().currentProgress]).toEqual([200, 3]);
});
