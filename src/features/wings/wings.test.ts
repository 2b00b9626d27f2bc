import { expect, test } from 'vitest';
import { addressOf } from '../../../server';
import { Part } from '../../../tests/Part';
import { type Game, play } from '../../../tests/play';
import {
  EMEquipSlot,
  type GDBattleTargetEquip,
  GDMonthCardsInfo,
  GDPlayer,
  GDPlayerEquips,
} from '../../generated/records';
import { EMPropertyType, EMValueItemId as Value } from '../../items/enums';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { battleTargetOf } from '../arena/battleTarget.server';
import { UIWingInlayCrystal } from './crystals/sockets/UIWingInlayCrystal';
import { UIWingEnergize } from './energizing/UIWingEnergize';
import { UIWingAdvance } from './growing/UIWingAdvance';
import { UIWingLevelUp } from './growing/UIWingLevelUp';
import { UIWingChanged } from './loft/UIWingChanged';
import { UIWingTips } from './tips/UIWingTips';
import { energizeChance, godTicketsFor } from './wingRules';
import { wingId } from './wings.data';

/** Wings are unlocked, and crystals. */
const mainTasks = 99;
/** The wing's place among the slots of the main screen. */
const SLOT = 14;
/** The luck of a step: an ordinary one, or one that brings three times as much. */
const USUAL = 0.9;
const LUCKY = 0;

const heldOf = (game: Game, item: Value) => game.app.rootModel.getItemCount(item);
const wornOf = (game: Game) => game.app.rootModel.getWearEquip(EMEquipSlot.Wing)?.templateId;

test('the first wing comes worn, and leads to all that can be done with it', async () => {
  const wears = Object.fromEntries(Array.from({ length: 12 }, (_, slot) => [slot + 1, 1]));
  const game = await play({ mainTasks: 20, wildBosses: 1, wears });
  const { rootModel, tesselManager } = game.app;
  expect(wornOf(game)).toBe(undefined);
  await tesselManager.getEntity(rootModel.player!.mainTaskInfo)!.requestGetAward();
  await game.pass(100);
  await game.tap('equips', SLOT);
  expect([game.text('labName'), game.text('labLevel')]).toEqual(['雏鸟之翼', 'Lv.1']);
  expect([game.isVisible('btnInlay'), game.isVisible('btnLevelUpRed')]).toEqual([false, true]);
  await game.tap('btnInlayGray');
  expect([game.tips.at(-1), game.isOpen(UIWingTips)]).toEqual(['完成前置任务,开启翅膀水晶', true]);
  await game.tap('btnLevelUp');
  expect([game.isOpen(UIWingTips), game.isOpen(UIWingLevelUp)]).toEqual([false, true]);
});

test('feathers bring experience and levels, one by one or in a run, until the next stage', async () => {
  const items = { wingTicket: 14, gold: 100_000, wingGoldenTicket: 4 };
  const game = await play({ mainTasks, items, counters: { wingStageLevel: 3, wingExp: 8 } });
  const { random } = game.server;
  await game.open(UIWingLevelUp);
  const exp = () => game.text('labSlider');
  const stage = () => [game.text('labLevel'), game.text('labLevel2')];
  expect([...stage(), exp()]).toEqual(['0阶3级', '再升2级可进阶并提升属性', '8/10']);
  random.script(USUAL);
  await game.tap('btnLevelUp');
  expect([exp(), heldOf(game, Value.WingTicket)]).toEqual(['9/10', 13]);

  // What is left over counts for the next level. Until its light has gone, nothing more can be done.
  random.script(LUCKY);
  await game.tap('btnLevelUp');
  await game.tap('btnLevelUp');
  expect([exp(), heldOf(game, Value.WingTicket)]).toEqual(['9/10', 12]);
  await game.until(() => exp() === '2/10');
  expect(stage()[0]).toBe('0阶4级');

  // A run ends where the stage does.
  random.script(...Array(8).fill(USUAL));
  await game.tap('btnContinuous');
  expect([game.isVisible('objCancel'), game.isVisible('obj_continuousGetAward')]).toEqual([true, false]);
  await game.tap('btnLevelUp');
  expect(game.isVisible('obj_continuousGetAward')).toBe(true);
  await game.until(() => game.isVisible('btnJinjie'));
  expect([stage()[1], heldOf(game, Value.WingTicket)]).toEqual(['羽翼已丰，可以进阶了', 4]);

  await game.tap('btnStageAdd');
  expect(game.rows('defaulPros')[0].text('lab_nextlevel_pro')).toBe('+263');
  await game.tap('btnClsoed');
  await game.tap('btnJinjie');
  game.server.trouble('UpgradeWingStage', { late: 500 });
  await game.tap('btnWingJinJie');
  await game.tap('btnWingJinJie');
  await game.until(() => !game.isOpen(UIWingAdvance));
  expect([stage()[0], heldOf(game, Value.WingGoldenTicket)]).toEqual(['1阶0级', 1]);
  expect(game.app.rootModel.getWearEquip(EMEquipSlot.Wing)!.equipInfo!.properties.get(2)!.value).toBe(263);
});

