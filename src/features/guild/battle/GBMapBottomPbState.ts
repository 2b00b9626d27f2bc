/** Work whose progress the action bar shows. */
export enum GBMapBottomPbState {
  none = 0,
  explore = 1,
  collect = 2,
  beDestory = 3,
  repair = 4,
  attackProtect = 5,
}
