import { type Ref, reactive, ref, toRaw } from '@vue/reactivity';
import { host, Scope } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { ClientUtil } from './ClientUtil';
import { Debuger } from './Debuger';
import { SwitchKeys } from './SwitchKeys';
import { ONE_DAY, SERVER_ZONE, serverDate, startOfServerDay } from './serverDay';

const MINUTE = 60 * 1000;
const WINDOW_FRAMES = 500;
/** How far frames and clock may differ in one window, in ms. */
const MAX_DRIFT = 3000;
/** The clock never goes back for corrections smaller than this, in ms; larger ones it follows. */
const LEAP = 10_000;
/** Seconds by which one answer travels longer than another: a minute isn't to begin with 61. */
const JITTER = 0.25;

interface TimeOfDay {
  hour: number;
  min: number;
  second: number;
}

/**
 * The server's clock, and its calendar.
 * Days are those of UTC+8 on every device; a day-change point is a cron text such as "0 0 4" for four o'clock.
 */
export class TimerManager {
  /** Server time in epoch ms. Watch the slowest that will do: every frame, ten times a second, or once. */
  readonly timestamps = reactive({ frame: 0, slow: 0, second: 0 });
  /** Factor on frame times in the drift check. */
  multiDt = 1;
  /** Device clock at the start of the drift window; -1: the next window only starts the measure. */
  dateNowRecord = -1;
  /** Sum of frame times in the drift window, in ms. */
  dtRecord = 0;
  frameRecord = 0;
  /** How far the device's zone lies east of UTC, and the server's, in ms. */
  readonly _localTimeOffset = -new Date(host.now()).getTimezoneOffset() * MINUTE;
  readonly _serverTimeOffset = SERVER_ZONE;
  private knowsServerTime = false;

  /** Times that somebody waits for, and how often the clock was set back. */
  private readonly moments = new Map<number, Ref<boolean>>();
  private nextMoment = Number.POSITIVE_INFINITY;
  private readonly setBack = ref(0);

  constructor(private readonly game: GameApplication) {
    new Scope(this).watch(
      () => this.timestamps.second,
      (now, before) => {
        if (now < before) this.setBack.value += 1;
      },
    );
  }

  /** Whether this time has come. Who watches runs again when it comes, not every second as with `timestamps`. */
  hasCome(time: number) {
    void this.setBack.value;
    if (time <= toRaw(this.timestamps).frame) return true;
    let moment = this.moments.get(time);
    if (!moment) {
      this.moments.set(time, (moment = ref(false)));
      this.nextMoment = Math.min(this.nextMoment, time);
    }
    return moment.value;
  }

  private tellMoments(now: number) {
    if (now < this.nextMoment) return;
    const come = [...this.moments].filter(([time]) => time <= now);
    for (const [time] of come) this.moments.delete(time);
    this.nextMoment = Math.min(...this.moments.keys());
    for (const [, moment] of come) moment.value = true;
  }

  get TimeOffset2Server() {
    return this._localTimeOffset - this._serverTimeOffset;
  }

  get oneDayLong() {
    return ONE_DAY;
  }

  /** The start of the server's day now. */
  get todayTimes() {
    return this.todayTime(this.latest);
  }

  /** What the second's watchers see is up to a second old: of yesterday, when they hear that a day has begun. */
  private get latest() {
    return Math.max(this.timestamps.second, toRaw(this.timestamps).frame);
  }

  /** Once per frame, with the milliseconds since the last one. */
  update(dt: number) {
    this.checkDrift(dt);

    const { timestamps } = this;
    const { tesselManager, switchManager } = this.game;
    let now = tesselManager.serverTime;
    if (!this.knowsServerTime && tesselManager.serverTimeDiff !== 0) {
      // Until now the clock was the device's, which may be ahead.
      this.knowsServerTime = true;
      timestamps.frame = timestamps.second = timestamps.slow = now;
      this.tellMoments(now);
      return;
    }
    if (Math.abs(now - timestamps.frame - dt) >= LEAP) {
      // Somebody has set the device's clock, or the phone has slept: the server knows which.
      tesselManager.makeHeartbeat();
    } else if (now < timestamps.frame && !switchManager.get(SwitchKeys.TimeAdjust)) now = timestamps.frame + 1;
    timestamps.frame = now;
    if (Math.abs(now - timestamps.second) > 1000) timestamps.second = now;
    if (Math.abs(now - timestamps.slow) > 100) timestamps.slow = now;
    this.tellMoments(now);
  }

