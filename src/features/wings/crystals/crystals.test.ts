import { expect, test } from 'vitest';
import { addressOf } from '../../../../server';
import { Part } from '../../../../tests/Part';
import { type Game, play } from '../../../../tests/play';
import { GDPlayer } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UITipsConfirm } from '../../../ui/dialogs/UITipsConfirm';
import { battleTargetOf } from '../../arena/battleTarget.server';
import { UIWingCrystalBag } from './bag/UIWingCrystalBag';
import { UIWingCrystalShopNew } from './casket/UIWingCrystalShopNew';
import { UIWingCrystalLevelUp } from './feeding/UIWingCrystalLevelUp';
import { heartId, stoneId } from './kinds';
import { UIWingInlayCrystal } from './sockets/UIWingInlayCrystal';

/** Wing crystals are unlocked. */
const mainTasks = 99;

const DEW = 0;
const EMBER = 1;
const PHOENIX = heartId(6);
const STAR = heartId(7);

const heldOf = (game: Game, item: EMValueItemId) => game.app.rootModel.getItemCount(item);
const socketsOf = (game: Game) => game.panel(UIWingInlayCrystal).UIItemsEx.map(({ node }) => new Part(node));
const levels = (game: Game) =>
  game.app.wingCrystalManager.getBagDatas().map(({ info }) => [info.templateId, info.level]);

test('an empty socket leads to the casket; what it brings fills the socket', async () => {
  const game = await play({ mainTasks, counters: { wingStage: 2 }, items: { crystalCoin: 12, diamond: 100 } });
  const { functionManager, wingCrystalManager } = game.app;
  await game.open(UIWingInlayCrystal);
  const sockets = socketsOf(game);
  expect(sockets.map((one) => one.isVisible('obj_open'))).toEqual([...Array(5).fill(true), ...Array(5).fill(false)]);
  await sockets[5].tap();
  expect(game.text('labBtnContent')).toBe('翅膀等级突破3阶解锁');
  await game.tap('btnClose');
  await sockets[0].tap();
  expect(game.text('labBtnContent')).toBe('没有小水晶，是否前往获取？');
  await game.tap('确定');
  await game.until(() => game.isOpen(UIWingCrystalShopNew));

  // Ten at once; the panel stays until the casket has opened.
  expect([game.text('lab_drawNum'), game.text('lab_residueGetBigCrystal')]).toEqual([
    '抽十次',
    '再抽60次，必出橙色品质大型水晶',
  ]);
  game.server.random.script(...Array(10).fill([0, 0, 0]).flat());
  await game.tap('btn_crystal');
  await game.tap('btnClosed');
  expect(game.isOpen(UIWingCrystalShopNew)).toBe(true);
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect([
    heldOf(game, EMValueItemId.CrystalCoin),
    game.text('lab_drawNum'),
    wingCrystalManager.getBagShowCount(),
  ]).toEqual([2, '抽一次', '10/200']);

  // For diamonds he is asked, until he ticks that he needn't be.
  await game.tap('btn_diamond');
  expect(game.text('labAmount')).toBe('x80');
  await game.tap('labToggleDesc');
  // A casket that can't be shown gives its crystals all the same.
  game.panel(UIWingCrystalShopNew).sp_box.setData(null);
  await game.tap('btnConfirm');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect(game.text('lab_residueDrawNum')).toBe('今日剩余：9次');
  await game.tap('btn_diamond');
  expect([game.isOpen(UITipsConfirm), game.tips.at(-1)]).toEqual([false, '钻石不足']);
  await game.tap('btnClosed');

  expect([sockets[0].isVisible('obj_open_nohave_red'), functionManager.isRed(46)]).toEqual([true, true]);
  await sockets[0].tap();
  expect([game.text('lab_shuijing_title'), game.isVisible('btn_wear')]).toEqual(['小型水晶', true]);
  await game.tap('btn_wear');
  expect([game.tips.at(-1), game.isOpen(UIWingCrystalBag)]).toEqual(['镶嵌成功', false]);
  expect([sockets[0].isVisible('kuang'), sockets[0].isVisible('obj_open_nohave_red')]).toEqual([true, false]);
});

test('who waits too long at the casket can leave, and still gets his crystals', async () => {
  const game = await play({ mainTasks, items: { crystalCoin: 1 } });
  await game.open(UIWingCrystalShopNew);
  game.server.trouble('ShopBuy', { late: 5000 });
  await game.tap('btn_crystal');
  await game.tap('btnClosed');
  expect(game.isOpen(UIWingCrystalShopNew)).toBe(true);
  await game.pass(2000);
  await game.tap('btnClosed');
  expect(game.isOpen(UIWingCrystalShopNew)).toBe(false);
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
});

