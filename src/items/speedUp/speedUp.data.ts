import { texts } from '../../app/data';

export default [
  texts({
    UIAddSpeed_title: ['加速', 'Speed Up'],
    UIAddSpeed_useTickets: ['加速', 'Use Tickets'],
    UIAddSpeed_none: [
      '还没有加速券。野外首领和礼包里有',
      'You have no Speed-Up Tickets yet. Bosses drop them, and packs have some.',
    ],
    UIAddSpeed_desc: ['可加速时间：', 'Saves you'],
  }),
];
