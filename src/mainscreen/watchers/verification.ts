import type { Panel } from '../../ui/Panel';

/** Seconds in which an old panel goes before the next one comes. */
const PAUSE = 0.5;

// The server may ask for proof that a human plays.

/** By a puzzle. */
export function initUiVerification(main: Panel) {
  const { playerManager } = main.game;
  keepOpen(main, 'UIVerification', () => playerManager.picVerifyPlayerKey?.pKey);
}

/** By the host's own tool, which knows the player by his id there. */
export function initquesselVerify(main: Panel) {
  const { platform, playerManager } = main.game;
  const getRequest = () => Math.max(0, playerManager.picVerifyPlayerKey?.quesselVerify ?? 0);
  keepOpen(main, 'UIVerificationNew', () => platform.uniqueId && getRequest());
}

interface VerificationPanel extends Panel {
  /** Closes at once, `onBtnClosedClick` as for a player who has passed. */
  closePanel(): void;
}

/** Opens the panel whenever there is a new key, and closes it when there is none. */
function keepOpen(main: Panel, name: 'UIVerification' | 'UIVerificationNew', getKey: () => unknown) {
  let panel: VerificationPanel | null = null;

  const close = () => {
    if (panel?.isValid) panel.onBtnClosedClick();
    panel = null;
  };

  const open = async () => {
    // The player may have been released meanwhile.
    if (!getKey()) return;
    // No puzzle can be had while the client brings him back.
    if (!main.game.rootModel.isInGame) {
      main.scheduleOnce(open, PAUSE);
      return;
    }
    if (panel?.isValid) panel.closePanel();
    panel = await main.game.guiManager.pushPanel(name);
    if (!getKey()) close();
  };

  main.scope.follow(getKey, (key) => {
    if (key) main.scheduleOnce(open, PAUSE);
    else close();
  });
}
