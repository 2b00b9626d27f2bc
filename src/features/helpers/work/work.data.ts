import { texts } from '../../../app/data';

export default [
  texts({
    UIHelperManage_helpers: ['我的助手', 'My Helpers'],
    UIHelperManage_self: ['我的工作', 'My Work'],
    UIHelperManage_bind: ['绑定', 'Bind'],
    UIHelperManage_nobody: ['还没有助手，去邀请一位吧', 'You don’t have any helpers yet. Invite one!'],

    UIHelperManageSelf_details: ['我的资料', 'About Me'],
    UIHelperManageSelf_reset: ['重置等级', 'Start Over'],
    UIHelperManageSelf_find: ['成为别人的助手', 'Work for Another Player'],
    UIHelperManageSelf_how: [
      '输入雇主的编号，签下契约。每天都能领取薪水，雇主会培养你。',
      'Enter your employer’s number and sign the contract. You’ll earn a wage every day, and they’ll train you.',
    ],
    UIHelperManageSelf_number: ['雇主编号', 'Their number'],
    UIHelperManageSelf_look: ['查找', 'Find'],
    UIHelperManageSelf_employer: ['我的雇主', 'My Employer'],
    UIHelperManageSelf_see: ['查看', 'View'],
    UIHelperManageSelf_wage: ['可领取的薪水', 'To claim'],
    UIHelperManageSelf_daily: ['每日薪水', 'Daily wage'],

    UIHelperInviteEmployerData_title: ['雇佣契约', 'Contract'],
    UIHelperInviteEmployerData_ask: ['要成为这位玩家的助手吗？', 'Do you want to work for this player?'],
    UIHelperInviteEmployerData_guild: ['骑士团：', 'Guild: '],
    UIHelperInviteEmployerData_sign: ['签约', 'Sign'],

    UIHelperDelGuZhuConfrim_title: ['解除关系', 'Say Goodbye'],
    UIHelperDelGuZhuConfrim_ask: [
      '离开后，你将不再领取这位雇主的薪水。确定离开吗？',
      'If you leave, you won’t get a wage from this employer any more. Leave?',
    ],
    UIHelperDelGuZhuConfrim_leave: ['离开', 'Leave'],
    UIHelperDelGuZhuConfrim_left: ['你已离开雇主', 'You’ve left your employer'],
  }),
];
