import type { LanguageManager } from './LanguageManager';

/** Most texts that a list column has. */
const LONGEST_LIST = 100;

const chinese = Symbol('what the row was written with');
const lists = Symbol('lists already read, by language and column');

export interface TranslatedRow {
  id: string | number;
  [chinese]?: Record<string, unknown>;
  [lists]?: Map<string, string[]>;
}

type TextId = (row: TranslatedRow, column: string) => string;

/** Gives rows of one table readers in place of their text columns; all rows share them. */
export function translateColumns(rows: readonly TranslatedRow[], readers: Record<string, PropertyDescriptor>) {
  const columns = Object.keys(readers);
  for (const row of rows) {
    row[chinese] = Object.fromEntries(columns.map((column) => [column, (row as any)[column]]));
    Object.defineProperties(row, readers);
  }
}

export function columnReader(manager: LanguageManager, column: string, textId: TextId): PropertyDescriptor {
  return {
    enumerable: true,
    get(this: TranslatedRow) {
      return manager.isOrigin ? this[chinese]![column] : manager.getText(textId(this, column));
    },
  };
}

export function listReader(manager: LanguageManager, column: string, textId: TextId): PropertyDescriptor {
  return {
    enumerable: true,
    get(this: TranslatedRow) {
      if (manager.isOrigin) return this[chinese]![column];
      this[lists] ??= new Map();
      const key = `${manager.language} ${column}`;
      let texts = this[lists].get(key);
      if (!texts) this[lists].set(key, (texts = readList(manager, textId(this, column))));
      return texts;
    },
  };
}

function readList(manager: LanguageManager, textId: string) {
  const texts: string[] = [];
  while (texts.length < LONGEST_LIST && manager.hasText(`${textId}_${texts.length}`)) {
    texts.push(manager.getText(`${textId}_${texts.length}`));
  }
  return texts;
}
