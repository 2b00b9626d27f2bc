// Numbers that the client shares with the server and with the game data.

/** The `type` column of items. It decides what `subtype` holds. */
export enum EMItemType {
  /** Currencies and counters: {@link EMValueItemId}. */
  Value = 1,
  /** Subtype: the slot. */
  Equip = 2,
  /** Subtype: {@link EMResourceItemSubType}. */
  Resource = 3,
  /** Gems and crystals. */
  Gem = 4,
  /** Subtype: {@link EMSpecialItemType}. */
  Special = 5,
  CustomEquip = 6,
  /** How a worn piece looks. Subtype: its slot. */
  Appearances = 7,
  Fish = 8,
  Pet = 9,
  GuildBattle = 10,
}

export enum EMResourceItemSubType {
  /** Material for enchanting. */
  Enchant = 1,
  BoxRes = 2,
  HomeRes = 3,
  /** For fishing. */
  Bait = 4,
  PetDebris = 5,
  PetEgg = 6,
}

/** The `subtype` of gems. */
export enum EMGemItemSubType {
  Gem = 1,
  /** For wings. */
  Crystal = 2,
}

/** Prices that aren't paid in items. */
export enum EMSpecialItemType {
  /** Watching a video. */
  Ad = 1,
  /** Real money. */
  Cash = 2,
}

/** The `quality` column of items, by colour. */
export enum EMQuality {
  White_1 = 1,
  Green_2 = 2,
  Blue_3 = 3,
  Purple_4 = 4,
  Yellow_5 = 5,
  Orange_6 = 6,
  Red_7 = 7,
  QianLan_8 = 8,
  Fen_9 = 9,
  ChongSuLv_10 = 10,
  ChongSuLan_11 = 11,
}

/** How far a reward is that can be claimed. */
export enum EMRewardState {
  /** Claimed already. */
  GetRewardSucc = 1,
  NoCanReward = 2,
  CanGetReward = 3,
}

/** Item ids of the currencies, tickets and counters. */
export enum EMValueItemId {
  Exp = 10100000,
  Gold = 10200000,
  Diamond = 10300000,
  /** Lets the player challenge others in the arena. */
  Ticket = 10400000,
  /** Treasure boxes to open. */
  Box = 10500000,
  /** Shortens waits. */
  BoostTicket = 10600000,
  /** Orders that raise the level of the treasure box. */
  BoxOrder = 10700000,
  BoxLevelStone = 10800000,
  /** Challenges in the peak arena. */
  CrossBattleTicket = 10900000,

  WingTicket = 11000000,
  WingGoldenTicket = 11100000,
  WingGodTicket = 11200000,
  CrystalCoin = 11300000,
  MythicTicket = 11400000,
  MythicUniversalFragment = 11500000,
  /** Pays for mounts. */
  Reins = 11600000,
  MountCombineTicket = 11700000,
  /** What mounts eat to grow. */
  Grain = 15700000,

  Silver = 11800000,
  Pearl = 11900000,
  FishEnergy = 12000000,
  /** Orders that raise the level of the aquarium. */
  FishBoxOrder = 12100000,
  /** Replaces one fish order. */
  RefreshTicket = 12200000,
  /** Replaces the whole set of fish orders. */
  FishOrderResetCoin = 12300000,
  /** What a group earns on the holiday island. */
  FishGroupScore = 12400000,

  PetTicket = 12500000,
  FreeEgg = 12600000,
  RogueTowerCoin = 12700000,
  /** One more try in the tower. */
  TowerToken = 12800000,
  HunterTicket = 12900000,
  HunterFreeCard = 13000000,
  GuildRaceTicket = 13100000,
  /** The helpers' coin. */
  AideCoin = 13200000,
  TradeCoin = 13300000,
  TradeMedal = 13400000,
  AnchorTradeCoin = 13500000,
  TurntableBossCoin = 13600000,
  TurntableBossScore = 13700000,

