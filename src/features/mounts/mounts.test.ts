import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { Sprite, stage } from '../../engine';
import {
  EMEquipSlot,
  GDFinalProperties,
  GDMonthCardsInfo,
  GDMountsInfo,
  GDMountsSearchResult,
  GDPlayerBaseInfo,
  GDPlayerEquips,
} from '../../generated/records';
import { EMPropertyType, EMValueItemId } from '../../items/enums';
import { others } from '../../net/player.server';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { FighterFigure } from '../battles/figures/FighterFigure';
import { UIPlayerInfo } from '../profile/UIPlayerInfo';
import { UIMountHeCheng } from './combining/UIMountHeCheng';
import { UIMountHeChengConfrim } from './combining/UIMountHeChengConfrim';
import { UIMountExplore } from './exploring/UIMountExplore';
import { UIMountShop } from './fair/UIMountShop';
import { UIMountShopProbability } from './fair/UIMountShopProbability';
import { UIMountShopSecond } from './fair/UIMountShopSecond';
import { UIMount } from './stable/UIMount';
import { UIMountTips } from './UIMountTips';

/** Mounts are unlocked. */
const mainTasks = 99;
/** Their slot among the equipment on the main screen. */
const SLOT = 15;

const DONKEY = 21_700_021;
const COW = 21_700_022;
const FOX = 21_700_032;
const TIGER = 21_700_051;
const LION = 21_700_052;
const DRAGON = 21_700_071;

const infoOf = (game: Game) => game.server.players[0].get(GDMountsInfo);
const heldOf = (game: Game, item: EMValueItemId) => game.app.rootModel.getItemCount(item);
const openStable = async (game: Game) => {
  await game.app.functionManager.enter(EMFunctionType.Mount);
  await game.until(() => game.isOpen(UIMount));
};
/** The connection breaks, and comes back. */
const comeBack = async (game: Game) => {
  game.server.disconnect();
  await game.pass(15_000, 50);
  game.expectError('NETWORK_ERROR');
};

test('the empty slot leads to the fair, where the first mount is tamed and ridden at once', async () => {
  const game = await play({ mainTasks });
  expect(game.isVisible('mounted')).toBe(false);
  await game.tap('equips', SLOT);
  expect([game.isVisible('objNoHave'), game.isVisible('btnEnter')]).toEqual([true, true]);
  await game.tap('btnEnter');
  expect(['objNoHaveMount', 'btnUsed', 'btnLevelUp'].map((name) => game.isVisible(name))).toEqual([true, false, false]);
  const health = () => game.server.players[0].get(GDFinalProperties).properties.get(EMPropertyType.Hp)!;
  const onFoot = health();
  await game.tap('去集市');
  // Without a mount nobody searches.
  expect([game.isVisible('objSearch'), game.isVisible('objDescNoHave')]).toEqual([false, true]);

  const [donkey] = game.rows('items');
  expect([donkey.text('labName'), donkey.text('labNeed')]).toEqual(['小灰驴', '10']);
  await donkey.tap();
  expect(game.rows('attributes').map((row) => row.isVisible('obj_line'))).toEqual([false, false, false, true, false]);
  await game.tap('btnBuy');
  expect(game.tips).toEqual(['驯服坐骑成功']);
  expect(heldOf(game, EMValueItemId.Reins)).toBe(40);
  expect([game.rows('items')[0].isVisible('objSold'), game.isVisible('objSearch')]).toEqual([true, true]);
  await game.rows('items')[0].tap();
  expect(game.isOpen(UIMountShopSecond)).toBe(false);

  await game.tap('btnClosed');
  expect([game.text('labMountName'), game.isVisible('objUsedIng')]).toEqual(['小灰驴', true]);
  // Its attributes are parts of the rider's own.
  expect(game.rows('basePros')[0].text('labProValue')).toBe('2%');
  expect(health()).toBe(Math.round(1.02 * onFoot));
  await game.tap('btnClose');
  await game.until(() => game.isVisible('mounted'));
  expect(game.isVisible('PayerIcon')).toBe(false);

  await game.tap('btnMap');
  await game.tap('挑战');
  const pictures = () =>
    stage.root
      .getComponentsInChildren(FighterFigure)
      .flatMap(({ node }) => node.getComponentsInChildren(Sprite).map(({ frame }) => frame?.name));
  await game.until(() => pictures().includes('donkey_head'));
});

