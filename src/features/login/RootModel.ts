import type { Ref } from '@vue/reactivity';
import { ClientUtil } from '../../app/ClientUtil';
import { comesTrue } from '../../app/comesTrue';
import { ofPlayer } from '../../app/PlayerScope';
import { IS_TRIAL, VERSION } from '../../app/settings';
import { UIText } from '../../app/UIText';
import { host, reportError } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDGlobal, GDPlayer } from '../../generated/records';
import { typeOfAddress } from '../../net/addresses';
import { NoSettings } from '../../net/DynamicConfigManager';
import { globalEntity } from '../../net/globalEntity';
import { isLost, NETWORK_ERROR } from '../../net/Transport';
import { PlatformType } from '../../platform/IPlatform';
import { linkNumber } from '../../platform/linkNumber';
import { platformEnv } from '../../platform/platformEnv';
import { signLogin } from '../../platform/signLogin';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { UIWait } from '../../ui/dialogs/UIWait';
import { chooseServer, getServerInfo, serverList } from './getServerInfo';
import { LaunchEffects } from './LaunchEffects';
import { STATE_END } from './PlayerReads';
import { ServerIds } from './ServerIds';

// Kept from one visit to the next.
const TOKEN_KEY = '__VEL_DORN_TOKEN__';
const ACCOUNT_KEY = '__VEL_DORN_LOCAL_ACCOUNT__';

/** What every player has, and the main screen shows first. */
const STATE = ['playerBaseInfo', 'mainTaskInfo', 'playerItems', 'playerEquips'] as const;
/** Milliseconds in which it should have come. */
const STATE_PATIENCE = 3000;

/**
 * The session with the game server: connection, login, and the way back after a lost connection.
 * Emits "reconnect" when the player is back in the game, and once when he first enters it.
 */
export class RootModel extends LaunchEffects {
  reconnecting = false;
  /** When the server was opened that the player is on; -1 before the first login. */
  nowLoginServerCreateTime = -1;
  /** The account has one role at most. */
  isNewPayer = false;
  private readonly isStateHere = ofPlayer(() => false);
  /** The login after which his state is coming; none when the line breaks or he leaves before it is here. */
  private arrival: object | null = null;
  /** The login token, where it only lives for this run. */
  loginTokenSave?: string;

  constructor(game: GameApplication) {
    super(game);
    game.tesselManager.on('error', this.onConnectionLost, this);
  }

  // ---- The login token

  setTokenItem(token: string) {
    if (this.keepsToken) host.storage.setItem(TOKEN_KEY, token);
    else this.loginTokenSave = token;
  }

  getTokenItem() {
    return this.visitToken || (this.keepsToken ? host.storage.getItem(TOKEN_KEY) : this.loginTokenSave);
  }

  delTokenItem() {
    if (this.visitToken) return;
    if (this.keepsToken) host.storage.removeItem(TOKEN_KEY);
    else this.loginTokenSave = undefined;
  }

  /** Anybody can send a link with a token in it: it holds for this visit, and the player's own stays as it is. */
  private get visitToken() {
    return this.isWeb ? this.game.platform.getLaunchOptions().params.token : undefined;
  }

  /** A page without the platform's SDK. With it somebody else may be logged in there at the next visit. */
  private get keepsToken() {
    return this.isWeb && platformEnv.isDebug;
  }

  private get isWeb() {
    return this.game.platform.type === PlatformType.WEB;
  }

  // ---- Connection and login

  /** Opens a session, unless there is one. */
  async connect() {
    const { platform, tesselManager } = this.game;
    const { params, ...options } = platform.getLaunchOptions();
    // Whoever reads the events must not be able to log in as the player.
    const { token: _, user: __, ...harmless } = params;
    this.trace('connect_0_con_start', JSON.stringify({ ...options, params: harmless }));
    const serverId = params.server || chooseServer(platform.type, platform.isAudit);
    const server = getServerInfo(serverId) ?? serverList.get(ServerIds.PROD);
    if (!server) throw new Error(`This build knows no server for ${serverId}`);
    this.trace('connect_1_con_end', String(tesselManager._retryNum));
    await tesselManager.connect(server.wsUrl);
  }

  /**
   * Logs in, with the token if there is one. False when the player's server is under maintenance: then the server list
   * is open and nobody is logged in.
   */
  async doLogin(): Promise<boolean> {
    this.trace('connect_2_login_start');
    const { params } = this.game.platform.getLaunchOptions();
    if (this.isWeb && IS_TRIAL) this.settleToken(params);
    const global = globalEntity(this.game.tesselManager);
    const returning = this.player;
    const token = this.getTokenItem();
    if (token) {
      this.trace('connect_3_login_haveToken');
      try {
        return await this.dologin2(token, global, returning);
      } catch (error) {
        reportError(error, 'The login with the token failed:');
        if (this.isWeb && params.token) throw error;
      }
    }
    const entered = await this.dologin2(await this.loginOnPlatform(global), global, returning);
    this.trace('connect_11_login_end');
    return entered;
  }

