import type { GDBattleAction } from '../../generated/records';

/** Kinds of rows in a battle's text log; the special ones carry their value as `index`. */
export enum EMBattleIndex {
  None = 0,
  Result = -100,
  LevelUp = -200,
}

/** One row of a battle's text log. */
export class BattleInfo {
  readonly indexType: EMBattleIndex;
  left = 0;
  right = 0;
  resultIsWin = false;

  constructor(
    /** The round. */
    readonly index: number,
    /** May hold coloured names. */
    readonly str: string,
    readonly action: GDBattleAction | null = null,
  ) {
    const isSpecial = index === EMBattleIndex.Result || index === EMBattleIndex.LevelUp;
    this.indexType = isSpecial ? index : EMBattleIndex.None;
  }
}
