/** What a feature shows as a reward that is no item of the game data. Its pictures are shared ones. */
export class ItemIconInfoExOnly {
  constructor(
    public count: number,
    public icon: string,
    /** Picture of the frame. */
    public quality: string,
    public name: string,
  ) {}
}
