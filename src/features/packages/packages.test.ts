import { expect, test, vi } from 'vitest';
import { addressOf, make } from '../../../server';
import { reach } from '../../../tests/eyes';
import { type Game, play } from '../../../tests/play';
import { Button, type Node, stage } from '../../engine';
import {
  EMBattleTeamSide,
  EMEquipSlot,
  EMPurchaseOrderStatus,
  GDAward,
  GDGrowthGiftInfo,
  GDMonthCardsInfo,
  GDPlayer,
  GDPurchaseOrder,
  GDShopData,
} from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { addItem } from '../../items/items.server';
import { platform as sdk } from '../../platform/Platform';
import { offerFirstRecharge } from '../battles/results/offerFirstRecharge';
import { gearId } from '../equipment/gear';
import { UIShowEquip } from '../equipment/UIShowEquip';
import { EMShopType } from '../shops/EMShopType';
import { Payments } from '../shops/shops.server';
import { PATRON_TITLE } from '../titles/titles.data';
import { EMPackageFundType as Fund } from './EMPackageFundType';
import { offerPackage } from './packages.server';
import { UIConvertibility } from './UIConvertibility';
import { UIFristRechargeGiftBag } from './UIFristRechargeGiftBag';
import { UIPackage } from './UIPackage';
import { UIPackageCardLife } from './UIPackageCardLife';
import { UIPackageCardMounth } from './UIPackageCardMounth';
import { UIPackageDaily } from './UIPackageDaily';
import { UIPackageFishCard } from './UIPackageFishCard';
import { UIPackageFund } from './UIPackageFund';
import { UIPackagePopUp } from './UIPackagePopUp';
import { UIPackagePopUpHomeNew } from './UIPackagePopUpHomeNew';

const DAY = 86_400_000;
const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);

/** Waits for what the player has bought or taken, and closes it. */
async function take(game: Game) {
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
}

async function openCentre(start: PlayerStart = {}) {
  const game = await play({ mainTasks: 99, items: { diamond: 0, box: 0 }, ...start });
  await game.tap('btnPackage');
  expect(game.isOpen(UIPackage)).toBe(true);
  return game;
}

test.each(['btnDay', 'btnJiJin_ZhengChang', 'btnCardMonth'])('what %s opens covers the main screen', async (way) => {
  const game = await openCentre();
  await game.tap(way);
  await game.pass(300);
  for (const { node } of game.app.guiManager.uimain!.node.getComponentsInChildren(Button)) {
    expect(() => reach(node)).toThrow();
  }
});

test('a free pack comes once a day, others are paid, and each tab has its own', async () => {
  const game = await openCentre();
  expect(game.isVisible('objPackageDailyRed')).toBe(true);
  await game.tap('btnDay');
  const [free, paid] = game.rows('UIItemsEx');
  await free.tap('objCanBuy');
  await take(game);
  expect([free.isVisible('objShouQing'), held(game, Value.Box)]).toEqual([true, 5]);
  expect([paid.text('labMoney'), game.isVisible('objCD')]).toEqual(['6', true]);
  await paid.tap('objCanBuy');
  await take(game);
  expect([paid.isVisible('objShouQing'), held(game, Value.Diamond)]).toEqual([true, 120]);

  await game.tap('btn2Week');
  expect(game.rows('UIItemsEx').map((row) => row.text('labMoney'))).toEqual(['18', '30']);
  await game.tap('btnClosed');
  expect(game.isVisible('objPackageDailyRed')).toBe(false);
});

test('a fund gives its free half, and the rest when it is bought', async () => {
  const game = await openCentre({ level: 5 });
  const funds = () =>
    ['btnJiJin_ZhengChang', 'btnJiJin_PlayerLevel', 'btnJiJin_BoxLevel'].map((name) => game.isVisible(name));
  expect(funds()).toEqual([true, false, false]);
  await game.tap('btnJiJin_ZhengChang');
  const [first, , third] = game.rows('UIItemsEx');
  expect([first.isVisible('btnGet'), third.isVisible('objNoCanGet')]).toEqual([true, true]);
  await first.tap('btnGet');
  await take(game);
  expect([held(game, Value.Box), held(game, Value.Diamond)]).toEqual([20, 0]);

  await first.tap('btnGetJiXu');
  await take(game);
  expect(game.isVisible('objBuySucc')).toBe(true);
  const before = held(game, Value.Diamond);
  await first.tap('btnGet');
  await take(game);
  expect([held(game, Value.Diamond) - before, first.isVisible('objGetSucc')]).toEqual([200, true]);
  await game.tap('btnClosed');
  // Who has bought the old fund is offered the others too.
  expect(funds()).toEqual([true, true, true]);
});

