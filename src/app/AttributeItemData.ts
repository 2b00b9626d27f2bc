/** One attribute and its value, for rows that show them. */
export class AttributeItemData {
  index = 0;
  valueAddStr = '';
  crystalBigDesc = '';
  nextLevelNum = '';

  constructor(
    public attributeId: number,
    public num: number,
  ) {}
}
