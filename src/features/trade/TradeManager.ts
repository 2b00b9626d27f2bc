import { EMFunctionType } from '../../app/EMFunctionType';
import { MathUtil } from '../../app/MathUtil';
import { ofPlayer } from '../../app/PlayerScope';
import { UIText } from '../../app/UIText';
import type { GDPlayerTradeTask } from '../../generated/records';
import { EMRewardState, EMValueItemId } from '../../items/enums';
import type { RewardItemData } from '../../items/icons/RewardItemData';
import type { TradeInviteInfo } from './friends/TradeInviteInfo';
import { TradeInviteProType, UITradeHelpsProItemData } from './friends/UITradeHelpsProItemData';
import { TradeBaseType } from './TradeBaseType';
import { TradeBoard } from './TradeBoard';
import { extensionCost, HELPER_SLOTS, HELPERS_IN_USE } from './tradeRules';

/** How many things a helper seems to bring before the player sees what it is. */
const DECOYS = [3, 7] as const;

/** Reads the boat trade: when it goes on, the player's round, his tasks, and the friends who help him. */
export class TradeManager extends TradeBoard {
  /** Invites friends while their panel is open. */
  toTradeHelp: (() => void) | null = null;
  /** Until the last round's award is claimed and its result seen; also when the panel that asked has closed. */
  readonly claiming = ofPlayer<Promise<void> | null>(() => null);

  get type() {
    return TradeBaseType.trade;
  }

  get coin() {
    return EMValueItemId.TradeCoin;
  }

  get resultTitle() {
    return UIText.UITradeGameResult_title;
  }

  /** Closes all that was opened from the trade's entry. Dialogs of the board go with it. */
  closedAllUI() {
    this.game.guiManager.closePanels(
      'UITradeGame',
      'UITradeReadyWindow',
      'UITradeGameResult',
      'UITradeTask',
      'UITradeShop',
    );
  }

  // ---- Where everything is; null until it has arrived

