import { expect, test, vi } from 'vitest';
import { make } from '../../../server';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { delay } from '../../app/time';
import { type Node, stage } from '../../engine';
import {
  EMEquipSlot,
  EMGemColor,
  GDGemPlan,
  GDGemSlotItem,
  GDPlayerEquips,
  GDPlayerGems,
} from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';
import { itemOf } from '../../items/items.server';
import { UIShopSecond } from '../shops/UIShopSecond';
import { GemBoard } from './panel/GemBoard';
import { UIGemPanel } from './panel/UIGemPanel';
import { gemsOf } from './shapes';
import { UIGemTips } from './UIGemTips';

const { Red, Blue, Green } = EMGemColor;
/** Gems and combining are unlocked. */
const mainTasks = 99;
/** Their slot among the equipment on the main screen. */
const SLOT = 12;

const [BRICK] = gemsOf(1).map(({ id }) => id);
const [CROSS] = gemsOf(2).map(({ id }) => id);
const [BLOCK] = gemsOf(3).map(({ id }) => id);
const [SPARK] = gemsOf(6).map(({ id }) => id);

/** How high a gem of so many rows floats above the finger. */
const LIFTS = [0, 114, 138, 162];
const PITCH = 84;

const openWorkshop = async (game: Game) => {
  await game.app.functionManager.enter(EMFunctionType.Gem);
  await game.until(() => game.isOpen(UIGemPanel));
  await game.tap('btnStartXiangQian');
};
const cellAt = (game: Game, x: number, y: number): Node =>
  game.panel(UIGemPanel).node.getComponentInChildren(GemBoard)!.topGemItems[x + 5 * y].node;
const planOf = (game: Game, index = 0) => {
  const gems = game.server.players[0].get(GDPlayerGems).gemPlans.get(index)?.gems.values() ?? [];
  return [...gems].map(({ x, y }) => [x, y]).sort(([a], [b]) => a - b);
};
/** What the worn blueprint gives, as others see it too. */
const attributesOf = (game: Game) => {
  const [player] = game.server.players;
  const worn = itemOf(player, player.get(GDPlayerEquips).equips.get(EMEquipSlot.GemSlot)!)!;
  return Object.fromEntries([...worn.equipInfo!.properties].map(([type, { value }]) => [type, value]));
};

/** Drags a gem of the bag so that the upper left corner of its shape comes over a cell, or so far beside its middle. */
async function lay(
  game: Game,
  row: number,
  [columns, rows]: readonly [number, number],
  x: number,
  y: number,
  aside = 0,
) {
  const gem = game.rows('gems')[row];
  const from = gem.node.toWorld();
  const to = cellAt(game, x, y).toWorld();
  const dx = to.x - from.x + ((columns - 1) / 2) * PITCH + aside;
  const dy = to.y - from.y - ((rows - 1) / 2) * PITCH - LIFTS[rows];
  await gem.drag(gem.node, dx, dy);
}
/** Another finger comes down on a node, and stays until it is let go, there or elsewhere. */
const hold = async (game: Game, node: Node) => {
  const from = node.toWorld();
  stage.touches.start(2, from.x, from.y);
  await game.pass(100);
  return (x = from.x, y = from.y) => {
    stage.touches.move(2, x, y);
    stage.touches.end(2, x, y);
  };
};
const moveGem = (game: Game, [x, y]: [number, number], columns: number, rows: number) =>
  game.drag(cellAt(game, x, y), columns * PITCH, -rows * PITCH);

test('the gem slot leads to the workshop, where gems are laid and become attributes', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BRICK, Red], [BLOCK, Blue]] } }); // biome-ignore format: pairs
  await game.tap('equips', SLOT);
  expect([game.isVisible('objNoHave'), game.isVisible('btnEnter')]).toEqual([true, true]);
  await game.tap('btnEnter');
  expect(game.isOpen(UIGemTips)).toBe(false);
  await game.tap('btnStartXiangQian');

  // The better gem comes first: a block of two by two, then a brick of three by two.
  await lay(game, 0, [2, 2], 0, 0);
  expect(planOf(game)).toEqual([[0, 0]]);
  await lay(game, 1, [3, 2], 2, 3);
  expect(planOf(game)).toEqual([[0, 0], [2, 3]]); // biome-ignore format: pairs
  expect(game.rows('gems').map((gem) => gem.isVisible('objMaskXiangQian'))).toEqual([true, true]);
  const lines = game.rows('tuItemBasePros');
  expect(
    lines.map((line) => line.isVisible('objAdd') && line.text('labAddValue') + line.text('labResultValue')),
  ).toEqual(['x10 = +50', 'x6 = +12', false]);
  expect(attributesOf(game)).toEqual({ [Type.Hp]: 50, [Type.Atk]: 12 });

  // Over its own old cells, then back into the bag.
  await moveGem(game, [2, 3], -1, 0);
  expect(planOf(game)).toEqual([[0, 0], [1, 3]]); // biome-ignore format: pairs
  await moveGem(game, [1, 3], 0, 5);
  expect(planOf(game)).toEqual([[0, 0]]);

  await game.tap('btnClosed');
  await game.tap('equips', SLOT);
  expect([game.text('labProName'), game.text('labProValue')]).toEqual(['生命:', '20']);
});

