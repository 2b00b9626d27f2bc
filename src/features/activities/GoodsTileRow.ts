import type { CostIdNumData } from '../../app/DataTypes';
import { UIText } from '../../app/UIText';
import { Label, Node, Sprite } from '../../engine';
import { showPicture } from '../../items/icons/showPicture';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { limitText } from '../shops/limitText';

interface ShownGoods {
  name: string;
  icon: string;
  resBundle: string;
  quality: number | string;
  /** How many of it. */
  count: string;
  /** Read anew whenever they change. At 0 or less there is no limit. */
  limit(): { bought: number; limit: number };
  isSoldOut(): boolean;
  /** Null, or nothing of it: free. */
  price(): CostIdNumData | null;
}

/** Goods for what the player holds, in a `GoodsTile` of the kit. Each kind says what it shows, and what a tap does. */
export class GoodsTileRow extends UIItemTemplate.with({
  labName: Label,
  quality: Sprite,
  icon: Sprite,
  labNum: Label,
  lablimit: Label,
  objCost: Node,
  UICostIdNum: UICostIdNumTemplate,
  objMaskShowQing: Node,
}) {
  protected showGoods(goods: ShownGoods) {
    const { game, scope, UICostIdNum } = this;
    this.labName.string = goods.name;
    this.labNum.string = goods.count;
    showPicture(game, this.icon, goods.icon, goods.resBundle);
    showPicture(game, this.quality, `icon_quality_0${goods.quality}`);
    scope.bind(this.lablimit, 'string', () => {
      const { bought, limit } = goods.limit();
      return limitText(bought, limit);
    });
    scope.bind(this.objMaskShowQing, 'active', () => goods.isSoldOut());
    scope.bind(this.objCost, 'active', () => !goods.isSoldOut());
    scope.follow(
      () => goods.price(),
      (price) => {
        if (price?.costNum) UICostIdNum.setData(game, price.costId, price.costNum, true);
        else UICostIdNum.showText(UIText.free);
      },
    );
  }
}
