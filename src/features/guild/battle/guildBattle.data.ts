import { errors, texts } from '../../../app/data';

export default [
  texts({
    UIGuildBattleEnterTips_score: [
      '本周骑士团赛积分不足，无法报名（{0}）',
      'Your guild needs more Guild Race points this week to sign up ({0})',
    ],

    UIGuildBattleEnterTips_title: ['峡谷征战', 'Canyon War'],
    UIGuildBattleResume_title: ['征战峡谷', 'Canyon War'],
    UIGuildBattleResume_desc: ['你的骑士团还在峡谷中战斗！', 'Your guild is still fighting in the canyon!'],
    UIGuildBattleResume_back: ['返回峡谷', 'Rejoin'],
    UIGuildBattleResume_exit: ['投降', 'Surrender'],

    // What members do
    UIGuildBattle_no_join: ['未参战', 'Not taking part'],
    UIGuildBattleIdle: ['空闲', 'Idle'],
    UIGuildBattleUnderOccupation: ['驻守据点', 'In a stronghold'],
    UIGuildBattleCollecting: ['采集中', 'Gathering'],
    UIGuildBattleUnderInvestigation: ['探索中', 'Exploring'],
    UIGuildBattleDestorying: ['破坏中', 'Destroying'],
    UIGuildBattleUnderRepair: ['修理中', 'Repairing'],
    UIGuildBattleInjured: ['受伤', 'Injured'],
    UIGuildBattleEnterTips_exit: ['已投降', 'Surrendered'],

    // Their fights, as the journal tells them
    UIGuildBattleChange_strongpoint_win: ['进攻{0}，获得胜利', 'Attacked the {0} and won'],
    UIGuildBattleChange_strongpoint_lose: ['进攻{0}，遗憾落败', 'Attacked the {0} and lost'],
    UIGuildBattleDefend_strongpoint_win: ['守卫{0}，获得胜利', 'Defended the {0} and won'],
    UIGuildBattleDefend_strongpoint_lose: ['守卫{0}，遗憾落败', 'Defended the {0} and lost'],
    UIGuildBattleChangeOther_strongpoint_win: ['在{0}驱赶敌人，获得胜利', 'Drove an enemy out of the {0}'],
    UIGuildBattleChangeOther__strongpoint_lose: ['在{0}驱赶敌人，遗憾落败', 'Couldn’t drive an enemy out of the {0}'],
    UIGuildBattleDefendSelf_strongpoint_win: ['在{0}遭遇攻击，击退了敌人', 'Was attacked at the {0} and won'],
    UIGuildBattleDefendSelf_strongpoint_lose: ['在{0}遭遇攻击，遗憾落败', 'Was attacked at the {0} and lost'],
    UIGuildBattleDefendSelf_resource_win: [
      '在{0}攻击采集者，获得胜利',
      'Attacked someone gathering at the {0} and won',
    ],
    UIGuildBattleDefendSelf_resource_lose: [
      '在{0}攻击采集者，遗憾落败',
      'Attacked someone gathering at the {0} and lost',
    ],
    UIGuildBattleDefendSelf_collect_res_win: [
      '在{0}采集时击退了敌人',
      'Was attacked while gathering at the {0} and won',
    ],
    UIGuildBattleDefendSelf_collect_res_lose: [
      '在{0}采集时被敌人击败',
      'Was attacked while gathering at the {0} and lost',
    ],

    // What he is busy with
    UIGuildBattle_tips_injured: ['你受伤了，暂时无法行动', 'You’re injured and need to rest for a while'],
    UIGuildBattle_tips_attack: [
      '你正在驻守{0}，继续行动将放弃{1}，是否继续？',
      'You’re holding the {0}. If you do this, you’ll give up the {1}. Continue?',
    ],
    UIGuildBattle_tips_broken: [
      '你正在破坏{0}的{1}，继续行动将停止破坏，是否继续？',
      'You’re destroying the {1} of {0}. If you do this, you’ll stop. Continue?',
    ],
    UIGuildBattle_tips_collect: [
      '你正在采集{0}，继续行动将停止采集，是否继续？',
      'You’re gathering at the {0}. If you do this, you’ll stop. Continue?',
    ],
    UIGuildBattle_tips_repair: [
      '你正在修理{0}，继续行动将停止修理，是否继续？',
      'You’re repairing the {0}. If you do this, you’ll stop. Continue?',
    ],
    UIGuildBattle_tips_explore: [
      '你正在探索，继续行动将停止探索，是否继续？',
      'You’re exploring. If you do this, you’ll stop. Continue?',
    ],
  }),
  errors({
    GB_NOT_LEADER: ['只有团长可以报名', 'Only the leader can sign up'],
    GB_CLOSED: ['当前无法进行该操作', 'You can’t do that right now'],
    GB_BUSY: ['你正忙于其他行动', 'You’re already busy somewhere else'],
    GB_MATE_BUSY: ['对方现在无法接管据点', 'They can’t take over the stronghold right now'],
    GB_INJURED: ['你受伤了，暂时无法行动', 'You’re injured and need to rest for a while'],
    GB_OCCUPIED: ['已经有人在这里了', 'Someone is already there'],
    GB_CHANGED: ['这里的情况已经变化', 'Things have changed there'],
    GB_NO_ENERGY: ['行动力不足', 'You don’t have enough energy'],
    GB_TOO_OFTEN: ['操作过于频繁，请稍后再试', 'Not so fast. Please try again in a moment.'],
  }),
];