test('the bar between two steps of a fund follows the level', async () => {
  const game = await play({ level: 4 });
  game.app.packageManager.curPackageFundType.value = Fund.PlayerLevel;
  await game.app.guiManager.pushPanel('UIPackageFund');
  const rows = game.rows('levelUIItemsEx');
  const full = rows[0].find('sliderMax').height;
  expect(rows.slice(0, 4).map((row) => row.find('slider').height / full)).toEqual([1, 1 / 3, 0, 0]);
  expect([rows[0].text('labLeve'), rows[1].text('labLeve')]).toEqual(['开启', '等级3']);

  // The last step can be reached, and has no way on.
  await game.pass(500);
  const { steps, levelUIItemsEx } = game.panel(UIPackageFund);
  expect(levelUIItemsEx.items).toHaveLength(10);
  expect(levelUIItemsEx.items[9].findByName('objSlider')!.active).toBe(false);
  expect(steps.height).toBeGreaterThan(10 * 148);
});

test('a step of a fund has room for all that it brings, and its level stands beside it', async () => {
  const game = await play({ level: 5 });
  game.server.change(() => {
    const [step] = game.server.players[0].get(GDGrowthGiftInfo).items.values();
    for (const id of [8, 9]) step.purchasedAwards.set(id, make(GDAward, { templateId: Value.Ticket, count: 10 }));
  });
  await game.pass(100);
  await game.open(UIPackageFund);
  const [first, second] = game.rows('UIItemsEx');
  const edges = (node: Node) => [node.toWorld(0, node.height / 2).y, node.toWorld(0, -node.height / 2).y];
  const [top, bottom] = edges(first.node);
  const rewards = first.rows('packageUIItemsEx').flatMap(({ node }) => edges(node));
  expect(rewards).toHaveLength(6);
  expect(rewards).toEqual([...rewards].sort((a, b) => b - a));
  expect(rewards[0]).toBeLessThan(top);
  expect(rewards[5]).toBeGreaterThan(bottom);
  expect(edges(game.rows('levelUIItemsEx')[1].node)).toEqual(edges(second.node));
});

test('the lifetime card brings a title, and diamonds every day', async () => {
  const game = await openCentre();
  await game.tap('btnCardLife');
  expect([game.text('LabelBtnBuy'), game.text('labTitlePro')]).toEqual([
    '98元',
    '「攻击」提高300\n「生命」提高2000\n「防御」提高150',
  ]);
  await game.tap('btnBuy');
  await take(game);
  await game.until(() => game.panels.at(-1) === 'UIShowGetTitle');
  await game.tap('btnClosed');
  expect([held(game, PATRON_TITLE), held(game, Value.Diamond)]).toEqual([1, 980]);
  await game.tap('btnGetReward');
  await take(game);
  expect([held(game, Value.Diamond), game.isVisible('btnGetRewardSucc')]).toEqual([1080, true]);
  await game.pass(DAY / 2, 60_000);
  await game.pass(1000);
  await game.tap('btnGetReward');
  await take(game);
  expect(held(game, Value.Diamond)).toBe(1180);
});

test('a month card that has run out is offered again, once, even over a damaged record', async () => {
  const game = await play();
  game.server.change(() => {
    const [player] = game.server.players;
    const entity = player.get(GDPlayer);
    entity.clientSave.set(`${entity.id}/PopUpUIMouthCard`, '{"monthCa');
    player.get(GDMonthCardsInfo).monthCardEndAt = game.server.clock.now() + 5000;
  });
  await game.pass(3000);
  expect(game.isOpen(UIPackageCardMounth)).toBe(false);
  await game.until(() => game.isOpen(UIPackageCardMounth));
  await game.tap('btnClosed');
  await game.pass(5000);
  expect(game.panels).toEqual(['UIMain']);

  // The next one ends while he looks at it.
  game.server.change(() => {
    game.server.players[0].get(GDMonthCardsInfo).monthCardEndAt = game.server.clock.now() + 3000;
  });
  await game.open(UIPackageCardMounth);
  await game.pass(5000);
  expect(game.panels).toEqual(['UIMain', 'UIPackageCardMounth']);
});

