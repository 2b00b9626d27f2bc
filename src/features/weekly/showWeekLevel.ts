import { UIText } from '../../app/UIText';
import type { Label, Scope, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/** The level that the player has reached this week, beside the picture of what counts it. */
export function showWeekLevel({
  game,
  scope,
  labLv,
  itemIcon,
}: {
  game: GameApplication;
  scope: Scope;
  labLv: Label;
  itemIcon: Sprite;
}) {
  const { activityWeeklyNewManager: manager, atlasManager, staticConfig } = game;
  scope.bind(labLv, 'string', () => `${UIText.weekLevel}${UIText.colon}${manager.getLevel()}`);
  scope.follow(
    () => manager.getActivityWeekItemId(),
    (itemId) => {
      const { icon, resBundle } = staticConfig.getItemConfigById(itemId)!;
      atlasManager.AttachImage(itemIcon, icon, resBundle);
    },
  );
}
