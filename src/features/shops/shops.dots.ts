import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';
import { EMUIShopType } from './EMUIShopType';

export default dots(
  whileOpen(EMFunctionType.Shop, {
    shopRedPoint: ({ shopManager }) =>
      shopManager.hasGifts(EMUIShopType.GemShop) || shopManager.hasGifts(EMUIShopType.DiamondsShop),
  }),
);
