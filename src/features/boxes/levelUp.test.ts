import { expect, test } from 'vitest';
import { comeBackLate } from '../../../tests/late';
import { type Game, play } from '../../../tests/play';
import { UIText } from '../../app/UIText';
import { EMBounsType, GDPlayerBaseInfo } from '../../generated/records';
import { UIBuyBox } from './UIBuyBox';

const infoOf = (game: Game) => game.server.players[0].get(GDPlayerBaseInfo);

test('orders, a wait, tickets: the box reaches its next level', async () => {
  const game = await play({ items: { gold: 1000, boostTicket: 3 } });
  expect(game.isVisible('redBoxLevelUp')).toBe(true);
  await game.tap('btnGaiLv');
  expect(game.text('level_labMaxLevel')).toContain('2');
  await game.tap('free_btnUpLevelGray');
  await game.until(() => game.isVisible(UIText.itemNotEnough));

  for (let order = 0; order < 2; order++) await game.tap('btn_buy');
  expect(infoOf(game)).toMatchObject({ gold: 400, boxUpgradeOrder: 2 });
  expect(game.isVisible('btn_buy')).toBe(false);

  await game.tap('free_btnLevelup');
  expect(game.text('busy_labTimeCD')).toMatch(/00:00:3\d/);
  await game.tap('busy_btnGuildHelpGray');
  expect(game.isVisible(UIText.guild_inBoxLevelNotGuildTips)).toBe(true);
  await game.tap('btnConfirm');

  await game.tap('busy_btnAddSpeed');
  expect(game.text('labNum')).toBe('1/1');
  await game.tap('btn');
  // The old level for a second, then the new one.
  await game.until(() => game.isVisible('obj_finished'));
  expect(game.text('level_labCurLevel')).toContain('1');
  await game.pass(1100);
  expect(game.text('level_labCurLevel')).toContain('2');
  expect(game.isVisible('btn_buy')).toBe(true);
  expect(infoOf(game)).toMatchObject({ boxLevel: 2, boxUpgrading: false, boxUpgradeOrder: 0, boostTicket: 2 });
});

test('who taps on buys one order: the next is paid in stones', async () => {
  const items = { gold: 5000, boxLevelStone: 2 };
  const game = await play({ items, counters: { boxLevel: 4, boxUpgradeOrder: 1 } });
  await game.tap('btnGaiLv');
  for (let tap = 0; tap < 3; tap++) await game.tap('btn_buy');
  expect(infoOf(game)).toMatchObject({ gold: 200, boxUpgradeOrder: 2, boxLevelStone: 2 });
  await game.pass(1000);
  await game.tap('btn_buy');
  expect(infoOf(game)).toMatchObject({ gold: 200, boxUpgradeOrder: 3, boxLevelStone: 0 });
});

test('no more tickets are spent than the wait still takes, also when they were chosen long ago', async () => {
  const game = await play({ items: { boostTicket: 50 }, counters: { boxLevel: 8, boxUpgradeOrder: 8 } });
  await game.tap('btnGaiLv');
  await game.tap('free_btnLevelup');
  const { timeTicketReduceTime } = game.app.staticConfig.SettingConfig;
  const left = () => (infoOf(game).boxUpgradeFinishAt - game.server.clock.now()) / 1000;
  const needed = Math.ceil(left() / timeTicketReduceTime);
  await game.tap('busy_btnAddSpeed');
  expect(game.text('labNum')).toBe(`${needed}/${needed}`);
  await game.pass(2000 * timeTicketReduceTime + 2000, 1000);
  expect(game.text('labNum')).toBe(`${needed - 2}/${needed - 2}`);
  await game.app.rootModel.player!.requestReduceBoxUpgradeTime(EMBounsType.None, needed);
  await game.pass(20);
  expect(infoOf(game)).toMatchObject({ boxUpgrading: false, boostTicket: 50 - (needed - 2) });
});

test('whoever was elsewhere when the new level came sees a dot until he looks', async () => {
  const game = await play({ counters: { boxUpgradeOrder: 2 } });
  await game.tap('btnGaiLv');
  await game.tap('free_btnLevelup');
  await game.tap('btnClosed');
  expect(game.isVisible('redBoxLevelUpFinished')).toBe(false);
  await game.pass(31_000, 100);
  expect(infoOf(game)).toMatchObject({ boxLevel: 2, boxUpgrading: false });
  expect(game.isVisible('redBoxLevelUpFinished')).toBe(true);
  await game.tap('btnGaiLv');
  await game.tap('btnClosed');
  expect(game.isVisible('redBoxLevelUpFinished')).toBe(false);
});

test('a level that comes late is no new one, and its page waits for it', async () => {
  const game = await play({ mainTasks: 99, counters: { boxLevel: 5 } });
  await comeBackLate(game, 5000, ['playerBaseInfo']);
  expect(game.isVisible('redBoxLevelUpFinished')).toBe(false);
  await game.tap('btnGaiLv');
  await game.pass(500);
  expect([game.isVisible('obj_free'), game.text('level_labCurLevel')]).toEqual([true, '当前等级：5']);
});

test('the wait ends by itself, and the best box stays as it is', async () => {
  const game = await play({ counters: { boxLevel: 29, boxUpgradeOrder: 8 } });
  await game.tap('btnGaiLv');
  await game.tap('free_btnLevelup');
  await game.tap('busy_btnAD');
  expect(game.panels.at(-1)).toBe('UIConfrimAD');
  await game.pass(48 * 3_600_000, 60_000);
  expect(game.panels.at(-1)).toBe('UIBoxLevelUp');
  expect(game.isVisible('maxlevel_panel')).toBe(true);
  expect(game.isVisible('obj_free') || game.isVisible('level_labMaxLevel') || game.isVisible('redBoxLevelUp')).toBe(
    false,
  );
  // A newer version of the game has more levels.
  game.server.change(() => infoOf(game).boxLevel++);
  await game.pass(2000);
  expect([game.text('maxlevel_labLevel'), game.rows('maxlevel_UIItemsEx').length]).toEqual(['当前等级：31', 10]);
});

test('boxes can be bought until the day is sold out', async () => {
  const game = await play({ items: { diamond: 70, box: 5 } });
  await game.tap('btnAddboix');
  await game.tap('btnBuy');
  expect(game.isOpen(UIBuyBox)).toBe(false);
  expect(game.text('labBoxCount')).toBe('25');

  await game.tap('btnAddboix');
  await game.tap('btnBuy');
  expect(infoOf(game)).toMatchObject({ diamond: 10, buyBoxGroupLimit: 4 });
  game.server.change(() => {
    infoOf(game).buyBoxGroupLimit = 0;
  });
  await game.pass(50);
  expect(game.isVisible('btnBuy')).toBe(false);
  expect(game.isVisible(UIText.UIBuyBox_noTimes)).toBe(true);
});

test('gold gathers while the player is away, for a time twice as fast', async () => {
  const game = await play({ items: { gold: 0 } });
  const player = game.app.rootModel.player!;
  const collectAfter = async (hours: number) => {
    game.server.clock.advance(hours * 3_600_000);
    const before = infoOf(game).gold;
    await player.requestGetOfflineGold();
    return infoOf(game).gold - before;
  };
  expect(await collectAfter(1)).toBe(120);
  await player.requestDoubleOfflineGold(EMBounsType.Video);
  expect(await collectAfter(5)).toBe(5 * 120 + 4 * 120);
  expect(await collectAfter(48)).toBe(12 * 120);
  await expect(player.requestGetOfflineGold()).rejects.toThrow('NOT_READY');
});
