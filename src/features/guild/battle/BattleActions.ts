import { computed } from '@vue/reactivity';
import { ClientUtil } from '../../../app/ClientUtil';
import {
  EMGuildPost,
  type GDGuildBattlePlayer,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import type { FindRow } from './BattleMapModel';
import { BattleMembers } from './BattleMembers';
import { UIGuildBattleMapFindType as Find } from './UIGuildBattleMapFindType';

/**
 * What the player does on the ground. What comes of it arrives as changes of the ground; each promise rejects without a
 * reason when the server has refused, which the player has read.
 */
export class BattleActions extends BattleMembers {
  get battlePlayerData() {
    const { gbManager, tesselManager } = this.game;
    return tesselManager.getEntity(gbManager.getGuildBattleSelfData?.guildBattlePlayer);
  }

  private readonly ask = ClientUtil.getAnswer;

  /** Acts on a ground. */
  private async act<T>(groundId: number, request: (me: GDGuildBattlePlayer) => Promise<T>) {
    const response = await this.ask(() => request(this.battlePlayerData!));
    this.printGroundLog(groundId, response);
    return response;
  }

  // ---- Coming and going

  /** Finds out where the guild fights. False: nowhere now. */
  async reqGroundInfo() {
    const { gbManager, guildManager } = this.game;
    const guildPlayer = guildManager.getMyGuildPlayer();
    const groundId = gbManager.getGuildBattleActivityInfo()?.groundId;
    if (!guildPlayer || !groundId || !gbManager.battleIng()) return false;
    const { groundInfo } = await this.ask(() => guildPlayer.requestGuildBattleGroundInfo(groundId));
    this.groundInfo = groundInfo;
    return true;
  }

  async reqEnterBattle() {
    const { gbManager, guildManager } = this.game;
    const guildPlayer = guildManager.getMyGuildPlayer();
    const record = gbManager.getGuildBattleActivityInfo();
    if (!guildPlayer || !record) return false;
    await this.ask(() => guildPlayer.requestGuildBattleEnterGround(record.battleStartAt));
    return true;
  }

  async reqExitBattle() {
    const guildPlayer = this.game.guildManager.getMyGuildPlayer();
    if (guildPlayer) await this.ask(() => guildPlayer.requestGuildBattleExitGround());
    return true;
  }

  // ---- Fog and resources

  reqExplore(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleExplore(groundId, this.selfGuildId));
  }

  reqGiveupExplore(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleCancelExplore(groundId, this.selfGuildId));
  }

  reqCollection(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleCollect(groundId, this.selfGuildId));
  }

  reqGiveUpCollection(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleCancelCollect(groundId, this.selfGuildId));
  }

  reqAtkCollectingRes(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleCollectAttack(groundId, this.selfGuildId));
  }

  // ---- Strongholds

  reqAttackPoint(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleAttackPoint(groundId, this.selfGuildId));
  }

  reqLeavePoint(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleLeavePoint(groundId, this.selfGuildId));
  }

  reqLeave(groundId: number) {
    return this.reqLeavePoint(groundId);
  }

  async reqSendTakePoint(groundId: number) {
    await this.ask(() => this.battlePlayerData!.requestGuildBattleSendTakePoint(groundId, this.selfGuildId));
    return true;
  }

  async reqHandleTakePoint(applyId: string, agree: boolean) {
    await this.ask(() => this.battlePlayerData!.requestGuildBattleHandleTakePoint(applyId, agree, this.selfGuildId));
    return true;
  }

  // ---- Buildings

  reqDestroyBuilding(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleAttackBuilding(groundId, this.selfGuildId));
  }

  reqCancelAtkBuilding(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleCancelAttackBuilding(groundId, this.selfGuildId));
  }

  reqdriveOutTheEnemy(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleRescueBuilding(groundId, this.selfGuildId));
  }

  reqRepairBuilding(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleRepair(groundId, this.selfGuildId));
  }

  reqCancelRepairBuilding(groundId: number) {
    return this.act(groundId, (me) => me.requestGuildBattleCancelRepair(groundId, this.selfGuildId));
  }

  reqUpgradeArchit(groundId: number) {
    return this.act(groundId, (me) => me.requestGBGroundUpgrade(groundId, this.selfGuildId));
  }

  // ---- Others

  async reqSendPos(groundId: number) {
    await this.ask(() => this.battlePlayerData!.requestGuildBattleSendSlotMsg(groundId, this.selfGuildId));
    return true;
  }

  async reqEnergyRecover() {
    if (!this.gbGroundInfo) return undefined;
    await this.ask(() => this.battlePlayerData!.requestGuildBattleEnergyRecover(this.selfGuildId));
    return true;
  }

  clearMemberLogRedPoint() {
    return this.ask(() => this.battlePlayerData!.requestGuildBattleCloseRedPointMemberLog(this.selfGuildId));
  }

  clearAlarmLogRedPoint() {
    return this.ask(() => this.battlePlayerData!.requestGuildBattleCloseRedPointAlarmLog(this.selfGuildId));
  }

  /** What the ground adds to the attributes of his guild. */
  reqGetBattleEffects() {
    return this.ask(() => this.game.gbManager.getGuildBattleSelfData!.requestGuildBattleEffects());
  }

  /** What the battle has brought; null when the player has read why there is nothing. */
  async requestAward() {
    const { gbManager, rootModel } = this.game;
    const record = gbManager.getGuildBattleActivityInfo();
    if (!record) return null;
    return this.ask(() => rootModel.player!.requestGBSettlementRewards(record.groundId)).catch(() => null);
  }

  /** Ends what the player does at the moment. */
  async sendCancelOperation() {
    const member = this.selfMember;
    if (member) await this.cancel(this.getPlayerGroundStatusAddSlotId(member));
  }

  /** Ends this work. False: it can't be ended. */
  async cancel({ slotId, status }: { status: Status; slotId: number }) {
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

  /** Worked out once a change, for all who ask: each of them would go over the whole map. */
  private readonly raisable = computed(() => this.findRaisable());

  /** Own buildings that the leader can afford to raise. */
  getCanUpgardeArchIds() {
    return this.raisable.value;
  }

  private findRaisable(): number[] {
    const { guildManager } = this.game;
    if (!guildManager.getGuildInfo() || !this.gbGroundInfo || guildManager.getMyPost() !== EMGuildPost.Leader)
      return [];
    return [...this.slots()]
      .filter((slot) => this.getIsSelfGuild(slot.ownerGuildId) && this.typeIsBuilding(slot.slotType))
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
    return this.getGuild(this.selfGuildId)?.memberLogRedPoint.get(this.game.rootModel.player?.id ?? '') ?? false;
  }

  getAlarmRed() {
    return this.getGuild(this.selfGuildId)?.alarmLogRedPoint.get(this.game.rootModel.player?.id ?? '') ?? false;
  }
}
