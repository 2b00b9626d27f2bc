/** The groups of functions that lie behind one button of the main screen. */
export enum EMUIAdapterType {
  /** Dungeons and rotating activities. */
  FuBen = 0,
  Other = 1,
  /** Arenas. */
  Battle = 2,
}
