import { texts } from '../../../app/data';

export default [
  texts({
    UIGuildBattleEnterTips_score: [
      '本周骑士团赛积分不足，无法报名（{0}）',
      'Your guild needs more guild race score this week to sign up ({0})',
    ],
  }),
];
