import { UIVerification } from '../../features/login/UIVerification';
import type { Panel } from '../../ui/Panel';

/** Seconds in which an old panel goes before the next one comes. */
const PAUSE = 0.5;

/** The server may ask for proof that a human plays: opens and closes the panel for it. */
export function watchVerification(main: Panel) {
  const { guiManager, playerManager } = main.game;
  const getKey = () => playerManager.picVerifyPlayerKey?.pKey ?? '';
  let panel: UIVerification | null = null;

  const close = () => {
    if (panel?.isValid) panel.onBtnClosedClick();
    panel = null;
  };

  const open = async () => {
    // The player may have been released meanwhile.
    if (!getKey()) return;
    if (panel?.isValid) panel.closePanel();
    panel = await guiManager.pushPanel(UIVerification);
    if (!getKey()) close();
  };

  main.scope.watch(
    getKey,
    (key) => {
      if (key) main.scheduleOnce(open, PAUSE);
      else close();
    },
    { immediate: true },
  );
}
