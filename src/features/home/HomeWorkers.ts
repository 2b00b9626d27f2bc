import { computed } from '@vue/reactivity';
import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';
import type {
  GDHomeLowMoral,
  GDHomeResource,
  GDHomeWorker,
  GDHomeWorkerGroup,
  GDPlayer,
  GDPlayerHome,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { lowMoraleFactor } from './rope';

/** A worker who can pull at a field, or does already. */
export interface Candidate {
  isBusy: boolean;
  data: GDHomeWorker;
}

/** Knows who pulls where, and whom the player can still send. */
export abstract class HomeWorkers {
  // ---- What the player chooses for the field that he looks at
  readonly GDHomeResource = ofPlayer<GDHomeResource | null>(() => null);
  /** His own workers, those on the field included. */
  readonly selectCurCount = ofPlayer(() => 0);
  /** Workers to hire now. */
  readonly selectCurCount_LINSHI = ofPlayer(() => 0);
  /** Own workers who can be on it. */
  readonly selectMaxCount = computed(() => this.withField((field) => this.getCanUsedHomeWorker(field).length));
  /** Hired workers of his who are on it already. */
  readonly zhenShangLinShiCount = computed(() => this.withField((field) => this.getCasualCount(field)));
  /** Workers that the field has room for on each side. */
  readonly maxLimit = computed(() => this.withField((field) => this.getRow(field)?.workerLimitMax ?? 0));

  /** After a lost connection the address of his home may come later than he does: until then it is the one that he had. */
  private readonly own = computed<{ player: GDPlayer | null; home: GDPlayerHome | null }>((before) => {
    const { rootModel, tesselManager } = this.game;
    const { player } = rootModel;
    const known = before?.player === player ? before.home : null;
    return { player, home: tesselManager.getEntity(player?.home) ?? known };
  });

  constructor(protected readonly game: GameApplication) {}

  /** Null until it has arrived. */
  getPlayerHome(): GDPlayerHome | null {
    return this.own.value.home;
  }

  getSelectAllCount() {
    return this.selectCurCount.value + this.selectCurCount_LINSHI.value;
  }

  /** The field has a place for another worker beside those whom he has chosen. */
  hasRoomForOneMore(): boolean {
    return this.getSelectAllCount() + this.zhenShangLinShiCount.value < this.maxLimit.value;
  }

  private withField(count: (field: GDHomeResource) => number) {
    const field = this.GDHomeResource.value;
    return field ? count(field) : 0;
  }

  // ---- Sides

  protected get myId() {
    return this.game.rootModel.player?.id ?? '';
  }

  getRow(field: GDHomeResource) {
    return this.game.staticConfig.getHomeResourceConfigById(field.templateId);
  }

  isMine(field: GDHomeResource): boolean {
    return field.ownerPlayerId === this.myId;
  }

  getOwnerGroup(field: GDHomeResource): GDHomeWorkerGroup | null {
    return this.game.tesselManager.getEntity(field.ownerGroup);
  }

  getEnemyGroup(field: GDHomeResource): GDHomeWorkerGroup | null {
    return this.game.tesselManager.getEntity(field.enemyGroup);
  }

  /** The player's own workers on a field; null when somebody else pulls in his place. */
  getMyGroup(field: GDHomeResource): GDHomeWorkerGroup | null {
    const group = this.isMine(field) ? this.getOwnerGroup(field) : this.getEnemyGroup(field);
    return group?.playerId === this.myId ? group : null;
  }

  /** Hired workers who pull with his. */
  getCasualCount(field: GDHomeResource): number {
    if (!this.getMyGroup(field)) return 0;
    return this.isMine(field) ? field.ownerCasualWorker : field.enemyCasualWorker;
  }

  // ---- How many there are

  /** Everybody who pulls for the owner of a field, hired workers included. */
  countOwners(field: GDHomeResource): number {
    const group = this.getOwnerGroup(field);
    return group ? group.workers.size + field.ownerCasualWorker : 0;
  }

  countEnemies(field: GDHomeResource): number {
    const group = this.getEnemyGroup(field);
    return group ? group.workers.size + field.enemyCasualWorker : 0;
  }

  /** Where the player's workers pull, in all homes. */
  get groups(): GDHomeWorkerGroup[] {
    return this.game.tesselManager.getEntities(this.getPlayerHome()?.groups.values());
  }

  get homeWorkerBusyCount(): number {
    return this.groups.reduce((sum, { workers }) => sum + workers.size, 0);
  }

  get homeWorkerAllCount(): number {
    return this.getPlayerHome()?.workers.size ?? 0;
  }

  get homeWorkerFreeCount(): number {
    return this.homeWorkerAllCount - this.homeWorkerBusyCount;
  }

  getHomeWorkerCountInResource(field: GDHomeResource): number {
    return this.getMyGroup(field)?.workers.size ?? 0;
  }

  // ---- Who may pull

  isBusyInThisHomeResource(field: GDHomeResource): boolean {
    return this.getMyGroup(field) !== null;
  }

  /** In another's home a player can pull at one field at a time. */
  isBusyInThisHome(field: GDHomeResource): boolean {
    if (this.isMine(field)) return false;
    return this.groups.some(
      ({ isHelper, ownerPlayerId, resourceId }) =>
        !isHelper && ownerPlayerId === field.ownerPlayerId && resourceId !== field.id,
    );
  }

  /** He helps a guild member, which is possible once at a time. */
  isHelpHomeIng(): boolean {
    return this.groups.some(({ isHelper }) => isHelper);
  }

  /** It holds boxes, and he has no room for them. */
  boxIsMax(field: GDHomeResource): boolean {
    const { playerManager, staticConfig } = this.game;
    const holdsBoxes = this.getRow(field)?.itemId[0] === EMValueItemId.Box;
    return holdsBoxes && playerManager.boxCount >= staticConfig.SettingConfig.maxBoxCount;
  }

  canCaiJi(field: GDHomeResource): boolean {
    const isFull = this.boxIsMax(field) && this.getRow(field)?.showContent;
    return !(isFull && !this.isBusyInThisHomeResource(field)) && !this.isBusyInThisHome(field);
  }

  /** First those who pull there already, then those who are free. */
  getCanCaiJiHomeWorkerList(field: GDHomeResource): Candidate[] {
    const { tesselManager } = this.game;
    const find = (addresses: Iterable<string>) =>
      tesselManager.getEntities<GDHomeWorker>(addresses).sort((a, b) => a.templateId - b.templateId);
    const busy = new Set(this.groups.flatMap(({ workers }) => find(workers.values()).map(({ id }) => id)));
    const here = find(this.getMyGroup(field)?.workers.values() ?? []);
    const free = find(this.getPlayerHome()?.workers.values() ?? []).filter(({ id }) => !busy.has(id));
    return [...here.map((data) => ({ isBusy: true, data })), ...free.map((data) => ({ isBusy: false, data }))];
  }

  /** As many of them as the field has room for. */
  getCanUsedHomeWorker(field: GDHomeResource): Candidate[] {
    const group = this.getMyGroup(field);
    const taken = !group ? 0 : this.isMine(field) ? field.ownerCasualWorker : field.enemyHelpers.size;
    const room = (this.getRow(field)?.workerLimitMax ?? 0) - taken;
    return this.getCanCaiJiHomeWorkerList(field).slice(0, Math.max(0, room));
  }

  /** The fields where he pulls, by their ids, with the number of workers who pull against his. */
  getHomeGroupsMap(): Map<string, { count: number; data: GDHomeResource }> {
    const { tesselManager } = this.game;
    const fields = tesselManager.getEntities(this.groups.map(({ resource }) => resource));
    return new Map(
      fields.map((data) => {
        const against = this.isMine(data) ? this.getEnemyGroup(data) : this.getOwnerGroup(data);
        return [data.id, { count: against?.workers.size ?? 0, data }];
      }),
    );
  }

  // ---- Low morale, which only intruders have

  /** Of an intruder in the player's own home. */
  getBuffInfoByPlayerId(playerId: string): GDHomeLowMoral | null {
    return this.getPlayerHome()?.lowMoral.get(playerId) ?? null;
  }

  /** The player's own, in the home that he visits. */
  getBuffInfoInOtherHome(): GDHomeLowMoral | null {
    const { tesselManager } = this.game;
    return tesselManager.getEntity(this.getPlayerHome()?.currentHome)?.lowMoral.get(this.myId) ?? null;
  }

  /** Seconds for which the field's intruder still has low morale. */
  enemyIsHaveBuff(field: GDHomeResource): number {
    const enemy = this.getEnemyGroup(field);
    if (!enemy) return 0;
    const endAt = this.isMine(field)
      ? (this.getBuffInfoByPlayerId(enemy.playerId)?.endAt ?? 0)
      : field.enemyLowMoralEndAt;
    return endAt === 0 ? 0 : Math.max(0, this.game.timerManager.secondsLeft(endAt));
  }

  /** Seconds of low morale for whoever intrudes there, or for the player if he did. */
  getLowMoraleTime(field: GDHomeResource): number {
    if (this.isMine(field) || this.getEnemyGroup(field)) return this.enemyIsHaveBuff(field);
    const endAt = this.getBuffInfoInOtherHome()?.endAt ?? 0;
    return endAt === 0 ? 0 : Math.max(0, this.game.timerManager.secondsLeft(endAt));
  }

  /** What helpers take off the low morale there. */
  getEnemyBuff(field: GDHomeResource): number {
    if (this.getEnemyGroup(field)) return field.aideBuffLowMoral;
    return this.getBuffInfoInOtherHome()?.aideBuff ?? 0;
  }

  /** What low morale leaves of the strength. */
  getBuff(aideBuff: number): number {
    return lowMoraleFactor(aideBuff);
  }
}
