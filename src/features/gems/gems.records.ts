import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addRequests, int32, map, message, text } from '../../net/records';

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

addRequests(GDPlayer, {
  SaveGems: [ReqSaveGems, RespSaveGems],
  SwitchGemPlan: [ReqSwtichGemPlan, RespSwtichGemPlan],
  CombineGem: [ReqCombineGem, RespCombineGem],
});
