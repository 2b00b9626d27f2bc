import { errors, texts } from '../../../app/data';

export default [
  texts({
    UIBloomFireworksMarket: ['焰火市集', 'Night Market'],
    fireworksMarketRules: ['焰火市集说明', 'Night Market Rules'],
    fireworksBuyFireworks: ['购买烟花', 'Buy'],
    fireworksSellingFireworks: ['出售烟花', 'Sell'],
    submitEntrustment: ['提交委托', 'My Orders'],
    fireworksKeeper: ['市集掌柜', 'Shopkeeper'],
    fireworksNoEntrustmentTemporarily: ['暂无委托', 'No orders right now'],
    fireworksOrderGone: ['订单已消失', 'This order is gone'],

    // The columns of the lists
    fireworksSellingItems: ['出售物品', 'Goods'],
    fireworksSalesQuantity: ['出售数量', 'Amount'],
    fireworksUnitPriceForSale: ['出售单价', 'Price each'],
    fireworksSeller: ['出售人', 'Seller'],
    fireworksBuyItems: ['求购物品', 'Wanted'],
    purchaseQuantity: ['求购数量', 'Amount'],
    purchaseUnitPrice: ['求购单价', 'Price each'],
    fireworksBuyer: ['求购人', 'Buyer'],

    // Trading many at once
    fireworksBullkPurchase: ['批量购买', 'Buy Fireworks'],
    fireworksPurchaseQuantity: ['购买数量', 'Amount'],
    fireworksTotalPrice: ['总价', 'Total'],
    fireworksBulkSale: ['批量出售', 'Sell Fireworks'],
    fireworksHeld: ['拥有', 'You have'],
    fireworksAvailable: ['可获得', 'You get'],
    insufficientQuantity: ['数量不足', 'You need more {0}'],

    // An order of one's own
    buyFireworks: ['烟花求购', 'Buy'],
    fireworksSales: ['烟花出售', 'Sell'],
    submitNow: ['立即提交', 'Post'],
    fireworksNewOrder: ['提交委托', 'New Order'],
    fireworksEstimatedTotalPrice: ['预计总价', 'Total price'],
    fireworksMaximumPriceReached: ['已达到最高单价', 'That’s the highest price'],
    fireworksPurchaseMaximum: ['已达到单次求购上限', 'You can’t buy more than this in one order'],
    fireworksSalesMaximum: ['已达到单次出售上限', 'You can’t sell more than this in one order'],
    SubmittedSucc: ['提交成功', 'Order posted'],
    qiuGou: ['求购', 'Buying'],
    fireworksOnSale: ['出售', 'Selling'],
    fireworksStop: ['终止', 'Cancel'],

    // What it has come to
    fireworksPurchaseDetails: ['求购详情', 'You Have Bought'],
    UIBloomSaleDetails: ['出售详情', 'You Have Sold'],
    delegateType: ['委托类型', 'Order type'],
    entrustedQuantity: ['委托数量', 'Ordered'],
    completedQuantity: ['完成数量', 'Traded'],
    serviceCharge: ['手续费', 'Fee'],
    getRewards: ['获得奖励', 'You receive'],
  }),
  errors({
    FIREWORKS_ORDER_GONE: ['手慢了，已被其他玩家抢先', 'Someone else got there first'],
    FIREWORKS_NO_SLOT: ['委托数量已达上限', 'You can’t post any more orders'],
  }),
];
