import { texts } from '../../app/data';

export default [
  texts({
    UIAddSpeed_title: ['加速', 'Speed Up'],
    UIAddSpeed_useTickets: ['加速', 'Use Tickets'],
    UIAddSpeed_none: [
      '没有加速券。野外首领和礼包里有',
      'You have no Speed-Up Tickets. Get some from Wild Bosses and Gift Packs.',
    ],
    UIAddSpeed_desc: ['可加速时间：', 'Saves you'],
  }),
];
