import type { GameInfo, TraceEvent } from '../PlatformSdk';
import { decodeBase64 } from './decodeBase64';
import type { NativeBridge } from './NativeBridge';
import { EventType, LogType } from './sdkConstants';
import { sdkDebug } from './sdkLog';

interface Download {
  url?: string;
  /** Without it the file is only stored: an app is installed only when it can be checked. */
  md5?: string;
  isAutoInstall?: boolean;
  fileName?: string;
  onStart?(): void;
  onProgress?(progress: number): void;
  onComplete?(): void;
  onError?(reason?: unknown): void;
}

/** Which app this is: its channel, its placement of advertisements, whether players log in by phone number. */
enum BuildKeyType {
  Channel = 'get_app_channel',
  PlacementId = 'get_placement_id',
  IsMobileLogin = 'get_is_mobile_login',
}

/** The device, the app's build, and what it tells the operator. */
export const device = (bridge: NativeBridge) => ({
  downloadFile(options: Download) {
    const { url, md5 = '', isAutoInstall = true, fileName } = options;
    const payload = {
      ...options,
      ...(url && { downloadUrl: url }),
      isInstallApk: isAutoInstall && md5 !== '',
      md5,
      ...(fileName && { saveFile: fileName }),
    };
    bridge.nativeSendAndListen('download_file', payload, ({ extra, meta }) => {
      if (meta?.errCode !== 0) options.onError?.(meta);
      else if (extra?.status === 'onStart') options.onStart?.();
      else if (extra?.status === 'onProgress') options.onProgress?.(extra.progress);
      else if (extra?.status === 'onComplete') options.onComplete?.();
    });
  },

  postGameInfo({ roleName, roleLevel, zoneId, zoneName, chapter }: GameInfo) {
    bridge.nativeSend('sdk-get-game-info', { roleName, roleLevel, realmId: zoneId, realmName: zoneName, chapter });
  },

  async getBuildKey() {
    const answers = await Promise.all(Object.values(BuildKeyType).map((key) => bridge.nativeRequest(key)));
    return Object.assign({}, ...answers);
  },

  async getNetworkType() {
    const unknown = { networkType: 'unknown' };
    const answer = await bridge.nativeRequest('sdk-get-network').catch((errMsg) => {
      throw { ...unknown, errMsg };
    });
    if (typeof answer?.networkType !== 'string') throw { ...unknown, errMsg: 'native not support!' };
    return { networkType: answer.networkType.toLowerCase() };
  },

  async getKeyByKeyType(options: { secretKeyType: string }) {
    const fail = (reason: unknown) => Promise.reject({ errMsg: `公钥获取失败${JSON.stringify(reason)}` });
    const answer = await bridge.nativeRequest('sdk-get-secret', options).catch(fail);
    return answer?.data ? { secretKey: decodeBase64(answer.data) } : fail({});
  },

  async getTranslateResult(options: object) {
    const res = await bridge.nativeRequest('sdk-translation', options);
    if (!res?.text) throw { errMsg: 'native trans error', res };
    return { text: decodeBase64(res.text) };
  },

  gameTrack(event: TraceEvent) {
    if (/sdk/i.test(event.eventName)) sdkDebug('[!!!warn!!!]', '请不要在eventName中包含"sdk"');
    bridge.nativeSend('report_log_post', {
      eventType: EventType.Track,
      logType: LogType.TGA,
      ...event,
      ...(event.customData && { extra: event.customData }),
    });
  },
});
