import { afterEach, expect, test, vi } from 'vitest';
import { make } from '../../../../server/rules';
import { type Game, play } from '../../../../tests/play';
import { Node, type Point, stage } from '../../../engine';
import {
  EMBattleTeamSide,
  GDBattleAction,
  GDBattleActionBuffAttach,
  GDBattleActionDamageHeal,
  GDBattleCharacter,
  GDPlayer,
} from '../../../generated/records';
import { PetId } from '../../pets/PetId';
import { UIPlayerInfo } from '../../profile/UIPlayerInfo';
import { BattleBuff } from '../battles.data';
import { EMBattleType } from '../EMBattleType';
import { BattleDataCharacter } from './BattleDataCharacter';
import { FirstKindFighter } from './FirstKindFighter';
import { LineUpFigure } from './LineUpFigure';
import { SecondKindFighter } from './SecondKindFighter';

const { Left, Right } = EMBattleTeamSide;
const MONSTER = { isMonster: true, monsterTemplateId: 10 };

const field = () => stage.root.find('field') ?? stage.root.addChild(new Node('field'));
afterEach(() => field().destroy());

async function fighter<F extends FirstKindFighter | SecondKindFighter>(
  game: Game,
  kind: (new () => F) & { prefabUrl: string },
  character: Partial<GDBattleCharacter>,
  place: Point,
  side: EMBattleTeamSide,
) {
  const figure = await game.app.itemIconTemplateManager.addView(kind, kind.prefabUrl, field());
  await figure.setData(game.app, EMBattleType.Map, make(GDBattleCharacter, { hpMax: 100, ...character }));
  figure.setNodePosition(place, side);
  return figure;
}

const attach = (buffId: string, buffTemplateId: BattleBuff, rounds: number) =>
  make(GDBattleActionBuffAttach, { buffId, buffTemplateId, rounds });

/** Whether it has happened by then. */
function settled(promise: Promise<unknown>) {
  const state = { done: false };
  promise.then(() => {
    state.done = true;
  });
  return state;
}

test('a fighter stands on its side and shows its hit points', async () => {
  const game = await play();
  const left = await fighter(game, SecondKindFighter, {}, { x: -128, y: 135 }, Left);
  const right = await fighter(game, SecondKindFighter, MONSTER, { x: 128, y: 135 }, Right);
  expect([left.battlePos, right.battlePos]).toEqual([
    { x: -8, y: 135 },
    { x: 8, y: 135 },
  ]);
  expect([left.node.scaleX, right.node.scaleX]).toEqual([-1, 1]);
  const full = right.hpGreen.width;
  const shown = [250, 50, -5].map((hp) => {
    right.hp = hp;
    return [right.hp, right.hpGreen.width / full];
  });
  expect(shown).toEqual([
    [100, 1],
    [50, 0.5],
    [0, 0],
  ]);
  const nobody = await fighter(game, SecondKindFighter, { hpMax: 0 }, { x: 0, y: 0 }, Left);
  expect(nobody.hpGreen.width).toBe(0);
});

test('a blow lands at its beat, a shot when it arrives, and both when there is nothing to play', async () => {
  const game = await play();
  const hero = await fighter(game, SecondKindFighter, {}, { x: -128, y: -65 }, Left);
  const pet = await fighter(
    game,
    SecondKindFighter,
    { isPet: true, petTemplateId: PetId.NightOwl },
    { x: -128, y: -265 },
    Left,
  );
  const foe = await fighter(game, SecondKindFighter, MONSTER, { x: 128, y: -65 }, Right);
  const record = make(GDBattleActionDamageHeal, { newHp: 50, damageValue: 50 });

  const moved = settled(pet.newStarMovePos(foe.battlePos));
  await game.pass(100);
  expect([moved.done, pet.node.x]).toEqual([true, -128]);

  const blow = settled(hero.newAttack(record, foe, false, false));
  const shot = settled(pet.newAttack(record, foe, false, false));
  await game.pass(330);
  expect([blow.done, shot.done]).toEqual([true, false]);
  await game.pass(300);
  expect(shot.done).toBe(true);

  foe.box_player.skeleton!.setData(null);
  const mute = settled(foe.newAttack(record, hero, false, false));
  const other = await fighter(game, FirstKindFighter, MONSTER, { x: 128, y: 135 }, Right);
  other.box_player.skeleton!.setData(null);
  const [land, reset] = [vi.fn(), vi.fn()];
  other._attack(hero.battlePos, make(GDBattleAction, { damage: 5 }), land, reset);
  await game.pass(200);
  expect([mute.done, land.mock.calls.length, reset.mock.calls.length]).toEqual([true, 1, 1]);
});

