/** The aptitudes. */
export enum QualificationsComposeTab {
  speed = 1,
  hp,
  attack,
  defense,
  /** Weakens all special attributes of the enemy. */
  ingore,
}
