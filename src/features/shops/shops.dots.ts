import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';
import { EMUIShopType } from './EMUIShopType';

export default dots(
  whileOpen(EMFunctionType.Shop, {
    shopRedPoint: ({ shopManager }) =>
      shopManager.hasVideoGoods(EMUIShopType.GemShop) || shopManager.hasVideoGoods(EMUIShopType.DiamondsShop),
  }),
);
