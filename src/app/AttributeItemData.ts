/** One attribute and its value, for rows that show them. */
export class AttributeItemData {
  index = 0;
  crystalBigDesc = '';
  nextLevelNum = '';

  constructor(
    public attributeId: number,
    public num: number,
    /** Stands before the value: "+" for what is added. */
    public valueAddStr = '',
  ) {}
}
