import { texts } from '../../../app/data';

export default [
  texts({
    UITradeTask_title: ['航海任务', 'Captain’s Orders'],
    UITradeTask_none: ['船长还没有任务', 'The captain has no orders yet'],
    UITradeShop_title: ['航海商店', 'Medal Shop'],
  }),
];
