/** How far a player is with one step of a growth fund. */
export enum EMPackageFundState {
  /** His level is still too low. */
  noComplete,
  /** Something can be taken. */
  mashangGet,
  /** What is left is for those who have bought the fund. */
  continueGet,
  /** All of it is taken. */
  yiget,
}
