import { getShortageText } from '../../../app/configTexts';
import { delay } from '../../../app/time';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import { watchLosses } from '../../../ui/helpers/send';
import { MergeState } from '../mergeRules';
import type { PetManager } from '../PetManager';
import { PetManagerEvents } from '../PetManagerEvents';
import { PetType } from '../PetType';
import { PetBoardDrops } from './PetBoardDrops';

/** Seconds between two decisions. */
const PAUSE = 0.5;
/** Milliseconds between two eggs. */
const EGG_PAUSE = 200;
/** No pet is on its way meanwhile. */
const NOBODY = -1;

/** The board on which pets are merged: by a finger, or by itself while automatic merging runs. */
export class UIPetFuse extends PetBoardDrops {
  /** Seconds since the last decision in which the board was free. */
  private time = 0;

  onShow(game: GameApplication) {
    this.game = game;
    this.initSlotUI();
    for (const name of Object.values(PetManagerEvents)) this.scope.listen(game.petManager, name, this.pushEvent);
    this.scope.listen(game.rootModel, 'reconnect', this.onReconnect);
  }

  override onDestroy() {
    this.scope.dispose();
  }

  // ---- Automatic merging

  override update(seconds: number) {
    if (!this.game?.petManager.entrustStart.value || !this.game.rootModel.isInGame) return;
    // What a finger holds stays the player's, and an egg that he opens comes first.
    if (this.inNet || this.inEvent || this.isHolding || this.game.petManager.openingEgg.value) return;
    this.time += seconds;
    if (this.time < PAUSE) return;
    this.time = 0;
    this.decide();
  }

  /** Merges the lowest, else feeds, else buys eggs. */
  private async decide() {
    const { petManager, staticConfig } = this.game;
    const hasLost = watchLosses();
    const pets = this.sortedPets();
    const low = pets.filter(({ quality }) => quality < staticConfig.SettingConfig.petEntrustRemainQuality);
    const merge = this.findPair(low, MergeState.merge);
    const food = pets.filter(({ slot }) => petManager.getPetType(slot) === PetType.exp);
    const feeding = merge ? null : this.findPair(food, MergeState.lvUp);
    let goesOn = true;
    if (merge) goesOn = await this.doPetMerge(...merge);
    else if (feeding) goesOn = await this.doPetLv(...feeding);
    else if (this.checkCanBuyPetCnt(true) > 0) goesOn = await this.doBuyEgg();
    else goesOn = false;
    if (!goesOn && !hasLost()) this.stopAutoMerge();
  }

  /** Those on cells, the lowest quality first. */
  private sortedPets() {
    const { petManager } = this.game;
    return [...(petManager.playerPet?.petSlots.keys() ?? [])]
      .flatMap((slot) => {
        const pet = petManager.getPetDataBySlot(slot);
        return pet ? [{ slot, quality: pet.quality }] : [];
      })
      .sort((a, b) => a.quality - b.quality || a.slot - b.slot);
  }

  /** The first two, in this order, of whom the wanted thing comes. */
  private findPair(pets: { slot: number }[], wanted: MergeState): [from: number, to: number] | null {
    for (const [index, { slot: from }] of pets.entries()) {
      const partner = pets.slice(index + 1).find(({ slot }) => this.checkMergeStatus(from, slot).mergeState === wanted);
      if (partner) return [from, partner.slot];
    }
    return null;
  }

  stopAutoMerge() {
    this.time = 0;
    this.game.petManager.entrustStart.value = false;
  }

  /** Fills the free cells with eggs, one after the other, until the player opens one. It ends with the mode and the board. */
  doBuyEgg() {
    const { petEntrustBuyEggId } = this.game.staticConfig.SettingConfig;
    const goesOn = ({ entrustStart, openingEgg }: PetManager) => entrustStart.value && !openingEgg.value;
    return this.ask(NOBODY, async (pets, isCurrent) => {
      while (isCurrent() && goesOn(pets) && this.checkCanBuyPetCnt(false) > 0) {
        const { freeSlot: slot } = await pets.requestPetEggBuy(petEntrustBuyEggId);
        if (!isCurrent()) return;
        const eventName = PetManagerEvents.playSpine;
        await this.executePlayAction({ eventName, slot, resName: 'se_pet_upgrade', actionName: 'mix', loop: false });
        await delay(EGG_PAUSE);
      }
    });
  }

  /** How many eggs there are money and room for. With `showTips` the player reads why there are none. */
  checkCanBuyPetCnt(showTips: boolean): number {
    const { guiManager, petManager, rootModel, staticConfig } = this.game;
    const refuse = (text: string) => {
      if (showTips) guiManager.showTips(text);
      return 0;
    };
    const { petEntrustBuyEggId } = staticConfig.SettingConfig;
    const hasEgg = staticConfig.getPetEggConfigById(petEntrustBuyEggId);
    const { costId, costNum } = hasEgg ? petManager.getEggCost(petEntrustBuyEggId) : { costId: 0, costNum: 0 };
    const item = staticConfig.getItemConfigById(costId);
    if (!item) return refuse(UIText.UIPetFuseEntrust_tips_no_egg);
    const affordable = Math.floor(rootModel.getItemCount(costId) / costNum);
    if (affordable <= 0) return refuse(getShortageText(item, UIText.propItemNotEnough));
    if (petManager.isPetSlotMax()) return refuse(UIText.UIPetFuseEntrust_tips_slot_max);
    const free = petManager.petBaseData!.petSlotMax - petManager.playerPet!.petSlots.size;
    return Math.min(free, affordable);
  }
}
