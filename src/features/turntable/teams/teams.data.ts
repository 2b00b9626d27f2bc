import { texts } from '../../../app/data';

export default [
  texts({
    // Teams that look for players.
    UITurntableGameTeamList_title: ['寻找队伍', 'Find a Team'],
    UITurntableGameTeamList_none: ['暂无招募中的队伍', 'No teams are looking for players'],
    UITurntableGameTeamList_update: ['刷新', 'Refresh'],
    UITurntableGameTeamList_updated: ['刷新成功', 'Refreshed'],
    UITurntableGameTeamList_id: ['请输入id', 'Enter a team number'],
    UITurntableGameTeamList_search: ['查找', 'Search'],
    UITurntableGameTeamList_notFound: ['队伍不存在', 'This team doesn’t exist'],
    UITurntableGameTeamList_create: ['创建队伍', 'New Team'],
    UITurntableGameTeamList_usedUp: ['今日创建次数达到上限', 'You can’t make any more teams today'],
    UITurntableGameTeamList_joined: ['已加入', 'Joined'],
    UITurntableGameTeamList_full: ['已满员', 'Full'],
    UITurntableGameTeamList_apply: ['申请', 'Apply'],
    UITurntableGameTeamList_join: ['加入', 'Join'],
    UITurntableGameTeamList_level: ['{0}级以上', 'Level {0}+'],
    UITurntableGameTeamSearch_title: ['查找结果', 'Search Result'],

    // The own team.
    UITurntableGameMyTeam_title: ['我的队伍', 'My Team'],
    UITurntableGameMyTeam_number: ['队伍编号：{0}', 'Team no. {0}'],
    UITurntableGameMyTeam_empty: ['空位', 'Free'],
    UITurntableGameMyTeam_leave: ['离队', 'Leave'],
    UITurntableGameMyTeam_isSure: ['离开当前队伍？', 'Leave your team?'],
    UITurntableGameMyTeam_share: ['邀请', 'Invite'],
    UITurntableGameMyTeam_applications: ['申请', 'Requests'],
    UITurntableGameMyTeam_settings: ['设置', 'Settings'],
    UITurntableGameMyTeam_recruit: ['招募', 'Recruit'],
    UITurntableGameMyTeam_recruited: ['招募成功', 'Others can find you now'],
    UITurntableGameMyTeam_start: ['开启讨伐', 'Start the Fight'],
    UITurntableGameMyTeam_more: ['更多', 'More'],
    UITurntableGameMyTeam_wait: ['等待队长开启', 'Waiting for your leader'],
    UITurntableGameMyTeam_ends: ['距离活动结束：', 'The fight ends in '],
    UITurntableGameMyTeam_rests: ['队伍冷却时间：', 'Your team is resting: '],

    // Who may join.
    UITurntableGameTeamSet_title: ['队伍设置', 'Team Settings'],
    UITurntableGameTeamSet_level: ['等级限制', 'Min. level'],
    UITurntableGameTeamSet_approval: ['加入方式', 'Who can join'],
    UITurntableGameTeamSet_byHand: ['手动审批', 'I decide'],
    UITurntableGameTeamSet_byItself: ['自动加入', 'Anyone'],

    // Who wants to join.
    UITurntableGameMyTeamAppList_title: ['入队申请', 'Requests to Join'],
    UITurntableGameMyTeamAppList_count: ['申请数量：{0}/{1}', 'Requests: {0}/{1}'],
    UITurntableGameMyTeamAppList_none: ['暂无申请', 'No requests'],
    UITurntableGameMyTeamAppList_ignoreAll: ['全部忽略', 'Ignore All'],
    UITurntableGameMyTeamAppList_ignored: ['全部忽略成功', 'All requests ignored'],
    UITurntableGameMyTeamAppList_agree: ['同意', 'Accept'],
    UITurntableGameMyTeamAppList_refuse: ['拒绝', 'Decline'],
    UITurntableGameMyTeamAppList_agreed: ['同意申请', 'Accepted'],
    UITurntableGameMyTeamAppList_refused: ['拒绝申请', 'Declined'],

    // What can be done about a member.
    UITurntableGameMenu_look: ['查看玩家', 'View'],
    UITurntableGameMenu_lead: ['转让队长', 'Make Leader'],
    UITurntableGameMenu_remove: ['移出队伍', 'Remove'],
    UITurntableGameMenu_seat1: ['移至1号位', 'To Seat 1'],
    UITurntableGameMenu_seat2: ['移至2号位', 'To Seat 2'],
    UITurntableGameMenu_seat3: ['移至3号位', 'To Seat 3'],
    UITurntableGameMenu_leads: ['转让队长成功', 'Your team has a new leader'],
    UITurntableGameMenu_removed: ['将{0}移出队伍', '{0} is no longer in the team'],
    UITurntableGameMenu_moved: ['交换位置成功', 'Seats changed'],
    UITurntableGameMenu_cannotLead: ['副本未结束，不能转让队长', 'You can’t do that until the fight is over'],
    UITurntableGameMenu_cannotRemove: ['副本未结束，不能踢人', 'You can’t remove anyone until the fight is over'],
    UITurntableGameMenu_rests: ['队伍冷却时间内，不能踢人', 'You can’t remove anyone while the team is resting'],
  }),
];
