import { Label, Node, type Touch } from '../../../engine';
import type { GDItem } from '../../../generated/records';
import { GemIcon } from '../../../items/icons/GemIcon';
import { getItemRow } from '../../../items/itemRows';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIGemPanelType } from '../UIGemPanelType';

export interface BagGem {
  gem: GDItem;
  take(gem: GDItem, touch: Touch): void;
}

/** A gem in the bag. A finger takes it out at once, unless it lies elsewhere. */
export class UIGemPaneGemItem extends UIItemTemplate.with({
  gemIcon: GemIcon,
  /** Its quality. */
  labpin: Label,
  /** The number of its kind. */
  labId: Label,
  objMaskXiangQian: Node,
  objMaskUsed: Node,
  objMaskDraging: Node,
}) {
  declare data: BagGem;

  override addListener() {
    this.node.on('touchstart', this.onTouchStart, this);
  }

  override dataChanged() {
    const { game, scope } = this;
    const { gem } = this.data;
    const { gemstoneManager } = game;
    this.gemIcon.setData(gem.gemInfo!);
    const { id, quality } = getItemRow(game, gem.templateId);
    this.labpin.string = String(quality);
    this.labId.string = String(id);
    scope.bind(this.objMaskXiangQian, 'active', () => this.isXiangQian);
    scope.bind(this.objMaskUsed, 'active', () => this.isUsed);
    scope.bind(this.objMaskDraging, 'active', () => gemstoneManager.heldGem.value?.id === gem.id);
  }

  private get isCombining() {
    return this.game.gemstoneManager.curUIGemPanelType.value === UIGemPanelType.HeCheng;
  }

  /** What lies in any plan can't be combined. */
  private get isXiangQian() {
    const { gemstoneManager } = this.game;
    const { gem } = this.data;
    return this.isCombining ? gemstoneManager.isXiangQian(gem) : gemstoneManager.isOnBoard(gem);
  }

  private get isUsed() {
    return this.isCombining && this.game.gemstoneManager.usedHCGems.some(({ id }) => id === this.data.gem.id);
  }

  private onTouchStart(touch: Touch) {
    if (!this.isXiangQian && !this.isUsed) this.data.take(this.data.gem, touch);
  }
}
