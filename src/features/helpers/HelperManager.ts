import { ClientUtil } from '../../app/ClientUtil';
import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GDAideGift, GDPlayerAide } from '../../generated/records';
import { SharePoint } from '../../platform/IPlatform';
import type { ShareHelperZengSongXinWuData } from '../../platform/ShareManager';
import { shareParameters } from '../../platform/shareParameters';
import { signLogin } from '../../platform/signLogin';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { HelperMarket } from './HelperMarket';
import { EMUIHelperTradeSellItemStateType, HelperXinWuSendType } from './helperStates';

type Login = Awaited<ReturnType<typeof signLogin>>;

/** What others may ask of the helpers. */
export class HelperManager extends HelperMarket {
  /** All that was opened from the yard goes with it. */
  closedAllUI() {
    this.game.guiManager.closePanels('UIHelper');
  }

  /** A player who is banned from his helpers reads until when. */
  openAideNoOpen() {
    const end = StringUtil.formatDate(this.game.playerManager.getBanAideTo(), UIText.dateAndTime);
    this.tell(StringUtil.stringFormat(UIText.HelperManager_banned, end));
  }

  // ---- Red dots

  showRedUIMain(): boolean {
    return this.showInvestigateRed() || this.showDeployRed() || this.showTradeRed() || this.showManageRed();
  }

  showInvestigateRed(): boolean {
    return this.getHaveInvestigateComplete();
  }

  /** Somebody is free, and so is a place at a post. */
  showDeployRed(): boolean {
    const isFree = (post: number) => (area: number, index: number) =>
      this.isOpenDeployGrid(area) && !this.getDeployData(post, index);
    return (
      this.game.staticConfig.AideDeploymentConfigList.some(({ id, areas }) => areas.some(isFree(id))) &&
      this.hasFreeHelper
    );
  }

  /** A helper was sold, or his time on the market is over. */
  showTradeRed(): boolean {
    return this.getSellList().some(
      (entry) => this.getSellHelperInfoState(entry) !== EMUIHelperTradeSellItemStateType.Sell,
    );
  }

  /** A wage waits for the player. */
  showManageRed(): boolean {
    return (this.getMeHelperInfo()?.salaryToday ?? 0) > 0;
  }

  // ---- Friends' cards: each asks for something that the server wants a login for

  /** Whoever sent it becomes the player's employer. */
  async requestActivateShare(targetId: string, targetUid: number) {
    const isDone = await this.answerCard(targetUid, (aide, login) => aide.requestActivateShare(targetId, ...login));
    if (isDone) this.game.guiTipsManager.showTips('HelperManager_employed');
  }

  /** Helps a friend whose helpers have come upon something. */
  async requestEventZhuLiShare(targetId: string, targetUid: number) {
    const { cur, max } = this.getEventZhuLiTimes();
    if (cur >= max) {
      this.showUIConfirm_Event_noTimes(max, max);
      return;
    }
    const isDone = await this.answerCard(
      targetUid,
      (aide, login) => aide.requestExploreEventHelp(...login, targetId),
      (code) => {
        if (code === 'AIDE_EVENT_HELP_FAIL_NEED_CNT') this.showUIConfirm_Event_ZhuLiIsMax();
        if (code === 'AIDE_EVENT_HELP_FAIL_DAILY_CNT') this.showUIConfirm_Event_noTimes(cur, max);
      },
    );
    if (isDone) this.showUIConfirm_Event_zhuliSucc(this.getEventZhuLiTimes().cur, max);
  }

  /** Takes a keepsake. */
  async requestLingQuXinWuShare(targetId: string, targetUid: number, { gitId }: ShareHelperZengSongXinWuData) {
    const before = new Set(this.getHelperXinWuRecvLogList());
    const isDone = await this.answerCard(
      targetUid,
      (aide, login) => aide.requestRecvGift(...login, targetId, gitId),
      (code) => {
        if (code === 'AIDE_GIFT_NOT_EXISTS' || code === 'AIDE_GIFT_ALREADY_GOT') this.showUIConfirm2_NoCanGetItem();
        if (code === 'AIDE_GIFT_EXPIRED') this.showUIConfirm3_ItemIsGuoQi();
      },
    );
    // The card may say anything; what he has got stands in his log.
    const gift = isDone && this.getHelperXinWuRecvLogList().find((one) => !before.has(one));
    if (gift) this.showUIConfirm1_GetItemSucc(gift.itemId, gift.itemNum, gift.targetName, null);
  }

