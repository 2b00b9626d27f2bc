/** Work that a ground of the map shows, by a bar or by what moves there. */
export enum GBMapCellPbState {
  none = 0,
  explore = 1,
  collectReap = 2,
  collectLumb = 3,
  collectMinming = 4,
  collectFish = 5,
  battleFlag = 6,
  beDestory = 7,
  repair = 8,
  damaged = 9,
  upgarde = 10,
  attackProtect = 11,
}