test('buffs of a kind share an icon, run out by rounds, and end with their pose', async () => {
  const game = await play();
  const figure = await fighter(game, SecondKindFighter, MONSTER, { x: 128, y: 0 }, Right);
  const icons = () => figure.box_buffIcon.children.filter(({ active }) => active).length;

  figure.buffs.attach(attach('a', BattleBuff.Burn, 1));
  figure.buffs.attach(attach('b', BattleBuff.Burn, 0));
  figure.buffs.attach(attach('c', 999 as BattleBuff, 1));
  await game.pass(200);
  expect([icons(), figure.box_buffIcon.children.length]).toEqual([1, 2]);
  figure.buffs.attach(attach('b', BattleBuff.Burn, 0));
  await game.pass(200);
  expect([icons(), figure.box_buffIcon.children.length, figure.box_buff.children.length]).toEqual([1, 2, 2]);

  figure.buffs.countRound();
  await game.pass(800);
  expect([icons(), figure.box_buffIcon.children.length]).toEqual([1, 1]);
  figure.buffs.detach('b');
  figure.buffs.detach('never attached');
  await game.pass(400);
  expect([icons(), figure.box_buff.children.length]).toEqual([0, 0]);

  figure.buffs.attach(attach('d', BattleBuff.Stun, 2));
  await game.pass(200);
  expect(figure.buffs.pose).toBe('stun');
  figure.buffs.detach('d');
  await game.pass(1000);
  expect(figure.buffs.pose).toBe('stand');

  figure.buffs.attach(attach('e', BattleBuff.Stun, 2));
  await game.pass(200);
  figure.newDie();
  figure.newPlayRecover();
  expect([figure.buffs.pose, icons(), figure.isDie]).toEqual(['stand', 0, false]);
});

test.each([
  ['heal', { isHeal: true, isCrit: true, newHp: 90 }, 'lab_bloodreturn', '+40'],
  ['heal of nothing', { isHeal: true, newHp: 50 }, 'lab_bloodreturn', ''],
  ['violent hit', { isViolence: true, isCrit: true, newHp: 20 }, 'lab_violence', '-30'],
  ['critical hit', { isCrit: true, newHp: 20 }, 'lab_critical', '-30'],
  ['plain hit', { damageValue: 35, newHp: 20 }, 'lab_loseblood', '-35'],
  ['dodge', { isDodge: true, damageValue: 35, newHp: 50 }, 'lab_loseblood', ''],
] as const)('a %s shows its number', async (_, record, label, text) => {
  const game = await play();
  const figure = await fighter(game, SecondKindFighter, MONSTER, { x: 0, y: 0 }, Right);
  figure.hp = 50;
  figure.neShowDamageHealInfo(make(GDBattleActionDamageHeal, record), false, false);
  expect([figure.img_des[label].string, figure.hp]).toEqual([text, record.newHp]);
});

test('a line-up names its fighters, and one look at a player is enough', async () => {
  const game = await play();
  const other = game.server.addPlayer({ name: '小麦' });
  const { id } = other.get(GDPlayer);
  const show = async (character: Partial<BattleDataCharacter>) => {
    const figure = await game.app.itemIconTemplateManager.addView(LineUpFigure, LineUpFigure.prefabUrl, field());
    await figure.setMultiplayerData(game.app, Object.assign(new BattleDataCharacter(), character));
    return figure.box_data;
  };

  const monster = await show(MONSTER);
  expect(monster.lab_data_monster.string).toBe('野猪莽汉');
  const player = await show({ id, playerUserInfo: game.app.rootModel.player!.userInfo });
  expect([player.box_data_player.active, player.box_data_monster.active]).toEqual([true, false]);
  player.onBtnDataClick();
  player.onBtnDataClick();
  await game.pass(300);
  expect(game.panels).toEqual(['UIMain', 'UIPlayerInfo']);
  expect(game.panel(UIPlayerInfo).showData.id).toBe(id);
});
