import { errors, texts } from '../../app/data';

export default [
  texts({
    'activityEndCD：': ['活动结束倒计时：', 'Ends in: '],
    activityIsEnd: ['活动已结束', 'The activity has ended'],
    activity_day: ['第{0}天', 'Day {0}'],
    activity_left: ['限量{0}/{1}', '{0}/{1} left'],
    activity_discount_3: ['3折', '-70%'],
    activity_discount_4: ['4折', '-60%'],
    activity_discount_5: ['5折', '-50%'],
    activity_discount_6: ['6折', '-40%'],
    activity_discount_7: ['7折', '-30%'],
    activity_discount_8: ['8折', '-20%'],
    activity_allClaimed: ['已领取全部奖励', 'You have every reward'],
    activity_refresh: ['刷新', 'New Goods'],
    UIActivityRewardList_title: ['奖励列表', 'Prizes'],
    activity_prizes_1: ['白色品质道具', 'White'],
    activity_prizes_2: ['绿色品质道具', 'Green'],
    activity_prizes_3: ['蓝色品质道具', 'Blue'],
    activity_prizes_4: ['紫色品质道具', 'Purple'],
    activity_prizes_5: ['黄色品质道具', 'Yellow'],
    activity_prizes_6: ['橙色品质道具', 'Orange'],
    activity_prizes_7: ['红色品质道具', 'Red'],
    activity_prizes_8: ['浅蓝色品质道具', 'Light Blue'],
    activity_prizes_9: ['粉色品质道具', 'Pink'],
  }),
  errors({ ACTIVITY_OVER: ['活动已结束', 'The activity has ended.'] }),
];
