/** What a title is to the player. */
export enum EMTitleStatusType {
  WearSucc = 0,
  /** Not held, or over. */
  NoHave = 1,
  CanWear = 2,
}
