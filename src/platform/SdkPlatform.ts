import { toRaw } from '@vue/reactivity';
import { Debuger } from '../app/Debuger';
import { PICTURES, VERSION, WALLKEY } from '../app/settings';
import { stage } from '../engine';
import { BasePlatform } from './BasePlatform';
import { hostAnswer, OWN_PATIENCE } from './hostAnswer';
import { type AdBonusPoint, AuditType, SharePoint, type UserKey } from './IPlatform';
import type { HostButton } from './MiniGameRuntime';
import { platform as sdk } from './Platform';
import type { ShareAnswer } from './PlatformSdk';
import { withinTime } from './withinTime';

/** Milliseconds in which a video must have been loaded. */
const LOADING_PATIENCE = 10_000;

/** A host with the maker's SDK: it logs in, shares, shows videos and knows the operator's switches. */
export abstract class SdkPlatform extends BasePlatform {
  override hasVideos = true;
  /** The SDK runs. */
  initSuccess = false;
  private startAnswer: any;
  authButton: HostButton | null = null;
  /** The switch that puts this host's client into review mode. */
  protected get auditKey() {
    return AuditType.audit;
  }

  /** The system that the operator's switches are asked for. */
  protected abstract readonly system: string;

  // ---- Start

  /** What most hosts start the SDK with. */
  protected startOptions(gameId: string, share = { title: '默认分享标题', picture: 'share.png' }) {
    return {
      env: QSDK.ENV.Production,
      gameId,
      gameVersion: VERSION,
      shareData: { title: share.title, query: 'key=val', imageUrl: PICTURES + share.picture },
      getUserInfoBtn: {
        type: 'image',
        image: `${PICTURES}enterbutton.png`,
        style: { width: 200, height: 70, top: 200, left: 80 },
      },
      stdAutoUpload: true,
      tgaAutoUpload: true,
      openGetShareTheme: true,
      useShareAdapter: true,
      openShareTimeline: true,
      /** Milliseconds that a player must be away for a share that the host doesn't confirm. */
      shareSuccessDiff: 2000,
      reportSubscribeMessage: true,
      expireTime: 6,
      wallKey: WALLKEY,
    };
  }

  /**
   * Does nothing once the SDK runs; after a failure it can be tried again. It takes as long as the player reads the
   * agreement that some apps show him first.
   */
  protected async startSdk(options: object) {
    if (!this.initSuccess) await this.askForStart(options);
    return this.startAnswer;
  }

  private async askForStart(options: object) {
    const answer = await sdk.init(options);
    if (this.initSuccess) return;
    globalThis.VERIFY?.bootstrap();
    this.startAnswer = answer;
    this.initSuccess = true;
  }

  /** Keeps the id of the user that the SDK has logged in. */
  protected hearLogins() {
    QSDK.onLogin({
      listener: ({ userSdk }) => {
        this.uniqueId = userSdk?.uniqueId ?? '';
      },
    });
  }

  // ---- The account

  protected async getSecretKey(): Promise<UserKey> {
    try {
      const { secretKey } = await hostAnswer(sdk.tool.getSecretKey({ secretKeyType: 'ECC' }), OWN_PATIENCE);
      return { encryptKey: secretKey, version: -1, iv: '' };
    } catch {
      return super.getLastUserKey();
    }
  }

  /** The card that the game was launched with, for the server to decrypt. */
  override async decodeShareTicket() {
    try {
      const ticket = await hostAnswer(sdk.share.decodeShareTicket(), OWN_PATIENCE);
      const { iv, encryptedData, valid, errMsg, activityKey } = ticket;
      return { iv, encryptedData, valid, errMsg, activityKey };
    } catch {
      return super.decodeShareTicket();
    }
  }

  /** Tells the host whom the account plays. */
  override setGameUserInfo({ roleId }: { roleId: string }) {
    const { playerManager, rollServerManager, rootModel } = this.game!;
    QSDK.postGameInfo?.({
      roleId,
      roleName: rootModel.getMyUserInfo()?.name,
      roleLevel: playerManager.level,
      zoneId: rollServerManager.nowServerId,
      zoneName: String(rollServerManager.nowServerId),
      chapter: rootModel.getCanPlayMaxChapterId(),
    });
  }

  override async deleteAccount() {
    if (!QSDK.deleteAccount) return super.deleteAccount();
    await QSDK.deleteAccount();
  }

  // ---- Events and switches

