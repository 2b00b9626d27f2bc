import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import { UIText } from '../../../app/UIText';
import { GDPlayerBaseInfo, GDWildBossInfo } from '../../../generated/records';
import { UIShowGetItems } from '../../../items/rewards/UIShowGetItems';
import { UIBattlePVEResult } from '../results/UIBattlePVEResult';
import { UIBoos } from './UIBoos';
import { UIBoosMopping } from './UIBoosMopping';

/** With these main tasks completed the wild bosses are open. */
const BOSSES = 99;
const DAY = 86_400_000;

/** What the first rows offer: the state that shows. */
const states = (game: Game) =>
  game
    .rows('UIItemsEx')
    .map((row) =>
      ['btn_PK', 'btn_Mopping', 'btn_lock', 'obj_level', 'obj_defeat'].filter((name) => row.isVisible(name)),
    );

async function closeRewards(game: Game) {
  await game.until(() => game.isOpen(UIShowGetItems));
  game.app.guiManager.closePanel(game.panel(UIShowGetItems));
}

test('a boss is beaten once, and can be swept from then on', async () => {
  const game = await play({ mainTasks: BOSSES, level: 12, wears: { 8: 4, 2: 4, 1: 4, 12: 4 } });
  await game.open(UIBoos);
  expect(states(game).slice(0, 6).flat()).toEqual(['btn_PK', ...Array(4).fill('btn_lock'), 'obj_level']);

  await game.tap('btn_lock');
  expect(game.tips).toEqual(['击败前一个首领后解锁']);
  const requests = vi.spyOn(game.app.tesselManager, 'request');
  await game.tap('btn_PK');
  await game.pass(60_000, 50);
  expect(requests).toHaveBeenCalledOnce();
  expect(game.isOpen(UIBattlePVEResult)).toBe(true);
  expect(game.isVisible('胜利')).toBe(true);
  await game.tap('点击任意位置关闭');
  expect(states(game).slice(0, 3).flat()).toEqual(['btn_Mopping', 'btn_PK', 'btn_lock']);
});

test('the first sweep of a day is free, the others cost more and more, until none is left', async () => {
  const game = await play({ mainTasks: BOSSES, level: 12, wildBosses: 2, items: { diamond: 0, box: 0 } });
  const [player] = game.server.players;
  const info = player.get(GDWildBossInfo);
  expect(game.app.mapManager.showBoosRed()).toBe(true);
  await game.open(UIBoos);

  // Without a single diamond.
  await game.tap('btn_Mopping');
  await game.tap('本日首次免费');
  await closeRewards(game);
  expect(player.get(GDPlayerBaseInfo).boxCount).toBe(14);
  expect(game.app.mapManager.showBoosRed()).toBe(false);

  await game.tap('btn_Mopping');
  await game.tap('btnMopping');
  expect(game.tips).toEqual(['钻石不足']);
  expect(info.sweepingTimes).toBe(1);
  game.server.change(() => {
    player.get(GDPlayerBaseInfo).diamond = 21;
  });
  await game.pass(50);
  expect(game.text('lab_sweepCost')).toBe('20');
  await game.tap('btnMopping');
  await closeRewards(game);
  expect(player.get(GDPlayerBaseInfo).diamond).toBe(1);

  game.server.change(() => {
    info.sweepingTimes = 5;
  });
  await game.pass(50);
  await game.tap('btn_Mopping');
  expect(game.isVisible('今日已无扫荡次数')).toBe(true);
  await game.tap('btn_noGet');

  game.server.change(() => {
    info.lastRefreshSweepingTimesAt -= DAY;
  });
  await game.pass(50);
  await game.tap('btn_Mopping');
  expect(game.text('lab_freeNum')).toBe('今日剩余1次');
});

test('a refused challenge or sweep is told, and can be tried again', async () => {
  const game = await play({ mainTasks: BOSSES, level: 12, wildBosses: 1 });
  await game.open(UIBoos);
  game.server.trouble('Attack', { refused: 'LEVEL_NOT_ENOUGH' });
  await game.tap('btn_PK');
  expect(game.tips).toEqual(['等级不足']);
  expect(game.isOpen(UIBoos)).toBe(true);

  await game.tap('btn_Mopping');
  game.server.trouble('Sweep', { refused: 'TIMES_USED_UP' });
  await game.tap('btn_free');
  expect(game.isOpen(UIBoosMopping)).toBe(true);
  await game.tap('btn_free');
  await game.until(() => game.isOpen(UIShowGetItems));
  game.expectError(/LEVEL_NOT_ENOUGH|TIMES_USED_UP/);
});

test('after a free sweep whose answer was lost the next one shows its price', async () => {
  const game = await play({ mainTasks: BOSSES, level: 12, wildBosses: 1 });
  await game.open(UIBoos);
  await game.tap('btn_Mopping');
  game.server.trouble('Sweep', 'lost');
  await game.tap('btn_free');
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');
  expect(game.isVisible('btn_free')).toBe(false);
});
