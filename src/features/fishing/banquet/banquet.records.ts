import { addFields, address, text } from '../../../net/records';
import { GDPlayerActivity } from '../../activities/activities.records';
import { activity } from '../../activities/activityEntity';

/** The fishing banquet, with the keys of its parts. */
export const GDActivityFishUnlock = activity({ tasksKey: text, shop: text, levelShop: text });

addFields(GDPlayerActivity, { fishUnlock: address(GDActivityFishUnlock) });
