import { texts } from '../../../app/data';

export default [
  texts({
    UIHomeWorker_title: ['工人之家', 'Workers'],
    UIHomeWorker_room: ['可住工人', 'Room for'],
    UIHomeWorker_levelUp: ['扩建', 'Build'],
    UIHomeWorker_maxLevel: ['领地已满级', 'Fully built'],
    UIHomeWorker_free: ['空闲工人', 'At rest'],
    UIHomeWorker_buy: ['招募', 'Hire'],
    UIHomeWorker_full: ['工人已满', 'All hired'],
    UIHomeWorker_collected: ['今日采集', 'Pulled today'],
    UIHomeWorker_strength: ['力气{0}%', 'Strength {0}%'],
    UIHomeWorker_none: ['没有工人在外采集', 'Nobody is out pulling'],
    UIHomeWorker_back: ['召回', 'Call Back'],
    UIHomeWorker_text_zhaohuiContent: ['召回该资源的所有工人吗？', 'Call all your workers back from this load?'],
    tips_UIHomeWorker_needHomeLevel: ['需要提升领地等级', 'Raise the level of your home first'],
    tips_UIHomeWorker_buyHomeWorkwerSucc: ['购买工人成功', 'A new worker has come'],
  }),
];