test('the offer of a month card that waits for the player comes at his next visit, unless he has a new card by then', async () => {
  const game = await play({ mainTasks: 99 });
  const endIn = (time: number) =>
    game.server.change(() => {
      game.server.players[0].get(GDMonthCardsInfo).monthCardEndAt = game.server.clock.now() + time;
    });
  const endInDialog = async () => {
    await game.app.guiManager.pushPanel('UIExploreSecond');
    endIn(2000);
    await game.pass(5000);
  };
  await endInDialog();
  await game.app.rootModel.backToLogin();
  game.app.rootModel.forgetPlayer();
  await game.login();
  await game.until(() => game.isOpen(UIPackageCardMounth));
  await game.tap('btnClosed');

  await endInDialog();
  endIn(DAY);
  await game.pass(100);
  await game.tap('btnClose');
  await game.pass(4000);
  expect(game.panels).toEqual(['UIMain']);
});

test('the fish card is offered after twenty casts, which are kept with the player, and has a dot until he looks', async () => {
  const game = await play({ mainTasks: 99 });
  const { packageManager } = game.app;
  packageManager.goFishNum = 19;
  await game.pass(100);
  expect(packageManager.showBtnFishCard()).toBe(false);
  packageManager.goFishNum++;
  await game.pass(100);
  expect(packageManager.showFishCardRed()).toBe(true);
  await game.open(UIPackageFishCard);
  expect(packageManager.showFishCardRed()).toBe(false);
  packageManager.onSaveGoFishtData();
  await game.pass(200);
  await game.app.rootModel.backToLogin();
  await game.login();
  expect([packageManager.showBtnFishCard(), packageManager.showFishCardRed()]).toEqual([true, false]);
});

test('after a defeat the first recharge is offered; a refused claim is made up for', async () => {
  const game = await play({ mainTasks: 99, counters: { totalOpenBox: 60 }, items: { diamond: 0 } });
  offerFirstRecharge(game.app, EMBattleTeamSide.Right);
  await game.until(() => game.panels.at(-1) === 'UIFristRechargeGiftBag');
  expect([game.app.packageManager.isPopUpUIRechage(), game.text('equipName')]).toEqual([false, '烈焰战镐']);

  const pay = vi.spyOn(sdk, 'pay').mockRejectedValueOnce(new Error('cancelled'));
  game.server.get(Payments).arePaid = false;
  await game.tap('btnMoney');
  await game.pass(1000);
  game.server.get(Payments).arePaid = true;
  game.server.trouble('GetReward', { refused: 'SERVER_ERROR' });
  await game.tap('btnMoney');
  await game.until(() => game.tips.length > 0);
  expect([game.panels.at(-1), held(game, Value.Diamond)]).toEqual(['UIFristRechargeGiftBag', 0]);
  await take(game);
  game.expectError('SERVER_ERROR');
  expect(held(game, Value.Diamond)).toBe(100);
  pay.mockRestore();
});

test('who has bought valuable gear is led to the piece that lies before it in the chest', async () => {
  const game = await play({ mainTasks: 99, counters: { totalOpenBox: 120 } });
  const { server } = game;
  server.change(() => addItem(server.players[0], gearId(EMEquipSlot.Boot, 1)));
  // The first bag has a weapon that anybody may sell, the second one a shield that he is asked about.
  for (const opened of [['UIShowGetItems'], ['UIShowEquip', 'UIShowGetItems']]) {
    await game.open(UIFristRechargeGiftBag);
    await game.tap('btnMoney');
    await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
    expect(game.panels).toEqual(['UIMain', ...opened]);
    await game.tap('btnClosed');
  }
  expect(game.panel(UIShowEquip).showData.item.templateId).toBe(gearId(EMEquipSlot.Boot, 1));
});

