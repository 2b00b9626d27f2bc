import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMEquipSlot, GDFinalProperties, GDPlayerEquips } from '../../generated/records';
import { EMPropertyType, EMValueItemId } from '../../items/enums';
import { held } from '../../items/items.server';
import { EMEnchantItemId as Item } from './EMEnchantItemId';
import { UIEnchanting } from './UIEnchanting';
import { UIEnchantingBuyJiHuo } from './UIEnchantingBuyJiHuo';
import { UIEnchantingConvert } from './UIEnchantingConvert';

const { Helmet, Armor, Weapon, Glove, Shield } = EMEquipSlot;
const HOUR = 3600;

const OPEN = { mainTasks: 99, wears: { [Helmet]: 5 } };
const MATERIALS = { gold: 20_000, [Item.Dust]: 1000, [Item.LifeCrystal]: 20 };
const FOUR = { [Shield]: [1, HOUR], [Armor]: [1, HOUR], [Weapon]: [1, HOUR], [Glove]: [1, HOUR] } as const;

const heldBy = (game: Game, itemId: number) => held(game.server.players[0], itemId);
const litRunes = (game: Game) => game.panel(UIEnchanting).table.runes.filter(({ active }) => active).length;

const attributeOf = (game: Game, type: EMPropertyType) =>
  game.server.players[0].get(GDFinalProperties).properties.get(type) ?? 0;

test('of too many active slots, those active longest make the player stronger', async () => {
  const active = {
    [Shield]: [1, 2 * HOUR],
    [Armor]: [1, 2 * HOUR],
    [Weapon]: [1, 2 * HOUR],
    [Glove]: [1, HOUR],
  } as const;
  const game = await play({ enchants: { [Helmet]: [3], ...active } });
  const health = attributeOf(game, EMPropertyType.Hp);
  await game.app.rootModel.player!.requestActiveEnchants(Helmet);
  expect(attributeOf(game, EMPropertyType.Hp)).toBe(health);
  game.server.clock.advance(1000 * HOUR);
  expect(attributeOf(game, EMPropertyType.Hp)).toBe(health + 360);
});

test('a worn helmet is enchanted step by step, until something is short', async () => {
  const game = await play({ ...OPEN, items: { ...MATERIALS, [Item.LifeCrystal]: 2 } });
  await game.tap('equips', 0);
  await game.tap('btnFuMo');
  expect(game.panels).toEqual(['UIMain', 'UIEnchanting']);
  expect([game.text('labPosition'), game.text('labLevel'), game.text('sliderLab')]).toEqual([
    '头盔',
    '附魔等级 0/20',
    '',
  ]);
  expect([game.isVisible('objJiHuo'), game.text('labCD'), litRunes(game)]).toEqual([false, '00:00:00', 0]);

  const health = attributeOf(game, EMPropertyType.Hp);
  await game.tap('btnFuMo');
  expect([game.text('labLevel'), game.text('sliderLab'), litRunes(game)]).toEqual(['附魔等级 1/20', '0/2', 1]);
  expect([game.isVisible('objJiHuo'), game.text('labFuMoJiHuoState')]).toEqual([true, '激活部位 1/4']);
  expect(attributeOf(game, EMPropertyType.Hp)).toBe(health + 120);

  await game.tap('btnFuMo');
  expect([game.text('labLevel'), game.text('sliderLab')]).toEqual(['附魔等级 1/20', '1/2']);
  expect([game.isVisible('objBtnFuMoBg'), game.rows('costUIItemsEx')[1].text('labHaveNum')]).toEqual([false, '0']);
  await game.tap('btnFuMo');
  expect(game.tips).toEqual(['道具不足']);

  await game.tap('btnQuXiao');
  await game.tap('btnConfirm');
  expect([game.isVisible('objJiHuo'), game.text('labLevel')]).toEqual([false, '附魔等级 1/20']);
  expect(attributeOf(game, EMPropertyType.Hp)).toBe(health);
});

test('he is asked before a step or diamonds bring time that does nothing', async () => {
  const game = await play({ ...OPEN, items: { ...MATERIALS, diamond: 100 }, enchants: { [Helmet]: [1], ...FOUR } });
  await game.open(UIEnchanting, { equipTypeId: Helmet });
  await game.tap('btnFuMo');
  expect(game.panels.at(-1)).toBe('UIConfirm');
  await game.tap('btnCancel');
  expect(heldBy(game, Item.LifeCrystal)).toBe(20);

  await game.tap('btnBuy');
  await game.tap('btnBuy');
  await game.tap('btnConfirm');
  expect([game.isOpen(UIEnchantingBuyJiHuo), game.text('labCD')]).toEqual([false, '24:00:00']);
  expect(heldBy(game, EMValueItemId.Diamond)).toBe(50);
});

