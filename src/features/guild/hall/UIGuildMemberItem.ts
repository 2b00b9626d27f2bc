import { Label, Sprite } from '../../../engine';
import { EMGuildPost, type GDGuildMember } from '../../../generated/records';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

const GROUNDS: Partial<Record<EMGuildPost, string>> = {
  [EMGuildPost.Leader]: 'guild_pennant_leader',
  [EMGuildPost.Deputy]: 'guild_pennant_deputy',
};

/** A member of the guild. A tap shows what can be done about him. */
export class UIGuildMemberItem extends UIListItem.with({
  ground: Sprite,
  /** Of his post; plain members have none. */
  job: Sprite,
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labLevel: Label,
}) {
  declare data: GDGuildMember;

  override dataChanged() {
    const { data, game, scope } = this;
    const { guildManager } = game;
    showPlayer(this, () => data.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labLevel,
    });
    scope.follow(
      () => data.post,
      (post) => {
        const icon = guildManager.getPostIconByEMGuildPost(post);
        this.job.node.active = icon !== '';
        if (icon) this.job.image = icon;
        this.ground.image = GROUNDS[post] ?? 'guild_pennant';
      },
    );
  }

  onBtnDetailClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildMenu', { data: this.data, near: this.node });
  }
}
