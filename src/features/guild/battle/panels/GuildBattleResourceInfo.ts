import { EMGuildBattleSlotType as Type } from '../../../../generated/records';
import { GROUNDS } from '../grounds';
import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';
import { ResStata } from './ResStata';

/** A resource or a stronghold, as its panel shows it. */
export class GuildBattleResourceInfo extends GuildBattleBaseInfo {
  private get ofState() {
    return GROUNDS[this.map.getStateUnderProtection(this.groundId)].resource ?? ResStata.nomal;
  }

  get stata(): ResStata {
    const { groundInfo, isDenseFog, ofState } = this;
    if (isDenseFog) return ofState;
    if (!groundInfo) return ResStata.nomal;
    if (ofState !== ResStata.nomal && ofState !== ResStata.noJurisdiction) return ofState;
    // Those on the ground itself can be fought there.
    if (groundInfo.monsterIds.size > 0) return ResStata.monster;
    return this.noJurisDiction ? ResStata.noJurisdiction : ResStata.nomal;
  }

  /** What a stronghold guards is for its holder's guild. */
  get noJurisDiction() {
    const { map, ofState } = this;
    return !map.getGuildBase(map.selfGuildId) || ofState === ResStata.noJurisdiction;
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
