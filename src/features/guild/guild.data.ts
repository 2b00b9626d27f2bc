import { errors, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { EMShopType } from '../shops/EMShopType';

export default [
  texts({
    // The hall
    UIGuildNew_title_1: '{0}',
    UIGuildNew_title_2: ['ID：{0}', 'ID: {0}'],
    UIGuildNew_title_3: ['团员 {0}', 'Members {0}'],
    UIGuildNew_tab1_chat: ['聊天', 'Chat'],
    UIGuildNew_tab2_member: ['团员', 'Members'],
    UIGuildNew_tab3_fubtn: ['副本', 'Events'],
    UIGuildNew_tab4_shop: ['商店', 'Shop'],
    UIGuildNew_btnWxQun: ['点击加入微信群', 'WeChat Group'],

    // Its members
    UIGuildMember_title: ['公告', 'Notice'],
    UIGuildMember_btnApp: ['申请列表', 'Applicants'],
    guild_pleaseInutNotice: ['请输入公告内容', 'What should members know?'],
    UIGuildMenu_btnLookPlayer: ['查看玩家', 'Profile'],
    UIGuildMenu_btnKick: ['踢出', 'Remove'],
    UIGuildMenu_btnQuit: ['退出', 'Leave'],
    UIGuildMenu_dissolve: ['解散', 'Disband'],
    UIGuildMenu_appoint: ['任命副团长', 'Make Deputy'],
    UIGuildMenu_dismiss: ['解除副团长', 'Remove Deputy'],
    UIGuildMenu_handOver: ['转让团长', 'Make Leader'],
    UIGuildMenu_takeOver: ['变更团长', 'Become Leader'],
    UIGuildBattleExit_error: ['峡谷征战期间无法离开骑士团', 'Nobody can leave the guild during the Canyon War'],
    guild_takeOverAsk: ['是否由你接任团长？', 'Become the leader of your guild?'],
    guild_takeOverSucc: ['你已成为团长', 'You’re the leader now'],
    UIGuildAppList_title: ['申请列表', 'Applicants'],
    UIGuildAppList_btnAgree: ['同意', 'Accept'],
    UIGuildAppList_btnRefuse: ['拒绝', 'Decline'],

    // Its chat
    guild_sendMes: ['发送消息', 'Write to your guild'],
    guild_noCanChat: ['聊天系统维护中', 'The chat is under maintenance'],
    UIGuildChat_send: ['发送', 'Send'],
    UIGuildChat_btnQiuHelp: ['求助', 'Ask Again'],
    UIGuildChat_btnHelpBox: ['帮助TA', 'Help'],
    UIGuildChat_text_helpBoxDesc: ['请求加速宝箱升级', 'Speed up my chest, please!'],
    UIGuildChat_text_helpBoxDescDown: ['加速宝箱升级', 'For a chest'],
    UIGuildChat_full: ['已满', 'Full'],
    UIGuildChat_noCalls: ['暂时没有人需要协助', 'Nobody needs help right now'],
    UIGuildChat_saved: ['协助者已缩短{0}分钟', 'Guild members have saved {0} min'],
    UIGuildChat_text_member: ['成员', 'Member'],
    UIGuildChat_text_huizhang: ['会长', 'Leader'],
    UIGuildChat_helpers: ['已帮助人数', 'Helped by '],
    UIGuildChat_helping: ['助力中', 'Helping'],
    UIGuildChat_helpsElsewhere: ['已助力', 'Busy helping'],
    UIGuildChat_sendWorker: ['派遣宠物', 'Send a Pet'],
    UIGuildChat_workerSent: ['已派遣宠物', 'Your pet is on its way'],
    UIGuildHelp_title: ['协助者', 'Who Helped'],

    // Its leader's settings
    UIGuildSetting_title: ['骑士团设置', 'Settings'],
    UIGuildSetting_text_level: ['等级限制', 'Min. level'],
    UIGuildSetting_text_shenpi: ['自动审批', 'Approval'],
    UIGuildSetting_text_shenpiS: ['手动', 'By Hand'],
    UIGuildSetting_text_shenpiZ: ['自动', 'Automatic'],
    UIGuildSetting_text_search: ['搜索限制', 'In search'],
    UIGuildSetting_text_searchO: ['公开', 'Public'],
    UIGuildSetting_text_searchH: ['隐藏', 'Hidden'],

    // The members' group on the host
    UIGuildWXGroup_title: ['二维码', 'Group Code'],
    UIGuildWXGroup_desc: ['上传微信群二维码团员可获取扫码入群', 'Members scan the code to join your WeChat group'],
    UIGuildWXGroup_add: ['点击上传二维码', 'Tap to Upload'],
    UIGuildWXGroup_done: ['今日已经上传', 'Uploaded today'],
    UIGuildWXGroup_time: ['{0}上传', 'Uploaded {0}'],
    UIGuildWXGroup_look: ['查看二维码', 'Show Code'],
    UIGuildWXGroup_level: ['需角色等级达到{0}级才可上传', 'You need level {0} to upload'],
    UIGuildWXGroup_none: ['团长未上传二维码', 'The leader hasn’t uploaded a code'],
    UIGuildWXGroup_card: ['识别下方二维码加入部落群', 'Scan the code below to join the group'],

    // Finding one
    UIGuildList_title: ['骑士团', 'Guilds'],
    UIGuildList_input: ['请输入骑士团名/ID', 'Name or ID'],
    UIGuildList_btnChanged: ['换一批', 'Refresh'],
    UIGuildList_btnSearch: ['搜索', 'Search'],
    UIGuildList_btnCreate: ['创建', 'Create'],
    UIGuildList_btnApplyJoinSucc: ['已申请', 'Applied'],
    UIGuildList_desc1: ['骑士团名', 'Guild'],
    UIGuildList_desc2: ['入团等级', 'Level'],
    UIGuildList_desc3: ['人数', 'Members'],
    tips_UIGuildList_searchNull: ['没有找到这个骑士团', 'No guild found'],
    tips_UIGuildList_sendApplyJoinSucc: ['申请已发送', 'Application sent'],
    UIGuildCreate_title: ['创建骑士团', 'Create a Guild'],
    UIGuildCreate_input: ['请输入骑士团名', 'Guild name'],
    UIGuildCreate_btnCreate: ['创建', 'Create'],
    guild_nowIsNoGuild: ['现在还没有任何公会', 'There are no guilds yet'],
    guild_noapp: ['暂时无人申请加入哦', 'Nobody has applied yet'],
    guild_hasDeputy: ['需解除原有副团长，才能任命新的副团长', 'Remove the current deputy first'],
  }),

  errors({
    GUILD_ALREADY: ['你已经有骑士团了', 'You’re already in a guild'],
    GUILD_NONE: ['你还没有加入骑士团', 'You’re not in a guild'],
    GUILD_GONE: ['这个骑士团已经解散了', 'This guild no longer exists'],
    GUILD_FULL: ['骑士团已满员', 'This guild is full'],
    GUILD_APPLIED: ['已经申请过了，请耐心等待', 'You’ve already applied'],
    GUILD_REQUEST_GONE: ['这份申请已经不在了', 'This application is no longer open'],
    GUILD_JOINED_ELSEWHERE: ['对方已加入其他骑士团', 'This player has joined another guild'],
    GUILD_MEMBER_GONE: ['对方已不在骑士团中', 'This player is no longer in your guild'],
    GUILD_NOT_YOUR_POST: ['你的职位无权这样做', 'Your post doesn’t allow this'],
    GUILD_HAS_DEPUTY: ['需解除原有副团长，才能任命新的副团长', 'Remove the current deputy first'],
    GUILD_LEADER_ONLINE: ['团长在线，无法变更', 'The leader is online right now'],
    GUILD_TEXT_EMPTY: ['消息不能为空', 'Write something first'],
    GUILD_TEXT_TOO_LONG: ['内容太长了', 'This is too long'],
  }),

  table('Shop', [{ id: EMShopType.GuildShop, name: ['骑士团商店', 'Guild Shop'] }]),
  table(
    'ShopGoods',
    { shop: EMShopType.GuildShop },
    (
      [
        [Value.Box, 20, 20, 5, 'day'],
        [Value.BoostTicket, 5, 20, 5, 'day'],
        [Value.Ticket, 5, 25, 3, 'day'],
        [Value.Gold, 10, 15, 10, 'day'], // in units, which grow with the player
        [Value.BoxLevelStone, 5, 40, 3, 'week'],
        [Value.PetTicket, 1, 60, 3, 'week'],
        [Value.MythicTicket, 2, 80, 3, 'week'],
        [Value.WingTicket, 10, 50, 5, 'week'],
        [Value.Diamond, 50, 100, 2, 'week'],
      ] as const
    ).map(([showAwardType, showAwardCount, medals, limit, limitReset], index) => ({
      id: 100 * EMShopType.GuildShop + index,
      showAwardType,
      showAwardCount,
      price: [Value.GuildRaceTicket, medals],
      limit,
      limitReset,
    })),
  ),
];
