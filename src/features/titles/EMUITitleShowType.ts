/** Which titles the titles panel lists. */
export enum EMUITitleShowType {
  ShowAllTitle = 0,
  ShowHaveTitle = 1,
  ShowNoHaveTitle = 2,
}
