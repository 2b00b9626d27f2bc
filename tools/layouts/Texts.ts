import type { Declaration, Text } from '../../src/app/data';
import type { TextSource } from '../../src/ui/kit/element';

/** A text of the game data with places to fill in, as what it looks like when they are filled. */
interface Pattern {
  chinese: RegExp;
  english: string;
}

const HAN = /\p{Script=Han}/u;
/** As `levelText` writes it in Chinese. */
const LEVEL = /^lv\.?(?=\d)/i;

/** What the data files declare for players to read, in all languages. */
export class Texts {
  /** The interface's texts by key. */
  private texts = new Map<string, Text>();
  /** Chinese to English, whatever it is the text of. */
  private translations = new Map<string, string>();
  private patterns: Pattern[] = [];

  read(declarations: Declaration[]) {
    this.texts = new Map();
    this.translations = new Map();
    this.patterns = [];
    for (const declaration of declarations) {
      if (declaration.kind === 'texts') {
        for (const [key, text] of Object.entries(declaration.texts)) this.texts.set(key, text);
        this.readTranslations(Object.values(declaration.texts));
      } else this.readTranslations(declaration.rows);
    }
  }

  private readTranslations(value: unknown) {
    if (typeof value !== 'object' || value === null) return;
    const [chinese, english, ...more] = Array.isArray(value) ? value : [];
    if (typeof chinese !== 'string' || typeof english !== 'string' || more.length || !HAN.test(chinese)) {
      for (const inner of Object.values(value)) this.readTranslations(inner);
      return;
    }
    this.translations.set(chinese, english);
    if (chinese.includes('{0}')) this.patterns.push({ chinese: filled(chinese), english });
  }

  /** In Chinese. */
  get(key: string): string | undefined {
    const text = this.texts.get(key);
    return text === undefined ? undefined : inChinese(text);
  }

  /** What a label reads in each language. The English of a sample comes from the text that it is a sample of. */
  readings({ key, sample = '' }: Pick<TextSource, 'key' | 'sample'>): string[] {
    const text = (key !== undefined && this.texts.get(key)) || sample;
    if (typeof text !== 'string') return [...text];
    if (LEVEL.test(text)) return [text, text.replace(LEVEL, 'Lv. ')];
    return HAN.test(text) ? [text, this.translate(text) ?? text] : [text];
  }

  private translate(text: string): string | undefined {
    const translation = this.translations.get(text);
    if (translation !== undefined) return translation;
    // Names that the code puts before a value.
    const name = text.endsWith(':') && this.translate(text.slice(0, -1));
    if (name) return `${name}:`;
    for (const { chinese, english } of this.patterns) {
      const parts = chinese.exec(text)?.groups;
      if (parts)
        return english.replaceAll(/\{(\d+)\}/g, (_, index) => this.translate(parts[`p${index}`]) ?? parts[`p${index}`]);
    }
    return undefined;
  }
}

/** Finds what a text with places such as "{0}" has become. */
function filled(text: string): RegExp {
  const seen = new Set<string>();
  const source = text.replaceAll(/\{(\d+)\}|[\\^$.*+?()[\]{}|]/g, (sign, index) => {
    if (index === undefined) return `\\${sign}`;
    if (seen.has(index)) return `\\k<p${index}>`;
    seen.add(index);
    return `(?<p${index}>.+?)`;
  });
  return new RegExp(`^${source}$`, 's');
}

export const inChinese = (text: Text) => (typeof text === 'string' ? text : text[0]);
