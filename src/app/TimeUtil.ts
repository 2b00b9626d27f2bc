import { host } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { unitsStandApart } from './amounts';
import { ONE_DAY, serverDate, startOfServerDay } from './serverDay';
import { splitDuration } from './splitDuration';
import { UIText } from './UIText';

type Unit = 'second' | 'minute' | 'hour' | 'day';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Texts of durations and dates. Durations are in seconds unless said otherwise, instants in epoch ms. */
export class TimeUtil {
  static readonly keys: readonly Unit[] = ['second', 'minute', 'hour', 'day'];
  /** How many of each unit make one of the next. */
  static readonly timeUnitBase: readonly number[] = [60, 60, 24];

  // ---- Countdowns

  /** 01:02:05; with `showDay` the days stand in front: 1天01:01:01. */
  static formatTime(num: number, showDay = false) {
    if (unitsStandApart()) return shortClock(num);
    const { days, hours, hoursOfDay, minutes, seconds } = splitDuration(num);
    const first = showDay ? `${Math.max(days, 0)}${UIText.dayBeforeClock}${twoDigits(hoursOfDay)}` : twoDigits(hours);
    return `${first}:${twoDigits(minutes)}:${twoDigits(seconds)}`;
  }

  /** 62:05 */
  static formatTimeFenAndMiao(num: number) {
    if (unitsStandApart()) return shortClock(num);
    const { hours, minutes, seconds } = splitDuration(num);
    return `${twoDigits(60 * hours + minutes)}:${twoDigits(seconds)}`;
  }

  /** Days and hours, or hours and minutes. The smaller unit is never 0 while time is left of it. */
  static formatTimeChinese(num: number) {
    if (unitsStandApart()) return twoUnits(num);
    const { days, hours, hoursOfDay, minutes, seconds } = splitDuration(num);
    if (days >= 1) return `${days}${UIText.day}${hoursOfDay || 1}${UIText.hour}`;
    return `${hours}${UIText.hour}${shownMinutes(minutes, seconds)}${UIText.minute}`;
  }

  static formatTimeChineseWithDay(num: number) {
    if (unitsStandApart()) return twoUnits(num);
    const { days, hoursOfDay, minutes, seconds } = splitDuration(num);
    return `${days}${UIText.day}${hoursOfDay}${UIText.hour}${shownMinutes(minutes, seconds)}${UIText.minute}`;
  }

  /** 5秒, or 5 s. */
  static inSeconds(num: number) {
    return withUnit(num, UIText.second);
  }

  /** The parts of a duration in ms that aren't 0. Without `showDay` the hours hold the days too. */
  static getTimeData(millisecond: number, showDay: boolean) {
    const data: Partial<Record<Unit, number>> = {};
    let rest = Math.floor(millisecond / 1000);
    TimeUtil.timeUnitBase.forEach((base, index) => {
      const part = rest % base;
      rest = (rest - part) / base;
      if (part > 0) data[TimeUtil.keys[index]] = part;
    });
    if (rest > 0) data.day = rest;
    if (!showDay) {
      data.hour = (data.hour ?? 0) + 24 * (data.day ?? 0);
      data.day = 0;
    }
    return data;
  }

  /** Fills the runs of d, h, m and s of a pattern with the parts of a duration in ms, padded to the run's length. */
  static formatTimeWithStr(time: number, format = 'dd天hh时mm分ss秒', showDay = true) {
    const { day = 0, hour = 0, minute = 0, second = 0 } = TimeUtil.getTimeData(time, showDay);
    return fillRuns(format, { d: day, h: hour, m: minute, s: second });
  }

  /** The same with the whole duration, in seconds, in each unit. */
  static formatTimeWithStrConvert(time: number, format = 'dd天hh时mm分钟ss秒') {
    return fillRuns(format, {
      d: Math.floor(time / 86400),
      h: Math.floor(time / 3600),
      m: Math.floor(time / 60),
      s: time,
    });
  }

