import { instantiate, reportError } from '../../../engine';
import type { PrefabNode } from '../../../engine/prefabFormat';
import { playOnce } from '../../../ui/helpers/playOnce';
import type { PetManagerEvents as Event, PetEvent } from '../PetManagerEvents';
import { FuseLayerType } from './FuseLayerType';
import { PetBoardPlaces } from './PetBoardPlaces';
import { UIPetFuseEffectItem } from './UIPetFuseEffectItem';
import { UIPetFuseSlotState } from './UIPetFuseSlotState';

/** Effects lie so far below the middle of a place, where the feet are. */
const FEET = 35.167;
const EFFECTS = 'se_pet_upgrade';

type Play<E extends Event> = (event: PetEvent<E>) => unknown;

/** Plays what happens to the pets, one event after the other. */
export class PetBoardPlayback extends PetBoardPlaces {
  /** Template of a `UIPetFuseEffectItem`. */
  effectPrefab!: PrefabNode;
  /** A request of the board is under way, or a question about one. */
  inNet = false;
  /** Events are being played. */
  inEvent = false;
  aniEvents: PetEvent[] = [];

  private readonly aniEventType: { [E in Event]: Play<E> } = {
    newPet: ({ slot }) => this.executePetNew(slot),
    mergePet: (event) => this.executePetMerge(event),
    upgradePet: (event) => this.executePetLvUp(event),
    movePet: ({ fromSlot, toSlot }) => this.executePetSweep(fromSlot, toSlot),
    petInBattle: ({ slot }) => this.executePetSweep(slot, this.game.petManager.clientInBattleSlotIdx),
    petDownBattle: ({ slot }) => this.executePetSweep(this.game.petManager.clientInBattleSlotIdx, slot),
    playSpine: (event) => this.executePlayAction(event),
    mysteryUse: (event) => this.executePetMysteryUse(event),
    petInHelp: ({ fromSlot, toSlot }) => this.executePetSweep(fromSlot, toSlot),
    petDownHelp: ({ fromSlot, toSlot }) => this.executePetSweep(fromSlot, toSlot),
    moveInHelp: ({ fromSlot, toSlot }) => this.executePetSweep(fromSlot, toSlot),
  };

  pushEvent(event: PetEvent) {
    this.aniEvents.push(event);
    if (!this.inEvent) this.exec();
  }

  private async exec() {
    this.inEvent = true;
    while (this.aniEvents.length > 0 && this.isValid) {
      const event = this.aniEvents.shift()!;
      try {
        await (this.aniEventType[event.eventName] as Play<Event>)(event);
      } catch (error) {
        reportError(error, `The pets' board can't play ${event.eventName}:`);
      }
    }
    this.inEvent = false;
    this.settle();
  }

  /**
   * Whenever nothing is under way, each place shows its pet, and each pet stands in its place, whatever events came late
   * or never.
   */
  protected readonly settle = () => {
    if (this.inEvent || this.inNet || !this.isValid) return;
    for (const slot of this.slotMap.keys()) {
      this.refreshSlot(slot);
      this.sendHome(slot);
    }
    this.afterSettling();
  };

  protected afterSettling() {}

  /** The pet of this place goes where it belongs. */
  protected async sendHome(slot: number) {
    const figure = this.slotMap.get(slot)?.centerItem;
    if (!figure || figure.node.parent !== this.getLayer(FuseLayerType.Center)) return;
    const home = this.getPosBySlot(slot);
    if (figure.node.x === home.x && figure.node.y === home.y) return;
    await this.moveItem(figure.node, home);
    if (this.isValid) this.sortFuseChildren();
  }

  /** Nobody is held any more, so all look as usual. */
  protected clearMarks() {
    this.setAllSlotState(UIPetFuseSlotState.stand);
  }

  // ---- Events

