import { texts } from '../../app/data';

export default [
  texts({
    UIMailbox_title: ['邮件', 'Mail'],
    UIMailbox_noItems: ['暂无邮件', 'No mail yet'],
    UIMailbox_btn_dellAll: ['一键删除', 'Delete Read'],
    UIMailbox_btn_getlAll: ['一键领取', 'Claim All'],
    UIMailbox_text_toDellAll: ['是否一键删除所有已读邮件？', 'Delete all the mail you have read?'],
    tips_UIMailbox_getAlllSucc: ['所有附件都已领取', 'You have claimed everything'],
    UIMailbox_nothingToDelete: ['没有可以删除的邮件', 'You have no read mail to delete'],
    UIMailbox_lettersStay: ['未读或附件未领取的邮件会保留', 'Unread mail and unclaimed gifts stay'],
    UIMailbox_expired: ['已过期', 'Expired'],
    UIMailboxSecond_title: ['邮件详情', 'Letter'],
  }),
];
