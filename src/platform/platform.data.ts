import { table, texts } from '../app/data';

declare global {
  interface GameTables {
    /** Which notices the player is asked about on which screen. */
    SubcribeNotify: {
      id: number;
      /** The screen's class. */
      page: string;
      /** The notice's template, as the host's back office names it. */
      template: string;
    };
  }
}

export default [
  table('SubcribeNotify', [
    { id: 1, page: 'UIBoxLevelUp', template: 'box_upgraded' },
    { id: 2, page: 'UIHome', template: 'home_collected' },
    { id: 3, page: 'UIHome', template: 'home_robbed' },
    { id: 4, page: 'UITower', template: 'tower_reset' },
    { id: 5, page: 'UIMount', template: 'mount_explored' },
  ]),

  texts({
    ShareManager_helped: ['协助成功', 'You helped your friend'],
    noCards: ['当前平台无法发送邀请', 'You can’t send invitations from here'],
  }),
];
