/*
 * Works out what a ground is for the player from the map's configuration, the slots of the running
 * battle and the clock. `getGroundState` looks at the fog first, then at the kind of ground, and
 * each kind has its own chain of checks in which the first match wins. `getAniInfo` turns that
 * state into a motion. Deadlines take a separate way: `progressOf` finds the running work, and two
 * public methods give it out with different names for the state.
 */
import { type ComputedRef, computed } from '@vue/reactivity';
import {
  EMGuildBattleCampType as Camp,
  type GDGuildBattleGroundSlot,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import { BattleMapModel } from './BattleMapModel';
import { GBMapBottomPbState as Work } from './GBMapBottomPbState';
import { GBMapCellPbState as Look } from './GBMapCellPbState';
import { GBMapGroundState as State } from './GBMapGroundState';

/** Work with a deadline. Times in ms. */
export interface Progress<S> {
  /**
   * The enum that names the work: the same figures are given out with `Work` or with `Look`.
   */
  state: S;
  /**
   * What is left until the end, not the moment of the end; 0 when nothing runs.
   */
  lastTime: number;
  /** Whose colour it has. */
  camp: Camp;
  /**
   * The full length of the work, from the configured seconds times 1000.
   */
  totalTime: number;
}

/** What moves on a ground. */
export interface GroundAnimation {
  stata: Look;
  /** The first one plays. */
  aniStrs: string[];
  /**
   * False for the flag on a stronghold, true for the other motions.
   */
  loop: boolean;
}

/**
 * A kind without an entry has no look while it is being collected: progress falls back to
 * `Look.none`, and `getAniInfo` gives null.
 */
const COLLECTING: Partial<Record<Type, Look>> = {
  [Type.Land]: Look.collectReap,
  [Type.Tree]: Look.collectLumb,
  [Type.Ore]: Look.collectMinming,
  [Type.River]: Look.collectFish,
};

/**
 * Needs the same keys as `COLLECTING`, because `getAniInfo` reads it with `!` once a look was
 * found there.
 */
const COLLECTING_MOTIONS: Partial<Record<Type, string[]>> = {
  [Type.Land]: ['stand'],
  [Type.Tree]: ['come'],
  [Type.Ore]: ['come'],
  [Type.River]: ['stand', 'over', 'stand'],
};

/** What each ground is for the player: whose, in the fog, at work, used up. Each answer is worked out once a change. */
export class BattleGroundRules extends BattleMapModel {
  /**
   * Filled when a ground is first asked about; the entries stay.
   */
  private readonly states = new Map<number, ComputedRef<State>>();

  // ---- Whose it is

  getGroundOwnGuildId(groundId: number) {
    return (this.getMapResConf(groundId) && this.getGroundInfo(groundId)?.ownerGuildId) || '';
  }

  /**
   * The order decides: monsters on the ground come first, then monsters in a stronghold that
   * guards it, and only then a guild.
   */
  getGroundOwnCamp(groundId: number): Camp {
    const res = this.getMapResConf(groundId);
    const slot = this.getGroundInfo(groundId);
    if (!res || !slot) return Camp.None;
    if (slot.monsterIds.size > 0) return Camp.Monster;
    const { masterSlot } = this.getMapConf(groundId)!;
    if (masterSlot.some((id) => this.isHeldByMonsters(id))) return Camp.Monster;
    // A resource that no stronghold guards takes the colour of the guild in `guildId`; every other
    // ground takes that of its owner.
    const isFree = this.typeIsRes(res.type) && masterSlot.length === 0;
    return this.getGuildCamp(isFree ? slot.guildId : slot.ownerGuildId);
  }

  /**
   * Guards of another kind don't count, nor does a stronghold whose slot isn't known.
   */
  private isHeldByMonsters(strongholdId: number) {
    if (this.getMapResConf(strongholdId)?.type !== Type.Stronghold) return false;
    return (this.getGroundInfo(strongholdId)?.monsterIds.size ?? 0) > 0;
  }

  /** It is a stronghold, or one guards it. */
  getGroundIsBindingStrongpoint(groundId: number) {
    const ground = this.getMapConf(groundId);
    if (!ground) return false;
    const res = this.game.staticConfig.getGuildBattleResConfigById(ground.resId);
    return res?.type === Type.Stronghold || ground.masterSlot.length > 0;
  }

  // ---- Fog

  private getExplore(guildId: string) {
    return this.game.tesselManager.getEntity(this.gbGroundInfo?.guildsExplore.get(guildId));
  }

  /**
   * Anything unknown counts as fog: a guild without exploration data sees no ground at all.
   */
  getIsDenseFog(groundId: number, guildId: string) {
    return !this.getExplore(guildId)?.openSlots.get(groundId);
  }

  getGroundUnlockData(groundId: number, guildId: string) {
    return this.game.tesselManager.getEntity(this.getExplore(guildId)?.unlockSlots.get(groundId));
  }

  /** It can be explored: a ground beside it is out of the fog. */
  canUnlock(groundId: number, guildId: string) {
    // One open neighbour is enough, and the search ends at the first.
    const side = this.getMapConf(groundId)?.sideSlots.find((id) => !this.getIsDenseFog(id, guildId));
    return this.getMapConf(side) !== null;
  }

  // ---- Kinds

  typeIsBuilding(type: number) {
    // Relies on the order of the enum: whatever is numbered from `Hall` to `Guard` is a building.
    // `typeIsRes` does the same from `Tree` to `Land`, so a new kind has to be numbered inside its
    // range.
    return type >= Type.Hall && type <= Type.Guard;
  }

  typeIsRes(type: number) {
    return type >= Type.Tree && type <= Type.Land;
  }

  /**
   * A ground that the map doesn't know counts as empty, but a known one without a slot doesn't. In
   * god view nothing is empty.
   */
  isResEmpty(groundId: number) {
    if (this.godView) return false;
    const res = this.getMapResConf(groundId);
    if (!res) return true;
    const slot = this.getGroundInfo(groundId);
    return this.typeIsRes(res.type) && !!slot && slot.curStore <= 0;
  }

  /** The own hall lies in ruins. */
  get guildHallInvalid() {
    // As long as the base or its hall isn't known, the hall counts as standing.
    const hall = this.getGuildBase(this.selfGuildId)?.hallSlotId;
    return !!hall && !!this.getGroundInfo(hall)?.isBroken;
  }

  // ---- The state

  getGridState(gridId: number) {
    return this.getGroundState(this.itemIdxMap.get(gridId));
  }

  getGroundState(groundId: number | undefined): State {
    // Covers a cell without a ground as well as the id 0.
    if (!groundId) return State.none;
    let state = this.states.get(groundId);
    // The computed keeps its value until something reactive that it read has changed, so repeated
    // questions cost no new checks.
    if (!state) this.states.set(groundId, (state = computed(() => this.stateOf(groundId))));
    return state.value;
  }

  private stateOf(groundId: number): State {
    const res = this.getMapResConf(groundId);
    if (!res) return State.none;
    // Fog goes before the kind of ground, so even an empty ground or a building shows only a fog
    // state.
    if (this.getIsDenseFog(groundId, this.selfGuildId)) return this.fogState(groundId);
    const slot = this.getGroundInfo(groundId);
    if (res.type === Type.Empty) return State.empty;
    if (res.type === Type.Stronghold) return this.strongholdState(slot);
    return this.typeIsBuilding(res.type) ? this.buildingState(slot) : this.resourceState(groundId, slot);
  }

  private fogState(groundId: number) {
    if (!this.canUnlock(groundId, this.selfGuildId)) return State.fogFar;
    const exploring = this.getGroundUnlockData(groundId, this.selfGuildId);
    // An `unlockAt` of -1 or less means that nobody is exploring, though the entry exists.
    if (!exploring || exploring.unlockAt <= -1) return State.fogNormal;
    return this.isSelf({ id: exploring.playerId }) ? State.fogUnlockingBySelf : State.fogUnlockingByOther;
  }

  private workerOf(slot: GDGuildBattleGroundSlot) {
    return this.game.tesselManager.getEntity(slot.playerInfo);
  }

  private strongholdState(slot: GDGuildBattleGroundSlot | null) {
    if (!slot) return State.strongholdEmpty;
    // A value of 0 or less means no protection. The `+ 1` is the same as in `progressOf`, so that
    // state and progress agree on when it ends. Protection hides who holds the stronghold.
    if (slot.attackProtectEndAt > 0 && !this.game.timerManager.hasCome(slot.attackProtectEndAt + 1)) {
      return State.strongholdAtkProtect;
    }
    if (slot.monsterIds.size > 0) return State.strongholdOwnMonster;
    const holder = this.workerOf(slot);
    // The player inside decides, not the owner: an owned stronghold without a player counts as
    // empty.
    if (!holder) return State.strongholdEmpty;
    if (this.isSelf(holder)) return State.strongholdOwnSelf;
    return this.getIsSelfGuild(slot.ownerGuildId) ? State.strongholdOwnGuild : State.strongholdOwnOtherGuild;
  }

  private buildingState(slot: GDGuildBattleGroundSlot | null) {
    if (!slot?.ownerGuildId) return State.otherBuildEmpty;
    const worker = this.workerOf(slot);
    const isOwn = this.getIsSelfGuild(slot.ownerGuildId);
    // `guildId` is set against the owner to tell an attack from a repair. If A owns the building
    // and B's player is at work, A sees `buildBeBreaking`, the player himself
    // `otherBuildBeBreakingBySelf`, the rest of B `otherBuildBeBreakingByGuild`, and a third guild
    // `otherBuildBeBreakingByOtherGuild`.
    if (worker && slot.guildId !== slot.ownerGuildId) {
      if (isOwn) return State.buildBeBreaking;
      if (this.isSelf(worker)) return State.otherBuildBeBreakingBySelf;
      return this.getIsSelfGuild(slot.guildId)
        ? State.otherBuildBeBreakingByGuild
        : State.otherBuildBeBreakingByOtherGuild;
    }
    // From here on a worker can only belong to the owner's guild. At a broken building he is
    // repairing; at a whole one he makes no difference.
    if (!slot.isBroken) return isOwn ? State.buildNormal : State.otherBuildNormal;
    if (!worker) return isOwn ? State.buildBroken : State.otherBuildBroken;
    if (!isOwn) return State.otherBuildRepairing;
    return this.isSelf(worker) ? State.buildRepairingBySelf : State.buildRepairingByGuild;
  }

  private resourceState(groundId: number, slot: GDGuildBattleGroundSlot | null) {
    // An exhausted resource is empty even if monsters or a stronghold hold it. After that monsters
    // count before a worker, and a worker before the guarding stronghold.
    if (this.isResEmpty(groundId)) return State.resEmpty;
    const masters = this.getMapConf(groundId)!.masterSlot;
    if ((slot?.monsterIds.size ?? 0) > 0 || masters.some((id) => this.isHeldByMonsters(id))) return State.resOwnMonter;
    const worker = slot && this.workerOf(slot);
    if (worker) {
      if (this.isSelf(worker)) return State.resCollectingBySelf;
      return this.getIsSelfGuild(slot.guildId) ? State.resCollectingByGuildSlef : State.resCollectingByOther;
    }
    // If several strongholds guard the ground, the first in the list decides.
    const stronghold = masters.find((id) => this.getMapResConf(id)?.type === Type.Stronghold);
    if (!stronghold) return State.resNormal;
    const holder = this.getGroundPlayerInfo(stronghold);
    // The player in the stronghold counts, so without one the ground is held by nobody, even if
    // the stronghold has an owner.
    if (!holder) return State.resOwnNone;
    if (this.isSelf(holder)) return State.resOwnSelf;
    return this.getIsSelfGuild(this.getGroundOwnGuildId(stronghold)) ? State.resOwnMyGuild : State.resOwnOtherGuild;
  }

  // ---- Work with a deadline

  getProgressShowData(groundId: number, guildId: string): Progress<Work> {
    return this.progressOf(groundId, guildId);
  }

  getProgressShowCellData(groundId: number, guildId: string): Progress<Look> {
    // Only the name of the work is exchanged; times and camp are passed on as they are.
    const { state, ...progress } = this.progressOf(groundId, guildId);
    const looks: Record<Work, Look> = {
      [Work.none]: Look.none,
      [Work.explore]: Look.explore,
      [Work.collect]: COLLECTING[(this.getMapResConf(groundId)?.type ?? 0) as Type] ?? Look.none,
      [Work.beDestory]: Look.beDestory,
      [Work.repair]: Look.repair,
      [Work.attackProtect]: Look.attackProtect,
    };
    return { state: looks[state], ...progress };
  }

  private progressOf(groundId: number, guildId: string): Progress<Work> {
    const nothing = { state: Work.none, lastTime: 0, camp: Camp.None, totalTime: 0 };
    const slot = this.getGroundInfo(groundId);
    if (!slot) return nothing;
    const res = this.getMapResConf(groundId);
    const { timerManager, staticConfig } = this.game;
    // Asks for the fog of the given guild, while the state of a ground always goes by the player's
    // own.
    if (this.getIsDenseFog(groundId, guildId)) {
      // A missing entry is treated like -1, as no exploration.
      const end = this.getGroundUnlockData(groundId, guildId)?.unlockAt ?? -1;
      if (end <= -1) return nothing;
      return {
        state: Work.explore,
        lastTime: end - timerManager.timestamps.second,
        camp: this.getGuildCamp(guildId),
        totalTime: (res?.unlockTime ?? 0) * 1000,
      };
    }
    if (!res || res.type === Type.Empty || this.isResEmpty(groundId)) return nothing;
    const camp = this.getGuildCamp(slot.guildId);
    // Each entry holds the kind of work, its end and its full length in seconds. The order is the
    // precedence: if collecting and protection both run, collecting is shown.
    const works = [
      [Work.collect, slot.collectEndAt, res.lootTime],
      [Work.repair, slot.repairEndAt, res.repairTime],
      [Work.beDestory, slot.brokenEndAt, res.brokenTime],
      [Work.attackProtect, slot.attackProtectEndAt, staticConfig.GuildBattleBaseConfig.attackPointProtectTime],
    ] as const;
    // Only work that runs reads the clock: there are hundreds of grounds.
    const running = works.find(([, end]) => end > 0 && !timerManager.hasCome(end + 1));
    // Without running work the camp is still given, so the ground can keep its colour.
    if (!running) return { ...nothing, camp };
    const [state, end, seconds] = running;
    // A `lootTime` of 60 becomes a `totalTime` of 60000.
    return { state, lastTime: end - timerManager.timestamps.second, camp, totalTime: seconds * 1000 };
  }

  // ---- What moves there

  getAniInfo(groundId: number): GroundAnimation | null {
    const play = (stata: Look, ...aniStrs: string[]) => ({ stata, aniStrs, loop: true });
    switch (this.getGroundState(groundId)) {
      case State.fogUnlockingBySelf:
      case State.fogUnlockingByOther:
        return play(Look.explore, 'stand');
      case State.resCollectingBySelf:
      case State.resCollectingByGuildSlef:
      case State.resCollectingByOther: {
        const type = this.getGroundInfo(groundId)?.slotType;
        // A missing type, or one without an entry in `COLLECTING`, ends in null below.
        const look = type && COLLECTING[type];
        return look ? play(look, ...COLLECTING_MOTIONS[type]!) : null;
      }
      case State.buildBroken:
      case State.otherBuildBroken:
        return play(Look.damaged, 'break_stand');
      case State.buildBeBreaking:
      case State.otherBuildBeBreakingBySelf:
      case State.otherBuildBeBreakingByGuild:
      case State.otherBuildBeBreakingByOtherGuild:
        return play(Look.beDestory, 'break');
      case State.buildRepairingBySelf:
      case State.buildRepairingByGuild:
      case State.otherBuildRepairing:
        return play(Look.repair, 'repairing');
      case State.strongholdAtkProtect:
        return play(Look.attackProtect, 'stand');
      case State.strongholdOwnSelf:
      case State.strongholdOwnGuild:
      case State.strongholdOwnOtherGuild: {
        const camp = this.getGroundOwnCamp(groundId);
        // Only the camps of guilds have a flag, and its motion carries the number of the camp: 2
        // gives `come2`. It plays once. For monsters or no camp nothing moves.
        const isGuild = camp >= Camp.One && camp <= Camp.Four;
        return isGuild ? { stata: Look.battleFlag, aniStrs: [`come${camp}`], loop: false } : null;
      }
      default:
        return null;
    }
  }
}
