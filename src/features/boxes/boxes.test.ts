import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { UIText } from '../../app/UIText';
import { GDPlayerBaseInfo, GDPlayerEquips, GDPlayerItems } from '../../generated/records';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { UIShowEquip } from '../equipment/UIShowEquip';
import type { EntrustData } from './EntrustData';
import { UIMainBox } from './UIMainBox';

/** Tasks after which boxes can be opened automatically, and equipment broken up. */
const ALL_OPEN = { mainTasks: 20 };

/** Luck for one box: a plain piece and nothing else. */
const NO_EXTRAS = Array(10).fill(0.5);

const boxOf = (game: Game) => game.find('box').getComponent(UIMainBox)!;

/** Automatic opening with these settings, from the main screen. */
async function startEntrust(game: Game, settings: Partial<EntrustData> = {}) {
  await game.tap('btn_entrust');
  const { entrustManager } = game.app;
  for (const [key, value] of Object.entries(settings)) (entrustManager as any)[key].value = value;
  entrustManager.onSaveEntrustData();
  await game.pass(100);
  await game.tap('btnConfrim');
}

test('a new player opens his first box with one request, and wears what is in it', async () => {
  const game = await play();
  const requests = vi.spyOn(game.app.tesselManager, 'request');
  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  expect(requests).toHaveBeenCalledOnce();
  expect(game.text('labBoxCount')).toBe('99');
  expect(game.isVisible('btnSell')).toBe(false);
  await game.tap('btnWear');
  expect(game.panels).toEqual(['UIMain']);
  expect(game.app.playerManager.equips.size).toBe(1);
});

test('two hundred boxes open by themselves, while the box gets better', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 203, gold: 50_000 }, wears: { 1: 1, 2: 1 } });
  await game.tap('btnGaiLv');
  await game.tap('btn_buy');
  await game.tap('btn_buy');
  await game.tap('free_btnLevelup');
  await game.tap('btnClosed');

  await startEntrust(game, { quality: 9, isFightItemIsFullToStop: false });
  const { playerManager } = game.app;
  for (let minute = 0; minute < 8 && playerManager.totalOpenBox < 200; minute++) await game.pass(60_000);
  expect(playerManager.totalOpenBox).toBeGreaterThanOrEqual(200);
  expect(game.text('labBoxLevel')).toBe('Lv.2');

  await game.pass(20_000);
  expect(boxOf(game)).toMatchObject({ playStarEntrust: false, isCanClick: true, isBoxAniStand: false });
  const [player] = game.server.players;
  expect(player.get(GDPlayerBaseInfo)).toMatchObject({ totalOpenBox: 203, boxCount: 0 });
  expect(player.get(GDPlayerItems).items.size).toBe(player.get(GDPlayerEquips).equips.size);
});

test('automatic opening stops at a wanted piece, and goes on when the player has decided about it', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  const { playerManager, gameDataManager } = game.app;
  await startEntrust(game, { quality: 0 });
  await game.until(() => boxOf(game).isBoxAniStand);
  expect(boxOf(game).playStarEntrust).toBe(false);
  expect(gameDataManager.boxAutoTips.value).toBe(true);
  await game.tap('btn_entrust');
  await game.until(() => game.isVisible(UIText.pleaseDoCurBox));

  await game.tap('btnOpenBox');
  await game.tap('btnExit2');
  await game.pass(200);
  expect(boxOf(game)).toMatchObject({ isBoxAniStand: true, playStarEntrust: false });
  await game.tap('btnOpenBox');
  await game.tap('btnWear');
  expect(boxOf(game).playStarEntrust).toBe(true);
  expect(gameDataManager.boxAutoTips.value).toBe(false);
  await game.until(() => boxOf(game).isBoxAniStand);
  expect(playerManager.totalOpenBox).toBe(2);
});

test('a tap on the busy box ends automatic opening: the piece is for the player', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  await startEntrust(game, { quality: 9 });
  await game.pass(300);
  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  expect(game.app.playerManager.totalOpenBox).toBe(1);
  expect(game.app.entrustManager.getEntrustData().entrustIng).toBe(false);
});

test('a piece that could not be sold waits in the box when automatic opening has ended', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  await startEntrust(game, { quality: 9 });
  game.server.trouble('DestroyTempEquip', { refused: 'SERVER_ERROR' });
  const { entrustManager } = game.app;
  await game.until(() => game.tips.includes('服务器开小差了，请稍后再试'));
  game.expectError('SERVER_ERROR');
  await game.tap('btnOpenBox');
  await game.until(() => boxOf(game).isCanClick);
  expect(entrustManager.getEntrustData().entrustIng).toBe(false);
  expect(boxOf(game).isBoxAniStand).toBe(true);
});

test('a piece whose opening was cut off is there after the reconnection', async () => {
  const game = await play();
  game.server.trouble('OpenBox', 'lost');
  await game.tap('btnOpenBox');
  await game.until(() => boxOf(game).isBoxAniStand);
  game.expectError('NETWORK_ERROR');
  await game.tap('btnOpenBox');
  await game.tap('btnWear');
  expect(game.app.playerManager).toMatchObject({ totalOpenBox: 1, tempEquipId: '' });
  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  expect(game.text('labBoxCount')).toBe('98');
});

test('after a refusal, and without boxes, the box stays closed and can be tapped again', async () => {
  const game = await play({ counters: { boxCount: 1 } });
  game.server.trouble('OpenBox', { refused: 'SERVER_ERROR' });
  await game.tap('btnOpenBox');
  game.expectError('SERVER_ERROR');
  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  await game.tap('btnWear');
  await game.tap('btnOpenBox');
  await game.until(() => game.isVisible(UIText.noHaveBox));
  expect(boxOf(game).isCanClick).toBe(true);
});

test('under another panel the piece waits in the box, and nothing more is asked of the server', async () => {
  const game = await play();
  game.server.random.script(...NO_EXTRAS);
  await game.tap('btnOpenBox');
  const help = await game.open(UIHelp);
  await game.until(() => boxOf(game).isBoxAniStand);
  boxOf(game).onBtnBoxClick();
  await game.until(() => boxOf(game).isCanClick);
  expect(game.isOpen(UIShowEquip)).toBe(false);
  help.onBtnClosedClick();
  await game.tap('btnOpenBox');
  expect(game.panels).toEqual(['UIMain', 'UIShowEquip']);
  expect(game.app.playerManager.totalOpenBox).toBe(1);
});
