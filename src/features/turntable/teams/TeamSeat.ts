import { Node } from '../../../engine';
import type { GDTurntableTeamMember } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

/** A seat of a team on the list: a member's face, or free. */
export class TeamSeat extends UIItemTemplate.with({ UIPlayerIcon, UIPlayerIconEx, crown: Node }) {
  declare data: GDTurntableTeamMember | null;

  override dataChanged() {
    const { data, scope } = this;
    this.UIPlayerIconEx.node.active = data !== null;
    scope.bind(this.crown, 'active', () => data?.isLeader ?? false);
    if (data) showPlayer(this, () => data.userInfo, { icon: this.UIPlayerIcon, button: this.UIPlayerIconEx });
  }
}
