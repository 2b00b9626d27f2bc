import { addressOf, type Player, refuse, serve } from '../../../server';
import { GDAideGift, GDPlayerAide, GDUserInfo } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give, pay } from '../../items/items.server';
import { others } from '../../net/player.server';
import { giftEndsAt } from './helperRules';
import { playerNamed } from './workers';

/** Until somebody opens the card of a gift, if anybody does. */
const OPEN_TIME = 10_000;
const OPEN_CHANCE = 0.7;

export default [
  serve(GDPlayerAide, {
    SendGift(player, { itemId, itemNum }, response, aide) {
      const { clock, config, random, world } = player.server;
      if (itemId !== EMValueItemId.AideCoin || itemNum < 1) refuse('NOT_READY');
      if (aide.dailyGiftSendCnt >= config.AideBaseConfig.aideGiftDailyNum) refuse('TIMES_USED_UP');
      pay(player, [[itemId, itemNum]]);
      const gift = world.create(GDAideGift, { time: clock.now(), itemId, itemNum });
      aide.giftSendList.set(gift.id, addressOf(gift));
      aide.dailyGiftSendCnt++;
      response.giftId = gift.id;
      if (player.account && random.chance(OPEN_CHANCE)) {
        clock.after(OPEN_TIME, () => {
          if (!gift.targetPlayerId) takeGift(others(player, 1)[0], gift);
        });
      }
    },

    RecvGift(player, { senderPlayerId, giftId }, _response, aide) {
      const { clock, world } = player.server;
      const sender = playerNamed(player, senderPlayerId);
      const gift = world.at(sender.get(GDPlayerAide).giftSendList.get(giftId)) ?? refuse('AIDE_GIFT_NOT_EXISTS');
      if (sender === player) refuse('AIDE_GIFT_OWN');
      if (gift.targetPlayerId) refuse('AIDE_GIFT_ALREADY_GOT');
      if (isExpired(player, gift)) refuse('AIDE_GIFT_EXPIRED');
      takeGift(player, gift);
      const { itemId, itemNum } = gift;
      const targetName = sender.get(GDUserInfo).name;
      const received = world.create(GDAideGift, { time: clock.now(), targetName, itemId, itemNum });
      aide.giftRecvList.set(received.id, addressOf(received));
    },

    TakeBackGift(player, { giftId }, _response, aide) {
      const gift = player.server.world.at(aide.giftSendList.get(giftId)) ?? refuse('AIDE_GIFT_NOT_EXISTS');
      if (gift.targetPlayerId) refuse('AIDE_GIFT_ALREADY_GOT');
      if (!isExpired(player, gift)) refuse('NOT_READY');
      takeGift(player, gift);
    },
  }),
];

function isExpired({ server }: Player, gift: GDAideGift) {
  return server.clock.now() > giftEndsAt(server.config, gift);
}

/** Whoever comes first has it. */
function takeGift(player: Player, gift: GDAideGift) {
  gift.targetPlayerId = player.id;
  gift.targetName = player.get(GDUserInfo).name;
  give(player, [[gift.itemId, gift.itemNum]]);
}
