/** The spring festival and its parts, by the keys of their rows. */
export enum EMSpringKey {
  festival = 'spring',
  springTasks = 'springTasks',
  springLevelUp = 'springLevelUp',
  springCashShop = 'springCashShop',
  springWheel = 'springWheel',
}
