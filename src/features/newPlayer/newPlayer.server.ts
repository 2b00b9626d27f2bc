import { GDActivityNewPlayer } from '../../generated/records';
import { serverActivity } from '../activities/calendar.server';

export default [serverActivity('newPlayer', 14, GDActivityNewPlayer, 'newPlayer')];
