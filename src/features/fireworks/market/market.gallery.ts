import { EMFireworksOrderType } from '../../../generated/records';
import type { Samples } from '../../../ui/gallery/samples';
import { FireworksEntrustMassBuyInfo } from './FireworksEntrustMassBuyInfo';
import { FireworksEntrustMassSaleInfo } from './FireworksEntrustMassSaleInfo';
import { FireworksMarket } from './FireworksMarket';

const orderOf = (orderType: EMFireworksOrderType) =>
  new FireworksMarket({
    orderId: '1',
    playerId: '100002',
    playerName: '风起长林',
    price: 24,
    count: 20,
    soldCount: 3,
    buyCount: 3,
    createTime: 0,
    orderType,
  });

export default {
  'Buying fireworks': (game) =>
    game.guiManager.pushPanel(
      'UIActFireworksTradeMassBuy',
      new FireworksEntrustMassBuyInfo(game, orderOf(EMFireworksOrderType.Sell)),
    ),
  'Selling fireworks': (game) =>
    game.guiManager.pushPanel(
      'UIActFireworksTradeMassSale',
      new FireworksEntrustMassSaleInfo(game, orderOf(EMFireworksOrderType.Buy)),
    ),
} satisfies Samples;
