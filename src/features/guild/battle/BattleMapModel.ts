import { reactive } from '@vue/reactivity';
import type { Row } from '../../../app/data';
import { ofPlayer } from '../../../app/PlayerScope';
import { host, Scope, TypedEmitter } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import {
  EMGuildBattleCampType,
  type GDGuildBattleGround,
  type GDGuildBattleGroundSlot,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import type { Address } from '../../../net/addresses';
import type { GuildBattleMapEvents } from './GuildBattleMapEvent';
import type { UIGuildBattleMapFindType } from './UIGuildBattleMapFindType';

/** More than the map has columns, with those outside its edges. */
const COLUMNS = 1000;
const START = { line: 1, col: 1, w: 0, h: 0 };

export interface FindRow {
  slotData: GDGuildBattleGroundSlot;
  type: UIGuildBattleMapFindType;
  /** Place in the list, from 1. */
  pos: number;
}

/**
 * The battle map: its grid, what the server tells of each ground, and which part of it is in view. Lines and columns count
 * from 1 in the upper left corner; a ground's id is also that of its slot.
 */
export class BattleMapModel extends TypedEmitter<GuildBattleMapEvents> {
  readonly scope = new Scope(this);
  /** Which ground covers each cell. */
  readonly itemIdxMap = new Map<number, number>();
  /** In cells; null until the map has been entered. */
  mapSize: { width: number; height: number } | null = null;
  /** Grounds in view. */
  readonly activeItemSet = reactive(new Set<number>());
  readonly activeGridSet = reactive(new Set<number>());
  readonly itemUseTimeSet = reactive(new Map<number, { time: number; groundId: number }>());
  private readonly state = {
    myViewCenter: ofPlayer<typeof START | null>(() => null),
    selectGroundId: ofPlayer(() => 0),
    groundInfo: ofPlayer<Address<GDGuildBattleGround> | ''>(() => ''),
    findData: ofPlayer<FindRow | null>(() => null),
    godView: ofPlayer(() => false),
  };
  /** Layouts of the battle's screens that are open. */
  readonly battlePanelShowSet = reactive(new Set<string>());

  constructor(readonly game: GameApplication) {
    super();
  }

  /** Edge of a cell on the map. */
  get mapGridPx() {
    return this.game.staticConfig.GuildBattleBaseConfig.guildBattleMapGridPx;
  }

  /** Edge of a cell on the small map. */
  get smallMapGridPx() {
    return 4;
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

  getGridId(line: number, column: number) {
    // The cells around the map have ids too, which belong to none of it.
    return (line + 1) * COLUMNS + column + 1;
  }

  getRowColByGridId(gridId: number) {
    return { row: Math.floor(gridId / COLUMNS) - 1, column: (gridId % COLUMNS) - 1 };
  }

  async loadMapData() {
    let [width, height] = [0, 0];
    for (const ground of this.getMapList) {
      if (ground.width <= 0 || ground.height <= 0) continue;
      const lastLine = ground.line + ground.height - 1;
      const lastColumn = ground.column + ground.width - 1;
      for (let line = ground.line; line <= lastLine; line++) {
        for (let column = ground.column; column <= lastColumn; column++) {
          this.itemIdxMap.set(this.getGridId(line, column), ground.id);
        }
      }
      height = Math.max(height, lastLine);
      width = Math.max(width, lastColumn);
    }
    this.mapSize = { width, height };
  }

  get getMapList() {
    return this.game.staticConfig.GuildBattleGroundConfigList;
  }

  getMapConf(groundId: number | undefined): Row<'GuildBattleGround'> | null {
    return (groundId && this.game.staticConfig.getGuildBattleGroundConfigById(groundId)) || null;
  }

  /** What the ground is at its present level. */
  getMapResConf(groundId: number | undefined): Row<'GuildBattleRes'> | null {
    const ground = this.getMapConf(groundId);
    const id = ground && (this.getGroundInfo(ground.id)?.slotResId || ground.resId);
    return (id && this.game.staticConfig.getGuildBattleResConfigById(id)) || null;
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
    const size = this.mapSize!;
    const within = (place: number, last: number) => Math.min(Math.max(place, 1), last);
    const line = within(centerRow - Math.floor(height / 2) - 1, size.height);
    const lastLine = within(centerRow + Math.ceil(height / 2) + 1, size.height);
    const col = within(centerColumn - Math.floor(width / 2) - 1, size.width);
    const lastColumn = within(centerColumn + Math.ceil(width / 2) + 1, size.width);
    const gone = new Set(this.activeItemSet);
    const time = host.now();
    for (let row = line; row <= lastLine; row++) {
      for (let column = col; column <= lastColumn; column++) {
        const gridId = this.getGridId(row, column);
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
    this.myViewCenter = { line, col, w: lastColumn - col + 1, h: lastLine - line + 1 };
  }

  /** Where the map opens: at the player, or at his guild's hall. 0: there is no ground. */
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
    for (const { column, height, id, line, width } of this.getMapList) {
      const sides = new Set<number>();
      const add = (row: number, col: number) => sides.add(this.itemIdxMap.get(this.getGridId(row, col)) ?? 0);
      for (let row = line; row < line + height; row++) for (const col of [column - 1, column + width]) add(row, col);
      for (let col = column; col < column + width; col++) for (const row of [line - 1, line + height]) add(row, col);
      sides.delete(0);
      console.log(`${id}: ${[...sides].join('|')}`);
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

  getIsSelfGuild(guildId: string) {
    return guildId === this.selfGuildId;
  }

  isSelf(user: { id: string } | null) {
    return !!user && user.id === this.game.rootModel.player?.id;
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

  /** Who holds the ground or works there. */
  getGroundPlayerInfo(groundId: number) {
    return this.game.tesselManager.getEntity(this.getGroundInfo(groundId)?.playerInfo);
  }

  getGuild(guildId: string) {
    return this.game.tesselManager.getEntity(this.gbGroundInfo?.guilds.get(guildId));
  }

  getGuildBase(guildId: string) {
    return this.game.tesselManager.getEntity(this.gbGroundInfo?.guildsBase.get(guildId));
  }

  getGuildMemberData(guildId: string, playerId: string) {
    return this.game.tesselManager.getEntity(this.getGuild(guildId)?.members.get(playerId));
  }

  getGuildCamp(guildId: string): EMGuildBattleCampType {
    return this.getGuildBase(guildId)?.campId ?? EMGuildBattleCampType.None;
  }

  // ---- The player

  get selfMember() {
    return this.getGuildMemberData(this.selfGuildId, this.game.rootModel.player?.id ?? '');
  }

  get isHurt() {
    return this.selfMember?.status === Status.Injured;
  }

  get energy() {
    return this.selfMember?.energy ?? 0;
  }

  /** He has gone to the ground of the present battle. */
  get hasEnterBattle() {
    const status = this.isCurrentGround ? this.selfMember?.status : undefined;
    return status !== undefined && status !== Status.None;
  }

  /** His guild fights there in the present battle: old grounds stay loaded. */
  get isCurrentGround() {
    const groundId = this.game.gbManager.getGuildBattleActivityInfo()?.groundId;
    return !!groundId && this.gbGroundInfo?.groundId === groundId;
  }

  get isGuildBattleEnd() {
    const { gbManager, timerManager } = this.game;
    const isFinished = this.isCurrentGround && this.gbGroundInfo!.isFinish;
    const end = gbManager.getActiveClsoedAt();
    return isFinished || (end > 0 && timerManager.hasCome(end));
  }

  getMyTakePointApplyMap() {
    return this.selfMember?.taskApplyList ?? null;
  }

  /** Ms until he gets another point of energy; 0: now, or he has all. */
  get nextRecoverEnergyInterval() {
    const { energyMax, energyRecoverInterval } = this.game.staticConfig.GuildBattleBaseConfig;
    const member = this.selfMember;
    if (!member || member.energy >= energyMax) return 0;
    const at = member.energyRecoverLastTime + energyRecoverInterval * 1000;
    return Math.max(at - this.game.timerManager.timestamps.second, 0);
  }

  /** The end of his injury, and the fight that he has it from. */
  get hurtInfo() {
    if (!this.isHurt) return null;
    const [time, type] = this.selfMember!.statusValue.split('_').map(Number);
    return { time, type };
  }
}
