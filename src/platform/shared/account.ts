import type { LaunchOptions, ShareTicket, UserKey } from '../IPlatform';
import { platform as sdk } from '../Platform';
import type { HostPlatform, MiniGamePlatform } from './HostPlatform';

export async function login(): Promise<string> {
  return JSON.stringify(await sdk.user.weakLogin({}));
}

export function getLaunchOptions(this: MiniGamePlatform): LaunchOptions {
  const { scene, query } = this.runtime.getLaunchOptionsSync();
  return { scene, params: query ?? {} };
}

/** What the host tells about the player once he has agreed. */
export async function authorize(): Promise<string> {
  return JSON.stringify(await sdk.user.updateInfo({}));
}

export async function deleteAccount(): Promise<void> {
  throw new Error('Accounts can’t be deleted on this host');
}

/** Tells the host whom the account plays. */
export function setGameUserInfo(this: HostPlatform, { roleId }: { roleId: string }) {
  const { playerManager, rollServerManager, rootModel } = this.game!;
  QSDK.postGameInfo?.({
    roleId,
    roleName: rootModel.getMyUserInfo()?.name,
    roleLevel: playerManager.level,
    zoneId: rollServerManager.nowServerId,
    zoneName: String(rollServerManager.nowServerId),
    chapter: rootModel.getCanPlayMaxChapterId(),
  });
}

/** For hosts that give no key to encrypt with. */
export async function getNoUserKey(): Promise<UserKey> {
  return { encryptKey: '', version: -1, iv: '' };
}

export async function getSecretKey(): Promise<UserKey> {
  try {
    const { secretKey } = await sdk.tool.getSecretKey({ secretKeyType: 'ECC' });
    return { encryptKey: secretKey, version: -1, iv: '' };
  } catch {
    return getNoUserKey();
  }
}

/** The card that the game was launched with, for the server to decrypt. */
export async function decodeShareTicket(): Promise<ShareTicket> {
  try {
    const { iv, encryptedData, valid, errMsg, activityKey } = await sdk.share.decodeShareTicket();
    return { iv, encryptedData, valid, errMsg, activityKey };
  } catch {
    return getNoShareTicket();
  }
}

export async function getNoShareTicket(): Promise<ShareTicket> {
  return { iv: '', encryptedData: '', valid: false, errMsg: '', activityKey: '' };
}
