import { texts } from '../../../../app/data';

export default [
  texts({
    UIGuildBattleMap_way: ['正在前往战场', 'Off to the canyon!'],
    UIGuildBattleMap_end: ['已结束', 'Over'],
    UIGuildBattleMap_left: ['剩余', 'Left'],
    UIGuildBattleMap_surrender: ['投降', 'Surrender'],
    UIGuildBattleMap_news: ['战报', 'News'],
    UIGuildBattleMap_find: ['查找', 'Find'],
    UIGuildBattleMap_members: ['成员', 'Members'],
    UIGuildBattleResume_exit_title: ['投降', 'Surrender'],
    UIGuildBattle_no_return_action: [
      '投降后无法再返回本场战斗，也得不到奖励。确定要投降吗？',
      'If you surrender, you can’t come back to this battle and you won’t get a reward. Surrender?',
    ],
    UIGuildBattleMap_mw: ['迷雾', 'Fog'],
    UIGuildBattleMap_mw_desc: ['谁知道里面有什么？', 'Who knows what’s in there?'],
    UIGuildBattleMap_hd: ['荒地', 'Wasteland'],
    UIGuildBattleMap_hd_desc: ['这里什么也没有了', 'There’s nothing left here'],

    // News on the strip: places, guilds and members are filled in
    UIGuildBattleMap_alarm_lost: ['{0}被{1}夺走了', '{1} took {0}'],
    UIGuildBattleMap_alarm_broken: ['{0}正在被{1}破坏', '{1} is destroying the {0}'],
    UIGuildBattleMap_alarm_invalid: ['{0}被摧毁了', 'The {0} has been destroyed'],
    UIGuildBattleMap_alarm_oppBuild: ['发现{0}的{1}', 'Found a building of {0}: {1}'],
    UIGuildBattleMap_alarm_actEnd: ['战斗将在{0}后结束', 'The battle ends in {0}'],
    UIGuildBattleMap_alarm_place: ['{0}级{1}', 'Lv. {0} {1}'],
    UIGuildBattleMap_alarm_slot: ['{0}分享了位置：{1}', '{0} shared a place: {1}'],

    // The selected ground
    GBMapBottom_state_ysjd: ['野生据点', 'Wild stronghold'],
    GBMapBottom_state_bzjd: ['被占领的据点', 'Occupied stronghold'],
    GBMapBottom_state_zczt: ['状态正常', 'In good condition'],
    GBMapBottom_state_jzbph: ['建筑已被摧毁', 'Destroyed'],
    GBMapBottom_state_jzbgj: ['建筑正被攻击', 'Under attack'],
    GBMapBottom_state_sy: ['剩余储量', 'Left to gather'],

    // What can be done there
    GBMapBottom_btn_explore: ['探索', 'Explore'],
    GBMapBottom_btn_stop: ['停止', 'Stop'],
    GBMapBottom_btn_collect: ['采集', 'Gather'],
    GBMapBottom_btn_attack: ['进攻', 'Attack'],
    GBMapBottom_btn_take: ['申请接管', 'Take Over'],
    GBMapBottom_btn_leave: ['撤离', 'Leave'],
    GBMapBottom_btn_look: ['查看', 'View'],
    GBMapBottom_btn_drive: ['驱赶', 'Drive Out'],
    GBMapBottom_btn_repair: ['修理', 'Repair'],
    GBMapBottom_btn_destroy: ['破坏', 'Destroy'],
    // Why nothing can be done
    GBMapBottom_no_exploring: ['团员探索中', 'Being explored'],
    GBMapBottom_no_protected: ['保护中', 'Protected'],
    GBMapBottom_no_empty: ['怪物即将返回', 'Monsters will be back soon'],
    GBMapBottom_no_monsters: ['先击败据点怪物', 'Beat its guards first'],
    GBMapBottom_no_stronghold: ['先占领据点', 'Take its stronghold first'],
    GBMapBottom_no_collecting: ['团员采集中', 'Someone is gathering'],
    GBMapBottom_no_repairing: ['修理中', 'Being repaired'],
    GBMapBottom_no_breaking: ['破坏中', 'Being destroyed'],
    GBMapBottom_no_broken: ['已被摧毁', 'Destroyed'],

    UIGuildBattleTakePoint_list: ['接管申请', 'Requests'],
    UIGuildBattleEnterTips_error: ['活动已结束', 'The battle is over'],
    UIGuildBattleTips_title: ['提示', 'Note'],
    UIGuildBattle_tips_send_pos: ['把这个位置告诉团员吗？', 'Show this place to your guild?'],
    UIGuildBattle_copied: ['复制成功', 'Copied'],
    UIGuildBattle_tips_frequent_operation: ['操作过于频繁，请稍后再试', 'Not so fast. Please try again in a moment.'],
    UIGuildBattle_tips_changed: ['这里的情况已经变化', 'Things have changed there'],
    GBMapBottom_tips_no_action_energy: ['行动力不足', 'You don’t have enough energy'],
    GBMapBottom_tips_atk_point: [
      '据点有人驻守。落败会受伤，一段时间内无法行动。确定进攻吗？',
      'Someone is holding this stronghold. If you lose, you’ll be injured and need to rest for a while. Attack?',
    ],
    UIGuildBattle_tips_attack_injured: [
      '确定攻击采集者吗？\\n落败会受伤，一段时间内无法行动。',
      'Attack whoever is gathering here?\\nIf you lose, you’ll be injured and need to rest for a while.',
    ],
    UIGuildBattle_tips_No_enemy: ['这里已经没有敌人了', 'There are no enemies left here'],
    UIGuildBattle_tips_apply_strongpoint: ['申请已发送，请等待驻守者答复', 'Request sent. Wait for an answer.'],
    GBMapBottom_tips_leave_point: ['已撤离据点', 'You’ve left the stronghold'],
    GBMapBottom_tips_atk_enemy_suc: ['敌人已被赶走', 'You’ve driven the enemy out'],
    UIGuildBattle_tips_giveup_explore: ['确定停止探索吗？', 'Stop exploring?'],
    UIGuildBattle_tips_giveup_collection: [
      '停止采集将没有收获，确定吗？',
      'If you stop now, you’ll get nothing. Stop anyway?',
    ],
    UIGuildBattle_tips_giveup_strongpoint: ['确定撤离据点吗？', 'Leave the stronghold?'],
    UIGuildBattle_tips_repair_building: ['确定停止修理吗？', 'Stop repairing?'],
    UIGuildBattle_tips_giveup_atkbuilding: ['确定停止破坏吗？', 'Stop destroying it?'],

    UIGuildBattleJoinCountDown_title: ['战斗即将开始', 'The Battle Starts Soon'],
  }),
];
