/** What the race's main button is for. */
export enum EMGuildRaceShowBtnType {
  BtnGetReward = 0,
  BtnSignUpSucc = 1,
  BtnSignUp = 2,
  BtnTask = 3,
}
