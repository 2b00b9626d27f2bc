import { EMActivityType } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import type { Panel } from '../../ui/Panel';
import { Activity } from '../activities/Activity';
import { EMSpringKey } from './EMSpringKey';
import { EMSpringTreeType } from './EMSpringTreeType';

/** The spring festival: a tree that grows with each watering, and pays by its height. */
export class ActivityHolidaySpringManager extends Activity {
  override getInfo() {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.groups.get(EMSpringKey.festival));
  }

  // ---- The tree

  getWheelKey() {
    return EMSpringKey.springWheel;
  }

  getWheelInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.Wheel, EMSpringKey.springWheel);
  }

  /** In metres. */
  getHeight() {
    return this.game.rootModel.getItemCount(EMValueItemId.SpringPlantValItemId);
  }

  /** Metres to the next reward; 0: the tree is past all of them. */
  getWayToReward() {
    const { shopManager } = this.game;
    const heights = this.getLevelUpShopList().map((goods) => shopManager.getFundLimitLevel(goods));
    return (heights.find((height) => height > this.getHeight()) ?? this.getHeight()) - this.getHeight();
  }

  /** It changes at a quarter, half and all of the height that brings the last reward. */
  getTreeType(): EMSpringTreeType {
    const { shopManager } = this.game;
    const [highest = 0] = this.getLevelUpShopList()
      .map((goods) => shopManager.getFundLimitLevel(goods))
      .reverse();
    const grown = highest > 0 ? this.getHeight() / highest : 0;
    if (grown >= 1) return EMSpringTreeType.Tree3;
    if (grown >= 0.5) return EMSpringTreeType.Tree2;
    return grown >= 0.25 ? EMSpringTreeType.Tree1 : EMSpringTreeType.Unknow;
  }

  // ---- What it brings

  getTaskInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.Task, EMSpringKey.springTasks);
  }

  /** Rewards for its height, the lowest first. */
  getLevelUpShopList() {
    const { playerActivityManager, shopManager } = this.game;
    return shopManager.sortByLevel(playerActivityManager.getShopList(EMSpringKey.springLevelUp));
  }

  getPackageList() {
    return this.game.playerActivityManager.getShopList(EMSpringKey.springCashShop);
  }

  /** How it goes, over one of its pages. */
  openHelp(page: Panel) {
    const { guiManager, helpManager } = this.game;
    return guiManager.pushPanelFrom(page, 'UIHelp', helpManager.getHelpConf('春日庆典'));
  }

  // ---- Red dots

  get taskRed() {
    return this.game.playerActivityManager.showTaskRed(this.getTaskInfo());
  }

  get levelUpRed() {
    return this.game.shopManager.hasOpenGoods(this.getLevelUpShopList());
  }

  /** There is a free one. */
  get packageRed() {
    return this.game.shopManager.hasFreeGoods(this.getPackageList());
  }

  showRedInUIMain() {
    return this.activeIsOpen() && (this.taskRed || this.levelUpRed || this.packageRed);
  }
}
