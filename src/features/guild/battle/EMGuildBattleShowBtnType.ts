/** What the entry's main button is for. */
export enum EMGuildBattleShowBtnType {
  BtnNone = 0,
  /** This season still has a sign-up to come. */
  BtnSignNoStart = 1,
  BtnSignUp = 2,
  BtnSignUpSucc = 3,
  /** The guild hasn't signed up, or has found no opponents. */
  BtnNoSignUp = 4,
  /** The ground is being made. */
  BtnGetBattleMap = 5,
  BtnEnter = 6,
  /** He has given up this battle. */
  BtnExit = 7,
  BtnActEnd = 8,
  BtnGetReward = 9,
}
