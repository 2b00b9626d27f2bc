import { texts } from '../../app/data';

export default [
  texts({
    UIMailbox_title: ['邮件', 'Mail'],
    UIMailbox_noItems: ['暂无邮件', 'No mail yet'],
    UIMailbox_btn_dellAll: ['一键删除', 'Delete Read'],
    UIMailbox_btn_getlAll: ['一键领取', 'Claim All'],
    UIMailbox_text_toDellAll: ['是否一键删除所有已读邮件？', 'Delete all the mail you have read?'],
    tips_UIMailbox_getAlllSucc: ['所有附件都已领取', 'You have claimed everything'],
    UIMailboxSecond_title: ['邮件详情', 'Letter'],
  }),
];
