import { AttributeItemData } from '../../../app/AttributeItemData';
import { levelText } from '../../../app/amounts';
import { UIText } from '../../../app/UIText';
import { Button, Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMEquipSlot } from '../../../generated/records';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UIEquipAppearancePlayerIcon } from '../../equipment/UIEquipAppearancePlayerIcon';
import { buyForItems } from '../../shops/buying';
import { EMUIShopType } from '../../shops/EMUIShopType';
import { headerParts, showWingHeader } from '../showWing';
import type { WingEntry } from './UIWingChangedItem';

/** All wings, to try on: those that the player owns can be worn, others bought. */
export class UIWingChanged extends Panel.with({
  /** The player with the chosen wing on. */
  playerIcon: UIEquipAppearancePlayerIcon,
  ...headerParts,
  labLevel: Label,
  UIEquipProItems: UIItemsEx,
  btnChanged: Button,
  btnBuyWing: Button,
  btnBuyWingCostData: UICostIdNumTemplate,
  /** How to come by it. */
  labNoHaveTips: Label,
  UIItemsEx,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { rootModel, wingDataManager } = game;
    wingDataManager.selectWingId.value = 0;
    this.playerIcon.updateItem(game, null);
    this.scope.follow(
      () => this.getEntries(),
      (entries) => this.UIItemsEx.setDataNoDestoryItems(game, entries),
    );
    this.scope.follow(
      () => rootModel.getWearEquip(EMEquipSlot.Wing)?.templateId ?? 0,
      (templateId) => this.setData(templateId || this.getEntries()[0]?.data.id),
    );
    // The buttons follow the bag, also when the answer to a purchase was lost.
    this.scope.follow(
      () => [wingDataManager.selectWingId.value, this.owned, this.goods] as const,
      () => this.showButtons(),
    );
  }

  private getEntries(): WingEntry[] {
    const { rootModel, staticConfig } = this.game;
    return staticConfig.WingsConfigList.map((data) => ({
      data,
      func: ({ id }: WingEntry['data']) => this.setData(id),
      order: rootModel.getGDItemByItemId(data.id) ? 1 : 0,
    }))
      .filter(({ data, order }) => order || data.show)
      .sort((a, b) => b.order - a.order || Number(b.data.show) - Number(a.data.show) || a.data.id - b.data.id);
  }

  private get row() {
    const { staticConfig, wingDataManager } = this.game;
    return staticConfig.getWingsConfigById(wingDataManager.selectWingId.value);
  }

  /** The chosen wing, if the player has it. */
  private get owned() {
    return this.row ? this.game.rootModel.getGDItemByItemId(this.row.id) : null;
  }

  /** What sells it. */
  private get goods() {
    const { shopManager } = this.game;
    return shopManager.getShoopGoods(EMUIShopType.BuyWing).find(({ goodsId }) => goodsId === this.row?.shopId);
  }

  /** Shows a wing. */
  setData(id: number) {
    const { game, playerIcon } = this;
    game.wingDataManager.selectWingId.value = id;
    const { row } = this;
    if (!row) return;
    showWingHeader(game, this, id);
    this.labLevel.string = levelText(game.playerManager.wingLevel);
    const { typeWings, valueWings, levelupValueWings } = row;
    const own = typeWings
      .slice(0, 1)
      .map((type) => ({ data: new AttributeItemData(type, valueWings[0]), addValue: levelupValueWings[0] }));
    this.UIEquipProItems.setData(game, own);
    const { weaponConf, armorConf, shieldConf, headConf } = playerIcon;
    const wingConf = game.staticConfig.getItemConfigById(id) ?? null;
    playerIcon.setPlayer({ wingConf, weaponConf, armorConf, shieldConf, headConf });
  }

  private showButtons() {
    const { game, goods, owned, row } = this;
    this.btnChanged.node.active = owned !== null;
    this.btnBuyWing.node.active = !owned && !!goods;
    this.labNoHaveTips.node.active = !owned && !goods;
    if (row) this.labNoHaveTips.string = row.desc;
    if (!goods) return;
    const price = game.shopManager.getPriceHere(goods);
    if (price) this.btnBuyWingCostData.setData(game, price.costId, price.costNum, true);
    else this.btnBuyWingCostData.showText(UIText.freeAccess);
  }

  async onBtnChangedClick() {
    const { owned } = this;
    const { guiTipsManager, rootModel, soundManager } = this.game;
    if (!owned) return;
    await rootModel.player!.requestWearEquip(owned.id);
    soundManager.palySound('wing_flutter');
    guiTipsManager.showTips('UIWingChanged_done');
    this.onBtnClosedClick();
  }

  onBtnBuyWingClick() {
    if (this.goods) return buyForItems(this.game, this.goods);
  }
}
