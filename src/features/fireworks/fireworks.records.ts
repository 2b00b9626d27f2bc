import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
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
import { GDRankPlayer } from '../arena/ranking/ranks.records';
import { GDShopGoodsInfo } from '../shops/shops.records';
import {
  EvtFireworksEntrustFinishNotify,
  EvtFireworksEntrustUpdateNotify,
  ReqFireworksMarketBuy,
  ReqFireworksMarketBuyList,
  ReqFireworksMarketBuyNpc,
  ReqFireworksMarketCommitEntrust,
  ReqFireworksMarketEntrustInfo,
  ReqFireworksMarketFinishEntrust,
  ReqFireworksMarketMyEntrust,
  ReqFireworksMarketSell,
  ReqFireworksMarketSellList,
  RespFireworksMarketBuy,
  RespFireworksMarketBuyList,
  RespFireworksMarketBuyNpc,
  RespFireworksMarketCommitEntrust,
  RespFireworksMarketEntrustInfo,
  RespFireworksMarketFinishEntrust,
  RespFireworksMarketMyEntrust,
  RespFireworksMarketSell,
  RespFireworksMarketSellList,
} from './market/market.records';

/** Where festival goods come from. */
export const EMFireworksSourceType = enumeration({ Box: 1, Fish: 2, Home: 3, Arena: 4 });
/** What a task counts. */
export const EMFireworksTaskType = enumeration({ Fire: 1, Compose: 2, ShopCost: 3 });

export const ReqFireworksInfo = message();
/** All 0: there is no festival. */
export const RespFireworksInfo = message({
  startTime: int64, // also tells one festival from another
  endTime: int64, // closes then
  dropEnd: int64, // from here on it only winds up
});

// ---- Making

export const ReqFireworksCompose = message({ index: int32 }); // row of FireworksCompose
export const RespFireworksCompose = message({
  awards: map(int32, GDAward),
  isPerfect: boolean, // a great success
});

/** Buys all materials that are missing: "goods id,count,goods id,count". */
export const ReqFireworksQuickBuy = message({ shopItems: text });
export const RespFireworksQuickBuy = message({ awards: map(int32, GDAward) });

/** The player helps a friend, who has asked with a link. */
export const ReqFireworksAcceptComposeInvite = message({ inviteId: text }); // id of that friend
export const RespFireworksAcceptComposeInvite = message();

/** Thanks the own helper and lets him go. */
export const ReqFireworksDelComposeInvite = message();
export const RespFireworksDelComposeInvite = message();

// ---- Setting off, tasks

export const ReqFireworksFire = message({ index: int32 }); // row of FireworksFire
export const RespFireworksFire = message({ awards: map(int32, GDAward) });

/** Claims all stages that the player has reached. */
export const ReqFireworksGetTaskAward = message({ taskId: int32 });
export const RespFireworksGetTaskAward = message({ awards: map(int32, GDAward) });

/** The client buys the goods that open a task instead. */
export const ReqFireworksTaskUnlock = message({ taskId: int32 });
export const RespFireworksTaskUnlock = message();

// ---- The coin shop

/** Brings the shop's entity up to date. */
export const ReqFireworksShopInfo = message();
export const RespFireworksShopInfo = message();

export const ReqFireworksShopBuy = message({ goodsId: int32, count: int32 });
export const RespFireworksShopBuy = message({ awards: map(int32, GDAward) });

// ---- Rankings: of the makers by day, of the shows over the whole festival. Places count from 0, -1: none.

export const ReqRankFireworksSkillful = message();
export const RespRankFireworksSkillful = message({
  players: map(int32, address(GDRankPlayer)), // by place
  ranks: map(int32, int32), // their points, by place
  selfRank: int32,
});

export const ReqRankFireworksShow = message();
export const RespRankFireworksShow = message({
  players: map(int32, address(GDRankPlayer)),
  ranks: map(int32, int32),
  selfRank: int32,
});

/** The own place among the makers of one day, which its 0:00 names. */
export const ReqRankMyFireworksSkillful = message({ dayZero: int64 });
export const RespRankMyFireworksSkillful = message({ selfRank: int32, score: int32 });

export const ReqFireworksSkillfulRankAward = message({ actStart: int64, dayZero: int64 });
export const RespFireworksSkillfulRankAward = message({ awards: map(int32, GDAward) });

export const ReqFireworksShowRankAward = message({ actStart: int64 });
export const RespFireworksShowRankAward = message({ awards: map(int32, GDAward) });

// ---- What the player has

