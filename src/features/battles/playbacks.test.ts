import { expect, onTestFinished, test, vi } from 'vitest';
import { make } from '../../../server';
import { Random } from '../../../server/Random';
import { type Game, play } from '../../../tests/play';
import { DESIGN, stage } from '../../engine';
import { EMBattleTeamSide, GDBattleCharacter } from '../../generated/records';
import { PetId } from '../pets/PetId';
import type { BattlePlayback } from './BattlePlayback';
import { EMBattleType } from './EMBattleType';
import { SecondKindFighter } from './figures/SecondKindFighter';
import type { UIBattleRoleItem } from './figures/UIBattleRoleItem';
import type { Side } from './reports/beginReport';
import { makeReport } from './reports/makeReport';
import { RandomBlows } from './reports/RandomBlows';
import { RandomScript } from './reports/RandomScript';
import { UIBattleNewPanel } from './UIBattleNewPanel';
import { UIBattleNewPanelShowData } from './UIBattleNewPanelShowData';
import { UIBattlePanel } from './UIBattlePanel';
import { UIBattlePanelShowData } from './UIBattlePanelShowData';

/** Longer than any of these fights, in ms. */
const FIGHT = 600_000;
const COARSE = 50;

/** More seeds by hand: SEEDS=500 npx vitest run playbacks */
const seeds = Array.from({ length: Number(process.env.SEEDS ?? 4) }, (_, index) => index + 1);

/** Monsters, some of them with a pet that shoots. */
function sideOf(random: Random, most: number): Side {
  return Array.from({ length: random.int(1, most) }, (_, pos) => {
    const isPet = random.chance(0.4);
    const kind = isPet ? { isPet, petTemplateId: PetId.NightOwl } : { isMonster: true, monsterTemplateId: 10 + pos };
    return make(GDBattleCharacter, { ...kind, hpMax: random.int(100, 2000), pos });
  });
}

async function toItsEnd(game: Game, panel: BattlePlayback) {
  for (let passed = 0; passed < FIGHT && !panel.isOver; passed += 1000) await game.pass(1000, COARSE);
  expect(panel.isOver).toBe(true);
}

/** Everybody, with what he is left with. Whoever lives stands in his own place. */
const leftOf = (panel: BattlePlayback) =>
  [...panel.battleTeamMap].map(([id, { hp, node, starPos }]) => [id, hp, hp === 0 || node.x === starPos.x]);

const expected = (sides: readonly Side[], report: { hp(fighter: GDBattleCharacter): number }) =>
  sides.flat().map((fighter) => [fighter.id, report.hp(fighter), true]);

/** Fills with who strikes whom. */
function seeAttacks() {
  const attacks: { source: string; targets: string[] }[] = [];
  const idOf = ({ gDBattleCharacter }: UIBattleRoleItem) => gDBattleCharacter.id;
  const fighters = SecondKindFighter.prototype;
  const { newAttack, continuousAttackMultiTarget } = fighters;
  vi.spyOn(fighters, 'newAttack').mockImplementation(function (this: SecondKindFighter, ...args) {
    attacks.push({ source: idOf(this), targets: [idOf(args[1])] });
    return newAttack.apply(this, args);
  });
  vi.spyOn(fighters, 'continuousAttackMultiTarget').mockImplementation(function (this: SecondKindFighter, targets) {
    attacks.push({ source: idOf(this), targets: [...targets.values()].map(idOf) });
    return continuousAttackMultiTarget.call(this, targets);
  });
  return attacks;
}

test.each(seeds)('fight %i of the second kind shows each blow, and ends as it was written', async (seed) => {
  const game = await play();
  const random = new Random(seed);
  const sides = [sideOf(random, 6), sideOf(random, 6)] as const;
  const script = new RandomScript(random, sides);
  const attacks = seeAttacks();
  const data = new UIBattleNewPanelShowData(null, EMBattleType.Map, script.report, false, new Map());
  const panel = await game.open(UIBattleNewPanel, { data });
  await toItsEnd(game, panel);
  vi.restoreAllMocks();
  expect(attacks.map(({ source }) => source)).toEqual(script.blows.map(({ source }) => source));
  for (const [index, { targets }] of attacks.entries()) {
    expect(script.blows[index].targets).toEqual(expect.arrayContaining(targets));
  }
  expect(leftOf(panel)).toEqual(expected(sides, script));
});

test.each([
  ['a few come close', 1, 1.2],
  ['a crowd stays whole', 6, 1],
])('on tall screens %s', async (_, fighters, scale) => {
  const game = await play();
  stage.resize(DESIGN.width, 1.2 * DESIGN.height);
  onTestFinished(() => stage.resize(DESIGN.width, DESIGN.height));
  const side = () =>
    Array.from({ length: fighters }, (_, pos) =>
      make(GDBattleCharacter, { isMonster: true, monsterTemplateId: 10, hpMax: 100, pos }),
    );
  const data = new UIBattleNewPanelShowData(
    null,
    EMBattleType.Map,
    makeReport(2, side(), side(), EMBattleTeamSide.Left),
    false,
    new Map(),
  );
  const panel = await game.open(UIBattleNewPanel, { data });
  await game.until(() => panel.battleTeamMap.size === 2 * fighters);
  expect(panel.box_field.scaleX).toBeCloseTo(scale);
});

test.each(seeds)('fight %i of the first kind ends as it was written', async (seed) => {
  const game = await play();
  const random = new Random(seed);
  const sides = [sideOf(random, 3), sideOf(random, 3)] as const;
  const blows = new RandomBlows(random, sides);
  const data = new UIBattlePanelShowData(null, EMBattleType.Tower, blows.report, false, new Map());
  const panel = await game.open(UIBattlePanel, { data });
  await toItsEnd(game, panel);
  vi.restoreAllMocks();
  expect(leftOf(panel)).toEqual(expected(sides, blows));
});
