import { EMValueItemId } from '../../../items/enums';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIActFireworksTradeTabBase } from './UIActFireworksTradeTabBase';

/** The player's own stalls: orders that wait for others, and room for new ones. */
export class UIActFireworksEntrust extends UIActFireworksTradeTabBase.with({ helpList: UIItemsEx, list: UIItemsEx }) {
  override dataChanged() {
    const { game, scope } = this;
    const { actFireworksManager, helpManager, staticConfig } = game;
    const rules = helpManager.getHelpConfs('焰火大会委托说明');
    this.helpList.setData(
      game,
      rules.map((row) => ({ text: row.desc, ids: [EMValueItemId.FireBindCoin] })),
    );
    actFireworksManager.refreshMyDelegateInfo();
    scope.follow(
      () => {
        const orders = actFireworksManager.getMarketDelegateList();
        return Array.from({ length: staticConfig.FireworksBaseConfig.submitGridNum }, (_, slot) => orders[slot]);
      },
      (slots) => this.list.setDataNoDestoryItems(game, slots),
    );
  }
}
