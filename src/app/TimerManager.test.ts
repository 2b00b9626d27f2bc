import { afterEach, beforeEach, describe, expect, it, type Mock, vi } from 'vitest';
import { play } from '../../tests/play';
import { pass } from '../../tests/player';
import { Scope } from '../engine';
import { nodeHost } from '../engine/nodeHost';
import type { GameApplication } from '../game/GameApplication';
import { UIMain } from '../mainscreen/UIMain';
import { fakeHost } from '../platform/fakes';
import { PlatformType } from '../platform/IPlatform';
import { SwitchKeys } from './SwitchKeys';
import { TimerManager } from './TimerManager';

const SECOND = 1000;
const HOUR = 3600 * SECOND;
/** An instant of the server's clock. */
const server = (text: string) => Date.parse(`${text}+08:00`);

let switches: Set<SwitchKeys>;
let guiManager: { openConfirmTimeBan: () => void; closeConfirmTimeBan: () => void };
let connection: { serverTime: number; serverTimeDiff: number; makeHeartbeat: Mock };
let timer: TimerManager;

beforeEach(() => {
  switches = new Set();
  guiManager = { openConfirmTimeBan: vi.fn(), closeConfirmTimeBan: vi.fn() };
  connection = {
    serverTimeDiff: 0,
    makeHeartbeat: vi.fn(),
    get serverTime() {
      return nodeHost.time + this.serverTimeDiff;
    },
  };
  timer = new TimerManager({
    guiManager,
    tesselManager: connection,
    platform: { type: 'WECHAT' },
    switchManager: { get: (key: SwitchKeys) => switches.has(key) },
  } as unknown as GameApplication);
});

/** One frame in which the server's clock moves by this much. */
function step(ms: number) {
  connection.serverTimeDiff += ms;
  timer.update(16);
  return { ...timer.timestamps };
}

it('takes over the first answer of the server, also when the device is ahead', () => {
  timer.update(16);
  const ahead = timer.timestamps.frame;
  expect(step(-HOUR)).toEqual({ frame: ahead - HOUR, slow: ahead - HOUR, second: ahead - HOUR });
});

it('moves each timestamp in its own steps', () => {
  const { frame: start } = step(1);
  expect(step(100)).toEqual({ frame: start + 100, slow: start, second: start });
  expect(step(1)).toEqual({ frame: start + 101, slow: start + 101, second: start });
  expect(step(899)).toMatchObject({ second: start });
  expect(step(1)).toMatchObject({ second: start + 1001 });
});

it('goes back only while the operator allows it', () => {
  const { frame: start } = step(1);
  expect(step(-5 * SECOND)).toEqual({ frame: start + 1, slow: start, second: start });
  expect(step(0).frame).toBe(start + 2);
  switches.add(SwitchKeys.TimeAdjust);
  const back = start - 5 * SECOND;
  expect(step(0)).toEqual({ frame: back, slow: back, second: back });
});

it.each([-HOUR, -11 * SECOND, HOUR])('follows a leap of %i ms, and asks the server', (leap) => {
  const { frame: start } = step(1);
  connection.makeHeartbeat.mockClear();
  expect(step(-9 * SECOND).frame).toBe(start + 1);
  step(9 * SECOND);
  expect(connection.makeHeartbeat).not.toHaveBeenCalled();
  expect(step(leap)).toEqual({ frame: start + leap, slow: start + leap, second: start + leap });
  expect(connection.makeHeartbeat).toHaveBeenCalledOnce();
});

it('a minute begins with 60 seconds whenever one looks, and lasts until it is over', () => {
  step(1);
  const left = (ms: number) => timer.secondsLeft(connection.serverTime + ms);
  for (const ms of [400, 500, 100]) {
    step(ms);
    expect(left(60_100)).toBe(60);
  }
  expect([2000, 1, 0, -1500].map(left)).toEqual([2, 1, 0, -1]);
});

it('tells those who wait for a moment when it comes, and when it lies ahead again', async () => {
  const { frame: start } = step(1);
  const ask = vi.fn(() => timer.hasCome(start + 5 * SECOND));
  const seen: boolean[] = [];
  new Scope({}).watch(ask, (hasCome) => seen.push(hasCome));
  for (let second = 0; second < 9; second++) {
    step(1.1 * SECOND);
    await null;
  }
  expect([ask.mock.calls.length, seen]).toEqual([2, [true]]);
  step(-HOUR);
  await null;
  expect(seen).toEqual([true, false]);
});

