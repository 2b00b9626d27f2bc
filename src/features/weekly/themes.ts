import { EMActivityWeeklyGroupType as Week } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { EMWeeklyType } from './EMWeeklyType';

/** All that makes one week unlike another. */
export interface Theme {
  /** Key of its title. */
  name: 'weekFish' | 'weekOpenBox' | 'weekJingJi';
  /** Its pictures on the main screen and on its pages. */
  icon: string;
  banner: string;
  /** Counts the week level. */
  levelItem: EMValueItemId;
  tasks: EMWeeklyType;
  shop: EMWeeklyType;
  levelUp: EMWeeklyType;
}

export const THEMES: Readonly<Record<Week, Theme>> = {
  [Week.weeklyFish]: {
    name: 'weekFish',
    icon: 'main_btn_activityWeeklynew_fish',
    banner: 'weeklyNew_tex_fish',
    levelItem: EMValueItemId.WeeklyFishLevel,
    tasks: EMWeeklyType.weeklyFishTasks,
    shop: EMWeeklyType.weeklyFishShop,
    levelUp: EMWeeklyType.weeklyFishLevelUp,
  },
  [Week.weeklyBox]: {
    name: 'weekOpenBox',
    icon: 'main_btn_activityWeeklynew_box',
    banner: 'weeklyNew_tex_box',
    levelItem: EMValueItemId.WeeklyBoxLevel,
    tasks: EMWeeklyType.weeklyBoxTasks,
    shop: EMWeeklyType.weeklyBoxShop,
    levelUp: EMWeeklyType.weeklyBoxLevelUp,
  },
  [Week.weeklyBattle]: {
    name: 'weekJingJi',
    icon: 'main_btn_activityWeeklynew_battle',
    banner: 'weeklyNew_tex_battle',
    levelItem: EMValueItemId.WeeklyBattleLevel,
    tasks: EMWeeklyType.weeklyBattleTasks,
    shop: EMWeeklyType.weeklyBattleShop,
    levelUp: EMWeeklyType.weeklyBattleLevelUp,
  },
};
