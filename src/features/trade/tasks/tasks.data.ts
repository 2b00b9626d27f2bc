import { texts } from '../../../app/data';

export default [
  texts({
    UITradeTask_title: ['航海任务', 'Trade Tasks'],
    UITradeTask_none: ['船长还没有任务', 'No tasks yet'],
    UITradeShop_title: ['航海商店', 'Trade Shop'],
  }),
];
