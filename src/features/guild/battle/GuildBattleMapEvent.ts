import type { GDAward, GDGuildBattleAlarm } from '../../../generated/records';

/** What `gbMapManager` tells. */
export enum GuildBattleMapEvent {
  enterBattle = 'enterBattle',
  showBattlePanel = 'showBattlePanel',
  endBattle = 'endBattle',
  addScore = 'addScore',
  moveTo = 'moveTo',
  getAward = 'getAward',
  newMsg = 'newMsg',
  newTakePointApply = 'newTakePointApply',
  journalLookover = 'journalLookover',
}

export interface GuildBattleMapEvents {
  /** The player goes to the ground. */
  enterBattle: [];
  /** The curtain covers the screen: what goes on under it ends now. */
  showBattlePanel: [];
  /** With `isExit` the player has given up; else the battle is over. */
  endBattle: [isExit: boolean];
  /** The own guild has scored at a ground. */
  addScore: [slotId: number, score: number];
  moveTo: [groundId: number];
  getAward: [slotId: number, awards: Map<number, GDAward | null>];
  newMsg: [alarm: GDGuildBattleAlarm];
  newTakePointApply: [];
  journalLookover: [];
}
