import { addFields, address } from '../../net/records';
import { GDPlayerActivity } from '../activities/activities.records';
import { serverActivity } from '../activities/activityEntity';

/** The celebration of two game servers that have become one. */
export const GDActivityMergeServer = serverActivity();

addFields(GDPlayerActivity, { mergeServer: address(GDActivityMergeServer) });
