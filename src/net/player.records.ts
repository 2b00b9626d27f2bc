import { ReqGetServerTime, RespGetServerTime } from './global.records';
import {
  address,
  boolean,
  entity,
  enumeration,
  float32,
  int32,
  int64,
  map,
  message,
  record,
  text,
  words,
} from './records';

export const EMFeatureFlags = enumeration({ Mythic: 1, Home: 2 });

/** How a bonus, a speed-up or an advertised offer is paid. */
export const EMBounsType = enumeration({
  /** In the request's own way, or not at all. */
  None: 0,
  Video: 1,
  Share: 2,
  /** Diamonds in place of the video. */
  CostDiamond: 3,
});

/** What an update of the own profile changes. */
export const UIUpdateType = enumeration({ HeadAndNick: 0, HeadOnly: 1 });

/** How far the player has come in one chapter. */
export const GDChapterInfo = record({
  defeatedMonster: int32, // stages defeated so far
  chapterId: [4, int32],
  rewardGot: boolean,
});

export const ReqUpdateClientSave = message({ entries: map(text, text) });
export const RespUpdateClientSave = message();

export const ReqUpdateUserInfo = message({
  platform: text, // the platform's operator type
  platformToken: text, // what the host gave when the player agreed
  updateType: UIUpdateType,
});
export const RespUpdateUserInfo = message();

/** For hosts that tell the client itself what the player is called. */
export const ReqUpdateUserInfo2 = message({ nickname: text, avatarUrl: text, updateType: UIUpdateType });
export const RespUpdateUserInfo2 = message();

/**
 * The player. A text is the address of the entity that holds this part of him; the feature that the part belongs to says
 * whose, with `addFields`.
 */
export const GDPlayer = entity(
  {
    /** The number that players tell each other. */
    uid: int64,
    userInfo: address(() => GDUserInfo),
    defeatedMonsters: map(int32, int32),
    battleTargets: map(int32, text), // by place in the list, from 0
    robbedLog: map(int32, text), // by place in the list, from 0
    chapters: map(int32, GDChapterInfo),
    /** The player lets the game use the name and picture of his account. */
    authed: boolean,
    /** The client's own notes, kept for it. */
    clientSave: map(text, text),
    mailBox: text,
    notices: text,
    mainTaskInfo: text,
    mythicInfo: text,
    battleRankRewardGot: map(int32, boolean),
    featureFlags: map(EMFeatureFlags, boolean),
    home: text,
    rogueTowerInfo: text,
    purchaseOrders: map(text, text),
    guildPlayer: text,
    requestingGuilds: map(text, text),
    growthGiftInfo: text,
    lastSendBoxUpgradeHelpRequestToGuild: int64,
    glory: text,
    turntable: text,
    mounts: text,
    newServerActivity: text,
    notificationSettings: text,
    wildBossInfo: text,
    shopData: text,
    hunter: text,
    monthCards: text,
    popupPackages: text,
    fishBase: text,
    fishAtlases: map(int32, text), // by the fish's row
    fishFetters: map(int32, text),
    fishEquips: map(int32, text), // by slot
    fishOrders: map(int32, text),
    fishBox: text,
    fishScenes: map(int32, text), // by the scene's row
    fishSilverShop: text,
    finalProperties: address(() => GDFinalProperties),
    playerBaseInfo: address(() => GDPlayerBaseInfo),
    playerItems: address(() => GDPlayerItems),
    playerGems: text,
    playerEquips: text,
    wheelFestival: text,
    inviteNewActivity: text,
    dynamicConfigs: text,
    activity: text,
    drone: text,
    crossBattle: text,
    trade: text,
    picVerifyPlayerKey: text,
    guildBoss: text,
    playerPet: text,
    fireworksAct: text,
    fireworksShopGoods: text,
    aide: text,
    guildBattleSelf: text,
    playerFishAct: text,
    gallery: text,
    anchorSelf: text,
  },
  {
    requests: {
      UpdateUserInfo: [ReqUpdateUserInfo, RespUpdateUserInfo],
      UpdateUserInfo2: [ReqUpdateUserInfo2, RespUpdateUserInfo2],
      UpdateClientSave: [ReqUpdateClientSave, RespUpdateClientSave],
      GetServerTime: [ReqGetServerTime, RespGetServerTime],
    },
  },
);

