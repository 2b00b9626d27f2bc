import { Button } from '../../../engine';
import type { GDGuildMember } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

/** A chair in the guild's hall, for a member or empty. A tap on him opens his profile. */
export class GuildSeat extends UIItemTemplate.with({ fellow: Button, UIPlayerIcon }) {
  declare data: GDGuildMember | null;

  override dataChanged() {
    const { data, fellow, game } = this;
    const userInfo = game.tesselManager.getEntity(data?.userInfo);
    fellow.node.active = !!userInfo;
    if (!userInfo) return;
    this.UIPlayerIcon.setIcon(game, userInfo.avatar);
    fellow.getComponent(UIPlayerIconEx)!.setData(game, userInfo);
  }
}
