import { ClientUtil } from '../app/ClientUtil';
import type { GameApplication } from '../game/GameApplication';

/**
 * What a login tells the server, in the order of its request: who plays, what the host knows of him, and whose card has
 * brought him. Whoever opens a friend's card sends it again. `loginData` is what `platform.login()` gave.
 */
export async function signLogin({ platform }: GameApplication, loginData: string, inviterUid: number) {
  const key = await ClientUtil.computeShareKey(loginData);
  return [
    platform.operatorType,
    loginData,
    inviterUid,
    JSON.stringify(platform.getLaunchOptions()),
    key.versionLogin,
    key.encryptLogin,
    key.shareEncryptedData,
    key.shareIv,
    key.activityKey,
  ] as const;
}
