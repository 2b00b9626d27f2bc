import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { nodeHost } from '../engine/nodeHost';
import type { GameApplication } from '../game/GameApplication';
import { SwitchKeys } from './SwitchKeys';
import { TimerManager } from './TimerManager';

const SECOND = 1000;
const HOUR = 3600 * SECOND;
/** An instant of the server's clock. */
const server = (text: string) => Date.parse(`${text}+08:00`);

let switches: Set<SwitchKeys>;
let guiManager: { openConfirmTimeBan: () => void; closeConfirmTimeBan: () => void };
let connection: { serverTime: number; serverTimeDiff: number };
let timer: TimerManager;

beforeEach(() => {
  switches = new Set();
  guiManager = { openConfirmTimeBan: vi.fn(), closeConfirmTimeBan: vi.fn() };
  connection = {
    serverTimeDiff: 0,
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

it.each([
  [2 * SECOND, false],
  [4 * SECOND, true],
])('a device clock moved by %i ms in a window is a cheat: %s', (moved, isCheat) => {
  switches.add(SwitchKeys.DtTimeCheck);
  const start = nodeHost.time;
  const runWindow = () => {
    for (let frame = 0; frame <= 500; frame++) {
      nodeHost.time += 20;
      timer.update(20);
    }
  };
  nodeHost.time += HOUR;
  runWindow();
  expect(guiManager.closeConfirmTimeBan).not.toHaveBeenCalled();
  nodeHost.time += moved;
  runWindow();
  expect(guiManager.openConfirmTimeBan).toHaveBeenCalledTimes(isCheat ? 1 : 0);
  nodeHost.time = start;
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
