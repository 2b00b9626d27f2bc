import { AttributeItemData } from '../../app/AttributeItemData';
import { CostIdNumData } from '../../app/DataTypes';
import type { Row } from '../../app/data';
import { EMFunctionType } from '../../app/EMFunctionType';
import { ofPlayer } from '../../app/PlayerScope';
import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type {
  GDAcctAideWorker,
  GDAideArea,
  GDAideDeployment,
  GDAideGift,
  GDPlayerAideWorker,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { SharePoint } from '../../platform/IPlatform';
import type { ShareHelperZengSongXinWuData } from '../../platform/ShareManager';
import { shareParameters } from '../../platform/shareParameters';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { answerCard, type CardRequest } from './answerCard';
import { EMAideSkillId } from './EMAideSkillId';
import { giftEndsAt, type Posts, skillBonus, skillsAtWork, skillsOf } from './helperRules';
import {
  EMHelperSellItemStateType,
  EMHelperStateType,
  EMHelperTradeBuyPanelPopListType,
  EMHelperTradeDownType,
  EMInvestigateState,
  EMUIHelperTradeSellItemStateType,
  Expedition,
  HelperSellItemData,
  HelperXinWuSendType,
} from './helperStates';

type Skill = Row<'AideSkill'>;

/** Of skills, by quality from 1 on. */
const COLORS = ['008F25', '0058CE', 'E51EE8', 'E26200', 'FCC300', 'FF810D', 'FF4D35', '00DEFF', 'FF779A'];

/** Knows the player's helpers: who they are, where they are, and what they do for him. */
export class HelperManager {
  // ---- What one panel leaves for the next

  /** Nobody watches these two. */
  private readonly notes = ofPlayer(() => ({ looksAtEmployer: false, lastManaged: '' }));
  /** The helper who was chosen last in a list. */
  readonly seledctUIHelperItemListData = ofPlayer<GDAcctAideWorker | null>(() => null);
  /** The post that the player fills or looks at, a row of AideDeployment; 0: none. */
  readonly seledctBuShuId = ofPlayer(() => 0);
  /** Who shall explore the area that he plans for, by their ids. */
  readonly planDistributeHelperMap = ofPlayer(() => new Map<string, GDAcctAideWorker>());
  /** How the market is ordered, and by which skill or attribute. */
  readonly buyDownPopType = ofPlayer<number>(() => EMHelperTradeDownType.Unkonw);
  readonly buyDownPopTypeValue = ofPlayer(() => 0);
  /** Of the market, from 0. */
  readonly curPage = ofPlayer(() => 0);

  constructor(private readonly game: GameApplication) {}

  /** Set just before the employer's `UIPlayerInfo` is opened, which takes it back. */
  get helperManagerOpenUIPlayerInfo() {
    return this.notes.value.looksAtEmployer;
  }
  set helperManagerOpenUIPlayerInfo(value) {
    this.notes.value.looksAtEmployer = value;
  }

  /** The helper whom the management showed last; empty: none. */
  get lastManagerHelperClickItemId() {
    return this.notes.value.lastManaged;
  }
  set lastManagerHelperClickItemId(accountId) {
    this.notes.value.lastManaged = accountId;
  }

  /** All that was opened from the yard goes with it. */
  closedAllUI() {
    this.game.guiManager.closePanels('UIHelper');
  }

  // ---- Where everything is; null until it has arrived

  getInfo() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.aide);
  }

  /** The player as somebody's helper. */
  getMeHelperInfo(): GDAcctAideWorker | null {
    return this.game.tesselManager.getEntity(this.getInfo()?.me);
  }

  getHelperInfoById(accountId: string): GDAcctAideWorker | null {
    return this.game.tesselManager.getEntity(this.getInfo()?.workerAcc.get(accountId));
  }

  getGDPlayerAideWorker(accountId: string): GDPlayerAideWorker | null {
    return this.getInfo()?.worker.get(accountId) ?? null;
  }

  /** Null for an area that was never explored. */
  getGDAideArea(areaId: number): GDAideArea | null {
    return this.game.tesselManager.getEntity(this.getInfo()?.area.get(areaId));
  }

  /** Who explores it. */
  getGDAcctAideWorker(areaId: number): GDAcctAideWorker[] {
    return this.game.tesselManager.getEntities(this.getGDAideArea(areaId)?.exploreWorker.values());
  }

  // ---- The helpers

  /** Those whom nobody plays first, the strongest of each kind at the front. */
  getHelperAllList(): GDAcctAideWorker[] {
    const helpers = this.game.tesselManager.getEntities(this.getInfo()?.workerAcc.values());
    return helpers.sort((a, b) => Number(b.isNpc) - Number(a.isNpc) || b.level - a.level || b.tplId - a.tplId);
  }

  getStateByAccountId(accountId: string): EMHelperStateType {
    const link = this.getGDPlayerAideWorker(accountId);
    if (link && !link.isBind) {
      return link.auctionEndTime > 0 ? EMHelperStateType.SellZhong : EMHelperStateType.JieBangLe;
    }
    if (this.isDiaoChaZhong(accountId)) return EMHelperStateType.DiaoChaZhong;
    return this.isBuShuZhong(accountId) ? EMHelperStateType.BuShuZhong : EMHelperStateType.Unkonw;
  }

  isDiaoChaZhong(accountId: string): boolean {
    const areas = [...(this.getInfo()?.area.keys() ?? [])];
    return areas.some((id) => this.getGDAcctAideWorker(id).some((helper) => helper.accountId === accountId));
  }

  isBuShuZhong(accountId: string): boolean {
    return this.posts.deployments.some(({ deployWorker }) => deployWorker === accountId);
  }

  /** Those who could take a post or explore at once. */
  getFreeHelpers(): GDAcctAideWorker[] {
    const { Unkonw } = EMHelperStateType;
    return this.getHelperAllList().filter(({ accountId }) => this.getStateByAccountId(accountId) === Unkonw);
  }

  /** What training costs; null at the highest level. */
  getLevelUpCost(helper: GDAcctAideWorker | null): CostIdNumData | null {
    const cost = this.game.staticConfig.getAideLevelConfigById(helper?.level ?? 1)?.cost ?? 0;
    return cost > 0 ? new CostIdNumData(EMValueItemId.AideCoin, cost) : null;
  }

  /** All attributes that there are, also those that he lacks. */
  getProListByGDAcctAideWorker({ attr }: GDAcctAideWorker): AttributeItemData[] {
    const rows = [...this.game.staticConfig.AideAttributeConfigList].sort((a, b) => a.id - b.id);
    return rows.map(({ id }) => new AttributeItemData(id, attr.get(id) ?? 0));
  }

  getSkillListByGDAcctAideWorker({ skill }: GDAcctAideWorker): number[] {
    return [...skill.keys()];
  }

  /** By quality. */
  getSkillColor(): Map<number, string> {
    return new Map(COLORS.map((color, index) => [index + 1, color]));
  }

  /**
   * A line of rich text for each skill. On request those that work at the chosen post come first and end in "&1", the
   * others in "&0".
   */
  getSkillDescListByHelperInfo(helper: GDAcctAideWorker, bushuShengXiaoSkill = false): string[] {
    const colors = this.getSkillColor();
    const describe = ({ quality, name, desc }: Skill) =>
      StringUtil.stringFormat(UIText.HelperManager_skill, colors.get(quality) ?? '', name, desc);
    const skills = skillsOf(this.game.staticConfig, helper).sort((a, b) => a.id - b.id);
    if (!bushuShengXiaoSkill) return skills.map(describe);
    const works = ({ scope }: Skill) => scope === this.seledctBuShuId.value;
    return [
      ...skills.filter(works).map((skill) => `${describe(skill)}&1`),
      ...skills.filter((skill) => !works(skill)).map((skill) => `${describe(skill)}&0`),
    ];
  }

  // ---- Posts

  private get posts() {
    const deployments = [...(this.getInfo()?.deployment.values() ?? [])];
    return { deployments, find: (accountId) => this.getHelperInfoById(accountId) } satisfies Posts;
  }

  /** Who holds a place at a post; null: nobody. */
  getDeployData(deploymentId: number, index: number): GDAideDeployment | null {
    return this.posts.deployments.find(({ sys, idx }) => sys === deploymentId && idx === index) ?? null;
  }

  /** The places that this area opens are open. */
  isOpenDeployGrid(areaId: number): boolean {
    return (this.getGDAideArea(areaId)?.percent ?? 0) >= 100;
  }

  /** His skills that work at this post. */
  getBuShuShengXiaoSkillListByHelperInfo(helper: GDAcctAideWorker, deploymentId: number): Skill[] {
    return skillsOf(this.game.staticConfig, helper).filter(({ scope }) => scope === deploymentId);
  }

  /** Each skill that works there once, however many have it. */
  getDeployShengXiaoSkillListBydeployId(deploymentId: number): Skill[] {
    return skillsAtWork(this.game.staticConfig, this.posts, deploymentId);
  }

  getDeployItemStringList(deploymentId: number): string[] {
    return this.getDeployShengXiaoSkillListBydeployId(deploymentId).map(({ name, desc }) =>
      StringUtil.stringFormat(UIText.HelperManager_works, name, desc),
    );
  }

  // ---- What those at their posts add to other features; 0: nothing

  getAddFunctionValue(skillId: EMAideSkillId): number {
    const { functionManager, staticConfig } = this.game;
    return functionManager.IsOpen(EMFunctionType.Helper) ? skillBonus(staticConfig, this.posts, skillId) : 0;
  }

  /** More storage to begin a trading round with. */
  getTradeInitCangKuCount() {
    return this.getAddFunctionValue(EMAideSkillId.AddTradeInitCangKu);
  }

  /** More coins to begin it with. */
  getTradeInitBiCount() {
    return this.getAddFunctionValue(EMAideSkillId.AddTradeInitBi);
  }

  /** The part that comes off the price of all storage. */
  getBuyWarehouseJianShaoBaiFenBi() {
    return this.getAddFunctionValue(EMAideSkillId.BuyWarehouseJianShaoBaiFenBi);
  }

  /** The part that comes off what storage costs beyond the list of prices. */
  getTradeBuyWarehouseCostValue() {
    return this.getAddFunctionValue(EMAideSkillId.BuyWarehouseCost);
  }

  /** The part of their price that unwanted goods bring. */
  getTradeGoodsNotInBoatSellPrice() {
    return this.getAddFunctionValue(EMAideSkillId.TradeGoodsNotInBoatSellBaiFenBi);
  }

  /** Above 0: one more place where mounts explore. */
  getMountAddGridCount() {
    return this.getAddFunctionValue(EMAideSkillId.AddMountGrid);
  }

  /** The part by which exploring mounts find more. */
  AddMountLiangCaoXiaoLv() {
    return this.getAddFunctionValue(EMAideSkillId.AddMountLiangCaoXiaoLv);
  }

  /** The part by which fishing orders bring more. */
  getAddFishOrderAward() {
    return this.getAddFunctionValue(EMAideSkillId.AddFishOrderAward);
  }

  /** Fishing energy beyond the usual. */
  getAddFishEnergyMaxmum() {
    return this.getAddFunctionValue(EMAideSkillId.AddFishEnergyMaximum);
  }

  /** Arena tickets beyond the usual. */
  getAddFightItemMaxLimitCount() {
    return this.getAddFunctionValue(EMAideSkillId.FightItemLimitCount);
  }

  /** More free treasure hunts a day. */
  getXunBaoAddFreeTimes() {
    return this.getAddFunctionValue(EMAideSkillId.skill_605);
  }

  // ---- Areas

  getInvestigateState(areaId: number): EMInvestigateState {
    const { chuLiShiJian, diaoChaZhong, weiDianCha } = EMInvestigateState;
    const area = this.getGDAideArea(areaId);
    if (!area) return weiDianCha;
    const { eventStatus, exploreFinishTime } = area;
    const { timerManager } = this.game;
    if (eventStatus === Expedition.HasFound) return chuLiShiJian;
    // They need a moment to report.
    if (eventStatus === Expedition.UnderWay && timerManager.hasCome(exploreFinishTime + 1000)) return chuLiShiJian;
    return timerManager.hasCome(exploreFinishTime) ? weiDianCha : diaoChaZhong;
  }

  /** Somebody is on his way there, or waits there for the player's decision. */
  hasExpedition(areaId: number): boolean {
    const isUnderWay = this.getInvestigateState(areaId) !== EMInvestigateState.weiDianCha;
    return isUnderWay || (this.getGDAideArea(areaId)?.eventStatus ?? Expedition.None) !== Expedition.None;
  }

  /** One area is explored at a time. Those behind the first unknown one aren't asked: there the server refuses. */
  getIsMayInvestigate(): boolean {
    for (const { id } of this.game.staticConfig.AideExploreConfigMap.values()) {
      if (!this.getGDAideArea(id)) return true;
      if (this.getInvestigateState(id) !== EMInvestigateState.weiDianCha) return false;
    }
    return true;
  }

  /** Somewhere helpers have come upon something. */
  getHaveInvestigateComplete(): boolean {
    return this.game.staticConfig.AideExploreConfigList.some(
      ({ id }) => this.getInvestigateState(id) === EMInvestigateState.chuLiShiJian,
    );
  }

  // ---- The player's sales

  /** Helpers on the market, who leaves first at the front; then what others have brought. */
  getSellList(): HelperSellItemData[] {
    const info = this.getInfo();
    if (!info) return [];
    const onSale = [...info.worker]
      .filter(([id, link]) => !link.isBind && link.auctionEndTime !== 0 && this.getHelperInfoById(id)?.isNpc === false)
      .map(([, link]) => link)
      .sort((a, b) => a.auctionEndTime - b.auctionEndTime);
    return [
      ...onSale.map((link) => new HelperSellItemData(link)),
      ...[...info.auctionIncomeLogs].map(([id, income]) => new HelperSellItemData(null, income, id)),
    ];
  }

  getSellHelperInfoState(entry: HelperSellItemData | null): EMUIHelperTradeSellItemStateType {
    if (!entry) return EMUIHelperTradeSellItemStateType.Null;
    if (entry.type === EMHelperSellItemStateType.SellSucc) return EMUIHelperTradeSellItemStateType.SellSucc;
    return this.game.timerManager.hasCome(entry.data!.auctionEndTime)
      ? EMUIHelperTradeSellItemStateType.SellEndCd
      : EMUIHelperTradeSellItemStateType.Sell;
  }

  /** The rows of the sales: all of them, and an empty one for the next. */
  getSellIndexList(): number[] {
    return Array.from({ length: this.getSellList().length + 1 }, (_, index) => index);
  }

  getSellDataBySellIndex(index: number): HelperSellItemData | null {
    return this.getSellList()[index] ?? null;
  }

  /** "true", or what has to come first: to unbind somebody, or to invite a friend. */
  canAddSellHelper(): 'true' | 'show_jiebang' | 'show_yaoqing' {
    const friends = this.getHelperAllList().filter(({ isNpc }) => !isNpc);
    const states = friends.map(({ accountId }) => this.getStateByAccountId(accountId));
    if (states.includes(EMHelperStateType.JieBangLe)) return 'true';
    return states.includes(EMHelperStateType.Unkonw) ? 'show_jiebang' : 'show_yaoqing';
  }

  // ---- What the market shows of a helper

  /** Empty for the usual order. */
  getDownTypeName(type: number, value: number): string {
    const { Pro, Skill } = EMHelperTradeBuyPanelPopListType;
    const { staticConfig } = this.game;
    if (type === Pro) return staticConfig.getAideAttributeConfigById(value)?.name ?? '';
    return type === Skill ? (staticConfig.getAideSkillConfigById(value)?.name ?? '') : '';
  }

  /** The attribute that the market is ordered by, else their sum. */
  getBuyItemProDesc(helper: GDAcctAideWorker, showDetault = false): string {
    const all = this.getProListByGDAcctAideWorker(helper);
    const { Attribute } = EMHelperTradeDownType;
    const isOrdered = !showDetault && this.buyDownPopType.value === Attribute;
    const chosen = isOrdered && all.find(({ attributeId }) => attributeId === this.buyDownPopTypeValue.value);
    if (chosen) return this.getDownTypeName(Attribute, chosen.attributeId) + UIText.colon + chosen.num;
    return UIText.attributeZongJi + UIText.colon + all.reduce((sum, { num }) => sum + num, 0);
  }

  /** His skills, the one that the market is ordered by at the front; else how many there are. */
  getBuyItemSkillDesc(helper: GDAcctAideWorker, showDetault = false): string {
    const skills = this.getSkillListByGDAcctAideWorker(helper);
    const { Skill } = EMHelperTradeDownType;
    if (showDetault || this.buyDownPopType.value !== Skill) return UIText.skillCount + UIText.colon + skills.length;
    const chosen = this.buyDownPopTypeValue.value;
    const names = skills
      .sort((a, b) => Number(b === chosen) - Number(a === chosen))
      .map((id) => StringUtil.stringFormat(UIText.HelperManager_named, this.getDownTypeName(Skill, id)));
    return UIText.skill + UIText.colon + names.join(UIText.HelperManager_between);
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

  getHelperXinWuSendTypeByData(gift: GDAideGift): HelperXinWuSendType {
    const { Expire_CanShouHui, Expire_ShouHuiSucc, NoExpire_HavePlayerGetSucc, NoExpire_NoPlayerGet } =
      HelperXinWuSendType;
    const { rootModel, staticConfig, timerManager } = this.game;
    const isExpired = timerManager.hasCome(giftEndsAt(staticConfig, gift) + 1);
    if (!gift.targetPlayerId) return isExpired ? Expire_CanShouHui : NoExpire_NoPlayerGet;
    const isBack = isExpired && gift.targetPlayerId === rootModel.player?.id;
    return isBack ? Expire_ShouHuiSucc : NoExpire_HavePlayerGetSucc;
  }

  /** The newest first. */
  getHelperXinWuSendLogList(): GDAideGift[] {
    const gifts = this.game.tesselManager.getEntities(this.getInfo()?.giftSendList.values());
    return gifts.sort((a, b) => b.time - a.time);
  }

  getHelperXinWuRecvLogList(): GDAideGift[] {
    const gifts = this.game.tesselManager.getEntities(this.getInfo()?.giftRecvList.values());
    return gifts.sort((a, b) => b.time - a.time);
  }

  // ---- Friends' cards

  /** Lets the player send a friend the card of a gift. */
  shareXinWu(itemId: number, itemCount: number, gitId: string) {
    const { platform, playerManager, rootModel } = this.game;
    const sendPlayerName = playerManager.getPlayerName(rootModel.player!.userInfo);
    platform.share(SharePoint.Helper_ZengSongXinWu, shareParameters({ sendPlayerName, gitId, itemId, itemCount }));
  }

  /** Whoever sent it becomes the player's employer. */
  async requestActivateShare(targetId: string, targetUid: number) {
    const request: CardRequest = (aide, login) => aide.requestActivateShare(targetId, ...login);
    if (await answerCard(this.game, targetUid, request)) this.game.guiTipsManager.showTips('HelperManager_employed');
  }

  /** Helps a friend whose helpers have come upon something. */
  async requestEventZhuLiShare(targetId: string, targetUid: number) {
    const { cur, max } = this.getEventZhuLiTimes();
    if (cur >= max) return this.showUIConfirm_Event_noTimes(max, max);
    const isDone = await answerCard(
      this.game,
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
    const isDone = await answerCard(
      this.game,
      targetUid,
      (aide, login) => aide.requestRecvGift(...login, targetId, gitId),
      (code) => {
        const isTaken = code === 'AIDE_GIFT_NOT_EXISTS' || code === 'AIDE_GIFT_ALREADY_GOT';
        if (isTaken) this.showUIConfirm2_NoCanGetItem();
        if (code === 'AIDE_GIFT_EXPIRED') this.showUIConfirm3_ItemIsGuoQi();
      },
    );
    // The card may say anything; what he has got stands in his log.
    const gift = isDone && this.getHelperXinWuRecvLogList().find((one) => !before.has(one));
    if (gift) this.showUIConfirm1_GetItemSucc(gift.itemId, gift.itemNum, gift.targetName, null);
  }

  // ---- What the player is told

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

  /** Until when he is banned from his helpers. */
  openAideNoOpen() {
    const end = StringUtil.formatDate(this.game.playerManager.getBanAideTo(), UIText.dateAndTime);
    const strContent = StringUtil.stringFormat(UIText.HelperManager_banned, end);
    this.game.guiManager.pushPanel(UIConfirm, { strContent, showBtnClsoed: true });
  }

  private tell(strContent: string, confirmCallback: (() => void) | null = null) {
    const data = { strContent, confirmCallback, strBtnComfirml: UIText.comfirml, showBtnClsoed: true };
    this.game.guiManager.pushPanel(UIConfirm, data);
  }

  // ---- Red dots

  showRedUIMain(): boolean {
    return this.showInvestigateRed() || this.showDeployRed() || this.showTradeRed() || this.showManageRed();
  }

  showInvestigateRed(): boolean {
    return this.getHaveInvestigateComplete();
  }

  /** A place at a post is free, and so is somebody who adds something there: what works already works once. */
  showDeployRed(): boolean {
    const free = this.getFreeHelpers();
    return this.game.staticConfig.AideDeploymentConfigList.some(({ id, areas }) => {
      const hasRoom = areas.some((area, index) => this.isOpenDeployGrid(area) && !this.getDeployData(id, index));
      if (!hasRoom) return false;
      const atWork = this.getDeployShengXiaoSkillListBydeployId(id);
      const canDo = free.flatMap((helper) => this.getBuShuShengXiaoSkillListByHelperInfo(helper, id));
      return canDo.some((skill) => !atWork.includes(skill));
    });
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
}
