import { host } from '../engine';
import { decodeUtf8, encodeUtf8 } from '../engine/utf8';
import { UIText } from './UIText';

let globalindex = 0;
let globaltime = 0;

/** Text helpers. Lengths and cut positions count UTF-16 units. */
export class StringUtil {
  /** Fills "{0}", "{1}", … with the arguments; a placeholder without an argument stays. */
  static stringFormat(str: string, ...args: unknown[]) {
    return StringUtil.stringFormatWithArray(str, args);
  }

  static stringFormatWithArray(str: string, args: readonly unknown[]) {
    return str.replace(/\{(0|[1-9]\d*)\}/g, (placeholder, index) =>
      index in args ? String(args[index]) : placeholder,
    );
  }

  /** A text that no other call of this run returns. */
  static getGlobalID() {
    const now = host.now();
    globalindex = now === globaltime ? globalindex + 1 : 0;
    globaltime = now;
    return `${now}_${globalindex}`;
  }

  /**
   * Names in lists: the first `value` units, without half an emoji at their end, and ".." when there are more.
   * Agreed with the operator: also when only one is cut off.
   */
  static subName(str: string, value = 6) {
    return str.length > value ? `${str.slice(0, value).replace(/[\uD800-\uDBFF]$/, '')}..` : str;
  }

  /** Ends a line after every `strNum` units. */
  static strNewLine(str: string, strNum: number) {
    if (strNum < 1) return str;
    let lines = '';
    for (let i = 0; i < str.length; i += strNum) lines += `${str.slice(i, i + strNum)}\n`;
    return lines;
  }

  static subString(nickname: string, len: number, str = '...') {
    return StringUtil.getStringObjectByBytes(nickname, len, str);
  }

  /** Cuts to a display width; what is cut off is replaced by `str`, which doesn't count. */
  static getStringObjectByBytes(nickname: string, len: number, str = '...') {
    let width = 0;
    let kept = '';
    for (const character of nickname) {
      width += StringUtil.countStringByte(character);
      if (width > len) return kept + str;
      kept += character;
    }
    return kept;
  }

  /** Display width: 1 for each ASCII character, 2 for every other unit. */
  static countStringByte(nickname: string | null | undefined) {
    if (typeof nickname !== 'string') return 0;
    let width = 0;
    for (let i = 0; i < nickname.length; i++) width += nickname.charCodeAt(i) < 128 ? 1 : 2;
    return width;
  }

  /** Whether a value is written as a plain decimal number, without exponent. */
  static isNumber(val: unknown) {
    return /^[+-]?(\d+(\.\d+)?|\.\d+)?$/.test(String(val));
  }

  /** Cuts to `n` decimals without rounding. What is no plain number comes back as it is. */
  static numberFixed<T extends string | number>(val: T, n = 2): number | T {
    if (!StringUtil.isNumber(val)) return val;
    const [whole, decimals] = String(val).split('.');
    return Number(decimals ? `${whole}.${decimals.slice(0, n)}` : whole);
  }

  /** 1 when the first dotted version is the newer one, -1 when it is the older one, 0 when they are the same. */
  static compareVersion(version1: string, version2: string) {
    const parts1 = version1.split('.');
    const parts2 = version2.split('.');
    for (let i = 0; i < Math.max(parts1.length, parts2.length); i++) {
      const part1 = Number.parseInt(parts1[i] ?? '0', 10);
      const part2 = Number.parseInt(parts2[i] ?? '0', 10);
      if (part1 > part2) return 1;
      if (part1 < part2) return -1;
    }
    return 0;
  }

  /** UTF-8 bytes of a text. */
  static encoder(text: string) {
    return encodeUtf8(text);
  }

  /** The text of UTF-8 bytes. */
  static decoder(bytes: Uint8Array) {
    return decodeUtf8(bytes);
  }

  /** Joins items; empty ones at the front leave no separator. */
  static getStringByList(list: readonly (string | number)[], char = '') {
    return list.reduce<string>((result, item) => (result === '' ? String(item) : result + char + item), '');
  }

  static getListByString(str: string, char = '') {
    return str.split(char);
  }

  static getListNumberByString(str: string, char = '') {
    return str.split(char).map(Number);
  }

  /**
   * A date of the device's zone. Runs of y, M, d, h, m, s, q (quarter) and S (milliseconds) are filled in,
   * padded to the run's length; 年, 月 and 日 appear in the player's language.
   */
  static formatDate(time: number, format = 'yy年MM月dd日hh:mm:ss') {
    const date = new Date(time);
    const fields: Record<string, number> = {
      M: date.getMonth() + 1,
      d: date.getDate(),
      h: date.getHours(),
      m: date.getMinutes(),
      s: date.getSeconds(),
      q: Math.floor(date.getMonth() / 3) + 1,
      S: date.getMilliseconds(),
    };
    return format
      .replace(/([yMdhmsqS])\1*/g, (run, letter) =>
        letter === 'y'
          ? String(date.getFullYear()).slice(-run.length)
          : String(fields[letter]).padStart(run.length, '0'),
      )
      .replace(/年+/g, () => UIText.timeyear)
      .replace(/月+/g, () => UIText.timemonth)
      .replace(/日+/g, () => UIText.timeday);
  }

  static rep(str: string, cnt: number) {
    return str.repeat(Math.max(cnt, 1));
  }

  /** `len` whole numbers from `beginValue` up. */
  static createArr(len: number, beginValue = 0) {
    return Array.from({ length: len }, (_, index) => beginValue + index);
  }

  /** Configured texts write a line break as backslash and n. */
  static translationDesc(desc: string) {
    return desc.replaceAll('\\n', '\n');
  }
}
