import { EMGuildBattleSlotType as Type } from '../../../../generated/records';
import { GBMapGroundState as State } from '../GBMapGroundState';
import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';

export enum ResStata {
  exploreing,
  denseFog,
  /** The player is there, */
  isGuildSelf,
  /** a guild mate, */
  isGuildOther,
  /** or somebody else. */
  ownerOther,
  monster,
  /** His guild has no say over it. */
  noJurisdiction,
  /** Nothing is left. */
  invalid,
  nomal,
}

/** A resource or a stronghold, as its panel shows it. */
export class GuildBattleResourceInfo extends GuildBattleBaseInfo {
  get stata(): ResStata {
    const { groundInfo, map, player } = this;
    if (this.isExplored) return ResStata.exploreing;
    if (this.isDenseFog) return ResStata.denseFog;
    if (!groundInfo) return ResStata.nomal;
    if (map.isResEmpty(this.groundId)) return ResStata.invalid;
    if (player) {
      if (map.isSelf(player)) return ResStata.isGuildSelf;
      return map.getIsSelfGuild(groundInfo.guildId) ? ResStata.isGuildOther : ResStata.ownerOther;
    }
    if (groundInfo.monsterIds.size > 0) return ResStata.monster;
    return this.noJurisDiction ? ResStata.noJurisdiction : ResStata.nomal;
  }

  /** What a stronghold guards is for its holder's guild. */
  get noJurisDiction() {
    const { groundId, map } = this;
    if (!map.getGuildBase(map.selfGuildId)) return true;
    const isOwn = [State.resOwnSelf, State.resOwnMyGuild].includes(map.getGroundState(groundId));
    return !isOwn && map.getGroundIsBindingStrongpoint(groundId);
  }

  /** Its energy cost is worth showing. */
  get viewConsum() {
    const { stata } = this;
    if (stata === ResStata.ownerOther) return this.type === Type.Stronghold;
    if (stata === ResStata.denseFog) return this.isUnlock;
    return stata === ResStata.monster || stata === ResStata.nomal;
  }

  /** Energy for what can be done there; 0: none. */
  get consumPhysical() {
    const { resData, stata } = this;
    if (stata === ResStata.monster) return resData?.attackCostEnergy ?? 0;
    if (stata === ResStata.nomal) return resData?.lootCostEnergy ?? 0;
    return stata === ResStata.denseFog ? (resData?.activeCostEnergy ?? 0) : 0;
  }
}
