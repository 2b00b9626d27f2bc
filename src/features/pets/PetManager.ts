import type { Row } from '../../app/data';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMPetBattleLocation,
  type EMPetBattlePos,
  type GDAward,
  type GDPetAtlas,
  type GDPetData,
  type GDPlayerPet,
} from '../../generated/records';
import { EMItemType, EMResourceItemSubType, EMValueItemId } from '../../items/enums';
import { eggPrice } from './eggPrice';
import { growthOf } from './levels';
import { petTypeOf } from './mergeRules';
import { PetManagerEvents as Event, type PetEvent } from './PetManagerEvents';
import { PetPosType, type PetSlotInfo } from './PetPosType';
import { PetRules } from './PetRules';
import type { PetType } from './PetType';
import { UIPetAni } from './UIPetAni';

const LOCATIONS = {
  [EMPetBattleLocation.Offensive]: ['PetManager_ts_gjx', 'PetManager_ts_gjtips', 'cw_icon_dw_gj'],
  [EMPetBattleLocation.Defensive]: ['PetManager_ts_fyx', 'PetManager_ts_fstips', 'cw_icon_dw_fy'],
  [EMPetBattleLocation.BalancedType]: ['PetManager_ts_jhx', 'PetManager_ts_gstips', 'cw_icon_dw_jh'],
} as const;

/**
 * The player's pets: where they stand, their eggs, and what can be asked of the server. Places have client slot ids: 0 in
 * battle, 1 to 16 the cells of the board, 1001 and up the help places.
 */
export class PetManager extends PetRules {
  readonly clientInBattleSlotIdx = 0;
  readonly clientHelpBattleSlotIdx = 1000;

  /** Until the egg that is being opened has shown its pet. */
  readonly openingEgg = ofPlayer<Promise<void> | null>(() => null);
  /** Automatic merging runs. */
  readonly entrustStart = ofPlayer(() => false);

  /** What two pets can become, by the result. */
  petAttribute?: Map<number, Row<'PetFuse'>[]>;

  /** The start of the day on which he no longer wants to be asked before he buys eggs; 0: ask. */
  private readonly eggQuestion = remembered('PetEggBuyTips', 0);
  /** He has read how the board works. */
  readonly knowsBoard = remembered('UIPetMain', false);

  constructor(game: GameApplication) {
    super(game);
    game.battleManager.makePetFigure = UIPetAni.make;
    const present = (award: GDAward) => game.guiManager.pushPanel('UIGetPet', { target: [award] });
    game.showRewardManager.addShow({ type: EMItemType.Pet, present });
  }

  // ---- What the player has

