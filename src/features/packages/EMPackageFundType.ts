/** The growth funds. */
export enum EMPackageFundType {
  Old = 1,
  /** Its steps follow the player's level, as those of the old one. */
  PlayerLevel = 2,
  /** Its steps follow the level of his treasure box. */
  BoxLevel = 3,
}
