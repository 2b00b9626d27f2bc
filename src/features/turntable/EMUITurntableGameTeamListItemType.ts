/** What the player can do about a team on the list. */
export enum EMUITurntableGameTeamListItemType {
  /** It is his own. */
  ShowYiJoin = 0,
  ShowYiManYuan = 1,
  /** Its leader decides. */
  ShowBtnShenQing = 2,
  ShowBtnJoin = 3,
}
