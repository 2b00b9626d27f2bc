/** What the operator can switch off, or over, without a new client. */
export enum SwitchKeys {
  GuildBattle = 'GuildBattle',
  GuildBattleSeasonAward = 'GuildBattleSeasonAward',
  Payment = 'Payment',
  UsedNewRecharge = 'UsedNewRecharge',
  QuickHaoPing = 'QuickHaoPing',
  Trade = 'Trade',
  TradeInvite = 'TradeInvite',
  Hunt = 'Hunt',
  Tower = 'Tower',
  Helper = 'Helper',
  PeakArena = 'PeakArena',
  HolidayIsland = 'HolidayIsland',
  NewServerActivity = 'NewServerActivity',
  ActivityWeekly = 'ActivityWeekly',
  ActivityInviteFriends = 'ActivityInviteFriends',
  Fireworks = 'Fireworks',
  Drone = 'Drone',
  DronePlan = 'DronePlan',
  PackagePopUp = 'PackagePopUp',
  PackageHome = 'PackageHome',
  /** On: players can't write in the guild's chat. */
  Chatfunction = 'Chatfunction',
  WXGroup = 'WXGroup',
  WXClub = 'WXClub',
  PetSkillsUnlockLevel = 'PetSkillsUnlockLevel',
  /** On: the clock may be set back. */
  TimeAdjust = 'TimeAdjust',
  /** On: devices whose frames and clock disagree are sent to the login panel. */
  DtTimeCheck = 'DtTimeCheck',
}
