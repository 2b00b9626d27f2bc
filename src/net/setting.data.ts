import { type Columns, type Text, table } from '../app/data';
import { EMPropertyType, EMValueItemId } from '../items/enums';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Second, minute and hour at which a new day begins for everything that is counted by day. */
const NEW_DAY = '0 0 0 * * ?';

const setting = {
  // Boxes
  /** Boxes that a player can hold. */
  maxBoxCount: 3000,
  /** Box levels from which automatic opening opens two and three at once. */
  entrustDoubleSpeedBoxLevel: 6,
  entrustTripleSpeedBoxLevel: 12,
  /** Seconds that a boost ticket takes off a wait. */
  timeTicketReduceTime: 5 * MINUTE,

  // Videos and payment
  /** Diamonds in place of watching a video. */
  adSkipCost: 20,
  /** How often a video gives its reward. */
  adRewardDefault: 1,
  /** Opened boxes after which the recharge entry shows. */
  topUpOpen: 60,
  /** Highest level at which the first-recharge offer pops up. */
  firstChargePopUpLevel: 30,
  /** Seconds between two such offers. */
  initialPackageCoolDownTime: 6 * HOUR,
  /** Opened boxes after which the player is asked to rate the app. */
  iosRatingPopUpOpenBoxCount: 300,
  /** Rewards a day for the picture verification. */
  pictureDailyRewardLimit: 5,

  // What opens features
  /** The chapter after which gems can be worn. */
  SysOpenGem: 1,

  // Arena and ranks
  /** Tickets that a player can hold, before attributes and helpers add to it. */
  initRivalTicket: 30,
  /** Gold for other opponents. */
  costForNewRivals: 1000,
  /** Where the next band of arena scores begins, and the gold that a fight gives in each band. */
  RivalGoldScoreSection: [1000, 1200, 1500, 2000],
  RivalGoldScoreSectionReward: [200, 400, 700, 1100, 1600],
  /** Places that a rank list asks for at first, and all of them. */
  rankListFirstRequestShow: 20,
  rankListSecondRequestShow: 100,
  peakArenaDailyFreeTicketCount: 5,

  // Wild bosses
  WildBossLimitRefreshTime: NEW_DAY,
  /** Sweeps a day, the free ones included. */
  WildBossSweepCount: 5,
  WildBossFreeSweepCount: 1,

  // Turntable
  /** Free spins that can be bought a day. */
  addTurntableTimeLimit: 5,
  addTurntableLimitRefreshTime: NEW_DAY,
  /** Seconds between two videos for a spin. */
  adCdTurntable: 5 * MINUTE,

  // Gems
  /** Chance of combining three gems of quality 1, 2, and so on. */
  gemCombineStoreRule: [1, 0.9, 0.8, 0.7, 0.6, 0.5, 0.4, 0.3],
  gemMax: 200,

  // Enchanting; times in seconds
  EnchantsActiveTime: 2 * HOUR,
  EnchantsMaxActiveTime: 3 * DAY,
  /** Slots that can give their bonus at the same time. */
  EnchantsMaxActiveType: 4,
  EnchatsActiveCostByDiamond: 50,
  EnchantsActiveTimeByDiamond: DAY,
  /** Enchanting dust for one of each. */
  EnchantsTransformDustToLifeCrystal: 10,
  EnchantsTransformDustToManaCrystal: 10,
  EnchantsTransformDustToCore: 40,

  // Wings
  /** Experience for one level. */
  WingsUpgradeExp: 10,
  /** Gold for one step: the first number, and the second for each stage. */
  WingsUpgradeGoldParameter: [200, 150],
  /** Attributes that can be energised, in the order of their slots. */
  peakArenaWingsAttribute: [EMPropertyType.Hp, EMPropertyType.Atk, EMPropertyType.Def, EMPropertyType.Speed],
  peakArenaGoldCost: 2000,
  /** Most god tickets that one attempt costs. */
  peakArenaWingsLevelCostParameter: 60,
  /** Divisor and power by which the chance falls within a tier. */
  peakArenaWingsLevelProbabilityParameter: [2.2, 2],

  // Mounts
  mountRefreshCostGold: 5000,
  mountRefreshCostDiamond: 100,
  /** Chances of the qualities 7, 5, 4, 3 and 2. */
  mountRefreshWeightShowGold: [0.01, 0.04, 0.15, 0.3, 0.5],
  mountRefreshWeightShowDiamond: [0.05, 0.2, 0.35, 0.25, 0.15],
  mountFuseCostType: EMValueItemId.MountCombineTicket as number,
  mountFuseCostCount: 10,
  /** What a mount needs to take over an attribute, and to give one. */
  mountFussHostQuality: 7,
  mountFuseHostLevel: 20,
  mountFuseGuestQuality: 5,
  mountFuseGuestLevel: 10,

  // Mythics
  /** Free draws a day. */
  MythicFreeCount: 3,
  /** Levels of one stage of a suit; what each of the three suits raises, by how much for a stage and when complete. */
  mythicsStageLevel: 10,
  mythicsStageLevelAttributeType: [EMPropertyType.Atk, EMPropertyType.Hp, EMPropertyType.Def],
  mythicsStageLevelAttributeValue: [0.02, 0.02, 0.02],
  mythicsUnlockAttributeValue: [0.05, 0.05, 0.05],

  // Pets
  PetEggItemId: EMValueItemId.FreeEgg as number,
  PetEggMax: 50,
  PetEggRecoverCount: 1,
  /** Seconds. */
  PetEggRecoverInterval: 10 * MINUTE,
  /** Free eggs for one pet ticket. */
  PetEggsExchangedForPetCoupons: 20,
  /** Player levels that open the cells of the pets' board from the ninth on. */
  petSlotLevels: [8, 12, 16, 20, 25, 30, 40, 50],
  /** Pets that can help the first one. */
  petHelpSlotMax: 3,
  /** What automatic merging buys, and from which quality it keeps pets. */
  petEntrustBuyEggId: 1,
  petEntrustRemainQuality: 4,

  // Fishing
  FishEnergyMax: 100,
  FishEnergyRecoverCount: 1,
  /** Seconds. */
  FishEnergyRecoverInterval: 5 * MINUTE,
  /** For one cast. */
  FishCostEnergy: 1,
  FishCostBait: 1,
  /** The bait that never runs out. */
  fishBaitInitId: 30400001,
  /** The ground whose opening ends the first steps. */
  unlockFishSceneID: 2,
  /** Seconds that a video takes off the aquarium's level-up, and until the next one. */
  fishBoxUpgradeAdVideoReduceTime: 30 * MINUTE,
  adCdFishBoxLevelup: 30 * MINUTE,
  /** Refresh tickets for another order, and order coins for a whole new set. */
  refreshOrderCostRefreshTicket: 1,
  fishOrderRefreshCostCount: 1,

  // Guild
  /** Diamonds for founding one. */
  guildCreateCost: 200,
  /** Seconds that a member's help takes off the level-up of a box. */
  guildBoxHelpReduceTime: 10 * MINUTE,
  /** Seconds that a leader has led at least when another member takes his place. */
  guildLeaderChangeTime: DAY,
  guildBossDailyLimtCount: 3,
  /** Player level from which a group code can be uploaded, and the seconds that it is good for. */
  guildQRUploadingLevelRequest: 30,
  guildQRExpirationTime: 7 * DAY,
  guildRaceOpenTimeShowText: ['每天全天，每14分钟一场', 'All day, a new race every 14 minutes'] as Text,
  /** Tasks in one round, before more are bought, and the diamonds for one more. */
  guildRaceTaskLimit: 5,
  guildRaceExtraTaskCost: 50,
  /** How many more a member may buy. */
  guildRaceExtraTaskLimit: 3,
  /** Score that a member needs for a reward. */
  guildRaceRewardLimitScore: 300,
  /** Seconds in the guild before a member can take part. */
  guildRaceNewMemberLimitTime: DAY,

  // Home
  /** Fields collected in a day at which the workers are no longer fresh, are tired, and are exhausted. */
  HomeNormalValue: 10,
  HomeFatiguedValue: 20,
  HomeOverdrawValue: 30,
  /** Diamonds for the day's first new set of fields, the second, and so on. */
  homeRefreshCost: [20, 40, 60, 80, 100],
  /** Pulling power of one worker, and what the owner has on top in a tie. */
  HomeWokerActionPoint: 100,
  HomeOwnerAdvance: 20,
  MaxPullSpeedParameter: 200,
  /** What low morale leaves of the speed. */
  lowMoraleSpeedPenalty: 0.5,

  // Hunting and tower
  huntCardCost: 30,
  huntOpenShowTxt: ['全天，每轮30分钟', 'all day, 30 minutes a round'] as Text,
  /** Runs a week. */
  towerWeeklyLimit: 7,
  /** Retry coins: diamonds for a purchase, coins that it gives, and purchases in a round. */
  trialCoinBuyingPrice: 50,
  everyPurchaseTrialCoinQuantity: 1,
  trialCoinQuantityLimitPerRound: 3,
  /** Tower coins for each slot for cards, from the first one on, and for another offer. */
  towerSlotCost: [0, 0, 0, 0, 40, 80, 140, 220],
  towerRefreshCost: 12,

  // Boat trading
  /** Games a day, and the seconds of a game and of one boat's stay. */
  rumorFrequency: 3,
  rumorSingleTime: 5 * MINUTE,
  goodsRefreshTime: 30,
  /** Coins to begin with: free, and for diamonds. */
  initTradeFunds: 1000,
  payInitTradeFunds: 3000,
  tradeConsumedDiamonds: 100,
  /** Room for goods: at the start, what an extension adds, what each one costs in coins, and the most there is. */
  initialTradeWarehouses: 100,
  purchaseWarehouse: 20,
  tradeBuyWarehouseCost: [300, 600, 1200, 2400, 4800],
  maxTradeWarehouses: 260,
  /** Diamonds for the first purchase of room, and how much more each further one costs. */
  firstBuyWarehouseDiamonds: 20,
  buyWarehouseDiamondsIncrease: 20,
  /** In one round. */
  numberOfTraders: 10,
  /** What a friend's help can bring: least and most. */
  assistantWarehouseRandomRange: [1, 10],
  assistantTradeCoinRandomRange: [100, 500],

  // Festivals
  newServerSignInRefreshTime: NEW_DAY,
  /** Ticket fragments a day. */
  harvestTicketDailyLimit: 50,
  harvestTicketDailyLimitRefreshTime: NEW_DAY,
  /** The drone, in seconds: how long it stays away, and how long it waits to be touched. */
  droneRefreshTime: 30 * MINUTE,
  droneStandByTime: MINUTE,
  droneLimitRefreshTime: NEW_DAY,
  /** Where the pictures of the gallery lie; empty: on the content network. */
  pictureHost: '',
  /** Pictures that a player can vote on each day. */
  galleryReviews: 10,
  /** Chances as the previews show them, and the qualities that they belong to. */
  harvestGachaShowProbability: ['2%', '18%', '80%'],
  harvestGachaShowProbabilityQuality: [7, 6, 4],
  springGachaShowProbability: ['80%', '18%', '2%'],
  springGachaShowProbabilityQuality: [4, 6, 7],
  islandGachaShowProbability: ['2%', '8%', '20%', '30%', '40%'],
  islandGachaShowProbabilityQuality: [7, 6, 5, 4, 3],
};

declare global {
  interface GameTables {
    /** Numbers that hold for the whole game. */
    Setting: Columns<typeof setting> & {
      /** The main tasks that open the helpers and the fireworks festival; their rows say so. */
      UnlockAide: number;
      UnlockFireworks: number;
    };
    /** The sound that is played for each role. */
    Sound: Record<SoundRole, string>;
  }
}

type SoundRole = (typeof soundRoles)[number];
const soundRoles = [
  'bgm_main',
  'dice',
  'grid_chestOpen',
  'grid_lockOpen',
  'movePiece',
  'panel_battle',
  'panel_close',
  'panel_deny',
  'panel_explore',
  'panel_gem',
  'panel_mail',
  'panel_merchant',
  'panel_open',
  'panel_switch',
] as const;

export default [
  table('Setting', setting),
  // Each role has a sound of its own name.
  table('Sound', Object.fromEntries(soundRoles.map((role) => [role, role])) as Record<SoundRole, string>),
];
