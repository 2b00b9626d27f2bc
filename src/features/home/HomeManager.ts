import { ClientUtil } from '../../app/ClientUtil';
import { CostIdNumData } from '../../app/DataTypes';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import {
  EMHomeLogType,
  EMHomeWorkerState,
  type GDAward,
  type GDHome,
  type GDHomeLog,
  type GDHomePreview,
  type GDHomeResource,
} from '../../generated/records';
import type { Address } from '../../net/addresses';
import { GUIManagerEvents } from '../../ui/GUIManager';
import { send } from '../../ui/helpers/send';
import { handsAtRest } from '../../ui/helpers/whenAtRest';
import { EMHomeItemId } from './EMHomeItemId';
import { EMHomeTrainBtnState } from './EMHomeTrainBtnState';
import { EMHomeTrainType } from './EMHomeTrainType';
import { HomeWorkers } from './HomeWorkers';
import { FREE_REFRESHES } from './homeRules';

/** The levels of the training buildings, in their order. */
const BUILDINGS = ['trainingLv1', 'trainingLv2', 'trainingLv3', 'trainingLv4'] as const;

/** Knows the player's home, takes him to others, and tells what can grow. */
export class HomeManager extends HomeWorkers {
  private readonly isEnterOtherHome = ofPlayer(() => false);
  private readonly isClaiming = ofPlayer(() => false);
  /** What he has taken and not been shown yet. */
  private readonly unseen = ofPlayer<readonly GDAward[]>(() => []);

  // ---- Where he is

  /** Null before his first visit. */
  getCurrentHome(): GDHome | null {
    return this.game.tesselManager.getEntity(this.getPlayerHome()?.currentHome);
  }

  getResources(home: GDHome): GDHomeResource[] {
    return this.game.tesselManager.getEntities(home.resources.values());
  }

  isMyHome(home: GDHome): boolean {
    return this.game.tesselManager.getEntity(home.userInfo)?.id === this.myId;
  }

  /**
   * Takes the player to his own home or to another's, and closes what he leaves. False: he stays where he is, also
   * when he has closed what he had pressed it on.
   */
  async visit(ownerPlayerId = this.myId, pressedOn?: { readonly isValid: boolean }): Promise<boolean> {
    const { panelTransitionManager } = this.game;
    if (this.isEnterOtherHome.value) return false;
    this.isEnterOtherHome.value = true;
    const answer = await send(async () => this.getPlayerHome()?.requestVisitHome(ownerPlayerId));
    const isWanted = answer !== null && pressedOn?.isValid !== false;
    try {
      if (!isWanted) return false;
      await panelTransitionManager.showTransition();
      return (await this.showCurrentHome()) !== null;
    } finally {
      this.isEnterOtherHome.value = false;
      if (isWanted) panelTransitionManager.hideTransition();
    }
  }

  /** Opens the home where he is. What was opened from another one goes with that. Null when he is nowhere any more. */
  async showCurrentHome() {
    const { guiManager } = this.game;
    const home = this.getCurrentHome();
    if (!home) return null;
    guiManager.closePanels('UIHome', 'UIHomeOtherPlayer');
    return this.isMyHome(home) ? guiManager.pushPanel('UIHome', home) : guiManager.pushPanel('UIHomeOtherPlayer', home);
  }

  /** Homes as they are seen from outside. */
  getPreviews(homes: ReadonlyMap<string, Address<GDHomePreview>> | undefined): GDHomePreview[] {
    return this.game.tesselManager.getEntities(homes?.values());
  }

  /** Those who have robbed him; who came last stands first. */
  getEnemies(): GDHomePreview[] {
    const robbers = this.getLogs().flatMap(({ type, enemyUserInfo }) =>
      type === EMHomeLogType.Enemy ? enemyUserInfo : [],
    );
    // The log forgets the oldest ones.
    const turn = ({ userInfo }: GDHomePreview) =>
      robbers.includes(userInfo) ? robbers.indexOf(userInfo) : robbers.length;
    return this.getPreviews(this.getPlayerHome()?.enemies)
      .reverse()
      .sort((a, b) => turn(a) - turn(b));
  }

  // ---- What he has won

  hasWon(): boolean {
    return (this.getPlayerHome()?.finishedResources.size ?? 0) > 0;
  }

