import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addRequests, int32, map, message, record, text } from '../../net/records';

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