test('what others ride can be looked at', async () => {
  const game = await play({ mainTasks });
  const strong = game.server
    .change(() => others(game.server.players[0], 8))!
    .find((player) => player.get(GDPlayerBaseInfo).level > 40)!;
  const { info } = await game.app.rootModel.player!.requestGetPlayerDetailsByUid(strong.uid);
  await game.open(UIPlayerInfo, game.app.tesselManager.getEntity(info)!);
  await game.tap('UIMainEquipItems', SLOT);
  await game.until(() => game.isOpen(UIMountTips));
  expect([game.text('labName'), game.text('labLevel')]).toEqual(['林间猛虎', 'lv.9']);
  expect([game.rows('proUIItemsEx').length, game.isVisible('btnEnter')]).toEqual([7, false]);
});

test('who leaves the fair without a mount leaves the empty stable too', async () => {
  const game = await play({ mainTasks });
  await openStable(game);
  await game.tap('btnBuyMount');
  await game.tap('btnClosed');
  expect(game.panels).toEqual(['UIMain']);
});

test('a mount grows: after the last level of a stage its pips start anew', async () => {
  const game = await play({ mainTasks, mounts: { owned: [[TIGER, 3]] }, items: { grain: 400 } });
  await openStable(game);
  const pips = () => game.rows('jieduanUIItemsEx').filter((row) => row.isVisible('objSelectList')).length;
  const seen = () => [game.text('labMountLevel'), game.text('labMountJieDuan'), pips(), game.text('labNeed')];
  const health = () => game.rows('basePros')[0].text('labProValue');
  expect([seen(), health()]).toEqual([['lv.3', '1', 3, '90'], '9.6%']);
  await game.tap('btnLevelUp');
  expect([seen(), health()]).toEqual([['lv.4', '1', 4, '90'], '10.4%']);
  await game.tap('btnLevelUp');
  expect(seen()).toEqual(['lv.5', '2', 0, '200']);
  expect(heldOf(game, EMValueItemId.Grain)).toBe(220);

  // The answer is lost, the grain is paid: the next tap knows.
  game.server.trouble('UpgradeMounts', 'lost');
  await game.tap('btnLevelUp');
  await comeBack(game);
  expect(seen()).toEqual(['lv.6', '2', 1, '200']);
  await game.tap('btnLevelUp');
  game.expectError('ITEM_NOT_ENOUGH');
  expect(infoOf(game).grain).toBe(20);
});

test('the mount that explores with the month card comes home when the card ends', async () => {
  const game = await play({ mainTasks, mounts: { owned: [[COW, 1], [DONKEY, 10]] } }); // biome-ignore format: pairs
  game.server.change(() => {
    game.server.players[0].get(GDMonthCardsInfo).monthCardEndAt = game.server.clock.now() + 60_000;
  });
  await game.pass(200);
  await game.open(UIMountExplore);
  await game.rows('positions')[3].tap();
  await game.rows('mounts')[1].tap();
  await game.pass(70_000, 100);
  const { mountManager } = game.app;
  const found = mountManager.grainFound;
  expect([game.rows('positions').length, game.isVisible('objNobody'), found > 0]).toEqual([3, true, true]);
  await game.pass(3_600_000, 10_000);
  expect([...mountManager.getMountMap().values()].some((mount) => mountManager.isTanSuoZhong(mount))).toBe(false);
  expect(mountManager.grainFound).toBe(found);
});

