import { expect, test } from 'vitest';
import { addressOf, make } from '../../../server';
import { mount } from '../../../tests/mount';
import { type Game, play } from '../../../tests/play';
import { doubleTap, tap, textOf } from '../../../tests/player';
import { UIText } from '../../app/UIText';
import { Label, registerComponents } from '../../engine';
import {
  EMEquipSlot,
  type GDBattleTarget,
  GDEnchantsInfo,
  GDEquipProperty,
  type GDItem,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDPlayerItems,
} from '../../generated/records';
import { EMPropertyType } from '../../items/enums';
import { addItem, held, itemsOf } from '../../items/items.server';
import { battleTargetOf } from '../arena/battleTarget.server';
import { UIMainBox } from '../boxes/UIMainBox';
import { EMEnchantItemId } from '../enchanting/EMEnchantItemId';
import { EquipSlot } from './equipSlot';
import { appearanceId, gearId } from './gear';
import { UIEquipTips } from './UIEquipTips';
import { UIPlayerEquipItem } from './UIPlayerEquipItem';
import { UIShowEquip } from './UIShowEquip';
import { UIShowEquipConfirm2 } from './UIShowEquipConfirm2';
import type { UIShowEquipItem } from './UIShowEquipItem';

const { Helmet, Weapon } = EMEquipSlot;
/** As many as it takes to break up equipment. */
const mainTasks = 99;
/** Nothing else in his bag. */
const items = { freeEgg: 0, petTicket: 0 };

const playerOf = (game: Game) => game.server.players[0];
const goldOf = (game: Game) => playerOf(game).get(GDPlayerBaseInfo).gold;

/** A piece from a box lies before the player. */
async function find(game: Game, slot: EMEquipSlot, quality: number) {
  game.server.change(() => addItem(playerOf(game), gearId(slot, quality)));
  await game.pass(50);
  await game.tap('btnOpenBox');
}

/** Speed, health, attack and defence. */
function setBase({ equipInfo }: GDItem, values: number[]) {
  for (const [index, value] of values.entries()) equipInfo!.properties.get(index + 1)!.value = value;
}

const arrowsOf = ({ UIEquipProItems }: UIShowEquipItem) =>
  [...UIEquipProItems.dic.values()].map(({ up, down }) => Number(up!.active) - Number(down!.active));

test('the worn piece takes the place of the new one, and is sold next', async () => {
  const game = await play({ wears: { [Helmet]: 1 }, items });
  await find(game, Helmet, 5);
  const { downItem } = game.panel(UIShowEquip);
  expect(arrowsOf(downItem)).toEqual([1, 1, 1, 1]);
  // Who taps on doesn't undo it.
  for (let tap = 0; tap < 2; tap++) {
    await game.tap('btnWear');
    await game.pass(200);
  }
  expect(arrowsOf(downItem)).toEqual([-1, -1, -1, -1]);
  // It is no new one, also when he comes back to it.
  expect(game.isVisible('obDownTitle')).toBe(false);
  expect([game.text('obTakenOff'), game.text('btnWear')]).toEqual(['刚换下', '换回']);
  await game.tap('btnExit1');
  await game.pass(300);
  await game.tap('btnOpenBox');
  expect(game.isVisible('obDownTitle')).toBe(false);

  const gold = goldOf(game);
  await game.tap('btnSell');
  expect(game.panels).toEqual(['UIMain']);
  expect(goldOf(game)).toBeGreaterThan(gold);
  const { equips } = playerOf(game).get(GDPlayerEquips);
  expect([...playerOf(game).get(GDPlayerItems).items.keys()]).toEqual([...equips.values()]);
});

test('who has put on a piece can sell the old one at once', async () => {
  const game = await play({ wears: { [Helmet]: 1 }, items });
  await find(game, Helmet, 5);
  await game.tap('btnWear');
  await game.tap('btnSell');
  expect(game.panels).toEqual(['UIMain']);
});

test('whoever sells a piece reads that the line was lost, also when he was asked first', async () => {
  const game = await play({ wears: { [Helmet]: 4 }, items });
  for (const quality of [1, 5]) {
    await find(game, Helmet, quality);
    // Better than the worn one: he is asked.
    if (quality === 5) await game.tap('btnSell');
    game.server.trouble('DestroyTempEquip', 'lost');
    await game.tap(quality === 5 ? 'btnConfirm' : 'btnSell');
    await game.until(() => game.tips.includes(UIText.lostAnswer));
    game.expectError('NETWORK_ERROR');
    await game.pass(3000);
  }
  expect(playerOf(game).get(GDPlayerItems).tempEquipId).toBe('');
});

