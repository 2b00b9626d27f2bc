import type { GameApplication } from '../../game/GameApplication';
import {
  EMActivityType,
  type GDActivityBlackMall,
  type GDActivitySignIn,
  type GDActivitySignInDayConfig,
  type GDActivityTimeLimitedShop,
  type GDActivityTimeLimitedTasks,
  type GDActivityWheel,
  type GDActivityWheelItemConfig,
  type GDPlayerActivity,
  type RespActivityWheelBuy,
} from '../../generated/records';
import { EMRewardState, EMValueItemId } from '../../items/enums';
import { UIShowGetItem2Data } from '../../items/rewards/UIShowGetItem2Data';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import type { BlackMallGoodsEntry } from './BlackMallGoodsEntry';
import { UIActivityRewardListItemData } from './UIActivityRewardListItemData';
import { UIActivitySignItemData } from './UIActivitySignItemData';
import type { UIActivityTaskItemData } from './UIActivityTaskItemData';

/** Which list of the player names the activities of a kind. The others are found by their own managers. */
const LISTS = {
  [EMActivityType.SignIn]: 'signIn',
  [EMActivityType.Task]: 'timeLimitedTasks',
  [EMActivityType.Shop]: 'timeLimitedShops',
  [EMActivityType.BlackMall]: 'blackMalls',
  [EMActivityType.Wheel]: 'wheels',
  [EMActivityType.DailyShop]: 'dailyShops',
  [EMActivityType.Dig]: 'dig',
} as const satisfies Partial<Record<EMActivityType, keyof GDPlayerActivity>>;

type Lists = typeof LISTS;
type Activity<K> = K extends keyof Lists
  ? GDPlayerActivity[Lists[K]] extends Map<string, string & { readonly __entity?: infer E }>
    ? E
    : never
  : null;

/** What an activity says of its time. */
export interface ActivityHead {
  readonly standalone: boolean;
  readonly openAt: number;
  readonly closeAt: number;
  readonly lastRefreshAt: number;
  readonly needRefresh: boolean;
}

type SignIn = GDActivitySignIn | null;
type Days = readonly GDActivitySignInDayConfig[];

const MINUTE = 60_000;

/**
 * The rules of what activities are made of: signing in, tasks, markets, shops, draws. Keeps no copies: whatever asks in a
 * watch runs again when something changes.
 */
export class PlayerActivityManager {
  /** Of the page that is open: takes a task's reward, and buys goods of a market. */
  clickTaskItemCallBack: ((task: UIActivityTaskItemData) => Promise<unknown>) | null = null;
  clickBlackMallItemCallBack: ((goods: BlackMallGoodsEntry) => Promise<unknown>) | null = null;

  constructor(readonly game: GameApplication) {}

