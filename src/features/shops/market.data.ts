import { table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { EMUIShopType } from './EMUIShopType';

const AD = 50100000;
const CASH = 50200000;

export default [
  texts({
    UIShop_title: ['市集', 'Market'],
    UIShop_tab1_dailyHotSell: ['每日热卖', 'Daily Offers'],
    UIShop_tab2_gold: ['金库', 'Gold'],
    UIShop_tab3_diamond: ['钻石', 'Diamonds'],
    refreshTime: ['刷新时间', 'New goods in'],
    xiangou_maohao: ['限购：', 'Bought: '],
    buyTimes: ['已购', 'Bought'],
    buyTimes_colon: [':', ': '],
    yiSellOut: ['已售罄', 'Sold Out'],
    UIShop_double: ['双倍', 'Double'],
    freeAccess: ['免费获取', 'Free'],
  }),

  table('Shop', [
    { id: EMUIShopType.GemShop, name: ['加速券', 'Speed-Up Tickets'] },
    { id: 7, name: ['挑战券', 'Arena Tickets'] },
    { id: 8, name: ['成长材料', 'Materials'] },
    { id: EMUIShopType.DiamondsShop, name: ['金库', 'Gold'] },
    { id: EMUIShopType.MoneyShop, name: ['钻石', 'Diamonds'] },
  ]),

  table('ShopGoods', { shop: EMUIShopType.GemShop, showAwardType: Value.BoostTicket, limitReset: 'day' }, [
    { id: 1001, showAwardCount: 1, limit: 1 },
    { id: 1002, showAwardCount: 2, price: [AD, 1], limit: 3 },
    { id: 1003, showAwardCount: 5, price: [Value.Diamond, 50], limit: 10 },
  ]),
  table('ShopGoods', { shop: 7, limitReset: 'day', showAwardType: Value.Ticket }, [
    { id: 1010, showAwardCount: 1, price: [Value.Diamond, 20], limit: 10 },
    { id: 1011, showAwardCount: 5, price: [Value.Diamond, 90], limit: 2 },
  ]),
  table('ShopGoods', { shop: 8, limitReset: 'day' }, [
    { id: 1020, showAwardType: 30100001, showAwardCount: 20, price: [Value.Gold, 2000], limit: 5 },
    { id: 1021, showAwardType: 30100001, showAwardCount: 100, price: [Value.Diamond, 80], limit: 5 },
    { id: 1022, showAwardType: Value.Reins, showAwardCount: 10, price: [Value.Diamond, 60], limit: 5 },
    { id: 1023, showAwardType: Value.WingTicket, showAwardCount: 10, price: [Value.Gold, 3000], limit: 5 },
    { id: 1024, showAwardType: Value.WingGoldenTicket, showAwardCount: 2, price: [Value.Diamond, 80], limit: 5 },
    { id: 1025, showAwardType: Value.WingGodTicket, showAwardCount: 20, price: [Value.Diamond, 60], limit: 5 },
  ]),
  // How much gold one unit is depends on the player's level.
  table('ShopGoods', { shop: EMUIShopType.DiamondsShop, limitReset: 'day', showAwardType: Value.Gold }, [
    { id: 1030, showAwardCount: 5, price: [AD, 1], limit: 2 },
    { id: 1031, showAwardCount: 10, price: [Value.Diamond, 30], limit: 5 },
    { id: 1032, showAwardCount: 60, price: [Value.Diamond, 160], limit: 5 },
    { id: 1033, showAwardCount: 200, price: [Value.Diamond, 500] },
  ]),
  table('ShopGoods', { shop: EMUIShopType.MoneyShop, showAwardType: Value.Diamond }, [
    { id: 1040, showAwardCount: 60, price: [CASH, 600] },
    { id: 1041, showAwardCount: 300, price: [CASH, 3000] },
    { id: 1042, showAwardCount: 680, price: [CASH, 6800] },
    { id: 1043, showAwardCount: 1280, price: [CASH, 12800] },
    { id: 1044, showAwardCount: 3280, price: [CASH, 32800] },
    { id: 1045, showAwardCount: 6480, price: [CASH, 64800] },
  ]),
];
