import { texts } from '../../../app/data';

export default [
  texts({
    tips_UITradeHelp_isFull: ['好友助手已满', 'There is no room for more friends'],
    tips_UITradeHelp_noCards: ['当前平台无法发送邀请', 'Invitations can’t be sent from here'],
    UITradeHelp_title: ['好友助手', 'Friends'],
    UITradeHelp_invite: ['邀请好友', 'Invite Friends'],
    UITradeHelp_strip: ['他们让你开局更有利', 'They improve your start'],
    UITradeHelp_free: ['选一位好友', 'Choose a friend'],
    UITradeHelpInfo_desc: ['选择助手({0}/{1})', 'Friends who help: {0}/{1}'],
    UITradeHelpInfo_select: ['选择', 'Choose'],
    UITradeHelpInfo_unselect: ['取消选择', 'Step Back'],
    UITradeHelpInfo_replace: ['替换', 'Exchange'],
    tips_UITradeHelpInfo_noCanChanged: ['本轮已开启，结束后才能更改', 'You can change this when your round is over'],
    UITradeHelpChanged_title: ['替换助手', 'Exchange'],
    UITradeHelpChanged_desc: ['由谁让出位置？', 'Who makes room?'],
  }),
];
