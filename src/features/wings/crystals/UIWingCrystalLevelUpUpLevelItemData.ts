/** What a crystal has of something, and will have after some more levels. */
export class UIWingCrystalLevelUpUpLevelItemData {
  index = 0;
  /** Empty while no levels are planned, and for what doesn't grow. */
  nextLevelNum = '';

  constructor(
    readonly name: string,
    readonly value: string,
  ) {}
}
