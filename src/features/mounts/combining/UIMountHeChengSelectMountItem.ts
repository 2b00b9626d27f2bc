import type { GDItem } from '../../../generated/records';
import { MountChoice } from '../MountChoice';

/** A mount that could give an attribute, unless it is needed elsewhere. */
export class UIMountHeChengSelectMountItem extends MountChoice {
  declare data: GDItem;

  protected override get mount() {
    return this.data;
  }

  override dataChanged() {
    super.dataChanged();
    const { UIMountHeChengSelect_SelectData: marked } = this.game.mountManager;
    this.scope.bind(this.objSelect, 'active', () => marked.value?.id === this.data.id);
  }

  override onBtnClick() {
    const { guiTipsManager, mountManager } = this.game;
    if (this.objTanSuo.active) guiTipsManager.showTips('tips_mountIsTanSuo');
    else if (this.objUsed.active) guiTipsManager.showTips('tips_mountIsQiCheng');
    else mountManager.UIMountHeChengSelect_SelectData.value = this.data;
  }
}
