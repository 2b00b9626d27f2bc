import { computed, shallowRef } from '@vue/reactivity';
import { deliver } from '../../../app/deliver';
import { ofPlayer } from '../../../app/PlayerScope';
import { Node, type Point, type Touch } from '../../../engine';
import type { GDItem } from '../../../generated/records';
import { type Cell, cellsOf } from '../../../items/gemShape';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { BOARD, CELLS, countUnits, isOnBoard, tierOf } from '../gemRules';
import type { DragGemIcon, GemDrop } from './DragGemIcon';
import { type CoveredCell, UIGemPanelXQNulllItem } from './UIGemPanelXQNulllItem';

/** A gem, and where the upper left corner of its shape lies. */
interface PlacedGem extends Cell {
  gem: GDItem;
}

type Placed = ReadonlyMap<string, PlacedGem>;

interface BoardData {
  drag: DragGemIcon;
  /** The player lays gems; else he only looks. */
  isEditing(): boolean;
  /** What is dropped there leaves the board. */
  isOverBag(place: Point): boolean;
}

/** What the player has done and the server may not know yet. The panel can be closed and opened again meanwhile. */
const ownWork = ofPlayer(() => ({
  /** The current plan as he has it, as long as changes are without an answer. */
  placed: shallowRef<Placed | null>(null),
  /** How many those are. */
  saves: 0,
  /** Until all of them have one. */
  saved: Promise.resolve() as Promise<unknown>,
  /** Another plan is on its way. What would be laid now would lie in the wrong one. */
  isSwitching: false,
}));

/** Units from the middle of a cell within which a gem's corner must be dropped. */
const REACH = 50;

/**
 * The board of the worn blueprint. Every change is sent at once, as the whole board; until all answers are there it shows
 * what the player has done, and otherwise the plan as the server has it.
 */
