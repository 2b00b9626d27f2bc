import { countText } from '../../app/amounts';
import { ofPlayer } from '../../app/PlayerScope';
import type { UIText } from '../../app/UIText';
import type { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { EMFishSlot, GDAward, GDFishData, GDFishEquip, UIFishBaseType } from '../../generated/records';
import type { PanelName } from '../../ui/Panel';
import type { FishFigure } from './fishing.data';
import type { Properties, SellAward } from './fishRules';

type Awards = ReadonlyMap<unknown, GDAward>;

/** What hangs on the line. */
export interface Catch {
  readonly fishData: GDFishData | null;
  readonly triggerBroken?: boolean;
  readonly triggerMiss?: boolean;
}

/** The fish that the player keeps. */
export interface Aquarium {
  /** Places for each type of fish, from type 1 on. */
  readonly places: readonly number[];
  readonly showFishes: ReadonlyMap<string, GDFishData>;
}

/** What the panels show of a kind of fish. */
export interface FishRow extends Readonly<FishFigure> {
  readonly id: number;
  readonly type: number;
  readonly quality: number;
  readonly effectType: readonly number[];
  readonly effectValue: readonly number[];
}

/** The marks on the panel of a catch. */
export interface CatchMarks {
  newRecond?: boolean;
  newAtlas?: boolean;
  mutation?: boolean;
}

/**
 * One way of fishing: all in which it differs from another. The scene, the panel of the catch and the baits ask it, so
 * that they serve every way. `fishManager.getMode(type)` has the one for a type; who brings another adds it there.
 */
export abstract class UIFishBaseData {
  private readonly casting = ofPlayer(() => false);
  /** Milliseconds after the end of a cast before the client ends it. */
  readonly margin: number = 0;
  /** A strong fish, or one that breaks the line, is fought once more for whoever comes back after the cast. */
  readonly replaysFights: boolean = true;

  constructor(
    readonly game: GameApplication,
    readonly type: UIFishBaseType,
  ) {}

  // ---- The cast

  /** From the press until the catch hangs on the line. Can be watched. */
  get inFishing() {
    return this.casting.value;
  }

  set inFishing(isCasting: boolean) {
    this.casting.value = isCasting;
  }

  /** 0: no cast is open. */
  abstract get fishingStartTime(): number;
  abstract get fishingEndTime(): number;
  abstract get fishingResult(): Catch | null;

  /** A catch waits for a decision. */
  hasFishResult() {
    return Boolean(this.fishingResult?.fishData?.id);
  }

  inFishingTime() {
    const { serverTime } = this.game.tesselManager;
    return this.fishingStartTime > 0 && serverTime <= this.fishingEndTime;
  }

  /** He has never fished here: tell him where to tap. */
  abstract get showNewPlayerTips(): boolean;
  abstract getEquipData(slot: EMFishSlot): GDFishEquip | null;
  abstract getAllFishProperty(): Properties;
  /** Whether he can cast; if not he reads why. */
  abstract getFishCsondition(): Promise<boolean>;
  abstract reqFish(): Promise<unknown>;
  /** Nothing when no cast is open. */
  abstract reqFishEnd(): Promise<{ awards: Awards } | undefined>;
  /** Against the player's strength. */
  abstract getFishPower(templateId: number, length: number): number;
  /** `step` says in the operator's statistics why. */
  traceCast(_step: string) {}
  traceResume() {}

  // ---- Automatic fishing, where there is any

  readonly supportEntrust: boolean = false;

  get isEntrustIng() {
    return false;
  }

  /** It goes on once the player has decided about a catch. */
  get entrustPanelClose() {
    return false;
  }

  set entrustPanelClose(_goesOn: boolean) {}

  /** Deals with the catch; true when it is one for the player. */
  async entrustDecide(_posNode: Node) {
    return false;
  }

  /** Sells what is still there although nothing was caught; silver flies from `posNode`. */
  async sellLeftover(_posNode: Node) {}

  onEntrustStart() {}
  onEntrustStop() {}
  onSaveEntrustData() {}
  /** It stops for a catch, or because the player wants it. */
  pauseEntrust(_goesOnAfterwards: boolean) {}
  /** The scene casts by itself from now on, or not any more. */
  entryFishPanel() {}
  resumeFishingEntrust() {}

  // ---- The catch

  abstract getFishConf(templateId: number): FishRow | undefined;
  abstract getFishSellAwardInfo(templateId: number, length: number, isFromAquarium?: boolean): SellAward[];
  abstract getSingleFishAttribute(templateId: number, length: number): Properties;
  /** The attribute by which the aquarium's list names a fish, in place of values; 0: it has none. */
  getSpecialAttribute(_templateId: number) {
    return 0;
  }
  abstract getMarks(): CatchMarks;
  /** Captions of the price, and the question before a precious fish is given away. */
  abstract readonly priceText: keyof typeof UIText;
  abstract readonly handleQuestion: keyof typeof UIText;
  /** Hands it in, in place of selling it. */
  readonly isDeliver: boolean = false;
  /** Sells or hands in what hangs on the line. */
  abstract handleCatch(): Promise<{ awards: Awards }>;

  needSubmitOrder(_templateId: number) {
    return false;
  }

  /** Nobody can do anything about a catch any more: its panels close. Can be watched. */
  get isOver() {
    return false;
  }

  // ---- The aquarium

  /** Null until it has arrived. */
  abstract getAquarium(): Aquarium | null;
  /** Its next level calls for the player. Can be watched. */
  get canGrowAquarium() {
    return false;
  }
  abstract readonly aquariumTitle: keyof typeof UIText;
  /** Gives it its next level. */
  abstract readonly growthPanel: PanelName;
  /** Puts in what hangs on the line; it may bring something. */
  abstract keepCatch(): Promise<Awards | undefined>;
  /** Sells or hands in a fish of the aquarium. */
  abstract giveKept(fishId: string): Promise<{ awards: Awards }>;

  // ---- Baits

  abstract get curUseBaitId(): number;
  /** The one that never runs out. */
  abstract get fishBaitInitId(): number;
  abstract reqChangeBait(baitId: number): Promise<unknown>;
  /** What a bait does; `addProEffect`: as much better as everything else makes it. */
  abstract getBaitProperty(baitId: number, addProEffect: boolean): Properties;

  /** How many of it the player has. */
  baitText(baitId: number) {
    return baitId === this.fishBaitInitId ? '∞' : countText(this.game.rootModel.getItemCount(baitId));
  }

  isBaitBanned(_baitId: number) {
    return false;
  }
}
