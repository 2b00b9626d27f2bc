/** Places that the player can look up, in the order of their list. */
export enum UIGuildBattleMapFindType {
  /** Where he is. */
  selfPos = 0,
  /** His guild's hall. */
  guild = 1,
  stronghold = 2,
}
