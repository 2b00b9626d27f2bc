import { GoodsDialog } from './GoodsDialog';

/** Sells goods of any shop. */
export class UIShopSecond extends GoodsDialog {}
