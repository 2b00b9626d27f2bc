import type { GameApplication } from '../game/GameApplication';
import { type IPlatform, type NotchData, OperatorType, PlatformType } from './IPlatform';
import type { GameRecorder, HostButton } from './MiniGameRuntime';
import { once } from './once';
import { platform as sdk } from './Platform';
import * as account from './shared/account';
import * as device from './shared/device';
import * as events from './shared/events';
import * as sharing from './shared/sharing';
import * as start from './shared/start';
import * as videos from './shared/videos';

/** The ByteDance mini game. */
export class PlatformQuesselByte implements IPlatform {
  loginData = '';
  uniqueId = '';
  isAudit = false;
  type = PlatformType.BYTE;
  operatorType = OperatorType.WECHAT_QUESSEL;
  adVideoUnit = 'tellgrim_mix-1';
  game?: GameApplication;
  initSuccess = false;
  /** On its way, or there. */
  customerButton: Promise<HostButton> | null = null;
  gameRecorderManager: GameRecorder | null = null;
  readonly runtime = globalThis.tt!;

  forceUpdata = async () => {};

  async init(game: GameApplication) {
    this.game = game;
    this.adVideoUnit = 'mirvonew_mix-1';
    this.hearLogins();
    const share = { title: '有您的箱子，请注意查收!', picture: 'sharebox.png' };
    await start.startSdk(this, start.startOptions('mirvonew_mix', share));
    this.setOnShare();
    this.hearHost();
  }

  private readonly hearLogins = once(() => start.hearLogins(this));

  private readonly hearHost = once(() => {
    start.offerUpdates(this);
    start.saveMemory(this);
    start.hearReturns(this, ({ query }) => {
      if (query?.trade) this.game!.rootModel.tradeInvited(query.trade);
    });
  });

  showProtocol = async () => {};

  async login() {
    const user = await sdk.user.weakLogin({});
    const { adFrom = '', uid = '', trade = '' } = this.getLaunchOptions().params;
    return JSON.stringify({ ...user, adFrom, uid, trade });
  }

  getLaunchOptions = account.getLaunchOptions;
  getLastUserKey = account.getSecretKey;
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

  share = sharing.shareDefault;

  /** Cards of this host either invite to a trade or name who sent them. */
  getShareQuery(_point: unknown, tradeInvite: string) {
    const player = this.game?.rootModel?.player;
    if (!player) return undefined;
    if (tradeInvite) return `trade=${tradeInvite}`;
    return player.uid > 0 ? `uid=${player.uid}` : undefined;
  }

  setOnShare = sharing.setOnShare;
  setSubscribe = sharing.setSubscribe;
  getSubscribeState = device.getSubscribeState;
  playAdVideo = videos.playAdVideo;
  preloadAd = videos.preloadAd;

  toMiniProgramById = device.no;
  goCustomer = device.goCustomer;
  jumpCustomerService = device.jumpCustomerService;
  showCommentIos = device.nothing;
  getNativeSystemHost = device.getNativeSystemHost;
  getNativeSystemInfo = device.getNativeSystemInfo;
  copyString = device.copyString;
  uploadFile = device.readPicture;

  getNotchData(): NotchData {
    const scale = device.getScreenScale(this);
    return { ...device.readNotch(), wxMenuPosY: 84 / scale, wxMenuHeight: 64 / scale };
  }

  // ---- The host's contact button, which games with payments must show

  async showCustomerButton(
    left: number,
    top: number,
    width: number,
    height: number,
    playerId: string,
    playerName: string,
    playLv: number,
    rechargeTotal: number,
    onTap: () => void,
  ) {
    if (this.customerButton) return;
    const request = QSDK.createContactButton({
      type: 'image',
      image: './kefu.png',
      style: {
        left,
        top,
        width,
        height,
        backgroundColor: '#ffffff',
        borderColor: '#ffffff',
        borderWidth: 0,
        borderRadius: 0,
        textAlign: 'center',
        fontSize: 30,
        lineHeight: 30,
        textColor: '#ffffff',
      },
      customerData: device.describeCustomer(playerId, playerName, playLv, rechargeTotal),
    });
    this.customerButton = request;
    try {
      const button = await request;
      // The player may have left meanwhile; then it is being destroyed.
      if (this.customerButton !== request) return;
      button.onTap(onTap);
      button.show();
    } catch (error) {
      console.warn('No contact button:', error);
      if (this.customerButton === request) this.customerButton = null;
    }
  }

  /** The next opening gets a fresh one. */
  hideCustomerButton() {
    this.customerButton?.then((button) => button.destroy()).catch(() => {});
    this.customerButton = null;
  }

  showAuthButton = device.nothing;
  hideAuthButton = device.nothing;
  createGameCircleBtn = device.nothing;
  hideGameCircleBtn = device.nothing;

  // ---- Recording the screen

  /** `onStop` gets the path of each recording. */
  initRecord(onStop: (videoPath: string) => void) {
    if (this.gameRecorderManager) return;
    const recorder = this.runtime.getGameRecorderManager();
    this.gameRecorderManager = recorder;
    recorder.onStart(() => console.log('开始录制'));
    recorder.onStop(({ videoPath }) => {
      console.log('结束录制');
      onStop(videoPath);
    });
  }

  startRecord() {
    this.gameRecorderManager?.start();
  }

  endRecord() {
    this.gameRecorderManager?.stop();
  }
}
