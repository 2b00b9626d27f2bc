import { GDActivityMergeServer } from '../../generated/records';
import { serverActivity } from '../activities/calendar.server';

export default [serverActivity('combineServer', 10, GDActivityMergeServer, 'mergeServer')];
