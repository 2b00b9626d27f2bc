/** The settings of automatic fishing, as they are stored with the player. */
export interface FishEntrustData {
  /** 0: any. */
  quality: number;
  newRecord: boolean;
  /** Stops for a fish that isn't in the atlas yet. */
  newAtlas: boolean;
  entrustIng: boolean;
  fishQuality: boolean;
  /** Goes on as soon as the player has decided about the catch for which it stopped. */
  entrustPanelClose: boolean;
  /** It has stopped on a catch that waits for the player. */
  fishHaveResult: boolean;
  /** Hands catches in for orders, in place of stopping for them. */
  submitOrder: boolean;
}

export const DEFAULT_FISH_ENTRUST: Readonly<FishEntrustData> = {
  quality: 0,
  newRecord: false,
  newAtlas: false,
  entrustIng: false,
  fishQuality: false,
  entrustPanelClose: false,
  fishHaveResult: false,
  submitOrder: false,
};
