/** What the festival's manager tells those who listen to it. */
export enum FireworksEvents {
  /** The player wants to make something: a row of FireworksCompose. */
  makeFireworks = 'makeFireworks',
  /** He has traded, so the lists of the market are old. */
  refreshDelegateList = 'refreshDelegateList',
}

export interface FireworksEventMap {
  [FireworksEvents.makeFireworks]: [recipeId: number];
  [FireworksEvents.refreshDelegateList]: [];
}
