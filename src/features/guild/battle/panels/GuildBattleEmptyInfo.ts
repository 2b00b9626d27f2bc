import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';

export enum EmptyStata {
  exploreing,
  denseFog,
  monster,
  nomal,
}

/** A ground with nothing to gather. */
export class GuildBattleEmptyInfo extends GuildBattleBaseInfo {
  override get resData() {
    const { resId } = this.map.getMapConf(this.groundId)!;
    return this.game.staticConfig.getGuildBattleResConfigById(resId) ?? null;
  }

  get stata(): EmptyStata {
    if (this.isExploring) return EmptyStata.exploreing;
    if (this.isDenseFog) return EmptyStata.denseFog;
    return this.groundInfo?.monsterIds.size ? EmptyStata.monster : EmptyStata.nomal;
  }
}