  /** How long ago something happened; `interval` in ms. */
  static getPassTimeDesc(game: GameApplication, interval: number) {
    const { languageManager } = game;
    const seconds = interval / 1000;
    if (seconds <= 60) return languageManager.getText('not_long_ago');
    if (seconds < 3600) return Math.floor(seconds / 60) + languageManager.getText('minutes_ago');
    if (seconds <= 86400) return Math.floor(seconds / 3600) + languageManager.getText('hours_ago');
    if (seconds <= 30 * 86400) return Math.floor(seconds / 86400) + languageManager.getText('day_ago');
    return languageManager.getText('long_ago');
  }

  // ---- Dates

  /** A date whose local fields read as the server's wall clock. */
  static getServerDate(time = host.now()) {
    return serverDate(time);
  }

  /** Server days from the day of `nowtime` to that of `timer`; 0 when `timer` is 0. */
  static getDayCha(timer: number, nowtime: number) {
    return timer === 0 ? 0 : (startOfServerDay(timer) - startOfServerDay(nowtime)) / ONE_DAY;
  }

  /** The parts of a date of the device's zone with what follows them, so that joined they read 2026-01-05 12:00:00. */
  static getDataTimeFormat(timer: number) {
    const { year, mouth, day, hour, minute, s } = TimeUtil.getDataTimeFormat2(timer);
    return { year: `${year}-`, mouth: `${mouth}-`, day: `${day} `, hour: `${hour}:`, minute: `${minute}:`, s };
  }

  static getDataTimeFormat2(timer: number) {
    const { year, mouth, day, hour, minute, s } = TimeUtil.getDataTimeFormatNumber(timer);
    return {
      year,
      mouth: twoDigits(mouth),
      day: twoDigits(day),
      hour: twoDigits(hour),
      minute: twoDigits(minute),
      s: twoDigits(s),
    };
  }

  static getDataTimeFormatNumber(timer: number) {
    const date = new Date(timer);
    return {
      year: date.getFullYear(),
      mouth: date.getMonth() + 1,
      day: date.getDate(),
      hour: date.getHours(),
      minute: date.getMinutes(),
      s: date.getSeconds(),
    };
  }
}

/** A number with its unit: 5天, or 5 d. */
export const withUnit = (value: number, unit: string) => value + UIText.unitGap + unit;

/** 6 d 9 h, and on the last day 9:08:56 or 08:56: for languages that set units apart from their numbers. */
function shortClock(num: number) {
  const { days, hours, minutes, seconds } = splitDuration(Math.max(0, num));
  if (days > 0) return twoUnits(num);
  const clock = `${twoDigits(minutes)}:${twoDigits(seconds)}`;
  return hours > 0 ? `${hours}:${clock}` : clock;
}

/** 6 d 9 h, 9 h 21 min or 21 min, for the same languages. */
function twoUnits(num: number) {
  const { days, hoursOfDay, minutes, seconds } = splitDuration(Math.max(0, num));
  const parts: [number, string][] =
    days > 0
      ? [
          [days, UIText.day],
          [hoursOfDay, UIText.hour],
        ]
      : [
          [hoursOfDay, UIText.hour],
          [hoursOfDay > 0 ? minutes : shownMinutes(minutes, seconds), UIText.minute],
        ];
  const shown = parts.filter(([value]) => value > 0);
  return (shown.length ? shown : parts.slice(-1)).map(([value, unit]) => withUnit(value, unit)).join(UIText.unitGap);
}

/** The last minute counts as one until it is over. */
function shownMinutes(minutes: number, seconds: number) {
  return minutes === 0 && seconds > 0 ? 1 : minutes;
}

function fillRuns(format: string, values: Record<string, number>) {
  return format.replace(/([dhms])\1*/g, (run, letter) => String(values[letter]).padStart(run.length, '0'));
}
