import { Debuger } from '../app/Debuger';
import type { GameApplication } from '../game/GameApplication';
import { type NotchData, PlatformType, SharePoint } from './IPlatform';
import { MiniGamePlatform } from './MiniGamePlatform';
import type { GameRecorder, HostButton, ShowEvent } from './MiniGameRuntime';

/** The ByteDance mini game. */
export class PlatformQuesselByte extends MiniGamePlatform {
  type = PlatformType.BYTE;
  /** On its way, or there. */
  customerButton: Promise<HostButton> | null = null;
  gameRecorderManager: GameRecorder | null = null;
  readonly runtime = globalThis.tt!;

  override async init(game: GameApplication) {
    this.adVideoUnit = 'mirvonew_mix-1';
    const share = { title: '有您的箱子，请注意查收!', picture: 'sharebox.png' };
    await this.start(game, this.startOptions('mirvonew_mix', share));
  }

  /** Cards of this host invite to trades only. */
  protected override welcomeBack({ query }: ShowEvent) {
    if (query?.trade) this.game!.rootModel.tradeInvited(query.trade);
  }

  override async login() {
    const user = await this.weakLogin();
    const { adFrom = '', uid = '', trade = '' } = this.getLaunchOptions().params;
    return JSON.stringify({ ...user, adFrom, uid, trade });
  }

  override getLastUserKey() {
    return this.getSecretKey();
  }

  /** There is one card for everything. */
  override share(point: SharePoint, tradeInvite: string) {
    return this.shareCard(SharePoint.Default, this.getShareQuery(point, tradeInvite));
  }

  /** It either invites to a trade or names who sent it. */
  override getShareQuery(_point: SharePoint, tradeInvite: string): string | undefined {
    const player = this.game?.rootModel?.player;
    if (!player) return undefined;
    if (tradeInvite) return `trade=${tradeInvite}`;
    return player.uid > 0 ? `uid=${player.uid}` : undefined;
  }

  override getNotchData(): NotchData {
    return { ...this.readNotch(), wxMenuPosY: 84 / this.screenScale, wxMenuHeight: 64 / this.screenScale };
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
      customerData: this.describeCustomer(playerId, playerName, playLv, rechargeTotal),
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

  // ---- Recording the screen

  /** `onStop` gets the path of each recording. */
  initRecord(onStop: (videoPath: string) => void) {
    if (this.gameRecorderManager) return;
    const recorder = this.runtime.getGameRecorderManager();
    this.gameRecorderManager = recorder;
    recorder.onStart(() => Debuger.LogContent('开始录制'));
    recorder.onStop(({ videoPath }) => {
      Debuger.LogContent('结束录制');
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
