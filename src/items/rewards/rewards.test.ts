import { beforeEach, expect, test, vi } from 'vitest';
import { takeErrors } from '../../../tests/errors';
import { items, openItemScreen } from '../../../tests/itemScreen';
import { pass, tap, textOf } from '../../../tests/player';
import { seen } from '../../../tests/screen';
import { Defer, Label, Node, stage } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDActivityWheelItemConfig, GDAward } from '../../generated/records';
import { EMItemType, EMValueItemId as Id } from '../enums';
import { ItemIconInfoExOnly } from '../icons/ItemIconInfoExOnly';
import { TokenGoal } from './TokenGoal';
import { UIShowGetItem2Data } from './UIShowGetItem2Data';
import { UIShowGetItems2 } from './UIShowGetItems2';

const { bait, dust, gem, helmet, title, pet } = items;
let game: GameApplication;

beforeEach(async () => {
  ({ game } = await openItemScreen());
});

type Won = [templateId: number, count: number, itemId?: string];

const awards = (...won: Won[]) =>
  new Map(
    won.map(([templateId, count, itemId = ''], key) => [
      key,
      Object.assign(new GDAward(), { templateId, count, itemId }),
    ]),
  );

const panels = () => game.guiManager.getPanels();
/** What the top-most panel lists. */
async function listed() {
  await vi.waitFor(() => expect(panels()).toHaveLength(1));
  return ['objItemParent', 'objXiaoYu4ItemParent'].flatMap((name) =>
    panels()[0]
      .node.findByName(name)!
      .children.filter((row) => row.active)
      .map((row) => row.getComponentsInChildren(Label).filter(({ node }) => node.activeInHierarchy))
      .map((labels) => labels.map(({ string }) => string).join(' ')),
  );
}

test('awards of one item count as one, currencies fly elsewhere, and gems come last', async () => {
  const won = awards([gem.id, 1], [bait.id, 2], [Id.Gold, 9], [dust.id, 9], [Id.Diamond, 4], [gem.id, 1], [bait.id, 3]);
  game.showRewardManager.showUIShowGetItems(won);
  expect(await listed()).toEqual(['x5 鱼饵', 'x4 钻石', 'x1 宝石', 'x1 宝石']);
  expect(won.get(1)!.count).toBe(2);
});

test('currencies that are the reward are listed, the piece that waits in the box never', async () => {
  Object.assign(game.playerManager, { tempEquipId: 'new' });
  game.showRewardManager.showUIShowGetItems(awards([helmet.id, 1, 'new'], [Id.Exp, 3]));
  await pass(100);
  expect(panels()).toHaveLength(0);
  game.showRewardManager.showUIShowGetItems(awards([helmet.id, 1, 'new'], [Id.Exp, 3], [dust.id, 2]), true);
  expect(await listed()).toEqual(['x3 经验', 'x2 粉尘']);
});

test('features present their own rewards after the others, one after the other, also when a show fails', async () => {
  const seenBy: [string, number][] = [];
  const titles = { closed: new Defer() };
  const failure = new Error('no layout');
  const present = (name: string, show: () => Promise<typeof titles | null>) => (won: GDAward) => {
    seenBy.push([name, won.templateId]);
    return show();
  };
  const manager = game.showRewardManager;
  manager.addShow({ type: EMItemType.Pet, present: present('pets', async () => null) });
  manager.addShow({ type: EMItemType.Gem, present: present('gems', () => Promise.reject(failure)) });
  manager.addShow({ type: EMItemType.Equip, subtype: 16, present: present('titles', async () => titles) });

  manager.showUIShowGetItems(awards([pet.id, 1], [title.id, 1], [gem.id, 1], [gem.id, 1], [helmet.id, 1]));
  expect(await listed()).toEqual(['x1 头盔']);
  await tap(seen('btnClosed'));
  expect(seenBy).toEqual([['titles', title.id]]);
  titles.closed.resolve();
  await pass(0);
  expect(seenBy.slice(1)).toEqual([
    ['gems', gem.id],
    ['gems', gem.id],
    ['pets', pet.id],
  ]);
  expect(takeErrors()).toEqual([failure, failure]);

  manager.showUIShowGetItemsNoHeBing(awards([pet.id, 1], [pet.id, 1], [Id.SpringPlantValItemId, 5]));
  expect(await listed()).toEqual(['x1 宠物', 'x1 宠物']);
});

