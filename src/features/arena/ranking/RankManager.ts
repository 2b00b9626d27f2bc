import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import type { RewardItemData } from '../../../items/icons/RewardItemData';
import { rewardItems } from '../../../items/rewards/rewardItems';
import { type Band, bandAt, bandsOf, findHuntRow, huntReward } from './rankRewards';
import { UIRankRewardPreviewItemData } from './UIRankRewardPreviewItemData';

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
    return rewardItems(reward, rewardCount);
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

  getRankDayRewardRankMap(): ReadonlyMap<number, Band> {
    return bandsOf(this.game.staticConfig.ArenaDailyRankRewardConfigList);
  }

  getRankWeekRewardRankMap(): ReadonlyMap<number, Band> {
    return bandsOf(this.game.staticConfig.ArenaRankRewardConfigList);
  }

  /** The row whose band holds the place, from 1; -1 without a place. */
  calculationMeRankPosition(map: ReadonlyMap<number, Band>, meRank: number): number {
    return bandAt(map, meRank);
  }

  // ---- The treasure hunt

  /** What the player gets, and for what. */
  getTurntableRankRewardByIndex(meRank: number, rankPercent: number) {
    const rows = this.game.staticConfig.TreasureHunterRankRewardConfigList;
    const row = huntReward(rows, meRank, rankPercent);
    if (!row) return { rewards: [], rankText: '-' };
    const { rankInPlaces, rankInPercent } = UIText;
    const found = findHuntRow(rows, meRank, rankPercent);
    const rankText = found
      ? StringUtil.stringFormat(found.isRankPercent ? rankInPercent : rankInPlaces, found.value)
      : row.rankRangeShow;
    return { rewards: this.calculationRewardList(row), rankText };
  }

  /** The place, or the percentage, in the caller's words; "-" for neither. */
  getTurntableRankIndex(meRank: number, rankPercent: number, str: string, strPercent: string) {
    const found = findHuntRow(this.game.staticConfig.TreasureHunterRankRewardConfigList, meRank, rankPercent);
    if (!found) return { isRankPercent: false, rankText: '-' };
    const { isRankPercent, value } = found;
    return { isRankPercent, rankText: StringUtil.stringFormat(isRankPercent ? strPercent : str, value) };
  }
}
