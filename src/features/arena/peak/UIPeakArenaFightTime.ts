import { ClientUtil } from '../../../app/ClientUtil';
import { Button, Label } from '../../../engine';
import { EMValueItemId } from '../../../items/enums';
import { UIItemTipsTemplate } from '../../../items/icons/UIItemTipsTemplate';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** The peak arena's tickets: `updateItem(game, null)`. More are for sale until the player has a day's worth. */
export class UIPeakArenaFightTime extends UIItemTemplate.with({
  UIMoneyItemTemplate: UIItemTipsTemplate,
  labTicketCount: Label,
  btnAddTicket: Button,
}) {
  override dataChanged() {
    const { game, scope } = this;
    const { peakArenaManager, shopManager, staticConfig } = game;
    const { peakArenaDailyFreeTicketCount: full } = staticConfig.SettingConfig;
    this.UIMoneyItemTemplate.setData(game, EMValueItemId.CrossBattleTicket);
    scope.bind(
      this.labTicketCount,
      'string',
      () => `${ClientUtil.formatNum(peakArenaManager.getBattleTicketCount())}/${full}`,
    );
    scope.bind(this.btnAddTicket.node, 'active', () => {
      const goods = peakArenaManager.getShopGoodsInfo();
      return !!goods && !shopManager.isSellOut(goods) && peakArenaManager.getBattleTicketCount() < full;
    });
  }

  onBtnAddMoneyTicketClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIPeakArenaBuyTimes');
  }
}
