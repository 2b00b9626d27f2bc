import { Label, Sprite } from '../../../engine';
import { EMGuildPost, type GDGuildMember } from '../../../generated/records';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { showMember } from '../showMember';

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
    const { guildManager, playerManager, tesselManager } = game;
    showMember(game, scope, data.userInfo, {
      name: this.labPlayerName,
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
    });
    scope.bind(this.labLevel, 'string', () =>
      playerManager.getPlayerLevel(tesselManager.getEntity(data.userInfo)?.level ?? 1),
    );
    scope.watch(
      () => data.post,
      (post) => {
        const icon = guildManager.getPostIconByEMGuildPost(post);
        this.job.node.active = icon !== '';
        if (icon) this.job.image = icon;
        this.ground.image = GROUNDS[post] ?? 'guild_pennant';
      },
      { immediate: true },
    );
  }

  onBtnDetailClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildMenu', { data: this.data, near: this.node });
  }
}
