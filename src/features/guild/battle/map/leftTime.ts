import { TimeUtil } from '../../../../app/TimeUtil';

const HOUR = 3_600_000;

/** 05:00, or 1:05:00 from an hour on. Takes ms. */
export function leftTime(ms: number) {
  const left = Math.max(0, ms);
  return TimeUtil.formatTimeWithStr(left, left >= HOUR ? 'h:mm:ss' : 'mm:ss', false);
}