test('mounts bring grain from exploring, as much as they can carry', async () => {
  const game = await play({
    mainTasks,
    mounts: { owned: [[DONKEY, 1], [COW, 1]], exploredFor: 9 * 3600 }, // biome-ignore format: pairs
    items: { grain: 0 },
  });
  const { functionManager, mountManager } = game.app;
  await game.pass(1000);
  expect(functionManager.isRed(EMFunctionType.Mount)).toBe(true);
  await openStable(game);
  expect(game.isVisible('btnSearchRed')).toBe(true);
  await game.tap('btnSearch');
  // Two donkeys' pace, for eight hours.
  expect([game.text('labFound'), game.text('labSpeed')]).toEqual(['1152/1152', '+144/小时']);
  await game.tap('btnCollect');
  await game.tap('btnClosed');
  expect([heldOf(game, EMValueItemId.Grain), functionManager.isRed(EMFunctionType.Mount)]).toEqual([1152, false]);

  // The cow takes the donkey's place, and its own is free.
  await game.rows('positions')[0].tap();
  await game.rows('mounts')[0].tap();
  expect(mountManager.getExploringMountByIndex(1)?.templateId).toBe(COW);
  expect(game.rows('positions').map((row) => row.text('moneyCount'))).toEqual(['72/小时', '0/小时', '0/小时']);
  await game.rows('positions')[0].tap();
  await game.tap('btnBack');
  expect([mountManager.getExploringMountByIndex(1), game.isVisible('objNobody')]).toEqual([null, true]);

  // While the answer is on its way the place rests, and shows it.
  game.server.trouble('UpdateExploreMounts', { late: 3000 });
  await game.rows('positions')[0].tap();
  await game.rows('mounts')[0].tap();
  await game.pass(500);
  expect(game.rows('positions').map((row) => row.isVisible('waiting'))).toEqual([true, false, false]);
  await game.rows('positions')[0].tap();
  expect(game.panels.at(-1)).toBe('UIMountExplore');
  await game.pass(3000);
  await game.rows('positions')[0].tap();
  await game.rows('mounts')[0].tap();
  expect(mountManager.getExploringMountByIndex(1)?.templateId).toBe(COW);
  await game.rows('positions')[0].tap();
  await game.tap('btnBack');
  await game.pass(60_000, 100);
  expect([mountManager.grainFound, mountManager.oflineGoldCurIsMax()]).toEqual([0, false]);
});

test('a search asks before it drops something rare, is free at times, and is certain in the end', async () => {
  const game = await play({
    mainTasks,
    mounts: { owned: [[DONKEY, 1]], offers: [COW, TIGER, FOX], pity: 48 },
    items: { gold: 6000 },
  });
  await game.open(UIMountShop);
  expect([game.isVisible('btnFree'), game.isVisible('objCountdown')]).toEqual([true, false]);
  await game.tap('btnFree');
  expect(game.isOpen(UIConfirm)).toBe(true);
  await game.tap('取消');
  expect(infoOf(game).goldSearchLimit).toBe(10);

  game.server.random.script(0.99, 0, 0.99, 0, 0.99, 0);
  await game.tap('btnFree');
  await game.tap('确认');
  expect(game.isVisible('objBlocker')).toBe(true);
  await game.until(() => !game.isVisible('objBlocker'));
  expect(game.rows('items').map((row) => row.text('labName'))).toEqual(['小灰驴', '小灰驴', '小灰驴']);
  expect([game.text('labBaoDi'), game.text('labGoldLeft'), game.isVisible('btnFree')]).toEqual([
    '49/50',
    '剩余9次',
    false,
  ]);
  expect(game.text('labCountdown')).toMatch(/^08:00:00|07:59:5/);

  await game.tap('btnGold');
  expect(heldOf(game, EMValueItemId.Gold)).toBe(1000);
  await game.until(() => !game.isVisible('objBlocker'));
  expect([game.text('labBaoDi'), game.app.mountManager.shopIsHaveGaoQuality()]).toEqual(['0/50', true]);
  await game.tap('btnGold');
  expect(game.tips.at(-1)).toBe('金币不足');

  // It is free again, and still tells how many are left.
  await game.pass(8.1 * 3600 * 1000, 10_000);
  expect([game.isVisible('btnFree'), game.text('labGoldLeft')]).toEqual([true, '剩余8次']);
});

test('an opened offer closes when others take its place', async () => {
  const game = await play({ mainTasks, mounts: { owned: [[DONKEY, 1]] } });
  await game.open(UIMountShop);
  await game.rows('items')[0].tap();
  const { searchResults } = infoOf(game);
  game.server.change(() => {
    searchResults.set(0, Object.assign(new GDMountsSearchResult(), { index: 1, templateId: DRAGON }));
  });
  await game.until(() => !game.isOpen(UIMountShopSecond));
  expect(game.rows('items')[0].text('labName')).toBe('碧海青龙');
});

test('after a search whose answer was lost there are the new offers, and the new count', async () => {
  const game = await play({ mainTasks, mounts: { owned: [[DONKEY, 1]], pity: 20 } });
  await game.open(UIMountShop);
  game.server.random.script(0, 0, 0, 0, 0, 0);
  game.server.trouble('SearchMounts', 'lost');
  await game.tap('btnFree');
  await comeBack(game);
  expect([game.rows('items')[0].text('labName'), game.text('labBaoDi')]).toEqual(['碧海青龙', '21/50']);
});

