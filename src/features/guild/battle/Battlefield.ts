import { addressOf, make, type Player, refuse, type Server } from '../../../../server';
import type { Row } from '../../../app/data';
import {
  EMGuildBattleAlarmType as Alarm,
  EMBattleTeamSide,
  EvtGuildBattleEndNotify,
  EvtGuildBattleResNotify,
  EvtGuildBattleScoreNotify,
  GDFinalProperties,
  type GDGuildBaseInfo,
  type GDGuildBattleActivityGuild,
  GDGuildBattleAlarm,
  GDGuildBattleGround,
  GDGuildBattleGroundGuild,
  GDGuildBattleGroundPlayer,
  GDGuildBattleGroundSlot,
  GDGuildBattleGuildBase,
  GDGuildBattleGuildExplore,
  GDGuildBattleMemberLog,
  GDGuildBattlePlayer,
  GDGuildBattleSelf,
  GDGuildBattleTakePointApply,
  GDGuildBattleUnlockSlot,
  type GDGuildInfo,
  GDUserInfo,
  EMGuildBattleMemberLogType as Log,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import { EMPropertyType } from '../../../items/enums';
import { give } from '../../../items/items.server';
import { keepReport, monsterSide, playerSide } from '../../battles/battles.server';
import { wins } from '../../battles/chapters/fightMonsters';
import { makeReport } from '../../battles/reports/makeReport';
import { Guilds } from '../Guilds';
import { type Field, groundState, isBuilding, isUsedUp } from './groundRules';
import { type Deed, GROUNDS } from './grounds';
import { nextEnergyAt, placeOf } from './memberRules';

/** Of whoever loses a fight, in ms. */
const INJURY = 30_000;
/** An abandoned stronghold falls back to monsters after so long. */
const RETURN = 10_000;
/** Of the next season's grade, by the place in a battle. */
const GRADE_CHANGES = [60, 30, 10, -10];
const MOST_LINES = 50;
const { Left, Right } = EMBattleTeamSide;

/** A guild on the ground. */
interface Party {
  guild: GDGuildInfo;
  info: GDGuildBaseInfo;
  record: GDGuildBattleActivityGuild;
  base: GDGuildBattleGuildBase;
  ground: GDGuildBattleGroundGuild;
  explore: GDGuildBattleGuildExplore;
  players: Map<string, Player>;
}

/** One battle of up to four guilds, as the local server fights it. Members act through `GDGuildBattlePlayer`. */
export class Battlefield implements Field {
  readonly ground: GDGuildBattleGround;
  readonly parties: Party[] = [];
  readonly slots = new Map<number, GDGuildBattleGroundSlot>();

  constructor(
    readonly server: Server,
    guilds: readonly { guild: GDGuildInfo; record: GDGuildBattleActivityGuild }[],
    about: Pick<GDGuildBattleGround, 'id' | 'battleStartAt' | 'battleEndAt' | 'seasonStartAt'>,
  ) {
    const { config, world } = server;
    this.ground = world.create(GDGuildBattleGround, { ...about, groundId: about.id });
    for (const row of config.GuildBattleGroundConfigList) this.addSlot(row);
    const halls = [...this.slots.values()].filter(({ slotType }) => slotType === Type.Hall);
    for (const [index, { guild, record }] of guilds.entries()) this.addParty(guild, record, halls[index], index + 1);
  }

  private addSlot(row: Row<'GuildBattleGround'>) {
    const res = this.server.config.getGuildBattleResConfigById(row.resId)!;
    const slot = this.server.world.create(GDGuildBattleGroundSlot, {
      slotId: row.id,
      slotType: res.type,
      slotLevel: res.level,
      slotResId: res.id,
      maxStore: res.store ?? 0,
      curStore: res.store ?? 0,
    });
    if (res.monster) slot.monsterIds.set(0, res.monster);
    this.slots.set(row.id, slot);
    this.ground.groundSlots.set(row.id, addressOf(slot));
  }

  private addParty(
    guild: GDGuildInfo,
    record: GDGuildBattleActivityGuild,
    hall: GDGuildBattleGroundSlot,
    campId: number,
  ) {
    const { config, world } = this.server;
    const info = this.server.get(Guilds).baseOf(guild);
    const base = world.create(GDGuildBattleGuildBase, {
      campId,
      hallSlotId: hall.slotId,
      guildUId: info.guildId,
      gradeScore: record.gradeScore,
      finalGradeScore: record.gradeScore,
    });
    const ground = world.create(GDGuildBattleGroundGuild, { guildBaseInfo: addressOf(info) });
    const explore = world.create(GDGuildBattleGuildExplore);
    this.parties.push({ guild, info, record, base, ground, explore, players: new Map() });
    this.ground.guilds.set(info.id, addressOf(ground));
    this.ground.guildsBase.set(info.id, addressOf(base));
    this.ground.guildsExplore.set(info.id, addressOf(explore));
    record.groundId = this.ground.groundId;

    // Its quarter of the buildings is out of the fog, and what lies beside its hall.
    const middle = Math.max(...config.GuildBattleGroundConfigList.map(({ line }) => line)) / 2;
    const quarter = ({ slotId }: GDGuildBattleGroundSlot) => {
      const { column, line } = this.rowOf(slotId);
      return `${line > middle} ${column > middle}`;
    };
    for (const slot of this.slots.values()) {
      if (!isBuilding(slot.slotType) || quarter(slot) !== quarter(hall)) continue;
      slot.ownerGuildId = info.id;
      explore.openSlots.set(slot.slotId, true);
    }
    for (const id of this.rowOf(hall.slotId).sideSlots) explore.openSlots.set(id, true);
  }

  // ---- Looking things up

  rowOf(slotId: number) {
    return this.server.config.getGuildBattleGroundConfigById(slotId) ?? refuse('GB_CHANGED');
  }

  resOf(slot: GDGuildBattleGroundSlot) {
    return this.server.config.getGuildBattleResConfigById(slot.slotResId)!;
  }

  private get base() {
    return this.server.config.GuildBattleBaseConfig;
  }

  slotAt(slotId: number) {
    return this.slots.get(slotId) ?? refuse('GB_CHANGED');
  }

  // The same for the rules that the client goes by too

  getMapConf(slotId: number) {
    return this.server.config.getGuildBattleGroundConfigById(slotId) ?? null;
  }

  getMapResConf(slotId: number) {
    const slot = this.slots.get(slotId);
    return slot ? this.resOf(slot) : null;
  }

  getGroundInfo(slotId: number) {
    return this.slots.get(slotId) ?? null;
  }

  getGroundPlayerInfo(slotId: number) {
    const slot = this.slots.get(slotId);
    return (slot && this.workerAt(slot)) ?? null;
  }

  getIsDenseFog(slotId: number, guildId: string) {
    return !this.partyNamed(guildId)?.explore.openSlots.get(slotId);
  }

  getGroundUnlockData(slotId: number, guildId: string) {
    return this.server.world.at(this.partyNamed(guildId)?.explore.unlockSlots.get(slotId)) ?? null;
  }

  isResEmpty(slotId: number) {
    return isUsedUp(this.getMapResConf(slotId), this.getGroundInfo(slotId));
  }

  hasCome(time: number) {
    return time <= this.server.clock.now();
  }

  partyOf(player: Player) {
    return this.parties.find(({ players }) => players.has(player.id)) ?? refuse('GB_CLOSED');
  }

  partyNamed(guildId: string) {
    return this.parties.find(({ info }) => info.id === guildId);
  }

  /** Who holds the slot or works there. */
  workerAt({ playerInfo }: GDGuildBattleGroundSlot) {
    if (!playerInfo) return undefined;
    for (const { players } of this.parties) {
      for (const player of players.values()) if (addressOf(player.get(GDUserInfo)) === playerInfo) return player;
    }
    return undefined;
  }

  memberOf(player: Player) {
    return player.get(GDGuildBattleGroundPlayer);
  }

  // ---- Coming and going

  enter(player: Player, party: Party) {
    const member = this.memberOf(player);
    if (party.players.has(player.id)) return;
    party.players.set(player.id, player);
    Object.assign(member, {
      userInfo: addressOf(player.get(GDUserInfo)),
      status: Status.Idle,
      statusValue: '',
      joinAt: this.server.clock.now(),
      energy: this.base.energyMax,
      energyRecoverLastTime: this.server.clock.now(),
      sendApplyLastTime: 0,
      SendSlotMsgLastTime: 0,
    });
    member.actionLogs.clear();
    member.taskApplyList.clear();
    party.ground.members.set(player.id, addressOf(member));
    player.get(GDGuildBattlePlayer).groundId = this.ground.groundId;
  }

  /** Frees all that he holds. */
  exit(player: Player) {
    this.free(player);
    this.setStatus(player, Status.Exit);
  }

  private free(player: Player) {
    const me = addressOf(player.get(GDUserInfo));
    for (const slot of this.slots.values()) if (slot.playerInfo === me) this.clear(slot);
    for (const { explore } of this.parties) {
      for (const unlock of this.server.world.all(explore.unlockSlots.values())) {
        if (unlock.playerId === player.id) unlock.unlockAt = -1;
      }
    }
    this.memberOf(player).taskApplyList.clear();
  }

  /** Nobody is there any more. */
  private clear(slot: GDGuildBattleGroundSlot) {
    Object.assign(slot, { playerInfo: '', guildId: '', collectEndAt: 0, repairEndAt: 0, brokenEndAt: 0 });
    if (slot.slotType !== Type.Stronghold) return;
    this.own(slot, '');
    this.server.clock.after(RETURN, () => {
      if (!slot.playerInfo) slot.monsterIds.set(0, this.resOf(slot).monster!);
    });
  }

  private setStatus(player: Player, status: Status, slotId?: number) {
    const member = this.memberOf(player);
    member.status = status;
    member.statusValue = slotId ? String(slotId) : '';
    member.actionLogs.set(status, (member.actionLogs.get(status) ?? 0) + 1);
  }

  private occupy(player: Player, slot: GDGuildBattleGroundSlot) {
    slot.playerInfo = addressOf(player.get(GDUserInfo));
    slot.guildId = this.partyOf(player).info.id;
  }

  private injure(player: Player, type: Log) {
    this.free(player);
    const end = this.server.clock.now() + INJURY;
    const member = this.memberOf(player);
    member.status = Status.Injured;
    member.statusValue = `${end}_${type}`;
    this.server.clock.at(end, () => {
      if (member.statusValue === `${end}_${type}`) this.setStatus(player, Status.Idle);
    });
  }

  // ---- What may be done

  /**
   * Refuses what his own screen wouldn't offer him there, and whoever is injured, or busy but for the stronghold `mayHold`;
   * then takes the energy that it names.
   */
  private begin(player: Player, slotId: number, deed: Deed, mayHold = 0) {
    const guildId = this.partyOf(player).info.id;
    const { action } = GROUNDS[groundState(this, slotId, { id: player.id, guildId })];
    if (action?.deed !== deed) refuse(this.isTaken(slotId, guildId) ? 'GB_OCCUPIED' : 'GB_CHANGED');
    this.checkFree(player, mayHold);
    const slot = this.slotAt(slotId);
    const res = this.resOf(slot);
    this.spend(player, (action.cost && res[action.cost]) || 0);
    return { slot, res };
  }

  private isTaken(slotId: number, guildId: string) {
    const exploring = this.getIsDenseFog(slotId, guildId) && this.getGroundUnlockData(slotId, guildId);
    return exploring ? exploring.unlockAt > -1 : this.getGroundPlayerInfo(slotId) !== null;
  }

  private checkFree(player: Player, mayHold: number) {
    const member = this.memberOf(player);
    if (this.ground.isFinish) refuse('GB_CLOSED');
    if (member.status === Status.Injured) refuse('GB_INJURED');
    const { slotId, status } = placeOf(this, member, player.id);
    const holds = status === Status.Attack && slotId === mayHold;
    if (status !== Status.Idle && !holds) refuse('GB_BUSY');
  }

  private spend(player: Player, cost: number) {
    const member = this.memberOf(player);
    this.recover(player);
    if (member.energy < cost) refuse('GB_NO_ENERGY');
    if (member.energy === this.base.energyMax) member.energyRecoverLastTime = this.server.clock.now();
    member.energy -= cost;
  }

  /** Gives the energy that has grown since. */
  recover(player: Player) {
    const member = this.memberOf(player);
    while (member.energy < this.base.energyMax && this.hasCome(nextEnergyAt(member, this.base))) {
      member.energy++;
      member.energyRecoverLastTime = nextEnergyAt(member, this.base);
    }
  }

  // ---- Fog

  explore(player: Player, slotId: number) {
    const party = this.partyOf(player);
    const { res, slot } = this.begin(player, slotId, 'doExplore');
    const unlock =
      this.getGroundUnlockData(slotId, party.info.id) ??
      this.server.world.create(GDGuildBattleUnlockSlot, { index: slotId });
    const end = this.server.clock.now() + res.unlockTime * 1000;
    Object.assign(unlock, { unlockAt: end, playerId: player.id });
    party.explore.unlockSlots.set(slotId, addressOf(unlock));
    this.setStatus(player, Status.Explore, slotId);
    this.server.clock.at(end, () => {
      if (unlock.unlockAt !== end || this.ground.isFinish) return;
      unlock.unlockAt = -1;
      party.explore.openSlots.set(slotId, true);
      if (slot.ownerGuildId && slot.ownerGuildId !== party.info.id && isBuilding(slot.slotType)) {
        this.warn(party, Alarm.OppBuild, slotId, slot.ownerGuildId);
      }
      this.setStatus(player, Status.Idle);
    });
  }

  cancelExplore(player: Player, slotId: number) {
    const address = this.partyOf(player).explore.unlockSlots.get(slotId);
    const unlock = this.server.world.at(address);
    if (unlock?.playerId !== player.id || unlock.unlockAt <= -1) return;
    unlock.unlockAt = -1;
    this.setStatus(player, Status.Idle);
  }

  // ---- Resources

  collect(player: Player, slotId: number) {
    const party = this.partyOf(player);
    const isHolder = this.memberOf(player).status === Status.Attack;
    const { res, slot } = this.begin(player, slotId, 'doCollection', this.rowOf(slotId).masterSlot[0]);
    this.occupy(player, slot);
    if (!isHolder) this.setStatus(player, Status.Collect, slotId);
    const end = this.server.clock.now() + res.lootTime * 1000;
    slot.collectEndAt = end;
    this.server.clock.at(end, () => {
      if (slot.collectEndAt !== end || this.ground.isFinish) return;
      this.clear(slot);
      if (!isHolder) this.setStatus(player, Status.Idle);
      const load = Math.min(res.load ?? 0, slot.curStore);
      slot.curStore -= load;
      this.deliver(party, slot, Math.round(load * (1 + this.harvestBonus(party, res.goods))), res.goods!);
      this.score(party, slotId, res.score ?? 0);
    });
  }

  /** What one member gathers, all have. */
  private deliver({ players }: Party, { slotId }: GDGuildBattleGroundSlot, count: number, goods: number) {
    for (const player of players.values()) {
      if (!player.account) continue;
      const awards = give(player, [[goods, count]]);
      player.notify(
        player.get(GDGuildBattleSelf),
        'GuildBattleResNotify',
        make(EvtGuildBattleResNotify, { groundId: this.ground.groundId, slotId, awards }),
      );
    }
  }

  /** What the building that works with these goods adds, as a part of the load. */
  private harvestBonus({ info }: Party, goods?: number) {
    const building = [...this.slots.values()].find(
      (slot) => slot.ownerGuildId === info.id && isBuilding(slot.slotType) && this.resOf(slot).goods === goods,
    );
    return building && !building.isBroken ? (this.resOf(building).bonus ?? 0) / 100 : 0;
  }

  cancelWork(player: Player, slotId: number) {
    const slot = this.slotAt(slotId);
    if (slot.playerInfo !== addressOf(player.get(GDUserInfo))) return;
    this.clear(slot);
    // Who gathers beside his stronghold still holds it.
    if (Number(this.memberOf(player).statusValue) === slotId) this.setStatus(player, Status.Idle);
  }

  // ---- Fights

  private fight(player: Player, enemy: Player | number) {
    const { config, random } = this.server;
    const strength = (one: Player) => {
      const { properties } = one.get(GDFinalProperties);
      return (properties.get(EMPropertyType.Hp) ?? 0) * (properties.get(EMPropertyType.Atk) ?? 0) || 1;
    };
    let isWon: boolean;
    if (typeof enemy === 'number') {
      const monsters = [...(config.getMonsterGroupConfigById(enemy)?.mosters ?? [])];
      const rows = monsters.map((id) => config.getMonsterConfigById(id)!).filter(Boolean);
      isWon = wins(player.get(GDFinalProperties).properties, rows) || random.chance(0.5);
    } else isWon = random.chance(strength(player) / (strength(player) + strength(enemy)));
    const side = typeof enemy === 'number' ? monsterSide(player, enemy) : playerSide(enemy);
    const report = makeReport(2, playerSide(player), side, isWon ? Left : Right);
    keepReport(this.server, report);
    return { isWon, report, reportId: report.reportId };
  }

  /** Against monsters or another guild. Gives no report when nobody is there. */
  attackPoint(player: Player, slotId: number) {
    const party = this.partyOf(player);
    const slot = this.slotAt(slotId);
    const holder = this.workerAt(slot);
    if (!holder && slot.monsterIds.size === 0) return null;
    const { res } = this.begin(player, slotId, holder ? 'doAtkPointPlayer' : 'doAtkPointMonster');
    const { isWon, report, reportId } = this.fight(player, holder ?? res.monster!);
    this.log(player, slotId, isWon ? Log.AttackPointWin : Log.AttackPointLose, reportId, player);
    if (holder) this.log(holder, slotId, isWon ? Log.DefendPointLose : Log.DefendPointWin, reportId, player);
    if (!isWon) {
      this.injure(player, Log.AttackPointLose);
      return report;
    }
    if (holder) {
      const loser = this.partyOf(holder);
      this.injure(holder, Log.DefendPointLose);
      this.warn(loser, Alarm.Lost, slotId, party.info.id);
    }
    this.hold(player, slot);
    slot.attackProtectEndAt = this.server.clock.now() + this.base.attackPointProtectTime * 1000;
    this.score(party, slotId, res.score ?? 0);
    return report;
  }

  private hold(player: Player, slot: GDGuildBattleGroundSlot) {
    slot.monsterIds.clear();
    this.occupy(player, slot);
    this.own(slot, slot.guildId);
    this.setStatus(player, Status.Attack, slot.slotId);
  }

  /** A stronghold, with all that it guards. */
  private own(stronghold: GDGuildBattleGroundSlot, guildId: string) {
    stronghold.ownerGuildId = guildId;
    for (const id of this.rowOf(stronghold.slotId).ownSlots) this.slotAt(id).ownerGuildId = guildId;
  }

  /** For whoever wants to begin with one. */
  takeStronghold(player: Player) {
    const slot = [...this.slots.values()].find(({ slotType }) => slotType === Type.Stronghold)!;
    this.partyOf(player).explore.openSlots.set(slot.slotId, true);
    this.hold(player, slot);
  }

  leavePoint(player: Player, slotId: number) {
    const slot = this.slotAt(slotId);
    if (slot.playerInfo !== addressOf(player.get(GDUserInfo))) return;
    this.free(player);
    this.setStatus(player, Status.Idle);
  }

  askForPoint(player: Player, slotId: number) {
    const { clock, world } = this.server;
    const slot = this.slotAt(slotId);
    const holder = this.workerAt(slot);
    const member = this.memberOf(player);
    if (!holder || slot.ownerGuildId !== this.partyOf(player).info.id) return refuse('GB_CHANGED');
    const pause = this.base.guildBattleTaskPointApplyInterval * 1000;
    if (member.sendApplyLastTime + pause > clock.now()) refuse('GB_TOO_OFTEN');
    member.sendApplyLastTime = clock.now();
    this.withdraw(player);
    const apply = world.create(GDGuildBattleTakePointApply, { playerId: player.id, slotId, createAt: clock.now() });
    apply.applyId = apply.id;
    this.memberOf(holder).taskApplyList.set(apply.id, addressOf(apply));
  }

  private appliesFor(holder: Player) {
    const { taskApplyList } = this.memberOf(holder);
    return this.server.world.all(taskApplyList.values());
  }

  /** He waits for somebody's stronghold. */
  isWaiting(player: Player) {
    const mates = [...this.partyOf(player).players.values()];
    return mates.some((mate) => this.appliesFor(mate).some(({ playerId }) => playerId === player.id));
  }

  /** He asks for one stronghold at a time. */
  private withdraw(player: Player) {
    for (const mate of this.partyOf(player).players.values()) {
      for (const { id, playerId } of this.appliesFor(mate)) {
        if (playerId === player.id) this.memberOf(mate).taskApplyList.delete(id);
      }
    }
  }

  answerApply(player: Player, applyId: string, agree: boolean) {
    const { taskApplyList } = this.memberOf(player);
    const apply = this.server.world.at(taskApplyList.get(applyId));
    if (!apply) return refuse('GB_CHANGED');
    if (!agree) return void taskApplyList.delete(applyId);
    const heir = this.partyOf(player).players.get(apply.playerId);
    const slot = this.slotAt(apply.slotId);
    // It can still be his when he is free again.
    if (!heir || this.memberOf(heir).status !== Status.Idle) return refuse('GB_MATE_BUSY');
    this.free(player);
    this.setStatus(player, Status.Idle);
    this.hold(heir, slot);
  }

  attackCollector(player: Player, slotId: number) {
    const slot = this.slotAt(slotId);
    const victim = this.workerAt(slot);
    if (!victim || slot.guildId === this.partyOf(player).info.id) return null;
    // Whoever holds the stronghold beside it doesn't leave it for that.
    this.begin(player, slotId, 'doAtkCollectingRes', this.rowOf(slotId).masterSlot[0]);
    const { isWon, report, reportId } = this.fight(player, victim);
    this.log(player, slotId, isWon ? Log.AttackResWin : Log.AttackResLose, reportId, player);
    this.log(victim, slotId, isWon ? Log.DefendResLose : Log.DefendResWin, reportId, player);
    if (isWon) this.injure(victim, Log.DefendResLose);
    else this.injure(player, Log.AttackResLose);
    return report;
  }

  // ---- Buildings

  /** Wrecks another guild's building. */
  attackBuilding(player: Player, slotId: number) {
    const party = this.partyOf(player);
    const { res, slot } = this.begin(player, slotId, 'doDestroyBuilding');
    const owner = this.partyNamed(slot.ownerGuildId)!;
    this.occupy(player, slot);
    this.setStatus(player, Status.Broken, slotId);
    this.warn(owner, Alarm.Broken, slotId, party.info.id);
    const end = this.server.clock.now() + res.brokenTime * 1000;
    slot.brokenEndAt = end;
    this.server.clock.at(end, () => {
      if (slot.brokenEndAt !== end || this.ground.isFinish) return;
      this.clear(slot);
      slot.isBroken = true;
      this.setStatus(player, Status.Idle);
      this.warn(owner, Alarm.Invalid, slotId);
      this.score(party, slotId, res.score ?? 0);
    });
  }

  /** Drives out whoever wrecks a building of the own guild. */
  rescue(player: Player, slotId: number) {
    const slot = this.slotAt(slotId);
    const enemy = this.workerAt(slot);
    if (!enemy || slot.guildId === slot.ownerGuildId) return null;
    this.begin(player, slotId, 'doAtkEnemy');
    const { isWon, report, reportId } = this.fight(player, enemy);
    this.log(player, slotId, isWon ? Log.AttackBuildingWin : Log.AttackBuildingLose, reportId, player);
    this.log(enemy, slotId, isWon ? Log.DefendBuildingLose : Log.DefendBuildingWin, reportId, player);
    if (isWon) this.injure(enemy, Log.DefendBuildingLose);
    else this.injure(player, Log.AttackBuildingLose);
    return report;
  }

  repair(player: Player, slotId: number) {
    const { res, slot } = this.begin(player, slotId, 'doRepairBuilding');
    this.occupy(player, slot);
    this.setStatus(player, Status.Repair, slotId);
    const end = this.server.clock.now() + res.repairTime * 1000;
    slot.repairEndAt = end;
    this.server.clock.at(end, () => {
      if (slot.repairEndAt !== end) return;
      this.clear(slot);
      slot.isBroken = false;
      this.setStatus(player, Status.Idle);
    });
  }

  /** What the next level of a building costs, or why there is none. */
  raisable(player: Player, slotId: number) {
    const slot = this.slotAt(slotId);
    const party = this.partyOf(player);
    const next = this.server.config.getGuildBattleResConfigById(slot.slotResId + 1);
    const isReady =
      slot.ownerGuildId === party.info.id && !slot.isBroken && !this.slotAt(party.base.hallSlotId).isBroken;
    if (!next || !isReady || this.ground.isFinish) return refuse('GB_CHANGED');
    return this.resOf(slot);
  }

  raise(slotId: number) {
    const slot = this.slotAt(slotId);
    slot.slotResId++;
    slot.slotLevel++;
  }

  /** What the guild's buildings add to its members' attributes, by attribute. */
  effectsFor(player: Player) {
    const party = this.parties.find(({ players }) => players.has(player.id));
    const effects = new Map<number, number>();
    for (const slot of this.slots.values()) {
      const { attribute, bonus = 0 } = this.resOf(slot);
      if (!attribute || slot.isBroken || slot.ownerGuildId !== party?.info.id) continue;
      effects.set(attribute, (effects.get(attribute) ?? 0) + bonus);
    }
    return effects;
  }

  // ---- News

  /** Tells the guild of this place. */
  sharePlace(player: Player, slotId: number) {
    const member = this.memberOf(player);
    const now = this.server.clock.now();
    if (member.SendSlotMsgLastTime + this.base.guildBattleSendPosInterval * 1000 > now) refuse('GB_TOO_OFTEN');
    member.SendSlotMsgLastTime = now;
    this.warn(this.partyOf(player), Alarm.SlotMsg, slotId, player.id);
  }

  warn(party: Party, alarmType: Alarm, slotId: number, alarmExt = '') {
    const { clock, world } = this.server;
    const alarm = world.create(GDGuildBattleAlarm, { alarmType, slotId, alarmExt, createAt: clock.now() });
    addLine(party.ground.alarms, alarm.id, addressOf(alarm));
    for (const id of party.players.keys()) party.ground.alarmLogRedPoint.set(id, true);
  }

  private log(player: Player, slotId: number, logType: Log, reportId: string, about: Player) {
    const { clock, world } = this.server;
    const { ground, info } = this.partyOf(player);
    const line = world.create(GDGuildBattleMemberLog, {
      createAt: clock.now(),
      slotId,
      logType,
      logExt: `${info.id}_${player.id}`,
      reportId,
    });
    addLine(ground.memberLogs, line.id, addressOf(line));
    if (player !== about) ground.memberLogRedPoint.set(player.id, true);
  }

  private score(party: Party, slotId: number, score: number) {
    const { clock } = this.server;
    party.base.totalScore += score;
    party.base.scoreUpdatedAt = clock.now();
    const notify = make(EvtGuildBattleScoreNotify, {
      groundId: this.ground.groundId,
      slotId,
      guildId: party.info.id,
      score,
    });
    for (const player of party.players.values()) {
      if (player.account) player.notify(player.get(GDGuildBattleSelf), 'GuildBattleScoreNotify', notify);
    }
  }

  // ---- The end

  /** The best first. */
  get ranking() {
    return [...this.parties].sort(
      (a, b) => b.base.totalScore - a.base.totalScore || a.base.scoreUpdatedAt - b.base.scoreUpdatedAt,
    );
  }

  finish() {
    if (this.ground.isFinish) return;
    this.ranking.forEach((party, index) => {
      const { base, record } = party;
      base.finalGradeScore = Math.max(0, base.gradeScore + GRADE_CHANGES[index]);
      Object.assign(record, {
        preGroundId: this.ground.groundId,
        preGBScore: base.totalScore,
        preGBRank: index + 1,
        gradeScore: base.finalGradeScore,
      });
      const notify = make(EvtGuildBattleEndNotify, { groundId: this.ground.groundId });
      for (const player of party.players.values()) {
        if (player.account) player.notify(player.get(GDGuildBattleSelf), 'GuildBattleEndNotify', notify);
      }
    });
    this.ground.isFinish = true;
  }

  /** Only the ranking is left. Clients would be told of hundreds of grounds for ever. */
  clearAway() {
    for (const slot of this.slots.values()) this.server.world.remove(slot);
  }
}

/** The newest last. */
function addLine<T>(lines: Map<string, T>, id: string, line: T) {
  lines.set(id, line);
  for (const old of [...lines.keys()].slice(0, -MOST_LINES)) lines.delete(old);
}
