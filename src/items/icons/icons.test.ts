import { beforeEach, expect, test, vi } from 'vitest';
import { items, openItemScreen } from '../../../tests/itemScreen';
import { pass, tap, textOf } from '../../../tests/player';
import { seen } from '../../../tests/screen';
import { ItemIdNumData } from '../../app/DataTypes';
import { instantiate, Label, Node, Sprite, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDAward, GDEquipInfo, GDItem } from '../../generated/records';
import { ItemIconInfoEx } from './ItemIconInfoEx';
import { RewardItemData } from './RewardItemData';
import { UICostIdNumTemplate } from './UICostIdNumTemplate';
import type { UIItemIconEx } from './UIItemIconEx';
import { UIRewardItem } from './UIRewardItem';
import { UIRewardItemEx } from './UIRewardItemEx';

const { helmet, bait } = items;
let game: GameApplication;
let held: Map<number, number>;

beforeEach(async () => {
  ({ game, held } = await openItemScreen());
});

const place = () => stage.root.addChild(new Node('place'));
/** What an icon shows: its count, its level, its picture, whether it has a frame, and its scale. */
const look = ({ node }: UIItemIconEx) => [
  ...['labNum', 'labLv'].map((name) => {
    const label = node.findByName(name)!;
    return label.activeInHierarchy ? label.getComponent(Label)!.string : '';
  }),
  node.findByName('icon')!.getComponent(Sprite)!.frame?.name,
  node.findByName('quality')!.getComponent(Sprite)!.frame !== null,
  node.scaleX,
];

test('an icon shows its model, and nothing of the one before', async () => {
  const icon = await game.itemIconTemplateManager.addItemIcon(place());
  const equipInfo = Object.assign(new GDEquipInfo(), { level: 12 });
  const owned = Object.assign(new GDItem(), { templateId: helmet.id, count: 3, equipInfo });
  icon.setData(game, new ItemIconInfoEx(game, owned, undefined, 88, 'icon_gold'));
  await vi.waitFor(() => expect(look(icon)).toEqual(['x1', 'Lv.12', 'icon_gold', true, 0.88]));

  const plain = Object.assign(new ItemIconInfoEx(game, bait.id, 0), { quality: '', icon: 'icon_missing' });
  vi.spyOn(console, 'warn').mockReturnValue();
  icon.setData(game, plain);
  await vi.waitFor(() => expect(console.warn).toHaveBeenCalledWith('not find icon_missing'));
  expect(look(icon)).toEqual(['', '', undefined, false, 1]);
});

test('a tap describes the item, unless the icon only shows it', async () => {
  const icon = await game.itemIconTemplateManager.addItemIcon(place());
  const info = new ItemIconInfoEx(game, bait.id);
  icon.setData(game, info);
  await tap(icon.node);
  expect(textOf(seen('labname'))).toBe('鱼饵');
  game.guiManager.hideItemTips();
  icon.setData(game, Object.assign(info, { canClick: false }));
  await expect(tap(icon.node)).rejects.toThrow('takes no touches');
});

test('nobody gets an icon whose place has gone', async () => {
  const parent = place();
  const icon = game.itemIconTemplateManager.addItemIcon(parent);
  parent.destroy();
  await expect(icon).rejects.toBeUndefined();
  await expect(game.itemIconTemplateManager.addItemIcon(parent)).rejects.toBeUndefined();
});

test('a row makes one icon, however fast its rewards change', async () => {
  const row = place().addComponent(UIRewardItem);
  row.updateItem(game, new RewardItemData(helmet.id, 2));
  row.updateItem(game, Object.assign(new RewardItemData(bait.id, 5), { itemSize: 82 }));
  await vi.waitFor(() => expect(look(row.itemIconEx!)).toEqual(['x5', '', 'icon_gift', true, 0.82]));
  expect(row.node.children).toHaveLength(1);

  const gone = place().addComponent(UIRewardItem);
  gone.updateItem(game, new RewardItemData(helmet.id, 2));
  gone.node.destroy();
  await pass(50);
  expect(gone.itemIconEx).toBeUndefined();
});

test.each([
  ['an award', Object.assign(new GDAward(), { templateId: bait.id, count: 3 }), 'x3'],
  ['an item with a number', new ItemIdNumData(bait.id, 4), 'x4'],
  ['an item id', bait.id, 'x1'],
])('rows take %s', async (_, reward, count) => {
  const row = place().addComponent(UIRewardItemEx);
  row.updateItem(game, reward);
  await vi.waitFor(() => expect(textOf(row.node)).toBe(count));
});

test('a price to press is green while the player holds enough, and grey else', async () => {
  const node = stage.root.addChild(
    instantiate({
      components: [{ kind: 'Sprite' }, { kind: 'UICostIdNumTemplate', props: { isButton: true } }],
      children: [{ name: 'labNeed', components: [{ kind: 'Label' }] }],
    }),
  );
  const plate = node.getComponent(Sprite)!;
  held.set(bait.id, 9);
  node.getComponent(UICostIdNumTemplate)!.setData(game, bait.id, 10, true);
  expect(plate.image).toBe('ui_btn_small_grey');
  held.set(bait.id, 10);
  await Promise.resolve();
  expect(plate.image).toBe('ui_btn_small_green');
});

test('a price turns red while the player holds less, and forgets the price before', async () => {
  const node = stage.root.addChild(
    instantiate({
      components: [{ kind: 'UICostIdNumTemplate' }],
      children: [{ name: 'labNeed', components: [{ kind: 'Label' }] }],
    }),
  );
  const cost = node.getComponent(UICostIdNumTemplate)!;
  const label = cost.labNeed;
  held.set(bait.id, 9);
  cost.setData(game, bait.id, 10, true);
  expect([label.string, label.color, cost.IsEnough()]).toEqual(['10', cost.notEnoughColor, false]);
  held.set(bait.id, 10);
  await Promise.resolve();
  expect([label.color, cost.IsEnough()]).toEqual([cost.color, true]);

  cost.setData(game, helmet.id, 1);
  expect([label.color, cost.IsEnough()]).toEqual([cost.color, false]);
  held.set(helmet.id, 1);
  held.set(bait.id, 0);
  await Promise.resolve();
  expect(cost.IsEnough()).toBe(true);
});
