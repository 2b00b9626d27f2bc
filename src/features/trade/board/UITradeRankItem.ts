import { ClientUtil } from '../../../app/ClientUtil';
import { Label, Node } from '../../../engine';
import { placeParts, showPlace } from '../../../ui/helpers/showPlace';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import type { TradeRank } from '../TradeBoard';

/** A trader, and how rich he is. */
export class UITradeRankItem extends UIListItem.with({
  ...placeParts,
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLv: Label,
  labScore: Label,
  /** It is the player himself. */
  objMe: Node,
}) {
  declare data: TradeRank;

  override dataChanged() {
    const { data, game, scope } = this;
    const { playerManager, rootModel, tesselManager } = game;
    const { data: member, rankIndex } = data;
    const userInfo = () => tesselManager.getEntity(member.userInfo);
    showPlace(this, rankIndex);
    scope.bind(this.objMe, 'active', () => userInfo()?.id === rootModel.player?.id);
    scope.bind(this.labPlayerName, 'string', () => playerManager.getPlayerName(userInfo()));
    scope.bind(this.labPlayerLv, 'string', () => playerManager.getPlayerLevel(userInfo()?.level ?? 1));
    scope.bind(this.labScore, 'string', () => ClientUtil.formatNum(member.assets));
    scope.watch(
      userInfo,
      (info) => {
        this.UIPlayerIconEx.setData(game, info);
        this.UIPlayerIcon.setIcon(game, info?.avatar ?? '');
      },
      { immediate: true },
    );
  }
}
