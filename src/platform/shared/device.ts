import { Debuger } from '../../app/Debuger';
import { stage } from '../../engine';
import type { NotchData } from '../IPlatform';
import { ask } from '../MiniGameRuntime';
import type { CustomerData } from '../PlatformSdk';
import type { HostPlatform, MiniGamePlatform } from './HostPlatform';

/** For what a host doesn't have. */
export const no = async () => false;
export const nothing = () => undefined;

export function getNativeSystemHost(this: HostPlatform): string {
  return this.type;
}

export function getNativeSystemInfo(this: MiniGamePlatform) {
  return this.runtime.getSystemInfoSync();
}

/** Points of the screen for one unit of the view. */
export function getScreenScale(platform: HostPlatform) {
  const info = platform.getNativeSystemInfo();
  return info ? Number(info.screenWidth) / stage.visibleSize.width : 1;
}

/** Where the host's menu button ends, from its own rectangle if it tells that. */
export function readMenuButton(platform: MiniGamePlatform, usual: { bottom: number; height: number }): NotchData {
  const { bottom, height } = platform.runtime.getMenuButtonBoundingClientRect?.() ?? usual;
  const scale = getScreenScale(platform);
  return { wxMenuPosY: bottom / scale, wxMenuHeight: height / scale };
}

/** For hosts that tell nothing of their menu button. */
export function readNotch() {
  const { width, height } = stage.visibleSize;
  const result = height / width >= 2;
  return { result, bangsHeight: result ? 62 : 0, bangsWidth: 0 };
}

export function copyString(this: MiniGamePlatform, data: string) {
  ask((answer) => this.runtime.setClipboardData({ data, ...answer })).then(
    () => Debuger.LogContent(`复制成功：${data}`),
    (error) => console.warn('Not copied:', error),
  );
}

/** The notices that the player has allowed; null when the host doesn't tell. */
export async function getSubscribeState(this: MiniGamePlatform): Promise<unknown> {
  try {
    const { runtime } = this;
    const settings = await ask<{ subscriptionsSetting: unknown }>((answer) =>
      runtime.getSetting({ withSubscriptions: true, ...answer }),
    );
    return settings.subscriptionsSetting;
  } catch {
    return null;
  }
}

export function toMiniProgramById(this: MiniGamePlatform, appId: string, path: string, extraData: unknown) {
  return ask((answer) => this.runtime.navigateToMiniProgram({ appId, path, extraData, ...answer })).then(
    () => true,
    () => false,
  );
}

/** The first picture that the player chooses, as Base64 text; empty when he chose none. */
export async function readPicture(this: MiniGamePlatform, { count }: { count: number }): Promise<string> {
  const { runtime } = this;
  const filePath = await choosePicture(this, count);
  if (!filePath) return '';
  const file = await ask<{ data: string }>((answer) =>
    runtime.getFileSystemManager().readFile({ filePath, encoding: 'base64', ...answer }),
  );
  return file.data;
}

export async function choosePicture({ runtime }: MiniGamePlatform, count: number): Promise<string | undefined> {
  const choice = await ask<{ tempFilePaths: string[] } | undefined>((answer) =>
    runtime.chooseImage({ count, ...answer }),
  );
  return choice?.tempFilePaths[0];
}

// ---- Customer service

export function describeCustomer(uid: string, name: string, level: number, totalRecharge: number): CustomerData {
  return {
    playerId: uid,
    playerName: name,
    playerLevel: level,
    rechargeTotalAmount: totalRecharge,
    playerCreateTime: '',
  };
}

export function goCustomer(uid: string, name: string, level: number, totalRecharge: number): Promise<boolean> {
  return openConversation({ customerData: describeCustomer(uid, name, level, totalRecharge) });
}

/** Opens the conversation with a card in it, which the player can send. */
export function jumpCustomerService(
  sessionFrom: string,
  showMessageCard: boolean,
  sendMessageTitle: string,
  sendMessagePath: string,
  sendMessageImg: string,
): Promise<boolean> {
  return openConversation({ sessionFrom, showMessageCard, sendMessageTitle, sendMessagePath, sendMessageImg });
}

async function openConversation(options: object): Promise<boolean> {
  try {
    await QSDK.openCustomerServiceConversation(options);
    Debuger.LogContent('打开客服会话成功');
    return true;
  } catch {
    Debuger.LogContent('打开客服会话失败');
    return false;
  }
}
