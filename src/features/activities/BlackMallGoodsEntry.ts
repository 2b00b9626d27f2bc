import type { GDActivityBlackMallGoodsConfig } from '../../generated/records';

/** Goods of an activity's market. */
export interface BlackMallGoodsEntry {
  /** The server's own record, so a view that reads it follows each change. */
  data: { readonly goodsId: number; readonly buyTimes: number };
  configKey: string;
  conf: Readonly<Omit<GDActivityBlackMallGoodsConfig, `__${string}`>>;
}
