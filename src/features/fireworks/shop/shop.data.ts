import { texts } from '../../../app/data';

export default [
  texts({
    fireworksAvailableTomorrow: ['明日可领', 'More tomorrow'],
    fireworksTotal: ['总价', 'Total'],
  }),
];
