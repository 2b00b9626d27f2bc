import { errors, texts } from '../../app/data';

export default [
  texts({
    'activityEndCD：': ['活动结束倒计时：', 'Ends in: '],
    activityIsEnd: ['活动已结束', 'The activity has ended'],
  }),
  errors({ ACTIVITY_OVER: ['活动已结束', 'The activity has ended.'] }),
];
