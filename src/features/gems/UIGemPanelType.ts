/** The tabs of the gem panel. */
export enum UIGemPanelType {
  Unknow = 0,
  /** Laying gems on the board. */
  XiangQian = 1,
  /** Combining them. */
  HeCheng = 2,
}
