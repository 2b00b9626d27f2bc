import { levelText } from '../../app/amounts';
import { Label, Node } from '../../engine';
import type { GDItem } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { showMountSlot, slotParts } from './showMount';

/** One of several mounts to choose from, with what it is busy with. */
export abstract class MountChoice extends UIItemTemplate.with({
  ...slotParts,
  labLevel: Label,
  objSelect: Node,
  objUsed: Node,
  objTanSuo: Node,
}) {
  protected abstract get mount(): GDItem;

  override dataChanged() {
    const { game, mount, scope } = this;
    const { mountManager } = game;
    showMountSlot(game, this, mount.templateId);
    this.objSelect.active = false;
    scope.bind(this.labLevel, 'string', () => levelText(mount.mountsInfo?.level ?? 0, 'lv.'));
    scope.bind(this.objUsed, 'active', () => mountManager.isUseding(mount));
    scope.bind(this.objTanSuo, 'active', () => mountManager.isTanSuoZhong(mount));
  }

  abstract onBtnClick(): void;
}
