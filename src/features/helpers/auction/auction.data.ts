import { texts } from '../../../app/data';

export default [
  texts({
    UIHelperTrade_title: ['助手市场', 'Helper Market'],
    UIHelperTrade_buy: ['购买', 'Buy'],
    UIHelperTrade_sell: ['寄售', 'Sell'],
    UIHelperTrade_gifts: ['赠送信物', 'Keepsakes'],
    UIHelperTrade_none: ['这里没有符合条件的助手', 'No helpers like that for sale'],
    UIHelperTrade_byAttribute: ['按属性排序', 'By Stat'],
    UIHelperTrade_bySkill: ['按技能排序', 'By Skill'],
    UIHelperTrade_sold: ['已售出', 'Sold'],
    UIHelperTrade_over: ['已过期', 'Expired'],
    UIHelperTradeSell_add: ['寄售一名助手', 'Sell a Helper'],
    UIHelperTradeSell_takeBack: ['撤回', 'Take Back'],
    UIHelperTradeSell_fetch: ['领回', 'Take Back'],
    UIHelperTradeSell_noBuyer: ['无人购买', 'No buyer'],
    UIHelperTradeSell_income: ['助手已售出！', 'Your helper has been sold!'],
    UIHelperTradeSellSecound_title: ['寄售助手', 'Sell a Helper'],
    UIHelperTradeSellSecound_choose: ['请先选择要寄售的助手', 'Choose a helper to sell'],
    UIHelperTradeSellSecound_isOnSale: ['该助手已在寄售中', 'This helper is already for sale'],
    UIHelperTradeSellSecound_done: ['寄售成功', 'Your helper is now for sale'],
    UIHelperTradeSellSecound_changePrice: ['修改价格', 'Change Price'],
    UITradeSellSecoundConfirm_title: ['上架费用', 'Market Fee'],
    UITradeSellSecoundConfirm_question: [
      '寄售助手需要支付上架费用，是否继续？',
      'The market charges a fee for each helper you sell. Continue?',
    ],
    'leftTime：': ['剩余时间：', 'Time left: '],
  }),
];
