import { make, on, veteran } from '../../../server';
import { EMActivityType, GDActivityWheelBuyResult, GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give } from '../../items/items.server';
import { activity } from '../activities/calendar.server';
import { EMSpringKey } from './EMSpringKey';

export default [
  activity('spring', {
    days: 14,
    group: EMSpringKey.festival,
    parts: {
      [EMSpringKey.springTasks]: EMActivityType.Task,
      [EMSpringKey.springLevelUp]: EMActivityType.Shop,
      [EMSpringKey.springCashShop]: EMActivityType.Shop,
      [EMSpringKey.springWheel]: EMActivityType.Wheel,
    },
    // The next tree starts from its seed.
    end(player) {
      player.get(GDPlayerBaseInfo).plantVal = 0;
    },
  }),

  veteran({ items: { plantKettle: 150 } }),

  // With each watering the tree grows by a metre.
  on('draw', (player, wheel, count, { result }) => {
    if (wheel !== EMSpringKey.springWheel) return;
    const index = result.size;
    const awards = give(player, [[EMValueItemId.SpringPlantValItemId, count]]);
    result.set(index, make(GDActivityWheelBuyResult, { index, awards }));
  }),
];
