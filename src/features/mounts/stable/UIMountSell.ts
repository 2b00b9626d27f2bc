import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { showPicture } from '../../../items/icons/showPicture';
import { getItemRow } from '../../../items/itemRows';
import { claim } from '../../../items/rewards/claim';
import { Panel } from '../../../ui/Panel';
import { MountStand } from '../MountStand';
import { reinsBack } from '../mountRules';

/** Asks before a mount is set free. */
export class UIMountSell extends Panel.with({
  stand: MountStand,
  labLevelName: Label,
  moneyIcon: Sprite,
  labMoney: Label,
  btnConfirm: Button,
}) {
  private mount!: GDItem;

  override onShow(game: GameApplication, mount: GDItem) {
    this.mount = mount;
    const { templateId, mountsInfo } = mount;
    const name = getItemRow(game, templateId).name;
    this.stand.setData(game, templateId);
    this.labLevelName.string = StringUtil.stringFormat(UIText.UIMountSell_nameAndLevel, mountsInfo?.level ?? 0, name);
    const { icon, resBundle } = getItemRow(game, EMValueItemId.Reins);
    showPicture(game, this.moneyIcon, icon, resBundle);
    const row = game.staticConfig.getMountsConfigById(templateId);
    this.labMoney.string = String(row ? reinsBack(row) : 0);
    // Also when the answer that told of it was lost.
    this.closeOnChange(() => game.playerManager.itemsMap.has(mount.id));
  }

  async onBtnConfirmClick() {
    const { mountsInfo } = this.game.mountManager;
    if (mountsInfo) await claim(this.game, () => mountsInfo.requestReleaseMounts(this.mount.id));
  }
}
