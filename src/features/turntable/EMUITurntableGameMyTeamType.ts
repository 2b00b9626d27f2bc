/** What stands where a hunt is started. */
export enum EMUITurntableGameMyTeamType {
  /** The time until the running one ends. */
  ShowEndCD = 0,
  /** The time until the team has rested. */
  ShowLengQueCD = 1,
  /** The leader's button. */
  ShowBtnEnterGame = 2,
  /** The others wait for him. */
  ShowBtnEnterGameGray = 3,
}
