import { GDPlayer, GDUserInfo } from '../../net/player.records';
import {
  addFields,
  address,
  boolean,
  entity,
  enumeration,
  int32,
  int64,
  map,
  message,
  text,
  words,
} from '../../net/records';
import { GDAnchorTrade } from './partyTrade.records';

/** The games that can be played at a party; rows of AnchorMode. */
export const EMAnchorMode = enumeration({ Trade: 1 });

// ---- A room, which players find by its number

/** A guest. */
export const GDAnchorPlayerData = entity({
  playerUid: int64,
  player: address(GDUserInfo),
  enterRoomTime: int64,
  roomId: int64,
});

export const GDAnchorRoom = entity({
  roomId: int64,
  anchorUid: int64, // the host, who is none of the members
  roomName: words(32),
  mode: int32, // EMAnchorMode
  members: map(text, address(GDAnchorPlayerData)), // by the players' ids
  gameStartTime: int64, // 0: not started
  playerLevelLimit: int32,
  gameEndTime: int64, // 0: not started
  isRemove: boolean,
});

// ---- What a player asks for; uids are the players' own unless said otherwise

export const ReqAnchorRoomInfo = message({ roomId: int64 });
export const RespAnchorRoomInfo = message({ roomInfo: address(GDAnchorRoom) });

/** Brings the number of games that a host has used up to date. */
export const ReqCheckAnchorGameOfNumber = message();
export const RespCheckAnchorGameOfNumber = message();

export const ReqAnchorCreateRoom = message({
  mode: int32,
  anchorUid: int64,
  levelLimit: int32, // 0: none
  roomUid: int64, // the room's number
});
export const RespAnchorCreateRoom = message({ roomId: int64 });

export const ReqAnchorEnterRoom = message({ roomId: int64, userUid: int64 });
export const RespAnchorEnterRoom = message();

export const ReqAnchorKickUser = message({ userUid: int64 /* the guest */, anchorUid: int64 });
export const RespAnchorKickUser = message();

export const ReqAnchorDisbandRoom = message({ anchorUid: int64 });
export const RespAnchorDisbandRoom = message();

export const ReqAnchorStartGame = message();
export const RespAnchorStartGame = message();

export const ReqAnchorLeaveRoom = message({ userUid: int64 });
export const RespAnchorLeaveRoom = message();

/** No client sends it. */
export const ReqAnchorCleanRoomData = message({ userUid: int64, roomId: int64 });
export const RespAnchorCleanRoomData = message();

// ---- What a player hears of

export const EvtAnchorKickUserNotify = message({
  roomId: int64,
  anchorUid: int64,
  kickedPlayerUid: int64,
  anchorName: words(32),
  lastKickedAt: int64,
});
export const EvtAnchorDisbandRoomNotify = message({ roomId: int64, anchorUid: int64, lastDisbandedAt: int64 });
export const EvtAnchorGameStartNotify = message({ roomId: int64, anchorUid: int64, startTime: int64 });
/** The player has become a host, or is none any more. */
export const EvtAnchorIdentityChangeNotify = message();

/** What a player has to do with parties. */
export const GDAnchorSelf = entity(
  {
    lastRoomId: int64, // from which he was removed, or that was closed
    lastKickedAt: int64, // 0: never
    currentRoomId: int64, // 0: he is in none
    useNumberOfGames: int32, // games that he has hosted today
    isAnchor: boolean, // he may host
    startTime: int64, // of his game; 0: not started
    endTime: int64,
    tradeData: address(GDAnchorTrade),
    lastDisbandedAt: int64, // 0: never
  },
  {
    requests: {
      RoomInfo: [ReqAnchorRoomInfo, RespAnchorRoomInfo],
      CheckAnchorGameOfNumber: [ReqCheckAnchorGameOfNumber, RespCheckAnchorGameOfNumber],
      CreateRoom: [ReqAnchorCreateRoom, RespAnchorCreateRoom],
      KickUser: [ReqAnchorKickUser, RespAnchorKickUser],
      DisbandRoom: [ReqAnchorDisbandRoom, RespAnchorDisbandRoom],
      StartGame: [ReqAnchorStartGame, RespAnchorStartGame],
      EnterRoom: [ReqAnchorEnterRoom, RespAnchorEnterRoom],
      LeaveRoom: [ReqAnchorLeaveRoom, RespAnchorLeaveRoom],
    },
    notifies: {
      AnchorKickUserNotify: EvtAnchorKickUserNotify,
      AnchorDisbandRoomNotify: EvtAnchorDisbandRoomNotify,
      AnchorGameStartNotify: EvtAnchorGameStartNotify,
      AnchorIdentityChange: EvtAnchorIdentityChangeNotify,
    },
  },
);

addFields(GDPlayer, { anchorSelf: address(GDAnchorSelf) });
