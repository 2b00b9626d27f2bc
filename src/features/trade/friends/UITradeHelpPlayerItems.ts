import { Node } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITradeHelp } from './UITradeHelp';

/** The friends who help in the next rounds, and the way to all of them. */
export class UITradeHelpPlayerItems extends UIItemTemplate.with({ UIItemsEx, btnRed: Node }) {
  override dataChanged() {
    const { game, scope } = this;
    const { tradeManager: trade } = game;
    scope.follow(
      () => trade.getUsedInviteList(),
      (helpers) => {
        const places = Math.max(trade.getHelpsMinCount(), helpers.length);
        this.UIItemsEx.setDataNoDestoryItems(
          game,
          Array.from({ length: places }, (_, place) => helpers[place] ?? null),
        );
      },
    );
    scope.bind(this.btnRed, 'active', () => trade.showTradeHelpRed());
  }

  onBtnClick() {
    return this.game.guiManager.pushPanelFrom(this, UITradeHelp);
  }
}
