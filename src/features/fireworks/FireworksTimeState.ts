/** How far the festival is. */
export enum FireworksTimeState {
  /** In full swing. */
  normal,
  /** It winds up: places are rewarded, and the market gives everything back. */
  dropEnd,
  /** There is none. */
  actEnd,
}
