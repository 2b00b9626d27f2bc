import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import {
  addFields,
  addRequests,
  address,
  boolean,
  entity,
  int32,
  int64,
  map,
  message,
  record,
  text,
} from '../../net/records';

/** One tile of the board on which mythics are drawn. What else it is called and does stands in `MythicsMap`. */
export const GDMythicMapTile = record({
  tileId: int32,
  position: int32, // the board lists its tiles by this
  itemId: int32, // the mythic; 0: none
  times: int32, // how many further landings it brings
  universalFragment: int32, // how many it gives
});

/** What one landing of a draw brought. */
export const GDMythicLogItem = record({
  isRefresh: boolean, // it put tickets on other tiles
  itemId: int32, // the mythic; 0: none
  count: int32,
  gotMythicTicket: int32,
  gotUniversalFragment: int32,
});

export const GDMythicLog = entity({
  createdAt: int64,
  multi: int32, // how many landings the draw had
  items: map(int32, GDMythicLogItem),
});

/** The player's board and his draws. */
export const GDMythicInfo = entity({
  free: int32, // free draws used
  refreshAt: int64, // when the free ones last came back
  costGold: int32, // of a draw for gold
  productMythicTicket: [6, map(int32, int32)], // tickets that lie on the tiles, by tile id
  logs: map(int32, address(GDMythicLog)),
  nextRefreshAt: int64,
  mapTiles: map(int32, GDMythicMapTile),
  universalFragment: int32,
});

addFields(GDPlayer, { mythicInfo: address(GDMythicInfo) });

/** Where one draw landed on the board, and what that brought. */
export const GDExtractMythicResult = record({
  templateId: int32, // id of the tile
  mythicId: text, // id of the mythic's item
  productMythicTicket: int32, // tickets won
  changedMythicTicketProduct: map(int32, int32), // tickets that lie on tiles now, by tile id
  universalFragment: int32, // fragments won
});

/** Draws mythics. */
export const ReqExtractMythics = message({
  costType: int32, // -1: a free draw, 0: for tickets, 1: for gold
});
export const RespExtractMythics = message({
  awards: map(int32, GDAward),
  result: [3, map(int32, GDExtractMythicResult)], // in their order, from 0
});

/** Activates a mythic, or raises its level. */
export const ReqUpgradeMythic = message({
  mythicId: text, // id of its item
});
export const RespUpgradeMythic = message();

addRequests(GDPlayer, {
  ExtractMythics: [ReqExtractMythics, RespExtractMythics],
  UpgradeMythic: [ReqUpgradeMythic, RespUpgradeMythic],
});
