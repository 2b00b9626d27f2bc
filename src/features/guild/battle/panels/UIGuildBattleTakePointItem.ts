import { StringUtil } from '../../../../app/StringUtil';
import { Label } from '../../../../engine';
import type { GDGuildBattleTakePointApply } from '../../../../generated/records';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../../profile/UIPlayerIcon';

/** Somebody who asks for the player's stronghold. */
export class UIGuildBattleTakePointItem extends UIItemTemplate.with({ avatar: UIPlayerIcon, labName: Label }) {
  declare data: GDGuildBattleTakePointApply;

  override dataChanged() {
    const { data, game } = this;
    const { gbMapManager, tesselManager } = game;
    const member = gbMapManager.getGuildMemberData(gbMapManager.selfGuildId, data.playerId);
    const user = tesselManager.getEntity(member?.userInfo);
    if (!user) return;
    this.labName.string = StringUtil.subName(user.name);
    this.avatar.setIcon(game, user.avatar);
  }

  onBtnAgreeClick() {
    return this.answer(true);
  }

  onBtnRejectClick() {
    return this.answer(false);
  }

  private async answer(agree: boolean) {
    const { gbMapManager, guiTipsManager } = this.game;
    await gbMapManager.reqHandleTakePoint(this.data.applyId, agree);
    guiTipsManager.showTips(agree ? 'UIGuildBattleTakePoint_suc' : 'UIGuildBattleTakePoint_reject');
  }
}
