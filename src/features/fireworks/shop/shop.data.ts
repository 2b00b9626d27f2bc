import { texts } from '../../../app/data';

export default [
  texts({
    frieworksFreeCollection: ['免费领取', 'Free'],
    fireworksBagPrice: ['{0}', '¥{0}'], // beside a picture of money
    fireworksAvailableTomorrow: ['明日可领', 'More tomorrow'],
    fireworksTotal: ['总价', 'Total'],
  }),
];
