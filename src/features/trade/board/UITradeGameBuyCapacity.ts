import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { boardOf } from '../boardOf';
import type { UITradeBaseData } from '../TradeBaseType';
import type { TradeBoard } from '../TradeBoard';
import { wholeCoins } from '../tradeRules';

/** More room in the warehouse, extension by extension. */
export class UITradeGameBuyCapacity extends Panel.with({
  labCount: Label,
  labNext: Label,
  labDesc: Label,
  UICostIdNum: UICostIdNumTemplate,
}) {
  override depth = IPanelDepth.PanelThree;
  private board!: TradeBoard;

  override onShow(game: GameApplication, { type }: UITradeBaseData) {
    const board = boardOf(game, type);
    const { purchaseWarehouse } = game.staticConfig.SettingConfig;
    const { scope } = this;
    this.board = board;
    this.labDesc.string = StringUtil.stringFormat(UIText.UITradeGameBuyCapacity_desc, purchaseWarehouse);
    scope.bind(this.labCount, 'string', () => String(board.getBagMaxCount()));
    scope.bind(this.labNext, 'string', () => String(board.getBagMaxCount() + purchaseWarehouse));
    scope.follow(
      () => (board.canExtend() ? wholeCoins(board.getBuyWarehouseCost()!) : null),
      (cost) => {
        if (cost === null) this.onBtnClosedClick();
        else this.UICostIdNum.setData(game, board.coin, cost, true);
      },
    );
  }

  async onBtnBuyClick() {
    const { board, game } = this;
    if (!game.rootModel.IsEnough(board.coin, wholeCoins(board.getBuyWarehouseCost()!), true)) return;
    await board.requestExtCap(1);
    game.soundManager.palySound('trade_load');
    game.guiTipsManager.showTips('UITradeGameBuyCapacity_done');
  }
}
