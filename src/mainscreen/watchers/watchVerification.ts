import { UIVerification } from '../../features/login/UIVerification';
import type { Panel } from '../../ui/Panel';

/** Seconds in which an old panel goes before the next one comes. */
const PAUSE = 0.5;

/** The server may ask for proof that a human plays: opens and closes the panels for it. */
export function watchVerification(main: Panel) {
  const { playerManager } = main.game;
  keepOpen(main, UIVerification, () => playerManager.picVerifyPlayerKey?.pKey ?? '');
}

/** A panel that shows that it was satisfied before it goes, or closes at once. */
interface VerificationPanel extends Panel {
  closePanel(): void;
}

/** Keeps a panel open for each key that is neither empty nor 0. */
function keepOpen(main: Panel, type: new () => VerificationPanel, getKey: () => string | number) {
  let panel: VerificationPanel | null = null;

  const close = () => {
    if (panel?.isValid) panel.onBtnClosedClick();
    panel = null;
  };

  const open = async (key: string | number) => {
    // The player may have been released, or asked anew, during the pause.
    if (getKey() !== key) return;
    if (panel?.isValid) panel.closePanel();
    panel = await main.game.guiManager.pushPanel(type as never);
    if (getKey() !== key && !getKey()) close();
  };

  main.scope.watch(
    getKey,
    (key) => {
      if (key && key !== 0) main.scheduleOnce(() => open(key), PAUSE);
      else close();
    },
    { immediate: true },
  );
}
