import { texts } from '../../../app/data';

export default [
  texts({
    frieworksFreeCollection: ['免费领取', 'Free'],
    fireworksAvailableTomorrow: ['明日可领', 'More tomorrow'],
    fireworksTotal: ['总价', 'Total'],
  }),
];