export const GDPlayerWatcher = entity();

/** The player's counters. Times are epoch milliseconds; 0: not set. */
export const GDPlayerBaseInfo = entity({
  exp: int32, // within the level
  level: int32,
  gold: int32,
  diamond: int32,
  boxCount: int32,
  /** Row of ChestConfig. */
  boxLevel: [7, int32],
  boxUpgrading: boolean,
  boxUpgradeFinishAt: int64,
  battleScore: int32,
  ticket: int32,
  /** Orders bought for the next box level, and so the index of the next one's price. */
  boxUpgradeOrder: int32,
  protectEndAt: int64,
  lastReduceBoxUpgradeTimeByAd: int64,
  wingLevel: [19, int32],
  wingTicket: int32,
  boostTicket: int32,
  gemTicket: int32,
  mythicTicket: int32,
  adBuyBoxTimes: int32,
  diamondBuyBoxTimes: int32,
  buyBoxTimesRefreshAt: int64,
  diamondBuyBoxPrice: int32,
  rogueTowerCoin: int32,
  totalOpenBox: int32,
  /** Diamonds for a group of boxes, how many it holds, and how many groups are left. */
  buyBoxPrice: int32,
  buyBoxGotCount: int32,
  buyBoxGroupLimit: int32,
  wingStage: int32,
  wingStageLevel: int32,
  wingExp: int32,
  wingGoldenTicket: int32,
  pendingWeeklyBattleRankAward: boolean,
  pendingDailyBattleRankAward: boolean,
  weeklyBattleRoundEndAt: int64,
  dailyBattleRoundEndAt: int64,
  nextCanRefreshBattleTargetAt: int64,
  dailyGotBattleTicketCount: int32,
  lastGotBattleTicketAt: int64,
  lastSendBoxUpgradeHelpRequestToGuild: int64,
  guildLeavePunishEndAt: int64,
  nextCanAdBuyBoxAt: int64,
  harvestTicket: int32,
  harvestTicketFragment: int32,
  wingGodTicket: int32,
  /** Counts for the day of the last gain. */
  dailyGotHarvestTicketFragmentCount: int32,
  lastGotHarvestTicketFragmentAt: int64,
  guildRaceTicket: int32,
  gemTicketSenior: int32,
  weeklyFishLevel: int32,
  weeklyBattleLevel: int32,
  weeklyBoxLevel: int32,
  plantKettle: int32,
  plantVal: int32,
  luckRabbitFeet: int32,
  islandActCoin: int32,
  islandShopCoin: int32,
  crystalCoin: int32,
  /** Draws towards the next guaranteed crystal of the best quality. */
  crystalMustQ6: int32,
  boxLevelStone: int32,
  dailyExpireAt: int64,
  dailyWingLevelUp: int32,
  changeAvatarExpireAt: int64,
});

/** What every player may see of another. */
export const GDUserInfo = entity({
  name: words(32),
  /** A picture of the game by its name, or the location of a remote one; empty: the default picture. */
  avatar: text,
  guildInfo: text, // address
  guildMember: text, // address
  gloryLevel: int32,
  title: int32, // row of TitleConfig
  level: int32,
  serverId: int32,
  titleEndTime: [13, int64],
});

/** The player's bag. */
export const GDPlayerItems = entity({
  items: map(text, text), // addresses by item id
  /** The piece from the last opened box that waits for its player's decision; empty: none. */
  tempEquipId: text,
});

/** The attributes that a player fights with, all of his things included. */
export const GDFinalProperties = entity({
  properties: map(int32, float32), // by row of AttributeConfig
});
