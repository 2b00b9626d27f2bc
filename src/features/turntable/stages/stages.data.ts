import { texts } from '../../../app/data';

export default [
  texts({
    // The map.
    UITurntableGame_title: ['讨伐盗宝团', 'Bandits'],
    UITurntableGame_stage: ['{0}-{1}', '{1}. {0}'],
    UITurntableGame_left: ['活动剩余时间：', 'Time left: '],
    UITurntableGame_attack: ['讨伐', 'Attack'],
    UITurntableGame_won: ['胜利回放', 'Victory'],
    UITurntableGame_lost: ['失败回放', 'Defeat'],
    UITurntableGame_closed: ['先通过前一关', 'Locked'],
    UITurntableGame_log: ['战斗记录', 'Log'],
    UITurntableGame_onlyLeader: ['只有队长可以开启讨伐', 'Only the leader can attack'],

    // Who fights there.
    UITurntableGameLevelTips_title: ['敌方情报', 'Your Enemy'],
    UITurntableGameLevelTips_alone: ['独自作战', 'Fights alone'],

    // The log.
    UITurntableGameLog_title: ['战斗记录', 'Battle Log'],
    UITurntableGameLog_none: ['暂无记录', 'No battles to show'],
    UITurntableGameLog_noTeam: ['暂无队伍', 'You have no team'],
    UITurntableGameLog_replay: ['录像', 'Replay'],
    UITurntableGameLog_all: ['一键领取', 'Claim All'],
    UITurntableGameLog_nothing: ['没有可领取的奖励', 'Nothing to claim'],
    UITurntableGameLog_tooLate: ['奖励已失效', 'These rewards have expired'],

    // The ranking.
    UITurntableGameRank_title: ['寻宝排名', 'Treasure Hunters'],
    UITurntableGameRank_mine: ['我的排名奖励', 'For your rank'],
    UITurntableGameRank_unranked: ['赢得讨伐即可上榜', 'Win a fight to get a rank'],
    UITurntableGameRank_claim: ['领取奖励', 'Claim'],
    UITurntableGameRank_percent: ['前\n{0}%', 'Top\n{0}%'],
    UITurntableGameRank_ends: ['本期结束：', 'Ends in '],
  }),
];
