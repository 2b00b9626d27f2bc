import type { Component, Node } from '../../engine';
import {
  EMActivityType,
  GDActivityDigConfig,
  type GDActivityWheelItemConfig,
  type GDAward,
} from '../../generated/records';
import { ItemIconInfoExOnly } from '../../items/icons/ItemIconInfoExOnly';
import { UIShowGetItem2Data } from '../../items/rewards/UIShowGetItem2Data';
import { send } from '../../ui/helpers/send';
import { getWorldPositionTop } from '../../ui/NodeUtil';
import { Activity } from '../activities/Activity';
import { prizeInfo } from '../activities/prizeInfo';
import { EMIslandKey } from './EMIslandKey';

/** The May-Day festival: nine bushes on a beach, and what lies under them. */
export class ActivityHoliday51Manager extends Activity {
  override getInfo() {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.groups.get(EMIslandKey.festival));
  }

  getDigKey() {
    return EMIslandKey.islandDig;
  }

  getDig() {
    return this.game.playerActivityManager.getActivity(EMActivityType.Dig, EMIslandKey.islandDig);
  }

  geActivityDigConfig(): GDActivityDigConfig {
    return this.game.dynamicConfigManager.getInfo().activityDig.get(EMIslandKey.islandDig) ?? new GDActivityDigConfig();
  }

  /** In the order of their places. */
  getdDigHoleList() {
    return [...(this.getDig()?.digHole ?? [])].sort(([a], [b]) => a - b).map(([, hole]) => hole);
  }

  /** Asks for bushes where there are none yet; a board that is half dug up stays. False: none came. */
  async requestResetHole() {
    const dig = this.getDig();
    if (!dig || dig.digHole.size > 0) return true;
    return (await send(() => dig.requestResetHole())) !== null;
  }

  /** The next reward for all that was dug up; null: the player has them all. Its prize may be missing in the configuration. */
  getStep() {
    const { items, progressRewardConf } = this.geActivityDigConfig();
    const dig = this.getDig();
    const number = dig?.progressInfoList.size ?? 0;
    const step = progressRewardConf.get(number);
    if (!dig || !step) return null;
    return { number, prize: items.get(step.rewardPoolId), progress: dig.digProgressVal, tier: step.rewardTier };
  }

  canClaimStep() {
    const step = this.getStep();
    return !!step && step.progress >= step.tier;
  }

  /** Tells what a prize is, above the picture of it that was tapped. */
  describePrize(panel: Component, prize: GDActivityWheelItemConfig, picture: Node) {
    const { guiManager, staticConfig } = this.game;
    if (staticConfig.getMountsConfigById(prize.itemId)) guiManager.pushPanelFrom(panel, 'UIMountTips2', prize.itemId);
    else guiManager.showItemTips(prizeInfo(this.game, prize), getWorldPositionTop(picture));
  }

  /** Presents what was dug up. Resolves when the player has seen it. */
  async showAwards(awards: ReadonlyMap<number, GDAward>) {
    const { guiManager, showRewardManager } = this.game;
    // He may have left while the bush was dug up.
    if (!guiManager.uimain) return;
    const { items } = this.geActivityDigConfig();
    const prizes = [...awards.values()].map((award) => {
      const { count, icon, name, quality } = new UIShowGetItem2Data(this.game, items.get(award.extId) ?? null, award);
      return new ItemIconInfoExOnly(count, icon, quality, name);
    });
    await showRewardManager.showUIShowGetItemIconExs(prizes);
  }

  getShopList() {
    return this.game.playerActivityManager.getShopList(EMIslandKey.islandShop);
  }

  getCashShopList() {
    return this.game.playerActivityManager.getShopList(EMIslandKey.islandCashShop);
  }
}
