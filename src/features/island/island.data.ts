import { errors, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { EMShopType } from '../shops/EMShopType';

export default [
  texts({
    // The way in
    UIActivityHolidayIsland_Title: ['假日岛', 'Holiday Island'],
    UIActivityHolidayIsland_joinActivity: ['参与活动', 'Join'],
    joinActivity: ['参与活动', 'Join'],
    UIActivityHolidayIsland_goals: ['成就', 'Goals'],
    UIActivityHolidayIsland_Cnt_Desc: ['今日剩余参与次数：{0}', 'Matches left today: {0}'],
    TheEventIsNotYetOpen: ['活动尚未开启', 'The island isn’t open yet'],
    ThereAreNoEntriesToday: ['今日参与次数已用完', 'No matches left today'],
    island_BeforeTheEventEnds: ['活动结束前{0}内无法参与', 'You can’t join in the last {0} minutes'],
    mmMinute: ['m分钟', 'm'], // the letter stands for the minutes
    UIActivityHolidayIsland_lost: ['暂时找不到你的比赛，请重试', 'Your match couldn’t be found. Please try again.'],

    // On the island
    ActHolidayIsLandMap_info: ['个人信息', 'About Me'],
    ActHolidayIsLandMap_box: ['水族箱', 'Aquarium'],
    ActHolidayIsLandMap_change_bait: ['更换鱼饵', 'Bait'],
    ActHolidayIsLandMap_prepare: ['等待其他玩家加入', 'Waiting for others '],
    ActHolidayIsLandMap_wait_time: ['预计等待倒计时', 'Starts in'],
    ActHolidayIsLandMap_result: ['结算中', 'Counting the points'],
    ActHolidayIsLandMap_bait_tips: [
      '鱼饵不足，已更换为默认鱼饵',
      'Not enough of that bait, so you’re back to the plain one',
    ],
    UIActHolidayIsLandBait_buy: ['购买鱼饵', 'Buy Bait'],
    UIActHolidayIsLandBait_ban: ['假日海岛中无法使用该鱼饵', 'This bait isn’t allowed on the island'],
    UIActivityHolidayIsland_Title_att_details: ['属性详情', 'Stats'],
    UIActivityHolidayIsland_base_attributes: ['基础属性', 'Basic'],
    UIActivityHolidayIsland_special_attributes: ['特殊属性', 'Special'],
    UIActivityHolidayIsland_mine: ['我：{0}', 'You: {0}'],
    UIActivityHolidayIsland_no_special: ['暂无特殊属性', 'No special stats'],

    // Its aquarium
    UIActivityHolidayIsland_boxTitle: ['假日岛水族箱', 'Island Aquarium'],
    UIActivityHolidayIsland_deliver: ['确定要交付', 'You’re about to deliver your'],
    UIActHolidayIsLandBox_error: [
      '水族箱中已有特殊属性的鱼，无法再放入',
      'Your aquarium already has a fish with a special stat',
    ],

    // Afterwards
    UIActHolidayIsLandAward_title: ['假日岛结算', 'Match Over'],
    yoursRank: ['你的排名', 'Your Rank'],
    UITradeGameResult_text_lookBenLunRank: ['查看本轮排名', 'Ranking'],
    UIActHolidayIsLandRank_title: ['本轮排名', 'Ranking'],
    ActHolidayIsLandRank_no_rank: ['暂无排名', 'No ranking yet'],

    UIActHolidayIsLandTask_title: ['假日岛成就', 'Island Goals'],
    UIActHolidayIsLandShop_title: ['假日岛商店', 'Island Shop'],
  }),

  errors({
    ISLAND_NO_GROUP: ['当前没有进行中的比赛', 'You aren’t in a match right now'],
    ISLAND_CLOSED: ['活动尚未开启', 'The island isn’t open yet'],
    ISLAND_TOO_LATE: ['本期活动即将结束，无法参与', 'It’s too late to join today'],
    ISLAND_RUNNING: ['你的比赛仍在进行', 'Your match isn’t over yet'],
    ISLAND_AWARD_WAITS: ['请先领取上一场的奖励', 'Claim your last reward first'],
    ISLAND_BAIT_BANNED: ['假日海岛中无法使用该鱼饵', 'This bait isn’t allowed on the island'],
    ISLAND_SAILORS: ['水族箱中已有特殊属性的鱼，无法再放入', 'Your aquarium already has a fish with a special stat'],
  }),

  table('Shop', [{ id: EMShopType.IsLandShop, name: ['假日岛商店', 'Island Shop'] }]),
  table('ShopGoods', { shop: EMShopType.IsLandShop, limitReset: 'day' }, [
    { id: 101201, showAwardType: Value.Box, showAwardCount: 10, price: [Value.IslandShopCoin, 25], limit: 5 },
    { id: 101202, showAwardType: Value.BoostTicket, showAwardCount: 5, price: [Value.IslandShopCoin, 30], limit: 5 },
    { id: 101203, showAwardType: 30_400_002, showAwardCount: 10, price: [Value.IslandShopCoin, 20], limit: 5 },
    { id: 101204, showAwardType: 30_400_003, showAwardCount: 10, price: [Value.IslandShopCoin, 45], limit: 5 },
    { id: 101205, showAwardType: Value.Pearl, showAwardCount: 30, price: [Value.IslandShopCoin, 40], limit: 3 },
    { id: 101206, showAwardType: Value.Diamond, showAwardCount: 30, price: [Value.IslandShopCoin, 80], limit: 3 },
    { id: 101207, showAwardType: Value.PetTicket, showAwardCount: 1, price: [Value.IslandShopCoin, 60], limit: 3 },
    { id: 101208, showAwardType: Value.BoxLevelStone, showAwardCount: 5, price: [Value.IslandShopCoin, 50], limit: 3 },
    { id: 101209, showAwardType: Value.Gold, showAwardCount: 10, price: [Value.IslandShopCoin, 25], limit: 10 },
  ]),

  table('Help', { interface: '假日岛' }, [
    {
      id: 3501,
      name: ['比赛', 'The Match'],
      desc: [
        '每场比赛由六位渔友同场竞技，持续3分钟。人齐后立即开始，否则等待20秒。\n钓到的鱼交付后获得积分，积分越高排名越靠前；积分相同时，先达到者在前。',
        'Six players compete for 3 minutes. The match starts when everyone is there, or after 20 seconds.\nDeliver the fish you catch to earn points. The most points wins. If there’s a tie, whoever got there first is ahead.',
      ],
    },
    {
      id: 3502,
      name: ['水族箱', 'The Aquarium'],
      desc: [
        '放入海岛水族箱的鱼不计分，但会在每场比赛中帮助你：有的让鱼更快上钩，有的让抛竿不再消耗鱼饵。\n积分还可以用来升级水族箱。',
        'Fish in your island aquarium don’t earn points, but they help you in every match. Some make fish bite sooner, others save your bait.\nYou can also spend points on aquarium upgrades.',
      ],
    },
    {
      id: 3503,
      name: ['奖励', 'Rewards'],
      desc: [
        '比赛结束后按排名获得奖励。贝壳可以在假日岛商店中兑换。\n请先领取上一场的奖励，再参加下一场。',
        'Your rank decides your reward. Spend your shells in the Island Shop.\nClaim your last reward before you join another match.',
      ],
    },
  ]),
];
