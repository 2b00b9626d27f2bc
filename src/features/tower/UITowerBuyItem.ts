import { countText } from '../../app/amounts';
import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { showPicture } from '../../items/icons/showPicture';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { getItemRow } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** Buys coins for another try at a lost floor, one batch each time. */
export class UITowerBuyItem extends Panel.with({
  icon: Sprite,
  quality: Sprite,
  labNum: Label,
  labXianGou: Label,
  btnBuyUICostIdNum: UICostIdNumTemplate,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { atlasManager, staticConfig, towerManager } = game;
    const { icon, quality, resBundle } = getItemRow(game, EMValueItemId.TowerToken);
    showPicture(game, this.icon, icon, resBundle);
    atlasManager.AttachImage(this.quality, StringDefine.Quality_ResName + quality);
    const { everyPurchaseTrialCoinQuantity, trialCoinBuyingPrice } = staticConfig.SettingConfig;
    this.labNum.string = countText(everyPurchaseTrialCoinQuantity);
    this.btnBuyUICostIdNum.setData(game, EMValueItemId.Diamond, trialCoinBuyingPrice, true);
    this.scope.bind(this.labXianGou, 'string', () =>
      StringUtil.stringFormat(
        UIText.UITowerBuyItem_text_xiangou,
        towerManager.getBuyFuHuoBiTimes(),
        towerManager.getBuyFuHuoBiMaxTimes(),
      ),
    );
  }

  async onBtnBuyClick() {
    const { guiTipsManager, rootModel, staticConfig, towerManager } = this.game;
    if (!rootModel.IsEnough(EMValueItemId.Diamond, staticConfig.SettingConfig.trialCoinBuyingPrice, true)) return;
    await towerManager.getInfo()!.requestBuyInGame();
    guiTipsManager.showTips('buySucc');
    if (this.isValid) this.onBtnClosedClick();
  }
}
