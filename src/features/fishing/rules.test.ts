import { expect, test } from 'vitest';
import { addressOf, make } from '../../../server';
import { play } from '../../../tests/play';
import {
  EMFishType,
  EMTaskType,
  GDFishBaseData,
  GDFishBoxData,
  GDFishTask,
  GDPlayer,
  GDPropertyData,
} from '../../generated/records';
import { EMPropertyType, EMValueItemId } from '../../items/enums';
import type { StaticConfig } from '../../net/StaticConfig';
import { currentEnergy, sellAwards } from './fishRules';

const { Silver, Pearl } = EMValueItemId;
const SHELL = 80_500_004;
const MINNOW = 80_100_001;
const KOI = 80_300_003;

test.each<[string, stored: number, since: number, seconds: number, expected: number]>([
  ['no recovery runs', 3, 0, 700, 3],
  ['two steps have passed', 3, 1, 700, 7],
  ['it stops at the most there can be', 6, 1, 900, 10],
  ['bought energy stays', 12, 1, 700, 12],
])('energy comes back in steps: %s', (_, fishEnergy, since, seconds, expected) => {
  const config = { SettingConfig: { FishEnergyRecoverCount: 2, FishEnergyRecoverInterval: 300 } } as StaticConfig;
  const energy = { fishEnergy, energyRecoverLastTime: since && 1000 };
  expect(currentEnergy(config, energy, 1000 + 1000 * seconds, 10)).toBe(expected);
});

test.each<[string, object, length: number, expected: number[][]]>([
  ['the longer the dearer, and the tackle helps', { price: 100 }, 50, [[Silver, 218]]],
  ['all are of one length', { price: 100, minLen: 60 }, 60, [[Silver, 125]]],
  ['rubbish is worth the same at any length', { price: 100, type: EMFishType.Rubbish }, 50, [[Silver, 100]]],
  ['pearls', { pearlPrice: 5, type: EMFishType.Rubbish }, 50, [[Pearl, 5]]],
  ['nothing but what comes along', { sellItems: [7], sellCounts: [2] }, 50, [[7, 2]]],
])('what a fish sells for: %s', (_, values, length, expected) => {
  const row = { price: 0, pearlPrice: 0, type: EMFishType.Big, minLen: 20, maxLen: 60, sellItems: [], sellCounts: [] };
  const config = { getFishConfigById: () => ({ ...row, ...values }) } as unknown as StaticConfig;
  const fisher = make(GDPropertyData, { type: EMPropertyType.Fisher, value: 0.25 });
  const awards = sellAwards(config, 1, length, new Map([[fisher.type, fisher]]));
  expect(awards.map(({ itemId, price }) => [itemId, price])).toEqual(expected);
});

test('a cast takes its time, and one catch at a time can be had; the sale pays what was shown', async () => {
  const game = await play({ fishing: { energy: 20, catches: [{ fish: KOI, length: 57.5 }, { miss: true }] } });
  const { fishManager } = game.app;
  const refused = (code: string, request: () => Promise<unknown>) => expect(request()).rejects.toThrow(code);
  await fishManager.reqFish();
  expect([fishManager.energy, fishManager.inFishingTime()]).toEqual([19, true]);
  await refused('FISH_RUNNING', () => fishManager.reqFish());
  await refused('FISH_RUNNING', () => fishManager.reqFishEnd());
  await game.pass(8500);
  await refused('FISH_WAITS', () => fishManager.reqFish());
  await fishManager.reqFishEnd();
  expect([fishManager.getFishAtlas(KOI)?.maxLen, fishManager.fishAtlasItemRed(1)]).toEqual([57.5, true]);

  const shown = fishManager.getFishSellAwardInfo(KOI, 57.5);
  const { awards } = await fishManager.reqFishSellFish('test');
  expect([...awards.values()].map(({ templateId, count }) => ({ itemId: templateId, price: count }))).toEqual(shown);
  expect(fishManager.silverCoin).toBe(shown[0].price);

  await fishManager.reqFish();
  await game.pass(8500);
  await fishManager.reqFishEnd();
  expect(fishManager.hasFishResult()).toBe(false);
  await refused('FISH_NO_CATCH', () => fishManager.reqFishSellFish('test'));
});

test('a catch goes into the aquarium while there is room, or to the order that asks for it', async () => {
  const game = await play({ fishing: { catches: [MINNOW, MINNOW, SHELL].map((fish) => ({ fish, length: 5 })) } });
  const { fishManager } = game.app;
  const [player] = game.server.players;
  const land = async () => {
    await fishManager.reqFish();
    await game.pass(8500);
    await fishManager.reqFishEnd();
  };
  await land();
  await fishManager.reqFishAddBox();
  expect([...fishManager.getFishAttribute().values()].map(({ value }) => Math.round(value))).toEqual([2]);

  game.server.change(() => {
    const [fish] = player.get(GDFishBoxData).showFishes.values();
    for (const id of ['a', 'b', 'c']) player.get(GDFishBoxData).showFishes.set(id, fish);
    const { Small } = EMFishType;
    const order = game.server.world.create(GDFishTask, {
      taskType: EMTaskType.FishingType,
      needValue: Small,
      needCount: 1,
    });
    player.get(GDPlayer).fishOrders.set(1, addressOf(order));
  });
  await land();
  await expect(fishManager.reqFishAddBox()).rejects.toThrow('FISH_BOX_FULL');
  expect([fishManager.needSubmitOrder(MINNOW), fishManager.needSubmitOrder(KOI)]).toEqual([true, false]);
  await fishManager.reqFishSubmitOrder('test');
  expect([fishManager.hasFishResult(), fishManager.needSubmitOrder(MINNOW), fishManager.orderTaskRed(1)]).toEqual([
    false,
    false,
    true,
  ]);

  await land();
  await fishManager.reqFishSellFish('test');
  expect(player.get(GDFishBaseData).pearl).toBe(25);
});
