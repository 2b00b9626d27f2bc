import { texts } from '../../app/data';

export default [
  texts({
    UIAddSpeed_title: ['加速', 'Speed Up'],
    UIAddSpeed_useTickets: ['加速', 'Use Tickets'],
    UIAddSpeed_desc: ['可加速时间：', 'Saves you'],
  }),
];
