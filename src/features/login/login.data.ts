import { errors, table, texts } from '../../app/data';
import { AGREEMENTS, PRIVACY_POLICY, USER_AGREEMENT } from './agreements';

declare global {
  interface GameTables {
    /** Placements of rewarded videos by the launch with which an account registered. Empty conditions always hold. */
    AdPointMatch: {
      id: number;
      /** Launch scenes of the host. */
      scene: number[];
      channel: string[];
      subChannel: string[];
      /** Registration times in seconds, both included; both 0: any. */
      minRegisterAt: number;
      maxRegisterAt: number;
      adPoint: string;
    };
  }
}

export default [
  table('AdPointMatch', []),

  texts({
    LaunchFirst_health: [
      '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
      'Play fair, play the original and beware of scams.\nA little gaming is fun, but take breaks and look after yourself.',
    ],
    LaunchFirst_payments: [
      '本游戏包含付费内容，请理性消费。',
      'This game offers in-game purchases. Please spend responsibly.',
    ],
    LaunchFirst_edition: [
      '本版本仅供体验，内容以正式版为准。',
      'This is a trial version. The final game may be different.',
    ],

    UILogin_start: ['开始游戏', 'Play'],
    UILogin_ageTips: ['适龄提示', 'Age Rating'],
    UILogin_service: ['客服', 'Support'],
    UILogin_noService: ['暂时无法联系客服，请稍后再试', 'Support can’t be reached right now. Please try again later.'],
    UILogin_agree: ['我已阅读并同意', 'I accept the'],
    UILogin_agreements: ['《用户协议与隐私政策》', 'Terms of Use & Privacy Policy'],
    UILogin_agreementsTitle: ['协议与政策', 'Agreements'],
    UILogin_needsAgreement: ['请先阅读并同意用户协议与隐私政策', 'Please read and accept the Terms of Use first'],

    UIPromptBoxAgeTips_title: ['适龄提示', 'Age Rating'],
    UIPromptBoxAgeTips_text: [
      '本游戏适合12周岁以上的用户。\n请未成年人在监护人的指导下游戏，并合理安排时间。',
      'This game is for players aged 12 and over.\nIf you are under 18, play with a parent’s guidance, and don’t forget to rest.',
    ],

    UIVerification_title: ['安全验证', 'Quick Check'],
    UIVerification_task: [
      '拖动滑块，让两张图片拼合成完整的画面',
      'Move the slider until the two pictures fit together',
    ],
    UIVerificationNew_task: ['请完成安全验证，然后继续游戏', 'One quick check, then play on'],
    UIVerificationNew_start: ['开始验证', 'Start'],

    login_lost: ['网络连接异常, 请检查网络.', 'Connection lost. Please check your network.'],
    UILogin_trial: ['测试版：账号和充值都不作数', 'Trial: accounts and payments don’t count'],
    login_noSettings: [
      '游戏配置读取失败，请稍后再试',
      'The game’s settings can’t be read right now. Please try again later.',
    ],
    login_banned: [
      '由于游戏行为违规，账号已被封停，解封时间为：',
      'You broke the rules, so this account is banned until:',
    ],
    login_ownInvitation: ['无法成为自己的助手', 'You can’t be your own helper'],
    login_huntLocked: [
      '加入队伍失败{0}尚未解锁寻宝之旅',
      'You can’t join this team yet:{0}the Treasure Hunt is still locked',
    ],
    login_authorize: ['授权后，成为好友助手，进行游戏', 'Share your name and picture to help your friend'],
  }),

  errors({
    NO_PLATFORM_USER: [
      '无法连接登录服务，或者你还没有登录',
      'The login service can’t be reached, or you aren’t logged in there.',
    ],
    VERIFY_WRONG: ['图片没有对齐，请再试一次', 'The pictures don’t fit yet. Please try again.'],
  }),

  table('Help', { interface: AGREEMENTS }, [
    {
      id: USER_AGREEMENT,
      name: ['用户协议', 'Terms of Use'],
      desc: [
        '请遵守法律法规，友善对待其他玩家。\n禁止使用外挂、买卖账号或利用漏洞获利，违规账号可能被封停。\n虚拟物品仅限在游戏内使用。',
        'Respect the law and each other.\nCheating, trading accounts and abusing bugs can get you banned.\nVirtual goods are for use in the game only.',
      ],
    },
    {
      id: PRIVACY_POLICY,
      name: ['隐私政策', 'Privacy Policy'],
      desc: [
        '我们保存账号标识、游戏进度，以及经你授权的昵称和头像。\n这些信息只用于提供游戏服务。\n你可以随时要求注销账号，相关数据会随之删除。',
        'We keep your account’s ID, your progress and, if you allow it, your name and picture.\nWe only use them to run the game.\nYou can have your account deleted at any time, and your data with it.',
      ],
    },
  ]),
];
