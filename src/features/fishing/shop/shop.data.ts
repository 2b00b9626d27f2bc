import { table, texts } from '../../../app/data';
import { EMValueItemId as Value } from '../../../items/enums';
import { EMShopType } from '../../shops/EMShopType';
import { EMUIShopType } from '../../shops/EMUIShopType';

const [WORM, SHRIMP, LURE] = [30_400_002, 30_400_003, 30_400_004];

export default [
  table('Shop', [
    { id: EMUIShopType.BaitShop, name: ['鱼饵', 'Bait'] },
    { id: EMShopType.FishShop, name: ['银币商店', 'Silver Shop'] },
  ]),

  table('ShopGoods', { shop: EMUIShopType.BaitShop }, [
    { id: 100401, showAwardType: WORM, showAwardCount: 5, price: [Value.Silver, 60] },
    { id: 100402, showAwardType: SHRIMP, showAwardCount: 5, price: [Value.Silver, 150] },
    { id: 100403, showAwardType: LURE, showAwardCount: 3, price: [Value.Pearl, 20] },
    { id: 100404, showAwardType: WORM, showAwardCount: 20, price: [Value.Diamond, 30], limit: 5, limitReset: 'day' },
  ]),

  // Each day the player finds the first one and some of the others.
  table('ShopGoods', { shop: EMShopType.FishShop }, [
    { id: 100601, showAwardType: WORM, showAwardCount: 3, limit: 1 },
    { id: 100602, showAwardType: Value.Pearl, showAwardCount: 10, price: [Value.Silver, 200], limit: 3 },
    { id: 100603, showAwardType: Value.RefreshTicket, showAwardCount: 1, price: [Value.Silver, 150], limit: 2 },
    { id: 100604, showAwardType: Value.FishBoxOrder, showAwardCount: 1, price: [Value.Silver, 40], limit: 1 },
    { id: 100605, showAwardType: Value.BoostTicket, showAwardCount: 3, price: [Value.Silver, 180], limit: 3 },
    { id: 100606, showAwardType: SHRIMP, showAwardCount: 4, price: [Value.Silver, 100], limit: 2 },
    { id: 100607, showAwardType: LURE, showAwardCount: 2, price: [Value.Silver, 240], limit: 1 },
    { id: 100608, showAwardType: Value.Diamond, showAwardCount: 10, price: [Value.Silver, 500], limit: 1 },
  ]),

  texts({
    UIFishShop_title: ['渔具店', 'Fishing Shop'],
    UIFishShopNew_island: ['海岛鱼饵店', 'Beach Bait Stall'],
    UIFishShopNew_none: ['暂无鱼饵出售', 'No bait today'],
    UIFishShop_bait: ['鱼饵', 'Bait'],
    UIFishShop_coin: ['银币商店', 'Silver Shop'],
    UIFishShop_refresh: ['刷新', 'Refresh'],
    UIFishShop_ask: ['用1张刷新券换一批商品？', 'Use a refresh ticket for new goods?'],
    buyTimesNotEnough: ['已达到购买上限', 'You can’t buy any more of these'],
    shuaxinshijian: ['刷新时间', 'New goods in'],
  }),
];
