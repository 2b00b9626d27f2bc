import { addFields, address, text } from '../../net/records';
import { GDPlayerActivity } from '../activities/activities.records';
import { activity } from '../activities/activityEntity';

/** The harvest festival, and the keys of its parts. */
export const GDActivityHarvest = activity({
  /** Shops that take turns. */
  dailyShopKey: text,
  cashShopKey: text,
  wheelKey: text,
  singInKey: text,
  /** Where fragments become tickets. */
  exchangeShopKey: text,
});

addFields(GDPlayerActivity, { harvest: address(GDActivityHarvest) });