test('crystals feed one another: a locked one refuses, an orange one asks', async () => {
  const crystals: [number, number?, number?][] = [
    [stoneId(DEW, 3), 3],
    [stoneId(EMBER, 3)],
    [stoneId(DEW, 3)],
    [stoneId(DEW, 4)],
    [stoneId(EMBER, 6)],
    [stoneId(EMBER, 5), 1, 1],
    [PHOENIX],
  ];
  const game = await play({ mainTasks, wings: { crystals } });
  const { wingCrystalManager } = game.app;
  await game.open(UIWingCrystalBag);
  expect(game.text('lab_quality_name')).toBe('[精良的]晨露水晶');
  // The second dewdrop comes last.
  await game.rows('UIListView')[6].tap();
  await game.tap('btn_lock');
  expect([game.tips.at(-1), game.isVisible('unlock')]).toEqual(['锁定成功', true]);
  await game.rows('UIListView')[0].tap();
  await game.tap('btn_toLevelUp');

  // Free ones first, then the locked one, then the one in a socket.
  const cells = () => game.rows('list');
  expect(cells()).toHaveLength(5);
  await cells()[3].tap();
  await cells()[4].tap();
  expect(game.tips.slice(-2)).toEqual(['该水晶已锁定，无法消耗', '该水晶已镶嵌，无法消耗']);
  expect([game.text('labLevel'), game.text('labExp')]).toEqual(['lv.3', '0/25']);
  await game.tap('btnSelectAll');
  expect([game.text('labCount'), game.text('labExp')]).toEqual(['选择升级消耗：\n1/10', '10/25']);
  await game.tap('btnType');
  await game.rows('UIItemsEx')[1].tap('btn');
  await game.tap('btnSelectAll');
  expect([game.text('labCount'), game.text('labExp')]).toEqual(['选择升级消耗：\n2/10', '5/30']);

  await cells()[2].tap();
  await game.tap('btnCancel');
  expect(cells()[2].isVisible('obj_select')).toBe(false);
  await cells()[2].tap();
  await game.tap('labToggleDesc');
  await game.tap('btnSure');
  // 150 in all: 25, 30, 35 and 40 for four levels.
  expect([game.text('labGain'), game.text('labExp')]).toEqual(['+4', '20/45']);
  expect(wingCrystalManager.todayYiSelect()).toBe(true);
  await game.tap('btnLevelUp');
  expect([game.tips.at(-1), cells().length]).toEqual(['升级成功', 2]);
  await game.until(() => game.text('labLevel') !== 'lv.3');
  expect([game.text('labLevel'), game.text('labExp'), game.text('labCount')]).toEqual([
    'lv.7',
    '20/45',
    '选择升级消耗：\n0/10',
  ]);
});

test('a second large crystal of one kind is refused by name', async () => {
  const crystals: [number, number?, number?][] = [[PHOENIX, 3, 4], [PHOENIX], [STAR], [stoneId(DEW, 3), 0, 1]];
  const game = await play({ mainTasks, counters: { wingStage: 4 }, wings: { crystals } });
  await game.open(UIWingInlayCrystal);
  await socketsOf(game)[7].tap();
  // The one that is in use comes first: it can't be taken from here.
  expect(game.isVisible('btn_wearSucc')).toBe(true);
  await game.rows('UIListView')[2].tap();
  await game.tap('btn_wear');
  expect(game.text('labBtnContent')).toBe('已镶嵌 凤凰之心 lv.3 ，不能再镶嵌该水晶');
  await game.tap('确定');

  // What is tapped while the old one comes out changes nothing.
  await game.tap('btn_closed');
  await socketsOf(game)[3].tap();
  await game.rows('UIListView')[1].tap();
  game.server.trouble('WingCrystalInlayDown', { late: 500 });
  await game.tap('btn_wear');
  await game.rows('UIListView')[2].tap();
  await game.until(() => !game.isOpen(UIWingCrystalBag));
  expect(game.app.wingCrystalManager.getDataBySlot(4)?.templateId).toBe(STAR);
  await game.tap('btn_allPro');
  expect(game.rows('attributes').map((row) => [row.text('labProName'), row.text('labProValue')])).toEqual([
    ['生命:', '50'],
  ]);
  expect(game.text('labSkills')).toMatch(/^星辰之心\n每4回合召来流星，造成攻击力120%的伤害/);
});

test('a feeding whose answer is lost counts, once', async () => {
  const crystals: [number, number?][] = [[stoneId(DEW, 3), 1], [stoneId(EMBER, 3)], [stoneId(EMBER, 3)]];
  const game = await play({ mainTasks, wings: { crystals } });
  const [data] = game.app.wingCrystalManager.getBagDatas();
  await game.open(UIWingCrystalLevelUp, { data });
  await game.tap('btnSelectAll');
  game.server.trouble('WingCrystalAddExp', 'lost');
  await game.tap('btnLevelUp');
  game.server.disconnect();
  await game.pass(15_000, 50);
  game.takeComplaints();
  expect([levels(game), game.text('labLevel'), game.text('labExp'), game.text('labCount')]).toEqual([
    [[stoneId(DEW, 3), 2]],
    'lv.2',
    '5/20',
    '选择升级消耗：\n0/10',
  ]);
});

test('other players show their crystals, and what they do', async () => {
  const game = await play({ mainTasks, wings: { crystals: [[stoneId(DEW, 3)]] } });
  const [me] = game.server.players;
  game.server.change(() => {
    const other = game.server.addPlayer({ level: 60, counters: { wingStage: 2 } }, me.serverId);
    me.get(GDPlayer).battleTargets.set(0, addressOf(battleTargetOf(other)));
  });
  await game.pass(100);
  const { rootModel, tesselManager } = game.app;
  await game.open(UIWingInlayCrystal, tesselManager.getEntity(rootModel.player!.battleTargets.get(0))!);
  const sockets = socketsOf(game);
  expect(sockets.map((one) => one.isVisible('kuang'))).toEqual([...Array(5).fill(true), ...Array(5).fill(false)]);
  expect(game.isVisible('btn_bag')).toBe(false);
  await sockets[9].tap();
  await sockets[0].tap();
  expect(game.text('labdesc')).toMatch(/^攻击 {2}\+\d+\n防御/);
  await game.tap('btnMask');
  await game.tap('btn_clsoed');

  // Then the own ones are there again.
  await game.open(UIWingInlayCrystal);
  expect(socketsOf(game)[0].isVisible('obj_open_nohave_red')).toBe(true);
});
