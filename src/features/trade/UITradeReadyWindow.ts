import { ref } from '@vue/reactivity';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { getItemRow } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { TradeBaseType, type UITradeBaseData } from './TradeBaseType';

interface ReadyData extends UITradeBaseData {
  /** Runs once the player has joined. */
  func: () => unknown;
}

/** Shows what a round begins with, and lets the player join it: with more coins for diamonds. */
export class UITradeReadyWindow extends Panel.with({
  icon: Sprite,
  labNum: Label,
  labCangKu: Label,
  /** More coins for diamonds, or not; parties have no such choice. */
  btnSelect: Node,
  labMore: Label,
  btnSelectYes: Node,
  objBtnEnterCost: Node,
  btnEnterUICostIdNum: UICostIdNumTemplate,
}) {
  override depth = IPanelDepth.PanelThree;
  override goesOn = true;
  override isAboutOne = true;
  private readonly usedMoney = ref(false);
  private showData!: ReadyData;

  override onShow(game: GameApplication, showData: ReadyData) {
    const { scope, usedMoney } = this;
    const { initialTradeWarehouses, initTradeFunds, tradeConsumedDiamonds } = game.staticConfig.SettingConfig;
    const isParty = showData.type === TradeBaseType.anchorTrade;
    const { icon, resBundle } = getItemRow(game, EMValueItemId.TradeCoin);
    this.showData = showData;
    game.atlasManager.AttachImage(this.icon, icon, resBundle);
    this.btnEnterUICostIdNum.setData(game, EMValueItemId.Diamond, tradeConsumedDiamonds, true);
    this.btnSelect.active = !isParty;
    scope.bind(this.labMore, 'string', () => {
      const [coins] = game.tradeManager.getInitTradeBiAndWarehousesCount(true);
      return StringUtil.stringFormat(UIText.UITradeReadyWindow_more, tradeConsumedDiamonds, coins);
    });
    scope.bind(this.btnSelectYes, 'active', () => usedMoney.value);
    scope.bind(this.objBtnEnterCost, 'active', () => usedMoney.value);
    const start = () =>
      isParty
        ? [initTradeFunds, initialTradeWarehouses]
        : game.tradeManager.getInitTradeBiAndWarehousesCount(usedMoney.value);
    scope.bind(this.labNum, 'string', () => String(start()[0]));
    scope.bind(this.labCangKu, 'string', () => String(start()[1]));
  }

  onBtnSelectClick() {
    this.usedMoney.value = !this.usedMoney.value;
  }

  async onBtnEnterClick() {
    const { rootModel, staticConfig, tradeManager } = this.game;
    const { tradeConsumedDiamonds } = staticConfig.SettingConfig;
    const isPaid = this.usedMoney.value;
    // He may have joined already, and only the answer was lost.
    const isIn = this.showData.type === TradeBaseType.anchorTrade || tradeManager.isJoin();
    if (!isIn) {
      if (isPaid && !rootModel.IsEnough(EMValueItemId.Diamond, tradeConsumedDiamonds, true)) return;
      await tradeManager.getTradeInfo()!.requestJoin(isPaid ? 1 : 0);
    }
    this.showData.func();
    if (this.isValid) this.onBtnClosedClick();
  }
}
