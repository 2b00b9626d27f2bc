import { type ItemCount, table } from '../app/data';

// Shops, packages and the set-up of activities: the server can hand out newer ones without a new client.
// Goods and prizes look like the item that they give, as long as nothing else is said.

interface WheelPrize {
  item: ItemCount;
  /** For the server: how likely it is beside the others. */
  weight: number;
  /** How often a player can win it; left out: any number. */
  limit?: number;
  /** The item's own when left out. */
  quality?: number;
}

declare global {
  interface GameTables {
    Shop: {
      id: number;
      name: string;
      desc?: string;
    };
    ShopGoods: {
      /** Told apart across all shops. */
      id: number;
      shop: number;
      /** The item that a purchase gives, and how many. */
      showAwardType: number;
      showAwardCount: number;
      /** Left out: free. Real money counts in fen. */
      price?: ItemCount;
      /** Purchases until the next reset; left out: any number. */
      limit?: number;
      limitReset?: 'day' | 'week' | 'month' | 'never';
      /** What the player must hold to buy it. */
      check?: ItemCount;
      name?: string;
      desc?: string;
      icon?: string;
      resBundle?: string;
      quality?: number;
    };
    /** What a goods that is a gift package holds. */
    Package: {
      id: number;
      shopGoodsId: number;
      /** Item ids and counts, in parallel. */
      item: number[];
      count: number[];
      /** Empty: the items' own icons and names. */
      itemIcon: string[];
      itemDesc: string[];
      packDesc: string;
      backGroundIcon: string;
      /** For the first recharge: opened boxes at which it is offered. */
      paramter?: number;
      /** How much more it is worth, in percent. */
      showMutiple?: number;
    };

    // Ids are the activities' configuration keys from here on.

    ActivityBlackMarketConfig: {
      id: string;
      refreshPrice: ItemCount;
      goods: { goodsId: number; item: ItemCount; price: ItemCount; limit: number; showDiscount?: number }[];
    };
    ActivityTasks: {
      /** Told apart across all activities. */
      id: number;
      activity: string;
      /** For the server: what it counts, by its event. */
      counts: keyof PlayerEvents;
      /** The progress at which it is done. */
      request: number;
      desc: string;
      rewards: ItemCount[];
      /** Tasks of one group come one after another. */
      group?: number;
    };
    ActivityShopConfig: { id: string; shopId: number };
    /** The rewards of each day. */
    ActivitySignInConfig: { id: string; days: ItemCount[][] };
    /** Prizes are numbered from 1. */
    ActivityWheelConfig: {
      id: string;
      items: WheelPrize[];
      /** For the server: what one draw takes. */
      cost?: ItemCount;
      /** For the server: each draw of this number brings one of the best limited prizes, while there are any left. */
      sureEvery?: number;
    };
    /** Shops that take turns, each for `duration` seconds. */
    ActivityDailyShopConfig: { id: string; duration: number; shops: number[] };
    ActivityDig: {
      id: string;
      cost: ItemCount;
      /** Numbered from 1; the others name them by these numbers. */
      items: WheelPrize[];
      previewRewardIds: number[];
      progress: { rewardTier: number; rewardPoolId: number }[];
    };
    DynamicSettings: {
      id: number;
      /** Servers from this id on have the newer offer for the first payment. */
      firstChargeSafeModeServer: number;
      /** Seconds without payment on iOS after the player came from another platform. */
      iosPlatformChangePunishTime: number;
    };
  }
}

export default [
  table('DynamicSettings', [{ id: 1, firstChargeSafeModeServer: 1, iosPlatformChangePunishTime: 7 * 86400 }]),
];
