import { texts } from '../../app/data';

export default [
  texts({
    UIHome_title: ['我的领地', 'My Home'],
    UIHome_supplies: ['补给', 'Supplies'],
    UIHome_log: ['日志', 'Log'],
    UIHome_workers: ['工人', 'Workers'],
    UIHome_back: ['回家', 'Go Home'],
    HomeLog_text_chuxianle: ['出现了{0}', '{0} has turned up'],
    HomeLog_text_beiqiang: ['{0}趁你不在，从你的领地抢走{1}', '{0} carried off {1} while you were away'],
    HomeLog_text_qiangle: ['成功从{0}的领地采集了{1}', 'You carried {1} home from {0}'],
    home_buffConfrimText: [
      '士气低迷状态下，有效人口为上阵人口的{0}',
      'While their morale is low, only {0} of the workers’ strength counts',
    ],
  }),
];
