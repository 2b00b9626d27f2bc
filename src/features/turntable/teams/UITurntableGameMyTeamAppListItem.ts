import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GDTurntableTeamApply } from '../../../generated/records';
import { send } from '../../../ui/helpers/send';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

/** Somebody who wants to join. He is off the list as soon as the leader has decided. */
export class UITurntableGameMyTeamAppListItem extends UIListItem.with({
  UIPlayerIcon,
  UIPlayerIconEx,
  lab_name: Label,
  lab_lv: Label,
  lab_server: Label,
}) {
  declare data: GDTurntableTeamApply;

  override dataChanged() {
    showPlayer(this, () => this.data.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.lab_name,
      server: this.lab_server,
      level: this.lab_lv,
    });
  }

  private findApplicant() {
    return this.game.tesselManager.getEntity(this.data.userInfo);
  }

  onBtnAgreeClick() {
    return this.answer(true, UIText.UITurntableGameMyTeamAppList_agreed);
  }

  onBtnRefuseClick() {
    return this.answer(false, UIText.UITurntableGameMyTeamAppList_refused);
  }

  private async answer(allow: boolean, success: string) {
    const { guiTipsManager, turntableGameManager: manager } = this.game;
    const applicant = this.findApplicant();
    if (!applicant || !manager.canCaoZuo()) return;
    // By the time of the answer the row may show somebody else.
    const { id } = this.data;
    if (!(await send(async () => manager.getGDTurntableTeamPlayer()?.requestDoApprove(applicant.id, allow)))) return;
    guiTipsManager.showTips(success, false);
    manager.appList.value = manager.appList.value.filter((application) => application.id !== id);
  }
}
