import { table, texts } from '../../app/data';

export default [
  texts({
    UIHome_title: ['我的领地', 'My Home'],
    UIHome_supplies: ['补给', 'Packs'],
    UIHome_log: ['日志', 'News'],
    UIHome_workers: ['工人', 'Workers'],
    UIHome_rob: ['抢夺', 'Rob'],
    UIHome_update: ['刷新', 'Refresh'],
    UIHome_train: ['训练', 'Train'],
    UIHome_map: ['首领', 'Bosses'],
    UIHome_back: ['回家', 'Go Home'],
    UIHomeField_nobody: ['无人', 'Nobody here'],
    UIHomeField_workers: ['工人', 'Workers'],
    UIHomeField_hired: ['临时工', 'Extra Workers'],
    UIHomeField_noHired: ['派出工人后，可以雇临时工帮忙', 'Send a worker first, then you can hire extra hands'],
    UIHomeField_win: ['后归你所有', 'until it’s yours'],
    UIHomeField_lose: ['后被对方抢走', 'until it’s theirs'],
    UIHomeField_send: ['派出工人', 'Send Workers'],
    UIHomeField_change: ['调整工人', 'Change'],
    UIHomeField_recall: ['召回工人', 'Recall'],
    UIHomeField_fight: ['反击', 'Fight'],
    UIHomeField_taken: ['其他玩家正在抢夺这处资源', 'Another player is already gathering here'],
    UIHomeField_busyHere: [
      '你的工人正在这个领地的另一处采集',
      'Your workers are already gathering something else here',
    ],
    UIHomeField_boxFull: ['你的宝箱已满，先打开一些吧', 'You have no room for more chests. Open some first.'],
    UIHomeField_noWorker: [
      '工人都在忙，召回或购买工人后再来',
      'All your workers are busy. Call some back under Workers, or hire more.',
    ],
    UIHomeAddWorker_title: ['雇临时工', 'Extra Workers'],
    UIHomeAddWorker_text: [
      '临时工立刻到场，采集结束后离开。',
      'They come straight away and leave when the work is done.',
    ],
    UIHomeAddWorker_hire: ['雇用', 'Hire'],
    UIHomeFight_title: ['反击', 'Fight Back'],
    UIHomeFight_text: [
      '打败入侵者，他的工人会士气低迷10分钟，拉绳的力气变小。',
      'Beat the intruder to lower their workers’ morale. For 10 minutes, they’ll pull with less strength.',
    ],
    UIHomeLog_title: ['领地日志', 'Home News'],
    UIHomeLog_empty: ['还没有任何记录', 'Nothing has happened yet'],
    UIHomeLog_revenge: ['复仇', 'Get Even'],
    UIHomeRob_title: ['抢夺领地', 'Rob a Home'],
    UIHomeRob_draw: ['换一批', 'Refresh'],
    UIHomeRob_go: ['前往', 'Go'],
    UIHomeRob_enemies: ['我的仇人', 'My Enemies'],
    UIHomeRob_noEnemies: ['还没有人抢过你', 'Nobody has robbed you yet'],
    HomeLog_load: ['【{0}】', '“{0}”'],
    HomeLog_text_chuxianle: ['出现了{0}', '{0} appeared'],
    HomeLog_text_beiqiang: ['{0}趁你不在，从你的领地抢走{1}', '{0} took {1} while you were away'],
    HomeLog_text_qiangle: ['成功从{0}的领地采集了{1}', 'You took {1} from {0}'],
    home_buffConfrimText: [
      '士气低迷状态下，有效人口为上阵人口的{0}',
      'While their morale is low, only {0} of their strength counts',
    ],
  }),

  table('Help', [
    {
      id: 171,
      interface: '领地抢夺',
      name: ['抢夺', 'Robbing Homes'],
      desc: [
        '进入其他玩家的领地，派工人把资源拉到自己这边。\n每个领地同时只能拉一处资源，对方也会派工人来抢回。\n抢过你的玩家会成为仇人。',
        'Visit another player’s home and send your workers to pull resources over to your side.\nYou can only take one thing at a time from each home, and the owner may fight back.\nAnyone who robs you is added to your enemies.',
      ],
    },
  ]),
];
