/** How an item's quality looks. */
export class ItemQualityShowData {
  constructor(
    /** Picture of the frame behind the icon. */
    public qualityFrame: string,
    /** The quality's word in square brackets. */
    public qualityText: string,
    public qualityColor: string,
    public qualityOutLineColor: string,
  ) {}
}
