/** An item and how many of it: what a view shows. */
export class ItemIdNumData {
  constructor(
    public id: number,
    public num: number,
  ) {}
}

/** What something costs. */
export class CostIdNumData {
  constructor(
    public costId: number,
    public costNum: number,
  ) {}
}

export class SkillIdAndLevelData {
  constructor(
    public id: number,
    public level: number,
  ) {}
}