  /** Takes all of it, and shows it together. What can't be taken now stays, and doesn't keep back the rest. */
  async claimFinished() {
    const { rootModel, tesselManager } = this.game;
    const { player } = rootModel;
    const home = this.getPlayerHome();
    if (!home || this.isClaiming.value) return;
    this.isClaiming.value = true;
    const refused = new Set<string>();
    const awards: GDAward[] = [];
    for (;;) {
      await ClientUtil.waitConnect();
      // More may come in meanwhile.
      const won = tesselManager.getEntities(home.finishedResources.values()).find(({ id }) => !refused.has(id));
      if (!won || rootModel.player !== player) break;
      const { transport } = tesselManager;
      const answer = await send(() => home.requestGetHomeResourceReward(won.id));
      if (answer) awards.push(...answer.awards.values());
      // After a broken connection it is still there, or has been taken.
      else if (transport === tesselManager.transport) refused.add(won.id);
    }
    if (rootModel.player !== player) return;
    this.isClaiming.value = false;
    const isNews = this.unseen.value.length === 0 && awards.length > 0;
    this.unseen.value = [...this.unseen.value, ...awards];
    if (isNews) await this.showUnseen();
  }

  /**
   * When he looks at his home again: nothing covers a fight that he watches, or takes a press that was meant for a panel.
   * More may come in meanwhile.
   */
  private async showUnseen() {
    const { guiManager, rootModel, showRewardManager } = this.game;
    const { player } = rootModel;
    do {
      while (!this.isInSight) await new Promise((resolve) => guiManager.once(GUIManagerEvents.panelChange, resolve));
      await handsAtRest(this.game);
    } while (!this.isInSight);
    if (rootModel.player !== player) return;
    const awards = this.unseen.value;
    this.unseen.value = [];
    await showRewardManager.showUIShowGetItems(new Map(awards.entries()), true);
  }

  /** He looks at a home or at the main screen, with nothing over it. */
  private get isInSight() {
    const { guiManager } = this.game;
    const homes = [guiManager.findPanel('UIHome'), guiManager.findPanel('UIHomeOtherPlayer')];
    return guiManager.onlyShowUIMain() || homes.some((home) => home && guiManager.getPanelIsTop(home));
  }

  // ---- Workers

  getMyHomeWorkerState(): EMHomeWorkerState {
    const { HomeNormalValue, HomeFatiguedValue, HomeOverdrawValue } = this.game.staticConfig.SettingConfig;
    const count = this.getPlayerHome()?.dailyCollectCount ?? 0;
    if (count < HomeNormalValue) return EMHomeWorkerState.UnKnow;
    if (count < HomeFatiguedValue) return EMHomeWorkerState.Normal;
    return count < HomeOverdrawValue ? EMHomeWorkerState.Fatigued : EMHomeWorkerState.Overdraw;
  }

  /** The home has room for one more. */
  canBuyHomeWorker(): boolean {
    const row = this.game.staticConfig.getHomeCenterLevelConfigById(this.getHomeLevel());
    return !!row && (this.getPlayerHome()?.level ?? 0) < row.workerCount;
  }

  /** Null: none is on offer. */
  getBuyHomeWorkerCostData(): CostIdNumData | null {
    const price = this.getPlayerHome()?.homeLevelUpCost ?? 0;
    return price > 0 ? new CostIdNumData(EMHomeItemId.Food, price) : null;
  }

  showBuyHomeWorkerRed(): boolean {
    return this.canBuyHomeWorker() && this.canPay(this.getBuyHomeWorkerCostData());
  }

  private canPay(cost: CostIdNumData | null): boolean {
    return !!cost && this.game.rootModel.IsEnough(cost.costId, cost.costNum);
  }

  // ---- The home's level

  getHomeLevel(): number {
    return this.getPlayerHome()?.centerLv ?? 0;
  }

  getHomeMaxLevel(): number {
    return this.game.staticConfig.HomeCenterLevelConfigList.at(-1)?.id ?? 0;
  }

  /** What the next level costs; null at the highest. */
  getHomeLevelUpData(): CostIdNumData | null {
    const level = this.getHomeLevel();
    const row = this.game.staticConfig.getHomeCenterLevelConfigById(level);
    if (!row || level >= this.getHomeMaxLevel()) return null;
    return new CostIdNumData(row.typeLevelUp[0], row.CountLevelUp[0]);
  }

  showHomeCanLevelRed(): boolean {
    return this.canPay(this.getHomeLevelUpData());
  }

