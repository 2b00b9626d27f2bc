import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  // Opens by itself, when the player goes to the battle.
  entry('UIGuildBattleMap', {
    onMainScreen({ gbManager, gbMapManager }, scope) {
      scope.follow(
        // His own record may come later than his guild's.
        () =>
          gbManager.getGuildBattleActivity() &&
          gbManager.getGuildBattleActivityInfo() &&
          gbManager.getGuildBattleSelfData,
        (self) => {
          if (!self) return;
          gbMapManager.bindNotify();
          gbManager.init();
        },
      );
    },
  }),
];
