import { onLogin } from '../../server';
import { sendMail } from '../features/mail/mail.server';
import { EMValueItemId } from '../items/enums';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** Whoever comes at about the same time each day has been away for a day. */
const AWAY = 20 * HOUR;

/** For each day that he was away, up to a week. */
const BOXES_A_DAY = 10;
const MOST_DAYS = 7;

class LastVisit {
  at = 0;
}

export default [
  onLogin((player) => {
    const last = player.get(LastVisit);
    const now = player.server.clock.now();
    const away = last.at ? now - last.at : 0;
    last.at = now;
    if (away < AWAY) return;
    const days = Math.min(MOST_DAYS, Math.max(1, Math.floor(away / DAY)));
    sendMail(player, {
      title: ['欢迎回来', 'Welcome back!', '歡迎回來'],
      content: [
        '亲爱的冒险者：\n\n你不在的时候，我们替你留了些宝箱。若有什么已经到期，信箱里也会有信告诉你。\n\n村长',
        'Dear adventurer,\n\nWhile you were away, we put some chests aside for you. If anything of yours has run out, you’ll find another letter about it.\n\nThe mayor',
        '親愛的冒險者：\n\n你不在的時候，我們替你留了些寶箱。若有什麼已經到期，信箱裡也會有信告訴你。\n\n村長',
      ],
      attachments: [[EMValueItemId.Box, BOXES_A_DAY * days]],
    });
  }),
];
