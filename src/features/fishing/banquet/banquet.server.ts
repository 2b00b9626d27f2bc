import { addressOf, on } from '../../../../server';
import { EMActivityType, GDActivityFishUnlock, GDFishBaseData, GDPlayerActivity } from '../../../generated/records';
import { activity } from '../../activities/calendar.server';
import { BANQUET } from './keys';

/** Fish for each level. */
const EACH = 3;

/** Those that he has caught since the banquet began. */
class Guest {
  caught = 0;
}

export default [
  activity('banquet', {
    days: 14,
    parts: {
      [BANQUET.tasksKey]: EMActivityType.Task,
      [BANQUET.shop]: EMActivityType.Shop,
      [BANQUET.levelShop]: EMActivityType.Shop,
    },
    begin(player, times) {
      player.get(Guest).caught = 0;
      player.get(GDFishBaseData).fishUnlockActivityLevel = 0;
      const banquet = player.server.world.create(GDActivityFishUnlock, { ...times, ...BANQUET });
      player.get(GDPlayerActivity).fishUnlock = addressOf(banquet);
    },
    end(player) {
      player.get(GDPlayerActivity).fishUnlock = '';
    },
  }),

  on('catchFish', (player, count) => {
    if (!player.get(GDPlayerActivity).fishUnlock) return;
    const guest = player.get(Guest);
    guest.caught += count;
    player.get(GDFishBaseData).fishUnlockActivityLevel = Math.floor(guest.caught / EACH);
  }),
];
