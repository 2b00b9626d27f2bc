import { addressOf, type Player } from '../../../server';
import {
  GDAnchorSelf,
  GDAnchorTrade,
  GDAnchorTradeBoat,
  GDAnchorTradeBoatInfo,
  GDAnchorTradeBoatShop,
  GDAnchorTradeRoundBag,
  GDTradeMember,
  GDUserInfo,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { Quay } from '../trade/market/Quay';
import { Trader } from '../trade/market/Trader';
import { tradeAlong } from '../trade/market/tradeAlong';

const RECORDS = { Boat: GDAnchorTradeBoat, Offer: GDAnchorTradeBoatShop, Rumour: GDAnchorTradeBoatInfo };

/** How the local server lets the guests of a party trade against each other. The host watches the same boats. */
export class PartyTrade {
  private readonly traders = new Map<Player, Trader>();

  constructor(host: Player, guests: readonly Player[], roomId: number, endAt: number) {
    const { clock, config, world } = host.server;
    const coin = config.SettingConfig.initTradeFunds;
    const seats = guests.map((player) => {
      const userInfo = addressOf(player.get(GDUserInfo));
      return { player, member: world.create(GDTradeMember, { userInfo, assets: coin, enterRoomTime: clock.now() }) };
    });
    const members = new Map(seats.map(({ player, member }) => [player.id, addressOf(member)]));
    const begin = (player: Player, coin: number) => {
      const trade = world.create(GDAnchorTrade, { coin, endAt, members, roomId });
      player.get(GDAnchorSelf).tradeData = addressOf(trade);
      return trade;
    };
    // Nobody looks at the trade of those whom nobody plays.
    const played = seats.filter(({ player }) => player.account);
    const games = played.map((seat) => ({ ...seat, trade: begin(seat.player, coin) }));
    const trades = [begin(host, 0), ...games.map(({ trade }) => trade)];
    const crowd = seats.filter(({ player }) => !player.account).map(({ member }) => member);

    const quay = new Quay(host.server, RECORDS, endAt, (boat) => {
      for (const trade of trades) trade.boat = addressOf(boat);
      if (boat.seq > 1) tradeAlong(host.server, crowd);
    });
    for (const { player, member, trade } of games) {
      const stall = { quay, trade, member, Stock: GDAnchorTradeRoundBag, coin: EMValueItemId.AnchorTradeCoin };
      this.traders.set(player, new Trader(player, stall));
    }
  }

  /** None for the host. */
  traderOf(player: Player): Trader | undefined {
    return this.traders.get(player);
  }
}