  /** False: it was refused, and he knows why, or the host didn't log him in, or he has left. */
  private async answerCard(
    uid: number,
    request: (aide: GDPlayerAide, login: Login) => Promise<unknown>,
    onRefusal?: (code?: string) => void,
  ): Promise<boolean> {
    const { game } = this;
    const { player } = game.rootModel;
    const loginData = await game.platform.login().catch(() => null);
    if (loginData === null) return false;
    const login = await signLogin(game, loginData, uid);
    const aide = this.getInfo();
    if (!aide || player !== game.rootModel.player) return false;
    let isDone = false;
    await ClientUtil.sendMessage(
      async () => {
        await request(aide, login);
        isDone = true;
      },
      (code) => player === game.rootModel.player && onRefusal?.(code),
    );
    return isDone && player === game.rootModel.player;
  }

  // ---- Keepsakes and help, day by day

  getSendXinWuLeftTimesDesc() {
    return this.countToday('dailyGiftSendCnt', this.game.staticConfig.AideBaseConfig.aideGiftDailyNum);
  }

  getEventZhuLiTimes() {
    return this.countToday('dailyEventHelpCnt', this.game.staticConfig.AideBaseConfig.aideDailyHelpCnt);
  }

  private countToday(counter: 'dailyGiftSendCnt' | 'dailyEventHelpCnt', max: number) {
    const info = this.getInfo();
    const left = this.game.playerManager.getLeftTimes(info?.[counter] ?? 0, info?.dailyExpireAt ?? 0, max);
    return { cur: max - left, max };
  }

  /** Lets the player send a friend the card of a gift. */
  shareXinWu(itemId: number, itemCount: number, gitId: string) {
    const { platform, playerManager, rootModel } = this.game;
    const sendPlayerName = playerManager.getPlayerName(rootModel.player!.userInfo);
    platform.share(SharePoint.Helper_ZengSongXinWu, shareParameters({ sendPlayerName, gitId, itemId, itemCount }));
  }

  getHelperXinWuSendTypeByData({ targetPlayerId, time }: GDAideGift): HelperXinWuSendType {
    const { rootModel, staticConfig, timerManager } = this.game;
    const isExpired = timerManager.hasCome(time + staticConfig.AideBaseConfig.aideGiftExpireTime * 1000 + 1);
    if (!targetPlayerId) {
      return isExpired ? HelperXinWuSendType.Expire_CanShouHui : HelperXinWuSendType.NoExpire_NoPlayerGet;
    }
    const isBack = isExpired && targetPlayerId === rootModel.player?.id;
    return isBack ? HelperXinWuSendType.Expire_ShouHuiSucc : HelperXinWuSendType.NoExpire_HavePlayerGetSucc;
  }

  /** The newest first. */
  getHelperXinWuSendLogList(): GDAideGift[] {
    return this.arrived(this.getInfo()?.giftSendList).sort((a, b) => b.time - a.time);
  }

  getHelperXinWuRecvLogList(): GDAideGift[] {
    return this.arrived(this.getInfo()?.giftRecvList).sort((a, b) => b.time - a.time);
  }

  // ---- What players read after they have opened a card

  /** `sendName` is a name, or the address of a profile. */
  showUIConfirm1_GetItemSucc(itemId: number, count: number, sendName: string, callback: (() => void) | null) {
    const { playerManager, staticConfig } = this.game;
    const item = staticConfig.getItemConfigById(itemId)?.name ?? '';
    const name = playerManager.getPlayerName(sendName);
    this.tell(StringUtil.stringFormat(UIText.HelperManager_gift, count, item, StringDefine.NewLine, name), callback);
  }

  showUIConfirm2_NoCanGetItem() {
    this.tell(UIText.HelperManager_giftTaken);
  }

  showUIConfirm3_ItemIsGuoQi() {
    this.tell(UIText.HelperManager_giftGone);
  }

  showUIConfirm_Event_ZhuLiIsMax() {
    this.tell(UIText.HelperManager_helpFull);
  }

  showUIConfirm_Event_noTimes(count: number, max: number) {
    this.tell(UIText.HelperManager_noHelpLeft + this.helpsToday(count, max));
  }

  showUIConfirm_Event_zhuliSucc(count: number, max: number) {
    this.tell(UIText.HelperManager_helped + this.helpsToday(count, max));
  }

  private helpsToday(count: number, max: number) {
    return StringDefine.NewLine + StringUtil.stringFormat(UIText.HelperManager_helpsToday, count, max);
  }

  private tell(strContent: string, confirmCallback: (() => void) | null = null) {
    const data = { strContent, confirmCallback, strBtnComfirml: UIText.comfirml, showBtnClsoed: true };
    this.game.guiManager.pushPanel(UIConfirm, data);
  }
}
