import { EMFunctionType } from '../../app/EMFunctionType';
import type { GameApplication } from '../../game/GameApplication';
import { dots, whileOpen } from '../../ui/redDots/dots';
import { EMUIShopType } from './EMUIShopType';

/** Agreed with the operator: from the main screen only videos call the player; gifts have their dots in the shop. */
const hasVideoGoods = ({ shopManager }: GameApplication, shop: EMUIShopType) =>
  shopManager
    .getShoopGoods(shop)
    .some((entry) => shopManager.isAdPrice(shopManager.getPriceHere(entry)) && !shopManager.isSellOut(entry));

export default dots(
  whileOpen(EMFunctionType.Shop, {
    shopRedPoint: (game) => hasVideoGoods(game, EMUIShopType.GemShop) || hasVideoGoods(game, EMUIShopType.DiamondsShop),
  }),
);
