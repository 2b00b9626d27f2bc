import { shallowReactive } from '@vue/reactivity';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { UIText } from '../../app/UIText';
import { type HostTimer, host, type Node, type Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { I18nUITextKeys } from '../../generated/I18nUITextKeys';
import type { GDAward } from '../../generated/records';
import { catchUp } from '../../ui/helpers/catchUp';
import { send, watchLosses } from '../../ui/helpers/send';
import { DEFAULT_FISH_ENTRUST, type FishEntrustData } from './FishEntrustData';

/** Milliseconds after the end of a cast, so that the server agrees that it is over. */
const MARGIN = 500;

const QUALITY_TEXTS = [
  'fishEntrust_text_0',
  'fishEntrust_text_1',
  'fishEntrust_text_2',
  'fishEntrust_text_3',
  'fishEntrust_text_4',
  'fishEntrust_text_5',
] as const;

/**
 * Automatic fishing: its settings, what it decides about a catch, and the loop that goes on while the player is
 * elsewhere. On the water itself the screen casts, with all that there is to see.
 */
export class FishEntrustManager {
  readonly isEntrustIng = ofPlayer(() => false);
  readonly newAtlas = ofPlayer(() => false);
  readonly submitOrder = ofPlayer(() => false);
  readonly quality = ofPlayer(() => 0);
  readonly fishQuality = ofPlayer(() => false);
  readonly newRecord = ofPlayer(() => false);
  readonly fishHaveResult = ofPlayer(() => false);
  private readonly stored = remembered(StringDefine.localStorageKey_FishEntrus, DEFAULT_FISH_ENTRUST);
  private readonly goesOnAfterwards = ofPlayer(() => false);
  /** Whether fish stop it (1) or not (0): what was chosen and isn't stored yet. */
  readonly fishSceneEntrustmentMap = ofPlayer(() => shallowReactive(new Map<number, number>()));
  /** Another one for each step of the loop. */
  private readonly round = ofPlayer(() => ({}));
  /** The fishing screen is open and casts by itself. */
  readonly showFishPanel = ofPlayer(() => false);
  /** Found with the catches, and not shown yet. */
  private readonly finds = ofPlayer((): GDAward[] => []);
  private resultTimeKey: HostTimer | undefined;

  constructor(private readonly game: GameApplication) {}

  get fishBaseData() {
    return this.game.fishManager.fishBaseData;
  }

  get entrustPanelClose() {
    return this.goesOnAfterwards.value;
  }

  set entrustPanelClose(goesOn: boolean) {
    this.goesOnAfterwards.value = goesOn;
  }

  // ---- Settings

  getEntrustData(): FishEntrustData {
    return this.stored.value;
  }

  initData() {
    const { entrustIng, newAtlas, entrustPanelClose, fishHaveResult, submitOrder } = this.getEntrustData();
    this.quality.value = 0;
    this.newRecord.value = false;
    this.fishQuality.value = false;
    this.isEntrustIng.value = entrustIng;
    this.newAtlas.value = newAtlas;
    this.entrustPanelClose = entrustPanelClose;
    this.fishHaveResult.value = fishHaveResult;
    this.submitOrder.value = submitOrder;
  }

  onSaveEntrustData() {
    this.stored.value = {
      quality: this.quality.value,
      newRecord: this.newRecord.value,
      newAtlas: this.newAtlas.value,
      entrustIng: this.isEntrustIng.value,
      fishQuality: this.fishQuality.value,
      entrustPanelClose: this.entrustPanelClose,
      fishHaveResult: this.fishHaveResult.value,
      submitOrder: this.submitOrder.value,
    };
    this.initData();
  }

  getQualityPopBtnName(quality: number) {
    return UIText[QUALITY_TEXTS[quality] ?? QUALITY_TEXTS[0]];
  }

  onEntrustStart() {
    this.isEntrustIng.value = true;
    this.onSaveEntrustData();
  }

  onEntrustStop() {
    host.clearTimeout(this.resultTimeKey);
    this.isEntrustIng.value = false;
    this.onSaveEntrustData();
  }

  /** Stops, and tells the player; `goesOnAfterwards`: until he has decided about the catch. */
  pause(goesOnAfterwards: boolean) {
    this.entrustPanelClose = goesOnAfterwards;
    this.onEntrustStop();
    this.game.guiTipsManager.showTips('fishEntrustIsEnd');
  }

  // ---- Fish that stop it

  /** What can be chosen on the ground where he fishes. */
  private get offered() {
    const sceneId = this.fishBaseData?.sceneInUse ?? 0;
    return this.game.staticConfig.getFishSceneConfigById(sceneId)?.entrustShow ?? [];
  }

  /** Every fish does until the player says otherwise. */
  getEntrustmentData(fishId: number): number {
    const chosen = this.fishSceneEntrustmentMap.value.get(fishId);
    return chosen ?? this.game.clientSaveManager.readServerData(`fish_${fishId}`, 1);
  }

  setEntrustmentData(fishId: number, flag: boolean) {
    this.fishSceneEntrustmentMap.value.set(fishId, Number(flag));
  }

  /** Resolves when the server has answered. */
  async saveEntrustmentData(sceneId: number) {
    const chosen = this.fishSceneEntrustmentMap.value;
    const fishes = this.game.staticConfig.getFishSceneConfigById(sceneId)?.entrustShow ?? [];
    const flags = fishes.filter((id) => chosen.has(id)).map((id) => [`fish_${id}`, chosen.get(id)!] as const);
    if (flags.length > 0) await this.game.clientSaveManager.savaServerDataMap(new Map(flags));
  }

  isSpecialFish(fishId: number) {
    return this.game.staticConfig.getFishConfigById(fishId)?.specialEffects === 1;
  }

  /** Whether the player wants to see this catch: also a kind that is new to him, unless he has said otherwise. */
  getIsEntrust() {
    const fishId = this.fishBaseData?.fishingResult?.fishData?.templateId;
    if (!fishId) return false;
    return this.isSpecialFish(fishId) || (this.offered.includes(fishId) && this.getEntrustmentData(fishId) !== 0);
  }

  /** He has caught it, and not yet seen it among those that can be chosen. */
  isUnseen(fishId: number) {
    const { clientSaveManager, fishManager } = this.game;
    return fishManager.getFishAtlas(fishId) !== null && !clientSaveManager.readServerData(`fish_red${fishId}`, '');
  }

  /** The first such fish where he fishes. */
  getEntrustmentRedMap() {
    return this.offered.find((id) => this.isUnseen(id));
  }

  /** He sees these now. */
  noteSeen(fishIds: readonly number[]) {
    const news = fishIds.filter((id) => this.isUnseen(id));
    if (news.length > 0) {
      this.game.clientSaveManager.savaServerDataMap(new Map(news.map((id) => [`fish_red${id}`, '1'])));
    }
  }

  // ---- What every cast and every catch goes through

  /** Whether the player can cast, by hand too. If not he reads why, and automatic fishing ends. */
  async getFishCsondition() {
    const { fishManager, rootModel, staticConfig } = this.game;
    const { FishCostBait, FishCostEnergy, fishBaitInitId } = staticConfig.SettingConfig;
    if (fishManager.energy < FishCostEnergy) return this.refuse('powerNotEnough');
    const held = rootModel.getItemCount(fishManager.curUseBaitId);
    if (fishManager.curUseBaitId !== fishBaitInitId && held <= 0) await fishManager.reqChangeBait(fishBaitInitId);
    const bait = fishManager.curUseBaitId;
    if (!bait) return this.refuse('noSetFishBait');
    if (bait !== fishBaitInitId && held < FishCostBait) return this.refuse('UIFishEntrust_tips_bait');
    return true;
  }

  /** He can't cast. */
  refuse(reason: keyof I18nUITextKeys) {
    if (this.isEntrustIng.value) this.onEntrustStop();
    this.game.guiTipsManager.showTips(reason);
    return false;
  }

  /** Sells the catch or hands it in. True: it is one for the player. Silver flies from `posNode`. */
  async entrustDecideT(posNode?: Node | null) {
    return this.decide(() => this.getIsEntrust(), posNode);
  }

  /** The same, but it stops for a quality in place of chosen fish. */
  async entrustDecide(posNode?: Node | null) {
    return this.decide((fishId) => {
      const quality = this.game.staticConfig.getFishConfigById(fishId)?.quality;
      return this.fishQuality.value && quality === this.quality.value;
    }, posNode);
  }

  private async decide(isWanted: (fishId: number) => boolean, posNode?: Node | null) {
    const { fishManager, propInit } = this.game;
    const result = this.fishBaseData?.fishingResult;
    if (!result?.fishData || !fishManager.hasFishResult() || result.triggerMiss || result.triggerBroken) return false;
    const { templateId } = result.fishData;
    if ((this.newAtlas.value && result.newAtlas) || isWanted(templateId)) return true;
    if (fishManager.needSubmitOrder(templateId)) {
      if (!this.submitOrder.value) return true;
      await fishManager.reqFishSubmitOrder('fish_auto_order_entrust');
      return false;
    }
    const { awards } = await fishManager.reqFishSellFish('fish_auto_entrust');
    if (posNode?.isValid) {
      const { x, y } = posNode.toWorld();
      propInit.showTurntableReward(x, y, awards);
    }
    return false;
  }

  // ---- The loop while the player is elsewhere

  /** While he plays. */
  start(scope: Scope) {
    const { playerScope, rootModel } = this.game;
    this.initData();
    playerScope.onEnd(() => this.entryFishPanel());
    const resume = () => {
      if (!this.showFishPanel.value) this.resumeFishingEntrust();
    };
    // Before his bag is here it would seem that he has run out of bait.
    scope.follow(
      () => rootModel.hasPart('playerItems') && this.fishBaseData !== null,
      (isHere) => isHere && resume(),
    );
    // Also when he has decided about the catch on another device.
    scope.follow(
      () => this.fishHaveResult.value && this.fishBaseData !== null && !this.game.fishManager.hasFishResult(),
      (isHandled) => isHandled && this.noteHandled(),
    );
    scope.listen(rootModel, 'reconnect', resume);
  }

  private noteHandled() {
    this.fishHaveResult.value = false;
    this.onSaveEntrustData();
  }

  /** The screen takes over. */
  entryFishPanel() {
    this.showFishPanel.value = true;
    host.clearTimeout(this.resultTimeKey);
  }

  /** Goes on from where the last cast stands. */
  resumeFishingEntrust() {
    // Without a main screen nobody plays: the player is on his way out.
    if (!this.isEntrustIng.value || !this.game.guiManager.uimain) return;
    this.showFishPanel.value = false;
    this.step(async (goesOn) => {
      const { fishManager, tesselManager } = this.game;
      // What the screen has asked for may still be on its way.
      await catchUp();
      if (!goesOn()) return;
      if (this.fishBaseData!.fishingEndTime >= tesselManager.serverTime) this.rgFishEnd();
      else if (fishManager.hasFishResult()) await this.land(goesOn);
      else await this.cast(goesOn);
    });
  }

  private get goesOn() {
    return this.isEntrustIng.value && !this.showFishPanel.value && this.fishBaseData !== null;
  }

  starFishEntrust() {
    return this.step((goesOn) => this.cast(goesOn));
  }

  rgFishEnd() {
    host.clearTimeout(this.resultTimeKey);
    const rest = this.fishBaseData!.fishingEndTime - this.game.tesselManager.serverTime;
    this.resultTimeKey = host.setTimeout(() => this.onFishingEnd(), rest > 0 ? rest + MARGIN : 0);
  }

  onFishingEnd() {
    return this.step((goesOn) => this.land(goesOn));
  }

  private async cast(goesOn: () => boolean) {
    if (!(await this.getFishCsondition()) || !goesOn()) return;
    await this.game.fishManager.reqFish();
    if (goesOn()) this.rgFishEnd();
  }

  private async land(goesOn: () => boolean) {
    const { fishManager, platform } = this.game;
    const end = await fishManager.reqFishEnd();
    platform.traceLog('client_fish_entrust_handle', {});
    // The screen has opened meanwhile: the catch is its.
    if (!goesOn()) return;
    const isForPlayer = await this.entrustDecideT();
    if (end) this.showFinds(end.awards);
    if (isForPlayer) {
      this.fishHaveResult.value = true;
      this.pause(true);
    } else if (goesOn()) await this.cast(goesOn);
  }

  /** All that has come up with the catches, in one panel when its turn comes: he may have been away for long. */
  private showFinds(awards: ReadonlyMap<unknown, GDAward>) {
    const { showRewardManager } = this.game;
    const finds = this.finds.value;
    const isAnnounced = finds.length > 0;
    finds.push(...awards.values());
    if (isAnnounced || finds.length === 0) return;
    showRewardManager.show(async () => {
      showRewardManager.showUIShowGetItems(new Map(finds.splice(0).entries()));
      return null;
    });
  }

  /**
   * Ends the step before it. One that is refused leaves automatic fishing on: it goes on when the player comes from the
   * water, or when the connection comes back.
   */
  private async step(work: (goesOn: () => boolean) => Promise<void>) {
    if (!this.goesOn) return;
    const round = {};
    this.round.value = round;
    const goesOn = () => this.round.value === round && this.goesOn;
    const hasLost = watchLosses();
    await send(() => work(goesOn));
    // Slow answers get lost on a line that holds, too.
    if (hasLost() && goesOn()) this.resumeFishingEntrust();
  }
}
