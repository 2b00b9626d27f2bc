import type { GDRankPlayer } from '../../../generated/records';

/** A place in a ranking, as its row shows it. */
export interface RankEntry {
  /** From 1; -1 without a place. */
  rankIndex: number;
  /** Null for the own player when he isn't on the page. */
  player: GDRankPlayer | null;
  /** He is among the best so many percent; 0 where that isn't shown. */
  rankPercent: number;
}