  getTradeInfo() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.trade);
  }

  getActivity() {
    return this.game.tesselManager.getEntity(this.getTradeInfo()?.activity);
  }

  /** The round that the player has joined last, also when that is over. */
  getRound() {
    return this.game.tesselManager.getEntity(this.getTradeInfo()?.round);
  }

  protected override getTrade() {
    return this.getRound();
  }

  protected override getMembers() {
    return this.game.tesselManager.getEntity(this.getRound()?.group)?.members.values() ?? [];
  }

  // ---- Times

  /** When it begins, or has begun; 0: nothing is planned. */
  getActiveStartAt() {
    return this.getActivity()?.startAt ?? 0;
  }

  getActiveEndAt() {
    return this.getActivity()?.endAt ?? 0;
  }

  activeIng() {
    const { timerManager } = this.game;
    const startAt = this.getActiveStartAt();
    return startAt > 0 && timerManager.hasCome(startAt) && !timerManager.hasCome(this.getActiveEndAt() + 1);
  }

  private get isRoundOver() {
    return this.game.timerManager.hasCome(this.getRoundEndAt() + 1);
  }

  /** The player is in a round. */
  isJoin() {
    return this.activeIng() && this.getRoundEndAt() > 0 && !this.isRoundOver;
  }

  /** His round is over, and he hasn't got what it has brought. */
  showUIResult() {
    return this.activeIng() && this.getRoundEndAt() > 0 && this.isRoundOver && this.getRound()!.finalAward <= 0;
  }

  /** Rounds joined today. */
  getPlayTime() {
    const { tesselManager, timerManager } = this.game;
    const today = tesselManager.getEntity(this.getTradeInfo()?.today);
    return today && !timerManager.hasCome(today.expireTime) ? today.joinCnt : 0;
  }

  // ---- What helpers change

  protected override getExtraRoom() {
    return this.getRound()?.extraCap ?? 0;
  }

  /** Not rounded. */
  getBuyWarehouseCost() {
    const { helperManager, staticConfig } = this.game;
    return extensionCost(
      staticConfig.SettingConfig.tradeBuyWarehouseCost,
      this.getBuyTime(),
      helperManager.getBuyWarehouseJianShaoBaiFenBi(),
      helperManager.getTradeBuyWarehouseCostValue(),
    );
  }

  /** The diamonds for room that is bought for the `allTime`th time. */
  getBuyCangKuCost(allTime: number) {
    const { buyWarehouseDiamondsIncrease, firstBuyWarehouseDiamonds } = this.game.staticConfig.SettingConfig;
    return firstBuyWarehouseDiamonds + buyWarehouseDiamondsIncrease * Math.max(0, allTime - 1);
  }

  override getGoodsNotInBoatSellPrice() {
    return this.game.helperManager.getTradeGoodsNotInBoatSellPrice() || super.getGoodsNotInBoatSellPrice();
  }

  /** The coins and the room that the next round begins with. */
  getInitTradeBiAndWarehousesCount(usedMoney: boolean): [coins: number, warehouses: number] {
    const { helperManager, staticConfig } = this.game;
    const { initialTradeWarehouses, initTradeFunds, payInitTradeFunds } = staticConfig.SettingConfig;
    let coins = (usedMoney ? payInitTradeFunds : initTradeFunds) + helperManager.getTradeInitBiCount();
    let warehouses = initialTradeWarehouses + helperManager.getTradeInitCangKuCount();
    for (const help of this.getHelpsProList()) {
      if (help?.type === TradeInviteProType.MaoYiBi) coins += help.num;
      else warehouses += help?.num ?? 0;
    }
    return [coins, warehouses];
  }

  // ---- What places bring

  /** The rows of TradeRankReward by the places that they reward. */
  private calculationRankReward() {
    const { SettingConfig, TradeRankRewardConfigList } = this.game.staticConfig;
    const rows = [...TradeRankRewardConfigList].sort((a, b) => a.id - b.id);
    const byPlace = new Map<number, (typeof rows)[number]>();
    rows.forEach((row, index) => {
      const end = rows[index + 1]?.rankRange ?? SettingConfig.numberOfTraders + 1;
      for (let place = row.rankRange; place < end; place++) byPlace.set(place, row);
    });
    return byPlace;
  }

  /** Nothing for places that have none. */
  getRankRewardByRanIndex(rank: number): RewardItemData[] {
    const row = this.calculationRankReward().get(rank);
    return row ? this.game.rankManager.calculationRewardList(row) : [];
  }

  // ---- Tasks

  private getTasks(): GDPlayerTradeTask[] {
    return this.game.tesselManager.getEntities(this.getTradeInfo()?.task.values());
  }

  /** Their groups. Of each the player sees one task at a time. */
  getTradeTaskList(): number[] {
    return [...new Set(this.getTasks().map(({ group }) => group))].sort((a, b) => a - b);
  }

  /** The group's first task whose reward he hasn't got, or its last one. */
  getTaskByGroup(group: number): GDPlayerTradeTask | null {
    const tasks = this.getTasks()
      .filter((task) => task.group === group)
      .sort((a, b) => a.taskId - b.taskId);
    return tasks.find(({ gotAward }) => !gotAward) ?? tasks.at(-1) ?? null;
  }

  getTaskRewardState({ cur, gotAward, need1 }: GDPlayerTradeTask): EMRewardState {
    if (gotAward) return EMRewardState.GetRewardSucc;
    return cur >= need1 ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
  }

  /** A reward can be claimed. */
  showTaskRed() {
    return this.getTradeTaskList().some((group) => {
      return this.getTaskRewardState(this.getTaskByGroup(group)!) === EMRewardState.CanGetReward;
    });
  }

  // ---- Friends who help

  /** Places for helpers, and how many of them help in a round. */
  getHelpsMaxCount() {
    return HELPER_SLOTS;
  }

  getHelpsMinCount() {
    return HELPERS_IN_USE;
  }

  getInviteList(): TradeInviteInfo[] {
    const { tesselManager } = this.game;
    return [...(this.getTradeInfo()?.invite ?? [])]
      .flatMap(([index, address]) => {
        const data = tesselManager.getEntity(address);
        return data ? { index, data } : [];
      })
      .sort((a, b) => a.index - b.index);
  }

  /** One entry for each place; null: it is free. */
  getShowInviteList(): (TradeInviteInfo | null)[] {
    const helpers = this.getInviteList();
    return Array.from({ length: this.getHelpsMaxCount() }, (_, place) => helpers[place] ?? null);
  }

  getUsedInviteList() {
    return this.getInviteList().filter(({ data }) => data.isUse);
  }

  /** Who helps and who doesn't, by their keys: to be changed and sent back. */
  getUseInviteBuffMap() {
    return new Map(this.getInviteList().map(({ index, data }) => [index, data.isUse]));
  }

  getProDataByPlayer({ data }: TradeInviteInfo) {
    return new UITradeHelpsProItemData(data.type, data.num);
  }

  /** What those bring who help; null for each who is missing. */
  getHelpsProList(): (UITradeHelpsProItemData | null)[] {
    const helps = this.getUsedInviteList().map((helper) => this.getProDataByPlayer(helper));
    const missing = Math.max(0, this.getHelpsMinCount() - helps.length);
    return [...helps, ...Array.from({ length: missing }, () => null)];
  }

  /** Drawn at random, for the moment before the player sees what a helper brings. */
  getTestProList(): UITradeHelpsProItemData[] {
    const { assistantTradeCoinRandomRange, assistantWarehouseRandomRange } = this.game.staticConfig.SettingConfig;
    return Array.from({ length: MathUtil.getRandom(...DECOYS) }, () => {
      const type = MathUtil.getRandom(TradeInviteProType.CangKu, TradeInviteProType.MaoYiBi);
      const range = type === TradeInviteProType.CangKu ? assistantWarehouseRandomRange : assistantTradeCoinRandomRange;
      return new UITradeHelpsProItemData(type, MathUtil.getRandom(range[0], range[1]));
    });
  }

  // ---- Red dots

  showTradeHelpRed() {
    return false;
  }

  /** A task's reward or that of a round waits. */
  showRedInUIMain() {
    if (!this.game.functionManager.IsOpen(EMFunctionType.Trade)) return false;
    return this.showTaskRed() || this.showTradeHelpRed() || this.showUIResult();
  }
}
