import { addressOf, make, type Player, refuse } from '../../../server';
import {
  EvtAnchorDisbandRoomNotify,
  EvtAnchorGameStartNotify,
  EvtAnchorKickUserNotify,
  GDAnchorPlayerData,
  GDAnchorRoom,
  GDAnchorSelf,
  GDUserInfo,
} from '../../generated/records';
import { others } from '../../net/player.server';
import { PartyTrade } from './PartyTrade';

/** Times between two guests who come by themselves, in ms. */
const PAUSE = 2500;
/** From the host's word to the first boat. */
const COUNTDOWN = 3000;
/** The first of those whom nobody plays are hosts themselves. */
export const HOSTS = 3;
/** So many are asked before a room gives up waiting. */
const CROWD = 40;

/** What a player has to do with parties, on the local server. */
export class PartyGoer {
  /** The last one that he has hosted or entered. */
  party: Party | null = null;
}

/** A party on the local server: who is there, and the game that its host starts. */
export class Party {
  readonly room: GDAnchorRoom;
  readonly guests: Player[] = [];
  trade: PartyTrade | null = null;
  /** Those who have come by themselves don't come again. */
  private readonly known = new Set<Player>();

  constructor(
    readonly host: Player,
    { roomId, mode, playerLevelLimit }: Pick<GDAnchorRoom, 'roomId' | 'mode' | 'playerLevelLimit'>,
    /** Seats that nobody takes by himself. */
    private readonly reserved = 0,
  ) {
    const roomName = host.get(GDUserInfo).name;
    this.room = host.server.world.create(GDAnchorRoom, {
      ...{ roomId, mode, playerLevelLimit, roomName },
      anchorUid: host.uid,
    });
    this.welcome(host);
    this.wait();
  }

  get seats() {
    return this.host.server.config.AnchorBaseConfig.anchorRoomSeatingCapacity;
  }

  get hasStarted() {
    return this.room.gameStartTime > 0;
  }

  /** Its number is free again. */
  get isOver() {
    const { gameEndTime, isRemove } = this.room;
    return isRemove || (gameEndTime > 0 && this.host.server.clock.now() >= gameEndTime);
  }

  // ---- Coming

  /** Refuses who can't come in. Who is there already stays. */
  enter(player: Player) {
    if (this.guests.includes(player)) return;
    if (this.hasStarted) refuse('PARTY_STARTED');
    if (this.guests.length >= this.seats) refuse('PARTY_FULL');
    if (player.get(GDUserInfo).level < this.room.playerLevelLimit) refuse('LEVEL_NOT_ENOUGH');
    this.seat(player);
  }

  private seat(player: Player) {
    const { clock, world } = player.server;
    const member = world.create(GDAnchorPlayerData, {
      playerUid: player.uid,
      player: addressOf(player.get(GDUserInfo)),
      enterRoomTime: clock.now(),
      roomId: this.room.roomId,
    });
    this.guests.push(player);
    this.room.members.set(player.id, addressOf(member));
    this.welcome(player);
  }

  private welcome(player: Player) {
    player.get(PartyGoer).party = this;
    Object.assign(player.get(GDAnchorSelf), {
      ...{ currentRoomId: this.room.roomId, startTime: 0, endTime: 0, tradeData: '' },
      // He has seen what became of the last party, or it doesn't matter any more.
      ...{ lastKickedAt: 0, lastDisbandedAt: 0 },
    });
  }

  /** Lets others come one by one while there is a seat. */
  private wait() {
    this.host.server.clock.after(PAUSE, () => {
      if (this.hasStarted || this.isOver) return;
      this.invite();
      this.wait();
    });
  }

  /** Somebody whom nobody plays comes in. */
  invite() {
    if (this.guests.length >= this.seats - this.reserved) return;
    for (let count = HOSTS + 1; count <= CROWD; count++) {
      const somebody = others(this.host, count)[count - 1];
      if (this.known.has(somebody)) continue;
      this.known.add(somebody);
      if (somebody.get(GDUserInfo).level < this.room.playerLevelLimit) continue;
      this.seat(somebody);
      return;
    }
  }

  // ---- Going

  leave(player: Player) {
    this.guests.splice(this.guests.indexOf(player), 1);
    this.room.members.delete(player.id);
    this.forget(player);
  }

  private forget(player: Player) {
    player.get(PartyGoer).party = null;
    const { roomId } = this.room;
    Object.assign(player.get(GDAnchorSelf), { lastRoomId: roomId, currentRoomId: 0, startTime: 0, endTime: 0 });
  }

  remove(player: Player) {
    const lastKickedAt = player.server.clock.now();
    this.leave(player);
    const self = player.get(GDAnchorSelf);
    self.lastKickedAt = lastKickedAt;
    const { anchorUid, roomId, roomName: anchorName } = this.room;
    const told = { roomId, anchorUid, anchorName, kickedPlayerUid: player.uid, lastKickedAt };
    player.notify(self, 'AnchorKickUserNotify', make(EvtAnchorKickUserNotify, told));
  }

  disband() {
    const lastDisbandedAt = this.host.server.clock.now();
    const { anchorUid, roomId } = this.room;
    this.room.isRemove = true;
    for (const player of [this.host, ...this.guests]) {
      this.forget(player);
      player.get(GDAnchorSelf).lastDisbandedAt = lastDisbandedAt;
    }
    for (const guest of this.guests) {
      const told = make(EvtAnchorDisbandRoomNotify, { roomId, anchorUid, lastDisbandedAt });
      guest.notify(guest.get(GDAnchorSelf), 'AnchorDisbandRoomNotify', told);
    }
  }

  // ---- The game

  /** Everybody sees the last seconds before it. */
  start() {
    const { clock, config } = this.host.server;
    const startTime = clock.now() + COUNTDOWN;
    const endTime = startTime + 1000 * config.SettingConfig.rumorSingleTime;
    Object.assign(this.room, { gameStartTime: startTime, gameEndTime: endTime });
    this.host.get(GDAnchorSelf).useNumberOfGames++;
    for (const player of [this.host, ...this.guests]) {
      Object.assign(player.get(GDAnchorSelf), { startTime, endTime });
    }
    clock.at(startTime, () => {
      if (!this.room.isRemove) this.play();
    });
  }

  private play() {
    const { anchorUid, gameEndTime, gameStartTime: startTime, roomId } = this.room;
    this.trade = new PartyTrade(this.host, this.guests, roomId, gameEndTime);
    for (const guest of this.guests) {
      const told = make(EvtAnchorGameStartNotify, { roomId, anchorUid, startTime });
      guest.notify(guest.get(GDAnchorSelf), 'AnchorGameStartNotify', told);
    }
  }
}
