import type { Row } from '../../../app/data';
import {
  type GDGuildBattleGroundSlot,
  type GDGuildBattleUnlockSlot,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import { GBMapBottomPbState as Work } from './GBMapBottomPbState';
import { GBMapGroundState as State } from './GBMapGroundState';

// What each ground is, for the client that shows it and for the local server that lets players act there.
//
// The server calls a ground a slot: its `slotId`, the `index` of requests and the client's `groundId` are one number. A
// `groundId` that is a text names the whole battlefield.

/** The battlefield: the client knows it from the server, the local server has it. */
export interface Field {
  getMapConf(groundId: number): Row<'GuildBattleGround'> | null;
  /** What the ground is at its present level. */
  getMapResConf(groundId: number): Row<'GuildBattleRes'> | null;
  getGroundInfo(groundId: number): GDGuildBattleGroundSlot | null;
  /** Who holds the ground or works there. */
  getGroundPlayerInfo(groundId: number): { id: string } | null;
  getIsDenseFog(groundId: number, guildId: string): boolean;
  getGroundUnlockData(groundId: number, guildId: string): GDGuildBattleUnlockSlot | null;
  isResEmpty(groundId: number): boolean;
  hasCome(time: number): boolean;
}

/** For whom the ground is what it is. */
export interface Viewer {
  id: string;
  guildId: string;
}

export const isBuilding = (type: number) => type >= Type.Hall && type <= Type.Guard;
export const isResource = (type: number) => type >= Type.Tree && type <= Type.Land;

export const isFog = (state: State) => state >= State.fogNormal && state <= State.fogUnlockingByOther;

/** Nothing is left to gather. */
export function isUsedUp(res: Row<'GuildBattleRes'> | null, slot: GDGuildBattleGroundSlot | null) {
  return !res || (isResource(res.type) && !!slot && slot.curStore <= 0);
}

/** It can be explored: a ground beside it is out of the fog. */
export function canUnlock(field: Field, groundId: number, guildId: string) {
  const side = field.getMapConf(groundId)?.sideSlots.find((id) => !field.getIsDenseFog(id, guildId));
  return side !== undefined && field.getMapConf(side) !== null;
}

// ---- Whose it is

function isHeldByMonsters(field: Field, strongholdId: number) {
  if (field.getMapResConf(strongholdId)?.type !== Type.Stronghold) return false;
  return (field.getGroundInfo(strongholdId)?.monsterIds.size ?? 0) > 0;
}

/** Monsters are there, or in the stronghold that guards it. */
export function isUnderMonsters(field: Field, groundId: number) {
  const slot = field.getGroundInfo(groundId);
  if (!slot || !field.getMapResConf(groundId)) return false;
  const { masterSlot } = field.getMapConf(groundId)!;
  return slot.monsterIds.size > 0 || masterSlot.some((id) => isHeldByMonsters(field, id));
}

/** Id of the guild whose colours the ground has, unless monsters are there; empty: nobody's. */
export function holderOf(field: Field, groundId: number) {
  const res = field.getMapResConf(groundId);
  const slot = field.getGroundInfo(groundId);
  if (!res || !slot) return '';
  // Free resources are theirs who gather there.
  const isFree = isResource(res.type) && field.getMapConf(groundId)!.masterSlot.length === 0;
  return isFree ? slot.guildId : slot.ownerGuildId;
}

// ---- The state

export function groundState(field: Field, groundId: number, viewer: Viewer): State {
  const res = field.getMapResConf(groundId);
  if (!res) return State.none;
  if (field.getIsDenseFog(groundId, viewer.guildId)) return fogState(field, groundId, viewer);
  if (res.type === Type.Empty) return State.empty;
  if (res.type === Type.Stronghold) {
    const end = field.getGroundInfo(groundId)?.attackProtectEndAt ?? 0;
    return end > 0 && !field.hasCome(end + 1) ? State.strongholdAtkProtect : strongholdState(field, groundId, viewer);
  }
  return isBuilding(res.type) ? buildingState(field, groundId, viewer) : resourceState(field, groundId, viewer);
}

function fogState(field: Field, groundId: number, viewer: Viewer) {
  if (!canUnlock(field, groundId, viewer.guildId)) return State.fogFar;
  const exploring = field.getGroundUnlockData(groundId, viewer.guildId);
  if (!exploring || exploring.unlockAt <= -1) return State.fogNormal;
  return exploring.playerId === viewer.id ? State.fogUnlockingBySelf : State.fogUnlockingByOther;
}

/** Who holds a stronghold, also while nobody may attack it. */
export function strongholdState(field: Field, groundId: number, viewer: Viewer) {
  const slot = field.getGroundInfo(groundId);
  if (slot && slot.monsterIds.size > 0) return State.strongholdOwnMonster;
  const holder = field.getGroundPlayerInfo(groundId);
  if (!slot || !holder) return State.strongholdEmpty;
  if (holder.id === viewer.id) return State.strongholdOwnSelf;
  return slot.ownerGuildId === viewer.guildId ? State.strongholdOwnGuild : State.strongholdOwnOtherGuild;
}

function buildingState(field: Field, groundId: number, viewer: Viewer) {
  const slot = field.getGroundInfo(groundId);
  if (!slot?.ownerGuildId) return State.otherBuildEmpty;
  const worker = field.getGroundPlayerInfo(groundId);
  const isOwn = slot.ownerGuildId === viewer.guildId;
  const isHis = worker?.id === viewer.id;
  if (worker && slot.guildId !== slot.ownerGuildId) {
    if (isOwn) return State.buildBeBreaking;
    if (isHis) return State.otherBuildBeBreakingBySelf;
    const isMate = slot.guildId === viewer.guildId;
    return isMate ? State.otherBuildBeBreakingByGuild : State.otherBuildBeBreakingByOtherGuild;
  }
  if (worker) {
    if (!isOwn) return State.otherBuildRepairing;
    return isHis ? State.buildRepairingBySelf : State.buildRepairingByGuild;
  }
  if (slot.isBroken) return isOwn ? State.buildBroken : State.otherBuildBroken;
  return isOwn ? State.buildNormal : State.otherBuildNormal;
}

function resourceState(field: Field, groundId: number, viewer: Viewer) {
  if (field.isResEmpty(groundId)) return State.resEmpty;
  const slot = field.getGroundInfo(groundId);
  const worker = field.getGroundPlayerInfo(groundId);
  // Who is at work there goes on when monsters come back to its stronghold.
  if (slot && worker) {
    if (worker.id === viewer.id) return State.resCollectingBySelf;
    return slot.guildId === viewer.guildId ? State.resCollectingByGuildSlef : State.resCollectingByOther;
  }
  if (isUnderMonsters(field, groundId)) return State.resOwnMonter;
  const masters = field.getMapConf(groundId)!.masterSlot;
  const stronghold = masters.find((id) => field.getMapResConf(id)?.type === Type.Stronghold);
  return stronghold ? GUARDED[strongholdState(field, stronghold, viewer)]! : State.resNormal;
}

/** What a resource is by its stronghold. */
const GUARDED: Partial<Record<State, State>> = {
  [State.strongholdOwnMonster]: State.resOwnMonter,
  [State.strongholdEmpty]: State.resOwnNone,
  [State.strongholdOwnSelf]: State.resOwnSelf,
  [State.strongholdOwnGuild]: State.resOwnMyGuild,
  [State.strongholdOwnOtherGuild]: State.resOwnOtherGuild,
};

// ---- Work with a deadline

export interface GroundWork {
  state: Work;
  /** Epoch ms; the whole work takes so many seconds. */
  end: number;
  seconds: number;
  /** Who is at it. */
  guildId: string;
}

/** What a guild sees going on at a ground. */
export function workAt(field: Field, groundId: number, guildId: string, protection: number): GroundWork {
  const nothing = { state: Work.none, end: 0, seconds: 0, guildId: '' };
  const slot = field.getGroundInfo(groundId);
  const res = field.getMapResConf(groundId);
  if (!slot) return nothing;
  if (field.getIsDenseFog(groundId, guildId)) {
    const end = field.getGroundUnlockData(groundId, guildId)?.unlockAt ?? -1;
    return end > -1 ? { state: Work.explore, end, seconds: res?.unlockTime ?? 0, guildId } : nothing;
  }
  if (!res || res.type === Type.Empty || field.isResEmpty(groundId)) return nothing;
  const works = [
    [Work.collect, slot.collectEndAt, res.lootTime],
    [Work.repair, slot.repairEndAt, res.repairTime],
    [Work.beDestory, slot.brokenEndAt, res.brokenTime],
    [Work.attackProtect, slot.attackProtectEndAt, protection],
  ] as const;
  const running = works.find(([, end]) => end > 0 && !field.hasCome(end + 1));
  if (!running) return { ...nothing, guildId: slot.guildId };
  const [state, end, seconds] = running;
  return { state, end, seconds, guildId: slot.guildId };
}
