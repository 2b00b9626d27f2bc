import { Debuger } from '../../../app/Debuger';
import { ofPlayer } from '../../../app/PlayerScope';
import { delay } from '../../../app/time';
import { UIText } from '../../../app/UIText';
import { Scope } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import {
  type EvtGuildBattleEndNotify,
  type EvtGuildBattleEnterNotify,
  type EvtGuildBattleExitNotify,
  type EvtGuildBattleResNotify,
  type EvtGuildBattleScoreNotify,
  type GDGuildBattlePlayer,
  EMGuildBattlePlayerStatusType as Status,
} from '../../../generated/records';
import { ask } from '../../../ui/helpers/ask';
import { behindCurtain } from '../../../ui/helpers/behindCurtain';
import { read, send } from '../../../ui/helpers/send';
import type { PanelName } from '../../../ui/Panel';
import { GBMapGroundState as State } from './GBMapGroundState';
import { GuildBattleMapEvent as Event } from './GuildBattleMapEvent';
import { GuildBattleMapModel } from './GuildBattleMapModel';
import type { MemberPlace } from './memberRules';

const MAP = 'UIGuildBattleMap';
/** These stay when the player goes to the ground. */
const STAYING: PanelName[] = ['UIMain', 'UIShowEquip'];
/** Ms in which others end what they do on the screens that close. */
const FAREWELL = 20;
/** Seconds until energy that is due and hasn't come is asked for again. */
const RECOVERY = 10;

/** Requests about one ground, by their names. */
type RequestName = {
  [K in keyof GDGuildBattlePlayer]: GDGuildBattlePlayer[K] extends (groundId: number, guildId: string) => Promise<any>
    ? K
    : never;
}[keyof GDGuildBattlePlayer];
type Answer<N extends RequestName> = Awaited<ReturnType<GDGuildBattlePlayer[N]>>;
type Request<N extends RequestName> = (groundId: number, guildId: string) => Promise<Answer<N>>;

/** What the player does on the battle map, the way there and back, and what the server tells him. */
export class GuildBattleMapManager extends GuildBattleMapModel {
  static readonly member = 'gbMapManager';
  readonly scope = new Scope(this);
  /** He is on his way to the map. */
  private readonly isEntering = ofPlayer(() => false);
  private stopRecovery?: () => void;

  constructor(game: GameApplication) {
    super(game);
    this.on(Event.enterBattle, () => this.onEnterBattle(), this);
  }

  // ---- What he does on a ground. What comes of it arrives as changes of the ground. What is refused, he reads at his press.

  get battlePlayerData() {
    const { gbManager, tesselManager } = this.game;
    return tesselManager.getEntity(gbManager.getGuildBattleSelfData?.guildBattlePlayer);
  }

  private sends<N extends RequestName>(name: N) {
    return async (groundId: number): Promise<Answer<N>> => {
      const me = this.battlePlayerData!;
      const response = await (me[name] as Request<N>).call(me, groundId, this.selfGuildId);
      this.printGroundLog(groundId, response);
      return response;
    };
  }

  readonly reqExplore = this.sends('requestGuildBattleExplore');
  readonly reqGiveupExplore = this.sends('requestGuildBattleCancelExplore');
  readonly reqCollection = this.sends('requestGuildBattleCollect');
  readonly reqGiveUpCollection = this.sends('requestGuildBattleCancelCollect');
  readonly reqAtkCollectingRes = this.sends('requestGuildBattleCollectAttack');
  readonly reqAttackPoint = this.sends('requestGuildBattleAttackPoint');
  readonly reqLeavePoint = this.sends('requestGuildBattleLeavePoint');
  readonly reqLeave = this.reqLeavePoint;
  readonly reqDestroyBuilding = this.sends('requestGuildBattleAttackBuilding');
  readonly reqCancelAtkBuilding = this.sends('requestGuildBattleCancelAttackBuilding');
  readonly reqdriveOutTheEnemy = this.sends('requestGuildBattleRescueBuilding');
  readonly reqRepairBuilding = this.sends('requestGuildBattleRepair');
  readonly reqCancelRepairBuilding = this.sends('requestGuildBattleCancelRepair');
  readonly reqUpgradeArchit = this.sends('requestGBGroundUpgrade');

  async reqSendTakePoint(groundId: number) {
    await this.battlePlayerData!.requestGuildBattleSendTakePoint(groundId, this.selfGuildId);
    return true;
  }

  async reqHandleTakePoint(applyId: string, agree: boolean) {
    await this.battlePlayerData!.requestGuildBattleHandleTakePoint(applyId, agree, this.selfGuildId);
    return true;
  }

  async reqSendPos(groundId: number) {
    await this.battlePlayerData!.requestGuildBattleSendSlotMsg(groundId, this.selfGuildId);
    return true;
  }

