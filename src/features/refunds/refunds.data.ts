import { texts } from '../../app/data';

export default [
  texts({
    UINoticeRefund_title: ['退款通知', 'Refund'],
    UINoticeRefund_desc: [
      '您的账号有订单退款，已被限制登录游戏。 可通过补款，解封账号！',
      'Some of this account’s purchases were refunded, so you can’t log in. Pay them back to return to the game!',
    ],
    UINoticeRefund_paidAt: ['充值时间', 'Paid'],
    UINoticeRefund_refundAt: ['退款时间', 'Refunded'],
    UINoticeRefund_total: ['需要补缴金额', 'To pay back'],
    UINoticeRefund_loading: 'Loading...',
  }),
];
