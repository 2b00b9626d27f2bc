/** What can be done with a training building. */
export enum EMHomeTrainBtnState {
  CanLevel = 0,
  /** It waits for the others. */
  LevelSucc = 1,
  /** All training is done. */
  MaxLevel = 2,
}