  /** Two can tell of the same pet, and it may have come from another place of the board. */
  private executePetNew(slot: number) {
    const id = this.game.petManager.getPetDataBySlot(slot)?.id;
    const isShown = [...this.slotMap.values()].some(({ centerItem }) => centerItem?.petId === id);
    if (!isShown) this.refreshSlot(slot);
  }

  /** Whoever stands at one place goes to the other, and back. */
  private async executePetSweep(fromSlot: number, toSlot: number) {
    this.clearMarks();
    const slots = [fromSlot, toSlot];
    const [from, to] = slots.map((slot) => this.slotMap.get(slot));
    if (!from || !to) {
      // One of them is folded away.
      for (const slot of slots) if (this.slotMap.has(slot)) this.refreshSlot(slot);
      return;
    }
    if (!from.centerItem || slots.every((slot) => this.isRight(slot))) return;
    this.sweepItems(from, to);
    await Promise.all(slots.map((slot) => this.travel(slot)));
    this.sortFuseChildren();
  }

  /** The pet of a place comes there from wherever it is; its level waits for it. */
  private async travel(slot: number) {
    const { centerItem, topItem } = this.slotMap.get(slot)!;
    if (!centerItem || !topItem) return;
    const to = this.getPosBySlot(slot);
    topItem.node.active = false;
    await this.moveItem(centerItem.node, to);
    if (!centerItem.isValid) return;
    const place = { game: this.game, slot };
    centerItem.data = place;
    topItem.data = place;
    topItem.node.setPosition(to.x, to.y);
    topItem.node.active = true;
  }

  private executePetMerge({ fromSlot, toSlot, awards }: PetEvent<Event.mergePet>) {
    this.meet(fromSlot, toSlot);
    this.playMergeSpine(toSlot);
    this.showItemDrop(toSlot, awards);
  }

  private executePetLvUp(event: PetEvent<Event.upgradePet>) {
    const { fromSlot, toSlot, awards } = event;
    this.meet(fromSlot, toSlot);
    if (this.game.petManager.entrustStart.value) this.playMergeSpine(toSlot);
    else this.playUpgradeSpine(toSlot, event);
    this.showItemDrop(toSlot, awards);
  }

  private executePetMysteryUse({ fromSlot, toSlot }: PetEvent<Event.mysteryUse>) {
    this.meet(fromSlot, toSlot);
    this.playMysterySpine(toSlot);
  }

  /** Two pets are gone; what comes of them stands at the second place. */
  private meet(fromSlot: number, toSlot: number) {
    this.clearMarks();
    for (const slot of [fromSlot, toSlot]) {
      this.destoryAniItem(slot);
      this.refreshSlot(slot);
    }
    this.slotMap.get(toSlot)?.centerItem?.appear();
  }

  // ---- Effects

  /** Settles when it has played. */
  async executePlayAction({ slot, resName, actionName }: PetEvent<Event.playSpine>) {
    this.slotMap.get(slot)?.centerItem?.appear();
    await this.playSpine(resName, actionName, slot);
  }

  private playSpine(resName: string, animation: string, slot: number) {
    const { x, y } = this.getPosBySlot(slot);
    return playOnce(this.getLayer(FuseLayerType.Top), `effect/${resName}`, { animation, x, y: y - FEET });
  }

  private playMergeSpine(slot: number) {
    this.game.soundManager.palySound('pet_merge');
    this.playSpine(EFFECTS, 'merge', slot);
  }

  private playMysterySpine(slot: number) {
    this.game.soundManager.palySound('pet_merge');
    this.playSpine(EFFECTS, 'mystery', slot);
  }

  /** What the pet has learnt by eating. */
  private async playUpgradeSpine(slot: number, eventData: PetEvent<Event.upgradePet>) {
    const node = instantiate(this.effectPrefab);
    const { x, y } = this.getPosBySlot(slot);
    node.setPosition(x, y);
    this.getLayer(FuseLayerType.Top).addChild(node);
    node.getComponent(UIPetFuseEffectItem)!.setData(this.game, { eventData, completeCallback: () => node.destroy() });
  }
}
