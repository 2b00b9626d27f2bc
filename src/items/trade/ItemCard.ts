/** How a dialog for trading many of something shows an item. */
export interface ItemCard {
  id: number;
  name: string;
  icon: string;
  bundleName: string;
  /** Picture of the quality's frame. */
  imgQuality?: string;
}
