import { UIText } from '../app/UIText';
import type { GameApplication } from '../game/GameApplication';
import { UIUpdateType } from '../generated/records';
import { PlatformType } from '../platform/IPlatform';

/**
 * Opens a place where players see each other's names and pictures. Who hasn't shared his is asked to do so first; then
 * the answer is false, and it opens afterwards.
 */
export function shareFirst(
  { guiManager, platform, rootModel }: GameApplication,
  content: keyof typeof UIText,
  open: () => unknown,
) {
  if (rootModel.isAppIosAudit() || rootModel.player!.authed || platform.type === PlatformType.WEB) return open();
  guiManager.pushPanel('UIConfirmAuthorization', {
    content: UIText[content],
    isTouchClose: true,
    updateType: UIUpdateType.HeadAndNick,
    succcallback: open,
    failcallback: () => {},
  });
  return false;
}
