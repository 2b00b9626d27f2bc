import { EMFunctionType } from '../app/EMFunctionType';
import { StringUtil } from '../app/StringUtil';
import { TimeUtil } from '../app/TimeUtil';
import { UIText } from '../app/UIText';
import type { GameApplication } from '../game/GameApplication';

/** How long an activity goes on, or how long until it begins. Of the island everybody reads it; empty: it isn't known. */
export function describeTimes({ functionManager, rootModel }: GameApplication, type: EMFunctionType) {
  const isIsland = type === EMFunctionType.HolidayIsland;
  const times = functionManager.timesOf(type);
  if (!times || !(isIsland || functionManager.IsOpen(type))) return '';
  const isRunning = functionManager.isRunning(type);
  const left = Math.max(0, rootModel.getCDLeftTime(isRunning ? times.endAt : times.startAt));
  const time = TimeUtil.formatTimeChinese(left);
  if (!isIsland) return time + (isRunning ? UIText.houEnd : UIText.houOpen);
  const { UIMainRotationActivityIslandBtn_time_end, UIMainRotationActivityIslandBtn_time_open } = UIText;
  const text = isRunning ? UIMainRotationActivityIslandBtn_time_end : UIMainRotationActivityIslandBtn_time_open;
  return StringUtil.stringFormat(text, time);
}
