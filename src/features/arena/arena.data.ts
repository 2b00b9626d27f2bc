import { errors, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { EMShopType } from '../shops/EMShopType';

export default [
  texts({
    UIAdapter_btnPvp: ['竞技场', 'Arena'],
    isSettling: ['结算中', 'Counting the results'],

    UIFightList_title: ['寻找对手', 'Opponents'],
    UIFightList_worth: ['每胜 {0}', '{0} per win'],
    UIFightList_worthMore: ['积分越高越多', 'Grows as you win'],
    UIFightList_protection: ['保护中', 'Protected'],
    UIFightList_amProtected: [
      '现在没有人能挑战你。你出战后，保护结束。',
      'Nobody can attack you until then, or until you attack.',
    ],
    UIFightList_isProtected: ['保护结束后才能挑战', 'Nobody can attack this player until then.'],
    UIFightList_refresh: ['换一批', 'Refresh'],
    UIFightList_log: ['对战日志', 'Attacks on You'],
    UIFightListSecondConfrim_title: ['放弃保护', 'You’re Protected'],
    UIFightListSecondConfrim_desc: [
      '主动出战后，保护立即失效，其他玩家可以再次挑战你。',
      'Nobody can attack you for now. That ends when you attack somebody. Go ahead?',
    ],
    UIFightListSecondConfrim_attack: ['出战', 'Attack'],

    UIEnemy_title: ['对战日志', 'Attacks on You'],
    UIEnemy_none: ['还没有人挑战过你', 'Nobody has attacked you yet'],
    UIEnemy_revenge: ['复仇', 'Revenge'],
    UIEnemy_revenged: ['已复仇', 'Fought back'],

    UIPeakArena_title: ['巅峰竞技场', 'World Arena'],
    UIPeakArena_season: ['第{0}赛季', 'Season {0}'],
    UIPeakArena_pause: ['休赛期', 'Off-season'],
    UIPeakArena_soon: ['新赛季即将开启', 'A new season is coming soon'],
    UIPeakArena_begins: ['距赛季开启：', 'Season begins in: '],
    UIPeakArena_ended: ['本赛季已结束', 'This season is over'],
    UIPeakArenaBuyTimes_title: ['购买挑战券', 'Buy Tickets'],
    UIPlayerAttributeComparison_title: ['属性对比', 'Comparison'],
    UIPlayerAttributeComparison_me: ['我', 'You'],
    UIPlayerAttributeComparison_other: ['对方', 'Opponent'],
  }),

  errors({
    ARENA_SETTLING: ['结算中，请稍后再战', 'The results are being counted. Please wait a moment.'],
    PLAYER_PROTECTED: ['对方正在保护中', 'This player is protected right now'],
    ALREADY_REVENGED: ['无法再次复仇', 'You can’t take revenge again'],
    PEAK_SEASON_OVER: ['本赛季已结束', 'This season is over'],
  }),

  table('Shop', [{ id: EMShopType.PeakArenaShop, name: ['巅峰竞技场', 'World Arena'] }]),
  table('ShopGoods', { shop: EMShopType.PeakArenaShop, limitReset: 'day' }, [
    { id: 100801, showAwardType: Value.CrossBattleTicket, showAwardCount: 1, price: [Value.Diamond, 50], limit: 5 },
  ]),
];
