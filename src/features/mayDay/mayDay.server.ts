import { veteran } from '../../../server';
import { EMActivityType } from '../../generated/records';
import { activity } from '../activities/calendar.server';
import { EMIslandKey } from './EMIslandKey';

export default [
  activity('mayDay', {
    days: 10,
    group: EMIslandKey.festival,
    parts: {
      [EMIslandKey.islandDig]: EMActivityType.Dig,
      [EMIslandKey.islandShop]: EMActivityType.Shop,
      [EMIslandKey.islandCashShop]: EMActivityType.Shop,
    },
  }),

  veteran({ items: { islandActCoin: 200, islandShopCoin: 300 } }),
];
