import { EMActivityType, type GDActivityWheelItemConfig } from '../../generated/records';
import { Activity } from '../activities/Activity';
import { EMHarvestKey } from './EMHarvestKey';

/** The harvest festival: a machine full of eggs, and what pays for them. */
export class ActivityHarvestNewManager extends Activity {
  override getInfo() {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.harvest);
  }

  // ---- The machine

  getWeelsInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.Wheel, this.getWheelKey());
  }

  getWheelKey() {
    return this.getInfo()?.wheelKey ?? '';
  }

  /** The prize that a draw has won, by its `slot`. */
  getRewardPrewMap(slot: number) {
    return this.game.playerActivityManager.getGDActivityWheelItemConfigBySlot(slot, this.getWheelKey());
  }

  /** How often the player has won a prize. */
  getWheelItemlimitTime({ id }: GDActivityWheelItemConfig) {
    return this.getWeelsInfo()?.limitBuyCounts.get(id) ?? 0;
  }

  /** A limited red prize is left: then one comes for sure, sooner or later. */
  isBuyAllWheelItemlimitSucc() {
    const prizes = this.game.dynamicConfigManager.getActivityWheelsList(this.getWheelKey());
    return prizes.some((prize) => prize.quality === 7 && this.getWheelItemlimitTime(prize) < prize.limit);
  }

  canWinMount() {
    const { dynamicConfigManager, staticConfig } = this.game;
    const prizes = dynamicConfigManager.getActivityWheelsList(this.getWheelKey());
    return prizes.some(({ itemId }) => staticConfig.getMountsConfigById(itemId));
  }

  // ---- Signing in

  getSignInInfo() {
    return this.game.playerActivityManager.getActivity(EMActivityType.SignIn, this.getInfo()?.singInKey ?? '');
  }

  getSignInList() {
    return this.game.dynamicConfigManager.getActivitySignInList(EMHarvestKey.harvestSignIn);
  }

  getSignDaySetKey() {
    return this.game.staticConfig.SettingConfig.harvestTicketDailyLimitRefreshTime;
  }

  showSignInRed() {
    const { playerActivityManager } = this.game;
    return playerActivityManager.showSignRed(this.getSignInInfo(), this.getSignInList(), this.getSignDaySetKey());
  }

  // ---- Shops

  getCashShopList() {
    return this.game.playerActivityManager.getShopList(EMHarvestKey.harvestCashShop);
  }

  /** The festival's shop whose turn it is. */
  getDailyShopId() {
    const { dailyShopKey = '', openAt = 0 } = this.getInfo() ?? {};
    return this.game.playerActivityManager.getDailyShopsId(dailyShopKey, openAt);
  }

  /** Milliseconds until the next one's turn. */
  getDailShopUpdateTime() {
    const { dailyShopKey = '', openAt = 0 } = this.getInfo() ?? {};
    return this.game.playerActivityManager.getDailyShopEndAt(dailyShopKey, openAt);
  }

  // ---- Fragments, found at home, that become tickets

  getHomeShopList() {
    return this.game.playerActivityManager.getShopList(this.getInfo()?.exchangeShopKey ?? '');
  }

  /** How many he has found today. */
  getFragmentsToday() {
    const { playerManager, timerManager } = this.game;
    const { dailyGotHarvestTicketFragmentCount: count, lastGotHarvestTicketFragmentAt: lastAt } = playerManager.player;
    return timerManager.isToday(lastAt, this.getSignDaySetKey()) ? count : 0;
  }

  /** The player holds what a ticket costs. */
  showHomeRed() {
    const { rootModel, shopManager } = this.game;
    const [goods] = this.getHomeShopList();
    if (!goods || shopManager.isSellOut(goods)) return false;
    const price = shopManager.getShopGoodsPrice(goods.info.price);
    return !price || rootModel.IsEnough(price.costId, price.costNum);
  }

  showRedInUIMain() {
    return this.activeIsOpen() && (this.showSignInRed() || this.showHomeRed());
  }
}
