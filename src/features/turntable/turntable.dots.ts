/*
 * Ties each red dot of the board to a check on turntableGameManager. The nesting mirrors the
 * screen: new members and applications sit below the team button, and everything sits below
 * `Turntable`, the name that the feature's entry reads for its own dot.
 */
import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots(
  whileOpen(EMFunctionType.Turntable, {
    Turntable: {
      TurntableHaveFree: ({ turntableGameManager }) => turntableGameManager.hasSpinToBuy(),
      TurntableBtnTeam: {
        TurntableNewMember: ({ turntableGameManager }) => turntableGameManager.hasNewMember(),
        TurntableHaveApp: ({ turntableGameManager }) => turntableGameManager.hasApplication(),
      },
      TurntableBtnRank: ({ turntableGameManager }) => turntableGameManager.showBtnGetRewardInRank(),
      TurntableBtnLog: ({ turntableGameManager }) => turntableGameManager.hasFightAward(),
      /** His team plays, and he hasn't been there today. */
      TurntableEveryDay: ({ turntableGameManager }) =>
        turntableGameManager.isHaveTeam() && turntableGameManager.needShowEveryDayKeyRed(),
    },
  }),
);