  // ---- Training

  getTransItemList(): EMHomeTrainType[] {
    const { MaChang, MuZhuang, BaChang, TieJiangPu } = EMHomeTrainType;
    return [MaChang, MuZhuang, BaChang, TieJiangPu];
  }

  /** The stage that all buildings have completed. */
  getHomeTrainLevel(): number {
    return this.getPlayerHome()?.trainingLv ?? 0;
  }

  getHomeTrainMaxLevel(): number {
    return this.game.staticConfig.HomeTrainingLevelConfigList.at(-1)?.id ?? 0;
  }

  getTransItemLevel(type: EMHomeTrainType): number {
    return this.getPlayerHome()?.[BUILDINGS[type]] ?? 0;
  }

  getTransLevelState(type: EMHomeTrainType): EMHomeTrainBtnState {
    const stage = this.getHomeTrainLevel();
    if (stage >= this.getHomeTrainMaxLevel()) return EMHomeTrainBtnState.MaxLevel;
    return this.getTransItemLevel(type) > stage ? EMHomeTrainBtnState.LevelSucc : EMHomeTrainBtnState.CanLevel;
  }

  /** What the building's next level costs; null at the highest. */
  getHomeTrainCostData(type: EMHomeTrainType): CostIdNumData | null {
    const row = this.game.staticConfig.getHomeTrainingLevelConfigById(this.getTransItemLevel(type) + 1);
    return row ? new CostIdNumData(row.typeLevelUp[0], row.CountLevelUp[0]) : null;
  }

  /** The building can be raised now. */
  canTrain(type: EMHomeTrainType): boolean {
    if (this.getTransLevelState(type) !== EMHomeTrainBtnState.CanLevel) return false;
    const row = this.game.staticConfig.getHomeTrainingLevelConfigById(this.getTransItemLevel(type) + 1);
    return !!row && this.getHomeLevel() >= row.homeLevel && this.canPay(this.getHomeTrainCostData(type));
  }

  showHomeTrainRed(): boolean {
    const types = this.getTransItemList();
    const isDone = (type: EMHomeTrainType) => this.getTransLevelState(type) === EMHomeTrainBtnState.LevelSucc;
    return types.some((type) => this.canTrain(type)) || types.every(isDone);
  }

  // ---- New fields

  /** Sets of new fields that he has bought today, and those that were free. */
  getHomeReshTime(): number {
    const { refreshCnt = 0, refreshCntExpireAt = 0 } = this.getPlayerHome() ?? {};
    return this.game.timerManager.hasCome(refreshCntExpireAt) ? 0 : refreshCnt;
  }

  getHomeADReshTimes(): number {
    const { refreshAdCnt = 0, refreshAdCntExpireAt = 0 } = this.getPlayerHome() ?? {};
    return this.game.timerManager.hasCome(refreshAdCntExpireAt) ? 0 : refreshAdCnt;
  }

  getDailyFreeRefreshMaxCount(): number {
    return FREE_REFRESHES;
  }

  /** New fields can be had now for a video, or for the price of one. */
  showBtnUpdateRed(): boolean {
    const home = this.getPlayerHome();
    if (!home || this.getHomeADReshTimes() >= this.getDailyFreeRefreshMaxCount()) return false;
    return this.game.timerManager.hasCome(home.refreshAdCdEndAt);
  }

  // ---- News

  /** The newest first. */
  getLogs(): GDHomeLog[] {
    const logs = this.game.tesselManager.getEntities(this.getPlayerHome()?.logs.values());
    return logs.sort((a, b) => b.createdAt - a.createdAt);
  }

  /** When the newest entry was written that he has seen. */
  readonly seenLogAt = remembered('homeLogRed', 0, { isBare: true });

  /** When the newest entry of the log was written; 0: there is none. */
  get lastHomeLogCreatedAt(): number {
    return this.getLogs()[0]?.createdAt ?? 0;
  }

  hasNewLog(): boolean {
    return this.lastHomeLogCreatedAt > this.seenLogAt.value;
  }

  /** Something waits for the player at home. */
  isRed(): boolean {
    return (
      this.hasWon() ||
      this.showHomeCanLevelRed() ||
      this.showHomeTrainRed() ||
      this.showBtnUpdateRed() ||
      this.game.redPointManager.homeLogRedPoint ||
      this.showBuyHomeWorkerRed()
    );
  }
}
