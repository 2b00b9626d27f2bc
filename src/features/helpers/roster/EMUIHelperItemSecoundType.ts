/** What can be done with the helper whom the player looks at. */
export enum EMUIHelperItemSecoundType {
  LookDetail = 0,
  /** Put him on the list of those who will explore an area, or take him off it. */
  ToPaiQian = 1,
  ToPaiQianCheHui = 2,
  /** He is posted: call him back, or send another one there. */
  ToBuSHu = 3,
  BuyHelperItem = 4,
}
