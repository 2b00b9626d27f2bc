import { texts } from '../../app/data';

export default [
  texts({
    UIConfirmAuthorization_title: ['授权', 'Permission'],
    UIConfirmAuthorization_what: ['其他玩家会看到您的头像和昵称', 'Other players will see your picture and name'],
    UIConfirmAuthorization_allow: ['授权', 'Allow'],

    UIConfrimAD_buy: ['使用钻石', 'Use Diamonds'],
    UIConfrimAD_watch: ['观看视频', 'Watch a Video'],

    UIConfirmAuthorization_noAccount: ['浏览器中没有可以授权的账号', 'You can’t share a name and picture in a browser'],
    UINativeService_title: ['客服', 'Support'],
    UINativeService_scan: ['微信扫二维码', 'Scan the code with WeChat'],
    UINativeService_follow: ['关注 Korvane 公众号添加客服反馈！', 'Follow Korvane to reach our support!'],
    UINativeService_account: ['微信号：{0}', 'WeChat ID: {0}'],
  }),
];
