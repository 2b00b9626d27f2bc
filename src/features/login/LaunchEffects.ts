import { EMFunctionType } from '../../app/EMFunctionType';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { AREA } from '../../app/settings';
import { UIText } from '../../app/UIText';
import { type RespPlatformLogin, UIUpdateType } from '../../generated/records';
import { type LaunchOptions, PlatformType } from '../../platform/IPlatform';
import { linkNumber } from '../../platform/linkNumber';
import { platform as sdk } from '../../platform/Platform';
import type { ShareHelperZengSongXinWuData } from '../../platform/ShareManager';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { ask } from '../../ui/helpers/ask';
import { type PlayerPart, PlayerReads } from './PlayerReads';

/** Placement of rewarded videos for accounts whose first launch says nothing. */
const USUAL_PLACEMENT = 'tellgrim_mix-7';

/** What `iosPayBanTime` can be besides a time. */
const NOTHING_RECORDED = -1;
const MAY_PAY = -2;

/** What follows from the way in which the client was launched, now or when the account registered. */
export class LaunchEffects extends PlayerReads {
  /** An invitation asks the player to authorise the game; others are dropped meanwhile. */
  isOpenAuthedConfirm = false;
  /** Server time at which an account from elsewhere first logged in on iOS, or one of the constants above. */
  get iosPayBanTime() {
    return this.iosPay.value;
  }

  private readonly iosPay = remembered<number>(StringDefine.localStorageKey_IosNotPay, NOTHING_RECORDED);
  /** The kind of client and the operating system on which the account registered. */
  gameTp = '';
  system = '';

  // ---- Invitations: a friend's link has opened the game

  tradeInvited(tradeId: string) {
    if (this.isSelf(tradeId)) return;
    this.accept('trade', () => ask(() => this.game.tradeManager.getTradeInfo()?.requestAcceptInvite(tradeId)));
  }

  helperInvited(inviteId: string, inviteUid: string) {
    if (this.isSelf(inviteId)) return;
    this.accept('aide', () => this.game.helperManager.requestActivateShare(inviteId, linkNumber(inviteUid)));
  }

  /** A keepsake. */
  helperZengSongXinWuInvited(inviteId: string, inviteUid: string, shareData: ShareHelperZengSongXinWuData) {
    const { helperManager } = this.game;
    this.accept('aide', () => helperManager.requestLingQuXinWuShare(inviteId, linkNumber(inviteUid), shareData));
  }

  /** A friend's helpers need a hand. */
  helperEventZhuLiInvited(inviteId: string, inviteUid: string) {
    this.accept('aide', () => this.game.helperManager.requestEventZhuLiShare(inviteId, linkNumber(inviteUid)));
  }

  async turntableInvited(inviteId: string, _inviteUid: string, teamId: string) {
    // It tells whether he has unlocked the hunt.
    if (!(await this.waitForPart('mainTaskInfo'))) return;
    if (!this.game.functionManager.IsOpen(EMFunctionType.Turntable)) {
      const strContent = StringUtil.stringFormat(UIText.login_huntLocked, StringDefine.NewLine);
      this.game.guiManager.pushPanel(UIConfirm, { strContent, showBtnClsoed: true });
      return;
    }
    if (this.isSelf(inviteId)) return;
    this.accept('turntable', () => this.game.turntableGameManager.requestActivateShare(linkNumber(teamId)));
  }

  private isSelf(playerId: string) {
    if (this.player?.id !== playerId) return false;
    this.game.guiTipsManager.showTips('login_ownInvitation');
    return true;
  }

  /** Friends see each other's names and pictures, so the player must have shared his. */
  private async accept(part: PlayerPart, request: () => unknown) {
    if (!this.player) return;
    const answer = async () => {
      if (await this.waitForPart(part)) request();
    };
    if (this.player.authed) {
      answer();
      return;
    }
    if (this.isOpenAuthedConfirm) return;
    this.isOpenAuthedConfirm = true;
    const question = await this.game.guiManager.pushPanel('UIConfirmAuthorization', {
      content: UIText.login_authorize,
      isTouchClose: false,
      updateType: UIUpdateType.HeadAndNick,
      succcallback: answer,
      failcallback: () => {},
    });
    await question?.closed.promise;
    this.isOpenAuthedConfirm = false;
  }

  // ---- Rewarded videos

  /** Chooses the placement by the launch with which the account registered. */
  changeAdVideoUnit({ regAt, regLaunchOptions }: RespPlatformLogin) {
    if (this.game.platform.type !== PlatformType.WECHAT) return;
    if (!regLaunchOptions) {
      this.setAdVideoUnit(USUAL_PLACEMENT, '0');
      return;
    }
    const launch = readLaunch(regLaunchOptions);
    if (!launch) {
      this.setAdVideoUnit(USUAL_PLACEMENT, '1');
      return;
    }
    const { scene, params } = launch;
    const row = this.game.staticConfig.AdPointMatchConfigList.find(
      (row) =>
        (isAny(row.scene) || (scene !== 0 && row.scene.includes(scene))) &&
        (isAny(row.channel) || row.channel.includes(params.channel)) &&
        (isAny(row.subChannel) ||
          row.subChannel.includes(params.subChannel) ||
          row.subChannel.includes(params.subchannel)) &&
        ((row.minRegisterAt === 0 && row.maxRegisterAt === 0) ||
          (row.minRegisterAt * 1000 <= regAt && regAt <= row.maxRegisterAt * 1000)),
    );
    if (row) this.setAdVideoUnit(row.adPoint, '2', `:${regLaunchOptions}`);
  }

  private setAdVideoUnit(placement: string, step: string, details = '') {
    const { platform } = this.game;
    platform.adVideoUnit = placement;
    platform.traceLog('changeAdVideoUnit', { c_step_str: step, c_data_str: placement + details });
  }

  // ---- Payments on iOS: closed for a while to accounts that come from elsewhere

  /** Each time the main screen shows. */
  initCanPayIos() {
    if (this.game.platform.type !== PlatformType.IOS) {
      this.iosPay.value = NOTHING_RECORDED;
      return;
    }
    if (this.iosPayBanTime !== NOTHING_RECORDED) return;
    const isFromApp = this.gameTp === 'app' && this.system !== 'android' && this.system !== '';
    this.iosPay.value = isFromApp ? MAY_PAY : this.game.timerManager.timestamps.second;
  }

  isCanPayIos(): boolean {
    if (!sdk.canPay) return false;
    const { iosPayBanTime, game } = this;
    if (game.platform.type !== PlatformType.IOS || AREA !== '') return true;
    if (iosPayBanTime === NOTHING_RECORDED || iosPayBanTime === MAY_PAY) return true;
    const { iosPlatformChangePunishTime } = game.dynamicConfigManager.getSettings();
    if (iosPayBanTime + iosPlatformChangePunishTime * 1000 > game.timerManager.timestamps.second) return false;
    this.iosPay.value = MAY_PAY;
    return true;
  }
}

/** Null when the text doesn't tell how the client was launched. */
function readLaunch(text: string): Required<LaunchOptions> | null {
  try {
    const launch = JSON.parse(text);
    return launch?.scene !== undefined && launch.params ? launch : null;
  } catch {
    return null;
  }
}

/** A condition that every launch meets: none at all, or a single zero. */
const isAny = (values: readonly (number | string)[]) =>
  values.length === 0 || (values.length === 1 && Number(values[0]) === 0);
