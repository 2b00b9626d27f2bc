import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { UIText } from '../../app/UIText';
import { EMEquipSlot, GDPlayerBaseInfo, GDPlayerEquips } from '../../generated/records';
import { addItem, itemsOf } from '../../items/items.server';
import { UIShowGetItems } from '../../items/rewards/UIShowGetItems';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { GEAR_SLOTS, gearId } from '../equipment/gear';
import { UIShowEquip } from '../equipment/UIShowEquip';
import type { EntrustData } from './EntrustData';
import { UIMainBox } from './UIMainBox';

/** Tasks after which boxes can be opened automatically, and equipment broken up. */
const ALL_OPEN = { mainTasks: 99 };

const EVERYTHING = Object.fromEntries(GEAR_SLOTS.map((slot) => [slot, 4]));

/** Luck for one box: a plain piece and nothing else. */
const NO_EXTRAS = Array(10).fill(0.5);

const boxOf = (game: Game) => game.find('box').getComponent(UIMainBox)!;
/** The box stands open, with a piece in it. */
const holdsPiece = (game: Game) => game.find('equipIcon').opacity > 0;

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
  expect(requests.mock.calls.filter(([route]) => route.endsWith('.OpenBox'))).toHaveLength(1);
  expect(game.text('labBoxCount')).toBe('29');
  expect(game.isVisible('btnSell')).toBe(false);
  await game.tap('btnWear');
  expect(game.panels).toEqual(['UIMain']);
  expect(game.app.playerManager.equips.size).toBe(1);
});

test('two hundred boxes open by themselves, while the box gets better', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 203, gold: 50_000 }, wears: { 1: 1, 2: 1 } });
  await game.tap('btnGaiLv');
  await game.tap('btn_buy');
  await game.pass(1000);
  await game.tap('btn_buy');
  await game.tap('free_btnLevelup');
  await game.tap('btnClosed');

  await startEntrust(game, { quality: 9, isFightItemIsFullToStop: false });
  const { playerManager } = game.app;
  for (let minute = 0; minute < 8 && playerManager.totalOpenBox < 200; minute++) await game.pass(60_000);
  expect(playerManager.totalOpenBox).toBeGreaterThanOrEqual(200);
  expect(game.text('labBoxLevel')).toBe('Lv.2');

  await game.pass(20_000);
  expect([boxOf(game).state, game.app.entrustManager.getEntrustData().entrustIng]).toEqual(['ready', true]);
  const [player] = game.server.players;
  expect(player.get(GDPlayerBaseInfo)).toMatchObject({ totalOpenBox: 203, boxCount: 0 });
  const pieces = itemsOf(player).filter(({ equipInfo }) => equipInfo);
  expect(pieces.length).toBe(player.get(GDPlayerEquips).equips.size);
}, 90_000);

test('automatic opening stops at a wanted piece, and goes on when the player has decided about it', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  const { playerManager, gameDataManager } = game.app;
  await startEntrust(game, { quality: 0 });
  await game.until(() => boxOf(game).state === 'found');
  expect(gameDataManager.boxAutoTips.value).toBe(true);
  await game.tap('btn_entrust');
  await game.until(() => game.isVisible(UIText.pleaseDoCurBox));
  expect(game.text('labOpen')).toBe('查看装备');

  await game.tap('btnOpenBox');
  await game.tap('btnExit2');
  await game.pass(200);
  expect(boxOf(game).state).toBe('found');
  await game.tap('btnOpenBox');
  await game.tap('btnWear');
  expect([boxOf(game).state, game.text('labOpen')]).toEqual(['automatic', '停止']);
  expect(gameDataManager.boxAutoTips.value).toBe(false);
  // He taps on in the same place.
  await game.tap('btnOpenBox');
  await game.until(() => boxOf(game).state === 'found');
  expect(playerManager.totalOpenBox).toBe(2);
});

test('a piece that is kept for its top quality calls nobody back', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50, boxLevel: 30 } });
  game.server.random.script(0.999);
  await startEntrust(game, { usedPro5: true });
  await game.until(() => boxOf(game).state === 'found');
  expect(game.app.gameDataManager.boxAutoTips.value).toBe(false);
});

