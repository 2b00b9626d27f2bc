import { table, texts } from '../../../app/data';

export default [
  texts({
    UIHelper_title: ['助手小院', 'Helpers'],
    UIHelper_investigate: ['调查', 'Explore'],
    UIHelper_deploy: ['部署', 'Jobs'],
    UIHelper_trade: ['交易', 'Market'],
    UIHelper_manage: ['管理', 'Manage'],
    UIHelper_invite: ['邀请', 'Invite'],
    UIHelper_number: ['我的编号', 'My ID'],
    UIHelper_copied: ['已复制', 'Copied'],

    UIHelperInvite_title: ['邀请助手', 'Invite Helpers'],
    UIHelperInvite_desc: [
      '好友成为你的助手后，可以替你调查和驻守，他自己每天也能领到工资。',
      'Friends who work for you can explore and take jobs. They earn a wage every day.',
    ],
    UIHelperInvite_how: [
      '好友也可以在“助手管理”的“我的工作”一页输入你的编号。',
      'Friends can also enter your number under My Work, where they manage their helpers.',
    ],
    UIHelperInvite_share: ['发送邀请', 'Send Invitation'],

    UIHelperDeploy_title: ['助手部署', 'Jobs'],
    UIHelperDeploy_useless: ['驻守的助手没有适合这里的技能', 'Nobody here has the right skill for this job'],
    UIHelperDeploy_none: ['适合：{0}', 'Useful skills: {0}'],
  }),

  table('Help', [
    {
      id: 1401,
      interface: '助手',
      name: ['调查', 'Exploring'],
      desc: [
        '派助手去调查区域，时间到了他们会遇到一件事，由你决定怎么办。有的办法需要助手会某种技能，有的需要好友助力。\n助手的属性越高，带回来的东西越多。区域完全调查后，会开放新的部署位置。',
        'Send helpers to explore an area. When the time is up, they’ll come across something, and you decide what they do. Some choices need a skill, others the help of friends.\nThe better your helpers’ stats, the more they bring home. Explore a whole area to unlock more jobs.',
      ],
    },
    {
      id: 1402,
      interface: '助手',
      name: ['部署', 'Jobs'],
      desc: [
        '助手驻守在合适的地方，他的技能就会让那里变得更好，例如钓鱼体力更多、坐骑找到更多粮草。相同的技能不会叠加。\n助手至少要驻守一段时间，才能撤回或替换。',
        'Give helpers the right job, and their skills help you elsewhere: more fishing energy, for example, or more carrots from your mounts. The same skill only counts once.\nHelpers have to stay in a job for a while before you can recall or replace them.',
      ],
    },
    {
      id: 1403,
      interface: '助手',
      name: ['交易与信物', 'Market and Keepsakes'],
      desc: [
        '信物用来升级、解绑和购买助手。解绑后的助手可以寄售，卖出后记得领取信物。\n你也可以给好友当助手：每天能领一份工资。',
        'Use keepsakes to train, unbind and buy helpers. You can sell unbound helpers. Don’t forget to collect your keepsakes afterwards!\nYou can also work for a friend and earn a wage every day.',
      ],
    },
  ]),
];
