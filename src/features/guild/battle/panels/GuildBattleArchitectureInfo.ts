import { ArchitectureStata } from './ArchitectureStata';
import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';

/** A building, as its panel shows it. */
export class GuildBattleArchitectureInfo extends GuildBattleBaseInfo {
  get stata(): ArchitectureStata {
    const { game, groundInfo, isOwn, map, player } = this;
    if (this.isExploring) return ArchitectureStata.exploreing;
    if (this.isDenseFog) return ArchitectureStata.denseFog;
    if (!groundInfo) return ArchitectureStata.nomal;
    // Buildings have a protection that the map doesn't show: it ends so long before the time that the server gives.
    const battle = game.staticConfig.GuildBattleBaseConfig.guildBattleTime * 1000;
    const { attackProtectEndAt, guildId, isBroken, monsterIds, ownerGuildId } = groundInfo;
    if (attackProtectEndAt > 0 && !map.hasCome(attackProtectEndAt - battle)) return ArchitectureStata.protectoring;
    if (player) return guildId === ownerGuildId ? ArchitectureStata.repairing : ArchitectureStata.attacking;
    if (isBroken) return isOwn ? ArchitectureStata.repair : ArchitectureStata.invalid;
    if (monsterIds.size > 0) return ArchitectureStata.monster;
    return isOwn ? ArchitectureStata.nomal : ArchitectureStata.attacked;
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
