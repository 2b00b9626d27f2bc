import { remembered } from '../../app/remembered';
import type { GameApplication } from '../../game/GameApplication';
import { isLost } from '../../net/Transport';

/** Its key among the player's activities. */
const KEY = 'gallery';

/** Pictures by players, which everybody can vote on. */
export class ActivityGalleryManager {
  /** When he has last voted, and how often on that day. */
  private readonly reviews = remembered('galleryReviews', '0 0');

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

  /** A vote whose answer is lost counts: the server has most likely heard it. */
  async review(imgId: number, isLiked: boolean) {
    const count = this.getReviews() + 1;
    let isHeard = true;
    try {
      return await this.getInfo()!.requestGalleryLike(imgId, isLiked);
    } catch (error) {
      isHeard = isLost(error);
      throw error;
    } finally {
      if (isHeard) this.reviews.value = `${this.game.timerManager.timestamps.second} ${count}`;
    }
  }

  private getReviews() {
    const [lastAt, count] = this.reviews.value.split(' ').map(Number);
    return this.game.timerManager.getTimesByDailyRefresh(lastAt, count);
  }
}
