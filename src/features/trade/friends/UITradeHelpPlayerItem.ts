import { Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import type { TradeInviteInfo } from './TradeInviteInfo';

/** A place for a friend: his face and level, or nobody. */
export class UITradeHelpPlayerItem extends UIItemTemplate.with({
  objHavePlayer: Node,
  objNoHavePlayer: Node,
  UIPlayerIcon,
  labPlayerLevel: Label,
}) {
  declare data: TradeInviteInfo | null;

  override dataChanged() {
    const { data } = this;
    this.objHavePlayer.active = data !== null;
    this.objNoHavePlayer.active = data === null;
    showPlayer(this, () => data?.data.userInfo, { icon: this.UIPlayerIcon, level: this.labPlayerLevel });
  }
}
