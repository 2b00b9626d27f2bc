import { type Player, refuse, serve } from '../../../server';
import { GDMonthCardsInfo, GDPlayer, GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { give, type Items } from '../../items/items.server';
import { refund } from '../refunds/refunds.server';
import { offerPackage } from './packages.server';

const MINUTE = 60_000;

/** What each code does. Some are levers for whoever plays alone. */
const CODES: Record<string, (player: Player) => Items> = {
  WELCOME: () => [
    [Value.Diamond, 200],
    [Value.Box, 20],
  ],
  /** An offer for a minute. */
  OFFER: (player) => {
    offerPackage(player, 300220, MINUTE);
    return [];
  },
  /** A month card that is about to end. */
  CARD: (player) => {
    player.get(GDMonthCardsInfo).monthCardEndAt = player.server.clock.now() + 10_000;
    return [];
  },
  /** As many opened boxes as the first recharge takes. */
  BOXES: (player) => {
    player.get(GDPlayerBaseInfo).totalOpenBox = 60;
    return [];
  },
  /** A refund, and the connection is lost. */
  REFUND: (player) => {
    const isChinese = player.server.language.startsWith('zh');
    refund(player, isChinese ? '冒险补给' : 'Travel Pack', 600);
    refund(player, isChinese ? '月卡' : 'Monthly Card', 3000);
    player.server.clock.after(1000, () => {
      for (const session of player.server.sessionsOf(player)) session.disconnect();
    });
    return [];
  },
};

/** Gifts that a player has had; levers work again and again. */
class UsedCodes {
  readonly codes = new Set<string>();
}

export default [
  serve(GDPlayer, {
    UseGiftCard(player, { code }, response) {
      const { codes: used } = player.get(UsedCodes);
      if (used.has(code)) refuse('ALREADY_RECEIVED');
      const items = [...(CODES[code] ?? refuse('GIFT_CODE_UNKNOWN'))(player)];
      if (items.length) used.add(code);
      response.awards = give(player, items);
    },
  }),
];
