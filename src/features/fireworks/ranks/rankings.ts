import type { UIText } from '../../../app/UIText';
import type { GDAward, RespRankFireworksShow } from '../../../generated/records';
import type { ActFireworksManager } from '../ActFireworksManager';
import { FireworksRankTab } from './FireworksRankTab';

interface Ranking {
  title: keyof typeof UIText;
  /** What it counts, and the player's own. */
  unit: keyof typeof UIText;
  points: 'skillfulPoint' | 'showPoint';
  ask(manager: ActFireworksManager): Promise<Pick<RespRankFireworksShow, 'players' | 'ranks' | 'selfRank'>>;
  /** What its places bring, and when. */
  rewards: 'makeRankRewards' | 'showRankRewards';
  rewardsTitle: keyof typeof UIText;
  settled: keyof typeof UIText;
  /** The own place that is rewarded, from 1 on; less without one. */
  placeOf(manager: ActFireworksManager): number;
  placeTitle: keyof typeof UIText;
  isDue(manager: ActFireworksManager): boolean;
  isClaimed(manager: ActFireworksManager): boolean;
  claim(manager: ActFireworksManager): Promise<{ awards: ReadonlyMap<number, GDAward> }>;
}

/** Both rankings of the festival. */
export const RANKINGS: Record<FireworksRankTab, Ranking> = {
  [FireworksRankTab.play]: {
    title: 'fireworksBrilliantlyLightedGarden',
    unit: 'fireworksViewingDegree',
    points: 'showPoint',
    ask: (manager) => manager.reqRankFireworksShow(),
    rewards: 'showRankRewards',
    rewardsTitle: 'fireworksIncentivesForSettingOffRank',
    settled: 'fireworksShowResultAward',
    placeOf: ({ isSetOffRank }) => isSetOffRank.value + 1,
    placeTitle: 'fireworksShowRanking',
    isDue: ({ IsSetOffAward }) => IsSetOffAward,
    isClaimed: ({ fireworksBaseData }) => !!fireworksBaseData?.showRankGotAward,
    claim: ({ actTimeObj, fireworksBaseData }) =>
      fireworksBaseData!.requestFireworksShowRankAward(actTimeObj.value.startTime),
  },
  [FireworksRankTab.make]: {
    title: 'fireworksSkilledCraftsmen',
    unit: 'fireworksProficiency',
    points: 'skillfulPoint',
    ask: ({ fireworksBaseData }) => fireworksBaseData!.requestRankFireworksSkillful(),
    rewards: 'makeRankRewards',
    rewardsTitle: 'fireworksMakingRewardsRank',
    settled: 'fireworksTodayResultAward',
    placeOf: ({ yesterdayMakeRank }) => yesterdayMakeRank,
    placeTitle: 'fireworksProficiencyRanking',
    isDue: ({ IsMakeAward }) => IsMakeAward,
    isClaimed: ({ awardDay, fireworksBaseData }) => !!fireworksBaseData?.skillfulRankGotAwards.get(awardDay),
    claim: ({ actTimeObj, awardDay, fireworksBaseData }) =>
      fireworksBaseData!.requestFireworksSkillfulRankAward(actTimeObj.value.startTime, awardDay),
  },
};