  /** A stored token counts only for the account that it was stored for. */
  private settleToken({ token, user }: Record<string, string>) {
    if (token || user === undefined || user === host.storage.getItem(ACCOUNT_KEY)) return;
    this.delTokenItem();
    host.storage.setItem(ACCOUNT_KEY, user);
  }

  /** Gives a new token. */
  private async loginOnPlatform(global: GDGlobal) {
    const { platform } = this.game;
    const loginData = (platform.type === PlatformType.HW && platform.loginData) || (await platform.login());
    this.trace('connect_6_login_return');
    const inviterUid = this.getInviterUid();
    this.trace('connect_7_login_getInviteUid');
    const response = await global.requestPlatformLogin(...(await signLogin(this.game, loginData, inviterUid)));
    this.changeAdVideoUnit(response);
    this.trace('connect_8_login_platformLoginResp');
    this.setTokenItem(response.token);
    return response.token;
  }

  /** 0 when nobody invited him. */
  private getInviterUid(): number {
    const { platform, shareManager } = this.game;
    const { params } = platform.getLaunchOptions();
    if (platform.type === PlatformType.WECHAT) return shareManager.makeInvitedId(JSON.stringify(params));
    return this.isWeb ? linkNumber(params.invite) : 0;
  }

  /** Enters the game server that was played last; who has lost the connection comes back to the one that he was on. */
  async dologin2(token: string, global: GDGlobal, returning: GDPlayer | null): Promise<boolean> {
    const { game } = this;
    const { platform, rollServerManager, tesselManager } = game;
    if (platform.type === PlatformType.IOS) await this.checkRegistration(token, global);

    const servers = await rollServerManager.getLastLoginServerId(token, null, this, true);
    const hasLeft = () => returning !== null && !this.player;
    if (hasLeft()) return false;
    const { nowServerId } = rollServerManager;
    const server = returning ? servers.find(({ serverInfo }) => serverInfo.serverId === nowServerId) : servers[0];
    if (!server && !returning) throw new Error('The server list is empty');
    if (!server || server.serverGroup?.maintaining) {
      // He was thrown out of the game and can't get back into it now.
      if (this.player) await this.backToLogin();
      await game.guiManager.pushPanel('UIRollServer', servers);
      return false;
    }

    const { serverInfo } = server;
    const selected = await global.requestSelectServer(serverInfo.serverId, token, VERSION);
    this.trace('connect_9_login_respSelectServer');
    const player = tesselManager.getEntity(selected.playerAddress);
    if (!player) throw new Error('The server did not send the player');
    await Promise.all([game.dynamicConfigManager.loadDynamicConfig(selected.dynamicVer), this.waitForState(player)]);
    this.checkConnection();
    game.timerManager.setServerTimeOffset(selected.timezoneOffset);
    if (hasLeft()) return false;
    this.trace('connect_10_1_login_playerValue');
    this._player.value = player;
    if (!this.hasState) this.followState(player);
    this.trace('connect_10_login_playerValue');
    rollServerManager.nowServerId = serverInfo.serverId;
    platform.setOnShare();
    await game.switchManager.reload();
    platform.setGameUserInfo({ roleId: player.id });
    platform.onAddictionQuit();
    this.isNewPayer = rollServerManager.serverPlayerNum <= 1;
    this.nowLoginServerCreateTime = serverInfo.createdAt;
    return true;
  }

  /** The server may send it a moment after the player himself. Who waits too long plays, and sees it come. */
  private waitForState(player: GDPlayer) {
    return comesTrue(() => this.knows(player), STATE_PATIENCE);
  }

  private knows(player: GDPlayer) {
    return this.isStateOver.value || STATE.every((part) => this.game.tesselManager.entities.has(player[part]));
  }

  private async followState(player: GDPlayer) {
    const { entities } = this.game.tesselManager;
    const arrival = {};
    this.arrival = arrival;
    const end = (state: Ref<boolean>) => {
      if (this.arrival === arrival) state.value = true;
    };
    const timer = host.setTimeout(() => end(this.isStateOver), STATE_END);
    // He may come back sooner than that.
    this.game.playerScope.onEnd(() => host.clearTimeout(timer));
    const hasAll = () =>
      this.knows(player) &&
      Object.values(player).every((value) => !typeOfAddress(String(value)) || entities.has(value));
    if (!hasAll()) await this.waitUntil(hasAll);
    end(this.isStateHere);
  }

  /** What the player has long had is here, as far as the server tells it: what comes from now on is news. Reactive. */
  get hasState() {
    return this.isStateHere.value;
  }

