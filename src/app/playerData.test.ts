import { beforeEach, expect, it, vi } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { Scope } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { ClientSaveManager } from './ClientSaveManager';
import { LocalStorageManager } from './LocalStorageManager';
import { SwitchKeys } from './SwitchKeys';
import { SwitchManager } from './SwitchManager';

let clientSave: Map<string, string>;
const requestUpdateClientSave = vi.fn();
const checkSwitchs = vi.fn();
let storage: LocalStorageManager;
let game: GameApplication;

beforeEach(() => {
  vi.clearAllMocks();
  clientSave = new Map();
  requestUpdateClientSave.mockImplementation(async (entries: Map<string, string>) => {
    for (const [key, value] of entries) clientSave.set(key, value);
  });
  game = {
    platform: { checkSwitchs },
    rootModel: { player: { id: 'p1', clientSave, requestUpdateClientSave } },
  } as unknown as GameApplication;
  Object.assign(game, { clientSaveManager: new ClientSaveManager(game) });
  storage = new LocalStorageManager(game);
});

it.each<[stored: string | number | boolean, empty: any]>([
  [true, false],
  [false, true],
  [-2, 0],
  ['{"a":1}', ''],
])('keeps %j with the player, as what it was', async (value, empty) => {
  expect(storage.readServerData('key', empty)).toBe(empty);
  await new Promise<void>((done) => storage.saveServerData('key', value, done));
  expect([...clientSave]).toEqual([['p1/key', String(value)]]);
  expect(storage.readServerData('key', empty)).toBe(value);
});

it('takes only "true" for true, and a broken number for none', () => {
  clientSave.set('p1/key', '1');
  expect(storage.readServerData('key', true)).toBe(false);
  clientSave.set('p1/key', 'x');
  expect(storage.readServerData('key', 5)).toBe(5);
});

it('saves many values with one request and keeps silent about a refused one', async () => {
  const onSaved = vi.fn();
  game.clientSaveManager.savaServerDataMap(
    new Map<string, string | number | boolean>([
      ['a', 1],
      ['b', false],
    ]),
    onSaved,
  );
  await vi.waitFor(() => expect(onSaved).toHaveBeenCalledOnce());
  expect([...requestUpdateClientSave.mock.calls[0][0]]).toEqual([
    ['p1/a', '1'],
    ['p1/b', 'false'],
  ]);

  const refusal = new Error('SERVER_ERROR');
  requestUpdateClientSave.mockRejectedValue(refusal);
  storage.saveServerData('a', 2, onSaved);
  await vi.waitFor(() => expect(takeErrors()).toEqual([refusal]));
  expect(onSaved).toHaveBeenCalledOnce();
  expect(storage.readServerData('a', 0)).toBe(1);
});

it('keeps texts on the device', () => {
  expect(storage.readData('Time_Adjust_Flag', 0)).toBe(0);
  storage.saveData('Time_Adjust_Flag', 1234);
  expect(storage.readData('Time_Adjust_Flag', 0)).toBe('1234');
});

it('follows the operator with its switches, and keeps the last ones when nobody answers', async () => {
  const switches = new SwitchManager(game);
  const payment: boolean[] = [];
  new Scope({}).watch(
    () => switches.get(SwitchKeys.Payment),
    (on) => payment.push(on),
    { immediate: true },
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
