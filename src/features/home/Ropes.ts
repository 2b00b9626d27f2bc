import { addressOf, make, type Player, refuse, type Server } from '../../../server';
import type { Timer } from '../../../server/Clock';
import {
  EMHomeGroupSide,
  EMHomeLogType,
  EvtResourceRobbed,
  GDHome,
  GDHomeFinishedResource,
  GDHomeLog,
  GDHomeLowMoral,
  GDHomePreview,
  GDHomeResource,
  GDHomeWorker,
  GDHomeWorkerGroup,
  GDPlayerHome,
  GDResourcePreview,
  GDUserInfo,
} from '../../generated/records';
import { lowMoraleFactor, MIDDLE, ropePosition, ropeSpeed, secondsToEnd } from './rope';

declare global {
  interface PlayerEvents {
    /** A load has left his home, for whomever. */
    loadGone: [];
  }
}

const { Owner, Enemy } = EMHomeGroupSide;

/** The fields of a rope's two sides. */
const SIDES = {
  [Owner]: { group: 'ownerGroup', casual: 'ownerCasualWorker', helpers: 'ownerHelpers', factor: 'ownerSpeedFactor' },
  [Enemy]: { group: 'enemyGroup', casual: 'enemyCasualWorker', helpers: 'enemyHelpers', factor: 'enemySpeedFactor' },
} as const;

/** The client shows no more than these. */
const LONGEST_LOG = 30;
const MOST_ENEMIES = 10;
/** What fatigue leaves of the workers' speed: rested, normal, tired, exhausted. */
const FATIGUE = [1, 0.9, 0.7, 0.5];

/** The local server's fields, and the tugs of war over them: `server.get(Ropes)`. */
export class Ropes {
  /** What happens next on each field. */
  private readonly timers = new Map<string, Timer>();
  /** Who pulled at fields that are gone, by their ids. */
  private readonly over = new Map<string, string[]>();

  constructor(private readonly server: Server) {}

  playerOf(playerId: string): Player {
    return this.server.playerOf(playerId) ?? refuse('UNKNOWN_ENTITY');
  }

  // ---- Fields

  fieldsOf(player: Player): GDHomeResource[] {
    return [...player.get(GDHome).resources.values()].map((address) => this.at(GDHomeResource, address)!);
  }

  addField(owner: Player, templateId: number): GDHomeResource {
    const userInfo = addressOf(owner.get(GDUserInfo));
    const field = this.server.world.create(GDHomeResource, {
      templateId,
      position: MIDDLE,
      lastUpdatedAt: this.server.clock.now(),
      ownerUserInfo: userInfo,
      ownerPlayerId: owner.id,
      ownerPlayerUid: owner.uid,
      ownerSpeedFactor: owner.get(GDPlayerHome).speedFactor,
      enemySpeedFactor: 1,
    });
    owner.get(GDHome).resources.set(field.id, addressOf(field));
    this.showOutside(owner);
    return field;
  }

  removeField(field: GDHomeResource) {
    const owner = this.playerOf(field.ownerPlayerId);
    this.server.clock.cancel(this.timers.get(field.id));
    this.timers.delete(field.id);
    owner.get(GDHome).resources.delete(field.id);
    this.server.world.remove(field);
    this.showOutside(owner);
  }

  /** What others see of his home without going there. */
  private showOutside(owner: Player) {
    const preview = owner.get(GDHomePreview);
    preview.userInfo = addressOf(owner.get(GDUserInfo));
    preview.level = owner.get(GDPlayerHome).centerLv;
    const fields = this.fieldsOf(owner).map(({ templateId }) => make(GDResourcePreview, { templateId }));
    preview.resources = new Map(fields.entries());
  }

  // ---- Who pulls

  groupOn(field: GDHomeResource, side: EMHomeGroupSide): GDHomeWorkerGroup | undefined {
    return this.at(GDHomeWorkerGroup, field[SIDES[side].group]);
  }

  groupsOf(player: Player): GDHomeWorkerGroup[] {
    return [...player.get(GDPlayerHome).groups.values()].map((address) => this.at(GDHomeWorkerGroup, address)!);
  }

  /** The player's workers who pull nowhere. */
  freeWorkers(player: Player): string[] {
    const busy = new Set(this.groupsOf(player).flatMap(({ workers }) => [...workers.keys()]));
    return [...player.get(GDPlayerHome).workers.keys()].filter((id) => !busy.has(id));
  }

  addWorker(player: Player) {
    const { workers } = player.get(GDPlayerHome);
    const worker = this.server.world.create(GDHomeWorker, { templateId: workers.size + 1 });
    workers.set(worker.id, addressOf(worker));
  }

