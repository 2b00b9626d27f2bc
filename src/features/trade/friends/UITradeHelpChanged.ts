import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import type { TradeInviteInfo } from './TradeInviteInfo';

/** Who helps, and what to do when the player taps him. */
export interface HelperToChoose {
  data: TradeInviteInfo;
  callback: (helper: TradeInviteInfo) => void;
}

/** Asks which of the friends who help makes room for another one. */
export class UITradeHelpChanged extends Panel.with({ UIItemsEx }) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { callback }: Pick<HelperToChoose, 'callback'>) {
    const choose = (helper: TradeInviteInfo) => {
      this.onBtnClosedClick();
      return callback(helper);
    };
    this.scope.follow(
      () => game.tradeManager.getUsedInviteList(),
      (helpers) => {
        const rows: HelperToChoose[] = helpers.map((data) => ({ data, callback: choose }));
        this.UIItemsEx.setDataNoDestoryItems(game, rows);
      },
    );
  }
}
