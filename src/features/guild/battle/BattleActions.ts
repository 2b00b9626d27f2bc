/*
 * Sends what the player asks for in a guild battle and answers some questions that need the whole
 * map. Requests about a ground go through `act` or `askAt` down to `ask`, which logs them and
 * hands them to `sendStep`; the others call `ask` directly. Facts about grounds, fog and members
 * come from the base classes. Cancelling goes the other way round: it starts from the player's
 * status and picks the request that ends it.
 */
import { computed } from '@vue/reactivity';
import {
  EMGuildPost,
  type GDGuildBattlePlayer,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import { sendStep } from '../../../ui/helpers/send';
import type { FindRow } from './BattleMapModel';
import { BattleMembers } from './BattleMembers';
import { UIGuildBattleMapFindType as Find } from './UIGuildBattleMapFindType';

/** Requests about one ground. */
type Deed = {
  /**
   * Names whose type doesn't fit the signature become `never` and drop out of the union. `act` and
   * `askAt` therefore refuse, at compile time, a request that wants other arguments, such as the
   * one with `applyId`.
   */
  [K in keyof GDGuildBattlePlayer]: GDGuildBattlePlayer[K] extends (groundId: number, guildId: string) => Promise<any>
    ? K
    : never;
}[keyof GDGuildBattlePlayer];
/**
 * What the promise of that request resolves to, so that each method below keeps the exact type of
 * its answer.
 */
type Answer<D extends Deed> = Awaited<ReturnType<GDGuildBattlePlayer[D]>>;

/**
 * What the player does on the ground. What comes of it arrives as changes of the ground; each promise rejects without a
 * reason when the server has refused, which the player has read.
 */
export class BattleActions extends BattleMembers {
  /**
   * Looked up anew at each read instead of being kept. The requests below rely on it with `!`, so
   * the player's battle data has to be there before they are called.
   */
  get battlePlayerData() {
    const { gbManager, tesselManager } = this.game;
    return tesselManager.getEntity(gbManager.getGuildBattleSelfData?.guildBattlePlayer);
  }

  /** Testers follow on the console what is asked. */
  private ask<T>(name: string, request: () => Promise<T>): Promise<T> {
    // The request comes as a function, so that nothing is logged or sent before `sendStep` runs
    // it.
    return sendStep(() => {
      console.log(`[guild battle] ${name}`);
      return request();
    });
  }

  /**
   * Adds the own guild's id, which these requests take as their second argument. The console shows
   * the name with the ground, such as `requestGuildBattleCollect 12`.
   */
  private askAt<D extends Deed>(deed: D, groundId: number): Promise<Answer<D>> {
    return this.ask(`${deed} ${groundId}`, () => {
      const me = this.battlePlayerData!;
      // The compiler can't tell that a property picked by the generic `D` has this signature,
      // hence the cast.
      const request = me[deed] as (groundId: number, guildId: string) => Promise<Answer<D>>;
      // Taken off its object, the method would lose `this`; `call` gives it back.
      return request.call(me, groundId, this.selfGuildId);
    });
  }

  /** Acts on a ground. */
  private async act<D extends Deed>(deed: D, groundId: number): Promise<Answer<D>> {
    // A rejection leaves here at once, so the log of the ground is printed only for requests that
    // went through.
    const response = await this.askAt(deed, groundId);
    this.printGroundLog(groundId, response);
    return response;
  }

  /** Acts on a ground in the fog. */
  private async actInFog<D extends Deed>(deed: D, groundId: number): Promise<Answer<D>> {
    const response = await this.act(deed, groundId);
    console.log(this.getGroundUnlockData(groundId, this.selfGuildId));
    return response;
  }

  // ---- Coming and going

  /** Finds out where the guild fights. False: nowhere now. */
  async reqGroundInfo() {
    const { gbManager, guildManager } = this.game;
    const guildPlayer = guildManager.getMyGuildPlayer();
    const groundId = gbManager.getGuildBattleActivityInfo()?.groundId;
    // A ground id of 0 counts as none. All three conditions are checked before anything is sent.
    if (!guildPlayer || !groundId || !gbManager.battleIng()) return false;
    const { groundInfo } = await this.ask('reqGroundInfo', () => guildPlayer.requestGuildBattleGroundInfo(groundId));
    // Apart from the cached list of raisable buildings, this is the one piece of state that this
    // class sets.
    this.groundInfo = groundInfo;
    return true;
  }

  async reqEnterBattle() {
    const { gbManager, guildManager } = this.game;
    const guildPlayer = guildManager.getMyGuildPlayer();
    const record = gbManager.getGuildBattleActivityInfo();
    if (!guildPlayer || !record) return false;
    // The battle is named by its start time here, not by its ground.
    await this.ask('reqEnterBattle', () => guildPlayer.requestGuildBattleEnterGround(record.battleStartAt));
    return true;
  }

  /**
   * True also without a guild player, as there is nothing to leave then.
   */
  async reqExitBattle() {
    const guildPlayer = this.game.guildManager.getMyGuildPlayer();
    if (guildPlayer) await this.ask('reqExitBattle', () => guildPlayer.requestGuildBattleExitGround());
    return true;
  }

  // ---- Fog and resources

  reqExplore(groundId: number) {
    return this.actInFog('requestGuildBattleExplore', groundId);
  }

  reqGiveupExplore(groundId: number) {
    return this.actInFog('requestGuildBattleCancelExplore', groundId);
  }

  reqCollection(groundId: number) {
    return this.act('requestGuildBattleCollect', groundId);
  }

  reqGiveUpCollection(groundId: number) {
    return this.act('requestGuildBattleCancelCollect', groundId);
  }

  reqAtkCollectingRes(groundId: number) {
    return this.act('requestGuildBattleCollectAttack', groundId);
  }

  // ---- Strongholds

  reqAttackPoint(groundId: number) {
    return this.act('requestGuildBattleAttackPoint', groundId);
  }

  reqLeavePoint(groundId: number) {
    return this.act('requestGuildBattleLeavePoint', groundId);
  }

  /**
   * A second name for the same request.
   */
  reqLeave(groundId: number) {
    return this.reqLeavePoint(groundId);
  }

  /**
   * Goes past `act`, so no ground log is printed. The answer itself is dropped; true means that
   * the request went through.
   */
  async reqSendTakePoint(groundId: number) {
    await this.askAt('requestGuildBattleSendTakePoint', groundId);
    return true;
  }

  /**
   * Names an application instead of a ground, so it can't go through `askAt`.
   */
  async reqHandleTakePoint(applyId: string, agree: boolean) {
    await this.ask('reqHandleTakePoint', () =>
      this.battlePlayerData!.requestGuildBattleHandleTakePoint(applyId, agree, this.selfGuildId),
    );
    return true;
  }

  // ---- Buildings

  reqDestroyBuilding(groundId: number) {
    return this.act('requestGuildBattleAttackBuilding', groundId);
  }

  reqCancelAtkBuilding(groundId: number) {
    return this.act('requestGuildBattleCancelAttackBuilding', groundId);
  }

  reqdriveOutTheEnemy(groundId: number) {
    return this.act('requestGuildBattleRescueBuilding', groundId);
  }

  reqRepairBuilding(groundId: number) {
    return this.act('requestGuildBattleRepair', groundId);
  }

  reqCancelRepairBuilding(groundId: number) {
    return this.act('requestGuildBattleCancelRepair', groundId);
  }

  reqUpgradeArchit(groundId: number) {
    return this.act('requestGBGroundUpgrade', groundId);
  }

  // ---- Others

  async reqSendPos(groundId: number) {
    await this.askAt('requestGuildBattleSendSlotMsg', groundId);
    return true;
  }

  async reqEnergyRecover() {
    // Without a ground nothing is sent, and the caller gets undefined instead of true.
    if (!this.gbGroundInfo) return undefined;
    await this.ask('reqEnergyRecover', () => this.battlePlayerData!.requestGuildBattleEnergyRecover(this.selfGuildId));
    console.log('energy', this.energy, this.nextRecoverEnergyInterval, this.selfMember?.energyRecoverLastTime);
    return true;
  }

  clearMemberLogRedPoint() {
    return this.ask('clearMemberLogRedPoint', () =>
      this.battlePlayerData!.requestGuildBattleCloseRedPointMemberLog(this.selfGuildId),
    );
  }

  clearAlarmLogRedPoint() {
    return this.ask('clearAlarmLogRedPoint', () =>
      this.battlePlayerData!.requestGuildBattleCloseRedPointAlarmLog(this.selfGuildId),
    );
  }

  /** What the ground adds to the attributes of his guild. */
  reqGetBattleEffects() {
    return this.ask('reqGetBattleEffects', () =>
      this.game.gbManager.getGuildBattleSelfData!.requestGuildBattleEffects(),
    );
  }

  /** What the battle has brought; null when the player has read why there is nothing. */
  async requestAward() {
    const { gbManager, rootModel } = this.game;
    const record = gbManager.getGuildBattleActivityInfo();
    if (!record) return null;
    // A rejected request turns into null as well, so callers have one case to check and nothing to
    // catch.
    return this.ask('requestAward', () => rootModel.player!.requestGBSettlementRewards(record.groundId)).catch(
      () => null,
    );
  }

  /** Ends what the player does at the moment. */
  async sendCancelOperation() {
    // Without a member entry there is no work to end, and the promise resolves all the same.
    const member = this.selfMember;
    if (member) await this.cancel(this.getPlayerGroundStatusAddSlotId(member));
  }

  /** Gives up this battle for good. False: the server refuses, and the player has read why. */
  async surrender() {
    // The order matters: the work at hand is ended first, and only then does the player leave. A
    // refusal at either step skips the rest and gives false; an error that carries a value goes on
    // to the caller.
    try {
      await this.sendCancelOperation();
      // The `await` is needed: a promise returned as it is would reject outside this `try`, and
      // the `catch` would miss it.
      return await this.reqExitBattle();
    } catch (error) {
      // Refused requests come without one.
      if (error) throw error;
      return false;
    }
  }

  /** Ends this work. False: it can't be ended. */
  async cancel({ slotId, status }: { status: Status; slotId: number }) {
    // The methods are stored without their object, which is why they are started with `call(this,
    // …)`. With status `Collect` and slot 12, `reqGiveUpCollection(12)` is sent and the result is
    // true. A status without an entry sends nothing and gives false.
    const cancels: Partial<Record<Status, (groundId: number) => Promise<unknown>>> = {
      [Status.Attack]: this.reqLeavePoint,
      [Status.Broken]: this.reqCancelAtkBuilding,
      [Status.Collect]: this.reqGiveUpCollection,
      [Status.Explore]: this.reqGiveupExplore,
      [Status.Repair]: this.reqCancelRepairBuilding,
    };
    await cancels[status]?.call(this, slotId);
    return status in cancels;
  }

  // ---- Over the whole map

  /** Places to look up. */
  getStrongpointList(): FindRow[] {
    const rows: FindRow[] = [];
    const add = (slotData: FindRow['slotData'], type: Find) => rows.push({ slotData, type, pos: 0 });
    // One slot can give two rows: the own hall, with the player in it, appears as his position and
    // as the guild's hall. The hall of another guild gives none by its kind.
    for (const slot of this.slots()) {
      if (this.isSelf(this.getGroundPlayerInfo(slot.slotId))) add(slot, Find.selfPos);
      if (slot.slotType === Type.Hall && this.getIsSelfGuild(slot.ownerGuildId)) add(slot, Find.guild);
      else if (slot.slotType === Type.Stronghold) add(slot, Find.stronghold);
    }
    // Groups follow the numeric order of the find types, and slot ids rise within a group. Places
    // can be counted only after this, from 1, which is why rows start with `pos` 0.
    rows.sort((a, b) => a.type - b.type || a.slotData.slotId - b.slotData.slotId);
    rows.forEach((row, index) => {
      row.pos = index + 1;
    });
    return rows;
  }

  /** Worked out once a change, for all who ask: each of them would go over the whole map. */
  private readonly raisable = computed(() => this.findRaisable());

  /** Own buildings that the leader can afford to raise. */
  getCanUpgardeArchIds() {
    // Between changes all callers get the same array, so it mustn't be sorted or altered in place.
    return this.raisable.value;
  }

  private findRaisable(): number[] {
    const { guildManager } = this.game;
    if (!guildManager.getGuildInfo() || !this.gbGroundInfo || guildManager.getMyPost() !== EMGuildPost.Leader)
      return [];
    // Owner and kind are checked first, so that costs are looked up only for buildings of the own
    // guild.
    return [...this.slots()]
      .filter((slot) => this.getIsSelfGuild(slot.ownerGuildId) && this.typeIsBuilding(slot.slotType))
      .filter((slot) => this.archCanUpgarde(slot.slotResId))
      .map(({ slotId }) => slotId);
  }

  archCanUpgarde(resId: number) {
    const { rootModel, staticConfig } = this.game;
    const row = staticConfig.getGuildBattleResConfigById(resId);
    // The next level is the row with the following id; without one the building is at its highest
    // level.
    if (!row || !staticConfig.getGuildBattleResConfigById(resId + 1)) return false;
    // Both lists belong together by index: types [5, 9] with counts [100, 2] ask for 100 of item 5
    // and 2 of item 9. With empty lists the answer is true.
    return row.levelUpCostType.every((id, index) => rootModel.getItemCount(id) >= row.levelUpCostCount[index]);
  }

  /** The journal has news for the player. */
  getJournalRed() {
    const ground = this.gbGroundInfo;
    // A finished battle shows no news, whatever the guild's entry says.
    if (!ground || ground.isFinish) return false;
    return this.getGuild(this.selfGuildId)?.memberLogRedPoint.get(this.game.rootModel.player?.id ?? '') ?? false;
  }

  /**
   * Unlike the journal, this doesn't ask whether the battle is finished.
   */
  getAlarmRed() {
    return this.getGuild(this.selfGuildId)?.alarmLogRedPoint.get(this.game.rootModel.player?.id ?? '') ?? false;
  }
}
