import type { GameApplication } from '../../../game/GameApplication';
import type { GDChatMessage, GDUserInfo } from '../../../generated/records';
import type { Address } from '../../../net/addresses';

/** Where a call for help with a box stands, for the player. */
export type BoxCallState = 'own' | 'full' | 'helped' | 'open';

interface Helpers {
  helpers: ReadonlyMap<string, { userInfo: Address<GDUserInfo> } | null>;
}

/** The player is one of them. */
export function hasHelped({ rootModel, tesselManager }: GameApplication, { helpers }: Helpers) {
  return [...helpers.values()].some((helper) => tesselManager.getEntity(helper?.userInfo)?.id === rootModel.player?.id);
}

export function boxCallState(
  game: GameApplication,
  { senderId, boxUpgradeHelpRequestInfo }: GDChatMessage,
): BoxCallState {
  const { helpers, needCount } = boxUpgradeHelpRequestInfo!;
  if (helpers.size >= needCount) return 'full';
  if (senderId === game.rootModel.player?.id) return 'own';
  return hasHelped(game, boxUpgradeHelpRequestInfo!) ? 'helped' : 'open';
}

export async function helpWithBox(game: GameApplication, { senderId }: GDChatMessage) {
  await game.rootModel.player!.requestHelpBoxUpgrade(senderId);
  game.guiTipsManager.showTips('yiBangZhu');
}
