import { EMBattleTeamSide, type GDBattleTargetEquip, type GDUserInfo } from '../../../generated/records';
import type { Address } from '../../../net/addresses';

/** Somebody in the line-up of a stage: a member of the team, his pet, or a monster. */
export class BattleDataCharacter {
  /** Of a member. */
  id = '';
  emBattleTeamSide: EMBattleTeamSide = EMBattleTeamSide.Left;
  /** His place on that side, 0 to 5. Two make a row, of which the even one stands in front. */
  pos = 0;
  isMonster = false;
  monsterTemplateId = 0;
  /** Address of a member's GDUserInfo. */
  playerUserInfo: Address<GDUserInfo> = '';
  /** Addresses of what a member wears, by slot. */
  equips: ReadonlyMap<number, Address<GDBattleTargetEquip>> = new Map();
  isPet = false;
  petTemplateId = 0;
}
