import { addFields, address } from '../../net/records';
import { GDPlayerActivity } from '../activities/activities.records';
import { serverActivity } from '../activities/activityEntity';

/** The welcome party of whoever is new to the game. */
export const GDActivityNewPlayer = serverActivity();

addFields(GDPlayerActivity, { newPlayer: address(GDActivityNewPlayer) });