  /** From now on these of his workers pull at the field, and so many more hired ones. Refuses what can't be. */
  send(player: Player, field: GDHomeResource, workers: readonly string[], hired = 0, payForHired = () => {}) {
    const side = field.ownerPlayerId === player.id ? Owner : Enemy;
    const { group: at, casual } = SIDES[side];
    const known = this.groupOn(field, side);
    if (known && known.playerId !== player.id) refuse('HOME_FIELD_TAKEN');
    const isBusyHere = this.groupsOf(player).some(
      (group) => !group.isHelper && group !== known && group.ownerPlayerId === field.ownerPlayerId,
    );
    if (side === Enemy && isBusyHere) refuse('HOME_BUSY_HERE');
    const usable = [...this.freeWorkers(player), ...(known?.workers.keys() ?? [])];
    if (new Set(workers).size < workers.length || workers.some((id) => !usable.includes(id)))
      refuse('HOME_WORKER_BUSY');
    const { workerLimitMax } = this.server.config.getHomeResourceConfigById(field.templateId)!;
    if (hired < 0 || (hired > 0 && workers.length === 0)) refuse('NOT_READY');
    if (workers.length > 0 && workers.length + hired + field[casual] > workerLimitMax) refuse('HOME_TOO_MANY_WORKERS');
    payForHired();

    if (workers.length === 0) {
      if (known) this.callOff(field, side);
    } else {
      const group = known ?? this.addGroup(player, field, side);
      group.workers = new Map(workers.map((id) => [id, player.get(GDPlayerHome).workers.get(id)!]));
      field[at] = addressOf(group);
      field[casual] += hired;
    }
    this.pull(field);
    if (side === Enemy && !known && workers.length > 0) this.tellRobbed(field, player);
  }

  /** One worker of a guild member joins those of another player. */
  help(helper: Player, field: GDHomeResource, targetPlayerId: string, workerId: string) {
    const side = [Owner, Enemy].find((side) => this.groupOn(field, side)?.playerId === targetPlayerId);
    if (side === undefined || helper.id === targetPlayerId) return refuse('NOT_READY');
    const { casual, helpers } = SIDES[side];
    if (this.groupsOf(helper).some(({ isHelper }) => isHelper) || field[helpers].has(helper.id))
      refuse('HOME_BUSY_HERE');
    if (!this.freeWorkers(helper).includes(workerId)) refuse('HOME_WORKER_BUSY');
    const { workerLimitMax } = this.server.config.getHomeResourceConfigById(field.templateId)!;
    if (this.count(field, side) >= workerLimitMax) refuse('HOME_TOO_MANY_WORKERS');
    const group = this.addGroup(helper, field, side);
    group.isHelper = true;
    group.workers.set(workerId, helper.get(GDPlayerHome).workers.get(workerId)!);
    field[helpers].set(helper.id, group.id);
    // Everybody counts him like a hired one.
    field[casual]++;
    this.pull(field);
  }

  private addGroup(player: Player, field: GDHomeResource, side: EMHomeGroupSide) {
    const group = this.server.world.create(GDHomeWorkerGroup, {
      resource: addressOf(field),
      resourceId: field.id,
      userInfo: addressOf(player.get(GDUserInfo)),
      playerId: player.id,
      ownerPlayerId: field.ownerPlayerId,
      side,
    });
    player.get(GDPlayerHome).groups.set(group.id, addressOf(group));
    return group;
  }

  /** All of a side leave, hired ones and helpers too. */
  private callOff(field: GDHomeResource, side: EMHomeGroupSide) {
    const { group, casual, helpers } = SIDES[side];
    for (const one of this.allOn(field, side)) {
      this.playerOf(one.playerId).get(GDPlayerHome).groups.delete(one.id);
      this.server.world.remove(one);
    }
    field[group] = '';
    field[casual] = 0;
    field[helpers].clear();
  }

  /** The group of a side, and those of its helpers. */
  private allOn(field: GDHomeResource, side: EMHomeGroupSide): GDHomeWorkerGroup[] {
    const { group, helpers } = SIDES[side];
    return [field[group], ...field[helpers].values()].flatMap((id) => this.at(GDHomeWorkerGroup, id) ?? []);
  }

  private count(field: GDHomeResource, side: EMHomeGroupSide): number {
    const group = this.groupOn(field, side);
    return group ? group.workers.size + field[SIDES[side].casual] : 0;
  }

  // ---- The rope

  /** Books where the load is, and lets it go on as those pull who are there now. */
  pull(field: GDHomeResource) {
    const { clock, config } = this.server;
    const now = clock.now();
    for (const side of [Owner, Enemy]) {
      const group = this.groupOn(field, side);
      if (group) field[SIDES[side].factor] = this.playerOf(group.playerId).get(GDPlayerHome).speedFactor;
    }
    const intruder = this.groupOn(field, Enemy)?.playerId ?? '';
    const morale = this.playerOf(field.ownerPlayerId).get(GDPlayerHome).lowMoral.get(intruder);
    const isLow = !!morale && morale.endAt > now;
    field.enemyLowMoralEndAt = isLow ? morale.endAt : 0;
    field.aideBuffLowMoral = isLow ? morale.aideBuff : 0;

    field.position = ropePosition(field, now);
    field.lastUpdatedAt = now;
    field.speed = ropeSpeed(config.SettingConfig, {
      owners: this.count(field, Owner),
      enemies: this.count(field, Enemy),
      cargo: config.getHomeResourceConfigById(field.templateId)!.cargo,
      ownerFactor: field.ownerSpeedFactor,
      enemyFactor: field.enemySpeedFactor,
      lowMorale: isLow ? lowMoraleFactor(morale.aideBuff) : null,
    });
    field.finishAt = field.speed && now + Math.ceil(1000 * secondsToEnd(field.position, field.speed));

    clock.cancel(this.timers.get(field.id));
    this.timers.delete(field.id);
    if (!field.finishAt) return;
    const isFirst = !isLow || field.finishAt <= morale.endAt;
    const next = isFirst ? () => this.finish(field) : () => this.pull(field);
    this.timers.set(field.id, clock.at(isFirst ? field.finishAt : morale.endAt, next));
  }