test('a plan that is on its way takes no gems, and both plans stay whole', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BLOCK], [BLOCK]], laid: [[0, 0, 0]] } });
  await openWorkshop(game);
  game.server.trouble('SwitchGemPlan', { late: 3000 });
  await game.tap('btnType');
  await game.rows('UIItemsEx')[1].tap('btn');
  await lay(game, 1, [2, 2], 3, 3);
  await game.pass(6000, 50);
  expect([planOf(game), planOf(game, 1)]).toEqual([[[0, 0]], []]);
  expect(game.app.playerManager.currentGemPlanIndex).toBe(1);
  await lay(game, 0, [2, 2], 3, 3);
  expect([planOf(game), planOf(game, 1)]).toEqual([[[0, 0]], [[3, 3]]]);
});

test('a gem that is held while another plan arrives comes to lie in that one, beside its own', async () => {
  const game = await play({
    mainTasks,
    gems: { owned: [[BLOCK, Red], [BLOCK, Blue], [BLOCK, Blue]], laid: [[0, 0, 0]] }, // biome-ignore format: pairs
  });
  const [, itemId] = game.app.gemstoneManager.getGemsList().map(({ id }) => id);
  game.server.change(() => {
    const gems = new Map([[itemId, make(GDGemSlotItem, { x: 3, y: 0, itemId })]]);
    game.server.players[0].get(GDPlayerGems).gemPlans.set(1, make(GDGemPlan, { gems }));
  });
  await openWorkshop(game);
  const player = game.app.rootModel.player!;
  const change = player.requestSwitchGemPlan.bind(player);
  vi.spyOn(player, 'requestSwitchGemPlan').mockImplementationOnce(async (index) => {
    await delay(300);
    return change(index);
  });
  await game.tap('btnType');
  await game.rows('UIItemsEx')[1].tap('btn');
  const drop = await hold(game, game.rows('gems')[2].node);
  await game.pass(600);
  const { x, y } = cellAt(game, 0, 3).toWorld();
  drop(x + PITCH / 2, y - PITCH / 2 - LIFTS[2]);
  await game.pass(300);
  expect([planOf(game, 0), planOf(game, 1)]).toEqual([[[0, 0]], [[0, 3], [3, 0]]]); // biome-ignore format: pairs
});

test('a change whose answer is lost counts all the same', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BLOCK]] } });
  await openWorkshop(game);
  game.server.trouble('SaveGems', 'lost');
  await lay(game, 0, [2, 2], 0, 0);
  game.server.disconnect();
  await game.pass(15_000, 50);
  game.takeComplaints();
  // The server had it all the same.
  expect([planOf(game), game.rows('gems')[0].isVisible('objMaskXiangQian')]).toEqual([[[0, 0]], true]);
});

test('what a player lays as the line breaks, or moves on a slow one, lies where he has left it', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BLOCK]], laid: [[0, 0, 0]] } });
  await openWorkshop(game);
  const letGo = await hold(game, cellAt(game, 0, 0));
  game.server.disconnect();
  const { x, y } = cellAt(game, 2, 2).toWorld();
  letGo(x, y);
  await game.pass(15_000, 50);
  game.takeComplaints();
  expect(planOf(game)).toEqual([[2, 2]]);

  game.server.trouble('SaveGems', { late: 2000 });
  await moveGem(game, [2, 2], -2, 0);
  await moveGem(game, [0, 2], 1, 0);
  await moveGem(game, [1, 2], -1, 0);
  await game.pass(5000, 50);
  expect(planOf(game)).toEqual([[0, 2]]);
});

