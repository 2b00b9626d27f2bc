/** What the guild's panel in the battle shows, in the order of its tabs. */
export enum GuildBattleMemberType {
  member = 0,
  journal = 1,
}