test('the month card makes no step of a run slower', async () => {
  const game = await play({ mainTasks, items: { wingTicket: 30, gold: 900_000 } });
  game.server.change(() => {
    game.server.players[0].get(GDMonthCardsInfo).monthCardEndAt = game.server.clock.now() + 86_400_000;
  });
  await game.open(UIWingLevelUp);
  game.server.random.script(...Array(9).fill(USUAL));
  await game.tap('btnContinuous');
  await game.tap('btnLevelUp');
  await game.pass(1000);
  expect([heldOf(game, Value.WingTicket), game.text('labSlider')]).toEqual([26, '6/10']);
});

test('who ticks the box while a step is under way lets a run begin with it', async () => {
  const game = await play({ mainTasks, items: { wingTicket: 3, gold: 100_000 } });
  await game.open(UIWingLevelUp);
  game.server.trouble('UpgradeWingStageLevel', { late: 800 });
  await game.tap('btnLevelUp');
  await game.tap('btnContinuous');
  await game.pass(4000);
  expect(heldOf(game, Value.WingTicket)).toBe(0);
});

test('a run ends when feathers run out, when it is stopped, and when a step fails', async () => {
  const game = await play({ mainTasks, items: { wingTicket: 5, gold: 100_000 } });
  const player = game.app.rootModel.player!;
  await game.open(UIWingLevelUp);
  game.server.random.script(...Array(5).fill(USUAL));
  await game.tap('btnContinuous');
  await game.tap('btnLevelUp');
  await game.tap('obj_continuousGetAward');
  expect(game.tips).toEqual(['连续提升结束']);
  await game.pass(2000);
  expect(heldOf(game, Value.WingTicket)).toBe(3);

  const answer = player.requestUpgradeWingStageLevel;
  player.requestUpgradeWingStageLevel = async () => ({ gotExp: 0, index: 0 }) as Awaited<ReturnType<typeof answer>>;
  await game.tap('btnContinuous');
  await game.tap('btnLevelUp');
  player.requestUpgradeWingStageLevel = answer;
  expect(game.isOpen(UIConfirm)).toBe(true);
  await game.tap('确定');
  await game.pass(2000);
  expect([heldOf(game, Value.WingTicket), game.isVisible('objCancel')]).toEqual([3, true]);

  await game.tap('btnLevelUp');
  await game.until(() => !game.isVisible('objCancel'));
  expect([heldOf(game, Value.WingTicket), game.text('labSlider'), game.tips.at(-1)]).toEqual([
    0,
    '5/10',
    '羽翼之羽不足',
  ]);
});

test('a step and a stage whose answers are lost count, once', async () => {
  const items = { wingTicket: 5, gold: 100_000, wingGoldenTicket: 10 };
  const game = await play({ mainTasks, items, counters: { wingStageLevel: 4, wingExp: 9 } });
  await game.open(UIWingLevelUp);
  const lose = async (request: 'UpgradeWingStageLevel' | 'UpgradeWingStage', button: string) => {
    game.server.trouble(request, 'lost');
    await game.tap(button);
    game.server.disconnect();
    await game.pass(15_000, 50);
    game.takeComplaints();
  };
  game.server.random.script(USUAL);
  await lose('UpgradeWingStageLevel', 'btnLevelUp');
  expect([game.text('labLevel'), game.isVisible('btnLevelUp')]).toEqual(['0阶5级', false]);
  await game.tap('btnJinjie');
  await lose('UpgradeWingStage', 'btnWingJinJie');
  expect([game.isOpen(UIWingAdvance), game.text('labLevel')]).toEqual([false, '1阶0级']);
  expect(heldOf(game, Value.WingGoldenTicket)).toBe(7);
});

test.each([
  [0, 100, 10],
  [8, 99.1, 10],
  [9, 87.02, 15],
  [10, 100, 15],
  [26, 39.93, 20],
])('at power level %i an attempt succeeds in %f of 100 cases and takes %i god tickets', (level, chance, tickets) => {
  expect([energizeChance(level, [2.2, 2]), godTicketsFor(level, 60)]).toEqual([chance, tickets]);
  expect(godTicketsFor(level, 5)).toBe(5);
});

