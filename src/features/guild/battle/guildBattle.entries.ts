import { entry } from '../../../ui/entries/FeatureEntry';

export default [
  // Opens by itself, when the player goes to the battle.
  entry('UIGuildBattleMap', {
    onMainScreen({ gbManager, gbMapManager, guildManager }, scope) {
      scope.follow(
        () => guildManager.isHaveUnion(),
        (isMember) => {
          if (!isMember) return;
          gbMapManager.bindNotify();
          gbManager.init();
        },
      );
    },
  }),
];
