import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import type { Label, Scope } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';

/** How far the player is at the banquet. */
export function showBanquetLevel({ game, scope, labLv }: { game: GameApplication; scope: Scope; labLv: Label }) {
  scope.bind(labLv, 'string', () =>
    StringUtil.stringFormat(UIText.UIActivityFishTask_level, game.activityFishManager.getLevel()),
  );
}
