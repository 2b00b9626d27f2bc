import { toRaw } from '@vue/reactivity';
import { Debuger } from '../../app/Debuger';
import { VERSION } from '../../app/settings';
import { AuditType, PlatformType } from '../IPlatform';
import { platform as sdk } from '../Platform';
import type { HostPlatform } from './HostPlatform';

/** Adds the server's time and sends the event. Whatever goes wrong, the game goes on. */
export function traceLog(this: HostPlatform, eventName: string, properties: Record<string, unknown>) {
  try {
    const { timerManager, tesselManager } = this.game!;
    // Raw: an event that is sent within a watch must not make it run every second.
    const { second } = toRaw(timerManager.timestamps);
    properties.client_time = second > 0 ? second : tesselManager.serverTime;
    Debuger.LogContent(`[traceLog]: ${eventName} ${JSON.stringify(properties)}`);
    sdk.track.gameLog({
      logType: QSDK.LogType.TGA | QSDK.LogType.STD,
      eventType: QSDK.EventType.Track,
      eventName,
      customData: properties,
    });
  } catch (error) {
    console.warn(`The event ${eventName} was not sent:`, error);
  }
}

/** The switch that puts a host's client into review mode. */
function auditKeyOf(type: PlatformType): string {
  switch (type) {
    case PlatformType.IOS:
      return AuditType.auditNativeIos;
    case PlatformType.ANDROID:
    case PlatformType.ANDROID_MIX:
      return AuditType.auditNativeAnd;
    default:
      return AuditType.audit;
  }
}

/** True, false, or nothing where the operator hasn't configured a switch. */
async function askSwitches(platform: HostPlatform, switchIdList: readonly string[], params: Record<string, unknown>) {
  // The apps' switches are all kept under one system.
  params.os = platform.runtime?.getSystemInfoSync().platform ?? 'ios';
  params.client_version = VERSION;
  const answers = await sdk.gm.getSwitchData({ switchIdList, params });
  const { NotConfigured, Opened } = QSDK.SwitchStatus;
  return switchIdList.map((id) => {
    const status = answers[id] ?? NotConfigured;
    return status === NotConfigured ? undefined : status === Opened;
  });
}

export async function checkSwitch(
  this: HostPlatform,
  key: string,
  params: Record<string, unknown>,
  defaultValue: boolean,
): Promise<boolean> {
  try {
    const [isOpen] = await askSwitches(this, [key], params);
    if (key === auditKeyOf(this.type)) this.isAudit = isOpen ?? false;
    return isOpen ?? defaultValue;
  } catch {
    return defaultValue;
  }
}

export async function checkSwitchs(
  this: HostPlatform,
  keys: string[],
  params: Record<string, unknown>,
  defaultValues: boolean[],
): Promise<boolean[]> {
  params.isAudit = this.isAudit ? 1 : 0;
  const answers = await askSwitches(this, keys, params);
  return answers.map((isOpen, index) => isOpen ?? defaultValues[index]);
}
