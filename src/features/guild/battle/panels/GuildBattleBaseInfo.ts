import { UIText } from '../../../../app/UIText';
import type { GameApplication } from '../../../../game/GameApplication';

/** What panels show of a ground, as it stands whenever they read it. */
export abstract class GuildBattleBaseInfo {
  constructor(
    protected readonly game: GameApplication,
    readonly groundId: number,
  ) {}

  protected get map() {
    return this.game.gbMapManager;
  }

  get groundInfo() {
    return this.map.getGroundInfo(this.groundId);
  }

  /** What it is at its present level. */
  get resData() {
    return this.map.getMapResConf(this.groundId);
  }

  get type() {
    return this.resData?.type ?? 0;
  }

  get lv() {
    return this.resData?.level ?? 0;
  }

  /** Who holds it or works there. */
  get player() {
    return this.map.getGroundPlayerInfo(this.groundId);
  }

  get isDenseFog() {
    return this.map.getIsDenseFog(this.groundId, this.map.selfGuildId);
  }

  /** A member of the player's guild is at it. */
  get isExploring() {
    const end = this.map.getGroundUnlockData(this.groundId, this.map.selfGuildId)?.unlockAt ?? 0;
    return !this.map.hasCome(end);
  }

  /** The player's guild may explore it. */
  get isUnlock() {
    return this.map.canUnlock(this.groundId, this.map.selfGuildId);
  }

  get name() {
    return this.isDenseFog ? UIText.UIGuildBattleMap_mw : (this.resData?.name ?? '');
  }

  get desc() {
    return this.isDenseFog ? UIText.UIGuildBattleMap_mw_desc : (this.resData?.descO ?? '');
  }
}
