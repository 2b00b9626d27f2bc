import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import {
  addFields,
  addRequests,
  address,
  entity,
  enumeration,
  int32,
  map,
  message,
  record,
  text,
} from '../../net/records';

/** What one unit of a blueprint's line is. The colours have the numbers of `EMGemColor`. */
export const EMGemRule = enumeration({
  /** A cell of that colour. */
  Red: 1,
  Yellow: 2,
  Blue: 3,
  Green: 4,
  /** A cell of the board that no gem covers. */
  Empty: 5,
  Gem: 6,
  /** A cell of any colour. */
  Tile: 7,
  /** The whole board. */
  Fill: 8,
  Rainbow: 100,
});

/** A gem on the board. */
export const GDGemSlotItem = record({
  /** Column and row of the upper left corner of its shape, from 0. */
  x: int32,
  y: int32,
  itemId: text,
});

export const GDGemPlan = record({
  gems: map(text, GDGemSlotItem), // by item id
});

/** How the player has laid his gems. All plans are for the one blueprint that he wears. */
export const GDPlayerGems = entity({
  gemPlans: map(int32, GDGemPlan), // from 0
  currentGemPlanIndex: int32,
});

/** Stores where all gems of the current plan lie: the column and the row of each, by item id. */
export const ReqSaveGems = message({ x: map(text, int32), y: map(text, int32) });
export const RespSaveGems = message();

/** Changes to another plan. */
export const ReqSwtichGemPlan = message({
  index: int32, // from 0
});
export const RespSwtichGemPlan = message();

/** Tries to make a better gem of three. */
export const ReqCombineGem = message({
  gemIds: map(int32, text), // in the order in which they were chosen, from 0
});
export const RespCombineGem = message({
  awards: map(int32, GDAward), // empty: it failed
});

/** The protocol knows these; nothing sends them. */
export const ReqInlayUp = message({ pos: int32 });
export const RespInlayUp = message();
export const ReqInlayDown = message({ pos: int32 });
export const RespInlayDown = message();

addFields(GDPlayer, { playerGems: address(GDPlayerGems) });
addRequests(GDPlayer, {
  SaveGems: [ReqSaveGems, RespSaveGems],
  SwitchGemPlan: [ReqSwtichGemPlan, RespSwtichGemPlan],
  CombineGem: [ReqCombineGem, RespCombineGem],
});
