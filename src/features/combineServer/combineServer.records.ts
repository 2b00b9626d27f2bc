import { addFields, address, text } from '../../net/records';
import { GDPlayerActivity } from '../activities/activities.records';
import { activity } from '../activities/activityEntity';

/** The celebration of two game servers that have become one, and the keys of its parts. */
export const GDActivityMergeServer = activity({
  signInKey: text,
  tasksKey: text,
  shopsKey: text,
  blackMallKey: text,
});

addFields(GDPlayerActivity, { mergeServer: address(GDActivityMergeServer) });
