import { texts } from '../../../app/data';

export default [
  texts({
    tips_UITradeHelp_isFull: ['好友助手已满', 'You already have all the partners you can take'],
    UITradeHelp_title: ['好友助手', 'Partners'],
    UITradeHelp_invite: ['邀请好友', 'Invite Friends'],
    UITradeHelp_strip: ['他们让你开局更有利', 'They give you a better start'],
    UITradeHelp_free: ['选一位好友', 'Choose a partner'],
    UITradeHelpInfo_desc: ['选择助手({0}/{1})', 'Partners: {0}/{1}'],
    UITradeHelpInfo_select: ['选择', 'Choose'],
    UITradeHelpInfo_unselect: ['取消选择', 'Remove'],
    UITradeHelpInfo_replace: ['替换', 'Replace'],
    tips_UITradeHelpInfo_noCanChanged: [
      '本轮已开启，结束后才能更改',
      'You can change partners when this round is over',
    ],
    UITradeHelpChanged_title: ['替换助手', 'Replace a Partner'],
    UITradeHelpChanged_desc: ['由谁让出位置？', 'Who should they replace?'],
  }),
];
