import { levelText } from '../../../../app/amounts';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Sprite } from '../../../../engine';
import type { GDGuildBattleGroundPlayer } from '../../../../generated/records';
import { UIListItem } from '../../../../ui/lists/UIListItem';
import { UIPlayerIcon } from '../../../profile/UIPlayerIcon';
import { lookAtFighter } from '../lookAtFighter';
import { actionsOf } from './actionsOf';

/** Of names in the lists of fighters: a Chinese character takes two. */
export const NAME_WIDTH = 6;

/** A member of the own guild in the battle, and what he does there. */
export class UIGuildBattleInfoMemberItem extends UIListItem.with({
  img: UIPlayerIcon,
  playerName: Label,
  lv: Label,
  /** Of his post; plain members have none. */
  guildStatus: Sprite,
  stata: Label,
  actCnt: Label,
}) {
  declare data: GDGuildBattleGroundPlayer;

  override dataChanged() {
    const { data, game, scope } = this;
    const { gbMapManager, guildManager, tesselManager } = game;
    const { user } = this;
    this.img.setIcon(game, user?.avatar ?? '');
    this.playerName.string = StringUtil.subString(user?.name ?? '', NAME_WIDTH);
    const post = tesselManager.getEntity(user?.guildMember)?.post;
    const icon = post === undefined ? '' : guildManager.getPostIconByEMGuildPost(post);
    this.guildStatus.node.active = icon !== '';
    if (icon) this.guildStatus.image = icon;
    scope.bind(this.lv, 'string', () => (user ? levelText(user.level) : ''));
    scope.bind(this.stata, 'string', () => gbMapManager.getMemberStata(data.status));
    scope.bind(this.stata, 'color', () => gbMapManager.getMemberStataColor(data.status));
    scope.bind(this.actCnt, 'string', () => `${UIText.UIGuildBattle_action_cnt} ${actionsOf(data)}`);
  }

  private get user() {
    return this.game.tesselManager.getEntity(this.data.userInfo);
  }

  onBtnLookPlayer() {
    const { game, user } = this;
    if (user) return lookAtFighter(this, user.id, game.gbMapManager.selfGuildId);
  }
}
