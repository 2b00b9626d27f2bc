/** A building, as its panel shows it. */
export enum ArchitectureStata {
  exploreing,
  denseFog,
  protectoring,
  /** Another guild wrecks it. */
  attacking,
  repairing,
  /** The own one lies in ruins, */
  repair,
  /** or another guild's. */
  invalid,
  monster,
  /** It can be attacked. */
  attacked,
  nomal,
}
