import type { CostIdNumData } from '../../app/DataTypes';
import { EMFunctionType } from '../../app/EMFunctionType';
import { MathUtil } from '../../app/MathUtil';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { SwitchKeys } from '../../app/SwitchKeys';
import { ONE_DAY } from '../../app/serverDay';
import { delay } from '../../app/time';
import { UIText } from '../../app/UIText';
import { Scope } from '../../engine';
import type { GDAward, GDFireworksTask } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { SharePoint } from '../../platform/IPlatform';
import { shareParameters } from '../../platform/shareParameters';
import { ask } from '../../ui/helpers/ask';
import { read } from '../../ui/helpers/send';
import { CheckKey } from '../../ui/redDots/CheckKey';
import { EMShopType } from '../shops/EMShopType';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { FireworksEvents } from './FireworksEvents';
import { FireworksTimeState } from './FireworksTimeState';
import { FireworksTrading } from './market/FireworksTrading';

/** By the subtypes of their items. */
const FESTIVAL_GOODS: ReadonlySet<number> = new Set([45, 46, 47, 48, 49, 50, 51, 52]);

/** Milliseconds after which an answer that didn't come is asked for again. */
const AGAIN = 20_000;

/** The fireworks festival and its market: how far it is, and what waits there for the player. */
export class ActFireworksManager extends FireworksTrading {
  /** When the festival begins, when it starts to wind up, and when it closes. All 0: there is none, as far as we know. */
  readonly actTimeObj = ofPlayer(() => ({ startTime: 0, dorpTime: 0, endTime: 0 }));
  /** The own place among the shows, from 0; -1: none, or not asked for yet. */
  readonly isSetOffRank = ofPlayer(() => -1);
  /** "place_day_festival": the place among the makers of the day whose reward can be claimed, from 1 on; 0: none. */
  private readonly makeRank = remembered('fireMakeRank', '');
  /** 0:00 of the running day. */
  private readonly today = ofPlayer(() => 0);
  /** What goes on since the player has last come into the game. */
  private scope = new Scope(this);