  get playerPet(): GDPlayerPet | null {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.playerPet);
  }

  get petBaseData() {
    return this.game.tesselManager.getEntity(this.playerPet?.petBase);
  }

  getInBattlePetData(): GDPetData | null {
    return this.game.tesselManager.getEntity(this.playerPet?.petInBattle)?.petData ?? null;
  }

  /** By the number of the help place. */
  getPetHelpDataBySlot(slot: number): GDPetData | null {
    return this.game.tesselManager.getEntity(this.playerPet?.petInHelp.get(slot));
  }

  getPetDataBySlot(slot: number): GDPetData | null {
    const { posType, slot: place } = this.getSlotInfoById(slot);
    if (posType === PetPosType.inBattle) return this.getInBattlePetData();
    if (posType === PetPosType.helpBattle) return this.getPetHelpDataBySlot(place);
    return this.game.tesselManager.getEntity(this.playerPet?.petSlots.get(place));
  }

  getPetConfBySlot(slot: number): Row<'Pet'> | null {
    return this.game.staticConfig.getPetConfigById(this.getPetDataBySlot(slot)?.templateId ?? 0) ?? null;
  }

  getPetType(slot: number): PetType {
    return petTypeOf(this.getPetConfBySlot(slot));
  }

  isSlotOpen(slot: number): boolean {
    const { posType, slot: place } = this.getSlotInfoById(slot);
    return posType !== PetPosType.normal || place <= (this.petBaseData?.petSlotMax ?? 0);
  }

  /** No room on the board. */
  isPetSlotMax(): boolean {
    return (this.playerPet?.petSlots.size ?? 0) >= (this.petBaseData?.petSlotMax ?? 0);
  }

  getLvByExp(totalExp: number): number {
    return growthOf(this.game.staticConfig, totalExp).level;
  }

  // ---- Places

  getSlotInfoById(slot: number): PetSlotInfo {
    if (slot === this.clientInBattleSlotIdx) return { posType: PetPosType.inBattle, slot: 0 };
    const help = slot - this.clientHelpBattleSlotIdx;
    return help >= 0 ? { posType: PetPosType.helpBattle, slot: help } : { posType: PetPosType.normal, slot };
  }

  getSlotIdByInfo({ posType, slot }: PetSlotInfo): number {
    if (posType === PetPosType.inBattle) return this.clientInBattleSlotIdx;
    return posType === PetPosType.helpBattle ? this.clientHelpBattleSlotIdx + slot : slot;
  }

  // ---- The collection

  getPetAtlasInfo(petId: number): GDPetAtlas | null {
    return this.game.tesselManager.getEntity(this.playerPet?.petAtlases.get(petId));
  }

  /** Its award waits. */
  petAtlasRed(petId: number): boolean {
    return this.getPetAtlasInfo(petId)?.gotAward === false;
  }

  getPetTypeAwardRed(type: number): boolean {
    const { getPetConfigById } = this.game.staticConfig;
    return [...(this.playerPet?.petAtlases.keys() ?? [])].some(
      (petId) => getPetConfigById(petId)?.type === type && this.petAtlasRed(petId),
    );
  }

  get hasAtlasAward(): boolean {
    return [...(this.playerPet?.petAtlases.keys() ?? [])].some((petId) => this.petAtlasRed(petId));
  }

  /** Builds `petAttribute`, once. */
  setPetAttribute() {
    if (this.petAttribute?.size) return;
    this.petAttribute = new Map();
    for (const row of this.game.staticConfig.PetFuseConfigList) {
      for (const petId of row.petOuts) this.petAttribute.set(petId, [...(this.petAttribute.get(petId) ?? []), row]);
    }
  }

  /** What this pet can come of. */
  getPetAttribute(petId: number): Row<'PetFuse'>[] | undefined {
    this.setPetAttribute();
    return this.petAttribute!.get(petId);
  }

  // ---- Exchanges

  /** How many he holds of a kind of debris; other items don't count. */
  getPuzzleCount(itemId: number): number {
    const { rootModel, staticConfig } = this.game;
    const row = staticConfig.getItemConfigById(itemId);
    const isDebris = row?.type === EMItemType.Resource && row.subtype === EMResourceItemSubType.PetDebris;
    return isDebris ? rootModel.getItemCount(itemId) : 0;
  }

  /** Some debris buys a pet that is worth a red dot. */
  get canExchangePet(): boolean {
    return this.game.staticConfig.PetDebrisConfigList.some(
      ({ showRedPoint, needItemId, needCount }) => showRedPoint > 0 && this.getPuzzleCount(needItemId) >= needCount,
    );
  }

  get canExchangePetTicker(): boolean {
    const { rootModel, staticConfig } = this.game;
    const price = staticConfig.SettingConfig.PetEggsExchangedForPetCoupons;
    return price > 0 && rootModel.getItemCount(EMValueItemId.FreeEgg) >= price;
  }

  // ---- Eggs

  /** Held ones, and those that have come since the server counted last. */
  get freeEggCnt(): number {
    const { PetEggMax: max, PetEggRecoverCount, PetEggRecoverInterval } = this.game.staticConfig.SettingConfig;
    const { heldEggs: held, lastRecovery: last } = this;
    if (last <= 0 || held >= max) return held;
    const intervals = Math.floor((this.game.timerManager.timestamps.second - last) / (PetEggRecoverInterval * 1000));
    return held + Math.min(max - held, Math.max(0, intervals) * PetEggRecoverCount);
  }

  /** The same question for a red dot, which is only asked again when an egg has come. */
  get hasFreeEgg(): boolean {
    const { PetEggRecoverInterval } = this.game.staticConfig.SettingConfig;
    const { lastRecovery } = this;
    if (this.heldEggs > 0) return true;
    return lastRecovery > 0 && this.game.timerManager.hasCome(lastRecovery + PetEggRecoverInterval * 1000);
  }

  /** Seconds until the next free egg; 0 when none is on its way. */
  get nextRecoverEggInterval(): number {
    const { PetEggMax, PetEggRecoverInterval: interval } = this.game.staticConfig.SettingConfig;
    if (this.lastRecovery <= 0 || this.freeEggCnt >= PetEggMax) return 0;
    // The clock of the seconds may lag behind the server by one.
    const elapsed = Math.max(0, (this.game.timerManager.timestamps.second - this.lastRecovery) / 1000);
    return interval - (elapsed % interval);
  }

  private get heldEggs() {
    return this.game.rootModel.getItemCount(this.game.staticConfig.SettingConfig.PetEggItemId);
  }

  private get lastRecovery() {
    return this.petBaseData?.petFreeEggRecoverLastTime ?? 0;
  }

  /** What an egg costs now: tickets as long as there are enough; an id of 0 when it has no price. */
  getEggCost(eggId: number): { costId: number; costNum: number } {
    const { guiTipsManager, rootModel, staticConfig } = this.game;
    const row = staticConfig.getPetEggConfigById(eggId);
    const price = row && eggPrice(row, rootModel.getItemCount(EMValueItemId.PetTicket));
    if (price) return { costId: price[0], costNum: price[1] };
    guiTipsManager.showTips(row ? 'PetManager_ts_noConfig' : 'PetManager_ts_nofind');
    return { costId: 0, costNum: 0 };
  }

  savePetEggBuyShowTipTag(day: number) {
    this.eggQuestion.value = day;
  }

  getPetEggBuyTipsSaveTime(): number {
    return this.eggQuestion.value;
  }

  // ---- Where a pet likes to stand in battles

  onPetTypeName(battleLocation: number): string {
    const known = LOCATIONS[battleLocation as EMPetBattleLocation];
    return known ? UIText[known[0]] : '';
  }

  onPetTypeDesc(battleLocation: number): string {
    const known = LOCATIONS[battleLocation as EMPetBattleLocation];
    return known ? UIText[known[1]] : '';
  }

  /** Its badge. */
  getBattleLocation(battleLocation: number): string | undefined {
    return LOCATIONS[battleLocation as EMPetBattleLocation]?.[2];
  }

  // ---- Events for the board

  /** Hands on what the server tells of the board, from now on. */
  bindEvent() {
    const pet = this.playerPet;
    if (!pet) return;
    pet.offCtx(this);
    const help = (slot: number) => this.clientHelpBattleSlotIdx + slot;
    const tell = <E extends Event>(event: PetEvent<E>) => this.emit(event.eventName as Event, event as never);

    pet.on(
      'PetFuseNotify',
      ({ eat, fromSlot, toSlot, awards, oldLevel, oldExp, newLevel, newExp }) => {
        const merged = { fromSlot, toSlot, awards };
        if (eat) tell({ eventName: Event.upgradePet, ...merged, oldLevel, oldExp, newLevel, newExp });
        else tell({ eventName: Event.mergePet, ...merged });
      },
      this,
    );
    pet.on('PetMoveNotify', ({ fromSlot, toSlot }) => tell({ eventName: Event.movePet, fromSlot, toSlot }), this);
    pet.on('PetSetBattleNotify', ({ slot }) => tell({ eventName: Event.petInBattle, slot }), this);
    pet.on('PetUnsetBattleNotify', ({ slot }) => tell({ eventName: Event.petDownBattle, slot }), this);
    pet.on(
      'PetSetHelpNotify',
      ({ slot, helpSlot }) => tell({ eventName: Event.petInHelp, fromSlot: slot, toSlot: help(helpSlot) }),
      this,
    );
    pet.on(
      'PetUnsetHelpNotify',
      ({ slot, helpSlot }) => tell({ eventName: Event.petDownHelp, fromSlot: help(helpSlot), toSlot: slot }),
      this,
    );
    pet.on(
      'PetMysteryUseNotify',
      ({ fromSlot, toSlot }) => tell({ eventName: Event.mysteryUse, fromSlot, toSlot }),
      this,
    );
    pet.on(
      'PetMoveBattleToHelpNotify',
      ({ toSlot }) => tell({ eventName: Event.petInHelp, fromSlot: 0, toSlot: help(toSlot) }),
      this,
    );
    pet.on(
      'PetMoveInHelpNotify',
      ({ fromSlot, toSlot }) => tell({ eventName: Event.moveInHelp, fromSlot: help(fromSlot), toSlot: help(toSlot) }),
      this,
    );
    pet.on(
      'PetMoveHelpToBattleNotify',
      ({ fromSlot }) => tell({ eventName: Event.petDownHelp, fromSlot: help(fromSlot), toSlot: 0 }),
      this,
    );
  }

  /** The board is closed: nobody listens any more. */
  clearEvent() {
    this.playerPet?.offCtx(this);
    this.clear();
  }

  // ---- Requests. Whoever asks has the player told when one fails.

  reqPetMove(fromSlot: number, toSlot: number) {
    return this.ask((pet) => pet.requestPetMove(fromSlot, toSlot));
  }

  reqPetFuse(fromSlot: number, toSlot: number) {
    return this.ask((pet) => pet.requestPetFuse(fromSlot, toSlot));
  }

  /** Feeds one to the other: the server tells it from a merge. */
  reqPetLvUp(fromSlot: number, toSlot: number) {
    return this.reqPetFuse(fromSlot, toSlot);
  }

  reqPetLock(slot: number) {
    const { place, inBattle, inHelp } = this.namePlace(slot);
    return this.ask((pet) => pet.requestPetLock(place, inBattle, inHelp));
  }

  reqPetUnLock(slot: number) {
    const { place, inBattle, inHelp } = this.namePlace(slot);
    return this.ask((pet) => pet.requestPetUnlock(place, inBattle, inHelp));
  }

  reqPetBattlePos(slot: number, pos: EMPetBattlePos) {
    const { place, inBattle, inHelp } = this.namePlace(slot);
    return this.ask((pet) => pet.requestPetBattlePosSwitch(place, inBattle, pos, inHelp));
  }

  /** The pet of a cell goes into battle, or the one in battle comes down to the cell. */
  petSetBattle(slot: number, up: boolean) {
    return this.ask((pet) => (up ? pet.requestPetSetBattle(slot) : pet.requestPetUnsetBattle(slot)));
  }

  petMysteryUse(fromSlot: number, toSlot: number) {
    return this.ask((pet) => pet.requestPetMysteryUse(fromSlot, toSlot));
  }

  petSetHelp(slot: number, helpSlot: number) {
    return this.ask((pet) => pet.requestPetSetHelp(slot, this.getSlotInfoById(helpSlot).slot));
  }

  petUnSetHelp(helpSlot: number, slot: number) {
    return this.ask((pet) => pet.requestPetUnsetHelp(slot, this.getSlotInfoById(helpSlot).slot));
  }

  petMoveInHelp(from: number, to: number) {
    return this.ask((pet) => pet.requestPetMoveInHelp(this.getSlotInfoById(from).slot, this.getSlotInfoById(to).slot));
  }

  petHelpToBattle(helpSlot: number) {
    return this.ask((pet) => pet.requestPetMoveHelpToBattle(this.getSlotInfoById(helpSlot).slot));
  }

  petBattleToHelp(toSlot: number) {
    return this.ask((pet) => pet.requestPetMoveBattleToHelp(this.getSlotInfoById(toSlot).slot));
  }

  requestPetEggFreeGet() {
    return this.playerPet!.requestFreeEggOpen();
  }

  requestPetEggBuy(eggId: number) {
    return this.playerPet!.requestPetEggBuy(eggId);
  }

  requestGetAtlasAwards(petId: number) {
    return this.playerPet!.requestGetAwards(petId);
  }

  requestPetDebrisExchange(id: number) {
    return this.playerPet!.requestPetDebrisExchange(id);
  }

  /** How the server knows the place of a pet that stays where it is. */
  private namePlace(slotId: number) {
    const { posType, slot: place } = this.getSlotInfoById(slotId);
    return { place, inBattle: posType === PetPosType.inBattle, inHelp: posType === PetPosType.helpBattle };
  }

  private async ask(request: (pet: GDPlayerPet) => Promise<unknown>): Promise<true> {
    await request(this.playerPet!);
    return true;
  }
}
