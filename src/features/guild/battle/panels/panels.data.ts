import { texts } from '../../../../app/data';

export default [
  texts({
    UIGuildRaidItemGuildBattle_openTime: ['战斗时间：', 'Battle: '],
    UIGuildRaidItemGuildBattle_signUpTime: ['报名时间：', 'Sign-up: '],
    UIGuildRaidItemGuildBattle_new: ['加入骑士团满一天后才能参战', 'You can take part a day after joining your guild.'],
    UIGuildRaid_item2_btnEnter: ['进入', 'Enter'],

    // ---- The entry
    UIGuildBattleSeasonAward_title: ['赛季奖励', 'Season Awards'],
    UIGuildBattleEnterTips_sj: ['第{0}赛季', 'Season {0}'],
    UIGuildBattleEnterTips_sjcc: ['赛季剩余{0}场', '{0} battle days left'],
    UIGuildBattleEnterTips_sczd: ['上场战斗', 'Last Battle'],
    UIGuildBattleEnterTips_empty: ['还没有战斗记录', 'Your guild has no battle behind it yet'],
    UIGuildBattleEnterTips_rank: ['排名', 'Place'],
    UIGuildBattleEnterTips_jf: ['征战积分', 'Points'],
    UIGuildBattleEnterTips_info: ['查看详情', 'Details'],
    UIGuildBattleEnterTips_pm: ['赛季排行', 'Season Rank'],
    UIGuildBattleEnterTips_signup: ['报名', 'Sign Up'],
    UIGuildBattleEnterTips_signuped: ['已报名', 'Signed up'],
    UIGuildBattleEnterTips_unsignup: ['未报名', 'Not signed up'],
    UIGuildBattleEnterTips_getMap: ['正在获取战场信息', 'Preparing the map'],
    UIGuildBattleEnterTips_enter: ['进入战场', 'To Battle'],
    UIGuildBattleEnterTips_none: ['等待下一场战斗', 'Waiting for the next battle'],
    UIGuildBattleEnterTips_leaderSign: ['只有团长可以报名', 'Only the leader can sign up'],
    UIGuildBattleEnterTips_succtips: ['报名成功', 'Your guild has signed up'],
    UIGuildBattleEnterTips_rankError: ['暂时无法查看排行', "The ranking can't be seen right now"],
    UIGuildBattleEnterTips_toSignUp: ['距报名开始 {0}', 'Sign-up opens in {0}'],
    UIGuildBattleEnterTips_toSignUpEnd: ['距报名截止 {0}', 'Sign-up closes in {0}'],
    UIGuildBattleEnterTips_toBattle: ['距战斗开始 {0}', 'The battle begins in {0}'],
    UIGuildBattleEnterTips_toBattleEnd: ['距战斗结束 {0}', 'The battle ends in {0}'],
    UIGuildBattleEnterTips_toAwardEnd: ['奖励领取剩余 {0}', 'Rewards can be claimed for {0}'],
    UIGuildBattleMapEnter_title: ['进入战场', 'To Battle'],
    UIGuildBattleMapEnter_desc: [
      '进入战场后，其他玩法会暂停。确定进入吗？',
      'What you do elsewhere rests while you are there. Go to the battle?',
    ],
    UIGuildBattleSeasonAwardEnd_Error: [
      '本赛季参战场次不足，无法领取赛季奖励。',
      'You have joined too few battles this season for its award.',
    ],

    // ---- Awards
    UIGuildBattleAwardPreview_title: ['奖励预览', 'Battle Rewards'],
    UIGuildBattleAwardPreview_tips1: ['每场战斗由四个骑士团争夺', 'Four guilds meet in each battle'],
    UIGuildBattleAwardPreview_tips2: [
      '战斗结束后，按组内名次和骑士团段位领取奖励',
      "What you get depends on your place and your guild's grade",
    ],
    UIGuildBattleAwardPreviewItem_lv: ['{0}级段位', 'Grade {0}'],
    UIGuildBattleAwardPreviewItem_score: ['所需积分{0}', 'From {0} points'],
    UIGuildBattleAwardPreviewAwardItem_rank: ['第{0}名', 'Place {0}'],
    UIGuildBattleSeasonAward_join: ['参战奖励', 'Taking Part'],
    UIGuildBattleSeasonAward_joined: ['本赛季已参战{0}场', 'Battles joined this season: {0}'],
    UIGuildBattleSeasonAward_step: ['参战{0}场', 'Battles: {0}'],
    UIGuildBattleSeasonAward_grades: ['赛季段位奖励', 'Grade Awards'],
    UIGuildBattleSeasonAward_demand: [
      '赛季结束时按骑士团段位领取，需参战{0}场',
      'At the end of the season, for all who joined {0} battles',
    ],
    UIGuildBattleSeasonAwardEnd_title: ['赛季结算', 'Season Result'],
    UIGuildBattleSeasonAwardEnd_tips: ['已解锁以下奖励', 'Earned'],
    UIGuildBattleSeasonAwardEnd_before: ['结算段位', 'Reached'],
    UIGuildBattleSeasonAwardEnd_after: ['新赛季段位', 'New season'],
    UIGuildBattleAward_title: ['战斗结束', 'Battle Over'],
    UIGuildBattleAward_place: ['骑士团获得第{0}名', 'Your guild comes in place {0}'],
    UIGuildBattleAward_grade: ['段位积分', 'Grade points'],
    UIGuildBattleAward_none: ['本场战斗没有奖励', 'This battle has no reward for you'],

    // ---- Rankings
    UIGuildBattleSeasonRank_title: ['赛季排行', 'Season Rank'],
    UIGuildBattleSeasonRank_tips: [
      '赛季结束时按段位结算奖励，积分将重置',
      'At the end of the season grades are rewarded, and points reset',
    ],
    UIGuildBattleSeasonRank_tips1: ['段位积分', 'Grade points'],
    UIGuildBattleSeasonRank_tips2: ['{0}服', 'Server {0}'],
    UIGuildBattleSeasonRank_empty: ['暂无排行', 'There is no ranking yet'],
    UIGuildBattleGroundRank_grade: ['段位', 'Grade'],
    UIGuildBattleGroundRank_title: ['战斗排名', 'Battle Result'],
  }),
];
