import { Label, Node, Skeleton, Sprite } from '../../../engine';
import type { GDMountsSearchResult } from '../../../generated/records';
import { showPicture } from '../../../items/icons/showPicture';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { MountStand } from '../MountStand';
import { showMountName } from '../showMount';

interface Offer {
  data: GDMountsSearchResult;
  /** It arrives with an effect of its quality, and tells when that is over. */
  showEffect: boolean;
  effectEndCallBack: () => void;
}

/** A mount that waits to be tamed. */
export class UIMountShopItem extends UIItemTemplate.with({
  quality: Sprite,
  objContent: Node,
  labName: Label,
  stand: MountStand,
  price: UICostIdNumTemplate,
  objSold: Node,
  come: Skeleton,
  light: Skeleton,
}) {
  declare data: Offer;

  private get row() {
    return this.game.staticConfig.getMountsConfigById(this.data.data.templateId)!;
  }

  override async dataChanged() {
    const { game, data, row, come, light, objContent } = this;
    showPicture(game, this.quality, `mount_quality_${row.quality}`);
    this.scope.bind(this.objSold, 'active', () => game.mountManager.isBought(data.data));
    light.node.active = objContent.active = !data.showEffect;
    come.node.active = data.showEffect;
    if (data.showEffect) {
      await come.play(`come${row.quality}`);
      if (this.isValid) this.fill();
      data.effectEndCallBack();
    } else this.fill();
  }

  private fill() {
    const { game, row } = this;
    const { templateId } = this.data.data;
    this.come.node.active = false;
    this.light.node.active = this.objContent.active = true;
    this.light.play(`stand${row.quality}`, true);
    showMountName(game, this.labName, templateId);
    this.stand.setData(game, templateId);
    const { priceId, priceNum } = game.mountManager.getBuyPrice(row);
    this.price.setData(game, priceId, priceNum, true);
  }

  onBtnClick() {
    const { guiManager, mountManager } = this.game;
    const { data: offer } = this.data;
    if (!mountManager.isBought(offer)) guiManager.pushPanelFrom(this, 'UIMountShopSecond', offer);
  }
}