  /** Adds the server's time and sends the event. Whatever goes wrong, the game goes on. */
  override traceLog(eventName: string, properties: Record<string, unknown>) {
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

  override async checkSwitch(key: string, params: Record<string, unknown>, defaultValue: boolean) {
    try {
      const [isOpen] = await this.askSwitches([key], params);
      if (key === this.auditKey) this.isAudit = isOpen ?? false;
      return isOpen ?? defaultValue;
    } catch {
      return defaultValue;
    }
  }

  override async checkSwitchs(keys: string[], params: Record<string, unknown>, defaultValues: boolean[]) {
    params.isAudit = this.isAudit ? 1 : 0;
    const answers = await this.askSwitches(keys, params);
    return answers.map((isOpen, index) => isOpen ?? defaultValues[index]);
  }

  /** True, false, or nothing where the operator hasn't configured a switch. */
  private async askSwitches(switchIdList: readonly string[], params: Record<string, unknown>) {
    params.os = this.system;
    params.client_version = VERSION;
    const answers = await hostAnswer(sdk.gm.getSwitchData({ switchIdList, params }), OWN_PATIENCE);
    const { NotConfigured, Opened } = QSDK.SwitchStatus;
    return switchIdList.map((id) => {
      const status = answers[id] ?? NotConfigured;
      return status === NotConfigured ? undefined : status === Opened;
    });
  }

  // ---- Shares

  /** Shares the card that is kept for this point. */
  override share(point: SharePoint, tradeInvite: string) {
    return this.shareCard(point, this.getShareQuery(point, tradeInvite));
  }

  protected async shareCard(id: SharePoint, query: string | undefined): Promise<boolean> {
    try {
      const answer: ShareAnswer | undefined = await hostAnswer(sdk.share.shareMsg({ id, query }));
      const isDone = !!answer && isShared(answer);
      Debuger.LogContent((isDone ? '分享成功: ' : '分享失败: ') + JSON.stringify(answer));
      return isDone;
    } catch {
      Debuger.LogContent('分享失败！');
      return false;
    }
  }

  /** Tells whoever opens the card who sent it, and why. `tradeInvite` begins with "&" unless it is empty. */
  override getShareQuery(point: SharePoint, tradeInvite: string): string | undefined {
    const player = this.game?.rootModel?.player;
    if (!player || point === SharePoint.None) return `shareType=${SharePoint.None}`;
    return `uid=${player.uid}&id=${player.id}&shareType=${point}${tradeInvite}`;
  }

  /** What the host's own share menu sends. */
  override setOnShare() {
    const card = { id: SharePoint.Default, query: this.getShareQuery(SharePoint.Default, '') };
    sdk.share.onShare(card);
    sdk.share.onTimeline(card);
  }

  // ---- Videos

  /** Shows a rewarded video and gets the next one ready. */
  override async playAdVideo(_point: AdBonusPoint) {
    const isWatched = await this.watchVideo(this.adVideoUnit);
    this.preloadAd();
    return isWatched;
  }

  private async watchVideo(id: string): Promise<boolean> {
    try {
      await withinTime(sdk.ad.video.preload({ id }), LOADING_PATIENCE);
      return await new Promise((resolve) => {
        const fail = () => resolve(false);
        sdk.ad.video.show({
          id,
          onFinishClose: () => resolve(true),
          onQuitClose: fail,
          onShowFail: fail,
          onPlayFail: fail,
        });
      });
    } catch {
      return false;
    }
  }

  override preloadAd() {
    // Playing loads it again, and tells the player if there is none.
    sdk.ad.video.preload({ id: this.adVideoUnit }).catch(() => {});
  }

  // ---- The device

  /** Asks the player to rate the game, where hosts have ratings. */
  override showCommentIos() {
    QSDK.requestRating?.().catch((error) => console.warn('No rating:', error));
  }

  /** For hosts that tell nothing of their menu button. */
  protected readNotch() {
    const { width, height } = stage.visibleSize;
    const result = height / width >= 2;
    return { result, bangsHeight: result ? 62 : 0, bangsWidth: 0 };
  }

  /** Lays the host's own button over the game, unless it is there already. */
  override showAuthButton(left: number, top: number, width: number, height: number, onTap: (result: any) => void) {
    if (this.authButton) return;
    this.authButton = sdk.user.createInfoBtn({
      type: 'image',
      image: `${PICTURES}authbutton.png`,
      style: { width, height, top, left },
    });
    this.authButton.onTap(onTap);
    this.authButton.show();
  }

  override hideAuthButton() {
    this.authButton?.destroy();
    this.authButton = null;
  }
}

function isShared({ errMsg, isFake, diffTime, successDiff }: ShareAnswer) {
  return !errMsg || (!!isFake && diffTime! >= successDiff!);
}
