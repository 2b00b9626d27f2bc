import type { Row } from '../../../app/data';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide, EMEquipSlot, type GDBattleTarget } from '../../../generated/records';
import { BattleDataCharacter } from '../../battles/figures/BattleDataCharacter';

/** A member, with all that can be seen of him. */
export interface Hunter {
  /** 1 to 3 */
  seat: number;
  details: GDBattleTarget;
}

const character = (values: Partial<BattleDataCharacter>) => Object.assign(new BattleDataCharacter(), values);

/** The team and its pets against the monsters of a stage. */
export function lineUp(game: GameApplication, hunters: readonly Hunter[], stage: Row<'TreasureHunterLevel'>) {
  return new Map([...hunters.flatMap((hunter) => placeHunter(game, hunter)), ...placeMonsters(game, stage)]);
}

/** Each seat has a row. Its owner stands behind his pet, unless he has told it to stay behind him. */
function placeHunter({ playerManager }: GameApplication, { seat, details }: Hunter): [string, BattleDataCharacter][] {
  const { equips, id, petBattleGroundPos, userInfo: playerUserInfo } = details;
  const front = 2 * (seat - 1);
  const pet = playerManager.getEquipByOtherPlayerEMEquipSlot(EMEquipSlot.Pet, details);
  const isInFront = !!pet && petBattleGroundPos === 1;
  const hunter = character({ id, playerUserInfo, equips, pos: isInFront ? front : front + 1 });
  if (!pet) return [[id, hunter]];
  const pos = isInFront ? front + 1 : front;
  return [
    [id, hunter],
    [`${id} ${pet.id}`, character({ isPet: true, petTemplateId: pet.templateId, pos })],
  ];
}

function placeMonsters({ staticConfig }: GameApplication, { contain }: Row<'TreasureHunterLevel'>) {
  const { mosters = [], pos = [] } = staticConfig.getMonsterGroupConfigById(contain) ?? {};
  return mosters.map((monsterTemplateId, index): [string, BattleDataCharacter] => [
    `${monsterTemplateId}${index}`,
    character({ isMonster: true, monsterTemplateId, emBattleTeamSide: EMBattleTeamSide.Right, pos: pos[index] }),
  ]);
}