test('attributes get power one at a time or all in turn, as far as the tickets go', async () => {
  const items = { wingGodTicket: 75, gold: 100_000 };
  const game = await play({ mainTasks, items, wings: { powers: [0, 2, 9, 1] } });
  await game.open(UIWingEnergize);
  const orbs = game
    .panel(UIWingEnergize)
    .UIWingEnergizeItemList.slice(0, 4)
    .map(({ node }) => new Part(node));
  const levels = () => orbs.map((orb) => orb.text('labLevel').slice(3)).join();
  const chosen = () => orbs.findIndex((orb) => orb.isVisible('objSelect'));
  expect([levels(), chosen(), game.text('lab_energizeSucceed')]).toEqual(['0,2,9,1', 2, '成功率：87.02%']);

  // It fails, and costs all the same.
  game.server.random.script(0.9);
  await game.tap('btnEnergize');
  await game.until(() => !game.isVisible('maskNoCanClick'));
  expect([levels(), heldOf(game, Value.WingGodTicket)]).toEqual(['0,2,9,1', 60]);

  // From the chosen one on, each once; what an attempt costs is what that attribute's does.
  game.server.random.script(0, 0, 0, 0);
  await game.tap('btnAllEnergize');
  await game.until(() => !game.isVisible('maskNoCanClick'));
  expect([levels(), chosen(), heldOf(game, Value.WingGodTicket)]).toEqual(['1,3,10,2', 2, 15]);

  // The next one's price can't be paid any more; the one before it could.
  await orbs[3].tap();
  game.server.random.script(0, 0);
  await game.tap('btnAllEnergize');
  await game.until(() => !game.isVisible('maskNoCanClick'));
  expect([levels(), chosen(), game.tips.at(-1)]).toEqual(['1,3,10,3', 0, '神圣之羽不足']);
});

test('a stopped run ends with the attempt that is under way', async () => {
  const game = await play({ mainTasks, items: { wingGodTicket: 100, gold: 100_000 } });
  await game.open(UIWingEnergize);
  game.server.random.script(0, 0);
  await game.tap('btnAllEnergize');
  await game.tap('btnContinuousGetAward');
  await game.pass(5000);
  expect([heldOf(game, Value.WingGodTicket), game.isVisible('maskNoCanClick')]).toEqual([90, false]);
});

test('a run gives power to all attributes that the tables name, also where the panel has no place for one', async () => {
  const game = await play({ mainTasks, items: { wingGodTicket: 300, gold: 900_000 }, wings: { powers: [0] } });
  const { Hp, Atk, Def, Speed, Crit, Dodge, Combo } = EMPropertyType;
  for (const { SettingConfig } of [game.app.staticConfig, game.server.config])
    Object.assign(SettingConfig, { peakArenaWingsAttribute: [Hp, Atk, Def, Speed, Crit, Dodge, Combo] });
  await game.open(UIWingEnergize);
  await game.tap('btnAllEnergize');
  await game.pass(15_000, 50);
  expect([...game.server.players[0].get(GDPlayerEquips).wingPowerLevels.values()]).toEqual(Array(7).fill(1));
});

test('another wing is bought, once, and worn; level and stage stay', async () => {
  const game = await play({ mainTasks, items: { gold: 130_000 }, counters: { wingStage: 2, wingLevel: 14 } });
  await game.open(UIWingChanged);
  const offered = () => [game.isVisible('btnChanged'), game.isVisible('btnBuyWing'), game.isVisible('labNoHaveTips')];
  expect([game.text('labName'), offered()]).toEqual(['雏鸟之翼', [true, false, false]]);
  await game.rows('UIItemsEx')[1].tap();
  expect([game.text('labName'), game.text('labLevel'), game.text('addValue')]).toEqual(['翠叶之翼', 'Lv.14', '0.3%']);
  expect([offered(), game.text('labNeed')]).toEqual([[false, true, false], '60000']);

  game.server.trouble('ShopBuy', 'lost');
  await game.tap('btnBuyWing');
  game.server.disconnect();
  await game.pass(15_000, 50);
  game.takeComplaints();
  expect([offered(), heldOf(game, Value.Gold), wornOf(game)]).toEqual([[true, false, false], 70_000, wingId(1)]);
  await game.tap('btnChanged');
  expect([game.isOpen(UIWingChanged), wornOf(game), game.tips.at(-1)]).toEqual([false, wingId(2), '更换成功']);
  expect(game.app.playerManager.getEquipLevel(EMEquipSlot.Wing)).toBe(14);
});

test("another player's wing tells its level and its large crystals, and leads to his sockets", async () => {
  const game = await play({ mainTasks });
  const [me] = game.server.players;
  game.server.change(() => {
    const other = game.server.addPlayer({ level: 60, counters: { wingLevel: 41 } }, me.serverId);
    me.get(GDPlayer).battleTargets.set(0, addressOf(battleTargetOf(other)));
  });
  await game.pass(100);
  const { playerManager, rootModel, tesselManager } = game.app;
  const gdBattleTarget = tesselManager.getEntity(rootModel.player!.battleTargets.get(0))!;
  const target = playerManager.getEquipByOtherPlayerEMEquipSlot<GDBattleTargetEquip>(EMEquipSlot.Wing, gdBattleTarget);
  await game.open(UIWingTips, { target: target!, gdBattleTarget });
  expect([game.text('labLevel'), game.isVisible('btnLevelUp')]).toEqual(['Lv.41', false]);
  expect(game.rows('boxLookOther').length).toBeGreaterThan(0);
  await game.rows('boxLookOther')[0].tap();
  expect(game.text('labdesc')).not.toBe('');
  await game.tap('btnMask');
  await game.tap('box_details');
  expect([game.isOpen(UIWingInlayCrystal), game.isVisible('btn_bag')]).toEqual([true, false]);
});
