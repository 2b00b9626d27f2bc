import { texts } from '../../../app/data';

export default [
  texts({
    fireworksSkilledCraftsmen: ['能工巧匠', 'Master Makers'],
    fireworksBrilliantlyLightedGarden: ['火树银花', 'Finest Shows'],
    fireworksProficiency: ['熟练度', 'Skill'],
    fireworksTodayResultAward: [
      '每日结算，当日未获得熟练度无法领奖',
      'Paid out daily to everyone who gained skill that day',
    ],
    fireworksShowResultAward: ['庆典尾声按最终名次领奖', 'Rewards are given out when the festival ends.'],
    fireworksLeaveSeatVacantForSb: ['虚位以待', 'Nobody yet'],
    fireworksNoRanks: ['暂无排行', 'No ranking yet'],
    fireworksViewRewards: ['查看奖励', 'Rewards'],
    fireworksAwardsRank: ['第{0}名', 'Rank {0}'],
    fireworksProficiencyRanking: ['焰火大会熟练度排行：', 'Your rank by skill:'],
    fireworksShowRanking: ['焰火大会观赏度排行：', 'Your rank by show points:'],
    fireworksIncentivesForSettingOffRank: ['烟花燃放排行奖励', 'Rewards for Shows'],
    fireworksMakingRewardsRank: ['烟花制作排行奖励', 'Rewards for Makers'],
    fireworksMyRank: ['我的排名 {0}', 'Your rank: {0}'],
  }),
];
