import { dynamicTables, listTables, singleTables } from '../../net/tableNames';
import { columnTextId, companionKeys, configTableKeys, I18nTableKeys, singleTableKeys } from '../I18nConsts';
import type { Declaration, Text } from '.';

/** A data file and what it declares. */
export interface DataSource {
  file: string;
  declarations: readonly Declaration[];
}

type DataRow = Record<string, unknown>;
type Texts = Record<string, string>;

export interface GameDocuments {
  /** Every table. */
  tables: Record<string, DataRow[]>;
  /** The tables that the server can change without a new client. */
  dynamic: Record<string, DataRow[]>;
  /** Interface texts by key. */
  chinese: Texts;
  /** Interface texts, and the texts of translated columns by their text id. */
  english: Texts;
  traditional: Texts;
}

const translatedKeys: Record<string, readonly string[]> = { ...companionKeys, ...configTableKeys, ...singleTableKeys };

/** Puts the data of all files together. Throws one error that names everything wrong with them. */
export function buildDocuments(sources: readonly DataSource[], toTraditional: (text: string) => string): GameDocuments {
  const problems: string[] = [];
  const written = mergeRows(sources, problems);
  const texts = mergeTexts(sources, problems);
  if (problems.length) throw new Error(`Game data:\n${problems.map((problem) => `  ${problem}`).join('\n')}`);

  const chinese: Texts = {};
  const english: Texts = {};
  const traditional: Texts = {};
  const translate = (id: string, text: Text) => {
    english[id] = inEnglish(text);
    traditional[id] = toTraditional(inChinese(text));
  };

  for (const [key, text] of texts) {
    chinese[key] = inChinese(text);
    translate(key, text);
  }

  showItems(written);
  const tables: GameDocuments['tables'] = {};
  for (const [table, rows] of written) {
    tables[table] = rows.map((row) => toChinese(table, row));
    for (const row of rows) translateRow(table, row, translate);
  }
  const dynamic = Object.fromEntries(dynamicTables.map((table) => [table, tables[table]!]));
  return { tables, dynamic, chinese, english, traditional };
}

function mergeRows(sources: readonly DataSource[], problems: string[]) {
  const tables = new Map<string, DataRow[]>();
  for (const table of [...listTables, ...dynamicTables, ...singleTables]) tables.set(table, []);
  const places = new Map<string, string>();

  for (const { file, declarations } of sources) {
    for (const declaration of declarations) {
      if (declaration.kind !== 'rows') continue;
      const { table } = declaration;
      const rows = tables.get(table);
      if (!rows) {
        problems.push(`There is no table "${table}" (${file})`);
        continue;
      }
      const isSingle = (singleTables as readonly string[]).includes(table);
      for (const row of declaration.rows as readonly DataRow[]) {
        if (isSingle) {
          for (const column of Object.keys(row)) claim(places, `${table} ${column}`, file, problems);
          rows[0] = { id: 1, ...rows[0], ...row };
          continue;
        }
        const { id } = row;
        if (id === undefined) problems.push(`A row of ${table} has no id (${file})`);
        else claim(places, `${table} ${id}`, file, problems);
        rows.push(row);
      }
    }
  }
  return tables;
}

function mergeTexts(sources: readonly DataSource[], problems: string[]) {
  const texts = new Map<string, Text>();
  const places = new Map<string, string>();
  for (const { file, declarations } of sources) {
    for (const declaration of declarations) {
      if (declaration.kind !== 'texts') continue;
      for (const [key, text] of Object.entries(declaration.texts)) {
        claim(places, `Text "${key}"`, file, problems);
        texts.set(key, text);
      }
    }
  }
  return texts;
}

/** Notes whose something is; a second owner is a problem. */
function claim(places: Map<string, string>, what: string, file: string, problems: string[]) {
  const owner = places.get(what);
  if (owner === undefined) places.set(what, file);
  else problems.push(`${what} is declared twice: ${owner}${owner === file ? '' : ` and ${file}`}`);
}

const inChinese = (text: Text) => (typeof text === 'string' ? text : text[0]);
const inEnglish = (text: Text) => (typeof text === 'string' ? text : text[1]);

/** The row as the client gets it: Chinese texts, and beside them their English where the table asks for it. */
function toChinese(table: string, row: DataRow): DataRow {
  const result = { ...row };
  for (const column of translatedKeys[table] ?? []) {
    if (row[column] !== undefined) result[column] = mapText(table, column, row[column], inChinese);
  }
  for (const column of (companionKeys as typeof translatedKeys)[table] ?? []) {
    if (row[column] !== undefined) result[`${column}_c`] = mapText(table, column, row[column], inEnglish);
  }
  return result;
}

function mapText(table: string, column: string, value: unknown, pick: (text: Text) => string) {
  const isList = I18nTableKeys[table]?.arrayKeys.includes(column);
  return isList ? (value as Text[]).map(pick) : pick(value as Text);
}

function translateRow(table: string, row: DataRow, translate: (id: string, text: Text) => void) {
  const columns = I18nTableKeys[table];
  if (!columns) return;
  const id = columns.isConfig ? undefined : (row.id as string | number);
  for (const column of columns.keys) {
    if (row[column] !== undefined) translate(columnTextId(table, column, id), row[column] as Text);
  }
  for (const column of columns.arrayKeys) {
    const texts = (row[column] ?? []) as Text[];
    texts.forEach((text, index) => {
      translate(`${columnTextId(table, column, id)}_${index}`, text);
    });
  }
}

/** Goods and packages that don't say how they look, look like the items that they give; prizes always do. */
function showItems(tables: Map<string, DataRow[]>) {
  const items = new Map(tables.get('Item')!.map((item) => [item.id, item]));

  for (const goods of tables.get('ShopGoods')!) {
    const item = items.get(goods.showAwardType) ?? {};
    for (const column of ['name', 'desc', 'icon', 'resBundle', 'quality']) goods[column] ??= item[column];
  }

  for (const row of tables.get('Package')!) {
    const contents = (row.item as number[]).map((id) => items.get(id) ?? {});
    if (!(row.itemIcon as string[]).length) row.itemIcon = contents.map((item) => item.icon ?? '');
    if (!(row.itemDesc as Text[]).length) row.itemDesc = contents.map((item) => item.name ?? '');
  }

  for (const row of [...tables.get('ActivityWheelConfig')!, ...tables.get('ActivityDig')!]) {
    row.items = (row.items as { item: [number, number] }[]).map((prize) => {
      const { name = '', desc = '', icon, quality } = (items.get(prize.item[0]) ?? {}) as Record<string, any>;
      const texts = { name: inChinese(name), desc: inChinese(desc), name_c: inEnglish(name), desc_c: inEnglish(desc) };
      return { ...texts, icon, quality, ...prize };
    });
  }
}