  /** Whole seconds until an instant; 0 or less only once it is over. Who watches runs again every second. */
  secondsLeft(end: number) {
    const left = (end - this.latest) / 1000;
    return left > 0 ? Math.max(1, Math.ceil(left - JITTER)) : Math.ceil(left);
  }

  /** The game was away; the time that passed meanwhile says nothing about its clock. */
  resetDateNowRecord() {
    this.dateNowRecord = -1;
  }

  /** The start of the server's day of `time`. */
  todayTime(time: number) {
    return startOfServerDay(time);
  }

  /** False when either time is 0, which stands for no time at all. */
  isSameDay(time1: number, time2: number) {
    return time1 !== 0 && time2 !== 0 && this.todayTime(time1) === this.todayTime(time2);
  }

  /** A date whose local fields read as the server's wall clock. */
  getServerDate(time = host.now()) {
    return serverDate(time);
  }

  /** A daily counter that was last changed at `lastAt`: `times`, or 0 when that was another day. */
  getTimesByDailyRefresh(lastAt: number, times: number) {
    return this.isToday(lastAt) ? times : 0;
  }

  /** Whether `time` belongs to the running day. Who watches runs again when the day ends. False for 0. */
  isToday(time: number, cron = '0 0 0') {
    const point = ClientUtil.cronChangeDate(cron);
    return time !== 0 && !this.hasCome(this.todayTimeByPoint(time, point) + ONE_DAY + toMilliseconds(point));
  }

  isSameDayByPoint(time1: number, time2: number, cron: string) {
    if (time1 === 0 || time2 === 0) return false;
    const point = ClientUtil.cronChangeDate(cron);
    return this.todayTimeByPoint(time1, point) === this.todayTimeByPoint(time2, point);
  }

  /** The midnight of the day that `time` counts to when days change at `point`. */
  todayTimeByPoint(time: number, point: TimeOfDay) {
    const today = this.todayTime(time);
    return time < today + toMilliseconds(point) ? today - ONE_DAY : today;
  }

  /** Whether `nowTime` lies between two times of today, both included. */
  timeInTimeStamp(time1: string, time2: string, nowTime: number) {
    const today = this.todayTime(this.game.tesselManager.serverTime);
    const from = today + toMilliseconds(ClientUtil.cronChangeDate(time1));
    const to = today + toMilliseconds(ClientUtil.cronChangeDate(time2));
    return from <= nowTime && nowTime <= to;
  }

  /** The server names its zone at login; the calendar stays that of UTC+8. */
  setServerTimeOffset(_offset: number) {}

  /** Frames that run faster or slower than the clock are the mark of a cheat. */
  private checkDrift(dt: number) {
    if (this.game.platform.type !== 'WECHAT' || !this.game.switchManager.get(SwitchKeys.DtTimeCheck)) return;
    this.dtRecord += dt * this.multiDt;
    this.frameRecord += 1;
    if (this.frameRecord <= WINDOW_FRAMES) return;

    const now = host.now();
    if (this.dateNowRecord !== -1) {
      const elapsed = Math.abs(now - this.dateNowRecord);
      if (Math.abs(this.dtRecord - elapsed) > MAX_DRIFT) {
        Debuger.LogContent('test_log:  open time error');
        this.game.guiManager.openConfirmTimeBan();
      } else {
        Debuger.LogContent('test_log:  close time error');
        this.game.guiManager.closeConfirmTimeBan();
      }
    }
    this.frameRecord = 0;
    this.dtRecord = 0;
    this.dateNowRecord = now;
  }
}

function toMilliseconds({ hour, min, second }: TimeOfDay) {
  return ((hour * 60 + min) * 60 + second) * 1000;
}
