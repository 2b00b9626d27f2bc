/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
  readonly turntableGameManager?: { requestActivateShare(teamId: number): unknown };
}
