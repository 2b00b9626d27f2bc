import { levelText } from '../../../app/amounts';
import { Label } from '../../../engine';
import { placeParts, showPlace } from '../../../ui/helpers/showPlace';
import { UIListItem } from '../../../ui/lists/UIListItem';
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
    const { data, game, scope } = this;
    const { playerManager, tesselManager } = game;
    const { player, rankIndex } = data;
    showPlace(this, rankIndex);
    const user = tesselManager.getEntity(player.userInfo);
    this.UIPlayerIconEx.setData(game, user, EmUIPlayerInfoShowBtnProType.BtnProDuiBi);
    this.UIPlayerIcon.setIcon(game, user?.avatar ?? '');
    this.labPlayerName.string = playerManager.getPlayerName(user);
    this.labPlayerLv.string = levelText(user?.level ?? 0);
    scope.bind(this.labWanCheng, 'string', () => String(player.completeTaskCount));
    scope.bind(this.labFangQi, 'string', () => String(player.failureTaskCount));
    scope.bind(this.labValue, 'string', () => String(player.score));
  }
}