test('whatever gem follows the tutorial’s hand comes to lie on the board', async () => {
  const gems = [BRICK, CROSS, BLOCK, SPARK];
  const game = await play({ mainTasks, gems: { owned: gems.map((id): [number] => [id]) } });
  await openWorkshop(game);
  const follow = async (row: number) => {
    const gem = game.rows('gems')[row];
    const from = gem.node.toWorld();
    const to = game.panel(UIGemPanel).node.findByName('landing')!.toWorld();
    await gem.drag(gem.node, to.x - from.x, to.y - from.y);
  };
  for (const plan of gems.keys()) {
    await game.app.rootModel.player!.requestSwitchGemPlan(plan);
    await follow(plan);
    expect([plan, planOf(game, plan).length]).toEqual([plan, 1]);
  }
});

test.each([
  ['near the middle of a cell', SPARK, [1, 1], 0, -48, true],
  ['too far from any', SPARK, [1, 1], 0, -52, false],
  ['with a cell beyond the edge', BLOCK, [2, 2], 4, 0, false],
  ['where another one lies', BLOCK, [2, 2], 1, 0, false],
] as const)('a gem that is dropped %s: where it comes to lie', async (_, id, size, x, aside, lands) => {
  const game = await play({ mainTasks, gems: { owned: [[id], [BLOCK]], laid: [[1, 2, 0]] } });
  await openWorkshop(game);
  const row = game.rows('gems').findIndex((gem) => !gem.isVisible('objMaskXiangQian'));
  await lay(game, row, size, x, 0, aside);
  expect([planOf(game).length, game.tips]).toEqual([lands ? 2 : 1, []]);
});

test('a gem of the board that is dropped on another one stays where it lay', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BLOCK], [BLOCK]], laid: [[0, 0, 0], [1, 3, 0]] } }); // biome-ignore format: pairs
  await openWorkshop(game);
  await moveGem(game, [0, 0], 2, 0);
  expect(planOf(game)).toEqual([[0, 0], [3, 0]]); // biome-ignore format: pairs
});

test('a change on its way to the server stays in its plan, also when the workshop is closed meanwhile', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BLOCK, Red], [BLOCK, Blue], [BLOCK, Blue]] } }); // biome-ignore format: pairs
  await openWorkshop(game);
  const player = game.app.rootModel.player!;
  const save = player.requestSaveGems.bind(player);
  vi.spyOn(player, 'requestSaveGems').mockImplementation(async (x, y) => {
    await delay(1500);
    return save(x, y);
  });
  await lay(game, 0, [2, 2], 0, 0);
  await game.tap('btnClosed');
  await openWorkshop(game);
  await lay(game, 1, [2, 2], 3, 3);
  await game.tap('btnType');
  await game.rows('UIItemsEx')[1].tap('btn');
  await lay(game, 2, [2, 2], 0, 3);
  await game.pass(4000, 50);
  await lay(game, 2, [2, 2], 3, 0);
  await game.pass(2000, 50);
  expect([planOf(game), planOf(game, 1)]).toEqual([[[0, 0], [3, 3]], [[3, 0]]]); // biome-ignore format: pairs
});

test('a gem that is held while the workshop closes goes back, and the plan stays whole', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BLOCK, Red], [BLOCK, Blue]], laid: [[0, 0, 0]] } }); // biome-ignore format: pairs
  await openWorkshop(game);
  await hold(game, game.rows('gems')[1].node);
  await game.tap('btnClosed');
  await openWorkshop(game);
  await lay(game, 1, [2, 2], 3, 3);
  expect(planOf(game)).toEqual([[0, 0], [3, 3]]); // biome-ignore format: pairs
});

test('a gem that is held while the tab changes stays where it lay', async () => {
  const game = await play({ mainTasks, gems: { owned: [[BLOCK]], laid: [[0, 0, 0]] } });
  await openWorkshop(game);
  const { x, y } = cellAt(game, 2, 2).toWorld();
  await hold(game, cellAt(game, 0, 0));
  await game.tap('btnBackHome');
  await game.tap('btnGemHecheng');
  stage.touches.end(2, x, y);
  await game.pass(100);
  expect(planOf(game)).toEqual([[0, 0]]);
});

test('who leaves while his gems melt keeps them', async () => {
  const game = await play({ mainTasks, gems: { owned: [[CROSS], [CROSS], [CROSS]] } });
  await game.app.functionManager.enter(EMFunctionType.Gem);
  await game.tap('btnGemHecheng');
  for (const row of [0, 1, 2]) await game.rows('gems')[row].tap();
  await game.tap('btnHeCheng');
  game.app.guiManager.closePanel(game.panel(UIGemPanel));
  await game.pass(2000);
  expect(game.app.gemstoneManager.getGemsList()).toHaveLength(3);
});

