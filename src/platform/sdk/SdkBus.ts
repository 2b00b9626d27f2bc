import { TypedEmitter } from '../../engine';
import type { ApmConfig } from './monitoring/apmConfig';
import type { BusEvent } from './sdkConstants';

/** What the SDK's parts tell each other. */
export class SdkBus extends TypedEmitter<{
  [BusEvent.SendToNative]: [message: { action: string; payload: object }];
  [BusEvent.ReceiveFromNative]: [text: string];
  [BusEvent.Init]: [start: { config: Partial<ApmConfig>; sysInfo: Record<string, unknown> }];
  [BusEvent.Login]: [user: Record<string, any>];
}> {}
