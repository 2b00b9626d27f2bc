import { errors, texts } from '../../app/data';

export default [
  texts({
    // Joining
    UIActivityHolidayIsland_joinActivity: ['参与活动', 'Join in'],
    UIActivityHolidayIsland_Cnt_Desc: ['今日剩余参与次数：{0}', 'Entries left today: {0}'],
    TheEventIsNotYetOpen: ['活动尚未开启', 'The island is not open yet'],
    ThereAreNoEntriesToday: ['今日参与次数已用完', 'No entries left today'],
    island_BeforeTheEventEnds: ['活动结束前{0}内无法参与', 'You can join until {0} minutes before the end'],
    mmMinute: ['m分钟', 'm'], // the letter stands for the minutes

    // Waiting for the others
    ActHolidayIsLandMap_prepare: ['等待其他玩家加入', 'Waiting for others'],
    ActHolidayIsLandMap_wait_time: ['预计等待倒计时', 'Starts in'],

    UIActHolidayIsLand_price: ['交付可获得', 'You get'],
    UIActHolidayIsLand_deliver_tips: ['这条鱼很珍贵，确定要交付吗？', 'This is a precious fish. Hand it over?'],
    ActHolidayIsLandMap_bait_tips: ['鱼饵不足，已更换为默认鱼饵', 'Out of bait. You use the standard one now'],
    UIActHolidayIsLandBait_ban: ['假日海岛中无法使用该鱼饵', 'This bait is not allowed on the island'],
    UIActHolidayIsLandBox_error: [
      '水族箱中已有特殊属性的鱼，无法再放入',
      'Your aquarium has a fish with a special attribute already',
    ],
    ActHolidayIsLandRank_no_rank: ['暂无排名', 'No ranking yet'],
    UIActHolidayIsLandAward_error: ['奖励领取失败', 'The reward could not be claimed'],
  }),

  errors({
    ISLAND_NO_GROUP: ['当前没有进行中的比赛', 'There is no match for you right now'],
    ISLAND_CLOSED: ['活动尚未开启', 'The island is not open yet'],
    ISLAND_TOO_LATE: ['本期活动即将结束，无法参与', 'It is too late to join today'],
    ISLAND_RUNNING: ['你的比赛仍在进行', 'Your match is still running'],
    ISLAND_AWARD_WAITS: ['请先领取上一场的奖励', 'Claim the last match’s reward first'],
    ISLAND_BAIT_BANNED: ['假日海岛中无法使用该鱼饵', 'This bait is not allowed on the island'],
    ISLAND_SAILORS: [
      '水族箱中已有特殊属性的鱼，无法再放入',
      'Your aquarium has a fish with a special attribute already',
    ],
  }),
];
