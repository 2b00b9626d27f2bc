import { EMFunctionType } from '../../app/EMFunctionType';
import { entry } from '../../ui/entries/FeatureEntry';
import { EMUIShopType } from './EMUIShopType';

export default [
  entry<number>(EMFunctionType.Shop, {
    needs: 'shopData',
    locked: 'toOpenShop',
    open: ({ guiManager }, type = EMUIShopType.GemShop) => guiManager.pushPanel('UIShop', type),
    isRed: ({ redPointManager }) => redPointManager.shopRedPoint,
  }),
];
