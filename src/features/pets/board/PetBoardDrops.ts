import { UIText } from '../../../app/UIText';
import { Node, type Point, stopTweens, type Touch } from '../../../engine';
import { sameAnswer } from '../../../net/AskedAlready';
import { send } from '../../../ui/helpers/send';
import { decideOnCells, MergeState } from '../mergeRules';
import type { PetManager } from '../PetManager';
import { PetPosType } from '../PetPosType';
import { PetType } from '../PetType';
import { FuseLayerType } from './FuseLayerType';
import { PetBoardPlayback } from './PetBoardPlayback';
import { UIPetFuseGridCenter } from './UIPetFuseGridCenter';
import { UIPetFuseSlotState } from './UIPetFuseSlotState';

/** Units that a finger travels before it drags; a shorter way is a tap. */
const DRAG_WAY = 20;

/** Seconds within which the server tells of what it has agreed to. */
const EVENT_DELAY = 0.3;

/** What a drop comes to. */
export interface Decision {
  mergeState: MergeState;
  /** Why nothing comes of it. */
  msg?: string;
}

type Decide = (from: number, to: number) => Decision;

/** A finger takes a pet and drops it elsewhere: that asks the server for what it means. */
export class PetBoardDrops extends PetBoardPlayback.with({
  /** Around the place where the held pet would go. */
  aimNode: Node,
}) {
  /** The held pet. */
  private touchBtnNode: Node | null = null;
  private startTouchId = -1;
  /** Where it was taken from. */
  private touchNodeOriSlot = -1;
  private isDrag = false;
  private moveDistance = 0;
  private aimedSlot = -1;
  /** Counts what the board has asked for: an answer from before a reconnection changes nothing any more. */
  private asked = 0;

  // ---- The finger

  protected override addNodeListener(node: Node) {
    node.on('touchstart', this.onPetAniTouchStart, this);
    node.on('touchmove', this.onPetAniTouchMove, this);
    node.on('touchend', this.onPetAniTouchEnd, this);
    node.on('touchcancel', this.onPetAniTouchCancel, this);
  }

  /** Also while events play: they may have ended the pet that was held. */
  protected get isHolding() {
    return !!this.touchBtnNode?.isValid;
  }

  onPetAniTouchStart(touch: Touch) {
    // Further fingers take nothing.
    if (this.inEvent || this.inNet || this.isHolding) return;
    const figure = touch.current.getComponent(UIPetFuseGridCenter)!;
    // It may still be flying back.
    stopTweens(figure.node);
    this.touchBtnNode = figure.node;
    this.startTouchId = touch.id;
    this.touchNodeOriSlot = figure.data!.slot;
    this.isDrag = false;
    this.moveDistance = 0;
    this.addNodeToLayer(figure.node, FuseLayerType.Move);
    this.markSlots();
  }

  /** The held pet is never behind the finger, whatever else happens on the board. */
  onPetAniTouchMove(touch: Touch) {
    const node = this.touchBtnNode;
    if (touch.id !== this.startTouchId || !node?.isValid) return;
    const isFirst = this.moveDistance === 0;
    const { x, y } = this.getLayer(FuseLayerType.Move).toLocal(touch.x, touch.y);
    if (isFirst) node.getComponent(UIPetFuseGridCenter)!.lift((x - node.x) / node.scaleX, (y - node.y) / node.scaleY);
    node.setPosition(x, y);
    this.moveDistance += Math.hypot(touch.deltaX, touch.deltaY);
    if (this.moveDistance >= DRAG_WAY) this.isDrag = true;
    this.aimAt(this.getSlotByUIPos(node));
  }

  private aimAt(slot: number) {
    if (slot === this.aimedSlot) return;
    this.aimedSlot = slot;
    const { aimNode } = this;
    aimNode.active = slot >= 0 && this.checkMergeStatus(this.touchNodeOriSlot, slot).mergeState !== MergeState.none;
    if (!aimNode.active) return;
    const { x, y } = this.getPosBySlot(slot);
    aimNode.setPosition(x, y);
  }

  onPetAniTouchEnd(touch: Touch) {
    const { touchNodeOriSlot: from, isDrag } = this;
    const place = this.letGo(touch);
    if (!place) return;
    if (this.inEvent || this.inNet) {
      this.doItemMoveBack(from);
    } else if (isDrag) {
      // As any other press does.
      this.game.guideManager.hideHand();
      this.dropPet(from, this.getSlotByUIPos(place));
    } else {
      this.doItemMoveBack(from);
      this.clickItem(from);
    }
  }

  onPetAniTouchCancel(touch: Touch) {
    if (this.letGo(touch)) this.doItemMoveBack(this.touchNodeOriSlot);
  }

  /** The finger holds nothing any more; gives the place where it lets go. */
  private letGo(touch: Touch): Point | null {
    const node = this.touchBtnNode;
    if (touch.id !== this.startTouchId || !node?.isValid) return null;
    this.touchBtnNode = null;
    this.startTouchId = -1;
    this.aimAt(-1);
    this.addNodeToLayer(node, FuseLayerType.Center);
    node.getComponent(UIPetFuseGridCenter)!.drop();
    return { x: node.x, y: node.y };
  }

  clickItem(slot: number) {
    const data = this.game.petManager.getPetDataBySlot(slot);
    if (data) this.game.guiManager.pushPanel('UIPetInfoPanel', { data, solt: slot });
  }

  doItemMoveBack(slot: number) {
    this.clearMarks();
    this.sendHome(slot);
  }

  // ---- Marks

  /** Shows with whom something would come of the held pet. */
  private markSlots() {
    const from = this.touchNodeOriSlot;
    const isOnCell = this.kindOf(from) === PetPosType.normal;
    for (const slot of this.slotMap.keys()) {
      const { mergeState } = this.checkMergeStatus(from, slot);
      this.setSlotState(slot, isOnCell ? markOf(mergeState) : UIPetFuseSlotState.grey);
    }
    this.setSlotState(from, UIPetFuseSlotState.drag);
  }

  protected override clearMarks() {
    if (!this.isHolding) super.clearMarks();
  }

  /** Others may have come while a pet is held, or the held one may have gone. */
  protected override afterSettling() {
    if (this.isHolding) {
      this.markSlots();
      return;
    }
    this.aimAt(-1);
    this.clearMarks();
  }

  /** Another finger may hold one of them. */
  override hideHelpList() {
    super.hideHelpList();
    this.settle();
  }

  // ---- What a drop means

  private readonly checks: Record<PetPosType, Partial<Record<PetPosType, Decide>>> = {
    [PetPosType.normal]: {
      [PetPosType.normal]: (from, to) => this._checkNormal2Normal(from, to),
      [PetPosType.inBattle]: this.orSwap(MergeState.upBattle, MergeState.sweepUpBattle),
      [PetPosType.helpBattle]: this.orSwap(MergeState.upHelp, MergeState.sweepNormalToHelp),
    },
    [PetPosType.inBattle]: {
      [PetPosType.normal]: this.orSwap(MergeState.downBattle, MergeState.sweepDownBattle),
      [PetPosType.helpBattle]: () => ({ mergeState: MergeState.sweepBattleToHelp }),
    },
    [PetPosType.helpBattle]: {
      [PetPosType.normal]: this.orSwap(MergeState.downHelp, MergeState.sweepHelpToNormal),
      [PetPosType.inBattle]: () => ({ mergeState: MergeState.sweepHelpToBattle }),
      [PetPosType.helpBattle]: () => ({ mergeState: MergeState.sweepHelpToHelp }),
    },
  };

  private kindOf(slot: number) {
    return this.game.petManager.getSlotInfoById(slot).posType;
  }

  checkMergeStatus(from: number, to: number): Decision {
    const { petManager } = this.game;
    const nothing = { mergeState: MergeState.none };
    if (from === to || to < 0 || !petManager.isSlotOpen(to)) return nothing;
    if (!petManager.getPetDataBySlot(from)) return { ...nothing, msg: UIText.UIPetFuse_ts_error };
    return this.checks[this.kindOf(from)][this.kindOf(to)]?.(from, to) ?? nothing;
  }

  _checkNormal2Normal(from: number, to: number): Decision {
    const { petManager, staticConfig } = this.game;
    const pet = petManager.getPetDataBySlot(from)!;
    const { mergeState, refusal } = decideOnCells(staticConfig, pet, petManager.getPetDataBySlot(to));
    return { mergeState, msg: refusal && UIText[refusal] };
  }

  /** Onto a free place, or in exchange for whoever stands there. */
  private orSwap(free: MergeState, taken: MergeState): Decide {
    return (_, to) => ({ mergeState: this.game.petManager.getPetDataBySlot(to) ? taken : free });
  }

  // ---- Asking the server

  private readonly petTouchEndFunc: Record<MergeState, ((from: number, to: number) => unknown) | null> = {
    [MergeState.none]: null,
    [MergeState.merge]: (from, to) => this.doPetMerge(from, to),
    [MergeState.lvUp]: (from, to) => this.doPetLv(from, to),
    [MergeState.move]: (from, to) => this.ask(from, (pets) => pets.reqPetMove(from, to)),
    [MergeState.upBattle]: (from) => this.ask(from, (pets) => pets.petSetBattle(from, true)),
    [MergeState.sweepUpBattle]: (from) => this.doTakePlace(from, (pets) => pets.petSetBattle(from, true)),
    [MergeState.downBattle]: (from, to) => this.ask(from, (pets) => pets.petSetBattle(to, false)),
    [MergeState.sweepDownBattle]: (from, to) => this.ask(from, (pets) => pets.petSetBattle(to, true)),
    [MergeState.toExp]: (from, to) => this.doPetMystery(from, to),
    [MergeState.upHelp]: (from, to) => this.ask(from, (pets) => pets.petSetHelp(from, to)),
    [MergeState.sweepNormalToHelp]: (from, to) => this.doTakePlace(from, (pets) => pets.petSetHelp(from, to)),
    [MergeState.downHelp]: (from, to) => this.ask(from, (pets) => pets.petUnSetHelp(from, to)),
    [MergeState.sweepHelpToNormal]: (from, to) => this.ask(from, (pets) => pets.petSetHelp(to, from)),
    [MergeState.sweepBattleToHelp]: (from, to) => this.ask(from, (pets) => pets.petBattleToHelp(to)),
    [MergeState.sweepHelpToBattle]: (from) => this.ask(from, (pets) => pets.petHelpToBattle(from)),
    [MergeState.sweepHelpToHelp]: (from, to) => this.ask(from, (pets) => pets.petMoveInHelp(from, to)),
  };

  private dropPet(from: number, to: number) {
    const { mergeState, msg } = this.checkMergeStatus(from, to);
    const act = this.petTouchEndFunc[mergeState];
    if (act) {
      // It waits there until the server has agreed.
      act(from, to);
      return;
    }
    this.doItemMoveBack(from);
    if (msg) this.game.guiManager.showTips(msg);
  }

  /** False when the server refuses or can't be reached: the player knows why, and the pet goes back. */
  protected async ask(from: number, request: (pets: PetManager, isCurrent: () => boolean) => Promise<unknown>) {
    const number = ++this.asked;
    const isCurrent = () => number === this.asked && this.isValid;
    this.inNet = true;
    // The board may have been closed and opened again while the same was on its way.
    const isDone = (await send(() => request(this.game.petManager, isCurrent).catch(sameAnswer))) !== null;
    // After a lost connection the board has begun anew.
    if (!isCurrent()) return true;
    this.inNet = false;
    if (!isDone) this.doItemMoveBack(from);
    // What is to be played may come after the answer.
    this.scheduleOnce(this.settle, EVENT_DELAY);
    return isDone;
  }

  doPetMerge(from: number, to: number) {
    return this.ask(from, (pets) => pets.reqPetFuse(from, to));
  }

  doPetLv(from: number, to: number) {
    return this.ask(from, (pets) => pets.reqPetLvUp(from, to));
  }

  /** A pet takes another one's place beside the grass. Who meant to feed that one hears why it has been sent away. */
  private async doTakePlace(from: number, request: (pets: PetManager) => Promise<unknown>) {
    const isFood = this.game.petManager.getPetType(from) === PetType.exp;
    const isDone = await this.ask(from, request);
    if (isDone && isFood) this.game.guiManager.showTips(UIText.UIPetFuse_ts_food);
  }

  /** Asks the player first. */
  async doPetMystery(from: number, to: number) {
    const isMystery = this.game.petManager.getPetType(from) === PetType.mysteryPet;
    const [mysterySlot, targetSlot] = isMystery ? [from, to] : [to, from];
    const func = (isSure: boolean) => {
      if (isSure) {
        this.ask(from, (pets) => pets.petMysteryUse(from, to));
        return;
      }
      this.inNet = false;
      if (this.isValid) this.doItemMoveBack(from);
    };
    this.inNet = true;
    const panel = await this.game.guiManager.pushPanelFrom(this, 'UIPetMysteryUseConfirm', {
      func,
      mysterySlot,
      targetSlot,
    });
    if (!panel) func(false);
  }

  /** What was under way is lost; the board shows what the server has. */
  protected onReconnect() {
    this.asked++;
    this.inNet = false;
    this.aniEvents = [];
    this.aimAt(-1);
    this.refreshGridAni();
    this.refreshHelpGridAni();
  }
}

function markOf(state: MergeState): UIPetFuseSlotState {
  switch (state) {
    case MergeState.lvUp:
      return UIPetFuseSlotState.waitLvUp;
    case MergeState.merge:
      return UIPetFuseSlotState.waitMerge;
    case MergeState.toExp:
      return UIPetFuseSlotState.waitToExp;
    case MergeState.none:
    case MergeState.sweepUpBattle:
    case MergeState.sweepNormalToHelp:
      return UIPetFuseSlotState.grey;
    default:
      return UIPetFuseSlotState.stand;
  }
}
