import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GDGuildJoinRequests } from '../../../generated/records';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

/** Somebody who wants to join. He is off the list as soon as the leader has decided. */
export class UIGuildAppListItem extends UIListItem.with({
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labLevel: Label,
}) {
  declare data: GDGuildJoinRequests;

  override dataChanged() {
    showPlayer(this, () => this.data.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labLevel,
    });
  }

  onBtnAgreeClick() {
    return this.answer(true, UIText.yiAgreeWhoJoinGuildApp);
  }

  onBtnRefuseClick() {
    return this.answer(false, UIText.yiRefuseWhoJoinGuildApp);
  }

  private async answer(agree: boolean, success: string) {
    const { data, game } = this;
    // By the time of the answer the row may show somebody else.
    const tip = StringUtil.stringFormat(success, this.labPlayerName.string);
    await game.guildManager.getMyGuildPlayer()!.requestAckJoinRequest(data.id, agree);
    game.guiManager.showTips(tip);
  }
}