it('knows what is over already, also within the second, and tells those who wait', async () => {
  step(1);
  const { frame: now } = step(400);
  expect([now, now + 1].map((time) => timer.hasCome(time))).toEqual([true, false]);
  const told = vi.fn();
  new Scope({}).watch(() => timer.hasCome(now + 100), told);
  step(100);
  await null;
  expect(told).toHaveBeenCalledOnce();
});

it('keeps what was counted today until the day ends', () => {
  const day = server('2027-03-05T12:00');
  step(day - connection.serverTime);
  step(2 * SECOND);
  expect(timer.getTimesByDailyRefresh(day, 3)).toBe(3);
  step(12 * HOUR);
  expect([timer.getTimesByDailyRefresh(day, 3), timer.isToday(day, '0 0 4'), timer.isToday(0)]).toEqual([
    0,
    true,
    false,
  ]);
});

it('who hears that a day has begun finds it to be today', async () => {
  const midnight = server('2027-03-06T00:00');
  step(midnight - 500 - connection.serverTime);
  const days: number[] = [];
  new Scope({}).watch(
    () => timer.isToday(midnight - HOUR),
    () => days.push(timer.todayTimes),
  );
  step(600);
  await null;
  expect(days).toEqual([midnight]);
});

describe('a host that watches the clock', () => {
  const WINDOW = 9000;

  it.each<[string, isCheat: boolean, () => unknown]>([
    ['a phone that stalls', false, () => nodeHost.stall(5 * SECOND)],
    ['a phone that draws slowly', false, () => pass(600 * SECOND, 1500)],
    ['a clock put right by 2 s', false, () => (nodeHost.time += 2 * SECOND)],
    ['a clock put forward by 3.9 s', true, () => (nodeHost.time += 3900)],
    ['a clock put back by 3.9 s', true, () => (nodeHost.time -= 3900)],
  ])('sees a cheat in %s: %s', async (_, isCheat, happen) => {
    const platform = fakeHost(PlatformType.WECHAT);
    platform.switches.DtTimeCheck = true;
    const game = await play({ platform });
    // The first window only begins to measure.
    await pass(WINDOW);
    await happen();
    await pass(2 * WINDOW);
    expect(game.isOpen(UIMain)).toBe(!isCheat);
  });
});

describe.each(['Asia/Shanghai', 'UTC', 'America/New_York'])('on a device in %s', (zone) => {
  const before = process.env.TZ;
  beforeEach(() => {
    process.env.TZ = zone;
    expect(Intl.DateTimeFormat().resolvedOptions().timeZone).toBe(zone);
  });
  afterEach(() => {
    if (before === undefined) delete process.env.TZ;
    else process.env.TZ = before;
  });

  it.each([
    ['2026-07-01T00:00:00', '2026-07-01T23:59:59', '', true],
    ['2026-07-01T23:59:59', '2026-07-02T00:00:00', '', false],
    ['2026-07-02T03:59:59', '2026-07-02T04:00:00', '0 0 4', false],
    ['2026-07-01T04:00:01', '2026-07-02T03:59:59', '0 0 4', true],
    ['2026-07-01T12:00:00', '1970-01-01T08:00:00', '', false],
  ])('%s and %s with the day change "%s" are the same day: %s', (first, second, cron, isSame) => {
    expect(timer.isSameDayByPoint(server(first), server(second), cron)).toBe(isSame);
    if (!cron) expect(timer.isSameDay(server(first), server(second))).toBe(isSame);
  });

  it('reads dates and times of day as the server does', () => {
    const now = server('2026-07-01T05:06:07');
    const date = timer.getServerDate(now);
    expect([date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()]).toEqual([7, 1, 5, 6]);
    expect(timer.todayTime(now)).toBe(server('2026-07-01T00:00:00'));

    step(now - connection.serverTime);
    expect(timer.timeInTimeStamp('0 0 4', '7 6 5', now)).toBe(true);
    expect(timer.timeInTimeStamp('0 0 4', '6 6 5', now)).toBe(false);
    expect(timer.getTimesByDailyRefresh(server('2026-06-30T23:59:59'), 3)).toBe(0);
    expect(timer.getTimesByDailyRefresh(server('2026-07-01T00:00:00'), 3)).toBe(3);
  });
});
