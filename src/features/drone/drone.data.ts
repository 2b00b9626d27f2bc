import { texts } from '../../app/data';

export default [
  texts({
    UIActivityHolloweenGetReward_title: ['空中礼物', 'Air Mail'],
    UIActivityHolloweenGetReward_des: ['无人机给你送来了礼物！', 'The drone has brought you a present!'],
    UIGetPet_ts_hit: ['点击空白处关闭', 'Tap outside to close'],
    UIGuildBattleEnterTips_award: ['领取奖励', 'Claim'],
  }),
];
