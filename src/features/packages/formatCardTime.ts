import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';

const DAY = 86_400;

/** The seconds that a card still runs: days, today's among them, and the clock on the last one. */
export function formatCardTime(seconds: number): string {
  if (seconds < DAY) return TimeUtil.formatTime(seconds);
  return StringUtil.stringFormat(UIText.UIPackageCard_days, Math.ceil(seconds / DAY));
}
