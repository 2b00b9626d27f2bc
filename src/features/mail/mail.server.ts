import { addressOf, make, onLogin, onNewPlayer, type Player, refuse, serve, word } from '../../../server';
import { GDMail, GDMailAttachment, GDMailBox, GDPlayer } from '../../generated/records';
import { give, type Items, summed } from '../../items/items.server';
import { firstLetters, fleetingLetter, type Letter, lateLetter } from './letters';
import { hasGift, isDone } from './mailState';

declare global {
  interface PlayerStart {
    /** How many letters he finds in his box, and no others come by themselves: `play({ mails: 200 })`. */
    mails?: number;
  }
}

const DAY = 86_400_000;
/** How long after his first login a player gets new letters, in ms. */
const DELIVERY_TIME = 20_000;

/** Whether more letters are on their way to a new player. */
class Post {
  isWaiting = false;
}

export default [
  onNewPlayer((player, { mails }) => {
    player.get(GDPlayer).mailBox = addressOf(player.get(GDMailBox));
    player.get(Post).isWaiting = mails === undefined;
    const now = player.server.clock.now();
    for (let index = 0; index < (mails ?? firstLetters.length); index++) {
      const mail = sendMail(player, firstLetters[index % firstLetters.length]);
      // The first one has come last.
      mail.createdAt = now - index;
    }
  }),

  onLogin((player) => {
    const post = player.get(Post);
    if (!post.isWaiting) return;
    post.isWaiting = false;
    player.server.clock.after(DELIVERY_TIME, () => sendMail(player, lateLetter));
  }),

  word('mail', 'sends everybody a letter with a gift, and one that melts', ({ players }) => {
    for (const player of players) {
      sendMail(player, lateLetter);
      sendMail(player, fleetingLetter);
    }
    return 'They are there.';
  }),

  serve(GDMail, {
    Read(_player, _request, _response, mail) {
      mail.read = true;
    },

    Delete(player, _request, _response, mail) {
      if (!isDone(mail)) refuse('NOT_READY');
      remove(player, mail);
    },

    ReceiveAttachments(player, _request, response, mail) {
      if (!hasGift(mail)) refuse('ALREADY_RECEIVED');
      response.awards = give(player, takeOut(mail));
    },
  }),

  serve(GDMailBox, {
    /** Changes have reached the client already. */
    Refresh() {},

    ReceiveAll(player, _request, response) {
      response.awards = give(player, mailsOf(player).filter(hasGift).flatMap(takeOut));
    },

    DeleteAll(player) {
      for (const mail of mailsOf(player).filter(isDone)) remove(player, mail);
    },
  }),
];

/**
 * Sends a player a letter, with a gift if there are attachments. It leaves his box after so many days:
 *
 *     sendMail(player, { title: ['周榜奖励', 'Weekly Reward'], content: '…', attachments: [[EMValueItemId.Gold, 100]], days: 7 });
 */
export function sendMail(player: Player, { title, content, attachments = [], days = 30 }: Letter): GDMail {
  const { clock, world } = player.server;
  const createdAt = clock.now();
  const [name, title_ch = '', title_tr = ''] = [title].flat();
  const [text, content_ch = '', content_tr = ''] = [content].flat();
  const mail = world.create(GDMail, {
    title: name,
    title_ch,
    title_tr,
    content: text,
    content_ch,
    content_tr,
    createdAt,
    expireAt: createdAt + days * DAY,
  });
  for (const [itemTemplateId, count] of summed(attachments)) {
    mail.attachments.set(mail.attachments.size, make(GDMailAttachment, { itemTemplateId, count }));
  }
  player.get(GDMailBox).mails.set(mail.id, addressOf(mail));
  clock.at(mail.expireAt, () => remove(player, mail));
  return mail;
}

/** What he has earned comes by letter when he can't claim it any more. Who has been away for weeks still finds it. */
export function sendAward(player: Player, awards: Items, { title, content }: Pick<Letter, 'title' | 'content'>) {
  const attachments = [...awards];
  if (attachments.length > 0) sendMail(player, { title, content, attachments });
}

function mailsOf(player: Player): GDMail[] {
  return player.server.world.all(player.get(GDMailBox).mails.values());
}

/** Marks the attachments as taken; who has them has read the letter as well. */
function takeOut(mail: GDMail) {
  mail.attachmentGot = true;
  mail.read = true;
  return [...mail.attachments.values()].map(({ itemTemplateId, count }) => [itemTemplateId, count] as const);
}

function remove(player: Player, mail: GDMail) {
  player.get(GDMailBox).mails.delete(mail.id);
  player.server.world.remove(mail);
}
