import { errors, numbered, table } from '../../app/data';

declare global {
  interface GameTables {
    /** The levels of the treasure box, from 1 on. */
    Chest: {
      id: number;
      /** Chances of the qualities 1, 2 and so on, in percent. */
      weightShow: number[];
      /** How long it takes to the next level, in seconds. */
      timeCost: number;
      /** What each order for the next level costs, in order; a gold price of 0: paid in stones. */
      orderGoldCost: number[];
      orderStoneCost: number[];
    };
  }
}

const TOP_LEVEL = 30;
/** Qualities that drop. */
const QUALITIES = 10;
/** Of the first levels; the others take the last one's time, and two hours more for each. */
const MINUTES = [0.5, 2, 5, 15, 30, 60, 120, 180, 240];

/** The usual quality rises up to 9 over the levels; the further another is from it, the rarer. */
function chances(level: number) {
  const usual = 0.3 + (8.7 * (level - 1)) / (TOP_LEVEL - 1);
  const weights = numbered(1, QUALITIES, (quality) => Math.exp(-((quality - usual) ** 2) / 1.9));
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const percents = weights.map((weight) => Math.round((weight * 10_000) / total) / 100);
  const rest = 100 - percents.reduce((sum, percent) => sum + percent, 0);
  const likeliest = percents.indexOf(Math.max(...percents));
  percents[likeliest] = Math.round((percents[likeliest] + rest) * 100) / 100;
  return percents;
}

/** The first level at which an order is paid in stones: before, nobody knows what they are. */
const STONE_LEVEL = 4;

/** All are paid in gold, and later the last one in stones. */
function orders(level: number) {
  const count = Math.min(2 + Math.floor(level / 3), 8);
  const prices = numbered(1, count, (order) =>
    order === count && level >= STONE_LEVEL ? [0, 1 + Math.floor(level / 4)] : [300 * level ** 2, 0],
  );
  return { orderGoldCost: prices.map(([gold]) => gold), orderStoneCost: prices.map(([, stones]) => stones) };
}

export default [
  table(
    'Chest',
    numbered(1, TOP_LEVEL, (level) => ({
      id: level,
      weightShow: chances(level),
      timeCost: 60 * (MINUTES[level - 1] ?? MINUTES.at(-1)! + 120 * (level - MINUTES.length)),
      ...orders(level),
    })),
  ),

  errors({
    BOX_UPGRADING: ['宝箱正在升级', 'Your chest is already being upgraded'],
    BOX_NOT_UPGRADING: ['宝箱没有在升级', 'Your chest isn’t being upgraded'],
  }),
];
