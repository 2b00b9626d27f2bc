import { Defer } from '../../engine';
import { postToShell } from './postToShell';
import type { SdkBus } from './SdkBus';
import { BusEvent, EventType, LogType } from './sdkConstants';
import { sdkDebug } from './sdkLog';

/** The outcome that an app tells; `errCode` 0 is success. */
export interface Meta {
  errCode: number;
}

export interface ShellEvent {
  extra: any;
  /** Some events come without. */
  meta?: Meta;
}

type Listener = (event: ShellEvent) => void;

/** An action is used for listening or for requests, never for both. */
type ActionEntry = { isListen: true; listenerList: Listener[] } | { isListen: false; promiseList: Defer<any>[] };

/** Their messages tell who the player is or what proves it: nobody else may read them. */
const SECRETS = ['user_login_show_dialog', 'wx-getcode', 'user-visitorlogin', 'sdk-get-userId', 'sdk-get-secret'];

/** Exchanges JSON messages with the app around the game. */
export class NativeBridge {
  private readonly actionTable = new Map<string, ActionEntry>();

  constructor(readonly bus: SdkBus) {
    bus.on(BusEvent.SendToNative, ({ action, payload }) => postToShell(action, payload));
    bus.on(BusEvent.ReceiveFromNative, this.dispatchNativeMessage, this);
  }

  // ---- To the app

  nativeSend(action: string, payload: object = {}) {
    sdkDebug('QSDK发送消息给原生', action, ...(SECRETS.includes(action) ? [] : [payload]));
    this.bus.emit(BusEvent.SendToNative, { action, payload });
  }

  /** Resolves with the `extra` of the reply, or rejects with its `meta`. Replies come in the order of the requests. */
  async nativeRequest(action: string, payload?: object): Promise<any> {
    const entry = this.actionTable.get(action);
    if (entry?.isListen) throw new Error(`${action} is listened to`);
    const reply = new Defer<any>();
    if (entry) entry.promiseList.push(reply);
    else this.actionTable.set(action, { isListen: false, promiseList: [reply] });
    this.nativeSend(action, payload);
    return reply.promise;
  }

  /** Replaces whoever waits for the action, unless listeners may add up. */
  nativeListen(action: string, listener: Listener, canAddListener = false) {
    const entry = this.actionTable.get(action);
    if (entry?.isListen && canAddListener) entry.listenerList.push(listener);
    else this.actionTable.set(action, { isListen: true, listenerList: [listener] });
  }

  nativeSendAndListen(action: string, payload: object | undefined, listener: Listener) {
    this.nativeSend(action, payload);
    this.nativeListen(action, listener);
  }

  // ---- From the app

  receive(text: string) {
    let message: unknown;
    try {
      message = JSON.parse(text);
    } catch {
      this.reportParseError(text);
    }
    if (message) this.bus.emit(BusEvent.ReceiveFromNative, text);
  }

  private dispatchNativeMessage(text: string) {
    try {
      const { action, extra, meta } = JSON.parse(text);
      sdkDebug('QSDK接收到了原生的消息', action, ...(SECRETS.includes(action) ? [meta?.errCode] : [meta, extra]));
      this.deliver(action, { extra, meta });
    } catch (error) {
      sdkDebug('解析JSON失败或游戏代码错误', conceal(text));
      sdkDebug('err', String(error));
    }
  }

  private deliver(action: string, { extra, meta }: ShellEvent) {
    const entry = this.actionTable.get(action);
    if (entry?.isListen) {
      sdkDebug('持续监听');
      for (const listener of entry.listenerList) listener({ extra, meta });
      return;
    }
    const request = entry?.promiseList.shift();
    if (!request) sdkDebug('err', 'promiseList is empty');
    else if (meta?.errCode === 0) request.resolve(extra);
    else request.reject(meta);
  }

  private reportParseError(text: string) {
    postToShell('report_log_post', {
      eventName: 'qsdk_json_parse_err',
      eventType: EventType.Track,
      logType: LogType.TGA,
      extra: { nativeMsg: conceal(text) },
    });
  }
}

/** A text that may tell a secret is known by its action only. */
function conceal(text: string) {
  return SECRETS.find((action) => text.includes(action)) ?? text;
}