  /** Who has pulled the load home gets it; everybody's workers are free again. */
  private finish(field: GDHomeResource) {
    const side = field.speed > 0 ? Enemy : Owner;
    const owner = this.playerOf(field.ownerPlayerId);
    const winner = this.playerOf(this.groupOn(field, side)!.playerId);
    const workers = [...this.groupOn(field, side)!.workers.keys()];
    const pullers = [Owner, Enemy].flatMap((side) => this.allOn(field, side));
    this.over.set(
      field.id,
      pullers.map(({ playerId }) => playerId),
    );
    for (const side of [Owner, Enemy]) this.callOff(field, side);
    this.removeField(field);
    owner.emit('loadGone');
    this.win(winner, field, workers);
    if (winner === owner) return;
    const told = { resourceTemplateId: field.templateId, ownerUserInfo: field.ownerUserInfo };
    const enemyUserInfo = addressOf(winner.get(GDUserInfo));
    this.log(winner, { ...told, type: EMHomeLogType.Self });
    this.log(owner, { ...told, type: EMHomeLogType.Enemy, enemyUserInfo });
    const { enemies } = owner.get(GDPlayerHome);
    enemies.delete(winner.id);
    enemies.set(winner.id, addressOf(winner.get(GDHomePreview)));
    if (enemies.size > MOST_ENEMIES) enemies.delete(enemies.keys().next().value!);
  }

  /** The award waits for him until he takes it. */
  win(
    player: Player,
    field: Pick<GDHomeResource, 'templateId' | 'ownerPlayerId' | 'ownerUserInfo'>,
    workers: string[],
  ) {
    this.setCollected(player, player.get(GDPlayerHome).dailyCollectCount + 1);
    // Nobody takes it for those whom nobody plays.
    if (!player.account) return;
    const won = this.server.world.create(GDHomeFinishedResource, {
      finishAt: this.server.clock.now(),
      resourceTemplateId: field.templateId,
      workers: new Map(workers.entries()),
      ownerPlayerId: field.ownerPlayerId,
      ownerUserInfo: field.ownerUserInfo,
    });
    player.get(GDPlayerHome).finishedResources.set(won.id, addressOf(won));
  }

  /** Whether he pulled at a field until its end. */
  hasPulled(player: Player, fieldId: string): boolean {
    return this.over.get(fieldId)?.includes(player.id) ?? false;
  }

  // ---- What else happens around them

  /** Tires his workers by what they have collected today. */
  setCollected(player: Player, count: number) {
    const { HomeNormalValue, HomeFatiguedValue, HomeOverdrawValue } = this.server.config.SettingConfig;
    const home = player.get(GDPlayerHome);
    home.dailyCollectCount = count;
    home.speedFactor =
      FATIGUE[[HomeNormalValue, HomeFatiguedValue, HomeOverdrawValue].filter((from) => count >= from).length];
  }

  log(player: Player, entry: Partial<GDHomeLog>) {
    const { clock, world } = this.server;
    const { logs } = player.get(GDPlayerHome);
    const log = world.create(GDHomeLog, { createdAt: clock.now(), ...entry });
    logs.set(log.id, addressOf(log));
    if (logs.size > LONGEST_LOG) logs.delete(logs.keys().next().value!);
  }

  /** An intruder's workers lose heart in this home. */
  demoralise(owner: Player, intruder: Player, ms: number) {
    const morale = make(GDHomeLowMoral, { endAt: this.server.clock.now() + ms });
    for (const home of [owner.get(GDPlayerHome), owner.get(GDHome)]) home.lowMoral.set(intruder.id, morale);
    for (const field of this.fieldsOf(owner)) {
      if (this.groupOn(field, Enemy)?.playerId === intruder.id) this.pull(field);
    }
  }

  private tellRobbed({ templateId, ownerPlayerId }: GDHomeResource, enemy: Player) {
    const owner = this.playerOf(ownerPlayerId);
    const enemyUserInfo = addressOf(enemy.get(GDUserInfo));
    owner.notify(owner.get(GDPlayerHome), 'ResourceRobbed', make(EvtResourceRobbed, { templateId, enemyUserInfo }));
  }

  private at<T extends GDHomeResource | GDHomeWorkerGroup>(type: new () => T, address: string): T | undefined {
    return address ? this.server.world.find(type, address) : undefined;
  }
}
