import { instantiate, Node, type Point, Scope, stopTweens, tween } from '../../../engine';
import { contains } from '../../../engine/geometry';
import type { PrefabNode } from '../../../engine/prefabFormat';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAward } from '../../../generated/records';
import { View } from '../../../ui/View';
import { PetPosType } from '../PetPosType';
import { FuseLayerType } from './FuseLayerType';
import type { UIPetFuseItemBase } from './UIPetFuseItemBase';
import { UIPetFuseSlot } from './UIPetFuseSlot';
import type { UIPetFuseSlotState } from './UIPetFuseSlotState';

/** Seconds for one unit of the way. */
const SPEED = 0.0005;
/** From the middle of a cell to its lower edge. */
const EDGE = 70;
const HELP_PLACES = 3;
/** So many are made in one frame when the board opens. */
const PETS_A_FRAME = 3;

/**
 * The places of the pets' board and who stands there. All points count from the upper left corner of the grid, so those
 * of the cells go to the right and below zero; the places for battle and help lie above it.
 */
export class PetBoardPlaces extends View.with({
  petNode: Node,
  /** One for each `FuseLayerType`. */
  layers: [Node],
  fightNode: Node,
  helpListPosNode: [Node],
}) {
  /** Template of a `UIPetFuseSlot`. */
  gridPrefab!: PrefabNode;
  readonly itemSize = { width: 140, height: 140 };
  /** Columns and rows. */
  readonly girdSize = { width: 4, height: 4 };
  readonly spacingX = 0.5;
  readonly spacingY = 0.8;
  game!: GameApplication;
  protected readonly scope = new Scope(this);
  /** By client slot id. The help places are only there while the player has them unfolded. */
  readonly slotMap = new Map<number, UIPetFuseSlot>();

  // ---- Where places are

  getPosBySlot(slot: number): Point {
    const { posType, slot: place } = this.game.petManager.getSlotInfoById(slot);
    if (posType === PetPosType.inBattle) return middleOf(this.fightNode);
    if (posType === PetPosType.helpBattle) return middleOf(this.helpListPosNode[place - 1]);
    const { girdSize, itemSize, spacingX, spacingY } = this;
    const column = (place - 1) % girdSize.width;
    const row = Math.floor((place - 1) / girdSize.width);
    return {
      x: (column + 0.5) * itemSize.width + spacingX * column,
      y: -(row + 0.5) * itemSize.height - spacingY * row,
    };
  }

  /** The place under a point; -1 when there is none. */
  getSlotByUIPos({ x, y }: Point): number {
    const { clientHelpBattleSlotIdx, clientInBattleSlotIdx } = this.game.petManager;
    const help = this.helpListPosNode.findIndex(
      (node, index) => this.slotMap.has(clientHelpBattleSlotIdx + index + 1) && contains(node.boundingBox(), x, y),
    );
    if (help >= 0) return clientHelpBattleSlotIdx + help + 1;
    if (contains(this.fightNode.boundingBox(), x, y)) return clientInBattleSlotIdx;
    const { width, height } = this.getLayer(FuseLayerType.Center);
    if (x <= 0 || x >= width || y >= 0 || y <= -height) return -1;
    const column = Math.floor((x / width) * this.girdSize.width);
    const row = Math.floor((-y / height) * this.girdSize.height);
    return row * this.girdSize.width + column + 1;
  }

  getLayer(type: FuseLayerType): Node {
    return this.layers[type];
  }

  /** All layers share one frame, so the node stays where it is. */
  addNodeToLayer(node: Node, type: FuseLayerType) {
    this.getLayer(type).addChild(node);
  }

  getItem(slot: number, type: FuseLayerType): UIPetFuseItemBase | null {
    const holder = this.slotMap.get(slot);
    if (type === FuseLayerType.Bg) return holder?.bgItem ?? null;
    if (type === FuseLayerType.Center) return holder?.centerItem ?? null;
    return (type === FuseLayerType.Top && holder?.topItem) || null;
  }

  // ---- Places and their pets come and go

  /** The cells and the place for battle. Who stands there follows in the next frames, so that the screen opens at once. */
  protected initSlotUI() {
    const { width, height } = this.girdSize;
    for (let slot = 0; slot <= width * height; slot++) this.createSlotItem(slot);
    this.schedule(this.showNextPets);
  }

  private readonly showNextPets = () => {
    const missing = [...this.slotMap.keys()].filter((slot) => !this.isRight(slot));
    for (const slot of missing.slice(0, PETS_A_FRAME)) this.refreshSlot(slot);
    if (missing.length <= PETS_A_FRAME) this.unschedule(this.showNextPets);
  };

  createSlotItem(slot: number) {
    const holder = instantiate(this.gridPrefab).getComponent(UIPetFuseSlot)!;
    this.slotMap.set(slot, holder);
    this.addNodeToLayer(holder.node, FuseLayerType.None);
    holder.createBgItem({ game: this.game, slot }, this.getLayer(FuseLayerType.Bg), this.getPosBySlot(slot));
  }

  deleteSlotItem(slot: number) {
    this.slotMap.get(slot)?.node.destroy();
    this.slotMap.delete(slot);
  }

  createPetAniItem(slot: number) {
    const holder = this.slotMap.get(slot);
    if (!holder) return;
    const place = { game: this.game, slot };
    const pos = this.getPosBySlot(slot);
    holder.createCenterItem(place, this.getLayer(FuseLayerType.Center), pos);
    holder.createTopItem(place, this.getLayer(FuseLayerType.Top), pos);
    this.addNodeListener(holder.centerItem!.node);
    this.sortFuseChildren();
  }

  destoryAniItem(slot: number) {
    const holder = this.slotMap.get(slot);
    holder?.destoryCenterItem();
    holder?.destoryTopItem();
  }

  /** Makes the place show its pet, if it doesn't yet. */
  protected refreshSlot(slot: number) {
    if (this.isRight(slot)) return;
    this.destoryAniItem(slot);
    if (this.game.petManager.getPetDataBySlot(slot)) this.createPetAniItem(slot);
  }

  /** The place shows the pet that stands there, or nobody. */
  protected isRight(slot: number) {
    const shown = this.slotMap.get(slot)?.centerItem?.petId;
    return shown === this.game.petManager.getPetDataBySlot(slot)?.id;
  }

  private refreshAll(isMeant: (slot: number) => boolean) {
    for (const slot of [...this.slotMap.keys()].filter(isMeant)) {
      this.destoryAniItem(slot);
      this.refreshSlot(slot);
    }
  }

  refreshGridAni() {
    this.refreshAll((slot) => !this.isHelp(slot));
  }

  refreshHelpGridAni() {
    this.refreshAll((slot) => this.isHelp(slot));
  }

  protected isHelp(slot: number) {
    return this.game.petManager.getSlotInfoById(slot).posType === PetPosType.helpBattle;
  }

  /** Makes a new figure hear the finger. */
  protected addNodeListener(_node: Node) {}

  // ---- The places of those who help

  showHelpList() {
    for (let place = 1; place <= HELP_PLACES; place++) {
      this.createSlotItem(this.game.petManager.clientHelpBattleSlotIdx + place);
    }
    this.refreshHelpGridAni();
  }

  hideHelpList() {
    for (const slot of [...this.slotMap.keys()]) if (this.isHelp(slot)) this.deleteSlotItem(slot);
  }

  // ---- How they look and move

  setAllSlotState(state: UIPetFuseSlotState) {
    for (const slot of this.slotMap.keys()) this.setSlotState(slot, state);
  }

  protected setSlotState(slot: number, state: UIPetFuseSlotState) {
    const { centerItem, topItem } = this.slotMap.get(slot)!;
    if (centerItem) centerItem.state = state;
    if (topItem) topItem.state = state;
  }

  /** Two holders exchange what stands there; either may be empty. */
  protected sweepItems(a: UIPetFuseSlot, b: UIPetFuseSlot) {
    [a.centerItem, b.centerItem] = [b.centerItem, a.centerItem];
    [a.topItem, b.topItem] = [b.topItem, a.topItem];
  }

  /** Settles when it has arrived, and also when it goes elsewhere meanwhile. */
  async moveItem(node: Node, to: Point, speed = SPEED) {
    stopTweens(node);
    await tween(node)
      .to(Math.hypot(to.x - node.x, to.y - node.y) * speed, { x: to.x, y: to.y }, 'sineOut')
      .start();
  }

  /** Those further down stand before the others. */
  sortFuseChildren() {
    const slots = [...this.slotMap.keys()].sort((a, b) => a - b);
    for (const type of [FuseLayerType.Center, FuseLayerType.Top]) {
      const nodes = slots.flatMap((slot) => this.getItem(slot, type)?.node ?? []);
      const own = nodes.filter((node) => node.parent === this.getLayer(type));
      own.forEach((node, index) => {
        node.siblingIndex = index;
      });
    }
  }

  /** What the pets there have left behind flies off. */
  showItemDrop(slot: number, awards: ReadonlyMap<number, GDAward>) {
    if (awards.size === 0) return;
    const pos = this.getPosBySlot(slot);
    const { x, y } = this.getLayer(FuseLayerType.Bg).toWorld(pos.x, pos.y - EDGE);
    this.game.propInit.showTurntableReward(x, y, awards);
  }
}

const middleOf = ({ x, y }: Node): Point => ({ x, y });
