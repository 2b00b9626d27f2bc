import { ClientUtil } from '../../app/ClientUtil';
import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { getItemRow } from '../../items/itemRows';
import { EMShopGoodsId } from '../shops/EMShopGoodsId';
import { type Card, CardPanel } from './CardPanel';

const TITLE = 1;

/** The card for good, which comes with a title. */
export class UIPackageCardLife extends CardPanel.with({
  /** At once. */
  icon1: Sprite,
  lab1: Label,
  titleQuality: Sprite,
  labTitleName: Label,
  /** What the title adds to whoever wears it. */
  labTitlePro: Label,
  /** Every day. */
  icon3: Sprite,
  lab3: Label,
}) {
  override readonly card: Card = {
    goodsId: EMShopGoodsId.LifeMouth,
    isOwned: (packages) => packages.isBuyCardLife(),
    canGet: (packages) => packages.showCardLifeRed(),
    claim: (cards) => cards.requestGetLifetimeCardAwards(),
  };

  override onShow(game: GameApplication) {
    super.onShow(game);
    this.showContent(0, this.icon1, this.lab1);
    this.showContent(2, this.icon3, this.lab3);
    const title = this.contents[TITLE];
    if (title) this.showTitle(title.id);
  }

  private showTitle(titleId: number) {
    const { atlasManager, staticConfig } = this.game;
    const { name, quality } = getItemRow(this.game, titleId);
    atlasManager.AttachImage(this.titleQuality, `title_quality_${quality}`);
    this.labTitleName.string = name;
    const { TitleAttribute = [], TitleAttributeValue = [] } = staticConfig.getTitleConfigById(titleId) ?? {};
    this.labTitlePro.string = TitleAttribute.map((attributeId, index) => {
      const value = ClientUtil.formatPropertyValueById(attributeId, TitleAttributeValue[index]);
      const attribute = staticConfig.getAttributeConfigById(attributeId)?.name ?? '';
      return StringUtil.stringFormat(UIText.packageCard_attribute, attribute, value, UIText.tigao);
    }).join(StringDefine.NewLine);
  }
}
