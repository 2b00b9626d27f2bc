import { texts } from '../../app/data';

export default [
  texts({
    UISetting2_any: ['任意', 'Any level'],
    UISetting2_levelUp: ['{0}级及以上', 'Level {0} and up'],
  }),
];
