/** What a fight in the log offers. */
export enum EMUITurntableGameLogItemType {
  /** To claim its awards. */
  ShowBtnGetReward = 0,
  /** Its replay. */
  ShowBtnLuXiang = 1,
}
