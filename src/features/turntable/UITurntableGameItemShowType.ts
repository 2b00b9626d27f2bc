/** What a stage offers beside the attack. */
export enum UITurntableGameItemShowType {
  /** Nothing: nobody has fought there yet. */
  showBtnBattle = 0,
  /** The replay of the last fight, which was won. */
  showBtnWin = 1,
  showBtnLose = 2,
}
