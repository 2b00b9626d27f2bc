import { LimitedGoodsView } from '../shops/LimitedGoodsView';

/** Goods of the hunters' shop. */
export class UIHuntingShopItem extends LimitedGoodsView {}
