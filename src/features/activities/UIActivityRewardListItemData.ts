import type { GDActivityWheel, GDActivityWheelItemConfig } from '../../generated/records';

/** A prize of a preview. */
export class UIActivityRewardListItemData {
  constructor(
    readonly data: GDActivityWheelItemConfig,
    /** Knows how often the player has won it. */
    readonly wheel: GDActivityWheel | null = null,
    /** By which of its numbers the wheel counts it. */
    readonly countedBy: 'index' | 'id' = 'index',
  ) {}
}