test('a step is paid once, however often he taps, and shows also when its answer is lost', async () => {
  const game = await play({ ...OPEN, items: MATERIALS });
  await game.open(UIEnchanting, { equipTypeId: Helmet });
  game.server.trouble('UpgradeEnchants', { late: 800 });
  await game.tap('btnFuMo');
  await game.tap('btnFuMo');
  await game.pass(1000);
  expect(heldBy(game, Item.LifeCrystal)).toBe(19);

  game.server.trouble('UpgradeEnchants', 'lost');
  await game.tap('btnFuMo');
  await game.until(() => game.app.rootModel.isInGame && game.text('sliderLab') === '1/2');
  game.expectError('NETWORK_ERROR');
});

test('the highest level keeps its runes, and only diamonds prolong it', async () => {
  const game = await play({ ...OPEN, items: MATERIALS, enchants: { [Helmet]: [20, 49 * HOUR] } });
  await game.open(UIEnchanting, { equipTypeId: Helmet });
  expect([game.isVisible('btnFuMo'), game.isVisible('MAX'), litRunes(game)]).toEqual([false, true, 20]);
  await game.tap('btnBuy');
  await game.tap('btnBuy');
  await game.tap('btnConfirm');
  expect(game.text('labCD')).toBe('72:00:00');
  await game.tap('btnClosed');
  // A newer version of the game has more levels.
  game.server.change(() => game.server.players[0].get(GDPlayerEquips).enchants.get(Helmet)!.level++);
  await game.open(UIEnchanting, { equipTypeId: Helmet });
  expect([game.text('labLevel'), game.isVisible('MAX')]).toEqual(['附魔等级 21/20', true]);
});

test('dust is turned into other materials: whole numbers, no more than there is, and only when the server agrees', async () => {
  const game = await play({ ...OPEN, items: { [Item.Dust]: 100 } });
  await game.open(UIEnchantingConvert);
  await game.tap('btnConvertConfirm');
  expect(game.tips).toEqual(['请先选择材料']);
  await game.type('item1_level_input', '2.9');
  await game.tap('item3_level_btnRight');
  await game.tap('item3_level_btnRight');
  await game.tap('item2_level_btnLeft');
  expect(game.text('lab_expendMH')).toBe('100');
  await game.tap('item2_level_btnRight');
  await game.tap('btnConvertConfirm');
  expect(game.tips.at(-1)).toBe('附魔之尘不足');

  await game.tap('item2_level_btnLeft');
  await game.tap('btnConvertConfirm');
  expect([game.text('lab_item1'), game.isVisible('lab_item2'), game.text('lab_item3')]).toEqual(['x2', false, 'x2']);
  game.server.trouble('ExchangeEnchantsResources', { refused: 'NOT_READY' });
  await game.tap('btnChoose');
  expect(game.tips).not.toContain('转化成功');
  game.expectError('NOT_READY');
  await game.tap('btnConvertConfirm');
  // Whoever taps again while the answer is late finds no way to pay twice.
  game.server.trouble('ExchangeEnchantsResources', { late: 500 });
  await game.tap('btnChoose');
  await game.tap('btnChoose');
  expect(game.panels.at(-1)).toBe('UIEnchantingConfirmChange');
  await game.pass(1000);
  expect([game.tips.at(-1), ...game.panels]).toEqual(['转化成功', 'UIMain']);
  expect([Item.Dust, Item.LifeCrystal, Item.Core].map((id) => heldBy(game, id))).toEqual([0, 2, 2]);
});

test('a slot whose entry the server has emptied keeps no other from being enchanted', async () => {
  const game = await play({ ...OPEN, items: MATERIALS, enchants: { [Armor]: [1, HOUR] } });
  game.server.change(() => game.server.players[0].get(GDPlayerEquips).enchants.set(Armor, null as never));
  await game.open(UIEnchanting, { equipTypeId: Helmet });
  await game.tap('btnFuMo');
  expect(game.text('labLevel')).toBe('附魔等级 1/20');
});
