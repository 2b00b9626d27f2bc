import { texts } from '../../app/data';

export default [
  texts({
    UISetting_btn_selectServer: ['选择服务器', 'Servers'],
    UIRollServer_noRole: ['暂无角色', 'No character'],
    UIRollServer_empty: ['还没有角色，选一个新服务器开始吧', 'You have no character yet. Pick a new server to begin.'],
    UIRollServer_page: ['服务器{0}', 'Page {0}'],
    UIRollServer_leave: [
      '前往{0}？你在这里的角色会保留，随时可以回来。',
      'Go to {0}? Your hero here stays safe, and you can come back any time.',
    ],
    UIRollServer_begin: [
      '前往{0}？你将在那里从头开始；这里的角色会保留，随时可以回来。',
      'Go to {0}? You start a new hero there. Yours here stays safe, and you can come back any time.',
    ],
    UIRollServer_new: ['新服', 'New'],
    UIRollServer_hot: ['火爆', 'Hot'],
    UIRollServer_closed: ['维护中', 'Closed'],
    UIRollServer_maintaining: ['服务器维护中，请稍后再来', 'This server is under maintenance. Please come back later.'],
  }),
];
