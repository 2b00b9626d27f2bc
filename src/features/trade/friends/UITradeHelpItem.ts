import { Label, Node } from '../../../engine';
import { UITradeHelpInfo } from './UITradeHelpInfo';
import { UITradeHelpPlayerItem } from './UITradeHelpPlayerItem';
import { UITradeHelpsProItem } from './UITradeHelpsProItem';

/** A place on the quay: a friend and what he brings, or room for one more. */
export class UITradeHelpItem extends UITradeHelpPlayerItem.with({
  labPlayerName: Label,
  /** The player hasn't looked yet what he brings. */
  objHidden: Node,
  pro: UITradeHelpsProItem,
  objUsed: Node,
}) {
  override dataChanged() {
    super.dataChanged();
    const { data: helper, game, scope } = this;
    if (!helper) return;
    const { data } = helper;
    scope.bind(this.labPlayerName, 'string', () => game.playerManager.getPlayerName(data.userInfo));
    scope.bind(this.objHidden, 'active', () => !data.isActivate);
    scope.bind(this.pro.node, 'active', () => data.isActivate);
    scope.bind(this.objUsed, 'active', () => data.isUse);
    scope.follow(
      () => [data.type, data.num],
      () => this.pro.updateItem(game, game.tradeManager.getProDataByPlayer(helper)),
    );
  }

  onBtnClick() {
    const { data, game } = this;
    if (data) game.guiManager.pushPanelFrom(this, UITradeHelpInfo, data);
    else game.tradeManager.toTradeHelp?.();
  }
}
