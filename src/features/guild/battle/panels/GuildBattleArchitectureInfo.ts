import { GROUNDS } from '../grounds';
import { ArchitectureStata } from './ArchitectureStata';
import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';

/** A building, as its panel shows it. */
export class GuildBattleArchitectureInfo extends GuildBattleBaseInfo {
  get stata(): ArchitectureStata {
    const { game, groundInfo, isDenseFog, map } = this;
    const stata = GROUNDS[map.getGroundState(this.groundId)].building ?? ArchitectureStata.nomal;
    if (isDenseFog) return stata;
    if (!groundInfo) return ArchitectureStata.nomal;
    // Buildings have a protection that the map doesn't show: it ends so long before the time that the server gives.
    const battle = game.staticConfig.GuildBattleBaseConfig.guildBattleTime * 1000;
    const { attackProtectEndAt, monsterIds } = groundInfo;
    if (attackProtectEndAt > 0 && !map.hasCome(attackProtectEndAt - battle)) return ArchitectureStata.protectoring;
    const isFree = stata === ArchitectureStata.attacked || stata === ArchitectureStata.nomal;
    return isFree && monsterIds.size > 0 ? ArchitectureStata.monster : stata;
  }

  /** Its energy cost is worth showing. */
  get viewConsum() {
    const { isOwn, isUnlock, stata } = this;
    if (stata === ArchitectureStata.denseFog) return isUnlock;
    if (stata === ArchitectureStata.attacking || stata === ArchitectureStata.invalid) return isOwn;
    return [ArchitectureStata.attacked, ArchitectureStata.repair, ArchitectureStata.monster].includes(stata);
  }

  /** Energy for what can be done there; 0: none. */
  get consumPhysical() {
    const { activeCostEnergy = 0, attackCostEnergy = 0, repairCostEnergy = 0 } = this.resData ?? {};
    const costs: Partial<Record<ArchitectureStata, number>> = {
      [ArchitectureStata.denseFog]: activeCostEnergy,
      [ArchitectureStata.repair]: repairCostEnergy,
      [ArchitectureStata.invalid]: repairCostEnergy,
      [ArchitectureStata.attacked]: attackCostEnergy,
      [ArchitectureStata.nomal]: attackCostEnergy,
    };
    return costs[this.stata] ?? 0;
  }

  get isOwn() {
    return this.map.getIsSelfGuild(this.groundInfo?.ownerGuildId ?? '');
  }

  /** The next level; none after the highest. */
  get next() {
    const id = this.resData?.id;
    return id ? (this.game.staticConfig.getGuildBattleResConfigById(id + 1) ?? null) : null;
  }
}
