/** What the task board shows in its upper part. */
export enum EMUIGuildRaceTaskState {
  Task = 0,
  /** All tasks of the round are used up. */
  TaskIsMax = 1,
  /** The same, but one more can be bought. */
  TaskIsMax_Buy = 2,
}
