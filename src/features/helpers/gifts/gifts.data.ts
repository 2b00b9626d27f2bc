import { texts } from '../../../app/data';

export default [
  texts({
    UIHelperTradeZsxw_today: ['今日已赠送：{0}', 'Sent today: {0}'],
    UIHelperTradeZsxw_explain: [
      '把信物装进卡片送给好友，谁先打开，信物就归谁。',
      'Send your friends a card with keepsakes. The first to open it gets them.',
    ],
    UIHelperTradeZsxw_send: ['赠送', 'Send'],
    UIHelperTradeZsxw_noneLeft: ['今日赠送次数已用完', 'You can’t send any more today'],
    UIHelperTradeZsxw_howMany: ['赠送多少个信物？', 'How many keepsakes?'],
    UIHelperTradeZsxw_isSure: ['确定赠送{0}个{1}吗？', 'Send {0} × {1}?'],
    UIHelperTradeXinWu_received: ['收到的信物', 'Received'],
    UIHelperTradeXinWu_sentOnes: ['送出的信物', 'Sent'],
    UIHelperTradeXinWu_noneReceived: ['还没有收到信物', 'Nobody has sent you any yet'],
    UIHelperTradeXinWu_noneSent: ['还没有送出信物', 'You haven’t sent any yet'],
    UIHelperTradeXinWu_got: ['{0} 收到 {1} {2}', '{0}: received {1} × {2}'],
    UIHelperTradeXinWu_from: ['由 {0} 赠送', 'From {0}'],
    UIHelperTradeXinWu_sent: ['送出 {0} {1}', 'Sent {0} × {1}'],
    UIHelperTradeXinWu_waits: ['等待好友领取', 'Not opened yet'],
    UIHelperTradeXinWu_taken: ['已被领取', 'Opened by a friend'],
    UIHelperTradeXinWu_expired: ['已过期，可以收回', 'Nobody opened it'],
    UIHelperTradeXinWu_back: ['已收回', 'Taken back'],
    UIHelperTradeXinWu_share: ['再次分享', 'Resend'],
    UIHelperTradeXinWu_takeBack: ['收回', 'Take Back'],
  }),
];
