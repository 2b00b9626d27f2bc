import { ofPlayer } from '../../../app/PlayerScope';
import { delay } from '../../../app/time';
import type { GameApplication } from '../../../game/GameApplication';
import type {
  EvtGuildBattleEndNotify,
  EvtGuildBattleEnterNotify,
  EvtGuildBattleExitNotify,
  EvtGuildBattleResNotify,
  EvtGuildBattleScoreNotify,
} from '../../../generated/records';
import { behindCurtain } from '../../../ui/helpers/behindCurtain';
import type { PanelName } from '../../../ui/Panel';
import { BattleActions } from './BattleActions';
import { GuildBattleMapEvent as Event } from './GuildBattleMapEvent';

const MAP = 'UIGuildBattleMap';
/** These stay when the player goes to the ground. */
const STAYING: PanelName[] = ['UIMain', 'UIShowEquip'];
/** Ms in which others end what they do on the screens that close. */
const FAREWELL = 20;
/** Seconds between two requests for energy that is due: one may have been lost. */
const RECOVERY = 10;

/** The guild battle's map: enters it, and tells others what happens there. */
export class GuildBattleMapManager extends BattleActions {
  static readonly member = 'gbMapManager';
  private stopRecovery?: () => void;
  /** He is on his way to the map. */
  private readonly isEntering = ofPlayer(() => false);

  constructor(game: GameApplication) {
    super(game);
    this.on(Event.enterBattle, () => this.onEnterBattle(), this);
  }

  // ---- Into the battle

  override reqEnterBattle() {
    // In the first moment after the login nobody listens yet.
    this.bindNotify();
    return super.reqEnterBattle();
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
    await behindCurtain(this.game, '正在前往战场', async () => {
      this.emit(Event.showBattlePanel);
      await delay(FAREWELL);
      const staying = STAYING.map((name) => guiManager.findPanel(name));
      for (const panel of [...guiManager.getPanels()].reverse()) {
        if (!staying.includes(panel)) guiManager.closePanel(panel);
      }
      await this.loadMapData();
      const isThere = await this.reqGroundInfo().catch(() => false);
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
    const recover = () => (isDue() ? this.reqEnergyRecover().catch(() => {}) : undefined);
    this.scope.watch(isDue, recover, { immediate: true });
    this.stopRecovery = playerScope.every(RECOVERY, recover);
    this.scope.watch(
      () => this.gbGroundInfo?.isFinish !== false,
      (isOver) => {
        if (isOver) this.emit(Event.endBattle, false);
      },
      { immediate: true },
    );
    this.scope.watch(
      () => guildManager.isHaveUnion(),
      (isMember) => {
        if (!isMember) this.emit(Event.endBattle, true);
      },
    );
    playerScope.onEnd(() => this.scope.dispose());
  }

  /** Offers the way back to who has left the battle without giving up. */
  checkAndShowResumePanel(text: string) {
    const { gbManager, guiManager } = this.game;
    const isThere = this.isEntering.value || this.battlePanelShowSet.size > 0;
    if (!gbManager.battleFlag() || !this.hasEnterBattle || isThere) return false;
    guiManager.pushPanel('UIGuildBattleResume', { text });
    return true;
  }

  // ---- Beside the map

  /** Shows how the battle goes while everybody waits for it. */
  openJoinCountDownHelp() {
    const { gbManager, guiManager } = this.game;
    if (gbManager.getCountDownTime() > 0) guiManager.pushPanel('UIGuildBattleJoinCountDown');
  }

  /** All about a ground: what raises a building, or what a resource gives. */
  openResOrArchDetails(groundId: number) {
    const isBuilding = this.typeIsBuilding(this.getMapResConf(groundId)?.type ?? 0);
    const panel = isBuilding ? 'UIGuildBattleArchitectureUpgrade' : 'UIGuildBattleResource';
    this.game.guiManager.pushPanel(panel as PanelName, groundId as never);
  }

  // ---- What the server tells the player

  bindNotify() {
    const { gbManager, rootModel } = this.game;
    const self = gbManager.getGuildBattleSelfData;
    self?.offCtx(this);
    self?.on('GuildBattleEnterNotify', (notify) => this.onEnterBatleNotify(notify), this);
    self?.on('GuildBattleEndNotify', (notify) => this.onEndBatleNotify(notify), this);
    self?.on('GuildBattleExitNotify', (notify) => this.onExitBatleNotify(notify), this);
    self?.on('GuildBattleResNotify', (notify) => this.onResNotify(notify), this);
    self?.on('GuildBattleScoreNotify', (notify) => this.onScoreNotify(notify), this);
    rootModel.offCtx(this);
    rootModel.on('reconnect', () => this.onRelogin(), this);
  }

  onEnterBatleNotify(notify: EvtGuildBattleEnterNotify) {
    console.log(notify);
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
    console.log(notify);
    const { groundId, guildId, score, slotId } = notify;
    if (this.isHere(groundId) && this.getIsSelfGuild(guildId)) this.emit(Event.addScore, slotId, score);
  }

  /** The server tells of the ground only when it is asked again. The battle may have ended meanwhile. */
  async onRelogin() {
    this.bindNotify();
    const isThere = await this.reqGroundInfo().catch(() => this.game.gbManager.askForGround());
    if (isThere === false && this.isMapOpen) this.emit(Event.endBattle, false);
  }
}
