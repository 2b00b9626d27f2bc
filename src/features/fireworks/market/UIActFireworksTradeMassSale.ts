import { getShortageText } from '../../../app/configTexts';
import { UIText } from '../../../app/UIText';
import { Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { showPicture } from '../../../items/icons/showPicture';
import type { ItemMassSaleInfo } from '../../../items/trade/ItemMassSaleInfo';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIEditBox } from '../../../ui/widgets/UIEditBox';
import { trade } from './trade';

/** Asks how many the player sells. */
export class UIActFireworksTradeMassSale extends Panel.with({
  saleIcon: Sprite,
  labSaleName: Label,
  labSaleOwnCnt: Label,
  editBox: UIEditBox,
  /** What he gets, without the market's fee. */
  imgAward: Sprite,
  labAwardCnt: Label,
  labBtnText: Label,
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  private info!: ItemMassSaleInfo;

  override onShow(game: GameApplication, info: ItemMassSaleInfo) {
    this.info = info;
    const { editBox, scope } = this;
    const { awardConfig, saleConfig } = info;
    this.labBtnText.string = info.btnText;
    showPicture(game, this.saleIcon, saleConfig.icon, saleConfig.bundleName);
    showPicture(game, this.imgAward, awardConfig.icon, awardConfig.bundleName);
    this.labSaleName.string = saleConfig.name;
    scope.bind(this.labSaleOwnCnt, 'string', () => String(info.saleOwnCnt));
    scope.follow(
      () => [info.saleMinCnt, info.saleMaxCnt],
      ([min, max]) => editBox.setData(game, { min, max, cur: min }),
    );
    scope.bind(this.labAwardCnt, 'string', () => String(editBox.curValue * info.price));
  }

  onBtnSaleClick() {
    const { editBox, game, info } = this;
    const { curValue: count } = editBox;
    const isShort = count > info.saleOwnCnt;
    const reason = isShort ? getShortageText(info.saleConfig, UIText.insufficientQuantity) : info.checkSaleTips(count);
    if (reason) return game.guiManager.showTips(reason);
    return trade(this, this.imgAward.node, () => info.reqSale(count));
  }
}
