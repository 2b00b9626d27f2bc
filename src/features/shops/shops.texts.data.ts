/*
 * Holds the bilingual texts and errors for buying, Chinese before English.
 */
import { errors, texts } from '../../app/data';

export default [
  texts({ cannotPayNow: ['暂时无法充值，请稍后再试', 'You can’t buy anything right now. Please try again later.'] }),
  errors({ SOLD_OUT: ['商品已售罄', 'This is sold out'] }),
];