test('a mount that the game data lacks keeps nobody from the others', async () => {
  const game = await play({ mainTasks, mounts: { owned: [[DONKEY, 1]] } });
  const { staticConfig } = game.app;
  const known = staticConfig.getMountsConfigById;
  vi.spyOn(staticConfig, 'getMountsConfigById').mockImplementation((id) => (id === COW ? undefined : known(id)));
  await game.open(UIMountShop);
  game.server.random.script(0.99, 0, 0.99, 0.9, 0.99, 0);
  await game.tap('btnFree');
  await game.until(() => !game.isVisible('objBlocker'));
  expect(game.rows('items').map((row) => row.text('labName'))).toEqual(['小灰驴', '小灰驴']);
  vi.restoreAllMocks();
});

test('a question whose answer was lost goes when it is settled: nobody pays twice', async () => {
  const game = await play({ mainTasks, mounts: { owned: [[DONKEY, 1], [COW, 1]] }, items: { diamond: 500 } }); // biome-ignore format: pairs
  await openStable(game);
  const lose = async (method: string, button: string) => {
    game.server.trouble(method, 'lost');
    await game.tap(button);
    await comeBack(game);
  };
  await game.tap('btnBuyGrid');
  await game.tap('btnBuy');
  expect([game.text('labGridCount'), heldOf(game, EMValueItemId.Diamond)]).toEqual(['我的坐骑 2/6', 450]);
  await game.tap('btnBuyGrid');
  expect(game.text('labNeed')).toBe('100');
  await lose('BuyMountsSlot', 'btnBuy');
  expect([game.panels, game.text('labGridCount')]).toEqual([['UIMain', 'UIMount'], '我的坐骑 2/7']);

  await game.rows('mountUIItemsEx')[1].tap();
  await game.tap('btnSell');
  await lose('ReleaseMounts', 'btnConfirm');
  expect([game.panels, game.text('labGridCount')]).toEqual([['UIMain', 'UIMount'], '我的坐骑 1/7']);

  await game.tap('btnBuyMount');
  await game.rows('items')[0].tap();
  await lose('BuyMounts', 'btnBuy');
  expect([game.isOpen(UIMountShopSecond), game.rows('items')[0].isVisible('objSold')]).toEqual([false, true]);
});

test('all cells are taken: one mount is set free before another one comes, but never the ridden one', async () => {
  const owned = [DONKEY, COW, FOX, FOX, TIGER].map((id): [number, number] => [id, 1]);
  const game = await play({ mainTasks, mounts: { owned } });
  await openStable(game);
  expect(game.text('labGridCount')).toBe('我的坐骑 5/5');
  await game.tap('btnSell');
  await game.tap('btnConfirm');
  game.expectError('MOUNT_RIDDEN');
  expect(game.tips).toEqual(['正在骑乘的坐骑不能这样做']);
  await game.tap('btnCancel');

  await game.tap('btnBuyMount');
  await game.rows('items')[0].tap();
  await game.tap('btnBuy');
  game.expectError('MOUNT_NO_CELL');
  await game.tap('btnClosed');
  await game.tap('btnClosed');

  await game.rows('mountUIItemsEx')[4].tap();
  expect(game.text('labMountName')).toBe('林间猛虎');
  await game.tap('btnSell');
  expect([game.text('labLevelName'), game.text('labMoney')]).toEqual(['Lv.1 林间猛虎', '50']);
  await game.tap('btnConfirm');
  await game.tap('btnClosed');
  // The stable shows the ridden one again.
  expect([heldOf(game, EMValueItemId.Reins), game.text('labMountName')]).toEqual([100, '小灰驴']);
  expect(game.app.mountManager.mountIsMax()).toBe(false);
});

