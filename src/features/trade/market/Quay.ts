import { addressOf, make, type Server } from '../../../../server';
import type { Row } from '../../../app/data';
import type { GDTradeBoatShop } from '../../../generated/records';
import type { Boat, BoatRumour } from '../TradeBoard';

/** The classes of one game's records; those of all games have the same fields. */
export interface BoatRecords<B extends Boat> {
  Boat: new () => B;
  Offer: new () => GDTradeBoatShop;
  Rumour: new () => BoatRumour;
}

/** Kinds of goods that a boat offers. */
const OFFERS = 6;
/** Prices are so much above or below the usual one, as a fraction. */
const SWING = 0.2;
/** What a price is multiplied with that has risen or fallen as rumours say: least and most. */
const RISEN = [1.6, 2.1] as const;
const FALLEN = [0.45, 0.6] as const;

const TRUE = 1;
const FALSE = 2;
const REVERSED = 3;
/** How likely each is, in percent. */
const OUTCOMES = [
  [TRUE, 60],
  [FALSE, 25],
  [REVERSED, 15],
] as const;

/**
 * The boats of one game, from now until it ends. Each tells a rumour about its goods, and the next one's prices show what
 * has become of it. That is the first thing that a new boat draws, so tests decide it with `random.script`: 0 makes the
 * rumour true, 0.7 false, 0.9 reversed.
 */
export class Quay<B extends Boat = Boat> {
  boat!: B;
  private rumour: Row<'TradeRumor'> | undefined;

  constructor(
    private readonly server: Server,
    private readonly records: BoatRecords<B>,
    readonly endAt: number,
    /** Called for each boat, the first one included. */
    private readonly onBoat: (boat: B) => void,
  ) {
    this.bring(1);
  }

  get isOver() {
    return this.server.clock.now() >= this.endAt;
  }

  offerOf(goodsId: number): GDTradeBoatShop | undefined {
    return this.boat.shopGoods.get(String(goodsId));
  }

  private bring(seq: number) {
    const { clock, config, world } = this.server;
    const leavesAt = Math.min(this.endAt, clock.now() + 1000 * config.SettingConfig.goodsRefreshTime);
    const isLast = leavesAt === this.endAt;
    const shopGoods = this.load();
    this.rumour = isLast ? undefined : this.hear([...shopGoods.values()]);
    const info = world.create(this.records.Rumour, { rumourId: this.rumour?.id ?? 0 });
    const boat: Partial<Boat> = { seq, goodsExpireTime: leavesAt, info: addressOf(info), shopGoods };
    this.boat = world.create(this.records.Boat, boat as Partial<B>);
    this.onBoat(this.boat);
    if (!isLast) clock.at(leavesAt, () => this.bring(seq + 1));
  }

  /** What it offers: by all means the goods that the last rumour was about. */
  private load() {
    const { config, random } = this.server;
    const { rumour } = this;
    const [outcome] = rumour ? random.weighted(OUTCOMES, ([, weight]) => weight) : [0];
    const told = config.TradeGoodsConfigList.filter(({ id }) => id === rumour?.goods);
    const others = config.TradeGoodsConfigList.filter(({ id }) => id !== rumour?.goods);
    const goods = [...told, ...random.sample(others, OFFERS - told.length)];
    return new Map(
      goods.map(({ id, price }) => {
        const isTold = id === rumour?.goods;
        const offer = make(this.records.Offer, {
          id: String(id),
          goodsId: id,
          price: Math.round(price * (isTold ? this.move(outcome) : this.between(1 - SWING, 1 + SWING))),
          rumourId: isTold ? rumour.id : 0,
          rumourType: isTold ? outcome : 0,
        });
        return [offer.id, offer] as const;
      }),
    );
  }

  /** How the price has moved that the last rumour was about. */
  private move(outcome: number) {
    if (outcome === FALSE) return 1;
    const hasRisen = this.rumour!.rises === (outcome !== REVERSED);
    const [least, most] = hasRisen ? RISEN : FALLEN;
    return this.between(least, most);
  }

  private between(min: number, max: number) {
    return min + (max - min) * this.server.random.next();
  }

  /** Something about what can be bought here. */
  private hear(offers: GDTradeBoatShop[]) {
    const { config, random } = this.server;
    const { goodsId } = random.pick(offers);
    return random.pick(config.TradeRumorConfigList.filter(({ goods }) => goods === goodsId));
  }
}
