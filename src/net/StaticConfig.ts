import { dynamicTables, type ListTable, listTables, type SingleTable, singleTables } from './tableNames';

type Tables = GameTables;
type DeclaredList = Extract<keyof Tables, ListTable>;
type DeclaredSingle = Extract<keyof Tables, SingleTable>;
type Row<T extends keyof Tables> = Readonly<Tables[T]>;
type Id<T extends keyof Tables> = Tables[T] extends { id: infer I } ? I : never;

type Lists = { readonly [T in DeclaredList as `${T}ConfigList`]: readonly Row<T>[] };
type Maps = { readonly [T in DeclaredList as `${T}ConfigMap`]: ReadonlyMap<Id<T>, Row<T>> };
type Getters = { readonly [T in DeclaredList as `get${T}ConfigById`]: (id: Id<T>) => Row<T> | undefined };
type Singles = { readonly [T in DeclaredSingle as `${T}Config`]: Row<T> };

/** The game data document: rows by table name. */
export type GameDataDocument = Record<string, unknown>;

export interface StaticConfig extends Lists, Maps, Getters, Singles {}

/**
 * The game data. For each table T there are `TConfigList`, `TConfigMap` and `getTConfigById`, and for the tables of one
 * row `TConfig`. Which tables and columns there are is declared in the `*.data.ts` files.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor sets every one of its members
export class StaticConfig {
  /** With `partial`, tables that the document lacks are empty; otherwise they are an error. */
  constructor(document: GameDataDocument, partial = false) {
    const members = this as Record<string, unknown>;

    for (const table of new Set<string>([...listTables, ...dynamicTables])) {
      const rows = document[table] ?? (partial || !isRequired(table) ? [] : undefined);
      if (!Array.isArray(rows)) throw new Error(`The game data has no rows of the table "${table}"`);

      const byId = new Map(rows.map((row) => [row.id, row]));
      members[`${table}ConfigList`] = rows;
      members[`${table}ConfigMap`] = byId;
      members[`get${table}ConfigById`] = (id: unknown) => byId.get(id);
    }

    for (const table of singleTables) {
      const rows = document[table];
      members[`${table}Config`] = Array.isArray(rows) ? rows[0] : rows;
    }
  }
}

const required = new Set<string>(listTables);
const isRequired = (table: string) => required.has(table);