  /** Accounts from elsewhere can't pay on iOS at first. */
  private async checkRegistration(token: string, global: GDGlobal) {
    if (this.iosPayBanTime !== -1) return;
    const { gameTp, system } = await global.requestGetRegisterTp(token);
    Object.assign(this, { gameTp, system });
  }

  /** Makes a server the one that the next login enters. False without a login token. */
  async selectServer(lastServerId: number): Promise<boolean> {
    const token = this.getTokenItem();
    if (!token) return false;
    // Before the login nobody notices when the connection is lost.
    const { tesselManager } = this.game;
    if (!this.player) await this.connect();
    try {
      await globalEntity(tesselManager).requestSelectServer(lastServerId, token, VERSION);
    } catch (error) {
      // The server may take him for his role there already: he comes back as who he is.
      if (this.isInGame && isLost(error)) tesselManager.reconnect();
      throw error;
    }
    return true;
  }

  async backToLogin() {
    this.game.guiManager.closeAllPanel();
    await this.game.openLogin();
  }

  /** Nobody plays from now on; what belonged to the player ends. */
  forgetPlayer() {
    this.arrival = null;
    this._player.value = null;
    this.game.playerScope.dispose();
    this.game.tesselManager.forgetRequests();
  }

  /** The player can play: he is logged in, and the server hears him. False while the client brings him back. */
  get isInGame() {
    return this.player !== null && !this.reconnecting && this.game.tesselManager.connectedFlag();
  }

  // ---- Lost connections

  private onConnectionLost() {
    this.arrival = null;
    if (this.player) this.reconnectWithWaiting();
  }

  /** Tries until the player is back in the game; he is asked before each further attempt. */
  async reconnectWithWaiting() {
    if (this.reconnecting) return;
    this.reconnecting = true;
    // There is nobody to bring back when the player has been led to the login panel meanwhile.
    while (this.player && !(await this.tryToReconnect()));
    this.reconnecting = false;
    if (this.player) this.reconnectOprator();
  }

  private async tryToReconnect() {
    const attempt = this.reconnect();
    this.game.guiManager.pushPanel(UIWait, { target: attempt });
    try {
      await attempt;
      return true;
    } catch (error) {
      await this.waitUserConfirm(error);
      this.trace('rootmodel_re_1', String(this.game.tesselManager._retryNum), 'reconnect');
      return false;
    }
  }

  /** A new session, logged in. */
  async reconnect() {
    this.game.tesselManager.reconnect();
    await this.connect();
    if (this.player) await this.doLogin();
    this.checkConnection();
  }

  /** Nobody else notices a connection that is lost during a login. */
  private checkConnection() {
    if (!this.game.tesselManager.connectedFlag()) throw new Error(NETWORK_ERROR);
  }

  /** Managers and views ask for what they missed. */
  reconnectOprator() {
    this.emit('reconnect');
  }

  /** What an attempt gives, with the wait panel up meanwhile. Nothing when it fails; then the player knows why. */
  async waitFor<T>(attempt: Promise<T>): Promise<T | null> {
    const { guiManager, staticConfig } = this.game;
    guiManager.pushPanel(UIWait, { target: attempt });
    try {
      return await attempt;
    } catch (error) {
      const refusal = error instanceof Error && staticConfig.getErrorCodeStringConfigById(error.message);
      if (refusal) guiManager.showTips(refusal.cn);
      else if (!this.player) await this.waitUserConfirm(error);
      else {
        // He stays in the game, or comes back to it first.
        await ClientUtil.waitConnect();
        this.game.guiTipsManager.showTips('lostAnswer');
      }
      return null;
    }
  }

  /** Tells the player why he can't get in; resolves when he has read it. */
  async waitUserConfirm(err: unknown) {
    if (err === 'refund') return this.waitForRefund();
    const dialog = await this.game.guiManager.pushPanel(UIConfirm, {
      strContent: this.describeFailure(err),
      isUrgent: true,
    });
    await dialog?.closed.promise;
  }

  /** Orders were refunded: the account stays out until they are paid back. Resolves when the player has seen them. */
  private waitForRefund() {
    return new Promise<void>((onClose) => {
      const notice = this.game.guiManager.pushPanel('UINoticeRefund', { token: this.getTokenItem() ?? '', onClose });
      notice.then((panel) => panel ?? onClose());
    });
  }

  private describeFailure(err: unknown) {
    const { login_banned, login_lost } = this.game.multilingualManager;
    // Not only the network fails.
    if (err instanceof Error && !isLost(err)) reportError(err);
    const [kind, end] = typeof err === 'string' ? err.split('-') : [];
    if (kind === 'ban') return `${login_banned}\n${end}`;
    return err instanceof NoSettings ? UIText.login_noSettings : login_lost;
  }

  private trace(step: string, data?: string, event = 'connect') {
    this.game.platform.traceLog(event, { c_step_str: step, ...(data !== undefined && { c_data_str: data }) });
  }
}
