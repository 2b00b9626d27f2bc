import { table, texts } from '../../app/data';

export default [
  texts({
    UIActivityInviteFriends_title: ['邀请', 'Invite'],
    UIActivityInviteFriends_desc: ['活动火热进行中…', 'There’s room by the fire for your friends'],
    UIActivityInviteFriends_btnToYaoQing: ['去邀请', 'Invite'],
  }),

  table('Help', { interface: '邀请好友' }, [
    {
      id: 740201,
      name: ['邀请好友', 'Bring Your Friends'],
      desc: [
        '把游戏分享给好友，好友首次进入游戏后即可计入邀请人数。\n达到人数后可以领取奖励。',
        'Share the game with your friends. Everyone who starts playing counts.\nOnce enough friends have joined, claim your reward.',
      ],
    },
  ]),
];
