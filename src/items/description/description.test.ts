/*
 * Checks the bubble through the manager that shows it: where it stands, which of its two forms it
 * takes, and what becomes of the touch that closes it. A new item screen is opened before each
 * test, with equipment data for the sword alone. For the touches, placeButton puts a button behind
 * the bubble, and the tests tap btnMask and count what reaches that button.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { items, openItemScreen } from '../../../tests/itemScreen';
import { drag, isVisible, pass, tap, textOf } from '../../../tests/player';
import { seen } from '../../../tests/screen';
import { Button, Label, Node, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../../ui/UITools';
import { EMPropertyType } from '../enums';
import { ItemIconInfoEx } from '../icons/ItemIconInfoEx';

const { bait, sword, helmet } = items;
let game: GameApplication;

beforeEach(async () => {
  ({ game } = await openItemScreen());
  const values = { level: 7, speed: 1, hp: 20, atk: 3, def: 0 };
  const more = { randomType: [EMPropertyType.Crit, EMPropertyType.Suck], randomValue: [0.1, 0.2] };
  const row = { id: sword.id, ...values, ...more };
  // The sword is the one id with a row. The helmet gets undefined, so isDescribedAsEquip is false
  // for it and it shows name and text.
  Object.assign(game.staticConfig, {
    getCustomEquipConfigById: (id: number) => (id === sword.id ? row : undefined),
  });
});

const middle = () => ({ x: stage.visibleSize.width / 2, y: stage.visibleSize.height / 2 });

// UIDescribe keeps the anchor within 170 of the middle: -300 becomes -170, 100 stays, 300 becomes
// 170.
test.each([
  [-300, -170],
  [100, 100],
  [300, 170],
])('a bubble for a point %i beside the middle stands at %i, and on the screen', async (aside, x) => {
  const { y } = middle();
  // From the middle the box can stand above the point; 10 below the top edge it can't, and has to
  // hang below.
  for (const height of [y, stage.visibleSize.height - 10]) {
    await game.showItemTipsManager.showItemTips(bait.id, { x: middle().x + aside, y: height });
    const { anchor, objItem } = game.showItemTipsManager.UIDescribe!;
    expect([anchor.x, anchor.toWorld().y]).toEqual([x, height]);
    const box = objItem.worldBox();
    expect(box.y + box.height).toBeLessThan(stage.visibleSize.height);
  }
});

test('equipment that the game data knows shows all it has, other things their text', async () => {
  const manager = game.showItemTipsManager;
  await manager.showItemTips(sword.id, middle());
  const texts = seen('UIDescribeEquip').getComponentsInChildren(Label);
  // The order isn't that of the data: speed comes first in the map but last of the four, and Crit
  // stands before Suck in randomType but after it here. A defence of 0 is shown too.
  expect(
    texts
      .filter(({ node }) => node.activeInHierarchy)
      .map(({ string }) => string)
      .join(' '),
  ).toBe('新手剑 [稀有的] Lv.7 生命: 20 攻击: 3 防御: 0 速度: 1 吸血: 20% 暴击: 10%');
  expect(isVisible(manager.UIDescribe!.objItem)).toBe(false);
  await manager.showItemTips(helmet.id, middle());
  expect([textOf(seen('labname')), textOf(seen('labdesc'))]).toEqual(['头盔', '头盔的说明']);
  // The sword again, after the helmet, so the bubble has to switch back from text to equipment;
  // this time by way of an icon's info and setData.
  await game.guiManager.showItemTips(new ItemIconInfoEx(game, sword.id), middle());
  expect(textOf(seen('labName'))).toBe('新手剑');
});

test('two questions in one moment get one popup with the last answer; a tap hides it until the next', async () => {
  const manager = game.showItemTipsManager;
  manager.hideItemTips();
  // Both calls start before either is awaited, so the second comes while the first may still be
  // under way.
  await Promise.all([manager.showItemTips(bait.id, middle()), manager.showItemTips2('种族', '野兽', middle())]);
  expect(seen('itemTipsPrefab').children).toHaveLength(1);
  expect(textOf(seen('labname'))).toBe('种族');
  await tap(seen('btnMask'));
  expect(manager.UIDescribe!.node.active).toBe(false);
  await manager.showItemTips(bait.id, middle());
  expect(textOf(seen('labname'))).toBe('鱼饵');
});

/** A button behind the bubbles, this far above the middle of the screen, and how often it was pressed. */
function placeButton(width: number, height: number, above = 0) {
  const node = new Node('button');
  // Index 0 puts the button before its sisters, behind the popup, so a tap on btnMask reaches it
  // only when onTouch passes the touch on.
  seen('itemTipsPrefab').parent!.addChild(node, 0);
  node.setSize(width, height);
  node.setPosition(0, above);
  node.addComponent(Button);
  const onClick = vi.fn();
  node.on('click', onClick);
  return { node, onClick };
}

test.each([
  ['beside the bubble presses what lies there', 0, 200, 1],
  ['on the bubble only closes it', -80, 200, 0],
  ['beside the bubble closes nothing that is closed by a tap anywhere', 0, 4000, 0],
])('a tap %s', async (_, above, size, presses) => {
  const { onClick } = placeButton(size, size);
  // The tap falls in the middle of btnMask. A point at 200 leaves the bubble low and the middle
  // free; a point 80 under the middle starts the box 54 under it, so that it covers the tapped
  // spot. The button of 4000 fills the screen, which isMeant refuses.
  const y = above ? middle().y + above : 200;
  await game.showItemTipsManager.showItemTips(bait.id, { x: middle().x, y });
  await tap(seen('btnMask'));
  expect([game.showItemTipsManager.UIDescribe!.node.active, onClick.mock.calls.length]).toEqual([false, presses]);
});

// The first button reaches 50 above the middle, the second from 150 to 250 above it. A stroke of
// 200 upwards therefore begins on the first and ends on the second, and neither may count it as a
// click.
test('a stroke beside the bubble belongs to what lies where it begins', async () => {
  const start = placeButton(200, 100);
  const onMove = vi.fn();
  start.node.on('touchmove', onMove);
  const end = placeButton(200, 100, 200);
  await game.showItemTipsManager.showItemTips(bait.id, { ...middle(), y: 100 });
  await drag(seen('btnMask'), 0, 200);
  expect(onMove).toHaveBeenCalled();
  expect([start.onClick.mock.calls.length, end.onClick.mock.calls.length]).toEqual([0, 0]);
});

test('a second tap on what has shown the bubble hides it', async () => {
  const { node } = placeButton(200, 200);
  const manager = game.showItemTipsManager;
  // Shown once and hidden, so that UIDescribe exists before the button asks for it.
  await manager.showItemTips(bait.id, middle());
  manager.hideItemTips();
  const describe = () => manager.showItemTips(bait.id, { ...middle(), y: 200 });
  UITools.AddButtonEvent(node.getComponent(Button)!, describe, node, false);
  await tap(node);
  expect(manager.UIDescribe!.node.active).toBe(true);
  await pass(400);
  // The button is now what the bubble explains, so isMeant keeps the tap from it. Passed on, the
  // tap would call describe again and bring the bubble back.
  await tap(seen('btnMask'));
  expect(manager.UIDescribe!.node.active).toBe(false);
});
