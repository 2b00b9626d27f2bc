import type { GameApplication } from '../../game/GameApplication';

/** Its key among the player's activities. */
const KEY = 'gallery';
/** Under which his votes of the day are kept: when he has last voted, and how often on that day. */
const VOTES = 'galleryReviews';

/** Pictures by players, which everybody can vote on. */
export class ActivityGalleryManager {
  constructor(private readonly game: GameApplication) {}

  getInfo() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.gallery);
  }

  private getGroup() {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.groups.get(KEY));
  }

  activeIsOpen() {
    return this.game.playerActivityManager.isRunning(this.getGroup());
  }

  getActiveEndAt() {
    return this.getGroup()?.closeAt ?? 0;
  }

  /** The ids of all pictures, as they hang. */
  getPictures() {
    return this.game.staticConfig.ActivityGalleryConfigList.map(({ id }) => id);
  }

  // ---- Votes: so many a day, on every device that he plays on

  getLeftReviews() {
    return Math.max(0, this.game.staticConfig.SettingConfig.galleryReviews - this.getReviews());
  }

  countReview() {
    const { localStorageManager, timerManager } = this.game;
    localStorageManager.saveServerData(VOTES, `${timerManager.timestamps.second} ${this.getReviews() + 1}`);
  }

  private getReviews() {
    const { localStorageManager, timerManager } = this.game;
    const [lastAt, count] = localStorageManager.readServerData(VOTES, '0 0').split(' ').map(Number);
    return timerManager.getTimesByDailyRefresh(lastAt, count);
  }
}