test('a red mount takes over an attribute of another one, which is gone', async () => {
  const owned: [number, number][] = [[DRAGON, 20], [TIGER, 10], [LION, 12], [FOX, 10]]; // biome-ignore format: pairs
  const game = await play({ mainTasks, mounts: { owned }, items: { mountCombineTicket: 10 } });
  const { mountManager } = game.app;
  const mountOf = (kind: number) => [...mountManager.getMountMap().values()].find((one) => one.templateId === kind)!;
  await mountManager.mountsInfo!.requestUpdateExploreMounts(1, mountOf(TIGER).id);
  await openStable(game);
  await game.tap('btnHeCheng');
  const combine = async () => {
    await game.tap('btnHeCheng');
    return game.tips.at(-1);
  };
  expect(await combine()).toBe('请选择消耗坐骑');

  await game.tap('btnAdd');
  const [tiger, lion, ...others] = game.rows('mounts');
  expect(others).toHaveLength(0);
  await tiger.tap();
  expect([game.tips.at(-1), mountManager.UIMountHeChengSelect_SelectData.value]).toEqual(['该坐骑正在探索', null]);
  await lion.tap();
  await game.tap('btnConfirm');
  expect(await combine()).toBe('请勾选属性');
  const panel = game.panel(UIMountHeCheng);
  await game.tap(panel.left.attributes.items[1]);
  expect(await combine()).toBe('请选择替换的属性');
  await game.tap(panel.right.attributes.items[0]);
  const [old, gift] = [panel.left.selectData!, panel.right.selectData!];
  await game.tap('btnHeCheng');
  expect(game.isOpen(UIMountHeChengConfrim)).toBe(true);
  expect(game.rows('attributes').map((row) => row.isVisible('objIsNew'))).toEqual([false, true, false, false]);
  await game.tap('btnConfirm');
  await game.until(() => !game.isOpen(UIMountHeCheng));
  expect(game.tips.at(-1)).toBe('合成成功');
  const { type, value } = mountOf(DRAGON).mountsInfo!.mountsProperties.get(old.index)!;
  expect([type, value]).toEqual([gift.attributeId, gift.num]);
  expect([mountOf(LION), heldOf(game, EMValueItemId.MountCombineTicket)]).toEqual([undefined, 0]);
});

test('a combination whose answer was lost has used up the other mount, and counts once', async () => {
  const owned: [number, number][] = [[DRAGON, 20], [TIGER, 10], [LION, 12]]; // biome-ignore format: pairs
  const game = await play({ mainTasks, mounts: { owned }, items: { mountCombineTicket: 20 } });
  const panel = await game.open(UIMountHeCheng, { data: game.app.mountManager.getCurMount()! });
  await game.tap('btnAdd');
  await game.rows('mounts')[0].tap();
  await game.tap('btnConfirm');
  await game.tap(panel.left.attributes.items[1]);
  await game.tap(panel.right.attributes.items[0]);
  await game.tap('btnHeCheng');
  game.server.trouble('Combine', 'lost');
  await game.tap('btnConfirm');
  await comeBack(game);
  expect(game.isOpen(UIMountHeCheng)).toBe(false);
  await game.open(UIMountHeCheng, { data: game.app.mountManager.getCurMount()! });
  await game.tap('btnHeCheng');
  expect([game.tips.at(-1), heldOf(game, EMValueItemId.MountCombineTicket)]).toEqual(['请选择消耗坐骑', 10]);
});

test('the chances of each quality, without the noise of fractions', async () => {
  const game = await play({ mainTasks });
  Object.assign(game.app.staticConfig.SettingConfig, {
    mountRefreshWeightShowGold: [0.07, 0.125, 0.29],
    mountRefreshWeightShowDiamond: [0.07, 0.125, 0.29],
  });
  await game.open(UIMountShopProbability);
  const values = (list: string) => game.rows(list).map((row) => row.text('labValue'));
  expect(values('glodUIItemsEx')).toEqual(['7%', '12.5%', '29%']);
  expect(values('diamondsUIItemsEx')).toEqual(['7%', '12%', '29%']);
});

test('a mount that was won without room has a cell all the same', async () => {
  const game = await play({ mainTasks, mounts: { owned: [[DONKEY, 1], [COW, 1]] } }); // biome-ignore format: pairs
  game.server.change(() => {
    infoOf(game).slotCount = 1;
  });
  await game.pass(100);
  const { mountManager } = game.app;
  expect([0, 1, 2].map((cell) => mountManager.IsOpenGrid(cell))).toEqual([true, true, false]);
  expect(game.server.players[0].get(GDPlayerEquips).equips.get(EMEquipSlot.Mounts)).toBe(
    mountManager.GetGridData(0)!.id,
  );
});