  WeeklyFishLevel = 13800000,
  WeeklyBattleLevel = 13900000,
  WeeklyBoxLevel = 14000000,
  HarvestTicket = 14100000,
  /** How far the spring tree has grown. */
  SpringPlantValItemId = 14200000,
  /** Digs one hole of the May-Day festival. */
  IslandActCoin = 14300000,
  IslandShopCoin = 14400000,

  FireCoin = 14500000,
  /** Earned on the fireworks market. */
  FireBindCoin = 14600000,
  Fireworks = 14700000,
  Firecracker = 14800000,
  FireA = 14900000,
  FireB = 15000000,
  TubeA = 15100000,
  TubeB = 15200000,

  /** Found at home; ten of them make a `HarvestTicket`. */
  HarvestTicketFragment = 15300000,
  /** Pays in the shop of the harvest festival. */
  LuckRabbitFeet = 15400000,
  /** Waters the spring tree once. */
  PlantKettle = 15500000,
  /** How far the player is at the fishing banquet. */
  FishBanquetLevel = 15600000,

  GbWood = 16000000,
  GbStone = 16100000,
  GbIron = 16200000,
  GbWheat = 16300000,
  GbScore = 16400000,
}

/** Attributes, by the ids of their rows in the attribute table. */
export enum EMPropertyType {
  Speed = 1,
  Hp = 2,
  Atk = 3,
  Def = 4,

  /** Heals by a part of the damage done. */
  Suck = 11,
  /** Strikes back when hit. */
  Back = 12,
  /** Strikes again. */
  Combo = 13,
  Dodge = 14,
  Crit = 15,
  Stun = 16,

  NeglectSuck = 21,
  NeglectBack = 22,
  NeglectCombo = 23,
  NeglectDodge = 24,
  NeglectCrit = 25,
  NeglectStun = 26,

  Kindness = 31,
  Muddy = 32,
  Violence = 33,
  /** Keeps the other from healing. */
  Bancure = 34,
  ReduceEffect = 35,
  Behead = 36,
  /** More gold from fights, as an amount. */
  Rob = 37,
  KeepWealth = 38,
  /** Room for more arena tickets. */
  Gladiator = 39,
  /** Damage of critical hits. */
  Dagger = 41,
  /** Damage to stunned fighters. */
  Fragment = 42,
  /** Most damage that one hit can do. */
  Testament = 43,

  MountHp = 102,
  MountAtk = 103,
  MountDef = 104,

  PetSpeedInherit = 201,
  PetHpInherit = 202,
  PetAtkInherit = 203,
  PetDefInherit = 204,
  PetSpeedFlair = 211,
  PetHpFlair = 212,
  PetAtkFlair = 213,
  PetDefFlair = 214,
  SpeedFactor = 221,
  HpFactor = 222,
  AtkFactor = 223,
  DefFactor = 224,

  /** Sale value of fish. */
  Fisher = 301,
  BigFish = 302,
  Focus = 303,
  /** Effect of the bait. */
  Efficiently = 304,
  FishingSpeed = 305,
  /** Sale value of rubbish. */
  Sweeper = 306,
  /** Effect of the fish in the aquarium. */
  Feeder = 307,
  MoneyFisher = 308,
  Vitality = 309,
  Strength = 331,
  UnlimitedBait = 332,
  FishMutation = 333,

  // The holiday island's own. Three of them pack two numbers as a × 1000 + b.
  SmallSeaman = 401,
  MiddleSeaman = 402,
  BigSeaman = 403,
  BiologySeaman = 404,
  RubbishSeaman = 405,
  SmallScore = 411,
  MiddleScore = 412,
  BigScore = 413,
  BiologyScore = 414,
  RubbishScoreUp = 415,
  FishFriend = 421,
  /** Packed. */
  BigLowButFast = 422,
  /** Packed. */
  NoFishScore = 423,
  /** Packed. */
  SuperBait = 424,
}
