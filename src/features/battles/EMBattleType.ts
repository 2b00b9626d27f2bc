/** Which feature a battle belongs to: decides what follows its playback. Never on the wire. */
export enum EMBattleType {
  /** Against other players. */
  Pvp = 1,
  /** Chapters. */
  Map = 2,
  Tower = 3,
  /** Wild bosses and those of the home. */
  Boos = 4,
  Hunting = 5,
  ActivityHoliday = 6,
  GuildBoos = 7,
  GuildBattle = 8,
  /** The treasure hunt's team game. */
  Turntable = 9,
}
