/** An entry of a drop-down list. */
export class PopListItemData {
  constructor(
    /** The value that it stands for. */
    readonly id: number,
    readonly str: string,
  ) {}
}
