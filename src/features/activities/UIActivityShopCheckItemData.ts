import { UIText } from '../../app/UIText';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';

/** Goods that open with a level, and how that is told. */
export class UIActivityShopCheckItemData {
  constructor(
    readonly data: ShopGoodsEntry,
    /** Before the level. */
    readonly str_title = UIText.activity_level,
    /** For goods that are open from the start. */
    readonly str_defaultOn = UIText.open,
    /** The bar leads to the goods before it in the list, not to the next. */
    readonly isTurn = false,
    /** After the level. */
    readonly str_title_end = '',
  ) {}
}