test('the first three pieces with an attribute say what it does, and he remembers', async () => {
  const game = await play({ wears: { [Helmet]: 9 }, items });
  const explained: (string | null)[] = [];
  for (let number = 1; number <= 4; number++) {
    game.server.change(() => {
      const { properties } = addItem(playerOf(game), gearId(Helmet, 1)).equipInfo!;
      properties.set(EMPropertyType.Suck, make(GDEquipProperty, { type: EMPropertyType.Suck, value: 0.1 }));
    });
    await game.pass(50);
    await game.tap('btnOpenBox');
    explained.push(game.isVisible('labNewStats') ? game.text('labNewStats') : null);
    await game.tap('btnSell');
    await game.pass(1000);
    if (number === 2) {
      await game.app.rootModel.backToLogin();
      await game.login();
    }
  }
  const lesson = '吸血：按造成的伤害恢复生命。';
  expect(explained).toEqual([lesson, lesson, lesson, null]);
});

test('a double tap sells one of several pieces that wait', async () => {
  const game = await play({ wears: { [Helmet]: 9 }, items });
  game.server.change(() => addItem(playerOf(game), gearId(Helmet, 2)));
  await find(game, Helmet, 1);
  const { items: bag } = playerOf(game).get(GDPlayerItems);
  for (const left of [2, 1]) {
    await doubleTap(game.find('btnSell'));
    expect(bag.size).toBe(left);
    await game.pass(1000);
  }
});

test('a piece that was worn while the answer got lost is not offered again', async () => {
  const game = await play();
  await find(game, Helmet, 2);
  game.server.trouble('WrapTempEquip', 'lost');
  await game.tap('btnWear');
  await game.until(() => !game.isOpen(UIShowEquip));
  game.expectError('NETWORK_ERROR');
  expect(game.app.playerManager.equips.size).toBe(1);
});

test('on a slow line the player sees which piece waits, and decides one thing at a time', async () => {
  const game = await play({ wears: { [Helmet]: 1 }, items });
  await find(game, Helmet, 5);
  const { items: bag } = playerOf(game).get(GDPlayerItems);
  game.server.trouble('WrapTempEquip', { late: 800 });
  await game.tap('btnWear');
  expect(arrowsOf(game.panel(UIShowEquip).downItem)).toEqual([-1, -1, -1, -1]);
  await game.tap('btnSell');
  expect(bag.size).toBe(2);
  await game.pass(1000);
  await game.tap('btnSell');
  expect([bag.size, ...game.panels]).toEqual([1, 'UIMain']);
});

test('a piece that is sold after the player has left is gone from the box, too', async () => {
  const game = await play();
  await find(game, Helmet, 1);
  await game.tap('btnExit1');
  await game.pass(300);
  const { treasure } = game.find('box').getComponent(UIMainBox)!;
  expect(treasure.equipIcon.node.opacity).toBeGreaterThan(0);
  await game.app.rootModel.player!.requestDestroyTempEquip(false);
  await game.pass(50);
  expect(treasure.equipIcon.node.opacity).toBe(0);
});

test('a valuable piece is only lost with a tick', async () => {
  const game = await play({ wears: { [Weapon]: 9 } });
  await find(game, Weapon, 7);
  await game.tap('btnSell');
  await game.tap('btnConfirm');
  await game.until(() => game.isVisible(UIText.notCheckedToConfirm));
  expect(game.app.playerManager.tempEquipId).not.toBe('');
  await game.tap('btnSelect');
  await game.tap('btnConfirm');
  expect(game.panels).toEqual(['UIMain']);
});

test('a better piece than the worn one is asked about until the player ticks the question away', async () => {
  const game = await play({ mainTasks, wears: { [Helmet]: 1 } });
  await find(game, Helmet, 5);
  await game.tap('btnSell');
  await game.tap('btnSelect');
  await game.tap('btnConfirm');
  await find(game, Helmet, 5);
  await game.tap('btnSell');
  expect(game.panels).toEqual(['UIMain']);

  // Breaking up is another question. The choice stays for the next piece, but not when the server refuses it.
  await find(game, Helmet, 5);
  game.server.trouble('UpdateClientSave', { refused: 'SERVER_ERROR' });
  await game.tap('btnChanged');
  await game.until(() => game.isVisible('btnSell'));
  game.takeComplaints();
  await game.tap('btnChanged');
  await game.tap('btnFenJie');
  expect(game.panels).toContain('UIShowEquipConfirm2');
  await game.tap('btnConfirm');
  expect([held(playerOf(game), EMEnchantItemId.Dust), game.tips.at(-1)]).toEqual([5, '附魔之尘 x5']);
  await find(game, Helmet, 1);
  expect(game.isVisible('btnFenJie')).toBe(true);
});

