import { type ComputedRef, computed, reactive } from '@vue/reactivity';
import { Debuger } from '../../../app/Debuger';
import type { Row } from '../../../app/data';
import { ofPlayer } from '../../../app/PlayerScope';
import { UIText } from '../../../app/UIText';
import { host, TypedEmitter } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import {
  EMGuildBattleCampType as Camp,
  EMGuildPost,
  type GDGuildBattleGround,
  type GDGuildBattleGroundPlayer,
  type GDGuildBattleGroundSlot,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import type { Address } from '../../../net/addresses';
import type { GBMapBottomPbState as Work } from './GBMapBottomPbState';
import type { GBMapCellPbState as Look } from './GBMapCellPbState';
import { GBMapGroundState as State } from './GBMapGroundState';
import type { GuildBattleMapEvents } from './GuildBattleMapEvent';
import {
  canUnlock,
  type Field,
  groundState,
  holderOf,
  isBuilding,
  isResource,
  isUnderMonsters,
  isUsedUp,
  strongholdState,
  workAt,
} from './groundRules';
import { motionOn, workLook } from './grounds';
import { type Cells, cellsAround, gridIdOf, layOut, neighboursOf, placeOfGrid } from './mapGrid';
import { type MemberPlace, nextEnergyAt, placeOf, strongholdElsewhere } from './memberRules';
import { describeWork, logTexts, statusColours, statusTexts } from './memberTexts';
import { Progress } from './Progress';
import { UIGuildBattleMapFindType as Find } from './UIGuildBattleMapFindType';

/** A place to look up. */
export interface FindRow {
  slotData: GDGuildBattleGroundSlot;
  type: Find;
  /** Place in the list, from 1. */
  pos: number;
}

/**
 * The battle map as the player's client knows it. It answers questions, also in watches, and changes nothing on the ground.
 * What a ground is, is worked out in `groundRules`; what that means stands in `grounds`. Its id is also that of its slot.
 */
export class GuildBattleMapModel extends TypedEmitter<GuildBattleMapEvents> implements Field {
  /** Which ground covers each cell. */
  itemIdxMap: ReadonlyMap<number, number> = new Map();
  /** In cells; null until the map has been entered. */
  mapSize: { width: number; height: number } | null = null;
  /** Grounds in view. */
  readonly activeItemSet = reactive(new Set<number>());
  readonly activeGridSet = reactive(new Set<number>());
  readonly itemUseTimeSet = reactive(new Map<number, { time: number; groundId: number }>());
  /** Layouts of the battle's screens that are open. */
  readonly battlePanelShowSet = reactive(new Set<string>());
  memberStataDesc = new Map<number, string>();
  memberStataColor = new Map<number, string>();
  memberLog = new Map<number, string>();
  private readonly state = {
    myViewCenter: ofPlayer<Cells | null>(() => null),
    selectGroundId: ofPlayer(() => 0),
    groundInfo: ofPlayer<Address<GDGuildBattleGround> | ''>(() => ''),
    findData: ofPlayer<FindRow | null>(() => null),
    godView: ofPlayer(() => false),
  };
  /** Worked out once a change, for all who ask. */
  private readonly states = new Map<number, ComputedRef<State>>();
  private readonly raisable = computed(() => this.findRaisable());

  readonly getGridId = gridIdOf;
  readonly getRowColByGridId = placeOfGrid;
  readonly typeIsBuilding = isBuilding;
  readonly typeIsRes = isResource;

  constructor(readonly game: GameApplication) {
    super();
  }

  /** The cells in view. */
  get myViewCenter() {
    return this.state.myViewCenter.value;
  }

  set myViewCenter(view) {
    this.state.myViewCenter.value = view;
  }

  /** 0: none. */
  get selectGroundId() {
    return this.state.selectGroundId.value;
  }

  set selectGroundId(id: number) {
    this.state.selectGroundId.value = id;
  }

  /** Address of the battle's ground. */
  get groundInfo() {
    return this.state.groundInfo.value;
  }

  set groundInfo(address) {
    // What he has looked up on another ground isn't here.
    if (address !== this.groundInfo) this.findData = null;
    this.state.groundInfo.value = address;
  }

  /** What the player has chosen in the list of places. */
  get findData() {
    return this.state.findData.value;
  }

  set findData(row: FindRow | null) {
    this.state.findData.value = row;
  }

  /** For testers: nothing is ever used up. */
  get godView() {
    return this.state.godView.value;
  }

  set godView(isOn: boolean) {
    this.state.godView.value = isOn;
  }

  // ---- The grid

  /** Edge of a cell on the map. */
  get mapGridPx() {
    return this.game.staticConfig.GuildBattleBaseConfig.guildBattleMapGridPx;
  }

  /** The same on the small map. */
  get smallMapGridPx() {
    return 4;
  }

  async loadMapData() {
    const { cover, size } = layOut(this.getMapList);
    this.itemIdxMap = cover;
    this.mapSize = size;
    this.setMemberLogDesc();
    this.setMemberStataDesc();
    this.setMemberStataColor();
  }

  get getMapList() {
    return this.game.staticConfig.GuildBattleGroundConfigList;
  }

  getMapConf(groundId: number | undefined): Row<'GuildBattleGround'> | null {
    return (groundId && this.game.staticConfig.getGuildBattleGroundConfigById(groundId)) || null;
  }

  getMapResConf(groundId: number | undefined): Row<'GuildBattleRes'> | null {
    const ground = this.getMapConf(groundId);
    const id = ground && (this.getGroundInfo(ground.id)?.slotResId || ground.resId);
    return (id && this.game.staticConfig.getGuildBattleResConfigById(id)) || null;
  }

  /** What a ground is called; some have names of their own. */
  getGroundName(groundId: number) {
    return this.getMapConf(groundId)?.name || this.getMapResConf(groundId)?.name || '';
  }

  /** Place of a cell's upper left corner on the small map. */
  getSMapGridPos(line: number, col: number) {
    const { smallMapGridPx: size } = this;
    return { x: (col - 1) * size, y: 0 - (line - 1) * size };
  }

  getSMapGridPosByGroundId(groundId: number) {
    const ground = this.getMapConf(groundId);
    return this.getSMapGridPos(ground?.line ?? 1, ground?.column ?? 1);
  }

  /** The view has moved: so many cells around this one. */
  updateItemActive(centerRow: number, centerColumn: number, width: number, height: number) {
    const view = cellsAround([centerRow, centerColumn], { width, height }, this.mapSize!);
    const gone = new Set(this.activeItemSet);
    const time = host.now();
    for (let row = view.line; row < view.line + view.h; row++) {
      for (let column = view.col; column < view.col + view.w; column++) {
        const gridId = gridIdOf(row, column);
        const groundId = this.itemIdxMap.get(gridId);
        if (!groundId) {
          console.error(`itemId not find! gridId:${gridId}`);
          continue;
        }
        if (!gone.delete(groundId) && this.activeItemSet.has(groundId)) continue;
        this.activeItemSet.add(groundId);
        this.itemUseTimeSet.set(groundId, { time, groundId });
      }
    }
    for (const groundId of gone) {
      this.activeItemSet.delete(groundId);
      this.itemUseTimeSet.set(groundId, { time: 0, groundId });
    }
    this.myViewCenter = view;
  }

  /** Where the map opens: at the player or at his guild's hall, whichever the server names first. 0: there is no ground. */
  getInitSlotId() {
    const ground = this.gbGroundInfo;
    if (!ground) return 0;
    const status = this.selfMember?.status;
    if (status === Status.Injured || status === Status.Idle || status === Status.Exit) {
      return this.getGuildBase(this.selfGuildId)?.hallSlotId ?? 0;
    }
    for (const slot of this.slots()) {
      const isOwnHall = slot.slotType === Type.Hall && this.getIsSelfGuild(slot.ownerGuildId);
      if (isOwnHall || this.isSelf(this.getGroundPlayerInfo(slot.slotId))) return slot.slotId;
    }
    return 0;
  }

  /** For the table's authors: which grounds touch each one. */
  async printSideSlots() {
    if (!this.mapSize) await this.loadMapData();
    for (const ground of this.getMapList) {
      Debuger.LogContent(`${ground.id}: ${neighboursOf(ground, this.itemIdxMap).join('|')}`);
    }
  }

  // ---- What the server tells; null where it hasn't

  get gbGroundInfo() {
    return this.game.tesselManager.getEntity(this.groundInfo || null);
  }

  /** The player's guild, as the ground knows it. */
  get selfGuildId() {
    return this.game.guildManager.getGuildSId() ?? '';
  }

  private get selfId() {
    return this.game.rootModel.player?.id ?? '';
  }

  getIsSelfGuild(guildId: string) {
    return guildId === this.selfGuildId;
  }

  isSelf(user: { id: string } | null) {
    return !!user && user.id === this.selfId;
  }

  getGroundInfo(groundId: number) {
    return this.game.tesselManager.getEntity(this.gbGroundInfo?.groundSlots.get(groundId));
  }

  /** All grounds that have arrived, in the server's order. */
  *slots() {
    for (const address of this.gbGroundInfo?.groundSlots.values() ?? []) {
      const slot = this.game.tesselManager.getEntity(address);
      if (slot) yield slot;
    }
  }

  getGroundPlayerInfo(groundId: number) {
    return this.game.tesselManager.getEntity(this.getGroundInfo(groundId)?.playerInfo);
  }

  getGuild(guildId: string) {
    return this.game.tesselManager.getEntity(this.gbGroundInfo?.guilds.get(guildId));
  }

  getGuildName(guildId: string) {
    return this.game.tesselManager.getEntity(this.getGuild(guildId)?.guildBaseInfo)?.name ?? '';
  }

  getGuildBase(guildId: string) {
    return this.game.tesselManager.getEntity(this.gbGroundInfo?.guildsBase.get(guildId));
  }

  getGuildMemberData(guildId: string, playerId: string) {
    return this.game.tesselManager.getEntity(this.getGuild(guildId)?.members.get(playerId));
  }

  getGuildCamp(guildId: string): Camp {
    return this.getGuildBase(guildId)?.campId ?? Camp.None;
  }

  /** His guild fights there in the present battle: old grounds stay loaded. */
  get isCurrentGround() {
    const groundId = this.game.gbManager.getGuildBattleActivityInfo()?.groundId;
    return !!groundId && this.gbGroundInfo?.groundId === groundId;
  }

  get isGuildBattleEnd() {
    const end = this.game.gbManager.getActiveClsoedAt();
    return (this.isCurrentGround && this.gbGroundInfo!.isFinish) || (end > 0 && this.hasCome(end));
  }

  hasCome(time: number) {
    return this.game.timerManager.hasCome(time);
  }

  // ---- What each ground is

  private get viewer() {
    return { id: this.selfId, guildId: this.selfGuildId };
  }

  getGroundState(groundId: number | undefined): State {
    if (!groundId) return State.none;
    let state = this.states.get(groundId);
    if (!state) this.states.set(groundId, (state = computed(() => groundState(this, groundId, this.viewer))));
    return state.value;
  }

  getGridState(gridId: number) {
    return this.getGroundState(this.itemIdxMap.get(gridId));
  }

  /** What it is but for the time in which nobody may attack it. */
  getStateUnderProtection(groundId: number) {
    const state = this.getGroundState(groundId);
    return state === State.strongholdAtkProtect ? strongholdState(this, groundId, this.viewer) : state;
  }

  getGroundOwnGuildId(groundId: number) {
    return (this.getMapResConf(groundId) && this.getGroundInfo(groundId)?.ownerGuildId) || '';
  }

  getGroundOwnCamp(groundId: number): Camp {
    return isUnderMonsters(this, groundId) ? Camp.Monster : this.getGuildCamp(holderOf(this, groundId));
  }

  /** It is a stronghold, or one guards it. */
  getGroundIsBindingStrongpoint(groundId: number) {
    const ground = this.getMapConf(groundId);
    if (!ground) return false;
    const res = this.game.staticConfig.getGuildBattleResConfigById(ground.resId);
    return res?.type === Type.Stronghold || ground.masterSlot.length > 0;
  }

  private getExplore(guildId: string) {
    return this.game.tesselManager.getEntity(this.gbGroundInfo?.guildsExplore.get(guildId));
  }

  getIsDenseFog(groundId: number, guildId: string) {
    return !this.getExplore(guildId)?.openSlots.get(groundId);
  }

  getGroundUnlockData(groundId: number, guildId: string) {
    return this.game.tesselManager.getEntity(this.getExplore(guildId)?.unlockSlots.get(groundId));
  }

  canUnlock(groundId: number, guildId: string) {
    return canUnlock(this, groundId, guildId);
  }

  isResEmpty(groundId: number) {
    return !this.godView && isUsedUp(this.getMapResConf(groundId), this.getGroundInfo(groundId));
  }

  /** The own hall lies in ruins. */
  get guildHallInvalid() {
    const hall = this.getGuildBase(this.selfGuildId)?.hallSlotId;
    return !!hall && !!this.getGroundInfo(hall)?.isBroken;
  }

  // ---- Work with a deadline, and what moves there

  getProgressShowData(groundId: number, guildId: string): Progress<Work> {
    const { attackPointProtectTime } = this.game.staticConfig.GuildBattleBaseConfig;
    const work = workAt(this, groundId, guildId, attackPointProtectTime);
    return new Progress(work.state, this.getGuildCamp(work.guildId), work, this.game.timerManager.timestamps);
  }

  getProgressShowCellData(groundId: number, guildId: string): Progress<Look> {
    const progress = this.getProgressShowData(groundId, guildId);
    return progress.as(workLook(progress.state, this.getMapResConf(groundId)?.type));
  }

  getAniInfo(groundId: number) {
    return motionOn(
      this.getGroundState(groundId),
      this.getGroundInfo(groundId)?.slotType,
      this.getGroundOwnCamp(groundId),
    );
  }

  // ---- The player

  get selfMember() {
    return this.getGuildMemberData(this.selfGuildId, this.selfId);
  }

  /** What he does on the ground has arrived, or he isn't there. */
  get isSelfKnown() {
    const members = this.getGuild(this.selfGuildId)?.members;
    return !!members && (!members.has(this.selfId) || this.selfMember !== null);
  }

  get isHurt() {
    return this.selfMember?.status === Status.Injured;
  }

  /** The end of his injury, and the fight that he has it from. */
  get hurtInfo() {
    if (!this.isHurt) return null;
    const [time, type] = this.selfMember!.statusValue.split('_').map(Number);
    return { time, type };
  }

  get energy() {
    return this.selfMember?.energy ?? 0;
  }

  /** Ms until he gets another point of energy; 0: now, or he has all. */
  get nextRecoverEnergyInterval() {
    const { GuildBattleBaseConfig: base } = this.game.staticConfig;
    const member = this.selfMember;
    if (!member || member.energy >= base.energyMax) return 0;
    return Math.max(nextEnergyAt(member, base) - this.game.timerManager.timestamps.second, 0);
  }

  /** He has gone to the ground of the present battle. */
  get hasEnterBattle() {
    const status = this.isCurrentGround ? this.selfMember?.status : undefined;
    return status !== undefined && status !== Status.None;
  }

  /** The ground where he is busy; 0: none. */
  get selfGroundId() {
    const member = this.selfMember;
    if (!member) return 0;
    const { slotId, status } = this.getPlayerGroundStatusAddSlotId(member);
    return [Status.Idle, Status.Exit, Status.Injured, Status.None].includes(status) ? 0 : slotId;
  }

  getMyTakePointApplyMap() {
    return this.selfMember?.taskApplyList ?? null;
  }

  // ---- Members: what they do, and where

  setMemberStataDesc() {
    this.memberStataDesc = statusTexts();
  }

  setMemberStataColor() {
    this.memberStataColor = statusColours();
  }

  setMemberLogDesc() {
    this.memberLog = logTexts();
  }

  getMemberStata(status: number) {
    return this.memberStataDesc.get(status) ?? '';
  }

  getMemberStataColor(status: number) {
    return this.memberStataColor.get(status) ?? '#6B5A45';
  }

  getMemberLogDesc(logType: number) {
    return this.memberLog.get(logType) ?? '';
  }

  getGroundPlayer(guildId: string, roleId: string) {
    return this.getGuildMemberData(guildId, roleId);
  }

  getPlayerGroundStatusAddSlotId(member: GDGuildBattleGroundPlayer): MemberPlace {
    return placeOf(this, member, this.selfId);
  }

  getPlayerGroundStrongPointWatch(groundId: number, member: GDGuildBattleGroundPlayer): MemberPlace | null {
    return strongholdElsewhere(this, groundId, member);
  }

  /** What keeps him from acting on this ground; null: nothing. */
  getPlayerGroundDesc(guildId: string, roleId: string, groundId: number): (MemberPlace & { desc: string }) | null {
    const member = this.getGroundPlayer(guildId, roleId);
    if (!member) return null;
    const place = this.getPlayerGroundStrongPointWatch(groundId, member) ?? this.getPlayerGroundStatusAddSlotId(member);
    if (place.slotId === groundId) return null;
    if (place.status === Status.Injured) return { ...place, desc: UIText.UIGuildBattle_tips_injured };
    const slot = this.getGroundInfo(place.slotId);
    const name = this.getMapResConf(place.slotId)?.name;
    if (!slot || name === undefined) return null;
    const isGuarded = this.getMapConf(place.slotId)?.ownSlots.includes(groundId);
    if (place.status === Status.Attack && isGuarded) return null;
    return { ...place, desc: describeWork(place.status, name, this.getGuildName(slot.ownerGuildId)) };
  }

  // ---- Over the whole map

  /** Places to look up. */
  getStrongpointList(): FindRow[] {
    const rows: FindRow[] = [];
    const add = (slotData: FindRow['slotData'], type: Find) => rows.push({ slotData, type, pos: 0 });
    for (const slot of this.slots()) {
      if (this.isSelf(this.getGroundPlayerInfo(slot.slotId))) add(slot, Find.selfPos);
      if (slot.slotType === Type.Hall && this.getIsSelfGuild(slot.ownerGuildId)) add(slot, Find.guild);
      else if (slot.slotType === Type.Stronghold) add(slot, Find.stronghold);
    }
    rows.sort((a, b) => a.type - b.type || a.slotData.slotId - b.slotData.slotId);
    rows.forEach((row, index) => {
      row.pos = index + 1;
    });
    return rows;
  }

  /** Own buildings that the leader can afford to raise. */
  getCanUpgardeArchIds() {
    return this.raisable.value;
  }

  private findRaisable(): number[] {
    const { guildManager } = this.game;
    const isLeader = guildManager.getGuildInfo() && guildManager.getMyPost() === EMGuildPost.Leader;
    if (!isLeader || !this.gbGroundInfo) return [];
    return [...this.slots()]
      .filter((slot) => this.getIsSelfGuild(slot.ownerGuildId) && isBuilding(slot.slotType))
      .filter((slot) => this.archCanUpgarde(slot.slotResId))
      .map(({ slotId }) => slotId);
  }

  archCanUpgarde(resId: number) {
    const { rootModel, staticConfig } = this.game;
    const row = staticConfig.getGuildBattleResConfigById(resId);
    if (!row || !staticConfig.getGuildBattleResConfigById(resId + 1)) return false;
    return row.levelUpCostType.every((id, index) => rootModel.getItemCount(id) >= row.levelUpCostCount[index]);
  }

  /** The journal has news for the player. */
  getJournalRed() {
    const ground = this.gbGroundInfo;
    if (!ground || ground.isFinish) return false;
    return this.getGuild(this.selfGuildId)?.memberLogRedPoint.get(this.selfId) ?? false;
  }

  getAlarmRed() {
    return this.getGuild(this.selfGuildId)?.alarmLogRedPoint.get(this.selfId) ?? false;
  }
}
