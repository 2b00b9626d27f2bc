import { ref } from '@vue/reactivity';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, type Point, stopTweens, type Touch, tween } from '../../../engine';
import type { GDItem } from '../../../generated/records';
import { getItemRow } from '../../../items/itemRows';
import { playOnce } from '../../../ui/helpers/playOnce';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { BEST_QUALITY, COMBINED } from '../gemRules';
import { UIGemPanelType } from '../UIGemPanelType';
import type { DragGemIcon, GemDrop } from './DragGemIcon';
import { UIGemPanelHCItem } from './UIGemPanelHCItem';

interface CombiningData {
  drag: DragGemIcon;
  isOverBag(place: Point): boolean;
}

/** Units from the middle of a slot, across and up, within which a drop hits it. */
const REACH = 80;

/** Three gems of one quality go into the crucible, and with luck a better one comes out. */
export class GemCombining extends UIItemTemplate.with({
  topItems: [UIGemPanelHCItem],
  /** What may come of them. */
  hechengGailv: Label,
  btnHeCheng: Button,
  btnHeChengGray: Node,
  /** The buttons' place, empty while they melt. */
  btnHeChengNode: Node,
  effects: Node,
  labOutcome: Label,
}) {
  declare data: CombiningData;
  /** The gems are melting: what the server has made of them isn't shown yet. */
  readonly isMelting = ref(false);

  override dataChanged() {
    const { game, isMelting, scope } = this;
    const { gemstoneManager, playerManager } = game;
    this.restHC();
    this.labOutcome.node.active = false;
    this.topItems.forEach((slot, index) => {
      slot.updateItem(game, {
        gem: () => gemstoneManager.combineSlots.value.get(index) ?? null,
        take: (gem: GDItem, touch: Touch) =>
          this.data.drag.take(gem, touch, false, (drop) => this.onDragHCGemIconEnd(index, drop)),
      });
    });
    // After a lost answer some may be gone.
    scope.follow(
      () =>
        isMelting.value
          ? undefined
          : [...gemstoneManager.combineSlots.value].find(([, { id }]) => !playerManager.itemsMap.has(id)),
      (gone) => gone && this.put(gone[0], null),
    );
    const isFull = () => gemstoneManager.usedHCGems.length === COMBINED;
    scope.bind(this.btnHeCheng.node, 'active', isFull);
    scope.bind(this.btnHeChengGray, 'active', () => !isFull());
    scope.bind(this.btnHeChengNode, 'active', () => !isMelting.value);
    const chance = () => gemstoneManager.getGemstoneBlueprintGaiLv();
    scope.bind(this.hechengGailv.node, 'active', () => chance().canhecheng);
    scope.bind(this.hechengGailv, 'string', () => `${chance().name}${UIText.colon}${chance().value}`);
  }

  restHC() {
    this.game.gemstoneManager.combineSlots.value = new Map();
  }

  private put(index: number, gem: GDItem | null) {
    const { combineSlots } = this.game.gemstoneManager;
    const slots = new Map(combineSlots.value);
    slots.delete(index);
    if (gem) slots.set(index, gem);
    combineSlots.value = slots;
  }

  private qualityOf({ templateId }: GDItem) {
    return getItemRow(this.game, templateId).quality;
  }

  /** A gem of the bag was dropped, or tapped: then it goes into the first free slot. */
  onDragGemItemEnd({ gem, isTap, place }: GemDrop) {
    const { gemstoneManager, guiTipsManager } = this.game;
    const quality = this.qualityOf(gem);
    if (quality >= BEST_QUALITY) {
      guiTipsManager.showTips('UIGemPanel_best');
      return;
    }
    const slots = gemstoneManager.combineSlots.value;
    const index = isTap
      ? this.topItems.findIndex((_, slot) => !slots.has(slot))
      : this.topItems.findIndex(({ node }) => isNear(node, place));
    if (index < 0) {
      if (isTap) this.shakeSlots();
      return;
    }
    // The only gem may give way to one of another quality.
    const others = gemstoneManager.usedHCGems.filter((other, _, all) => all.length > 1 || other !== slots.get(index));
    if (others.some((other) => this.qualityOf(other) !== quality)) {
      guiTipsManager.showTips('UIGemPanel_needCompound');
      this.shakeSlots();
    } else this.put(index, gem);
  }

  /** The tapped gem doesn't fit in. */
  private shakeSlots() {
    for (const { node } of this.topItems) {
      stopTweens(node);
      tween(node).to(0.06, { angle: 9 }).to(0.1, { angle: -9 }).to(0.06, { angle: 0 }).start();
    }
  }

  /** A gem of a slot was dropped or tapped. */
  private onDragHCGemIconEnd(index: number, { isTap, place }: GemDrop) {
    if (isTap || this.data.isOverBag(place)) this.put(index, null);
  }

  /** Back to the board. */
  onCloseHecheng() {
    this.game.gemstoneManager.curUIGemPanelType.value = UIGemPanelType.XiangQian;
  }

  async onBtnHeChengClick() {
    const { effects, game, isMelting } = this;
    const { gemstoneManager, rootModel, showRewardManager, soundManager } = game;
    if (isMelting.value) return;
    // Another finger could take one of the three out again, or change it, while they melt.
    this.data.drag.cancel();
    isMelting.value = true;
    await playOnce(effects, 'effect/gem_melt', { animation: 'come' });
    // Who has left meanwhile keeps his gems.
    if (!this.isValid) return;
    const gems = new Map(gemstoneManager.usedHCGems.map((gem, index) => [index, gem.id]));
    const response = await send(() => rootModel.player!.requestCombineGem(gems));
    if (response && this.isValid) {
      const outcome = response.awards.size > 0 ? 'success' : 'failure';
      this.labOutcome.string = UIText[`UIGemPanel_${outcome}`];
      this.labOutcome.node.active = true;
      soundManager.palySound(`gem_${outcome}`);
      this.restHC();
      await playOnce(effects, `effect/gem_${outcome}`, { animation: 'come' });
      if (this.isValid) this.labOutcome.node.active = false;
    }
    isMelting.value = false;
    if (response?.awards.size) showRewardManager.showUIShowGetItems(response.awards);
  }
}

function isNear(node: Node, place: Point) {
  const { x, y } = node.toLocal(place.x, place.y);
  return Math.abs(x) <= REACH && Math.abs(y) <= REACH;
}
