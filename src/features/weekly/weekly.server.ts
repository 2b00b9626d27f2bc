import { addressOf, on, onAny, onNewPlayer, type Player } from '../../../server';
import {
  EMActivityType,
  GDActivityWeeklyRotated,
  GDPlayerActivity,
  GDPlayerBaseInfo,
  EMActivityWeeklyGroupType as Week,
} from '../../generated/records';
import { beginActivity } from '../activities/calendar.server';
import { timesOf } from '../activities/parts.server';
import { THEMES } from './themes';

declare global {
  interface PlayerStart {
    /** The theme of his first week; `activities: ['weekly']` begins it. */
    week?: keyof typeof Week;
  }
}

/** What raises the level of each week: the event, how often for one level, and where it is counted. */
const LEVELS = {
  [Week.weeklyFish]: { event: 'catchFish', each: 5, counter: 'weeklyFishLevel' },
  [Week.weeklyBox]: { event: 'openBox', each: 10, counter: 'weeklyBoxLevel' },
  [Week.weeklyBattle]: { event: 'fight', each: 1, counter: 'weeklyBattleLevel' },
} as const;

const AFTER: Record<Week, Week> = {
  [Week.weeklyBox]: Week.weeklyBattle,
  [Week.weeklyBattle]: Week.weeklyFish,
  [Week.weeklyFish]: Week.weeklyBox,
};

/** The theme that runs, or comes next, and what he has done for its level. */
class Rotation {
  week: Week = Week.weeklyBox;
  done = 0;
}

export default [
  onNewPlayer((player, { week }) => {
    if (week) player.get(Rotation).week = Week[week];
  }),

  on('calendar', (player, plans) => {
    const { tasks, shop, levelUp } = THEMES[player.get(Rotation).week];
    plans.set('weekly', {
      days: 7,
      parts: { [tasks]: EMActivityType.Task, [shop]: EMActivityType.Shop, [levelUp]: EMActivityType.Shop },
      begin,
      end,
    });
  }),

  onAny((player, event, told) => {
    const rotation = player.get(Rotation);
    const level = LEVELS[rotation.week];
    if (level.event !== event || !player.get(GDPlayerActivity).weeklyRotated) return;
    rotation.done += timesOf(event, told);
    player.get(GDPlayerBaseInfo)[level.counter] = Math.floor(rotation.done / level.each);
  }),
];

function begin(player: Player, times: { openAt: number; closeAt: number; lastRefreshAt: number }) {
  const rotation = player.get(Rotation);
  const { world } = player.server;
  const info = player.get(GDPlayerBaseInfo);
  const { counter, each } = LEVELS[rotation.week];
  rotation.done = info[counter] * each;
  const entity = world.create(GDActivityWeeklyRotated, { ...times, subActivityKey: rotation.week });
  player.get(GDPlayerActivity).weeklyRotated = addressOf(entity);
}

/** After its week comes the next theme; whoever ends it earlier by hand begins that himself. */
function end(player: Player) {
  const rotation = player.get(Rotation);
  const lists = player.get(GDPlayerActivity);
  const { clock, world } = player.server;
  const entity = world.at(lists.weeklyRotated)!;
  lists.weeklyRotated = '';
  player.get(GDPlayerBaseInfo)[LEVELS[rotation.week].counter] = 0;
  rotation.week = AFTER[rotation.week];
  if (entity.closeAt <= clock.now()) clock.after(0, () => beginActivity(player, 'weekly'));
  world.remove(entity);
}
