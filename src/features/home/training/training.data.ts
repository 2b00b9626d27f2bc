import { texts } from '../../../app/data';

export default [
  texts({
    UIHomeTrain_title: ['训练场', 'Training'],
    UIHomeTrain_name0: ['马场', 'Riding'],
    UIHomeTrain_name1: ['木桩', 'Practice'],
    UIHomeTrain_name2: ['靶场', 'Archery'],
    UIHomeTrain_name3: ['铁匠铺', 'Blacksmith'],
    UIHomeTrain_stage: ['第{0}阶段（共{1}）', 'Stage {0} of {1}'],
    UIHomeTrain_homeLevel: ['需要领地{0}级', 'Needs home level {0}'],
    UIHomeTrain_up: ['升级', 'Upgrade'],
    UIHomeTrain_done: ['本阶段已完成', 'Done for now'],
    UIHomeTrain_max: ['已满级', 'Max Level'],
  }),
];
