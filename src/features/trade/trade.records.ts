import { GDAward } from '../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../net/player.records';
import { addFields, address, boolean, entity, int32, int64, map, message, record, text } from '../../net/records';

// ---- The boat at the quay

/** What a boat offers of one kind of goods. */
export const GDTradeBoatShop = record({
  id: [0, text],
  goodsId: int32, // row of TradeGoods
  price: int32, // for one
  rumourId: [4, int32], // row of TradeRumor that this price has settled; 0: none
  rumourType: int32, // 1: it was true, 2: false, 3: the opposite came about
});

/** The rumour that a boat brings. */
export const GDTradeBoatInfo = entity({
  rumourId: int32, // row of TradeRumor; 0: none
  expireTime: [4, int64], // 0: never
  _startTime: int64,
});

export const GDTradeBoat = entity({
  seq: int64, // which visit of the round this is; purchases and sales name it
  goods: map(text, text),
  goodsExpireTime: [4, int64], // when it leaves
  info: [6, address(GDTradeBoatInfo)],
  shopGoods: map(text, GDTradeBoatShop),
});

// ---- A round

/** What lies in the warehouse of one kind of goods. */
export const GDTradeRoundBag = entity({
  goodsID: int32, // row of TradeGoods
  goodsCnt: int32, // 0: all of it is sold
  avgPrice: [4, int64], // paid for one
});

/** One of those who trade against each other. */
export const GDTradeMember = entity({
  userInfo: address(GDUserInfo),
  assets: int64, // coins, and a part of what his goods have cost
  tradeTime: int64, // of his last trade
  enterRoomTime: int64,
});

export const GDTradeGroup = entity({ members: map(text, address(GDTradeMember)) });

export const ReqTradeBuy = message({ boatSeq: int64, goodsId: int32, goodsCnt: int32 });
export const RespTradeBuy = message();

export const ReqTradeSell = message({ boatSeq: int64, goodsId: int32, goodsCnt: int32 });
export const RespTradeSell = message({ awards: map(int32, GDAward) });

/** Buys so many extensions of the warehouse. */
export const ReqTradeExtCap = message({ cnt: int32 });
export const RespTradeExtCap = message();

export const ReqTradeFinalAward = message({ specRank: int32 }); // always 1
export const RespTradeFinalAward = message({
  awards: map(int32, GDAward),
  myRank: int32, // from 1
});

export const GDTradeRound = entity(
  {
    groupId: [2, text],
    capExtCnt: int32, // extensions of the warehouse bought
    coin: int64,
    bag: map(int32, address(GDTradeRoundBag)),
    group: address(GDTradeGroup),
    boat: address(GDTradeBoat),
    finalAward: int32, // above 0 once it was given
    endAt: int64,
    extraCap: [13, int32], // more room from the start
  },
  {
    requests: {
      Buy: [ReqTradeBuy, RespTradeBuy],
      Sell: [ReqTradeSell, RespTradeSell],
      ExtCap: [ReqTradeExtCap, RespTradeExtCap],
      FinalAward: [ReqTradeFinalAward, RespTradeFinalAward],
    },
  },
);

// ---- What a player keeps from round to round

/** A friend who has come to help. What he brings is a secret until the player looks. */
export const GDTradeInvite = entity({
  userInfo: address(GDUserInfo),
  isActivate: boolean, // the player has looked
  isUse: boolean, // he helps in the next rounds
  type: int32, // 1: more room, 2: more coins; 0 until the player has looked
  num: int32, // how much more
});

export const GDPlayerTradeTask = entity({
  taskId: int32,
  need1: int32,
  need2: int32,
  cur: int32,
  gotAward: boolean,
  name: text,
  desc: text,
  itemType: map(int32, int32),
  itemCount: map(int32, int32), // by the keys of `itemType`
  group: int32, // of each group the player sees one task at a time
  taskType: int32,
  name_c: text,
  desc_c: text,
});

/** When boats trade. */
export const GDTradeActivity = entity({
  startAt: [2, int64], // 0: not planned
  endAt: int64,
  weekDay: map(int32, boolean),
  limitAt: [6, int64], // until when one can join; 0: always
});

export const GDTradeDaily = entity({
  joinCnt: int32,
  expireTime: int64, // from then on it counts as 0
});

/** Joins a round, with more coins for diamonds. */
export const ReqTradeJoin = message({ withGem: int32 }); // 1: for diamonds
export const RespTradeJoin = message({ awards: map(int32, GDAward), gotExp: int32 });

/** Becomes the helper of the player who has invited him. */
export const ReqTradeAcceptInvite = message({ targetId: text });
export const RespTradeAcceptInvite = message({ rs: int32 });

/** Looks what a helper brings. */
export const ReqTradeActivateInviteBuff = message({ idx: int32 }); // key of `invite`
export const RespTradeActivateInviteBuff = message();

/** Chooses who helps in the next rounds. */
export const ReqTradeUseInviteBuff = message({ uses: map(int32, boolean) }); // by the keys of `invite`
export const RespTradeUseInviteBuff = message();

export const ReqTaskGetAward = message({ taskId: int32 });
export const RespTaskGetAward = message({ awards: map(int32, GDAward) });

export const GDPlayerTrade = entity(
  {
    round: address(GDTradeRound), // the last one that he has joined
    activity: address(GDTradeActivity),
    everBestRank: int32,
    tradeMedal: [5, int32],
    everBestCoin: int64,
    task: map(int32, address(GDPlayerTradeTask)),
    today: address(GDTradeDaily),
    invite: map(int32, address(GDTradeInvite)),
  },
  {
    requests: {
      Join: [ReqTradeJoin, RespTradeJoin],
      AcceptInvite: [ReqTradeAcceptInvite, RespTradeAcceptInvite],
      ActivateInviteBuff: [ReqTradeActivateInviteBuff, RespTradeActivateInviteBuff],
      UseInviteBuff: [ReqTradeUseInviteBuff, RespTradeUseInviteBuff],
      TaskGetAward: [ReqTaskGetAward, RespTaskGetAward],
    },
  },
);

addFields(GDPlayer, { trade: address(GDPlayerTrade) });