  getPlayerActivity() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.activity);
  }

  /** Null: it doesn't run, or is of a kind that its own manager finds. */
  getActivity<K extends EMActivityType>(type: K, key: string): Activity<K> | null {
    const list = (LISTS as Partial<Record<EMActivityType, keyof GDPlayerActivity>>)[type];
    const addresses = list && (this.getPlayerActivity()?.[list] as ReadonlyMap<string, string> | undefined);
    return this.game.tesselManager.getEntity(addresses?.get(key)) as Activity<K> | null;
  }

  /** Whether it runs now; at the very moment of its end it still does. */
  isRunning(activity: Pick<ActivityHead, 'openAt' | 'closeAt'> | null | undefined): boolean {
    const { timerManager } = this.game;
    return !!activity && timerManager.hasCome(activity.openAt) && !timerManager.hasCome(activity.closeAt + 1);
  }

  // ---- Whether the server should be asked to refresh an activity

  /** The answer as a text that changes at most once a minute, for watches. `getScoreData` reads it. */
  needRefreshActivity(activity: ActivityHead | null): string {
    const now = Math.floor(this.game.timerManager.timestamps.second / MINUTE) * MINUTE;
    return this.getScoreStr(!!activity && needsRefresh(activity, now), activity?.lastRefreshAt ?? 0, now);
  }

  getScoreStr(isNeeded: boolean, lastRefreshAt: number, minute: number) {
    return [isNeeded, lastRefreshAt, minute].join();
  }

  getScoreData(key: string) {
    return { bool: key.startsWith('true') };
  }

  // ---- Signing in: one day after the other, one reward a day

  getSignInRewardGot({ dayIndex }: GDActivitySignInDayConfig, signIn: SignIn) {
    return signIn?.rewardGot.get(dayIndex) ?? false;
  }

  getSignInRewardState({ data, signInInfo, signInList, signDaySetKey }: UIActivitySignItemData): EMRewardState {
    if (this.getSignInRewardGot(data, signInInfo)) return EMRewardState.GetRewardSucc;
    const next = signInList.find((day) => !this.getSignInRewardGot(day, signInInfo));
    const hasHadTodays = this.game.timerManager.isToday(signInInfo.lastSignInAt, signDaySetKey);
    return next?.dayIndex === data.dayIndex && !hasHadTodays ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  /** Nothing while the activity doesn't run. */
  summarySignInList(days: Days, signIn: SignIn, signDaySetKey: string): UIActivitySignItemData[] {
    return signIn ? days.map((day) => new UIActivitySignItemData(day, signIn, days, signDaySetKey)) : [];
  }

  getSignInCanGetRewardList(signIn: SignIn, days: Days, signDaySetKey: string) {
    return this.summarySignInList(days, signIn, signDaySetKey)
      .filter((day) => this.getSignInRewardState(day) === EMRewardState.CanGetReward)
      .map(({ data }) => data);
  }

  /** There is nothing more to come, also because the activity ends before the next day. */
  getSignInGetAllRewarSucc(signIn: SignIn, days: Days, signDaySetKey: string) {
    if (days.every((day) => this.getSignInRewardGot(day, signIn))) return true;
    if (!signIn?.closeAt) return false;
    // The end itself may be the first moment of another day.
    return this.game.timerManager.isSameDayByPoint(signIn.lastSignInAt, signIn.closeAt - 1, signDaySetKey);
  }

  getSignInState(signIn: SignIn, days: Days, signDaySetKey: string) {
    return {
      getAllSucc: this.getSignInGetAllRewarSucc(signIn, days, signDaySetKey),
      canGetList: this.getSignInCanGetRewardList(signIn, days, signDaySetKey),
    };
  }

  showSignRed(signIn: SignIn, days: Days, signDaySetKey: string) {
    return this.getSignInCanGetRewardList(signIn, days, signDaySetKey).length > 0;
  }

  // ---- Tasks

  /** By their ids; with `usedGroup` only one of each group. Tasks that nothing is known of are left out. */
  getTaskList(activity: string | GDActivityTimeLimitedTasks | null, usedGroup = false): UIActivityTaskItemData[] {
    const entity = typeof activity === 'string' ? this.getActivity(EMActivityType.Task, activity) : activity;
    if (!entity) return [];
    const { configKey, tasks } = entity;
    const list = [...tasks]
      .sort(([a], [b]) => a - b)
      .flatMap(([, data]) => {
        const conf = this.game.dynamicConfigManager.getActivityTimeLimitedTaskItemConfig(configKey, data.taskId);
        return conf ? [{ data, configKey, conf }] : [];
      });
    return usedGroup ? this.sortTaskByGroup(list) : list;
  }

  /** Of each group the first task whose reward isn't taken, else its last one; after all tasks without a group. */
  sortTaskByGroup(list: readonly UIActivityTaskItemData[]): UIActivityTaskItemData[] {
    const groups = new Map<number, UIActivityTaskItemData>();
    for (const task of list.filter(({ conf }) => conf.group > 0)) {
      const shown = groups.get(task.conf.group);
      if (!shown || shown.data.rewardGot) groups.set(task.conf.group, task);
    }
    return [...list.filter(({ conf }) => conf.group <= 0), ...groups.values()];
  }

  getTaskRewardState({ data, conf }: UIActivityTaskItemData): EMRewardState {
    if (data.rewardGot) return EMRewardState.GetRewardSucc;
    return data.process >= conf.request ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  /** First what waits to be taken, last what has been. */
  sortTaskList(list: readonly UIActivityTaskItemData[]): UIActivityTaskItemData[] {
    const order = [EMRewardState.CanGetReward, EMRewardState.NoCanReward, EMRewardState.GetRewardSucc];
    return order.flatMap((state) => list.filter((task) => this.getTaskRewardState(task) === state));
  }

  /** As a page shows them: of each group one, and first what waits to be taken. */
  getShownTasks(activity: string | GDActivityTimeLimitedTasks | null) {
    return this.sortTaskList(this.getTaskList(activity, true));
  }

  /** A task's reward waits. */
  showTaskRed(activity: string | GDActivityTimeLimitedTasks | null) {
    return this.getTaskList(activity).some((task) => this.getTaskRewardState(task) === EMRewardState.CanGetReward);
  }

  // ---- Markets

  /** By their places. Goods that nothing is known of are left out. */
  getBlackMallList(activity: string | GDActivityBlackMall | null): BlackMallGoodsEntry[] {
    const entity = typeof activity === 'string' ? this.getActivity(EMActivityType.BlackMall, activity) : activity;
    if (!entity) return [];
    const { configKey, goods } = entity;
    return [...goods]
      .sort(([a], [b]) => a - b)
      .flatMap(([, data]) => {
        const conf = this.game.dynamicConfigManager.getActivityBlackMallGoodsConfig(configKey, data.goodsId);
        return conf ? [{ data, configKey, conf }] : [];
      });
  }

  /** A limit below 0 is none. */
  isBlackMallSellOut({ conf, data }: BlackMallGoodsEntry) {
    return conf.limit >= 0 && data.buyTimes >= conf.limit;
  }

  /** What the next refresh costs; null: nothing. */
  getBlackMallRefreshPrice(mall: GDActivityBlackMall | null) {
    if (!mall || mall.freeRefreshRemainTimes > 0) return null;
    const { dynamicConfigManager, shopManager } = this.game;
    return (
      shopManager.getShopGoodsPrice(mall.refreshCost) ??
      dynamicConfigManager.getActivityBlackMallRefreshPrice(mall.configKey)
    );
  }

  // ---- Shops

  getShopList(activity: string | GDActivityTimeLimitedShop): ShopGoodsEntry[] {
    const { dynamicConfigManager, shopManager } = this.game;
    const key = typeof activity === 'string' ? activity : activity.configKey;
    return shopManager.getShoopGoods(dynamicConfigManager.getActivityTimeLimitedShopId(key));
  }

  /** The shop whose turn it is, of those that take turns from `openAt` on; 0: none. */
  getDailyShopsId(key: string, openAt: number) {
    return this.getTurn(key, openAt).shop;
  }

  /** Milliseconds until the next shop's turn. */
  getDailyShopEndAt(key: string, openAt: number) {
    return this.getTurn(key, openAt).left;
  }

  private getTurn(key: string, openAt: number) {
    const { dynamicConfigManager, timerManager } = this.game;
    const row = dynamicConfigManager.getInfo().activityDailyShops.get(key);
    const passed = timerManager.timestamps.second - openAt;
    if (!row || passed < 0) return { shop: 0, left: 0 };
    const duration = row.duration * 1000;
    const turn = Math.floor(passed / duration) % row.shops.size;
    return { shop: row.shops.get(turn) ?? 0, left: duration - (passed % duration) };
  }

  // ---- Draws

  /** How often the player can still win a prize that has a limit. */
  getWheelItemlimitTime(
    prize: GDActivityWheelItemConfig,
    wheel: GDActivityWheel | null,
    countedBy: UIActivityRewardListItemData['countedBy'] = 'index',
  ) {
    return Math.max(0, prize.limit - (wheel?.limitBuyCounts.get(prize[countedBy]) ?? 0));
  }

  /** All prizes of a wheel or a dig board by their quality, in the order in which it first occurs. */
  getActivityRewardMap(key: string, type: EMActivityType = EMActivityType.Wheel) {
    const rows = new Map<number, UIActivityRewardListItemData[]>();
    for (const prize of this.getPrizes(key, type)) {
      const row = new UIActivityRewardListItemData(prize);
      rows.set(prize.quality, [...(rows.get(prize.quality) ?? []), row]);
    }
    return rows;
  }

  /** The prizes of a wheel with what is left of them, from `list1` to `list9` by their quality. */
  getActivityRewardList(wheelKey: string, countedBy?: UIActivityRewardListItemData['countedBy']) {
    const wheel = this.getActivity(EMActivityType.Wheel, wheelKey);
    const prizes = this.getPrizes(wheelKey);
    const rowsOf = (quality: number) =>
      prizes
        .filter((prize) => prize.quality === quality)
        .map((data) => new UIActivityRewardListItemData(data, wheel, countedBy));
    const qualities = [9, 8, 7, 6, 5, 4, 3, 2, 1] as const;
    return Object.fromEntries(qualities.map((quality) => [`list${quality}`, rowsOf(quality)])) as Record<
      `list${(typeof qualities)[number]}`,
      UIActivityRewardListItemData[]
    >;
  }

  private getPrizes(key: string, type?: EMActivityType) {
    return this.game.dynamicConfigManager.getActivityWheelsList(key, type).sort((a, b) => a.index - b.index);
  }

  getGDActivityWheelItemConfigBySlot(slot: number, wheelKey: string) {
    return this.game.dynamicConfigManager.getActivityWheelsMap(wheelKey)?.items.get(slot) ?? null;
  }

  /** What draws have won. Equal items come together if asked for; what makes the tree grow always does, and last. */
  getShowGetItemList({ result }: RespActivityWheelBuy, wheelKey: string, isHeBing: boolean): UIShowGetItem2Data[] {
    const sums = new Map<number, UIShowGetItem2Data>();
    const list: UIShowGetItem2Data[] = [];
    for (const { awards, slot } of result.values()) {
      const award = awards.get(0);
      if (!award) continue;
      const prize = new UIShowGetItem2Data(this.game, this.getGDActivityWheelItemConfigBySlot(slot, wheelKey), award);
      const isSummed = isHeBing || prize.templateId === EMValueItemId.SpringPlantValItemId;
      const known = sums.get(prize.templateId);
      if (!isSummed) list.push(prize);
      else if (known) known.count += prize.count;
      else sums.set(prize.templateId, prize);
    }
    return [...list, ...sums.values()];
  }
}

function needsRefresh({ closeAt, lastRefreshAt, needRefresh, openAt, standalone }: ActivityHead, now: number) {
  const isIn = (time: number) => openAt <= time && time < closeAt;
  if (!standalone || (isIn(lastRefreshAt) && isIn(now))) return false;
  if (lastRefreshAt < openAt && now >= openAt) return true;
  return lastRefreshAt < closeAt && now >= closeAt && needRefresh;
}
