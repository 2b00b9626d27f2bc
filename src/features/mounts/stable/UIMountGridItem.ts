import { levelText } from '../../../app/amounts';
import { Label, Node } from '../../../engine';
import type { GDItem } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showMountSlot, slotParts } from '../showMount';

/** A cell of the stable: a mount, room for one, or one to buy. */
export class UIMountGridItem extends UIItemTemplate.with({
  objOpen: Node,
  objNoOpen: Node,
  objHave: Node,
  objNoHave: Node,
  ...slotParts,
  labLevel: Label,
  objSelect: Node,
  objUsed: Node,
}) {
  /** The number of the cell, from 0. */
  declare data: number;

  private get mount(): GDItem | null {
    return this.game.mountManager.GetGridData(this.data);
  }

  override dataChanged() {
    const { game, data: index, scope } = this;
    const { mountManager } = game;
    scope.follow(
      () => mountManager.IsOpenGrid(index),
      (isOpen) => {
        this.objOpen.active = isOpen;
        this.objNoOpen.active = !isOpen;
      },
    );
    scope.follow(
      () => this.mount?.templateId ?? 0,
      (templateId) => {
        this.objHave.active = templateId > 0;
        this.objNoHave.active = templateId === 0;
        if (templateId) showMountSlot(game, this, templateId);
      },
    );
    scope.bind(this.labLevel, 'string', () => levelText(this.mount?.mountsInfo?.level ?? 0));
    scope.bind(this.objSelect, 'active', () => !!this.mount && this.mount.id === mountManager.selectMount.value?.id);
    scope.bind(this.objUsed, 'active', () => mountManager.isUseding(this.mount));
  }

  onBtnClick() {
    if (this.mount) this.game.mountManager.clickUIMountGridItemFunc?.(this.mount);
  }

  onBtnBuyClick() {
    this.game.guiManager.pushPanel('UIMountBuyGrid');
  }
}
