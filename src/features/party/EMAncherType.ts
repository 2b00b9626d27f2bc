/** As what a player takes part in parties. */
export enum EMAncherType {
  /** He opens rooms, and starts their games. */
  Ancher = 1,
  Players = 2,
}
