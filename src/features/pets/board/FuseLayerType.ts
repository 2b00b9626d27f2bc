/** What lies over one another on the board, the lowest first. */
export enum FuseLayerType {
  /** The holders of the places, which draw nothing. */
  None,
  Bg,
  Center,
  /** Levels and effects. */
  Top,
  /** The pet that a finger drags. */
  Move,
  Cnt,
}
