import { addressOf } from '../../../server';
import { EMActivityType, GDActivityMergeServer, GDPlayerActivity } from '../../generated/records';
import { activity } from '../activities/calendar.server';

const KEYS = {
  signInKey: 'combineServerSignIn',
  tasksKey: 'combineServerTasks',
  shopsKey: 'combineServerShop',
  blackMallKey: 'combineServerBlackMall',
};

export default [
  activity('combineServer', {
    days: 10,
    parts: {
      [KEYS.signInKey]: EMActivityType.SignIn,
      [KEYS.tasksKey]: EMActivityType.Task,
      [KEYS.shopsKey]: EMActivityType.Shop,
      [KEYS.blackMallKey]: EMActivityType.BlackMall,
    },
    begin(player, times) {
      const entity = player.server.world.create(GDActivityMergeServer, { ...times, ...KEYS });
      player.get(GDPlayerActivity).mergeServer = addressOf(entity);
    },
    end(player) {
      player.get(GDPlayerActivity).mergeServer = '';
    },
  }),
];
