import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';

/** Asks once more, then gives up this battle for good. False: he stays in it. */
export async function surrender({ gbMapManager, guiManager }: GameApplication) {
  const isSure = await guiManager.showConfirmWithTitle({
    textTitle: UIText.UIGuildBattleResume_exit_title,
    richTextDesc: UIText.UIGuildBattle_no_return_action,
    useDefalutStyleDesc: true,
    hideCloseBtn: true,
  });
  if (!isSure) return false;
  await gbMapManager.sendCancelOperation();
  return gbMapManager.reqExitBattle();
}
