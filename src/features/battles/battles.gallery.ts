/*
 * Builds sample battles for the gallery without a server's answer: fighters are made by hand,
 * makeReport turns two teams into a report, and a panel plays it. The samples cover both kinds of
 * playback, a full field and a single boss.
 */
import { make } from '../../../server/rules';
import type { GameApplication } from '../../game/GameApplication';
import { EMBattleTeamSide, EMEquipSlot, GDBattleCharacter } from '../../generated/records';
import type { Samples } from '../../ui/gallery/samples';
import { PetId } from '../pets/PetId';
import { EMBattleType } from './EMBattleType';
import { makeReport } from './reports/makeReport';
import { UIBattleNewPanel } from './UIBattleNewPanel';
import { UIBattleNewPanelShowData } from './UIBattleNewPanelShowData';
import { UIBattlePanel } from './UIBattlePanel';
import { UIBattlePanelShowData } from './UIBattlePanelShowData';

const { Left, Right } = EMBattleTeamSide;

/** Two against two. */
function fight({ staticConfig }: GameApplication, kind: 1 | 2, winner = Left) {
  // The gear comes from the loaded config, so the sample depends on what that table holds.
  const pieces = staticConfig.ItemConfigList.filter(({ type, quality }) => type === 2 && quality === 5);
  const { Weapon, Shield, Helmet, Armor, Wing } = EMEquipSlot;
  const slots = [Weapon, Shield, Helmet, Armor, Wing];
  // The first matching piece is worn in each slot; a slot without one gets 0.
  const worn = slots.map((slot) => [slot, pieces.find(({ subtype }) => subtype === slot)?.id ?? 0] as const);
  const hero = make(GDBattleCharacter, { hpMax: 1240, pos: 2, playerEquipTemplateIds: new Map(worn) });
  // Positions 2 and 4 are both even, so hero and pet stand in front, in different rows.
  const pet = make(GDBattleCharacter, { isPet: true, petTemplateId: PetId.LittleDragon, hpMax: 760, pos: 4 });
  const monster = (monsterTemplateId: number, pos: number) =>
    make(GDBattleCharacter, { isMonster: true, monsterTemplateId, hpMax: 1320, pos });
  return makeReport(kind, [hero, pet], [monster(640, 2), monster(641, 4)], winner);
}

/** Six against six. */
function crowd() {
  // Every position from 0 to 5 is filled. The ids run from 600 to 1100 on the left (side 1) and
  // from 1100 to 1600 on the right (side 2).
  const sides = [Left, Right].map((side) =>
    Array.from({ length: 6 }, (_, pos) =>
      make(GDBattleCharacter, { isMonster: true, monsterTemplateId: 100 * (pos + 1) + 500 * side, hpMax: 900, pos }),
    ),
  );
  return makeReport(2, sides[0], sides[1], Left);
}

/** Two against a wild boss. */
function hunt(game: GameApplication) {
  const report = fight(game, 2);
  // Takes hero and pet over from the other sample; the pet stays because it isn't marked as a
  // monster.
  const ours = [...report.characters.values()].filter(({ isMonster }) => !isMonster);
  const boss = make(GDBattleCharacter, { isMonster: true, monsterTemplateId: 100_014, hpMax: 2600, pos: 2 });
  return makeReport(2, ours, [boss], Left);
}

/**
 * The awards are an empty map and not null, so the panel goes on to the result when the battle is
 * over instead of just closing.
 */
const play = (game: GameApplication, report: ReturnType<typeof fight>, type = EMBattleType.Map) =>
  game.guiManager.pushPanel(UIBattleNewPanel, {
    data: new UIBattleNewPanelShowData(null, type, report, false, new Map()),
  });

export default {
  'battle, second kind': (game) => play(game, fight(game, 2)),
  'battle, six a side': (game) => play(game, crowd()),
  'battle, wild boss': (game) => play(game, hunt(game), EMBattleType.Boos),
  'battle, first kind': (game) =>
    game.guiManager.pushPanel(UIBattlePanel, {
      data: new UIBattlePanelShowData(null, EMBattleType.Tower, fight(game, 1), false, new Map()),
    }),
} satisfies Samples;