export class GemBoard extends UIItemTemplate.with({
  topGemItems: [UIGemPanelXQNulllItem],
  /** Shines while the whole board is covered. */
  effectXiangQianFull: Node,
}) {
  declare data: BoardData;
  private readonly work = ownWork.value;
  /** What lies on it, by item id. It follows the plan also while a gem is held, which may come to lie in another one. */
  private readonly placed = computed<Placed>(() => this.work.placed.value ?? this.plan);

  override addListener() {
    this.node.on('touchstart', this.onTouchStart, this);
  }

  override dataChanged() {
    this.scope.follow(
      () => this.covered,
      (covered) => this.show(covered),
    );
    this.scope.watch(
      () => this.target,
      (target) => {
        for (const [index, { mark }] of this.topGemItems.entries()) mark.active = target.includes(index);
      },
    );
  }

  /** The cells on which the held gem would come to lie. */
  private get target(): number[] {
    const aim = this.data.isEditing() && this.data.drag.aim.value;
    const place = aim && this.findPlace(aim);
    return place ? this.calculationGemPositon(place).map(numberOf) : [];
  }

  /** The current plan as the server has it. */
  private get plan(): Placed {
    const { currentGemPlanIndex, gemPlans, itemsMap } = this.game.playerManager;
    const slots = [...(gemPlans?.get(currentGemPlanIndex)?.gems.values() ?? [])];
    const gems = slots.map(({ itemId, x, y }) => ({ gem: itemsMap.get(itemId)!, x, y }));
    return new Map(gems.filter(({ gem }) => gem?.gemInfo).map((placed) => [placed.gem.id, placed]));
  }

  async switchPlan(index: number) {
    const { work } = this;
    const { currentGemPlanIndex } = this.game.playerManager;
    if (work.isSwitching || index === currentGemPlanIndex) return;
    this.data.drag.cancel();
    work.isSwitching = true;
    // Until then the board shows changes to the old plan, and would take them along into the new one.
    await work.saved;
    if (work !== ownWork.value) return; // Another player is in the game.
    await send(() => this.game.rootModel.player!.requestSwitchGemPlan(index));
    work.isSwitching = false;
  }

  // ---- What lies on it

  has({ id }: GDItem) {
    return this.placed.value.has(id);
  }

  /** How many units of each rule its gems make. */
  get units() {
    return countUnits(
      [...this.placed.value.values()].map(({ gem }) => gem.gemInfo!),
      this.allowed,
    );
  }

  /** Tiers that the worn blueprint counts. */
  private get allowed(): readonly number[] {
    const { gemstoneManager, staticConfig } = this.game;
    const templateId = gemstoneManager.getCurBlueprintData()?.templateId ?? 0;
    return staticConfig.getBluePrintConfigById(templateId)?.allowGemQuality ?? [];
  }

  /** What each cell shows, by its number. The held gem lies nowhere. */
  private get covered(): ReadonlyMap<number, CoveredCell> {
    const { allowed, game } = this;
    const held = game.gemstoneManager.heldGem.value;
    const covered = new Map<number, CoveredCell>();
    for (const placed of this.placed.value.values()) {
      const { gem } = placed;
      if (gem.id === held?.id) continue;
      const info = gem.gemInfo!;
      const outline = game.staticConfig.getGemConfigById(gem.templateId)?.outline ?? [];
      this.calculationGemPositon(placed).forEach((cell, index) => {
        const edges = (outline[index] ?? '').split(',');
        covered.set(numberOf(cell), { color: info.colors.get(index), counts: allowed.includes(tierOf(info)), edges });
      });
    }
    return covered;
  }

  private show(covered: ReadonlyMap<number, CoveredCell>) {
    for (const [index, cell] of this.topGemItems.entries()) cell.show(covered.get(index));
    const isFull = covered.size === CELLS;
    if (isFull && !this.effectXiangQianFull.active) this.game.soundManager.palySound('gem_full');
    this.effectXiangQianFull.active = isFull;
  }

  /** The cells that a gem covers. */
  calculationGemPositon({ gem, x, y }: PlacedGem): Cell[] {
    return cellsOf(gem.gemInfo!.shape).map((cell) => ({ x: x + cell.x, y: y + cell.y }));
  }

  // ---- Laying gems

  private onTouchStart(touch: Touch) {
    const { data, work } = this;
    if (!data.isEditing() || work.isSwitching) return;
    const { x, y } = this.node.toLocal(touch.x, touch.y);
    const touched = this.topGemItems.findIndex(({ node }) => {
      const { width, height } = node;
      return Math.abs(x - node.x) <= width / 2 && Math.abs(y - node.y) <= height / 2;
    });
    const placed = [...this.placed.value.values()].find((one) =>
      this.calculationGemPositon(one).some((cell) => numberOf(cell) === touched),
    );
    if (!placed) return;
    const corner = this.topGemItems[numberOf(placed)].node;
    data.drag.takeFrom(corner.toWorld(), placed.gem, touch, (drop) => this.onDragGemIconEnd(drop));
  }

  /** A gem of the bag was dropped. */
  onDragGemItemEnd(drop: GemDrop) {
    const place = this.findPlace(drop);
    if (place && !this.has(drop.gem)) this.lay(place);
  }

  /** A gem of the board was dropped: it lies elsewhere now, goes back into the bag, or stays. */
  onDragGemIconEnd(drop: GemDrop) {
    const place = this.findPlace(drop);
    if (place) this.lay(place);
    else if (this.data.isOverBag(drop.corner)) this.remove(drop.gem);
  }

  /** Where a dropped gem comes to lie: its corner on the nearest cell. Null where it doesn't fit. */
  private findPlace({ corner, gem }: GemDrop): PlacedGem | null {
    if (this.work.isSwitching) return null;
    const { x, y } = this.node.toLocal(corner.x, corner.y);
    const ways = this.topGemItems.map(({ node }) => Math.hypot(node.x - x, node.y - y));
    const nearest = ways.indexOf(Math.min(...ways));
    if (ways[nearest] >= REACH) return null;
    const place = { gem, x: nearest % BOARD, y: Math.floor(nearest / BOARD) };
    const others = [...this.placed.value.values()].filter((other) => other.gem.id !== gem.id);
    const taken = new Set(others.flatMap((other) => this.calculationGemPositon(other).map(numberOf)));
    const fits = this.calculationGemPositon(place).every((cell) => isOnBoard(cell) && !taken.has(numberOf(cell)));
    return fits ? place : null;
  }

  private lay(place: PlacedGem) {
    this.game.soundManager.palySound('gem_lay');
    this.change(new Map(this.placed.value).set(place.gem.id, place));
  }

  private remove({ id }: GDItem) {
    const placed = new Map(this.placed.value);
    placed.delete(id);
    this.change(placed);
  }

  private async change(placed: Placed) {
    const { work } = this;
    work.placed.value = placed;
    const columns = new Map([...placed].map(([id, { x }]) => [id, x]));
    const rows = new Map([...placed].map(([id, { y }]) => [id, y]));
    work.saves++;
    const { player } = this.game.rootModel;
    const save = deliver(
      () => player!.requestSaveGems(columns, rows),
      () => work.placed.value === placed,
    );
    work.saved = work.saved.then(() => save);
    await save;
    if (--work.saves === 0) work.placed.value = null;
  }
}

const numberOf = ({ x, y }: Cell) => x + BOARD * y;
