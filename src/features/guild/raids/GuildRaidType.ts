/** What guilds do together. */
export enum GuildRaidType {
  Race = 0,
  Boss = 1,
  Battle = 2,
}