test('automatic opening does not go on when the piece is sold only after the player has left it', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 }, wears: EVERYTHING });
  await startEntrust(game, { quality: 0 });
  await game.until(() => boxOf(game).state === 'found');
  await game.tap('btnOpenBox');
  await game.tap('btnExit1');
  await game.pass(200);
  await game.app.rootModel.player!.requestDestroyTempEquip(false);
  await game.pass(50);
  expect([boxOf(game).state, holdsPiece(game)]).toEqual(['ready', false]);

  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  await game.tap('btnExit1');
  await game.pass(200);
  await game.tap('btnOpenBox');
  await game.tap('btnSell');
  expect(boxOf(game).state).toBe('ready');
});

test.each([
  ['goes', 9, ['UIMain', 'UIShowGetItems']],
  ['stays', 0, ['UIMain']],
])('what else was in a box that opens by itself, when the piece %s', async (_, quality, panels) => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 }, wears: EVERYTHING });
  await startEntrust(game, { quality, isFightItemIsFullToStop: false });
  // Luck for everything that a box can hold.
  game.server.random.script(...Array(20).fill(0));
  await game.pass(4000);
  expect([game.panels, boxOf(game).state]).toEqual([panels, quality ? 'automatic' : 'found']);
});

test('what boxes that open by themselves bring while a panel is open comes together in the next one', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 6 }, wears: EVERYTHING });
  vi.spyOn(game.server.random, 'chance').mockReturnValue(true);
  await startEntrust(game, { quality: 9, isFightItemIsFullToStop: false });
  for (const count of ['x1', 'x5']) {
    await game.until(() => game.isOpen(UIShowGetItems));
    expect(game.text('labNum')).toBe(count);
    await game.pass(10_000);
  }
  expect(game.panels).toEqual(['UIMain']);
});

test('while a box opens, the buttons around it work', async () => {
  const game = await play(ALL_OPEN);
  game.server.trouble('OpenBox', { slow: 900 });
  await game.tap('btnOpenBox');
  await game.tap('btn_entrust');
  expect(game.panels).toEqual(['UIMain', 'UIEntrust']);
});

test('what else was in a box is shown with the piece', async () => {
  const game = await play({ wears: EVERYTHING });
  game.server.random.script(...Array(100).fill(0));
  await game.tap('btnOpenBox');
  await game.until(() => game.panels.length > 2);
  expect(game.panels).toEqual(['UIMain', 'UIShowEquip', 'UIShowGetItems']);
  await game.pass(500);
  await game.tap('btnClosed');
  expect(game.panels).toEqual(['UIMain', 'UIShowEquip']);
});

test('the recharge that is offered after so many boxes waits until the player pauses', async () => {
  const game = await play({ mainTasks: 12, counters: { totalOpenBox: 59 } });
  for (const _ of [60, 61]) {
    await game.tap('btnOpenBox');
    await game.until(() => game.isOpen(UIShowEquip));
    await game.tap('btnWear');
    await game.pass(2000);
    expect(game.panels).toEqual(['UIMain']);
  }
  await game.until(() => game.panels.at(-1) === 'UIFristRechargeGiftBag');
});

test.each(['btnClosed', 'btnMoney'])(
  'who has just found the recharge himself and tapped %s is offered none',
  async (button) => {
    const game = await play({ mainTasks: 12, counters: { totalOpenBox: 59 } });
    await game.tap('btnOpenBox');
    await game.until(() => game.isOpen(UIShowEquip));
    await game.tap('btnWear');
    await game.pass(1000);
    await game.tap('btnRecharge');
    await game.pass(500);
    await game.tap(button);
    if (button === 'btnMoney') {
      await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
      await game.tap('btnClosed');
    }
    await game.pass(8000);
    expect(game.panels).toEqual(['UIMain']);
  },
);

test('the box stays open as long as any piece waits', async () => {
  const game = await play();
  const [player] = game.server.players;
  game.server.change(() => {
    for (const slot of [EMEquipSlot.Helmet, EMEquipSlot.Boot]) addItem(player, gearId(slot, 1));
  });
  await game.pass(50);
  for (const waits of [true, false]) {
    expect(holdsPiece(game)).toBe(true);
    await game.tap('btnOpenBox');
    await game.tap('btnWear');
    expect([game.panels, holdsPiece(game)]).toEqual([['UIMain'], waits]);
  }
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

test('a tap while an unwanted piece goes ends automatic opening after that', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 }, wears: EVERYTHING });
  game.server.random.script(...NO_EXTRAS);
  await startEntrust(game, { quality: 9 });
  const { playerManager } = game.app;
  await game.until(() => playerManager.totalOpenBox === 1 && !playerManager.tempEquipId);
  await game.tap('btnOpenBox');
  await game.pass(5000);
  expect([game.panels, boxOf(game).state, playerManager.totalOpenBox]).toEqual([['UIMain'], 'ready', 1]);
});