  async reqEnergyRecover() {
    if (!this.gbGroundInfo) return undefined;
    await this.battlePlayerData!.requestGuildBattleEnergyRecover(this.selfGuildId);
    const { energy, nextRecoverEnergyInterval, selfMember } = this;
    Debuger.LogContent(`energy ${energy} ${nextRecoverEnergyInterval} ${selfMember?.energyRecoverLastTime}`);
    return true;
  }

  clearMemberLogRedPoint() {
    return send(() => this.battlePlayerData!.requestGuildBattleCloseRedPointMemberLog(this.selfGuildId));
  }

  clearAlarmLogRedPoint() {
    return send(() => this.battlePlayerData!.requestGuildBattleCloseRedPointAlarmLog(this.selfGuildId));
  }

  /** For testers: what a request has made of its ground. */
  printGroundLog(groundId: number, ext?: unknown) {
    const { name = '' } = this.getGroundPlayerInfo(groundId) ?? {};
    const { ownerGuildId = '', slotResId = 0 } = this.getGroundInfo(groundId) ?? {};
    const state = State[this.getGroundState(groundId)];
    Debuger.LogContent(`ground ${groundId} ${slotResId} ${ownerGuildId} ${name} ${state} ${JSON.stringify(ext)}`);
  }

  /** What ends each kind of work; there is nothing against an injury. */
  readonly cancels: Partial<Record<Status, (groundId: number) => Promise<unknown>>> = {
    [Status.Attack]: this.reqLeavePoint,
    [Status.Broken]: this.reqCancelAtkBuilding,
    [Status.Collect]: this.reqGiveUpCollection,
    [Status.Explore]: this.reqGiveupExplore,
    [Status.Repair]: this.reqCancelRepairBuilding,
  };

  async cancel({ slotId, status }: MemberPlace) {
    await this.cancels[status]?.(slotId);
  }

  /** Ends what the player does at the moment. */
  async sendCancelOperation() {
    const member = this.selfMember;
    if (member) await this.cancel(this.getPlayerGroundStatusAddSlotId(member));
  }

  // ---- Coming and going

  /** Finds out where the guild fights. False: nowhere now. */
  async reqGroundInfo() {
    const { gbManager, guildManager } = this.game;
    const guildPlayer = guildManager.getMyGuildPlayer();
    const groundId = gbManager.getGuildBattleActivityInfo()?.groundId;
    if (!guildPlayer || !groundId || !gbManager.battleIng()) return false;
    const { groundInfo } = await guildPlayer.requestGuildBattleGroundInfo(groundId);
    this.groundInfo = groundInfo;
    return true;
  }

  async reqEnterBattle() {
    // In the first moment after the login nobody listens yet.
    this.bindNotify();
    const { gbManager, guildManager } = this.game;
    const guildPlayer = guildManager.getMyGuildPlayer();
    const record = gbManager.getGuildBattleActivityInfo();
    if (!guildPlayer || !record) return false;
    await guildPlayer.requestGuildBattleEnterGround(record.battleStartAt);
    return true;
  }

  async reqExitBattle() {
    await this.game.guildManager.getMyGuildPlayer()?.requestGuildBattleExitGround();
    return true;
  }

  /** What the battle has brought; null when the player has read why there is nothing. */
  async requestAward() {
    const { gbManager, rootModel } = this.game;
    const record = gbManager.getGuildBattleActivityInfo();
    if (!record) return null;
    return send(() => rootModel.player!.requestGBSettlementRewards(record.groundId));
  }

  /** What the ground adds to the attributes of his guild. */
  reqGetBattleEffects() {
    return this.game.gbManager.getGuildBattleSelfData!.requestGuildBattleEffects();
  }

  async onEnterBattle() {
    if (this.isMapOpen || this.isEntering.value) return;
    this.isEntering.value = true;
    try {
      await this.goToMap();
    } finally {
      this.isEntering.value = false;
    }
  }

  private async goToMap() {
    const { guiManager } = this.game;
    await behindCurtain(this.game, UIText.UIGuildBattleMap_way, async () => {
      this.emit(Event.showBattlePanel);
      await delay(FAREWELL);
      const staying = STAYING.map((name) => guiManager.findPanel(name));
      for (const panel of [...guiManager.getPanels()].reverse()) {
        if (!staying.includes(panel)) guiManager.closePanel(panel);
      }
      await this.loadMapData();
      const isThere = await read(() => this.reqGroundInfo());
      this.bindFunc();
      if (!isThere) return;
      await new Promise<void>((loadComplete) => {
        guiManager.pushPanel(MAP, { loadComplete }).then((panel) => {
          if (!panel) loadComplete();
          // It may have ended before anybody listened.
          else if (this.gbGroundInfo?.isFinish) this.emit(Event.endBattle, false);
        }, loadComplete);
      });
    });
  }

