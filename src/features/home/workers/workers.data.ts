import { texts } from '../../../app/data';

export default [
  texts({
    UIHomeWorker_title: ['工人之家', 'Workers'],
    UIHomeWorker_room: ['可住工人', 'Room for'],
    UIHomeWorker_levelUp: ['扩建', 'Upgrade'],
    UIHomeWorker_maxLevel: ['领地已满级', 'Max Level'],
    UIHomeWorker_free: ['空闲工人', 'Idle'],
    UIHomeWorker_buy: ['招募', 'Hire'],
    UIHomeWorker_full: ['工人已满', 'All hired'],
    UIHomeWorker_collected: ['今日采集', 'Gathered today'],
    UIHomeWorker_strength: ['力气{0}%', 'Energy {0}%'],
    UIHomeWorker_none: ['没有工人在外采集', 'No workers are out'],
    UIHomeWorker_back: ['召回', 'Call Back'],
    UIHomeWorker_text_zhaohuiContent: ['召回该资源的所有工人吗？', 'Call back all the workers here?'],
    tips_UIHomeWorker_needHomeLevel: ['需要提升领地等级', 'Upgrade your home first'],
    tips_UIHomeWorker_buyHomeWorkwerSucc: ['购买工人成功', 'You’ve hired a new worker'],
  }),
];
