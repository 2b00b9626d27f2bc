import type { GDShopGoodsConfig, GDShopGoodsInfo, UIFishBaseType } from '../../generated/records';

/** Goods of a shop, as all lists, prices and purchases take them. */
export interface ShopGoodsEntry {
  goodsId: number;
  /** The server's own record, so a view that reads it follows each change. */
  info: GDShopGoodsInfo;
  conf: GDShopGoodsConfig;
  /** The shop that lists it. */
  shopType: number;
  /** For whom the fishers' shop lists it: a way of fishing. */
  ext?: { fishType: UIFishBaseType };
}
