import { expect, it, vi } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { Scope } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { LocalStorageManager } from './LocalStorageManager';
import { SwitchKeys } from './SwitchKeys';
import { SwitchManager } from './SwitchManager';

const checkSwitchs = vi.fn();
const game = { platform: { checkSwitchs } } as unknown as GameApplication;

it('keeps texts on the device', () => {
  const storage = new LocalStorageManager(game);
  expect(storage.readData('Time_Adjust_Flag', 0)).toBe(0);
  storage.saveData('Time_Adjust_Flag', 1234);
  expect(storage.readData('Time_Adjust_Flag', 0)).toBe('1234');
});

it('follows the operator with its switches, and keeps the last ones when nobody answers', async () => {
  const switches = new SwitchManager(game);
  const payment: boolean[] = [];
  new Scope({}).follow(
    () => switches.get(SwitchKeys.Payment),
    (on) => payment.push(on),
  );

  checkSwitchs.mockRejectedValue(new Error('offline'));
  await switches.start();
  expect([SwitchKeys.Payment, SwitchKeys.TimeAdjust, SwitchKeys.Chatfunction].map((key) => switches.get(key))).toEqual([
    true,
    false,
    false,
  ]);

  checkSwitchs.mockImplementation(async (keys: string[]) => keys.map((key) => key !== 'Payment'));
  await switches.reload();
  checkSwitchs.mockRejectedValue(new Error('offline'));
  await switches.reload();
  expect(takeErrors()).toHaveLength(2);
  expect(payment).toEqual([true, false]);
  expect(switches.get(SwitchKeys.TimeAdjust)).toBe(true);
});
