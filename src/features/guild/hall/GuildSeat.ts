import { Button } from '../../../engine';
import type { GDGuildMember } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

/** A chair in the guild's hall, for a member or empty. A tap on him opens his profile. */
export class GuildSeat extends UIItemTemplate.with({ fellow: Button, UIPlayerIcon }) {
  declare data: GDGuildMember | null;

  override dataChanged() {
    const { data, fellow } = this;
    fellow.node.active = !!data;
    if (!data) return;
    const button = fellow.getComponent(UIPlayerIconEx)!;
    showPlayer(this, () => data.userInfo, { icon: this.UIPlayerIcon, button });
  }
}
