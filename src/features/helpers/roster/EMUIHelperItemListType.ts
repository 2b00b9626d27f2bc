/** What the player picks one of his helpers for. */
export enum EMUIHelperItemListType {
  ToOpenUIManageHelper = 0,
  ToSell = 1,
  /** To look after them too, but somebody has to be let go before he can be sold. */
  ToJieBangInUIManageHelper = 2,
  ToDiaoCha = 3,
  ToBuShu = 4,
}
