/** The level of a panel; it decides about mask, visibility and the main screen's blur. */
export enum IPanelDepth {
  /** The main screen. */
  PanelMain = 0,
  /** A page of feature buttons; stays visible under the pages opened from it. */
  PanelOneMenu = 0.5,
  /** Full pages over the blurred main screen. */
  PanelOne = 1,
  /** Dialogs. */
  PanelTwo = 2,
  PanelThree = 3,
  /** Top overlays, never hidden. */
  PanelFour = 4,
}
