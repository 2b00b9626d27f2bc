import { type ItemCount, type Text, table } from '../../app/data';

const CASH = 50200000;

/** A gift pack: what it holds, and what it costs. */
export interface GiftPack {
  name: Text;
  items: ItemCount[];
  /** Left out: free. */
  yuan?: number;
  /** Purchases until the next reset; 1 unless given. */
  limit?: number;
  limitReset?: 'day' | 'week' | 'month' | 'never';
  /** What the player must hold to buy it. */
  check?: ItemCount;
}

/** The rows of a shop that sells gift packs. Its goods are numbered from `firstId` on. */
export function packShop(shop: number, name: Text, firstId: number, packs: readonly GiftPack[]) {
  return [
    table('Shop', [{ id: shop, name }]),
    table(
      'ShopGoods',
      packs.map(({ name, items, yuan, limit = 1, limitReset = 'never', check }, index) => ({
        id: firstId + index,
        shop,
        name,
        showAwardType: items[0][0],
        showAwardCount: items[0][1],
        price: yuan ? ([CASH, 100 * yuan] as ItemCount) : undefined,
        limit,
        limitReset,
        check,
      })),
    ),
    table(
      'Package',
      packs.map(({ name, items }, index) => ({
        id: firstId + index,
        shopGoodsId: firstId + index,
        item: items.map(([itemId]) => itemId),
        count: items.map(([, count]) => count),
        itemIcon: [],
        itemDesc: [],
        packDesc: name,
        backGroundIcon: '',
      })),
    ),
  ];
}
