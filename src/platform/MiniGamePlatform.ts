import { Debuger } from '../app/Debuger';
import { stage } from '../engine';
import { ask } from '../engine/miniGame/ask';
import type { GameApplication } from '../game/GameApplication';
import { hostAnswer, START_PATIENCE } from './hostAnswer';
import type { LaunchOptions, NotchData } from './IPlatform';
import type { MiniGameRuntime, ShowEvent } from './MiniGameRuntime';
import { once } from './once';
import { platform as sdk } from './Platform';
import type { CustomerData } from './PlatformSdk';
import { SdkPlatform } from './SdkPlatform';

/** A mini-game host: what all of them have in common. Each has a class of its own, for views ask for it. */
export abstract class MiniGamePlatform extends SdkPlatform {
  abstract readonly runtime: MiniGameRuntime;

  protected override get system() {
    return this.runtime.getSystemInfoSync().platform;
  }

  // ---- Start

  /** Starts the SDK with these options, and follows the host from then on. */
  protected async start(game: GameApplication, options: object) {
    this.game = game;
    this.hearLoginsOnce();
    // A late answer counts for the next try.
    await hostAnswer(this.startSdk(options), START_PATIENCE);
    this.setOnShare();
    this.followHostOnce();
  }

  private readonly hearLoginsOnce = once(() => this.hearLogins());
  private readonly followHostOnce = once(() => this.followHost());

  protected followHost() {
    this.offerUpdates();
    const { runtime } = this;
    if (runtime.onMemoryWarning && runtime.triggerGC) runtime.onMemoryWarning(() => runtime.triggerGC!());
    if (!runtime.onShow || !runtime.setKeepScreenOn) return;
    // Every return to the game has to ask for it again.
    const keepScreenOn = () => runtime.setKeepScreenOn!({ keepScreenOn: true });
    keepScreenOn();
    runtime.onShow((event) => {
      this.welcomeBack(event);
      keepScreenOn();
    });
  }

  /** The player is back, perhaps by a friend's card. */
  protected welcomeBack(event: ShowEvent) {
    this.game?.shareManager?.setInvitedIdHot(event);
    this.game?.timerManager?.resetDateNowRecord();
  }

  /** Restarts the game with a new version as soon as the player agrees. */
  private offerUpdates() {
    const { runtime } = this;
    if (!runtime.getUpdateManager || !runtime.exitMiniProgram) return;
    const updates = runtime.getUpdateManager();
    updates.onUpdateReady(() => {
      runtime.showModal({
        title: '更新提示',
        content: '新版本已经准备好，是否重启应用？',
        showCancel: false,
        success: ({ confirm }) => {
          if (confirm) updates.applyUpdate();
        },
      });
    });
  }

  // ---- The account

  /** The user that the host knows; nobody is asked for it. */
  protected weakLogin() {
    return hostAnswer(sdk.user.weakLogin({}), START_PATIENCE);
  }

  override async login(): Promise<string> {
    return JSON.stringify(await this.weakLogin());
  }

  override getLaunchOptions(): LaunchOptions {
    const { scene, query } = this.runtime.getLaunchOptionsSync();
    return { scene, params: query ?? {} };
  }

  /** What the host tells about the player once he has agreed. */
  override async authorize() {
    return JSON.stringify(await sdk.user.updateInfo({}));
  }

  // ---- Notices and customer service

  /** Asks whether the player wants notices. Only right after his tap, for at most three templates. */
  override async setSubscribe(playerId: string, templateIdList: string[]) {
    let isAccepted = false;
    try {
      const { acceptIdList } = await QSDK.requestSubscribeMessage({ templateIdList, playerId });
      isAccepted = templateIdList.every((id) => acceptIdList.includes(id));
    } catch {
      Debuger.LogContent('接口调用失败！');
    }
    Debuger.LogContent(isAccepted ? '订阅成功！' : '订阅失败！');
    return isAccepted;
  }

  /** The notices that the player has allowed; null when the host doesn't tell. */
  override async getSubscribeState(): Promise<unknown> {
    try {
      const settings = await ask<{ subscriptionsSetting: unknown }>((answer) =>
        this.runtime.getSetting({ withSubscriptions: true, ...answer }),
      );
      return settings.subscriptionsSetting;
    } catch {
      return null;
    }
  }

  override goCustomer(uid: string, name: string, level: number, totalRecharge: number) {
    return this.openConversation({ customerData: this.describeCustomer(uid, name, level, totalRecharge) });
  }

  protected describeCustomer(uid: string, name: string, level: number, totalRecharge: number): CustomerData {
    return {
      playerId: uid,
      playerName: name,
      playerLevel: level,
      rechargeTotalAmount: totalRecharge,
      playerCreateTime: '',
    };
  }

  /** Opens the conversation with a card in it, which the player can send. */
  override jumpCustomerService(
    sessionFrom: string,
    showMessageCard: boolean,
    sendMessageTitle: string,
    sendMessagePath: string,
    sendMessageImg: string,
  ) {
    return this.openConversation({
      sessionFrom,
      showMessageCard,
      sendMessageTitle,
      sendMessagePath,
      sendMessageImg,
    });
  }

  private async openConversation(options: object) {
    try {
      await QSDK.openCustomerServiceConversation(options);
      Debuger.LogContent('打开客服会话成功');
      return true;
    } catch {
      Debuger.LogContent('打开客服会话失败');
      return false;
    }
  }

  // ---- The device

  override getNativeSystemInfo() {
    return this.runtime.getSystemInfoSync();
  }

  /** Points of the screen for one unit of the view. */
  protected get screenScale() {
    return this.getNativeSystemInfo().screenWidth / stage.visibleSize.width;
  }

  /** Where the host's menu button ends, from its own rectangle if it tells that. */
  protected readMenuButton(usual: { bottom: number; height: number }): NotchData {
    const { bottom, height } = this.runtime.getMenuButtonBoundingClientRect?.() ?? usual;
    return { wxMenuPosY: bottom / this.screenScale, wxMenuHeight: height / this.screenScale };
  }

  override getMenuCorner() {
    const { runtime, screenScale } = this;
    const button = runtime.getMenuButtonBoundingClientRect?.() ?? runtime.getMenuButtonLayout?.();
    if (!button) return undefined;
    const { screenWidth } = this.getNativeSystemInfo();
    return { width: (screenWidth - button.left) / screenScale, height: button.bottom / screenScale };
  }

  override copyString(data: string) {
    ask((answer) => this.runtime.setClipboardData({ data, ...answer })).then(
      () => Debuger.LogContent(`复制成功：${data}`),
      (error) => console.warn('Not copied:', error),
    );
  }

  protected openMiniProgram(appId: string, path: string, extraData: unknown) {
    return ask((answer) => this.runtime.navigateToMiniProgram({ appId, path, extraData, ...answer })).then(
      () => true,
      () => false,
    );
  }

  /** The first picture that the player chooses, as Base64 text; empty when he chose none. */
  override async uploadFile({ count }: { count: number }): Promise<string> {
    const filePath = await this.choosePicture(count);
    if (!filePath) return '';
    const file = await ask<{ data: string }>((answer) =>
      this.runtime.getFileSystemManager().readFile({ filePath, encoding: 'base64', ...answer }),
    );
    return file.data;
  }

  protected async choosePicture(count: number): Promise<string | undefined> {
    const choice = await ask<{ tempFilePaths: string[] } | undefined>((answer) =>
      this.runtime.chooseImage({ count, ...answer }),
    );
    return choice?.tempFilePaths[0];
  }
}