test('a bag that is paid can’t be paid again, and goes when its goods have come, though the answer is lost', async () => {
  const game = await play({ mainTasks: 99, counters: { totalOpenBox: 60 }, items: { diamond: 0 } });
  const { btnMoney } = await game.open(UIFristRechargeGiftBag);
  game.server.trouble('GetReward', 'lost');
  await game.tap('btnMoney');
  await game.until(() => game.app.purchaseManager.lastReadyOrder !== null);
  expect(btnMoney.interactable).toBe(false);
  await game.until(() => held(game, Value.Diamond) > 0);
  await game.pass(100);
  game.expectError('NETWORK_ERROR');
  expect(game.panels).toEqual(['UIMain']);
});

test('a bag that is being paid stays until its goods are there, though it counts as bought a moment earlier', async () => {
  const game = await play({ mainTasks: 99, counters: { totalOpenBox: 60 } });
  const { shopGoodsInfoArr } = await game.open(UIFristRechargeGiftBag);
  const [{ shopType, goodsId }] = shopGoodsInfoArr;
  const { server } = game;
  const [player] = server.players;
  const order = server.world.create(GDPurchaseOrder, { goodsId, status: EMPurchaseOrderStatus.Confirming });
  server.change(() => player.get(GDPlayer).purchaseOrders.set(order.id, addressOf(order)));
  server.change(() => player.get(GDShopData).shops.get(shopType)!.goods.get(goodsId)!.buyTimes++);
  await game.pass(100);
  expect(game.panels.at(-1)).toBe('UIFristRechargeGiftBag');
  server.change(() => {
    order.status = EMPurchaseOrderStatus.Finish;
  });
  await game.pass(100);
  expect(game.panels).toEqual(['UIMain']);
});

test('the main screen has no dot for a fund that isn’t bought', async () => {
  const { app } = await play({ mainTasks: 99, level: 5 });
  const { packageManager, rootModel, shopManager } = app;
  await rootModel.player!.requestShopBuy(1, shopManager.getShoopGoods(EMShopType.PackageDaily)[0].goodsId);
  await expect.poll(() => packageManager.showPackageDailyRed()).toBe(false);
  expect([packageManager.showPackageFundRed(Fund.Old), packageManager.showBtnPackageRedInUIMain()]).toEqual([
    true,
    false,
  ]);
});

test('the lifetime card tells what it brings, though the operator lists no package for it', async () => {
  const game = await play({ mainTasks: 99 });
  game.app.dynamicConfigManager.getInfo().packages.clear();
  await game.open(UIPackageCardLife);
  expect([game.text('lab1'), game.text('labTitleName')]).toEqual(['980', '尊享骑士']);
});

test('a wrong gift code changes nothing, a right one brings its gifts once', async () => {
  const game = await play({ items: { diamond: 0 } });
  await game.app.functionManager.openEntry('UIConvertibility');
  expect(game.panel(UIConvertibility).btnConvert.interactable).toBe(false);
  for (const code of ['welcome', 'WELCOME']) {
    await game.type('editBoxConvertibility', code);
    await game.tap('btnConvert');
    if (code === 'welcome') expect(game.tips).toEqual(['兑换码不存在或已过期']);
  }
  await take(game);
  await game.tap('btnConvert');
  expect([held(game, Value.Diamond), game.tips.at(-1)]).toEqual([200, '奖励已经领取过了']);
  game.expectError(/GIFT_CODE_UNKNOWN|ALREADY_RECEIVED/);
});

test('a shop without packs says so', async () => {
  const game = await play();
  await game.open(UIPackageDaily, -1);
  await game.pass(100);
  expect(game.isVisible('现在没有礼包')).toBe(true);
});

test('an offer waits until the player is back on the main screen, and the next one until he has closed it', async () => {
  const game = await play({ mainTasks: 99 });
  const [player] = game.server.players;
  await game.pass(1000);
  await game.app.guiManager.pushPanel('UIExploreSecond');
  game.server.change(() => offerPackage(player, 300220, 60_000));
  game.server.change(() => offerPackage(player, 300260, 60_000));
  await game.pass(1000);
  expect(game.panels).toEqual(['UIMain', 'UIExploreSecond']);
  for (const button of ['btnClose', 'btnClosed']) {
    await game.tap(button);
    await game.pass(4000);
    expect(game.panels).toEqual(['UIMain', 'UIPackagePopUp']);
  }
});

