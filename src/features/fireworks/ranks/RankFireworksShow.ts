import type { RankEntry } from '../../arena/ranking/RankEntry';
import type { FireworksRankTab } from './FireworksRankTab';

/** A place in one of the festival's rankings. */
export interface RankFireworksShow extends RankEntry {
  type: FireworksRankTab;
  /** Practice, or what the shows were worth. */
  cnt: number;
}
