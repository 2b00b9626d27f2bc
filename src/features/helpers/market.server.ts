import { addressOf, type Player, refuse, serve, type Timer } from '../../../server';
import { type GDAcctAideWorker, GDPlayerAide } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give, pay } from '../../items/items.server';
import { others } from '../../net/player.server';
import { worthOf } from './helperRules';
import { EMHelperTradeDownType } from './helperStates';
import { accountOf, hasRoom, hire, own, ownFree, release } from './workers';

const PAGE = 6;
const PAGES = 3;
/** Sellers and buyers. */
const CROWD = 60;
const HOUR = 3_600_000;
const SALE_TIME = 24 * HOUR;
/** Until somebody buys a helper of the player, or one that he looks at. */
const BUY_TIME = 30_000;
const BUY_CHANCE = 0.3;
/** How often somebody is faster than the player. */
const FASTER = 0.15;

/** Until somebody buys a helper whom the player sees on the market. */
class Rival {
  timer?: Timer;
}

export default [
  serve(GDPlayerAide, {
    AuctionList(player, { type, val, page }, response) {
      const offers = sorted(fillMarket(player), type, val).slice(PAGE * page, PAGE * (page + 1));
      response.list = new Map(offers.map(addressOf).entries());
      const { clock, random } = player.server;
      const rival = player.get(Rival);
      clock.cancel(rival.timer);
      if (offers.length === 0 || !random.chance(BUY_CHANCE)) return;
      const wanted = random.pick(offers);
      rival.timer = clock.after(BUY_TIME, () => {
        if (isOffered(player, wanted) && wanted.playerIdMaster !== player.id) buyFirst(player, wanted);
      });
    },

    AuctionBuy(player, { workerId }) {
      const { random } = player.server;
      const worker = offersFor(player).find(({ id }) => id === workerId) ?? refuse('AIDE_SOLD');
      if (worker.playerIdMaster === player.id || worker.id === player.id) refuse('NOT_READY');
      if (!hasRoom(player)) refuse('AIDE_NO_ROOM');
      if (random.chance(FASTER) && buyFirst(player, worker)) refuse('AIDE_SOLD');
      pay(player, [[EMValueItemId.AideCoin, worker.auctionPrice]]);
      sell(player, worker, player);
    },

    AuctionUp(player, { workerId, price }) {
      const { clock, config } = player.server;
      const { aidePriceMax, aidePriceMin, aideShelveCost } = config.AideBaseConfig;
      const { worker, link } = ownFree(player, workerId);
      if (worker.isNpc || link.isBind || price < aidePriceMin || price > aidePriceMax) refuse('NOT_READY');
      pay(player, [[EMValueItemId.AideCoin, aideShelveCost]]);
      const auctionEndTime = clock.now() + SALE_TIME;
      link.auctionEndTime = auctionEndTime;
      Object.assign(worker, { auctionEndTime, auctionPrice: price });
      clock.after(BUY_TIME, () => {
        const isSame = worker.auctionEndTime === auctionEndTime && worker.playerIdMaster === player.id;
        if (isSame) buyFirst(player, worker);
      });
    },

    AuctionDown(player, { workerId }) {
      const { worker, link } = own(player, workerId);
      if (link.auctionEndTime === 0) refuse('NOT_READY');
      link.auctionEndTime = 0;
      Object.assign(worker, { auctionEndTime: 0, auctionPrice: 0 });
    },

    AuctionIncomeGain(player, { workerId }, response, { auctionIncomeLogs }) {
      const income = auctionIncomeLogs.get(workerId) ?? refuse('ALREADY_RECEIVED');
      auctionIncomeLogs.delete(workerId);
      response.awards = give(player, [[EMValueItemId.AideCoin, income]]);
    },
  }),
];

function isOffered({ server }: Player, { auctionEndTime, auctionPrice }: GDAcctAideWorker) {
  return auctionPrice > 0 && auctionEndTime > server.clock.now();
}

function offersFor(player: Player): GDAcctAideWorker[] {
  return player.server.players
    .filter(({ serverId }) => serverId === player.serverId)
    .map(accountOf)
    .filter((worker) => isOffered(player, worker));
}

/** All offers. Others see to it that there are enough of them. */
function fillMarket(player: Player): GDAcctAideWorker[] {
  const { clock } = player.server;
  const crowd = others(player, CROWD);
  const offers = offersFor(player);
  const played = new Set(player.server.players.filter(({ account }) => account).map(({ id }) => id));
  const free = crowd.map(accountOf).filter((worker) => !offers.includes(worker) && !played.has(worker.playerIdMaster));
  for (const worker of free.slice(0, Math.max(0, PAGE * PAGES - offers.length))) {
    const index = crowd.findIndex(({ id }) => id === worker.id);
    worker.playerIdMaster = crowd[(index + 1) % crowd.length].id;
    worker.auctionPrice = worthOf(worker) + (worker.tplId % 40);
    worker.auctionEndTime = clock.now() + HOUR * (2 + (worker.tplId % 20));
    offers.push(worker);
  }
  return offers;
}

function sorted(offers: GDAcctAideWorker[], type: number, val: number) {
  const rank = {
    [EMHelperTradeDownType.Skill]: ({ skill }: GDAcctAideWorker) => Number(skill.has(val)),
    [EMHelperTradeDownType.Attribute]: ({ attr }: GDAcctAideWorker) => attr.get(val) ?? 0,
  }[type];
  return rank ? offers.sort((a, b) => rank(b) - rank(a)) : offers.sort((a, b) => a.auctionPrice - b.auctionPrice);
}

/** Somebody whom nobody plays buys him. False: too dear. Who is paid more than he is worth could buy and sell all day. */
function buyFirst(player: Player, worker: GDAcctAideWorker) {
  const seller = player.server.playerOf(worker.playerIdMaster);
  if (seller?.account && worker.auctionPrice > worthOf(worker)) return false;
  const buyer = others(player, CROWD).find(({ id }) => id !== worker.id && id !== worker.playerIdMaster)!;
  sell(player, worker, buyer);
  return true;
}

function sell(player: Player, worker: GDAcctAideWorker, buyer: Player) {
  const { auctionPrice, playerIdMaster } = worker;
  const income = player.server.playerOf(playerIdMaster)?.get(GDPlayerAide).auctionIncomeLogs;
  income?.set(worker.id, (income.get(worker.id) ?? 0) + auctionPrice);
  release(player, worker);
  // Who still has him on the list sees that he is sold.
  worker.auctionPrice = 0;
  if (buyer.account) hire(buyer, worker);
  else worker.playerIdMaster = buyer.id;
}