test('an offer doesn’t come between two chests, but when the player pauses', async () => {
  const game = await play();
  await game.pass(1000);
  game.server.change(() => offerPackage(game.server.players[0], 300220, 60_000));
  game.server.trouble('OpenBox', { late: 4000 });
  for (let chest = 0; chest < 3; chest++) {
    await game.tap('btnOpenBox');
    await game.until(() => game.panels.length > 1);
    expect(game.panels).toEqual(['UIMain', 'UIShowEquip']);
    await game.tap('btnExit1');
    await game.pass(2000);
  }
  expect(game.panels).toEqual(['UIMain']);
  await game.pass(2000);
  expect(game.panels).toEqual(['UIMain', 'UIPackagePopUp']);
});

test('an offer waits while the tutorial’s hand points at something', async () => {
  const game = await play();
  await game.pass(1000);
  await game.tap('lab_taskname');
  game.server.change(() => offerPackage(game.server.players[0], 300220, 60_000));
  await game.pass(5000);
  expect([game.panels, game.node.findByName('guideLayer')?.active]).toEqual([['UIMain'], true]);
  await game.tap('btnOpenBox');
  await game.until(() => game.isOpen(UIShowEquip));
  await game.tap('btnExit1');
  await game.until(() => game.isOpen(UIPackagePopUp));
});

test('an offer waits until the player has seen all that he has won', async () => {
  const game = await play({ mainTasks: 99 });
  const won = new Map([[0, make(GDAward, { templateId: Value.Diamond, count: 10 })]]);
  for (let times = 0; times < 2; times++) game.app.showRewardManager.showUIShowGetItems(won, true);
  await game.pass(500);
  game.server.change(() => offerPackage(game.server.players[0], 300220, 60_000));
  const followed: unknown[] = [];
  for (let times = 0; times < 2; times++) {
    await game.tap('btnClosed');
    await game.pass(4000);
    followed.push(game.panels.slice(1));
  }
  expect(followed).toEqual([['UIShowGetItems'], ['UIPackagePopUp']]);
});

test('an offer opens by itself, stands behind its button, and closes when its time is over', async () => {
  const game = await play();
  const [player] = game.server.players;
  await game.pass(1000);
  expect(game.isVisible('btnPackagePopUp')).toBe(false);
  game.server.change(() => offerPackage(player, 300220, 60_000));
  await game.until(() => game.panels.at(-1) === 'UIPackagePopUp');
  await game.pass(61_500, 100);
  expect(game.panels).toEqual(['UIMain']);
  game.server.change(() => offerPackage(player, 300260, 3_600_000));
  await game.until(() => game.panels.at(-1) === 'UIPackagePopUp');
  await game.tap('btnClosed');

  await game.tap('btnPackagePopUp');
  expect([game.text('labName'), game.isVisible('btnRight')]).toEqual(['坐骑礼包', false]);
  await game.tap('btnMoney');
  await take(game);
  expect([game.isOpen(UIPackagePopUp), game.isVisible('btnPackagePopUp')]).toEqual([false, false]);
  // Sold out, it doesn't open again.
  game.server.change(() => offerPackage(player, 300260, 3_600_000));
  await game.pass(4000);
  expect(game.panels).toEqual(['UIMain']);
});

test('supplies begin with the first kind that is left, and close when what was bought has come', async () => {
  const game = await play();
  const { purchaseManager, shopManager } = game.app;
  for (const { info } of shopManager.getShoopGoods(37)) {
    const bought = purchaseManager.purchase(info);
    await take(game);
    await bought;
  }
  await game.open(UIPackagePopUpHomeNew);
  expect([game.isVisible('btn1'), game.text('labName')]).toEqual([false, '石料补给']);
  await game.tap('btnMoney');
  await take(game);
  expect(game.panels).toEqual(['UIMain']);
});

test('beside the list of packs nothing of the main screen can be pressed', async () => {
  const game = await play({ mainTasks: 99 });
  const { x, y } = game.find('btnHead').toWorld();
  await game.app.guiManager.pushPanel('UIPackage');
  stage.touches.start(1, x, y);
  await game.pass(50);
  stage.touches.end(1, x, y);
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIPackage']);
});
