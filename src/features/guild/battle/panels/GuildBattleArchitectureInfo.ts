import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';

export enum ArchitectureStata {
  exploreing,
  denseFog,
  protectoring,
  /** Another guild wrecks it. */
  attacking,
  repairing,
  /** The own one lies in ruins, */
  repair,
  /** or another guild's. */
  invalid,
  monster,
  /** It can be attacked. */
  attacked,
  nomal,
}

/** A building, as its panel shows it. */
export class GuildBattleArchitectureInfo extends GuildBattleBaseInfo {
  get stata(): ArchitectureStata {
    const { game, groundInfo, map } = this;
    if (this.isExplored) return ArchitectureStata.exploreing;
    if (this.isDenseFog) return ArchitectureStata.denseFog;
    if (!groundInfo) return ArchitectureStata.nomal;
    const { attackProtectEndAt, guildId, isBroken, monsterIds, ownerGuildId } = groundInfo;
    const battle = game.staticConfig.GuildBattleBaseConfig.guildBattleTime * 1000;
    if (attackProtectEndAt > 0 && !game.timerManager.hasCome(attackProtectEndAt - battle)) {
      return ArchitectureStata.protectoring;
    }
    if (this.player) return guildId === ownerGuildId ? ArchitectureStata.repairing : ArchitectureStata.attacking;
    const isOwn = map.getIsSelfGuild(ownerGuildId);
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
