import { StringUtil } from './StringUtil';
import { UIText } from './UIText';

/**
 * English sets units apart from their numbers, and writes each kind of amount in one way. Chinese keeps the ways that are
 * agreed for each place.
 */
export const unitsStandApart = () => Boolean(UIText.unitGap);

/** Lv.5. In Chinese some places have a `sign` of their own before it. */
export function levelText(level: number | string, sign = 'Lv.') {
  return unitsStandApart() ? `Lv. ${level}` : sign + level;
}

/** The number by which players and support find somebody. Some places have a `sign` before it in Chinese. */
export function playerNumberText(uid: number, sign = '') {
  return unitsStandApart() ? `ID ${uid}` : sign + uid;
}

/** x20: how many of something. */
export function countText(count: number) {
  return StringUtil.stringFormat(UIText.countShort, numberText(count));
}

/** A length in centimetres, rounded already. In Chinese some places have a `sign` of their own behind it. */
export function lengthText(length: number | string, sign = UIText.limi) {
  return unitsStandApart() ? Number(length) + UIText.limi : length + sign;
}

/** A number in full. From 10,000 up its thousands are set apart, in languages that do so. */
export function numberText(value: number) {
  if (!UIText.thousands || !(Math.abs(value) >= 10_000)) return String(value);
  const [whole, ...decimals] = String(value).split('.');
  return [whole.replace(/\B(?=(\d{3})+$)/g, UIText.thousands), ...decimals].join('.');
}
