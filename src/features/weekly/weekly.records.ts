import { addFields, address, enumeration } from '../../net/records';
import { GDPlayerActivity } from '../activities/activities.records';
import { activity } from '../activities/activityEntity';

/** What a week is about. */
export const EMActivityWeeklyGroupType = enumeration({ weeklyFish: 1, weeklyBox: 2, weeklyBattle: 3 });

export const GDActivityWeeklyRotated = activity({ subActivityKey: EMActivityWeeklyGroupType });

addFields(GDPlayerActivity, { weeklyRotated: address(GDActivityWeeklyRotated) });
