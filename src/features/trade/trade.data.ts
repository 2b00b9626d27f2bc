import { texts } from '../../app/data';

export default [
  texts({
    // {0} is a line break, {1} a percentage
    tradeSellNotInBoatDesc: [
      '当前商船不收购该货物，{0}只能以买入价的{1}出售',
      'This ship has no use for it{0}and pays {1} of what you paid',
    ],
    UITradeGameResult_title: ['贸易结算', 'Trade results'],
  }),
];
