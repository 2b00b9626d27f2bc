export enum GBTimeState {
  battle = 0,
  battleEnd = 1,
}
