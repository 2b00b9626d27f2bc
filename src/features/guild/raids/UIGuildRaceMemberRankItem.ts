import { Label } from '../../../engine';
import { placeParts, showPlace } from '../../../ui/helpers/showPlace';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { EmUIPlayerInfoShowBtnProType } from '../../profile/UIPlayerInfoData';
import type { MemberRankEntry } from './GuildRaidManager';

/** A member of the own guild in the race. */
export class UIGuildRaceMemberRankItem extends UIListItem.with({
  ...placeParts,
  labPlayerName: Label,
  labPlayerLv: Label,
  UIPlayerIcon,
  UIPlayerIconEx,
  labWanCheng: Label,
  labFangQi: Label,
  labValue: Label,
}) {
  declare data: MemberRankEntry;

  override onLoad() {
    this.UIPlayerIcon.isCache = true;
  }

  override dataChanged() {
    const { data, scope } = this;
    const { player, rankIndex } = data;
    showPlace(this, rankIndex);
    const parts = {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labPlayerLv,
    };
    showPlayer(this, () => player.userInfo, parts, EmUIPlayerInfoShowBtnProType.BtnProDuiBi);
    scope.bind(this.labWanCheng, 'string', () => String(player.completeTaskCount));
    scope.bind(this.labFangQi, 'string', () => String(player.failureTaskCount));
    scope.bind(this.labValue, 'string', () => String(player.score));
  }
}