test('three gems of one quality may become a better one', async () => {
  const owned: [number][] = [[CROSS], [CROSS], [CROSS], [CROSS], [BLOCK], [SPARK]];
  const game = await play({ mainTasks, gems: { owned } });
  const { random } = game.server;
  await game.app.functionManager.enter(EMFunctionType.Gem);
  await game.tap('btnGemHecheng');
  const gems = () => game.rows('gems');
  await gems()[0].tap();
  expect(game.tips.at(-1)).toBe('宝石已到达最高等级');
  await gems()[2].tap();
  await gems()[1].tap();
  expect(game.tips.at(-1)).toBe('请放入品质相同的宝石');
  await gems()[3].tap();
  expect([game.isVisible('btnHeCheng'), game.isVisible('hechengGailv')]).toEqual([false, false]);
  await gems()[4].tap();
  expect([game.text('hechengGailv'), gems()[4].isVisible('objMaskUsed')]).toEqual(['高级：90%', true]);

  const combine = async () => {
    await game.tap('btnHeCheng');
    await game.until(() => !game.isVisible('maskNoCanClick'));
  };
  random.script(0.95, 0);
  await combine();
  expect([gems().length, game.isVisible('btnHeCheng')]).toEqual([5, false]);
  for (const row of [2, 3, 4]) await gems()[row].tap();
  random.script(0.5);
  // What another finger holds melts all the same.
  const letGo = await hold(game, game.panel(UIGemPanel).objHC.topItems[0].node);
  await game.tap('btnHeCheng');
  letGo();
  await game.until(() => !game.isVisible('maskNoCanClick'));
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  expect(gems().map((gem) => gem.text('labpin'))).toEqual(['6', '3', '3']);
});

test('another blueprint counts other gems; the shop stops at the limit', async () => {
  const game = await play({
    mainTasks,
    items: { gold: 20_000, diamond: 1000 },
    gems: { owned: [[BRICK, Green], [SPARK, Red]], laid: [[0, 0, 0], [1, 4, 4]] }, // biome-ignore format: pairs
  });
  const { staticConfig } = game.app;
  expect(attributesOf(game)).toEqual({ [Type.Hp]: 35, [Type.Atk]: 2 });
  await game.app.functionManager.enter(EMFunctionType.Gem);
  await game.tap('btnBuyTuzhi');
  expect(game.isVisible('objNoItem')).toBe(true);
  await game.rows('UIItemsEx2')[0].tap();
  expect(game.text('labTitle')).toBe('仅高级,特级,工匠级,大师级宝石生效');
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  expect([game.isVisible('objBuySucc'), game.isVisible('btnBuy')]).toEqual([true, false]);
  await game.tap('btnClosed');

  await game.tap('btnStartXiangQian');
  await game.tap('btnChangeTuzhi');
  await game.rows('blueprints')[1].tap();
  await game.tap('btnChange');
  expect(game.text('labTuZhiName')).toBe('图纸：匠师图纸');
  expect(attributesOf(game)).toEqual({ [Type.Atk]: 14 });
  const stones = game
    .panel(UIGemPanel)
    .node.getComponentInChildren(GemBoard)!
    .topGemItems.map(({ stone }) => stone);
  expect([stones[0].color, stones[24].color]).toEqual(['#7a7a7a', '#ffffff']);

  Object.assign(staticConfig.SettingConfig, { gemMax: 3 });
  await game.tap('btnBackHome');
  await game.tap('btnGemBuy');
  await game.rows('buyGemUIItemsEx')[0].tap();
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  expect([game.isOpen(UIShopSecond), game.rows('gems')]).toEqual([true, expect.objectContaining({ length: 3 })]);
  await game.tap('btnBuy');
  expect(game.tips.at(-1)).toBe('可携带宝石数量已达上限');
});

test('the first chapter brings a blueprint, worn at once, and a dozen gems', async () => {
  const game = await play({ mainTasks, chapters: 1 });
  await game.tap('equips', SLOT);
  expect([game.tips.at(-1), game.isOpen(UIGemTips)]).toEqual(['通关冒险第1章后开启宝石槽', false]);
  await game.app.rootModel.player!.requestGetChapterReward(1);
  expect(game.app.gemstoneManager.getGemsList()).toHaveLength(12);
  await game.tap('equips', SLOT);
  expect(game.isOpen(UIGemTips)).toBe(true);
});
