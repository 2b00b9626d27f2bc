import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { SharePoint } from '../../../platform/IPlatform';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

/** Invites friends to work for the player: by a card where the host can send one, and by his number everywhere. */
export class UIHelperInvite extends Panel.with({ lab_UID: Label, objShare: Node }) {
  override depth = IPanelDepth.PanelThree;

  override onShow({ platform, rootModel }: GameApplication) {
    this.lab_UID.string = String(rootModel.player!.uid);
    this.objShare.active = platform.getShareQuery(SharePoint.Helper, '') !== undefined;
  }

  onBtnShareClick() {
    this.game.platform.share(SharePoint.Helper, '');
  }

  onBtnCopy() {
    this.game.platform.copyString(this.lab_UID.string);
    this.game.guiTipsManager.showTips('UIHelper_copied');
  }
}
