import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import { showPicture } from '../../../items/icons/showPicture';
import { getItemRow } from '../../../items/itemRows';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { EMMountExplorePositionType } from '../EMMountExplorePositionType';
import { showMountName, showMountSlot, slotParts } from '../showMount';

/** A place where a mount explores: who is there, and what it finds. A tap sends another one. */
export class UIMountExploreItem extends UIItemTemplate.with({
  btn: Button,
  objHave: Node,
  objNoHave: Node,
  ...slotParts,
  labName: Label,
  moneyIcon: Sprite,
  moneyCount: Label,
  objWear: Node,
}) {
  declare data: EMMountExplorePositionType;

  private get mount() {
    return this.game.mountManager.getExploringMountByIndex(this.data);
  }

  override dataChanged() {
    const { game, scope } = this;
    const { mountManager, staticConfig } = game;
    scope.follow(
      () => this.mount?.templateId ?? 0,
      (templateId) => {
        this.objHave.active = templateId > 0;
        this.objNoHave.active = templateId === 0;
        const row = staticConfig.getMountsConfigById(templateId);
        if (!row) return;
        showMountSlot(game, this, templateId);
        showMountName(game, this.labName, templateId);
        const { icon, resBundle } = getItemRow(game, mountManager.getShouYi(row).moneyId);
        showPicture(game, this.moneyIcon, icon, resBundle);
      },
    );
    scope.bind(this.objWear, 'active', () => mountManager.isUseding(this.mount));
    scope.bind(this.moneyCount, 'string', () => {
      const hourly = this.mount ? mountManager.getMountTanSuoItemShouYiMoney(this.mount.templateId) : 0;
      return `${hourly}/${UIText.hour}`;
    });
  }

  onBtnClick() {
    const { game, data: position, mount } = this;
    const { guiManager, guiTipsManager, mountManager } = game;
    guiManager.pushPanel('UIMountExploreSelectMount', {
      current: mount,
      callback: async (chosen) => {
        const { mountsInfo } = mountManager;
        const id = chosen?.id ?? '';
        const isDone = mountsInfo && (await send(() => mountsInfo.requestUpdateExploreMounts(position, id)));
        if (!isDone) return;
        guiTipsManager.showTips('tips_UIMount_changedMountSucc');
        if (id) game.soundManager.palySound('mount_gallop');
      },
    });
  }
}
