/** A price in one currency. */
export class PriceData {
  constructor(
    /** The currency's item id. */
    public priceId: number,
    public priceNum: number,
  ) {}
}
