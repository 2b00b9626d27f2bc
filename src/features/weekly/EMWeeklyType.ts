/** The parts of the three weeks, by their keys. */
export enum EMWeeklyType {
  weeklyFishTasks = 'weeklyFishTasks',
  weeklyFishShop = 'weeklyFishShop',
  weeklyFishLevelUp = 'weeklyFishLevelUp',
  weeklyBoxTasks = 'weeklyBoxTasks',
  weeklyBoxShop = 'weeklyBoxShop',
  weeklyBoxLevelUp = 'weeklyBoxLevelUp',
  weeklyBattleTasks = 'weeklyBattleTasks',
  weeklyBattleShop = 'weeklyBattleShop',
  weeklyBattleLevelUp = 'weeklyBattleLevelUp',
}
