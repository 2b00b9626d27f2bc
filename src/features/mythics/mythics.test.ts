import { expect, test } from 'vitest';
import { make } from '../../../server';
import { type Game, play } from '../../../tests/play';
import { UIText } from '../../app/UIText';
import { GDFinalProperties, GDMythicInfo, GDMythicMapTile, GDPlayerBaseInfo } from '../../generated/records';
import { EMPropertyType, EMValueItemId as Id } from '../../items/enums';
import { others } from '../../net/player.server';
import { UIPlayerInfo } from '../profile/UIPlayerInfo';
import { mythicId } from './mythics.data';
import { UIMythic } from './UIMythic';
import { UIMythicSecond } from './UIMythicSecond';
import { UIMythicTipsOtherPLayer } from './UIMythicTipsOtherPLayer';

/** Mythics are unlocked. */
const OPEN = { mainTasks: 99 };
/** The slot on the main screen. */
const SLOT = 13;
/** Throws that let the light stop on the tile of this position, from 1. */
const stopOn = (position: number) => (position - 0.5) / 25;

const tile = (game: Game, tileId: number) => {
  const list = game.app.mythicsManager.getList();
  return game.rows('UIItemsEx')[list.findIndex((tile) => tile.tileId === tileId)];
};
const atRest = (game: Game) => game.until(() => !game.panel(UIMythic).isDrawing.value);
const played = async (game: Game) => {
  await game.pass(12_000, 50);
  await atRest(game);
};

test('a free draw sends the light on and brings what it stops on, and the log tells of it', async () => {
  const game = await play(OPEN);
  await game.tap('equips', SLOT);
  expect(game.isVisible('未穿戴神器')).toBe(true);
  await game.tap('进入');
  await game.until(() => game.isOpen(UIMythic));
  expect(game.text('freeLab')).toBe('免费（3）');

  // The third tile goes on to two others: the spring, and the first mythic.
  game.server.random.script(stopOn(3), 7.5 / 20, 0.5 / 19);
  await game.tap('btnFree');
  await game.pass(300);
  // The server has answered, but the light still runs.
  expect([tile(game, 1).text('itemLabPropress'), game.app.mythicsManager.freeDraws]).toEqual(['0/1', 2]);
  await played(game);
  expect([tile(game, 1).text('itemLabPropress'), tile(game, 1).isVisible('img_rad')]).toEqual(['1/1', true]);
  const stored = [...game.server.players[0].get(GDMythicInfo).productMythicTicket.values()];
  expect(stored.length).toBeGreaterThan(2);

  await game.tap('查看记录');
  const [draw] = game.rows('UIItemsEx');
  expect(draw.text('labLian')).toBe('2连抽');
  expect(draw.rows('uiItemsEx').map((line) => line.text('lab1'))).toEqual([
    '神器券洒向其他神器',
    expect.stringContaining('疾风之羽'),
  ]);
});

test('a mythic wakes, grows with universal fragments after a question, and is worn', async () => {
  const game = await play({ ...OPEN, mythics: { 4: [0, 1] }, items: { mythicUniversalFragment: 1 } });
  await game.open(UIMythic);
  await tile(game, 4).tap('btnItem');
  expect([game.text('curProScript'), game.text('nexpProScript')]).toEqual(['攻击提升', '攻击提升40']);
  await game.tap('激活');
  await game.until(() => game.text('itemLevel') === 'Lv.1');

  await game.tap('升级');
  await game.until(() => game.isVisible('取消'));
  await game.tap('取消');
  expect(game.app.rootModel.getItemCount(Id.MythicUniversalFragment)).toBe(1);
  await game.tap('升级');
  await game.until(() => game.isVisible('确定'));
  await game.tap('确定');
  await game.until(() => game.text('itemLevel') === 'Lv.2');
  await game.tap('升级');
  expect(game.tips.at(-1)).toBe('道具不足');

  const attack = () => game.server.players[0].get(GDFinalProperties).properties.get(EMPropertyType.Atk)!;
  const before = attack();
  await game.tap('穿戴');
  await game.until(() => !game.isOpen(UIMythicSecond));
  expect(attack() - before).toBe(65);
  expect([tile(game, 4).text('itemLabLevel'), tile(game, 4).isVisible('objIsWear')]).toEqual(['Lv.2', true]);
});

test('nobody is asked to pay for a level while the last one is on its way', async () => {
  const game = await play({ ...OPEN, mythics: { 1: [1] }, items: { mythicUniversalFragment: 9 } });
  await game.open(UIMythic);
  await tile(game, 1).tap('btnItem');
  game.server.trouble('UpgradeMythic', { late: 2000 });
  await game.tap('升级');
  await game.until(() => game.isVisible('确定'));
  await game.tap('确定');
  await game.pass(300);
  await game.tap('升级');
  await game.pass(300);
  expect(game.isVisible('确定')).toBe(false);
  await game.pass(2000);
  await game.tap('升级');
  await game.until(() => game.isVisible('确定'));
});

