import { PlatformType } from '../IPlatform';
import type { SwitchQuery, VideoOptions } from '../PlatformSdk';
import { FakeApi } from './FakeApi';
import { FakeHost } from './FakeHost';

/** The global that each host is known by. */
const RUNTIMES = {
  [PlatformType.WECHAT]: 'wx',
  [PlatformType.QQ]: 'qq',
  [PlatformType.BYTE]: 'tt',
  [PlatformType.HW]: 'qg',
};

const refused = () => {
  throw { errMsg: 'refused' };
};

/** A mini-game host: its runtime, and the SDK's build for it. */
export class FakeMiniGame extends FakeHost {
  /** Buttons that the host has drawn, the last one at the end. */
  readonly buttons: FakeApi[] = [];

  private readonly newButton = () => {
    const button = new FakeApi({ onTap: null, show: null, hide: null, destroy: null });
    this.buttons.push(button);
    return button.api;
  };

  readonly runtime = new FakeApi({
    getSystemInfoSync: { platform: 'android', screenWidth: 375, screenHeight: 812 },
    getLaunchOptionsSync: () => ({ scene: 1001, query: this.launch }),
    getMenuButtonBoundingClientRect: { left: 280, bottom: 60, height: 30 },
    getSetting: { subscriptionsSetting: { mainSwitch: true } },
    onShow: null,
    setKeepScreenOn: null,
    onMemoryWarning: null,
    triggerGC: null,
    getUpdateManager: () => this.updates.api,
    exitMiniProgram: null,
    showModal: { confirm: true },
    showLoading: null,
    hideLoading: null,
    showShareMenu: null,
    setClipboardData: null,
    navigateToMiniProgram: () => this.shares || refused(),
    chooseImage: { tempFilePaths: ['tmp/1.png', 'tmp/2.png'] },
    getFileSystemManager: () => this.files.api,
    uploadFile: { data: 'stored' },
    createInnerAudioContext: () => this.audio.api,
    getUserCryptoManager: () => this.keys.api,
    createGameClubButton: this.newButton,
    getGameRecorderManager: () => this.recorder.api,
    hasShortcutInstalled: false,
    installShortcut: null,
  });
  readonly updates = new FakeApi({
    onUpdateReady: null,
    applyUpdate: null,
  });
  readonly files = new FakeApi({ readFile: { data: 'UE5H' } });
  readonly audio = new FakeApi({ play: null, onPlay: null, onError: null });
  readonly keys = new FakeApi({ getLatestUserKey: { encryptKey: 'K'.repeat(16), version: 3, iv: 'I'.repeat(16) } });
  readonly recorder = new FakeApi({ start: null, stop: null, onStart: null, onStop: null });

  readonly sdk = new FakeApi(
    {
      init: async () => this.canStart || refused(),
      onLogin: null,
      weakLogin: async () => {
        this.sdk.fire('onLogin', { userSdk: { uniqueId: 'unique-1' } });
        return this.user;
      },
      updateUserInfo: async () => ({ userName: 'Ann', userIcon: 'ann.png' }),
      gameTrack: (event: any) => void this.events.push(event),
      checkSwitches: async ({ switchIdList }: SwitchQuery) =>
        Object.fromEntries(
          switchIdList.map((id) => [id, id in this.switches ? (this.switches[id] ? 'on' : 'off') : 'unset']),
        ),
      share: async (card: { id: string; query?: string }) => {
        this.cards.push(card);
        return this.shares ? {} : { errMsg: 'cancelled' };
      },
      onShare: null,
      onShareTimeline: null,
      decodeShareTicket: async () => refused(),
      requestSubscribeMessage: async ({ templateIdList }: { templateIdList: string[] }) => ({
        acceptIdList: templateIdList,
      }),
      preloadAd: async () => this.video !== 'none' || refused(),
      showAd: (options: VideoOptions) => {
        this.videosShown += 1;
        if (this.video === 'watched') options.onFinishClose?.();
        else if (this.video === 'left') options.onQuitClose?.();
        else options.onPlayFail?.();
      },
      requestRating: async () => {},
      deleteAccount: async () => {},
      pay: async () => this.pays || refused(),
      openCustomerServiceConversation: async () => this.shares || refused(),
      createContactButton: async () => this.newButton(),
      createUserInfoButton: this.newButton,
      showUserProtocol: async () => {},
      showPrivacyPolicy: async () => {},
    },
    {
      ENV: { Production: 'production', Test: 'test' },
      EventType: { Track: 'track' },
      LogType: { TGA: 4, STD: 8 },
      SwitchStatus: { Opened: 'on', NotConfigured: 'unset' },
    },
  );

  readonly verify = new FakeApi({ bootstrap: null, verify: async () => this.isHuman });

  constructor(readonly type: keyof typeof RUNTIMES) {
    super();
  }

  protected globals() {
    const { api } = this.runtime;
    return {
      [RUNTIMES[this.type]]: api,
      // QQ also answers to WeChat's name.
      ...(this.type === PlatformType.QQ && { wx: api }),
      QSDK: this.sdk.api,
      VERIFY: this.verify.api,
    };
  }

  bringToFront(query?: Record<string, string>) {
    this.runtime.fire('onShow', { query });
  }
}
