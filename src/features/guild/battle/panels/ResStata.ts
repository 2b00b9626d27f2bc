/** A resource or a stronghold, as its panel shows it. */
export enum ResStata {
  exploreing,
  denseFog,
  /** The player is there, */
  isGuildSelf,
  /** a guild mate, */
  isGuildOther,
  /** or somebody else. */
  ownerOther,
  monster,
  /** His guild has no say over it. */
  noJurisdiction,
  /** Nothing is left. */
  invalid,
  nomal,
}
