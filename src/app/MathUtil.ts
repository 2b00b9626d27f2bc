import { splitDuration } from './splitDuration';

const DIGITS = '零一二三四五六七八九';
const PLACES = ['', '十', '百', '千'];
/** After each group of four digits, counted from the right. */
const GROUPS = ['', '万', '亿'];

/** Number helpers. */
export class MathUtil {
  static getMathFloor(x: number) {
    return Math.floor(x);
  }

  static getMathCeil(x: number) {
    return Math.ceil(x);
  }

  static getMathRound(x: number) {
    return Math.round(x);
  }

  static getMathAbs(x: number) {
    return Math.abs(x);
  }

  /** A random whole number from `min` to `max`, both included. */
  static getRandom(min: number, max: number) {
    return min + Math.floor(Math.random() * (max - min + 1));
  }

  /** Rounds up to `n` decimals. */
  static Roundup(x: number, n: number) {
    return shifted(x, n, Math.ceil);
  }

  /** Rounds down to `n` decimals. */
  static Rounddown(x: number, n: number) {
    return shifted(x, n, Math.floor);
  }

  static mod(a: number, b: number) {
    return a % b;
  }

  /** Cuts to the two decimals that players see. */
  static getDecimalPlaces(x: number) {
    return shifted(MathUtil.withoutNoise(x), 2, Math.trunc);
  }

  /** Values arrive as 32-bit floats: 0.29 as 0.28999999165534973. This gives the number that was meant. */
  static withoutNoise(x: number) {
    return Number.isInteger(x) ? x : Number(x.toPrecision(7));
  }

  /** A whole number from 1 up in Chinese numerals: 12 is 十二, 305 is 三百零五. */
  static numTransCh(text: string | number) {
    const digits = [...String(text)].map(Number);
    let result = '';
    let gap = false;
    let groupStart = 0;
    digits.forEach((digit, index) => {
      const place = digits.length - 1 - index;
      if (digit === 0) gap = true;
      else {
        if (gap && result) result += '零';
        result += DIGITS[digit] + PLACES[place % 4];
        gap = false;
      }
      if (place % 4 > 0) return;
      if (result.length > groupStart) {
        result += GROUPS[place / 4];
        gap = false;
      }
      groupStart = result.length;
    });
    return result.startsWith('一十') ? result.slice(1) : result;
  }

  /** The digits of a countdown, for labels that show one digit each. */
  static timerToNumberArray(seconds: number) {
    const digit = (value: number, place: number) => Math.floor(value / place) % 10;
    const { hours, minutes, seconds: rest } = splitDuration(seconds);
    return {
      h0: digit(hours, 100),
      h1: digit(hours, 10),
      h2: digit(hours, 1),
      fen1: digit(minutes, 10),
      fen2: digit(minutes, 1),
      miao1: digit(rest, 10),
      miao2: digit(rest, 1),
    };
  }
}

/** Rounds with the decimal point moved by `n` places, free of what binary fractions add: 1.1 × 100 is 110. */
function shifted(x: number, n: number, round: (x: number) => number) {
  const factor = 10 ** n;
  return round(Number((x * factor).toPrecision(15))) / factor;
}