test('after a refusal a tap lets automatic opening go on, and the next one ends it', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  game.server.trouble('OpenBox', { refused: 'SERVER_ERROR' });
  await startEntrust(game, { quality: 9 });
  await game.until(() => boxOf(game).state === 'interrupted');
  game.expectError('SERVER_ERROR');
  game.server.trouble('OpenBox', { slow: 800 });
  await game.tap('btnOpenBox');
  expect(boxOf(game).state).toBe('automatic');
  await game.tap('btnOpenBox');
  expect(boxOf(game).state).toBe('opening');
});

test('full tickets end automatic opening when the piece has gone', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  await startEntrust(game, { quality: 9 });
  game.server.random.script(...NO_EXTRAS);
  game.server.change(() => {
    game.server.players[0].get(GDPlayerBaseInfo).ticket = game.app.rootModel.getMaxTicketCount();
  });
  await game.until(() => boxOf(game).state !== 'automatic');
  const { gameDataManager, playerManager } = game.app;
  expect([boxOf(game).state, holdsPiece(game), playerManager.totalOpenBox]).toEqual(['ready', false, 1]);
  expect([game.tips, gameDataManager.boxAutoTips.value]).toEqual([['自动开箱已结束'], true]);
});

test('a piece that could not be sold waits in the box when automatic opening has ended', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  await startEntrust(game, { quality: 9 });
  game.server.trouble('DestroyTempEquip', { refused: 'SERVER_ERROR' });
  const { entrustManager } = game.app;
  await game.until(() => game.tips.includes('服务器开小差了，请稍后再试'));
  game.expectError('SERVER_ERROR');
  await game.tap('btnOpenBox');
  await game.until(() => boxOf(game).state === 'ready');
  expect(entrustManager.getEntrustData().entrustIng).toBe(false);
  expect(holdsPiece(game)).toBe(true);
});

test('automatic opening goes on without a dialog when the answer to a sale gets lost', async () => {
  const game = await play({ ...ALL_OPEN, counters: { boxCount: 50 } });
  await startEntrust(game, { quality: 9 });
  game.server.random.script(...NO_EXTRAS);
  game.server.trouble('DestroyTempEquip', { late: 11_000 });
  await game.pass(20_000, 50);
  game.expectError('NETWORK_ERROR');
  expect(game.app.playerManager.totalOpenBox).toBeGreaterThan(1);
  expect(game.isOpen(UIShowEquip)).toBe(false);
});

test('a piece whose opening was cut off is there after the reconnection', async () => {
  const game = await play();
  game.server.trouble('OpenBox', 'lost');
  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  game.expectError('NETWORK_ERROR');
  await game.tap('btnWear');
  expect(game.app.playerManager).toMatchObject({ totalOpenBox: 1, tempEquipId: '' });
  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  expect(game.text('labBoxCount')).toBe('28');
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
  expect(boxOf(game).state).toBe('ready');
});

test('under another panel the piece waits in the box, and nothing more is asked of the server', async () => {
  const game = await play();
  game.server.random.script(...NO_EXTRAS);
  await game.tap('btnOpenBox');
  const help = await game.open(UIHelp);
  await game.until(() => boxOf(game).state === 'ready');
  expect(holdsPiece(game)).toBe(true);
  boxOf(game).onBtnBoxClick();
  await game.until(() => boxOf(game).state === 'ready');
  expect(game.isOpen(UIShowEquip)).toBe(false);
  help.onBtnClosedClick();
  await game.tap('btnOpenBox');
  expect(game.panels).toEqual(['UIMain', 'UIShowEquip']);
  expect(game.app.playerManager.totalOpenBox).toBe(1);
});

test.each([
  ['finds something', { quality: 0 }, 50, '自动开箱已结束'],
  ['has no more boxes', { quality: 9 }, 2, '没有宝箱了'],
])(
  'automatic opening that %s tells so, and also at the edge of whatever the player does meanwhile',
  async (_, settings, boxCount, tip) => {
    const game = await play({ ...ALL_OPEN, counters: { boxCount } });
    const prompt = vi.spyOn(game.app.messagePromptManager, 'onBoxEntrusEnding');
    await startEntrust(game, settings);
    await game.open(UIHelp);
    await game.until(() => boxOf(game).state !== 'automatic');
    expect([game.tips, prompt.mock.calls.length]).toEqual([[tip], 1]);
  },
);
