import { GROUNDS } from '../grounds';
import { GuildBattleBaseInfo } from './GuildBattleBaseInfo';
import { ResStata } from './ResStata';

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
    if (GROUNDS[this.map.getGroundState(this.groundId)].resource === ResStata.exploreing) return EmptyStata.exploreing;
    if (this.isDenseFog) return EmptyStata.denseFog;
    return this.groundInfo?.monsterIds.size ? EmptyStata.monster : EmptyStata.nomal;
  }
}
