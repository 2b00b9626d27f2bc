import { errors, table, texts } from '../../../app/data';

export default [
  table('Help', [
    {
      id: 1312,
      interface: '水族箱说明',
      name: ['水族箱', 'Aquarium'],
      desc: [
        '放入水族箱的鱼会提升角色的属性，鱼越长效果越好。\n水族箱等级越高，能养的鱼越多。',
        'The fish in your aquarium make you stronger. The longer the fish, the more it helps.\nUpgrade the aquarium to make room for more.',
      ],
    },
  ]),

  texts({
    UIFishAquarium_title: ['水族箱', 'Aquarium'],
    UIFishAquarium_bonus: ['角色加成', 'Your bonuses'],
    UIFishAquarium_empty: ['还没有鱼，去钓一条放进来吧', 'No fish yet. Catch one and put it in!'],
    UIFishAquarium_detail: ['详情', 'Details'],
    UIFishAquarium_sell: ['确定要出售', 'You’re about to sell your'],

    UIFishAquariumInfo_detail: ['水族箱详情', 'Your Fish'],
    UIFishAquariumInfo_sell: ['出售', 'Sell'],
    UIFishAquariumInfo_putIn: ['放入', 'Put In'],
    UIFishAquariumInfo_hint: ['这里养着你最得意的渔获', 'Home of your finest catches'],
    UIFishAquariumInfo_empty: ['空位', 'Room for one more'],

    UIFishAquariumGreade_title: ['升级', 'Upgrade'],
    UIFishAquariumGreade_room: ['可容纳', 'Room for'],
    UIFishAquariumGreade_curLevel: ['当前等级：', 'Level '],
    UIFishAquariumGreade_nextLevel: ['下一级：', 'Next: '],
    UIFishAquariumGreade_time: ['升级时间', 'Time'],
    UIFishAquariumGreade_orders: ['升级订单', 'Scrolls'],
    UIFishAquariumGreade_uping: ['升级水族箱中...', 'Upgrading…'],
    UIFishAquariumGreade_max: ['水族箱已达最高等级', 'Max level'],
    UIFishAquariumGreade_noOrders: ['升级订单不足', 'Buy all the scrolls first'],
    UIFishAquariumGreade_adText: ['升级时间可缩短{0}分钟', 'This takes {0} min off the wait'],
    fishBoxIsLevelUp: ['水族箱正在升级', 'The aquarium is already being upgraded'],
  }),

  errors({ FISH_BOX_GROWING: ['水族箱正在升级', 'The aquarium is already being upgraded'] }),
];
