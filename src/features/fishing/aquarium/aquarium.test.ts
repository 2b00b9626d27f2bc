import { expect, test } from 'vitest';
import { make } from '../../../../server';
import { play } from '../../../../tests/play';
import { EMFishType, GDFishBaseData, GDFishData, GDFishResult } from '../../../generated/records';
import { summaryPlayerAllProperties } from '../../../items/attributes/attributeSummaries';
import { EMPropertyType, EMValueItemId } from '../../../items/enums';
import { UIFishSellConfirm } from '../UIFishSellConfirm';
import { UIFishAquariumGreade } from './UIFishAquariumGreade';
import { UIFishAquariumInfo } from './UIFishAquariumInfo';
import { UIFishAquariumMain } from './UIFishAquariumMain';

const CARP = 80_100_001;
const type = EMFishType.Small;

test('a full aquarium takes the catch when a fish of its type has been sold', async () => {
  const game = await play({ fishing: { kept: [CARP, CARP, CARP, CARP] } });
  const { fishManager } = game.app;
  const attack = () => summaryPlayerAllProperties(game.app).get(EMPropertyType.Atk)!;
  await game.open(UIFishAquariumMain);
  expect(game.panel(UIFishAquariumMain).area.children.filter(({ active }) => active)).toHaveLength(4);
  await game.tap('btnClosed');

  const { server } = game;
  server.change(() => {
    const fishData = make(GDFishData, { id: 'fresh', templateId: CARP, type, length: 1000 });
    server.players[0].get(GDFishBaseData).fishingResult = make(GDFishResult, { fishData });
  });
  await game.pass(100);
  await game.open(UIFishAquariumInfo, { flag: true, fishType: type });
  expect(game.rows('list')[0].text('labTitle')).toBe('小型鱼:  4/4');
  expect(game.isVisible('放入')).toBe(false);
  const before = attack();
  await game.tap('出售');
  await game.until(() => game.isOpen(UIFishSellConfirm));
  await game.tap('btnConfirm');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect(attack()).toBeLessThan(before);
  await game.tap('放入');
  await game.pass(100);
  expect(fishManager.getFishBoxData()!.showFishes.has('fresh')).toBe(true);
  expect(attack()).toBeGreaterThan(before);
});

test('a second fish can be sold while the first is on its way', async () => {
  const game = await play({ fishing: { kept: [CARP, CARP, CARP] } });
  await game.open(UIFishAquariumInfo);
  game.server.trouble('FishBoxSell', { late: 2000 });
  for (const row of [0, 1]) {
    await game.tap('出售', row);
    await game.until(() => game.isOpen(UIFishSellConfirm));
    await game.tap('btnConfirm');
  }
  await game.pass(3000);
  expect(game.app.fishManager.getFishBoxData()!.showFishes.size).toBe(1);
});

test('orders are bought, the level is begun, and tickets bring it to its end', async () => {
  const game = await play({ items: { silver: 1000, boostTicket: 3 } });
  const { fishManager, rootModel, staticConfig } = game.app;
  const box = fishManager.getFishBoxData()!;
  const prices = staticConfig.getFishBoxConfigById(1)!.orderSilverCost;
  await game.open(UIFishAquariumGreade);
  await game.tap('btnUpLevelGray');
  expect(game.tips).toEqual(['升级订单不足']);
  const silver = fishManager.silverCoin;
  for (const _ of prices) await game.tap('btnBuy');
  expect(fishManager.silverCoin).toBe(silver - prices.reduce((sum, price) => sum + price));
  await game.tap('btnLevelup');
  expect(box.fishBoxUpgrading).toBe(true);
  await game.tap('btnJiaSu');
  await game.tap('确定');
  await game.pass(1500);
  expect([box.fishBoxLevel, box.fishBoxUpgrading]).toEqual([2, false]);
  expect(rootModel.getItemCount(EMValueItemId.BoostTicket)).toBe(2);
  expect(game.text('labCurLevel')).toBe('当前等级：2');
});

test('the tickets call for the player until he has pressed their button', async () => {
  const game = await play({ items: { boostTicket: 3, fishBoxOrder: 8 } });
  await game.open(UIFishAquariumMain);
  await game.tap('升级');
  await game.until(() => game.isOpen(UIFishAquariumGreade));
  await game.tap('btnLevelup');
  expect(game.isVisible('red_btnjiasu')).toBe(true);
  await game.tap('btnJiaSu');
  await game.tap('btnClosed');
  expect(game.isVisible('red_btnjiasu')).toBe(false);
});

test('no more tickets are spent than the wait still takes', async () => {
  const game = await play({ items: { boostTicket: 9, fishBoxOrder: 8 }, fishing: { aquariumLevel: 6 } });
  await game.open(UIFishAquariumGreade);
  await game.tap('btnLevelup');
  await game.tap('btnJiaSu');
  expect(game.text('labNum')).toBe('4/4');
  await game.pass(300_000, 1000);
  expect(game.text('labNum')).toBe('3/3');
  await game.tap('确定');
  expect(game.app.rootModel.getItemCount(EMValueItemId.BoostTicket)).toBe(6);
});
