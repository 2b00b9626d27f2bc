import type { Scope } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAcctAideWorker } from '../../../generated/records';
import type { UIPlayerIcon } from '../../profile/UIPlayerIcon';

/** Shows a helper's face as long as the scope lasts. Those who aren't players have no picture of their own. */
export function showFace(game: GameApplication, scope: Scope, icon: UIPlayerIcon, helper: GDAcctAideWorker) {
  scope.follow(
    () => helper.accAvatarUrl || (helper.isNpc ? 'helperNPCIcon' : ''),
    (avatar) => icon.setIcon(game, avatar),
  );
}
