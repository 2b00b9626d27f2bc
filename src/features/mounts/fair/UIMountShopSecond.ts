import { Button, Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDMountsSearchResult } from '../../../generated/records';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { MountStand } from '../MountStand';
import { joined, showMountName, showMountSlot, slotParts } from '../showMount';

/** Tells about an offered mount, and sells it. */
export class UIMountShopSecond extends Panel.with({
  stand: MountStand,
  ...slotParts,
  labName: Label,
  attributes: UIItemsEx,
  btnBuy: Button,
  price: UICostIdNumTemplate,
}) {
  override closesOutside = true;
  private offer!: GDMountsSearchResult;

  override onShow(game: GameApplication, offer: GDMountsSearchResult) {
    this.offer = offer;
    const { row } = this;
    if (!row) return;
    const { priceId, priceNum } = game.mountManager.getBuyPrice(row);
    this.price.setData(game, priceId, priceNum, true);
    this.stand.setData(game, offer.templateId);
    showMountSlot(game, this, offer.templateId);
    showMountName(game, this.labName, offer.templateId);
    this.attributes.setData(game, joined(game.mountManager.getDefaultAttributeByMountsConfig(row)));
    this.closeOnChange(() => offer.templateId);
    // Also when the answer that told of it was lost.
    this.closeOnChange(() => game.mountManager.isBought(offer));
  }

  private get row() {
    return this.game.staticConfig.getMountsConfigById(this.offer.templateId);
  }

  async onBtnBuyClick() {
    const { game, offer, row } = this;
    const { guiTipsManager, mountManager, rootModel, soundManager } = game;
    const { mountsInfo } = mountManager;
    if (!row || !mountsInfo) return;
    const { priceId, priceNum } = mountManager.getBuyPrice(row);
    if (!rootModel.IsEnough(priceId, priceNum, true)) return;
    await mountsInfo.requestBuyMounts(offer.index);
    guiTipsManager.showTips('tips_UIMount_buySucc');
    soundManager.palySound('mount_tamed');
  }
}
