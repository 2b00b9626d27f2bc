import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { EMFunctionType } from '../../../app/EMFunctionType';
import type { GameApplication } from '../../../game/GameApplication';
import { GDPlayer, GDPlayerBaseInfo } from '../../../generated/records';
import { UIShowGetItems } from '../../../items/rewards/UIShowGetItems';
import { MapManager } from './MapManager';
import { UIExploreSecond } from './UIExploreSecond';

/** With these main tasks completed the adventure is open. */
const ADVENTURE = 99;
/** Longer than any battle. */
const BATTLE = 60_000;

test('a stage is won, and the next one waits', async () => {
  const game = await play({ mainTasks: ADVENTURE, level: 3 });
  await game.tap('btnMap');
  expect(game.text('labTitle')).toBe('第1章 第1关');
  expect(game.text('labStages')).toBe('0/10');

  await game.tap('挑战');
  await game.pass(BATTLE, 50);
  expect(game.isVisible('胜利')).toBe(true);
  expect(game.texts('labNum')).toEqual(['x14', 'x120']);

  await game.tap('点击任意位置关闭');
  expect(game.panels.at(-1)).toBe('UIExploreSecond');
  expect(game.text('labTitle')).toBe('第1章 第2关');
  expect(game.text('labStages')).toBe('1/10');
});

test('a stage that is too hard stays, and the player reads what would help', async () => {
  const game = await play({ mainTasks: ADVENTURE, chapters: 5 });
  await game.open(UIExploreSecond);
  await game.tap('挑战');
  await game.pass(BATTLE, 50);
  expect(game.isVisible('失败')).toBe(true);
  expect(game.isVisible('穿戴高品质装备')).toBe(true);
  await game.tap('点击任意位置关闭');
  expect(game.text('labTitle')).toBe('第6章 第1关');
});

test('rewards of cleared chapters are claimed one by one, then the next goal shows', async () => {
  const game = await play({ mainTasks: ADVENTURE, chapters: 2, items: { diamond: 0 } });
  expect(game.app.functionManager.isRed(EMFunctionType.Map)).toBe(true);
  await game.open(UIExploreSecond);
  expect(game.text('labStages')).toBe('10/10');
  for (const diamonds of [60, 60 + 70]) {
    await Promise.all([game.tap('btnGet'), game.tap('btnGet')]);
    await game.until(() => game.isOpen(UIShowGetItems));
    game.app.guiManager.closePanel(game.panel(UIShowGetItems));
    // These two bring a title each.
    await game.until(() => game.panels.at(-1) === 'UIShowGetTitle');
    await game.tap('btnClosed');
    expect(game.server.players[0].get(GDPlayerBaseInfo).diamond).toBe(diamonds);
  }
  expect(game.isVisible('btnGet')).toBe(false);
  expect(game.text('labDesc')).toBe('通关第3章全部10关后可领取');
  expect(game.app.functionManager.isRed(EMFunctionType.Map)).toBe(false);
});

test('the end of the adventure', async () => {
  const game = await play({ mainTasks: ADVENTURE, chapters: 20 });
  await game.open(UIExploreSecond);
  expect(game.isVisible('恭喜！完成所有关卡！')).toBe(true);
  expect(game.isVisible('挑战')).toBe(false);
  game.server.change(() => {
    for (const chapter of game.server.players[0].get(GDPlayer).chapters.values()) chapter.rewardGot = true;
  });
  await game.pass(50);
  expect(game.isVisible('章节奖励已全部领取')).toBe(true);
});

test('who asks for the first kind of report gets it', async () => {
  const game = await play({ mainTasks: ADVENTURE });
  const { report } = await game.app.rootModel.player!.requestAttackChapter(false);
  expect(report!.actions.size).toBeGreaterThan(0);
  expect(report!.actions2.size).toBe(0);
});

test.each([
  ['a round that he can join', true, {}],
  ['none before the tower is open', false, { isOpen: false }],
  ['none after the round', false, { isRunning: false }],
  ['none when he has climbed already', false, { layer: 4 }],
  ['none when he has no try left', false, { plays: 3 }],
])('the tower shows %s', (_, isRed, given) => {
  const { isOpen, isRunning, layer, plays } = { isOpen: true, isRunning: true, layer: 0, plays: 2, ...given };
  const game = {
    functionManager: { IsOpen: () => isOpen },
    towerManager: {
      activeIng: () => isRunning,
      geMyMaxLayer: () => layer,
      getPlayMaxTimes: () => 3,
      getPlayTimes: () => plays,
    },
  };
  expect(new MapManager(game as unknown as GameApplication).showTowerRed()).toBe(isRed);
});
