import { texts } from '../../app/data';

export default [
  texts({
    functionNotLoaded: ['加载失败，请检查网络后重试', 'It couldn’t be loaded. Check your network and try again.'],
    noReminder: ['今日不再提醒', 'Don’t ask again today'],
    clickAnyPosClosedUI: ['点击任意位置关闭', 'Tap anywhere to close'],
    UIHelp_title: ['说明', 'Help'],
    UITipsConfirm_title: ['确认消耗', 'Spend It?'],
    rewards: ['奖励', 'Rewards'],
    get: ['领取', 'Claim'],
    notYet: ['未完成', 'Not Yet'],
    buy: ['购买', 'Buy'],
    SelectNumberPanel_title: ['选择数量', 'How Many?'],
  }),
];
