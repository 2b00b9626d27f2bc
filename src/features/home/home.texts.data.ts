import { table, texts } from '../../app/data';

export default [
  texts({
    UIHome_title: ['我的领地', 'My Home'],
    UIHome_supplies: ['补给', 'Supplies'],
    UIHome_log: ['日志', 'Log'],
    UIHome_workers: ['工人', 'Workers'],
    UIHome_rob: ['抢夺', 'Rob'],
    UIHome_update: ['刷新', 'Renew'],
    UIHome_train: ['训练', 'Train'],
    UIHome_map: ['首领', 'Bosses'],
    UIHome_back: ['回家', 'Go Home'],
    UIHomeLog_title: ['领地日志', 'Home Log'],
    UIHomeLog_empty: ['还没有任何记录', 'Nothing has happened yet'],
    UIHomeLog_revenge: ['复仇', 'Get Even'],
    UIHomeRob_title: ['抢夺领地', 'Raids'],
    UIHomeRob_draw: ['换一批', 'Others'],
    UIHomeRob_go: ['前往', 'Go'],
    UIHomeRob_enemies: ['我的仇人', 'My Enemies'],
    UIHomeRob_noEnemies: ['还没有人抢过你', 'Nobody has robbed you yet'],
    HomeLog_text_chuxianle: ['出现了{0}', '{0} has turned up'],
    HomeLog_text_beiqiang: ['{0}趁你不在，从你的领地抢走{1}', '{0} carried off {1} while you were away'],
    HomeLog_text_qiangle: ['成功从{0}的领地采集了{1}', 'You carried {1} home from {0}'],
    home_buffConfrimText: [
      '士气低迷状态下，有效人口为上阵人口的{0}',
      'While their morale is low, only {0} of the workers’ strength counts',
    ],
  }),

  table('Help', [
    {
      id: 171,
      interface: '领地抢夺',
      name: ['抢夺', 'Raids'],
      desc: [
        '进入其他玩家的领地，派工人把资源拉到自己这边。\n每个领地同时只能拉一处资源，对方也会派工人来抢回。\n抢过你的玩家会成为仇人。',
        'Enter another home and let your workers pull a load to your side.\nYou can pull at one load in each home, and its owner may want it back.\nWhoever robs you becomes your enemy.',
      ],
    },
  ]),
];