/** Who helps the player to make fireworks. */
export const GDFireworksHelper = entity({
  playerId: text, // empty: nobody
  name: words(32),
  img: text,
  skillfulPoint: int32,
});

export const GDFireworksTask = entity({
  taskId: int32, // row of FireworksTask
  type: int32, // EMFireworksTaskType
  count: int32,
  isUnlock: boolean,
  awardStatus: map(int32, boolean), // claimed, by the stage's number from 1 on
});

/** The player's part in the festival. Days are named by their 0:00. */
export const GDFireworksAct = entity(
  {
    actStartTime: int64, // the festival that it belongs to
    fireCoin: int32,
    fireBindCoin: int32,
    fireA: int32,
    fireB: int32,
    tubeA: int32,
    tubeB: int32,
    firecracker: int32,
    fireworks: int32,
    /** His practice in making, by which makers are ranked. */
    skillfulPoint: int32,
    /** What his shows were worth, by which they are ranked. */
    showPoint: int32,
    skillfulRankGotAwards: map(int64, boolean), // claimed, by day
    showRankGotAward: boolean,
    tasks: map(int32, address(GDFireworksTask)), // by row of FireworksTask
    sourceDailyCount: map(int32, int32), // found today, by EMFireworksSourceType
    lastDropTime: int64,
    helper: address(GDFireworksHelper),
    myOrders: map(text, int32),
    cardIds: map(int32, int32),
  },
  {
    requests: {
      FireworksInfo: [ReqFireworksInfo, RespFireworksInfo],
      FireworksCompose: [ReqFireworksCompose, RespFireworksCompose],
      FireworksQuickBuy: [ReqFireworksQuickBuy, RespFireworksQuickBuy],
      FireworksAcceptComposeInvite: [ReqFireworksAcceptComposeInvite, RespFireworksAcceptComposeInvite],
      FireworksDelComposeInvite: [ReqFireworksDelComposeInvite, RespFireworksDelComposeInvite],
      FireworksFire: [ReqFireworksFire, RespFireworksFire],
      FireworksGetTaskAward: [ReqFireworksGetTaskAward, RespFireworksGetTaskAward],
      FireworksShopInfo: [ReqFireworksShopInfo, RespFireworksShopInfo],
      RankFireworksSkillful: [ReqRankFireworksSkillful, RespRankFireworksSkillful],
      RankFireworksShow: [ReqRankFireworksShow, RespRankFireworksShow],
      RankMyFireworksSkillful: [ReqRankMyFireworksSkillful, RespRankMyFireworksSkillful],
      FireworksSkillfulRankAward: [ReqFireworksSkillfulRankAward, RespFireworksSkillfulRankAward],
      FireworksShowRankAward: [ReqFireworksShowRankAward, RespFireworksShowRankAward],
      FireworksMarketBuyList: [ReqFireworksMarketBuyList, RespFireworksMarketBuyList],
      FireworksMarketSellList: [ReqFireworksMarketSellList, RespFireworksMarketSellList],
      FireworksMarketMyEntrust: [ReqFireworksMarketMyEntrust, RespFireworksMarketMyEntrust],
      FireworksMarketEntrustInfo: [ReqFireworksMarketEntrustInfo, RespFireworksMarketEntrustInfo],
      FireworksMarketCommitEntrust: [ReqFireworksMarketCommitEntrust, RespFireworksMarketCommitEntrust],
      FireworksMarketFinishEntrust: [ReqFireworksMarketFinishEntrust, RespFireworksMarketFinishEntrust],
      FireworksMarketBuy: [ReqFireworksMarketBuy, RespFireworksMarketBuy],
      FireworksMarketSell: [ReqFireworksMarketSell, RespFireworksMarketSell],
      FireworksMarketBuyNpc: [ReqFireworksMarketBuyNpc, RespFireworksMarketBuyNpc],
    },
    notifies: {
      FireworksEntrustUpdateNotify: EvtFireworksEntrustUpdateNotify,
      FireworksEntrustFinishNotify: EvtFireworksEntrustFinishNotify,
    },
  },
);

/** What the player has bought in the coin shop. */
export const GDFireworksShop = entity(
  { fireworksShopGoods: map(int32, GDShopGoodsInfo) },
  { requests: { FireworksShopBuy: [ReqFireworksShopBuy, RespFireworksShopBuy] } },
);

addFields(GDPlayer, {
  fireworksAct: address(GDFireworksAct),
  fireworksShopGoods: address(GDFireworksShop),
});
