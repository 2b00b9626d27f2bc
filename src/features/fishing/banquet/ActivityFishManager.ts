import type { GDActivityFishUnlock } from '../../../generated/records';
import { EMActivityType } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { Activity } from '../../activities/Activity';

/** The fishing banquet: tasks, a shop, and a reward for each level. */
export class ActivityFishManager extends Activity {
  getInfo(): GDActivityFishUnlock | null {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.fishUnlock);
  }

  getActiveClsoedAt() {
    return this.getActiveEndAt();
  }

  getLevel() {
    return this.game.rootModel.getItemCount(EMValueItemId.FishBanquetLevel);
  }

  getTaskInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.Task, this.getInfo()?.tasksKey ?? '');
  }

  getTaskList() {
    return this.game.playerActivityManager.getShownTasks(this.getTaskInfo());
  }

  /** What everybody can have, and what opens with the level. */
  getShopCheckList() {
    const { playerActivityManager, shopManager } = this.game;
    return shopManager.getShopCheckList(playerActivityManager.getShopList(this.getInfo()?.shop ?? ''));
  }

  /** The lowest level first. */
  getFundList() {
    const { playerActivityManager, shopManager } = this.game;
    return shopManager.sortByLevel(playerActivityManager.getShopList(this.getInfo()?.levelShop ?? ''));
  }

  // ---- Red dots

  /** Something free that needs no level. */
  showShopRed() {
    return this.game.shopManager.hasFreeGoods(this.getShopCheckList().up);
  }

  showFundRed() {
    return this.game.shopManager.hasOpenGoods(this.getFundList());
  }

  showRedInUIMain() {
    return this.showShopRed() || this.showFundRed() || this.game.playerActivityManager.showTaskRed(this.getTaskInfo());
  }
}
