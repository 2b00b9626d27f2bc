import type { GameApplication } from '../../game/GameApplication';
import { type EMFishSlot, UIFishBaseType } from '../../generated/records';
import { UIFishBaseData } from '../fishing/UIFishBaseData';
import { HolidayIsLandMapTimeState as State } from './HolidayIslandManager';

/** Fishing on the holiday island: for points, against others, without automatic fishing. */
export class ActHolidayIsLandFishData extends UIFishBaseData {
  readonly priceText = 'UIFishGet_integral';
  readonly handleQuestion = 'UIFishGet_deliver_tips';
  readonly aquariumTitle = 'UIActivityHolidayIsland_boxTitle';
  readonly growthPanel = 'UIActFishAquariumGreade';
  override readonly isDeliver = true;

  constructor(game: GameApplication) {
    super(game, UIFishBaseType.holidayIsLand);
  }

  private get manager() {
    return this.game.holidayIslandManager;
  }

  // ---- The cast

  get fishingStartTime() {
    return this.manager.fishBaseData?.actFishingStartTime ?? 0;
  }

  get fishingEndTime() {
    return this.manager.fishBaseData?.actFishingEndTime ?? 0;
  }

  get fishingResult() {
    return this.manager.fishBaseData?.actFishingResult ?? null;
  }

  get showNewPlayerTips() {
    const { fishGroup, mapTimeState } = this.manager;
    return mapTimeState === State.competition && this.manager.needShowNewPlayerTips(fishGroup?.groupId ?? '');
  }

  getEquipData(slot: EMFishSlot) {
    return this.manager.getEquipData(slot);
  }

  getAllFishProperty() {
    return this.manager.mergeAllPropertyData();
  }

  getFishCsondition() {
    return this.manager.getFishCsondition();
  }

  async reqFish() {
    if (this.showNewPlayerTips) this.manager.saveShowNewPlayerTipsData();
    return this.manager.reqFish();
  }

  reqFishEnd() {
    return this.manager.reqFishEnd();
  }

  getFishPower() {
    return this.fishingResult?.fishPower ?? 0;
  }

  // ---- The catch

  getFishConf(templateId: number) {
    const { languageManager, staticConfig } = this.game;
    const row = staticConfig.getFishActConfigById(templateId);
    // This table has no words in other languages, but that of all fish has.
    const fish = languageManager.isOrigin ? undefined : staticConfig.getFishConfigById(templateId);
    return row && { ...row, desc: fish?.desc ?? row.desc };
  }

  getFishSellAwardInfo(templateId: number, length: number, isFromAquarium = false) {
    const awards = this.manager.getFishSellAwardInfo(templateId, length, isFromAquarium);
    return awards.map(({ itemId, price }) => ({ itemId, price: Math.floor(price) }));
  }

  getSingleFishAttribute(templateId: number, length: number) {
    return this.manager.getSingleFishAttribute(templateId, length);
  }

  override getSpecialAttribute(templateId: number) {
    const type = this.game.staticConfig.getFishActConfigById(templateId)?.effectType[0] ?? 0;
    return this.manager.isSpecialRebirth(type) ? type : 0;
  }

  getMarks() {
    return { mutation: this.fishingResult?.triggerMutation ?? false };
  }

  handleCatch() {
    return this.manager.reqFishResultFish();
  }

  override get isOver() {
    return this.manager.mapTimeState === State.result || this.manager.mapTimeState === State.end;
  }

  // ---- The aquarium

  getAquarium() {
    const box = this.manager.getFishBoxData();
    const row = this.game.staticConfig.getFishActBoxConfigById(box?.actFishBoxLevel ?? 0);
    return box && row ? { places: row.fishTypeLimit, showFishes: box.showFishes } : null;
  }

  async keepCatch() {
    const fish = this.fishingResult?.fishData;
    if (fish && !this.manager.isCanPutInBox(fish.templateId)) {
      this.game.guiTipsManager.showTips('UIActHolidayIsLandBox_error');
      throw undefined;
    }
    return (await this.manager.reqFishAddBox()).awards;
  }

  giveKept(fishId: string) {
    return this.manager.fishActData!.requestActFishBoxSell(fishId);
  }

  // ---- Baits

  get curUseBaitId() {
    return this.manager.curUseBaitId;
  }

  get fishBaitInitId() {
    return this.game.staticConfig.FishActBaseConfig.fishActBaitInitId;
  }

  reqChangeBait(baitId: number) {
    return this.manager.reqChangeBait(baitId);
  }

  getBaitProperty(baitId: number, addProEffect: boolean) {
    return this.manager.getBaitProperty(baitId, addProEffect);
  }

  override isBaitBanned(baitId: number) {
    return this.game.staticConfig.getFishBaitConfigById(baitId)?.isActBan ?? false;
  }
}
