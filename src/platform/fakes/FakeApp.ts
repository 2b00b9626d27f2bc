import type { NativeFiles } from '../../game/hotUpdate/NativeFiles';
import { PlatformType } from '../IPlatform';
import { SwitchStatus } from '../sdk/sdkConstants';
import { FakeApi } from './FakeApi';
import { FakeHost } from './FakeHost';

/** A native app: answers the messages of the SDK. */
export class FakeApp extends FakeHost {
  /** Everything that the SDK has sent. */
  readonly messages: { action: string; extra: any }[] = [];
  /** Answers by action; a thrown value arrives as the failure's `meta`. */
  readonly answers: Record<string, (extra: any) => unknown> = {
    'game-init': () => {
      if (!this.canStart) throw { errCode: 500 };
      this.bringToFront(this.launch);
      return {
        gameID: 'game',
        env: 0,
        gameVersion: '1',
        channel: 'store',
        distinctId: 'd-1',
        deviceInfo: { model: 'P' },
      };
    },
    user_login_show_dialog: () => {
      this.send('sdk-get-userId', { userId: 'unique-1' });
      return this.user;
    },
    'wx-getcode': () => ({ userName: 'Ann', userIcon: 'ann.png', ticket: 'SECRET-TICKET' }),
    'wx-share-get-data': () => ({}),
    'user-share-by-view': ({ id, query }) => {
      if (!this.shares) throw { errCode: 1 };
      this.cards.push({ id, query });
    },
    'get-check-switchs': ({ sequence, switchIdList }) => ({
      sequence,
      data: switchIdList.map((id: string) => {
        if (!(id in this.switches)) return SwitchStatus.NotConfigured;
        return this.switches[id] ? SwitchStatus.Opened : SwitchStatus.Closed;
      }),
    }),
    preload_ad: ({ placementId }) => ({
      placementId,
      callbackName: this.video === 'none' ? 'onAdFailed' : 'onAdLoaded',
    }),
    show_ad: ({ placementId }) => {
      this.videosShown += 1;
      const tell = (callbackName: string) => this.send('show_ad', { placementId, callbackName });
      if (this.video === 'watched') tell('onReward');
      tell(this.video === 'broken' ? 'onRewardedVideoAdPlayFailed' : 'onRewardedVideoAdClosed');
    },
    report_log_post: ({ eventName, customData }) => void this.events.push({ eventName, customData }),
  };
  private readonly pay = async () => {
    if (!this.pays) throw new Error('cancelled');
  };
  readonly services = new FakeApi({
    dialogPay: this.pay,
    applePay: this.pay,
    exitApp: async () => {},
    onAntiAddiction: async () => {},
    onPaySupplement: async () => {},
    setClipboard: async () => {},
    requestRating: async () => {},
    logout: async () => {},
    deleteAccount: async () => {},
  });
  /** Whoever wants to know of the scripts' errors. */
  onError = (_file: string, _line: number, _message: string, _stack: string) => {};
  /** Only with files can the client update itself. */
  files?: NativeFiles;
  /** Addresses opened outside the game. */
  readonly opened: string[] = [];

  constructor(readonly type: PlatformType.IOS | PlatformType.ANDROID | PlatformType.ANDROID_MIX) {
    super();
  }

  protected globals(): Record<string, unknown> {
    const nativeServices = this.services.api;
    if (this.type === PlatformType.ANDROID_MIX) {
      return {
        nativeServices,
        navigator: { userAgent: 'Mozilla/5.0 (Linux; Android 10; Acme A1 Build/QP1A) mix_micro_end_android' },
        android: { webviewSendMsgToAndroid: (text: string) => this.receive(text) },
      };
    }
    return {
      nativeServices,
      nativeRuntime: {
        os: this.type === PlatformType.IOS ? 'ios' : 'android',
        callStatic: ({ texts }: { texts: string[] }) => this.receive(texts.at(-1)!),
        onError: (listener: typeof this.onError) => {
          this.onError = listener;
        },
        openUrl: (url: string) => void this.opened.push(url),
        files: this.files,
      },
    };
  }

  private async receive(text: string) {
    const { action, extra } = JSON.parse(text);
    this.messages.push({ action, extra });
    // An app answers later, never within the call.
    await null;
    const answer = this.answers[action];
    if (!answer) return;
    try {
      const result = answer(extra);
      if (!['show_ad', 'report_log_post'].includes(action)) this.send(action, result);
    } catch (meta) {
      this.send(action, undefined, meta);
    }
  }

  /** An answer or an event of the app. */
  send(action: string, extra?: unknown, meta: unknown = { errCode: 0 }) {
    this.sendText(JSON.stringify({ action, extra, meta }));
  }

  sendText(text: string) {
    if (this.type === PlatformType.ANDROID_MIX) globalThis.androidSendMsgToWebview!(text);
    else (globalThis.QSDK as unknown as { onMessage(channel: string, text: string): void }).onMessage('sdk', text);
  }

  bringToFront(query?: Record<string, string>) {
    this.send('send-url-param', query);
  }
}
