import { errors, texts } from '../../app/data';

/** What several of the helpers' screens say. Each screen's own texts lie beside it. */
export default [
  // The hub
  texts({
    Helper_tiele: ['助手', 'Helpers'],
  }),

  // Why a helper can't do it: he is busy, or bound, or not
  texts({
    Helper_buShuWuFaBuShu: ['该助手已在部署中', 'This helper already has a job'],
    Helper_diaoChaWuFaBuShu: ['助手正在调查，无法部署', 'This helper is exploring and can’t take a job'],
    Helper_jiShouZhongWuFaBuShu: ['助手正在寄售，无法部署', 'This helper is for sale and can’t take a job'],
    Helper_buShuWuFaJIShou: ['助手正在部署，无法寄售', 'This helper has a job and can’t be sold'],
    Helper_diaoChaZhongWuFaJIShou: ['助手正在调查，无法寄售', 'This helper is exploring and can’t be sold'],
    Helper_weiJieBangWuFaJIShou: ['请先解绑助手，再寄售', 'Unbind this helper first, then you can sell them'],
    Helper_buShuWuFaPaiQian: ['助手正在部署，无法派遣', 'This helper has a job and can’t go exploring'],
    Helper_diaoChaWuFaPaiQian: ['助手正在调查，无法派遣', 'This helper is already exploring'],
    Helper_jiShouWuFaPaiQian: ['助手正在寄售，无法派遣', 'This helper is for sale and can’t go exploring'],
    Helper_buShuWuFaJieGu: ['助手正在部署，无法解雇', 'This helper has a job and can’t be dismissed'],
    Helper_diaoChaWuFaJieGu: ['助手正在调查，无法解雇', 'This helper is exploring and can’t be dismissed'],
    Helper_chuShouWuFaJieGu: ['助手正在寄售，无法解雇', 'This helper is for sale and can’t be dismissed'],
    Helper_buShuWuFaJieBang: ['助手正在部署，无法解绑', 'This helper has a job and can’t be unbound'],
    Helper_diaoChaWuFaJieBang: ['助手正在调查，无法解绑', 'This helper is exploring and can’t be unbound'],
    Helper_jiShouWuFaBangDing: ['助手正在寄售，无法绑定', 'This helper is for sale and can’t be bound'],
    Helper_jiShouBuNengShengJi: ['助手正在寄售，无法升级', 'This helper is for sale and can’t be upgraded'],
  }),

  // Posts
  texts({
    Helper_buShu: ['部署', 'Give Job'],
    Helper_wuBuShuZhuShou: ['没有空闲的助手', 'None of your helpers are free'],
    Helper_wanQuanDiaoChaJieSuo: ['完全调查{0}后解锁', 'Explore all of {0} to unlock this job'],
    Helper_buShuShuoMing: [
      '部署后，助手的技能立即生效，但一段时间内无法撤回或替换。',
      'A helper’s skills start working as soon as they have a job. You can’t recall or replace them for a while.',
    ],
    Helper_weiBangDingBuShuShuoMing: [
      '该助手尚未绑定。绑定后才能部署，绑定的助手无法寄售。是否绑定？',
      'Helpers must be bound before they can take a job, and bound helpers can’t be sold. Bind this one?',
    ],
    Helper_buShuShangZhenChengGong: ['部署成功', 'Your helper has started work'],
    Helper_buShuTiHuanChengGong: ['替换成功', 'Your helpers have swapped'],
    Helper_buShuCheHuiChengGong: ['撤回成功', 'Your helper is back'],
    Helper_buShuCDWeiDaoNoCheHui: ['部署时间未到，无法撤回', 'It’s too early to recall this helper'],
    Helper_buShuShiJianWeiDao: ['部署时间未到，无法替换', 'It’s too early to replace this helper'],
  }),

  // Management
  texts({
    Helper_guanLi: ['助手管理', 'Manage Helpers'],
    Helper_jieGu: ['解雇', 'Dismiss'],
    Helper_jieGuShiQuZhuShou: [
      '解雇后，你将失去这名助手。确定解雇吗？',
      'If you dismiss this helper, they’ll be gone for good. Dismiss them?',
    ],
    Helper_jieGuChengGong: ['解雇成功', 'Your helper has left'],
    Helper_xiaoHaoXinWuJieBang: [
      '消耗{0}个信物解绑？解绑后的助手可以寄售。',
      'Unbind this helper for {0} keepsakes? Then you can sell them.',
    ],
    Helper_jieBang: ['解绑', 'Unbind'],
    Helper_jieBangChengGong: ['解绑成功', 'Your helper is unbound'],
    Helper_bangDingWuFaMaiMai: [
      '绑定后的助手无法寄售。确定绑定吗？',
      'You can’t sell a bound helper. Bind them anyway?',
    ],
    Helper_bangDingChengGong: ['绑定成功', 'Your helper is bound'],
    Helper_lingQuChengGong: ['领取成功', 'Claimed'],
    Helper_chongZhiChengGong: ['重置成功', 'You’re back at level 1'],
    Helper_chongZhiShuoMing: [
      '重置后，作为助手的你会回到1级，每日薪水也会减少，且无法找回。花费{0}钻石重置吗？',
      'You’ll go back to level 1 as a helper and earn less each day. This can’t be undone. Start over for {0} diamonds?',
    ],
    Helper_shuRuYingDiHao: ['请输入雇主的编号', 'Enter your employer’s number'],
    Helper_wuFaGongYongZiJi: ['不能雇佣自己', 'You can’t work for yourself'],
  }),

  // The market
  texts({
    Helper_moRenPaiXu: ['默认排序', 'Default Order'],
    Helper_anZhaoPaiXu: ['按{0}排序', 'By {0}'],
    Helper_chuLiZhongYiHuiShi: ['正在处理，请稍后再试', 'One moment, please'],
    Helper_yiShouChu: ['该助手已售出', 'This helper has been sold'],
    Helper_yiGuoQi: ['该助手的寄售已过期', 'This sale has expired'],
    Helper_buNengGouMaiZiJi: ['不能购买自己的助手', 'You can’t buy your own helper'],
    Helper_jiShou: ['寄售', 'For Sale'],
    Helper_cheHuiShuoMIng: [
      '确定撤回寄售吗？上架费用不退还。',
      'Take this helper off the market? You won’t get the fee back.',
    ],
    Helper_xiaJIaChengGong: ['已撤回寄售', 'Taken off the market'],
    Helper_huoQiLingQu: ['助手已回来', 'Your helper is back'],
    Helper_meiYouJIeBangZhuShou: [
      '没有可以寄售的助手，先去解绑一名吧。',
      'You can only sell unbound helpers. Unbind one first.',
    ],
    Helper_qianWangJieBang: ['前往解绑', 'Unbind One'],
    Helper_yaoQing: ['邀请', 'Invite'],
    Helper_meiYouJiangYiZhuShou: [
      '没有可以交易的助手，邀请好友来当助手吧。',
      'You have no helpers to sell. Invite a friend to become one.',
    ],
    Helper_liJiYaoQing: ['立即邀请', 'Invite Now'],
  }),

  // Areas
  texts({
    Helper_diaoCha: ['调查', 'Explore'],
    Helper_diaoChaShiJian: ['调查时间：', 'Takes: '],
    Helper_weiDiaoCha: ['未调查', 'Not explored yet'],
    Helper_buFenDiaoCha: ['部分调查', 'Partly explored'],
    Helper_wanQuanDiaoCha: ['完全调查', 'Fully explored'],
    Helper_yiDIaoChaJInDu: ['已调查{0}%', '{0}% explored'],
    Helper_diaoChaKaiShi: ['调查开始', 'They’re on their way'],
    Helper_diaoChaYIGeQuYu: ['同一时间只能调查一个区域', 'You can only explore one area at a time'],
    Helper_zhiShaoYiWeiZhuShou: ['至少派遣一名助手', 'Send at least one helper'],
    Helper_paiQianZhuShouShangXian: ['派遣的助手已达上限', 'You can’t send any more helpers'],
    Helper_shiFouJiXuPaiQian: [
      '该助手尚未绑定。绑定后才能派遣，绑定的助手无法寄售。是否绑定？',
      'Helpers must be bound before they can go exploring, and bound helpers can’t be sold. Bind this one?',
    ],
    Helper_zhongZhiDiaoChaMiaoShu: [
      '中止后，助手会空手而归。确定中止调查吗？',
      'If you call them back now, they’ll come home with nothing. Call them back?',
    ],
  }),

  // What the manager puts together
  texts({
    /** Its colour, its name, and what it does. */
    HelperManager_skill: [
      '<color=#{0}>【{1}】</color><color=#732A00>：{2}</color>',
      '<color=#{0}>{1}</color><color=#732A00>: {2}</color>',
    ],
    /** The same, where it works already. */
    HelperManager_works: ['【{0}】{1}', '{0}: {1}'],
    /** A skill's name among others. */
    HelperManager_named: ['【{0}】', '{0}'],
    HelperManager_between: [' ', ', '], // named ones
    HelperManager_banned: [
      '由于游戏违规行为，助手功能已被禁用，解封时间为：{0}',
      'You broke the rules, so you can’t use helpers until {0}.',
    ],
    HelperManager_employed: ['恭喜您成为助手', 'You’re a helper now!'],
    HelperManager_gift: ['收到 {0} {1}{2}由 {3} 赠送', '{0} × {1}{2}A gift from {3}'],
    HelperManager_giftTaken: ['太晚了，已经被别人领走了', 'Too late! Someone else has taken it.'],
    HelperManager_giftGone: ['太晚了，赠送的礼物找不到了', 'Too late! The gift is gone.'],
    HelperManager_helpFull: ['助力人数已满！', 'They already have all the help they need!'],
    HelperManager_noHelpLeft: ['助力次数不足！', 'You can’t help any more today!'],
    HelperManager_helped: ['已完成助力！', 'Thanks for helping!'],
    HelperManager_helpsToday: ['今日已助力次数：{0}/{1}', 'Helped today: {0}/{1}'],
  }),

  errors({
    AIDE_NO_ROOM: ['助手数量已达上限', 'You have no room for another helper'],
    AIDE_EMPLOYER_FULL: ['对方的助手数量已达上限', 'This player has no room for another helper'],
    AIDE_BUSY: ['助手正忙', 'This helper is busy'],
    AIDE_NOT_BOUND: ['请先绑定助手', 'Bind this helper first'],
    AIDE_MAX_LEVEL: ['助手已达到最高等级', 'This helper is at max level'],
    AIDE_TOO_EARLY: ['部署时间未到', 'This helper can’t leave their job yet'],
    AIDE_SOLD: ['助手已被其他玩家买走', 'Someone else got there first'],
    AIDE_HAS_EMPLOYER: ['你已经有雇主了', 'You already work for someone'],
    AIDE_SELF: ['不能雇佣自己', 'You can’t work for yourself'],
    AIDE_SELF_HELP: ['不能给自己助力', 'You can’t help yourself'],
    AIDE_GIFT_OWN: ['不能领取自己的礼物', 'You can’t take your own gift'],
    AIDE_EXPLORING: ['同一时间只能调查一个区域', 'You can only explore one area at a time'],
  }),
];
