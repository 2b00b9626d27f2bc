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
    const { playerActivityManager } = this.game;
    return playerActivityManager.sortTaskList(playerActivityManager.getTaskList(this.getTaskInfo(), true));
  }

  /** What everybody can have, and what opens with the level. */
  getShopCheckList() {
    const { playerActivityManager, shopManager } = this.game;
    return shopManager.getShopCheckList(playerActivityManager.getShopList(this.getInfo()?.shop ?? ''));
  }

  /** The lowest level first. */
  getFundList() {
    const { playerActivityManager, shopManager } = this.game;
    return playerActivityManager
      .getShopList(this.getInfo()?.levelShop ?? '')
      .sort((a, b) => shopManager.getFundLimitLevel(a) - shopManager.getFundLimitLevel(b));
  }

  // ---- Red dots

  /** Something free that needs no level. */
  showShopRed() {
    const { shopManager } = this.game;
    return this.getShopCheckList().up.some(
      (goods) => !shopManager.isSellOut(goods) && !shopManager.getShopGoodsPrice(goods.info.price),
    );
  }

  showFundRed() {
    const { shopManager } = this.game;
    return this.getFundList().some((goods) => shopManager.canBuy(goods) && !shopManager.isSellOut(goods));
  }

  showRedInUIMain() {
    return this.showShopRed() || this.showFundRed() || this.game.playerActivityManager.showTaskRed(this.getTaskInfo());
  }
}
