import { addressOf, type Player } from '../../../../server';
import {
  GDTradeBoat,
  GDTradeBoatInfo,
  GDTradeBoatShop,
  GDTradeGroup,
  GDTradeMember,
  GDTradeRound,
  GDTradeRoundBag,
  GDUserInfo,
} from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { give, held, type Items, listed, pay } from '../../../items/items.server';
import { Quay } from './Quay';
import { type Terms, Trader } from './Trader';
import { tradeAlong } from './tradeAlong';

const COIN = EMValueItemId.TradeCoin;

/** How the local server lets a player and some others trade against each other. */
export class TradeRound {
  readonly round: GDTradeRound;
  readonly trader: Trader;
  private readonly me: GDTradeMember;
  private readonly members: GDTradeMember[];

  constructor(
    private readonly player: Player,
    rivals: readonly Player[],
    start: { coins: number; extraRoom: number },
    terms: () => Terms,
    readonly endAt: number,
  ) {
    const { clock, config, world } = player.server;
    const { coins, extraRoom } = start;
    pay(player, [[COIN, held(player, COIN)]]);
    give(player, [[COIN, coins]]);

    this.members = [player, ...rivals].map((one) => {
      const assets = one === player ? coins : config.SettingConfig.initTradeFunds;
      const userInfo = addressOf(one.get(GDUserInfo));
      return world.create(GDTradeMember, { userInfo, assets, enterRoomTime: clock.now() });
    });
    this.me = this.members[0];
    const members = new Map(this.members.map((member) => [member.id, addressOf(member)]));
    const group = world.create(GDTradeGroup, { members });
    this.round = world.create(GDTradeRound, {
      group: addressOf(group),
      groupId: group.id,
      endAt,
      extraCap: extraRoom,
    });
    const records = { Boat: GDTradeBoat, Offer: GDTradeBoatShop, Rumour: GDTradeBoatInfo };
    const quay = new Quay(player.server, records, endAt, (boat) => {
      this.round.boat = addressOf(boat);
      if (boat.seq > 1) tradeAlong(player.server, this.members.slice(1));
    });
    const { me: member, round: trade } = this;
    this.trader = new Trader(player, { quay, trade, Stock: GDTradeRoundBag, member, coin: COIN, extraRoom, terms });
  }

  get assets() {
    return this.me.assets;
  }

  /** The player's, from 1. */
  get place() {
    const { assets, tradeTime } = this.me;
    const isBefore = (other: GDTradeMember) =>
      other.assets > assets || (other.assets === assets && other.tradeTime < tradeTime);
    return 1 + this.members.filter(isBefore).length;
  }

  /** What it brings. */
  get award(): Items {
    const rows = this.player.server.config.TradeRankRewardConfigList.filter(({ rankRange }) => rankRange <= this.place);
    const row = rows.at(-1);
    return row ? listed(row.reward, row.rewardCount) : [];
  }
}
