/*
 * Describes how the board is opened and when its entry is red, and watches for hunts on the main
 * screen. Once a hunt runs and the player's own member is known, callToHunt asks him to join.
 */
import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Turntable, {
    needs: 'turntable',
    locked: 'toOpenTurntable',
    open: ({ guiManager }) => guiManager.pushPanel('UITurntable'),
    isRed: ({ redPointManager }) => redPointManager.Turntable,
    onMainScreen(game, scope) {
      scope.follow(
        // His team may come a moment after the hunt.
        () => game.turntableGameManager.isGameIng() && game.turntableGameManager.getMe() !== undefined,
        (isHunting) => isHunting && callToHunt(game),
      );
    },
  }),
];

/** Tells a member, once for each hunt, that his leader has started it. */
async function callToHunt({ guiManager, turntableGameManager: manager }: GameApplication) {
  if (manager.selfIsLeader() || !manager.clientShowUIGameStart_OnlyMember()) return;
  // Saved before the dialog is awaited, so dismissing it still counts as having been told.
  manager.saveTurntableTeamShowGameStartOnlyMemberSaveData();
  // Read before the wait, since panels may change until he answers. It matters only when no board
  // is open.
  const isFree = guiManager.onlyShowUIMain();
  const about = () => manager.isGameIng();
  if (!(await guiManager.showConfirm({ strContent: UIText.UITurntable_begun, about }))) return;
  const board = guiManager.findPanel('UITurntable');
  if (board) await guiManager.pushPanelFrom(board, 'UITurntableGame');
  else if (isFree) await guiManager.pushPanel('UITurntable', { showGame: true });
}