  private get isMapOpen() {
    return [...this.battlePanelShowSet].some((path) => path.endsWith(`/${MAP}`));
  }

  /** What goes on while he is in the battle: his energy returns, and the battle ends. */
  bindFunc() {
    const { gbManager, guildManager, playerScope } = this.game;
    this.scope.dispose();
    this.stopRecovery?.();
    const isDue = () =>
      this.nextRecoverEnergyInterval <= 0 &&
      !this.isHurt &&
      this.hasEnterBattle &&
      this.energy < this.game.staticConfig.GuildBattleBaseConfig.energyMax &&
      gbManager.battleFlag();
    this.scope.follow(isDue, (isNeeded) => {
      if (isNeeded) send(() => this.reqEnergyRecover());
    });
    // He has read once why he gets none.
    this.stopRecovery = playerScope.every(RECOVERY, () => isDue() && ask(() => this.reqEnergyRecover()));
    this.scope.follow(
      () => this.gbGroundInfo?.isFinish !== false,
      (isOver) => {
        if (isOver) this.emit(Event.endBattle, false);
      },
    );
    this.scope.watch(
      () => guildManager.isHaveUnion(),
      (isMember) => {
        if (!isMember) this.emit(Event.endBattle, true);
      },
    );
    playerScope.onEnd(() => this.scope.dispose());
  }

  // ---- Panels around the map

  /** Offers the way back to who has left the battle without giving up. */
  checkAndShowResumePanel(text: string) {
    const { gbManager, guiManager } = this.game;
    const isThere = this.isEntering.value || this.battlePanelShowSet.size > 0;
    if (!gbManager.battleFlag() || !this.hasEnterBattle || isThere) return false;
    guiManager.pushPanel('UIGuildBattleResume', { text });
    return true;
  }

  /** Shows how the battle goes while everybody waits for it. */
  openJoinCountDownHelp() {
    const { gbManager, guiManager } = this.game;
    if (gbManager.getCountDownTime() > 0) guiManager.pushPanel('UIGuildBattleJoinCountDown');
  }

  /** All about a ground: what raises a building, or what a resource gives. */
  openResOrArchDetails(groundId: number) {
    const isBuilding = this.typeIsBuilding(this.getMapResConf(groundId)?.type ?? 0);
    const panel = isBuilding ? 'UIGuildBattleArchitectureUpgrade' : 'UIGuildBattleResource';
    this.game.guiManager.pushPanel(panel, groundId);
  }

  // ---- What the server tells the player

  bindNotify() {
    const { gbManager, rootModel } = this.game;
    const self = gbManager.getGuildBattleSelfData;
    self?.offCtx(this);
    self?.on('GuildBattleEnterNotify', this.onEnterBatleNotify, this);
    self?.on('GuildBattleEndNotify', this.onEndBatleNotify, this);
    self?.on('GuildBattleExitNotify', this.onExitBatleNotify, this);
    self?.on('GuildBattleResNotify', this.onResNotify, this);
    self?.on('GuildBattleScoreNotify', this.onScoreNotify, this);
    rootModel.offCtx(this);
    rootModel.on('reconnect', () => this.onRelogin(), this);
  }

  onEnterBatleNotify(notify: EvtGuildBattleEnterNotify) {
    Debuger.LogContent(JSON.stringify(notify));
    const groundId = this.game.gbManager.getGuildBattleActivityInfo()?.groundId;
    if (groundId === notify.groundId) this.emit(Event.enterBattle);
  }

  private isHere(groundId: string) {
    return this.gbGroundInfo?.groundId === groundId;
  }

  onEndBatleNotify({ groundId }: EvtGuildBattleEndNotify) {
    if (this.isHere(groundId)) this.emit(Event.endBattle, false);
  }

  onExitBatleNotify({ groundId }: EvtGuildBattleExitNotify) {
    if (this.isHere(groundId)) this.emit(Event.endBattle, true);
  }

  onResNotify({ awards, groundId, slotId }: EvtGuildBattleResNotify) {
    if (this.isHere(groundId)) this.emit(Event.getAward, slotId, awards);
  }

  onScoreNotify(notify: EvtGuildBattleScoreNotify) {
    Debuger.LogContent(JSON.stringify(notify));
    const { groundId, guildId, score, slotId } = notify;
    if (this.isHere(groundId) && this.getIsSelfGuild(guildId)) this.emit(Event.addScore, slotId, score);
  }

  /** The server tells of the ground only when it is asked again. The battle may have ended meanwhile. */
  async onRelogin() {
    this.bindNotify();
    const isThere = (await read(() => this.reqGroundInfo())) ?? (await this.game.gbManager.askForGround());
    if (isThere === false && this.isMapOpen) this.emit(Event.endBattle, false);
  }
}
