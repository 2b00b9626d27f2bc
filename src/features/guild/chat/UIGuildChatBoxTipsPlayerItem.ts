import { Node } from '../../../engine';
import type { GDChatBoxUpgradeHelper } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

/** Somebody who has helped, or the place for one more. */
export class UIGuildChatBoxTipsPlayerItem extends UIItemTemplate.with({
  objHave: UIPlayerIconEx,
  UIPlayerIcon,
  objNoHave: Node,
}) {
  declare data: Pick<GDChatBoxUpgradeHelper, 'userInfo'> | null;

  override dataChanged() {
    const { data, game, objHave, scope } = this;
    const isKnown = () => game.tesselManager.getEntity(data?.userInfo) !== null;
    scope.bind(objHave.node, 'active', isKnown);
    scope.bind(this.objNoHave, 'active', () => !isKnown());
    showPlayer(this, () => data?.userInfo, { icon: this.UIPlayerIcon, button: objHave });
  }
}
