import type { ItemCount } from '../app/data';
import type { GameDataDocument } from './StaticConfig';
import type { dynamicTables } from './tableNames';

/** Signs of a wrong value that a line quotes. */
const LONGEST = 60;

/** What a value should be, in words; nothing when it is that. */
type Form<T> = (value: unknown, _?: T) => string | undefined;
type Forms<R> = { [Column in keyof R]-?: Form<R[Column]> };

const is =
  <T>(words: string, fits: (value: unknown) => boolean): Form<T> =>
  (value) =>
    fits(value) ? undefined : words;
const number = is<number>('a number', Number.isFinite);
const text = is<any>('a text', (value) => typeof value === 'string');
const key = is<string>('a text that isn’t empty', (value) => typeof value === 'string' && value !== '');
/** Only the server reads it. */
const anything = is<any>('', () => true);

const optional =
  <T>(form: Form<T>): Form<T | undefined> =>
  (value) =>
    value === undefined ? undefined : form(value);

const list =
  <T>(form: Form<T>): Form<T[]> =>
  (value) => {
    if (!Array.isArray(value)) return 'a list';
    const wrong = value.findIndex((one) => form(one) !== undefined);
    return wrong < 0 ? undefined : `a list whose no. ${wrong + 1} is ${form(value[wrong])}`;
  };

const record =
  <R extends object>(forms: Forms<R>): Form<R> =>
  (value) => {
    if (!isRecord(value)) return 'a record';
    const [fault] = faultsOf(value, forms);
    return fault && `a record whose ${fault[0]} is ${fault[1]}`;
  };

const item: Form<ItemCount> = (value) =>
  Array.isArray(value) && value.length === 2 && value.every((part) => Number.isFinite(part) && part >= 0)
    ? undefined
    : 'an item and how many, such as [10300000, 50]';

const goods = record<GameTables['ActivityBlackMarketConfig']['goods'][number]>({
  goodsId: number,
  item,
  price: item,
  limit: number,
  showDiscount: optional(number),
});
const prize = record<GameTables['ActivityWheelConfig']['items'][number]>({
  item,
  weight: anything,
  limit: optional(number),
  quality: optional(number),
});

const TABLES: { [T in (typeof dynamicTables)[number]]: Forms<GameTables[T]> } = {
  Shop: { id: number, name: text, desc: optional(text) },
  ShopGoods: {
    id: number,
    shop: number,
    showAwardType: number,
    showAwardCount: number,
    price: anything,
    limit: optional(number),
    limitReset: optional(text),
    check: optional(item),
    name: optional(text),
    desc: optional(text),
    icon: optional(text),
    resBundle: optional(text),
    quality: optional(number),
  },
  Package: {
    id: number,
    shopGoodsId: number,
    item: list(number),
    count: list(number),
    itemIcon: list(text),
    itemDesc: list(text),
    packDesc: text,
    backGroundIcon: text,
    paramter: optional(number),
    showMutiple: optional(number),
  },
  ActivityBlackMarketConfig: { id: key, refreshPrice: item, goods: list(goods) },
  ActivityTasks: {
    id: number,
    activity: key,
    counts: anything,
    request: number,
    desc: text,
    rewards: list(item),
    group: optional(number),
  },
  ActivityShopConfig: { id: key, shopId: number },
  ActivitySignInConfig: { id: key, days: list(list(item)) },
  ActivityWheelConfig: { id: key, items: list(prize), cost: anything, sureEvery: anything },
  ActivityDailyShopConfig: { id: key, duration: number, shops: list(number) },
  ActivityDig: {
    id: key,
    cost: item,
    items: list(prize),
    previewRewardIds: list(number),
    progress: list(record({ rewardTier: number, rewardPoolId: number })),
  },
  DynamicSettings: { id: number, firstChargeSafeModeServer: number, iosPlatformChangePunishTime: number },
};

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Columns whose value is none of theirs, and what it should be. */
function faultsOf(row: Record<string, unknown>, forms: Record<string, Form<any>>) {
  const faults: [column: string, words: string][] = [];
  for (const [column, form] of Object.entries(forms)) {
    const words = form(row[column]);
    if (words) faults.push([column, words]);
    // The same in English.
    const translated = `${column}_c`;
    const others = row[translated] === undefined ? undefined : form(row[translated]);
    if (others) faults.push([translated, others]);
  }
  return faults;
}

/**
 * What an operator's Dynamic.json holds, without the rows that can't be read; a line for each fault, by table, row and
 * column; and the columns that no game reads: slips, or his server's own.
 */
export function sortOutTables(document: unknown) {
  if (!isRecord(document)) throw new Error('Dynamic.json has to be a record of tables: {"Shop": […], …}');
  const tables: GameDataDocument = {};
  const faults: string[] = [];
  const unread = new Set<string>();
  for (const [table, rows] of Object.entries(document)) {
    if (!Object.hasOwn(TABLES, table)) faults.push(`${table}: there is no such table`);
    else if (!Array.isArray(rows)) faults.push(`${table}: it has to be a list of rows`);
    else tables[table] = sortOutRows(table as keyof typeof TABLES, rows, faults, unread);
  }
  return { tables, faults, unread };
}

function sortOutRows(table: keyof typeof TABLES, rows: unknown[], faults: string[], unread: Set<string>) {
  const ids = new Set<unknown>();
  return rows.filter((row, index) => {
    const place = `${table}, row ${index + 1}`;
    if (!isRecord(row)) {
      faults.push(`${place}: it has to be a record`);
      return false;
    }
    const found = faultsOf(row, TABLES[table]);
    if (ids.has(row.id)) found.push(['id', 'another than that of an earlier row']);
    ids.add(row.id);
    for (const [column, words] of found) {
      const value = (JSON.stringify(row[column]) ?? 'nothing').slice(0, LONGEST);
      faults.push(`${place}, ${column}: ${value} has to be ${words}`);
    }
    for (const column of Object.keys(row)) {
      if (!Object.hasOwn(TABLES[table], column.replace(/_c$/, ''))) unread.add(`${column}, in ${table}`);
    }
    return found.length === 0;
  });
}
