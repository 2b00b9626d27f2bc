import { GDAward } from '../../items/items.records';
import { EMBounsType, GDPlayer } from '../../net/player.records';
import { addRequests, int32, map, message, text } from '../../net/records';

/** Opens boxes. The best piece in them waits for the player's decision. */
export const ReqOpenBox = message({
  multi: int32, // how many boxes
});
export const RespOpenBox = message({ awards: map(int32, GDAward) });

/** Buys the next order for the box's next level. */
export const ReqCommitBoxUpgradeOrder = message();
export const RespCommitBoxUpgradeOrder = message();

/** Begins the level-up. */
export const ReqUpgradeBoxLevel = message();
export const RespUpgradeBoxLevel = message();

/** Shortens the level-up that is under way. */
export const ReqReduceBoxUpgradeTime = message({
  bonusType: EMBounsType, // None: with tickets
  useBoostTicketCount: int32,
});
export const RespReduceBoxUpgradeTime = message();

/** Shortens that of a fellow guild member. */
export const ReqHelpBoxUpgrade = message({ targetPlayerId: text });
export const RespHelpBoxUpgrade = message();

/** Buys a group of boxes for diamonds. */
export const ReqBuyBoxGroup = message();
export const RespBuyBoxGroup = message();

export const ReqAdBuyBox = message({ bonusType: EMBounsType });
export const RespAdBuyBox = message();

/** Collects the gold that came in while the player was away. */
export const ReqGetOfflineGold = message();
export const RespGetOfflineGold = message();

/** Doubles what comes in from now on, for a time. */
export const ReqDoubleOfflineGold = message({ bonusType: EMBounsType });
export const RespDoubleOfflineGold = message();

addRequests(GDPlayer, {
  OpenBox: [ReqOpenBox, RespOpenBox],
  CommitBoxUpgradeOrder: [ReqCommitBoxUpgradeOrder, RespCommitBoxUpgradeOrder],
  UpgradeBoxLevel: [ReqUpgradeBoxLevel, RespUpgradeBoxLevel],
  ReduceBoxUpgradeTime: [ReqReduceBoxUpgradeTime, RespReduceBoxUpgradeTime],
  HelpBoxUpgrade: [ReqHelpBoxUpgrade, RespHelpBoxUpgrade],
  BuyBoxGroup: [ReqBuyBoxGroup, RespBuyBoxGroup],
  AdBuyBox: [ReqAdBuyBox, RespAdBuyBox],
  GetOfflineGold: [ReqGetOfflineGold, RespGetOfflineGold],
  DoubleOfflineGold: [ReqDoubleOfflineGold, RespDoubleOfflineGold],
});
