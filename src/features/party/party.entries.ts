import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { entry } from '../../ui/entries/FeatureEntry';
import { ask } from '../../ui/helpers/ask';
import { lastPress } from '../../ui/helpers/presses';
import { ActivityAnchorManagerEvent as Event } from './ActivityAnchorManager';

export default [
  entry('UIActivityAnchorEnter', {
    needs: 'anchorSelf',
    open: openParty,
    onMainScreen(game, scope) {
      const { activityAnchorManager, guiManager, messagePromptManager, rootModel } = game;
      activityAnchorManager.init();
      scope.listen(activityAnchorManager, Event.gameStart, () => messagePromptManager.onAnchorStart());
      scope.listen(activityAnchorManager, Event.statusChange, () => {
        if (rootModel.isZvoZero()) guiManager.showConfirm({ strContent: UIText.UIAnchor_statuChange });
      });
    },
  }),
];

/** Leads the player to where his party is, or to the door of all parties. */
async function openParty({ activityAnchorManager, guiManager, timerManager }: GameApplication) {
  const self = activityAnchorManager.getAnchorGameSelfData;
  if (!self) return false;
  if (self.isAnchor) ask(() => self.requestCheckAnchorGameOfNumber());
  activityAnchorManager.isShowRed.value = false;
  // After its game nobody needs the room any more.
  const isOver = self.endTime > 0 && timerManager.hasCome(self.endTime);
  const button = lastPress()?.button;
  if (!isOver && !(await activityAnchorManager.reqGetAnchorRoom())) return false;
  // He may have closed the menu meanwhile, and be somewhere else; or have come back to it, since it takes long.
  if (button && !button.isValid && !guiManager.findPanel('UIMenu')) return false;
  return activityAnchorManager.openPlace();
}
