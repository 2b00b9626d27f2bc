import type { SingleTable } from '../../net/tableNames';
import type { companionKeys, configTableKeys, singleTableKeys } from '../I18nConsts';

declare global {
  /** The tables of the game data and their columns. Each feature adds its own in its `*.data.ts`. */
  interface GameTables {}
}

export type TableName = keyof GameTables;
/** An item and how many of it, in columns for prices and rewards. */
export type ItemCount = [itemId: number, count: number];
/** One row of a table, as the client reads it. */
export type Row<T extends TableName> = Readonly<GameTables[T]>;

/** A text for players: Simplified Chinese, with its English where there is one. */
export type Text = string | readonly [chinese: string, english: string];

/**
 * The columns of a one-row table, taken from the row: `interface GameTables { AideBase: Columns<typeof aideBase> }`.
 * Texts are written `['…', '…'] as Text` there.
 */
export type Columns<R> = { [C in keyof R]: Text extends R[C] ? string : R[C] };

type TranslatedTables = typeof configTableKeys & typeof singleTableKeys & typeof companionKeys;
type TextColumn<T> = T extends keyof TranslatedTables ? TranslatedTables[T][number] : never;
type Written<V, IsText> = IsText extends true ? (V extends readonly string[] ? readonly Text[] : Text) : V;

/** One row as it is written down: its translated columns can carry their English. */
export type WrittenRow<T extends TableName> = {
  readonly [C in keyof GameTables[T]]: Written<GameTables[T][C], C extends TextColumn<T> ? true : false>;
};
type WithDefaults<Row, Defaults> = Omit<Row, keyof Defaults> & Partial<Row>;

/** What a `*.data.ts` file exports: a list of these. */
export type Declaration =
  { kind: 'rows'; table: string; rows: readonly object[] } | { kind: 'texts'; texts: Readonly<Record<string, Text>> };

/** Rows of a table; of a table that has only one row, the row itself, or those of its columns that this file knows. */
export function table<T extends TableName>(
  name: T,
  rows: T extends SingleTable ? Partial<WrittenRow<T>> : readonly WrittenRow<T>[],
): Declaration;
/** Rows that name only what differs from the defaults. */
export function table<T extends TableName, const D extends Partial<WrittenRow<T>>>(
  name: T,
  defaults: D,
  rows: readonly WithDefaults<WrittenRow<T>, D>[],
): Declaration;
export function table(name: string, first: object, rows?: readonly object[]): Declaration {
  if (rows) return { kind: 'rows', table: name, rows: rows.map((row) => ({ ...first, ...row })) };
  return { kind: 'rows', table: name, rows: Array.isArray(first) ? first : [first] };
}

/** Texts of the interface, by key. */
export function texts(texts: Readonly<Record<string, Text>>): Declaration {
  return { kind: 'texts', texts };
}

/** What players read when the server refuses a request, by its error code. */
export function errors(texts: Readonly<Record<string, Text>>): Declaration {
  return { kind: 'rows', table: 'ErrorCodeString', rows: Object.entries(texts).map(([id, cn]) => ({ id, cn })) };
}

/** Rows that follow a rule: `numbered(1, 50, (level) => ({ id: level, exp: 100 * level }))`. */
export function numbered<R>(first: number, last: number, makeRow: (id: number) => R): R[] {
  return Array.from({ length: last - first + 1 }, (_, index) => makeRow(first + index));
}
