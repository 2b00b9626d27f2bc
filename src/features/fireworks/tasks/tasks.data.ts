import { texts } from '../../../app/data';

export default [
  texts({
    fireworksTaskStage: ['任务{0}', 'Stage {0}'],
    fireworksTaskLine: ['{0}:{1}', '{0}: {1}'],
    fireworksTaskReward: ['奖励：{0}', 'Reward: {0}'],
    fireworksCumulativeRewards: ['累积奖励', 'All Rewards'],
  }),
];