test('the server may put other mythics on the board while it is open', async () => {
  const game = await play({ ...OPEN, items: { mythicTicket: 5 } });
  await game.open(UIMythic);
  game.server.change(() => {
    const { mapTiles } = game.server.players[0].get(GDMythicInfo);
    mapTiles.get(1)!.itemId = mythicId(13);
    mapTiles.delete(7);
    mapTiles.set(30, make(GDMythicMapTile, { tileId: 30, position: 2, itemId: mythicId(2) }));
  });
  await game.pass(100);
  expect(tile(game, 1).text('itemLabPropress')).toBe('0/3');
  game.server.random.script(stopOn(2));
  await game.tap('来一次');
  await played(game);
  expect([tile(game, 30).text('itemLabPropress'), game.isVisible('objMakNoCanClick')]).toEqual(['1/1', false]);
});

test('draws follow each other until the tickets run out, the player stops them, or one fails', async () => {
  const game = await play({ ...OPEN, items: { mythicTicket: 2 } });
  const player = game.server.players[0];
  game.server.change(() => {
    player.get(GDMythicInfo).free = 3;
  });
  await game.open(UIMythic);
  const tickets = () => player.get(GDPlayerBaseInfo).mythicTicket;

  game.server.random.script(stopOn(1), stopOn(2));
  await game.tap('btn_continuousGetAward');
  await game.until(() => game.isVisible('连续抽奖中...'));
  await game.until(() => tickets() === 0);
  await game.until(() => game.tips.some((tip) => tip.includes('不足')));
  expect([game.isVisible('连续抽奖中...'), game.isVisible('objCancel')]).toEqual([false, false]);

  game.server.change(() => {
    player.get(GDPlayerBaseInfo).mythicTicket = 5;
  });
  await game.tap('btn_continuousGetAward');
  await game.tap('连续抽奖中...');
  await played(game);
  expect(tickets()).toBe(4);

  game.server.trouble('ExtractMythics', { refused: 'NOT_READY' });
  await game.tap('btn_continuousGetAward');
  await game.pass(500);
  expect([game.isVisible('连续抽奖中...'), game.isVisible('objMakNoCanClick'), tickets()]).toEqual([false, false, 4]);
  // The next one that he begins goes on.
  expect(game.isVisible('objCancel')).toBe(true);
  game.expectError('NOT_READY');
});

test('what a draw has brought shows also when its answer is lost', async () => {
  const game = await play({ ...OPEN, items: { mythicTicket: 5 } });
  await game.open(UIMythic);
  game.server.random.script(stopOn(1));
  game.server.trouble('ExtractMythics', 'lost');
  await game.tap('来一次');
  await game.until(() => game.app.rootModel.isInGame && tile(game, 1).text('itemLabPropress') === '1/1');
  await game.pass(100);
  expect([game.text('money_Item'), game.isVisible('objMakNoCanClick')]).toEqual(['4', false]);
  expect(game.tips).toEqual([UIText.lostAnswer]);
  game.expectError('NETWORK_ERROR');
});

test('a complete suit raises its attribute, and others see it', async () => {
  const suit = { 1: [5], 2: [5], 3: [5], 4: [5], 5: [5], 6: [1, 9] } as const;
  const game = await play({ ...OPEN, mythics: suit, wornMythic: 2 });
  await game.open(UIMythic);
  expect([game.text('labQuality2'), game.text('labQuality3')]).toEqual(['26', '']);
  await game.tap('btnQualityData');
  expect([game.text('lab_suit1AddPro'), game.text('lab_suit1SurplusLevelUpgrade')]).toEqual([
    '+9%攻击',
    '再升4级加成提升',
  ]);
  expect([game.text('lab_suit2AddPro'), game.text('lab_suit2SurplusLevelUpgrade')]).toEqual(['未激活', '还差6件神器']);

  const strong = game.server
    .change(() => others(game.server.players[0], 8))!
    .find((player) => player.get(GDPlayerBaseInfo).level > 40)!;
  const { info } = await game.app.rootModel.player!.requestGetPlayerDetailsByUid(strong.uid);
  await game.open(UIPlayerInfo, game.app.tesselManager.getEntity(info)!);
  await game.tap('UIMainEquipItems', SLOT);
  await game.until(() => game.isOpen(UIMythicTipsOtherPLayer));
  expect(game.text('lab_suit1AddPro')).toMatch(/^\+\d+%攻击$/);
  expect(game.text('lab_suit3AddPro')).toBe('未激活');
});

test('free draws can be used when their time has come, though the server renews them only with the next one', async () => {
  const game = await play(OPEN);
  const { server, app } = game;
  server.change(() => {
    const free = app.staticConfig.SettingConfig.MythicFreeCount;
    Object.assign(server.players[0].get(GDMythicInfo), { free, nextRefreshAt: server.clock.now() + 2000 });
  });
  const { btnFree } = await game.open(UIMythic);
  expect(btnFree.interactable).toBe(false);
  await game.pass(3000);
  expect(btnFree.interactable).toBe(true);
});
