import { addressOf, make, onNewDay, onNewPlayer, type Player, refuse, type Server, serve, word } from '../../../server';
import {
  EMAnchorMode,
  EvtAnchorIdentityChangeNotify,
  GDAnchorSelf,
  GDAnchorTrade,
  GDPlayer,
} from '../../generated/records';
import { others } from '../../net/player.server';
import { HOSTS, Party, PartyGoer } from './Party';

declare global {
  interface PlayerStart {
    /** He may host parties. */
    host?: boolean;
  }
}

/** Numbers that hosts may choose. */
const FIRST_NUMBER = 1000;
const LAST_NUMBER = 9999;

/** What those hosts do whom nobody plays, so many ms after a player has come to them; their rooms are always open. */
const HOSTED = new Map<number, (party: Party, guest: Player) => void>([
  [1001, (party) => party.start()],
  [1002, (party, guest) => party.remove(guest)],
  [1003, (party) => party.disband()],
]);
const HOST_WAITS = 15_000;
/** Guests who are there before the player. */
const EARLY = 3;

/** By their numbers. */
class Parties {
  readonly all = new Map<number, Party>();
}

export default [
  onNewPlayer((player, { host = false }) => {
    const self = player.get(GDAnchorSelf);
    self.isAnchor = host;
    player.get(GDPlayer).anchorSelf = addressOf(self);
  }),

  onNewDay((player) => {
    player.get(GDAnchorSelf).useNumberOfGames = 0;
  }),

  word('host', 'lets you host parties, or be a guest again', ({ players }) => {
    const player = players.find(({ account }) => account);
    if (!player) return 'Nobody plays yet.';
    const self = player.get(GDAnchorSelf);
    const party = partyOf(player);
    if (party?.host === player) party.disband();
    else party?.leave(player);
    Object.assign(self, { isAnchor: !self.isAnchor, lastDisbandedAt: 0 });
    player.notify(self, 'AnchorIdentityChange', make(EvtAnchorIdentityChangeNotify));
    return self.isAnchor ? 'You can host parties now.' : 'You are a guest again.';
  }),

  serve(GDAnchorSelf, {
    RoomInfo(player, { roomId }, response) {
      const { party } = player.get(PartyGoer);
      if (party?.room.roomId !== roomId) refuse('PARTY_NO_ROOM');
      response.roomInfo = addressOf(party.room);
    },

    // A day's games are counted anew when it begins.
    CheckAnchorGameOfNumber() {},

    CreateRoom(player, { anchorUid, levelLimit, mode, roomUid }, response) {
      const self = player.get(GDAnchorSelf);
      if (!self.isAnchor || anchorUid !== player.uid) refuse('PARTY_NOT_HOST');
      if (mode !== EMAnchorMode.Trade) refuse('NOT_UNLOCKED');
      if (roomUid < FIRST_NUMBER || roomUid > LAST_NUMBER) refuse('PARTY_NO_ROOM');
      if (hasGamesUsedUp(player)) refuse('TIMES_USED_UP');
      if (partyOf(player)) refuse('PARTY_ELSEWHERE');
      if (HOSTED.has(roomUid) || findParty(player.server, roomUid)) refuse('PARTY_TAKEN');
      open(new Party(player, { roomId: roomUid, mode, playerLevelLimit: levelLimit }));
      response.roomId = roomUid;
    },

    EnterRoom(player, { roomId, userUid }) {
      if (userUid !== player.uid) refuse('PARTY_NO_ROOM');
      const party = findParty(player.server, roomId) ?? openHosted(player, roomId) ?? refuse('PARTY_NO_ROOM');
      const current = partyOf(player);
      if (current === party) return;
      if (current) refuse('PARTY_ELSEWHERE');
      party.enter(player);
      const doHost = HOSTED.get(roomId);
      player.server.clock.after(HOST_WAITS, () => {
        if (party.guests.includes(player) && !party.hasStarted && !party.isOver) doHost?.(party, player);
      });
    },

    KickUser(player, { userUid }) {
      const party = hostedBy(player);
      party.remove(party.guests.find(({ uid }) => uid === userUid) ?? refuse('PARTY_GUEST_GONE'));
    },

    DisbandRoom(player) {
      hostedBy(player).disband();
    },

    LeaveRoom(player) {
      const party = partyOf(player) ?? refuse('PARTY_NO_ROOM');
      if (party.host === player) refuse('PARTY_NO_ROOM');
      if (party.hasStarted) refuse('PARTY_STARTED');
      party.leave(player);
    },

    StartGame(player) {
      const party = hostedBy(player);
      if (hasGamesUsedUp(player)) refuse('TIMES_USED_UP');
      if (party.guests.length === 0) refuse('PARTY_EMPTY');
      party.start();
    },
  }),

  serve(GDAnchorTrade, {
    Buy(player, request, _response, trade) {
      traderOf(player, trade).buy(request);
    },

    Sell(player, request, response, trade) {
      response.awards = traderOf(player, trade).sell(request);
    },

    ExtCap(player, { cnt }, _response, trade) {
      traderOf(player, trade).extend(cnt);
    },
  }),
];

/** The party where the player is now; none when it is over. */
function partyOf(player: Player): Party | null {
  const { party } = player.get(PartyGoer);
  return party?.isOver ? null : party;
}

/** One that waits for its host. */
function hostedBy(player: Player): Party {
  const party = partyOf(player);
  if (party?.host !== player) refuse('PARTY_NOT_HOST');
  if (party.hasStarted) refuse('PARTY_STARTED');
  return party;
}

function findParty(server: Server, roomId: number): Party | undefined {
  const party = server.get(Parties).all.get(roomId);
  return party?.isOver ? undefined : party;
}

function open(party: Party): Party {
  party.host.server.get(Parties).all.set(party.room.roomId, party);
  return party;
}

/** The room of somebody whom nobody plays. */
function openHosted(player: Player, roomId: number): Party | undefined {
  const index = [...HOSTED.keys()].indexOf(roomId);
  if (index < 0) return undefined;
  const host = others(player, HOSTS)[index];
  const party = open(new Party(host, { roomId, mode: EMAnchorMode.Trade, playerLevelLimit: 0 }, 2));
  for (let guest = 0; guest < EARLY; guest++) party.invite();
  return party;
}

function hasGamesUsedUp(player: Player) {
  const { anchorDailyNumberOfGames } = player.server.config.AnchorBaseConfig;
  return player.get(GDAnchorSelf).useNumberOfGames >= anchorDailyNumberOfGames;
}

function traderOf(player: Player, trade: GDAnchorTrade) {
  if (player.get(GDAnchorSelf).tradeData !== addressOf(trade)) refuse('TRADE_OVER');
  return player.get(PartyGoer).party?.trade?.traderOf(player) ?? refuse('PARTY_WATCHES');
}
