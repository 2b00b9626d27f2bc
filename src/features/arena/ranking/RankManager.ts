import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { UIRankRewardPreviewItemData } from './UIRankRewardPreviewItemData';

/** The places that get one reward: from `min` up to, but not, `max`; -1: all that follow. */
export interface Band {
  min: number;
  max: number;
}

interface Rewarded {
  readonly reward: readonly number[];
  readonly rewardCount: readonly number[];
}

/** A row of any table of rewards for places. */
export interface RankRewardRow extends Rewarded {
  readonly id: number;
  /** What players read: "2-3". */
  readonly rankRangeShow: string;
  /** The first place that gets it. Without it no row can be marked as the player's own. */
  readonly rankRange?: number;
}

/** Reads the tables of rewards for places, those of any feature. */
export class RankManager {
  constructor(private readonly game: GameApplication) {}

  calculationRewardList({ reward, rewardCount }: Rewarded): RewardItemData[] {
    return reward.map((itemId, index) => new RewardItemData(itemId, rewardCount[index]));
  }

  /** The rows of a preview, for any ranking's table. */
  calculationRankReward(rows: readonly RankRewardRow[]): UIRankRewardPreviewItemData[] {
    return rows.map((row, index) => {
      const { id, rankRangeShow, rankRange: min } = row;
      const band = min === undefined ? null : { min, max: rows[index + 1]?.rankRange ?? -1 };
      return new UIRankRewardPreviewItemData(id, rankRangeShow, this.calculationRewardList(row), band);
    });
  }

  // ---- The arena

  getRankDayRewardRankMap() {
    const { staticConfig } = this.game;
    return bandsOf(staticConfig.ArenaDailyRankRewardConfigList, (id) =>
      staticConfig.getArenaDailyRankRewardConfigById(id),
    );
  }

  getRankWeekRewardRankMap() {
    const { staticConfig } = this.game;
    return bandsOf(staticConfig.ArenaRankRewardConfigList, (id) => staticConfig.getArenaRankRewardConfigById(id));
  }

  /** The row whose band holds the place; players without one (-1) get what the last places get. 0: none at all. */
  calculationMeRankPosition(map: ReadonlyMap<number, Band>, meRank: number): number {
    if (meRank === 0 || map.size === 0) return -1;
    for (const [id, { min, max }] of map) if (min <= meRank && meRank < max) return id;
    return Math.max(...map.keys());
  }

  // ---- The treasure hunt, which rewards the first by their place and the others by their part of all

  /** What the player gets, and for what. */
  getTurntableRankRewardByIndex(meRank: number, rankPercent: number) {
    const found = this.findTurntableRow(meRank, rankPercent);
    const row = found?.row ?? this.game.staticConfig.TreasureHunterRankRewardConfigList.at(-1);
    if (!row || isUnranked(meRank, rankPercent)) return { rewards: [], rankText: '-' };
    const { rankInPlaces, rankInPercent } = UIText;
    const rankText = found
      ? StringUtil.stringFormat(found.isRankPercent ? rankInPercent : rankInPlaces, found.value)
      : row.rankRangeShow;
    return { rewards: this.calculationRewardList(row), rankText };
  }

  /** The place, or the percentage, in the caller's words; "-" for neither. */
  getTurntableRankIndex(meRank: number, rankPercent: number, str: string, strPercent: string) {
    const found = this.findTurntableRow(meRank, rankPercent);
    if (!found) return { isRankPercent: false, rankText: '-' };
    const { isRankPercent, value } = found;
    return { isRankPercent, rankText: StringUtil.stringFormat(isRankPercent ? strPercent : str, value) };
  }

  private findTurntableRow(meRank: number, rankPercent: number) {
    if (isUnranked(meRank, rankPercent)) return null;
    const rows = this.game.staticConfig.TreasureHunterRankRewardConfigList;
    const byPlace = rows.find(({ rankRange }) => holds(rankRange, meRank));
    if (byPlace) return { row: byPlace, isRankPercent: false, value: meRank };
    const byPercent = rows.find(({ rankRangePercent }) => holds(rankRangePercent, rankPercent));
    return byPercent ? { row: byPercent, isRankPercent: true, value: rankPercent } : null;
  }
}

const isUnranked = (meRank: number, rankPercent: number) => meRank < 1 && rankPercent <= 0;

/** Both ends belong to the range; an empty one holds nothing. */
const holds = ([min, max]: readonly number[], value: number) => min <= value && value <= max;

/** A band ends where that of the next id begins. */
function bandsOf(rows: readonly Row<'ArenaRankReward'>[], find: (id: number) => Row<'ArenaRankReward'> | undefined) {
  return new Map<number, Band>(
    rows.map(({ id, rankRange }) => [id, { min: rankRange, max: find(id + 1)?.rankRange ?? -1 }]),
  );
}