// The question goes by what he sees, the arrows by what is so.
test.each<[piece: string, values: number[], asks: boolean, arrows: number[]]>([
  ['better in some, and otherwise the same', [9.2, 166, 27, 16], true, [-1, 1, 1, 1]],
  ['the same', [9.7, 141, 25, 15], false, [0, 0, 0, 0]],
  ['worse in one', [9.8, 166, 27, 14], false, [1, 1, 1, -1]],
])('a piece that is %s, as the player sees it', async (_, values, asks, arrows) => {
  const game = await play({ wears: { [Helmet]: 1 }, items });
  game.server.change(() => {
    const [worn] = itemsOf(playerOf(game));
    setBase(worn, [9.7, 141, 25, 15]);
    addItem(playerOf(game), gearId(Helmet, 1));
    setBase(itemsOf(playerOf(game)).find((item) => item !== worn)!, values);
  });
  await game.pass(50);
  await game.tap('btnOpenBox');
  expect(arrowsOf(game.panel(UIShowEquip).downItem)).toEqual(arrows);
  await game.tap('btnSell');
  expect(game.isOpen(UIShowEquipConfirm2)).toBe(asks);
});

test('a piece looks like any other that the player has had', async () => {
  const game = await play({ wears: { [Weapon]: 2 } });
  const { playerManager } = game.app;
  await game.tap('equips', 6);
  await game.tap('btnAppearance');
  expect(game.isVisible(UIText.noUsedHuanHua)).toBe(true);
  const [none, common, good] = game.rows('UIItemsEx');
  await common.tap('btn');
  expect(game.isVisible(UIText.getEquipHouUnlock)).toBe(true);
  await good.tap('btn');
  await game.tap('btnAppearance');
  expect(playerManager.appearances.get(Weapon)).toBe(appearanceId(Weapon, 2));
  expect(game.isVisible('btnAppearanceSucc')).toBe(true);

  await none.tap('btn');
  await game.tap('btnAppearance');
  expect(playerManager.appearances.size).toBe(0);
});

test("another player's piece can be looked at, but not changed", async () => {
  const game = await play();
  const other = game.server.addPlayer({ wears: { [Helmet]: 10 } });
  const enchantment = make(GDEnchantsInfo, { slot: Helmet, level: 3, endAt: game.server.clock.now() + 3_600_000 });
  const address = game.server.change(() => {
    other.get(GDPlayerEquips).enchants.set(Helmet, enchantment);
    const address = addressOf(battleTargetOf(other));
    playerOf(game).get(GDPlayer).battleTargets.set(0, address);
    return address;
  });
  await game.pass(50);
  const gdBattleTarget = game.app.tesselManager.getEntity(address) as GDBattleTarget;

  // The panel that shows it comes with the players' profiles.
  registerComponents({ UIPlayerEquipItem });
  const slot = mount(EquipSlot({ slot: Helmet, view: 'UIPlayerEquipItem' })).getComponent(UIPlayerEquipItem)!;
  slot.updateItem(game.app, { equipTypeId: Helmet, player: gdBattleTarget });
  expect(textOf(slot.labFuMoLevel.node)).toBe('3');
  await tap(slot.btn.node);
  slot.node.destroy();
  expect(game.text('labNameAndQuality')).toBe('[重塑的]翠魂头盔');
  expect(game.isVisible('se_eqicon_bg')).toBe(true);
  expect(game.text('fumoUIAttributeItem')).toBe('生命:');
  expect(game.text('labFumoCd_Hour1') + game.text('labFumoCd_Hour2')).toMatch(/^0[01]$/);
  expect(game.isVisible('labFumoCd_Hour0')).toBe(false);
  expect(game.isVisible('btns')).toBe(false);
});

test('whatever a piece can do is large enough to read in English', async () => {
  const slots = [1, 2, 3, 4, 5, 6, 7, 8] as EMEquipSlot[];
  const game = await play({ wears: Object.fromEntries(slots.map((slot) => [slot, 9])), language: 'en-US' });
  const { playerManager } = game.app;
  const small = new Set<string>();
  for (const slot of slots) {
    const panel = await game.open(UIEquipTips, {
      target: playerManager.getEquipByEMEquipSlot(slot)!,
      gdBattleTarget: null,
    });
    await game.pass(300);
    for (const label of panel.node.getComponentsInChildren(Label)) {
      if (label.node.activeInHierarchy && label.string && label.shownSize < 21.9) small.add(label.string);
    }
    game.app.guiManager.closePanel(panel);
  }
  expect([...small]).toEqual([]);
});

test('a server may tell of a swap in either order: the worn piece first, or the one that waits', async () => {
  const game = await play({ wears: { [Helmet]: 1 }, items });
  await find(game, Helmet, 5);
  const { playerItems, playerEquips } = game.app.playerManager;
  const [worn, found] = [playerEquips.equips.get(Helmet)!, playerItems.tempEquipId];
  playerEquips.equips.set(Helmet, found);
  await game.pass(50);
  playerItems.tempEquipId = worn;
  await game.pass(50);
  expect(game.text('btnWear')).toBe('换回');
});
