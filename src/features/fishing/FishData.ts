import type { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { type EMFishSlot, UIFishBaseType } from '../../generated/records';
import { fishPower } from './fishRules';
import { UIFishBaseData } from './UIFishBaseData';

/** Fishing on the player's own grounds: for silver, the aquarium and the orders. */
export class FishData extends UIFishBaseData {
  override readonly margin = 500;
  override readonly replaysFights = false;
  override readonly supportEntrust = true;
  readonly priceText = 'UIFishGet_price';
  readonly handleQuestion = 'UIFishGet_sell_tips';
  readonly aquariumTitle = 'UIFishAquarium_title';
  readonly growthPanel = 'UIFishAquariumGreade';

  constructor(game: GameApplication) {
    super(game, UIFishBaseType.fish);
  }

  private get manager() {
    return this.game.fishManager;
  }

  private get entrust() {
    return this.game.fishEntrustManager;
  }

  // ---- The cast

  override get inFishing() {
    return this.manager.inFishing;
  }

  override set inFishing(isCasting: boolean) {
    this.manager.inFishing = isCasting;
  }

  get fishingStartTime() {
    return this.manager.fishBaseData?.fishingStartTime ?? 0;
  }

  get fishingEndTime() {
    return this.manager.fishBaseData?.fishingEndTime ?? 0;
  }

  get fishingResult() {
    return this.manager.fishBaseData?.fishingResult ?? null;
  }

  get showNewPlayerTips() {
    const { unlockFishSceneID } = this.game.staticConfig.SettingConfig;
    return !this.manager.isFishSceneUnlock(unlockFishSceneID) && !this.manager.inFishingTime();
  }

  getEquipData(slot: EMFishSlot) {
    return this.manager.getEquipData(slot);
  }

  getAllFishProperty() {
    return this.manager.getAllFishProperty();
  }

  async getFishCsondition() {
    if (!(await this.entrust.getFishCsondition())) return false;
    const { packageManager, staticConfig } = this.game;
    if (packageManager.goFishNum <= 20) {
      packageManager.goFishNum++;
      packageManager.onSaveGoFishtData();
    }
    // It may have gone while he changed his bait.
    return (
      this.manager.energy >= staticConfig.SettingConfig.FishCostEnergy || this.entrust.refuse('UIFishMain_noEnergy')
    );
  }

  reqFish() {
    return this.manager.reqFish();
  }

  reqFishEnd() {
    return this.manager.reqFishEnd();
  }

  getFishPower(templateId: number, length: number) {
    const row = this.getFishConf(templateId);
    return row ? fishPower(row, length) : 0;
  }

  override traceCast(step: string) {
    this.game.platform.traceLog('client_fish_doFishing', { step });
  }

  override traceResume() {
    this.manager.trace('client_fish_resume', { curTime: this.game.tesselManager.serverTime });
  }

  // ---- Automatic fishing

  override get isEntrustIng() {
    return this.entrust.isEntrustIng.value;
  }

  override get entrustPanelClose() {
    return this.entrust.entrustPanelClose;
  }

  override set entrustPanelClose(goesOn: boolean) {
    this.entrust.entrustPanelClose = goesOn;
  }

  override entrustDecide(posNode: Node) {
    return this.entrust.entrustDecideT(posNode);
  }

  override async sellLeftover(posNode: Node) {
    const { awards } = await this.manager.reqFishSellFish('join_fishMain_sell');
    if (!posNode.isValid) return;
    const { x, y } = posNode.toWorld();
    this.game.propInit.showTurntableReward(x, y, awards);
  }

  override onEntrustStart() {
    this.entrust.onEntrustStart();
  }

  override onEntrustStop() {
    this.entrust.onEntrustStop();
  }

  override onSaveEntrustData() {
    this.entrust.onSaveEntrustData();
  }

  override pauseEntrust(goesOnAfterwards: boolean) {
    this.entrust.pause(goesOnAfterwards);
  }

  override entryFishPanel() {
    this.entrust.entryFishPanel();
  }

  override resumeFishingEntrust() {
    this.entrust.resumeFishingEntrust();
  }

  // ---- The catch

  getFishConf(templateId: number) {
    return this.game.staticConfig.getFishConfigById(templateId);
  }

  getFishSellAwardInfo(templateId: number, length: number) {
    return this.manager.getFishSellAwardInfo(templateId, length);
  }

  getSingleFishAttribute(templateId: number, length: number) {
    return this.manager.getSingleFishAttribute(templateId, length);
  }

  getMarks() {
    const { newAtlas = false, oldLen = 0, fishData = null } = this.fishingResult ?? {};
    return { newAtlas, newRecond: !newAtlas && fishData !== null && oldLen < fishData.length };
  }

  handleCatch() {
    return this.manager.reqFishSellFish('fishGet_sell');
  }

  override needSubmitOrder(templateId: number) {
    return this.manager.needSubmitOrder(templateId);
  }

  // ---- The aquarium

  getAquarium() {
    const box = this.manager.getFishBoxData();
    const row = this.game.staticConfig.getFishBoxConfigById(box?.fishBoxLevel ?? 0);
    return box && row ? { places: row.fishTypeLimit, showFishes: box.showFishes } : null;
  }

  override get canGrowAquarium() {
    const { fishManager, timerManager } = this.game;
    const box = fishManager.getFishBoxData();
    const isReady = !!box?.fishBoxUpgrading && timerManager.hasCome(box.fishBoxUpgradeFinishAt);
    return isReady || fishManager.canBoxLevelUp || fishManager.canSpeedBoxUp;
  }

  async keepCatch() {
    await this.manager.reqFishAddBox();
    return undefined;
  }

  giveKept(fishId: string) {
    return this.manager.getFishBoxData()!.requestFishBoxSell(fishId);
  }

  // ---- Baits

  get curUseBaitId() {
    return this.manager.curUseBaitId;
  }

  get fishBaitInitId() {
    return this.game.staticConfig.SettingConfig.fishBaitInitId;
  }

  reqChangeBait(baitId: number) {
    return this.manager.reqChangeBait(baitId);
  }

  getBaitProperty(baitId: number, addProEffect: boolean) {
    return this.manager.getBaitProperty(baitId, addProEffect);
  }
}
