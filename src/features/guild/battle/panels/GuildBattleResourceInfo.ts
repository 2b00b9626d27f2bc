import { EMGuildBattleSlotType as Type } from '../../../../generated/records';
import { GBMapGroundState as State } from '../GBMapGroundState';
import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';
import { ResStata } from './ResStata';

/** A resource or a stronghold, as its panel shows it. */
export class GuildBattleResourceInfo extends GuildBattleBaseInfo {
  get stata(): ResStata {
    const { groundId, groundInfo, map, player } = this;
    if (this.isExploring) return ResStata.exploreing;
    if (this.isDenseFog) return ResStata.denseFog;
    if (!groundInfo) return ResStata.nomal;
    if (map.isResEmpty(groundId)) return ResStata.invalid;
    if (player) {
      if (!map.getIsSelfGuild(groundInfo.guildId)) return ResStata.ownerOther;
      return map.isSelf(player) ? ResStata.isGuildSelf : ResStata.isGuildOther;
    }
    // Those on the ground itself can be fought there.
    if (groundInfo.monsterIds.size > 0) return ResStata.monster;
    return this.noJurisDiction ? ResStata.noJurisdiction : ResStata.nomal;
  }

  /** What a stronghold guards is for its holder's guild. */
  get noJurisDiction() {
    const { groundId, map, type } = this;
    const isClosed = [State.resOwnNone, State.resOwnMonter, State.resOwnOtherGuild].includes(
      map.getGroundState(groundId),
    );
    return !map.getGuildBase(map.selfGuildId) || type === Type.Stronghold || isClosed;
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
