/** The game's functions that a player unlocks one by one. `IsOpen` of the function manager tells whether he has. */
export enum EMFunctionType {
  /** Robbery arena. */
  pvp = 1,
  Rank = 2,
  Map = 3,
  Gem = 5,
  /** Combining gems. */
  GemHeCheng = 6,
  Wing = 7,
  Mythic = 8,
  Enchants = 9,
  Home = 10,
  /** Decomposing equipment. */
  Resolution = 11,
  Mount = 12,
  /** Fishing attributes on the main screen. */
  FishGrid = 13,
  Fish = 14,
  Atlas = 15,
  /** Pets. */
  Wet = 16,
  /** Dungeons. */
  FuBen = 17,
  Tower = 18,
  WildBoss = 19,
  /** Treasure hunt. */
  Turntable = 20,
  Hunting = 21,
  Trade = 22,
  /** The sub-menu of other functions. */
  Other = 23,
  Guild = 24,
  Shop = 25,
  /** Knight's manual. */
  TaskGlory = 26,
  /** New-server carnival. */
  Active = 27,
  Package = 28,
  PackagePopUp = 29,
  Recharge = 30,
  /** Opening boxes automatically. */
  BoxEntrus = 31,
  ActivityInviteFriends = 32,
  ActivityHarvest = 33,
  ActivityFish = 34,
  ActivityWeeklyNew = 35,
  PeakArena = 36,
  /** Its entry in the sub-menu. */
  PeakArenaBtn = 37,
  /** The entry to both arenas. */
  ModuleArena = 38,
  FireWorks = 39,
  ShowFishCardBtn = 40,
  ActivityCombineServer = 41,
  ActivityHoliday51 = 42,
  ActivityHolidaySpring = 43,
  Helper = 44,
  HolidayIsland = 45,
  WingCrystal = 46,
  /** The welcome party of new players. */
  NewPlayer = 47,
}