test('what was won meanwhile waits its turn, and whoever shows the prizes of a draw learns when these have been seen', async () => {
  const [award] = awards([bait.id, 2]).values();
  const onSeen = vi.fn();
  game.showRewardManager.showDraw([new UIShowGetItem2Data(game, null, award)]).then(onSeen);
  await listed();
  game.showRewardManager.showUIShowGetItems(awards([helmet.id, 1]));
  await pass(100);
  expect([panels().length, onSeen.mock.calls.length]).toEqual([1, 0]);
  panels()[0].onBtnClosedClick();
  await pass(100);
  expect([await listed(), onSeen.mock.calls.length]).toEqual([['x1 头盔'], 1]);
});

test('nobody sees what a player has won who has left', async () => {
  const { rootModel, showRewardManager } = game;
  const seenAll = Promise.all([bait, helmet].map(({ id }) => showRewardManager.showUIShowGetItems(awards([id, 1]))));
  await listed();
  Object.assign(rootModel, { player: null });
  game.guiManager.closeAllPanel();
  await seenAll;
  expect(panels()).toEqual([]);
});

test('one tap ends the celebration, wherever it falls, and so do ten seconds', async () => {
  const closed = vi.fn();
  game.showRewardManager.closedUIShowGetItemsPanelFunc = closed;
  game.showRewardManager.showUIShowGetItems(awards([bait.id, 1], [pet.id, 1], [title.id, 1], [helmet.id, 1]));
  await listed();
  await pass(3000);
  expect(textOf(seen('labTime'))).toBe('7秒后自动关闭');
  stage.touches.start(1, stage.visibleSize.width / 2, stage.visibleSize.height / 2);
  stage.touches.end(1, stage.visibleSize.width / 2, stage.visibleSize.height / 2);
  expect([panels().length, closed.mock.calls.length]).toEqual([0, 1]);

  game.showRewardManager.showUIShowGetItemIconExs([new ItemIconInfoExOnly(0, 'icon_gold', 'icon_quality_05', '木桶')]);
  expect(await listed()).toEqual([' 木桶']);
  await pass(9900);
  expect(panels()).toHaveLength(1);
  await pass(200);
  expect([panels().length, closed.mock.calls.length]).toEqual([0, 2]);
});

test.each([
  [0, 362],
  [4, 362],
  [5, 390],
  [12, 580],
  [20, 960],
  [100, 884],
])('%i prizes stand on a ground %i high', async (count, height) => {
  const [award] = awards([bait.id, 2]).values();
  const named = Object.assign(new GDActivityWheelItemConfig(), { name: '大奖' });
  const list = Array.from({ length: count }, (_, index) => new UIShowGetItem2Data(game, index ? null : named, award));
  await game.guiManager.pushPanel(UIShowGetItems2, { list });
  expect((await listed()).slice(0, 2)).toEqual(['x2 大奖', 'x2 鱼饵'].slice(0, count));
  expect(seen('bg').height).toBe(height);
});

const tokens = () =>
  seen('objEffectContainer').children.map((node) => node.findByName('lab')!.getComponent(Label)!.string);

test.each<[string, (game: GameApplication) => void, string]>([
  ['few', ({ propInit }) => propInit.showOneReward(0, 0, Id.Gold, 3), '+1 +1 +1'],
  ['many', ({ propInit }) => propInit.showOneReward(0, 0, Id.MythicTicket, 12), '+3 +3 +2 +2 +2'],
  ['none', ({ propInit }) => propInit.showOneReward(0, 0, Id.Gold, 0), ''],
  [
    'currencies',
    ({ propInit }) => propInit.showReward(0, 0, awards([Id.Diamond, 1], [dust.id, 1], [bait.id, 1])),
    '+1',
  ],
  ['all', ({ propInit }) => propInit.showTurntableReward(0, 0, awards([Id.Diamond, 1], [bait.id, 1])), '+1 +1'],
  ['no boss', ({ propInit }) => propInit.showBossReward(0, 0, null), ''],
])('tokens: %s', async (_, win, expected) => {
  win(game);
  await pass(50);
  expect(tokens().join(' ')).toBe(expected);
});

test('tokens fly to the counter of their item, and go', async () => {
  const counter = stage.root.addChild(new Node('counter'));
  counter.addComponent(TokenGoal).itemId = Id.Gold;
  counter.setPosition(200, 500);
  const take = vi.spyOn(TokenGoal.prototype, 'take');
  game.propInit.showTurntableReward(100, 100, awards([Id.Gold, 2], [Id.Pearl, 1]));
  await pass(2000);
  expect(tokens()).toEqual([]);
  expect(take).toHaveBeenCalledTimes(2);
  expect(counter.scaleX).toBe(1);
});