  /** The player's part in the festival; null until it has arrived. */
  get fireworksBaseData() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.fireworksAct);
  }

  // ---- How far the festival is

  /** The player is in the game, for the first time or again. */
  async onEnterMainUI() {
    this.game.playerScope.onEnd(this.leave);
    this.leave();
    const { scope } = this;
    this.today.value = this.game.timerManager.todayTimes;
    this.bindEvent();
    await this.onTimeStateChanged();
    // The line has broken again meanwhile: only the newest entry goes on.
    if (scope !== this.scope) return;
    scope.watch(
      () => this.timeState,
      () => this.onTimeStateChanged(),
    );
    scope.follow(
      () => [this.actTimeObj.value.startTime, this.timeState],
      () => this.updateCount(),
    );
    scope.watch(
      () => this.game.timerManager.isToday(this.today.value),
      (isToday) => {
        if (isToday) return;
        this.today.value = this.game.timerManager.todayTimes;
        this.updateCount();
      },
    );
  }

  private readonly leave = () => {
    this.scope.dispose();
    this.scope = new Scope(this);
  };

  /** Brings all up to date that depends on how far the festival is. */
  async onTimeStateChanged() {
    const info = await this.refreshFireWorksInfo();
    // Who learns it later comes here again, since the state changes then.
    if (!info && this.fireworksBaseData) this.insist(() => this.reqfireworksInfo());
    if (!this.activeIsOpen()) return;
    this.refreshMyDelegateInfo();
    this.game.shareManager.setFireworksInvitedId();
    const isWindingUp = this.timeState === FireworksTimeState.dropEnd;
    if (!isWindingUp || this.fireworksBaseData?.showRankGotAward) return;
    this.insist(
      () => this.reqRankFireworksShow(),
      () => this.activeIsOpen(),
    );
  }

  /** Asks until there is an answer: the player can't claim what we don't know of. After a reconnection all is asked anew. */
  private async insist<T>(request: () => Promise<T>, isWanted = () => true) {
    const { scope } = this;
    while (scope === this.scope && isWanted()) {
      const answer = await ask(request);
      if (answer) return answer;
      await delay(AGAIN);
    }
    return null;
  }

  private refreshFireWorksInfo() {
    return ask(() => (this.fireworksBaseData ? this.reqfireworksInfo() : undefined));
  }

  /** Asks when the festival is; every answer counts. */
  async reqfireworksInfo() {
    const info = await this.fireworksBaseData!.requestFireworksInfo();
    this.actTimeObj.value = { startTime: info.startTime, dorpTime: info.dropEnd, endTime: info.endTime };
    return info;
  }

  get timeState(): FireworksTimeState {
    const { timerManager } = this.game;
    const { dorpTime, endTime, startTime } = this.actTimeObj.value;
    if (!timerManager.hasCome(dorpTime)) {
      return timerManager.hasCome(startTime) ? FireworksTimeState.normal : FireworksTimeState.actEnd;
    }
    return timerManager.hasCome(endTime + 1) ? FireworksTimeState.actEnd : FireworksTimeState.dropEnd;
  }

  /** While it winds up, too. */
  activeIsOpen() {
    return this.timeState !== FireworksTimeState.actEnd;
  }

  showRed() {
    return this.activeIsOpen() && this.game.checkManager.isRed(CheckKey.Fireworks);
  }

  private bindEvent() {
    const act = this.fireworksBaseData;
    if (act) this.scope.listen(act, 'FireworksEntrustUpdateNotify', this.onFireworksEntrustUpdateNotify);
  }

  // ---- Places that are rewarded. Days are named by their 0:00.

  /** The day whose makers are rewarded while the festival is in full swing: yesterday. */
  get lastTime() {
    return this.today.value - ONE_DAY;
  }

  /** And while it winds up: the last day of making. */
  get dropTime() {
    return this.game.timerManager.todayTime(this.actTimeObj.value.dorpTime - 1);
  }

  /** The day whose makers are rewarded now. */
  get awardDay() {
    return this.timeState === FireworksTimeState.normal ? this.lastTime : this.dropTime;
  }

  /** Notes the own place among the makers of that day. */
  async updateCount() {
    const { rootModel } = this.game;
    const { player } = rootModel;
    // A day begins for everybody: not all ask at once.
    await delay(MathUtil.getRandom(1000, 2999));
    if (player !== rootModel.player || !this.activeIsOpen()) return;
    const day = this.awardDay;
    const isWanted = () => day === this.awardDay && this.activeIsOpen();
    const answer = await this.insist(() => this.fireworksBaseData!.requestRankMyFireworksSkillful(day), isWanted);
    if (answer && isWanted()) this.saveYesterdayMakeRank(answer.selfRank + 1, day);
  }

  private saveYesterdayMakeRank(place: number, day: number) {
    this.makeRank.value = `${place}_${day}_${this.fireworksBaseData?.actStartTime ?? 0}`;
  }

  /** The own place among the makers of that day, from 1 on; 0: none, -1: not known. */
  get yesterdayMakeRank() {
    const [place = 0, day, start] = this.makeRank.value.split('_').map((part) => Number(part) || 0);
    return start === this.fireworksBaseData?.actStartTime && day === this.awardDay ? place : -1;
  }

  get IsMakeAward() {
    const isClaimed = this.fireworksBaseData?.skillfulRankGotAwards.get(this.awardDay);
    return this.activeIsOpen() && !isClaimed && this.yesterdayMakeRank > 0;
  }

  get IsSetOffAward() {
    const act = this.fireworksBaseData;
    const isWindingUp = this.timeState === FireworksTimeState.dropEnd;
    return isWindingUp && !!act && !act.showRankGotAward && this.isSetOffRank.value >= 0;
  }

  /** The ranking of the shows. Notes the own place. */
  async reqRankFireworksShow() {
    const ranking = await this.fireworksBaseData!.requestRankFireworksShow();
    if (ranking.players.size > 0) this.isSetOffRank.value = ranking.selfRank;
    return ranking;
  }

  // ---- Making

  emitMakeFireEvent(recipeId: number) {
    this.emit(FireworksEvents.makeFireworks, recipeId);
  }

  /** All that a recipe takes is there. */
  canMake({ inputCount, inputIds }: { readonly inputCount: readonly number[]; readonly inputIds: readonly number[] }) {
    return inputIds.every((itemId, index) => this.game.rootModel.getItemCount(itemId) >= inputCount[index]);
  }

  // ---- Friends who help

  /** The player has opened a friend's call for help. How it went, and what he reads of a failure. */
  async makeFireworksHelp(friendId: string, shareTime: string | number) {
    const { functionManager, rootModel, staticConfig, timerManager } = this.game;
    const fail = (errStr = '') => ({ suc: false, errStr });
    if (!rootModel.player || rootModel.player.id === friendId) return fail();
    if (!functionManager.IsOpen(EMFunctionType.FireWorks)) return fail();
    // It may have been announced while he was in the game.
    if (!this.activeIsOpen()) await this.refreshFireWorksInfo();
    if (!this.activeIsOpen()) return fail(UIText.fireworksHelpTooLate);
    const validUntil = staticConfig.FireworksBaseConfig.frieworksMakeShare + Number(shareTime);
    if (validUntil < timerManager.timestamps.second / 1000) return fail(UIText.fireworksHelpExpired);
    // He comes from another app: the line may have broken meanwhile.
    const answer = await read(() => this.fireworksBaseData!.requestFireworksAcceptComposeInvite(friendId));
    return answer ? { suc: true, errStr: '' } : fail(UIText.fireworksHelpTaken);
  }

  /** Calls for help. */
  makeFireworksInvitation() {
    const { platform, timerManager } = this.game;
    const shareTime = Math.floor(timerManager.timestamps.second / 1000);
    return platform.share(SharePoint.Fireworks, shareParameters({ shareTime }));
  }

  /** Who helps the player now; without a `playerId` nobody does. */
  get helper() {
    return this.game.tesselManager.getEntity(this.fireworksBaseData?.helper);
  }

  // ---- The coin shop

  /** What it sells, in its order. */
  getShopGoods(): ShopGoodsEntry[] {
    const { dynamicConfigManager, rootModel, tesselManager } = this.game;
    const shopType = EMShopType.FireworksCoinShop;
    const shop = tesselManager.getEntity(rootModel.player?.fireworksShopGoods);
    return [...dynamicConfigManager.getShopConfig(shopType).goods.values()]
      .flatMap((conf) => {
        const info = shop?.fireworksShopGoods.get(conf.goodsId);
        return info ? [{ goodsId: conf.goodsId, info, conf, shopType }] : [];
      })
      .sort((a, b) => a.conf.order - b.conf.order);
  }

  /** Fire coins can be had for money. */
  supportPayment() {
    return this.game.switchManager.get(SwitchKeys.Payment);
  }

  /** What the shop sells of the materials that are missing to use up all powder. `price` is that of one, in bound coins. */
  getMissingGoods() {
    return this.getShopGoods().flatMap(({ conf, goodsId, info }) => {
      const itemId = conf.showAwardType;
      const left = conf.limit > 0 ? conf.limit - info.buyTimes : Number.POSITIVE_INFINITY;
      const count = Math.min(left, this.getMissing(itemId));
      const price = this.game.shopManager.getShopGoodsPrice(info.price)?.costNum ?? 0;
      return count > 0 ? [{ goodsId, itemId, count, price }] : [];
    });
  }

  /** How many of a material that is for sale its recipe could still use with all that is there of the other one. */
  private getMissing(itemId: number) {
    const { rootModel, staticConfig } = this.game;
    const recipe = staticConfig.FireworksComposeConfigList.find(({ canPurchase }) => canPurchase === itemId);
    if (!recipe) return 0;
    const bought = recipe.inputIds.indexOf(itemId);
    const found = recipe.inputIds.findLastIndex((_, index) => index !== bought);
    const makes = Math.floor(rootModel.getItemCount(recipe.inputIds[found]) / recipe.inputCount[found]);
    return Math.max(0, makes * recipe.inputCount[bought] - rootModel.getItemCount(itemId));
  }

  // ---- Coins: bound ones go first

  /** Both kinds together. */
  get coins() {
    const { FireBindCoin, FireCoin } = EMValueItemId;
    return this.game.rootModel.getItemCount(FireBindCoin) + this.game.rootModel.getItemCount(FireCoin);
  }

  /** What a price in bound coins takes of both kinds. */
  splitPrice(price: number): CostIdNumData[] {
    const { FireBindCoin, FireCoin } = EMValueItemId;
    const bound = Math.min(price, this.game.rootModel.getItemCount(FireBindCoin));
    const costs = [
      { costId: FireBindCoin, costNum: bound },
      { costId: FireCoin, costNum: price - bound },
    ];
    return costs.filter(({ costNum }) => costNum > 0);
  }

  // ---- Setting off

  /** The row for so many of an item; null: so many can't be set off at once. */
  getFireItem(itemId: number, count: number) {
    const rows = this.game.staticConfig.FireworksFireConfigList;
    return rows.find(({ costCount, costIds }) => costIds[0] === itemId && costCount[0] === count) ?? null;
  }

  // ---- What belongs to the festival

  /** Takes its goods out of what a battle has brought. */
  splitFireworksGoods(awards: ReadonlyMap<number, GDAward>) {
    const otherList = new Map<number, GDAward>();
    const fireworksList = new Map<number, GDAward>();
    for (const [key, award] of awards) {
      const subtype = this.game.staticConfig.getItemConfigById(award.templateId)?.subtype ?? 0;
      (FESTIVAL_GOODS.has(subtype) ? fireworksList : otherList).set(key, award);
    }
    return { otherList, fireworksList };
  }

  // ---- Tasks

  getTaskInfo(taskId: number): GDFireworksTask | null {
    return this.game.tesselManager.getEntity(this.fireworksBaseData?.tasks.get(taskId));
  }

  isTaskUnLock(taskId: number) {
    const row = this.game.staticConfig.getFireworksTaskConfigById(taskId);
    return !row?.shopGoodsId || !!this.getTaskInfo(taskId)?.isUnlock;
  }

  /** A stage is reached whose reward waits. */
  canGetTaskAward(taskId: number) {
    const row = this.game.staticConfig.getFireworksTaskConfigById(taskId);
    const task = this.getTaskInfo(taskId);
    if (!row || !task || !this.isTaskUnLock(taskId)) return false;
    return row.stepCount.some((needed, step) => task.count >= needed && !task.awardStatus.get(step + 1));
  }
}
