import { PICTURES } from '../app/settings';
import type { GameApplication } from '../game/GameApplication';
import { type IPlatform, OperatorType, PlatformType } from './IPlatform';
import { type AudioPlayer, ask, type HostButton, type UploadOptions } from './MiniGameRuntime';
import { once } from './once';
import { platform as sdk } from './Platform';
import * as account from './shared/account';
import { hideAuthButton, showAuthButton } from './shared/authButton';
import * as device from './shared/device';
import * as events from './shared/events';
import * as sharing from './shared/sharing';
import * as start from './shared/start';
import * as videos from './shared/videos';

/** The QQ mini game. */
export class PlatformQuesselQQ implements IPlatform {
  loginData = '';
  uniqueId = '';
  isAudit = false;
  type = PlatformType.QQ;
  operatorType = OperatorType.WECHAT_QUESSEL;
  adVideoUnit = 'tellgrim_mix-1';
  game?: GameApplication;
  initSuccess = false;
  authButton: HostButton | null = null;
  innerAudioContext: AudioPlayer | null = null;
  readonly runtime = globalThis.qq!;

  forceUpdata = async () => {};

  async init(game: GameApplication) {
    this.game = game;
    this.adVideoUnit = 'mirvo_qq';
    this.hearLogins();
    await start.startSdk(this, { ...start.startOptions('mirvo_mix_qq'), usePrivateShare: true });
    this.setOnShare();
    this.hearHost();
    this.runtime.showShareMenu();
    await sdk.user.weakLogin({});
  }

  private readonly hearLogins = once(() => start.hearLogins(this));

  private readonly hearHost = once(() => {
    start.offerUpdates(this);
    start.saveMemory(this);
    start.hearReturns(this, (event) => start.welcomeBack(this, event));
  });

  /** The store's reviewers want to see the user agreement before anything else. */
  async showProtocol() {
    await QSDK.showUserProtocol?.();
  }

  login = account.login;
  getLaunchOptions = account.getLaunchOptions;
  getLastUserKey = account.getNoUserKey;
  decodeShareTicket = account.decodeShareTicket;
  setGameUserInfo = account.setGameUserInfo;
  authorize = account.authorize;
  updateUserInfo = account.authorize;
  onAddictionQuit = device.nothing;
  logout = device.nothing;
  deleteAccount = account.deleteAccount;

  traceLog = events.traceLog;
  checkSwitch = events.checkSwitch;
  checkSwitchs = events.checkSwitchs;

  share = sharing.share;
  getShareQuery = sharing.getShareQuery;
  setOnShare = sharing.setOnShare;
  setSubscribe = sharing.setSubscribe;
  getSubscribeState = device.getSubscribeState;
  playAdVideo = videos.playAdVideo;
  preloadAd = videos.preloadAd;

  toMiniProgramById = device.toMiniProgramById;
  goCustomer = device.goCustomer;
  jumpCustomerService = device.jumpCustomerService;
  showCommentIos = device.nothing;
  getNativeSystemHost = device.getNativeSystemHost;
  getNativeSystemInfo = device.getNativeSystemInfo;
  copyString = device.copyString;

  getNotchData() {
    return device.readMenuButton(this, { bottom: 40, height: 32 });
  }

  showAuthButton = showAuthButton;
  hideAuthButton = hideAuthButton;
  createGameCircleBtn = device.nothing;
  hideGameCircleBtn = device.nothing;

  /** Sends the picture that the player chooses to a server; resolves with its answer. */
  async uploadFile({ count, url, name, formData, header }: { count: number } & UploadOptions): Promise<string> {
    const { runtime } = this;
    const filePath = await device.choosePicture(this, count);
    if (!filePath) return '';
    runtime.showLoading({ title: '上传中', mask: true });
    try {
      const form = { url, name, formData, header, filePath };
      const answer = await ask<{ data: string }>((callbacks) => runtime.uploadFile({ ...form, ...callbacks }));
      return answer.data;
    } finally {
      runtime.hideLoading();
    }
  }

  // ---- Music through the host's own player

  playBgmMusic() {
    if (this.innerAudioContext) {
      this.innerAudioContext.play();
      this.startBgmMusic();
      return;
    }
    const player = this.runtime.createInnerAudioContext();
    this.innerAudioContext = player;
    player.autoplay = true;
    player.loop = true;
    player.volume = 0.5;
    player.src = `${PICTURES}bgm_main.mp3`;
    player.onPlay(() => console.log('开始播放'));
    player.onError(({ errMsg, errCode }) => console.log(errMsg, errCode));
  }

  /** After a pause the volume may be another one. */
  startBgmMusic() {
    this.innerAudioContext!.volume = 0.5;
  }
}
