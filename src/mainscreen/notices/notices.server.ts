import { addressOf, onNewPlayer, type Server } from '../../../server';
import { GDNotice, GDNotices, GDPlayer } from '../../generated/records';

/** In Simplified Chinese, English and Traditional Chinese. Empty lines part the paragraphs. */
const NOTICES: Partial<GDNotice>[] = [
  {
    title: '欢迎来到维尔多恩',
    title_ch: 'Welcome to Vel Dorn',
    title_tr: '歡迎來到維爾多恩',
    content: '勇士们，旅途从一只宝箱开始。\n打开它，穿上最好的装备，去见识更大的世界。\n\n祝各位玩得开心！',
    content_ch:
      'Every journey begins with a treasure chest.\nOpen it, wear the best you find, and see the world.\n\nHave fun!',
    content_tr: '勇士們，旅途從一隻寶箱開始。\n打開它，穿上最好的裝備，去見識更大的世界。\n\n祝各位玩得開心！',
  },
  {
    title: '文明游戏公约',
    title_ch: 'Play fair',
    title_tr: '文明遊戲公約',
    content: '请友善对待其他玩家。\n\n使用外挂或修改时间的账号将被限制登录。',
    content_ch: 'Be kind to other players.\n\nAccounts that cheat are banned.',
    content_tr: '請友善對待其他玩家。\n\n使用外掛或修改時間的賬號將被限制登錄。',
  },
];

/** The board that all players of a server see. */
class NoticeBoard {
  readonly address: string;

  constructor({ world }: Server) {
    const board = world.create(GDNotices);
    NOTICES.forEach((notice, order) => {
      board.notices.set(order, addressOf(world.create(GDNotice, { ...notice, order })));
    });
    this.address = addressOf(board);
  }
}

export default [
  onNewPlayer((player) => {
    player.get(GDPlayer).notices = player.server.get(NoticeBoard).address;
  }),
];
