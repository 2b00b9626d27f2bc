export enum GBSeasonState {
  none = 0,
  battle = 1,
  /** It is being settled. */
  result = 2,
  resultEnd = 3,
}
