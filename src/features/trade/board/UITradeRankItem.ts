import { ClientUtil } from '../../../app/ClientUtil';
import { Label, Node, Sprite } from '../../../engine';
import { getItemRow } from '../../../items/itemRows';
import { placeParts, showPlace } from '../../../ui/helpers/showPlace';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { boardOf } from '../boardOf';
import type { TradeRank } from '../TradeBoard';

/** A trader, and how rich he is. */
export class UITradeRankItem extends UIListItem.with({
  ...placeParts,
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLv: Label,
  labScore: Label,
  iconScore: Sprite,
  /** It is the player himself. */
  objMe: Node,
}) {
  declare data: TradeRank;

  override dataChanged() {
    const { data, game, scope } = this;
    const { rootModel, tesselManager } = game;
    const { data: member, rankIndex, type } = data;
    showPlace(this, rankIndex);
    showPlayer(this, () => member.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labPlayerLv,
    });
    scope.bind(this.objMe, 'active', () => tesselManager.getEntity(member.userInfo)?.id === rootModel.player?.id);
    const { icon, resBundle } = getItemRow(game, boardOf(game, type).coin);
    game.atlasManager.AttachImage(this.iconScore, icon, resBundle);
    scope.bind(this.labScore, 'string', () => ClientUtil.formatNum(member.assets));
  }
}
