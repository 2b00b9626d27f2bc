import { ref } from '@vue/reactivity';
import { expect, test, vi } from 'vitest';
import { play } from '../../tests/play';
import { nodeHost } from '../engine/nodeHost';
import { UIConfirm } from '../ui/dialogs/UIConfirm';
import { ofPlayer } from './PlayerScope';

test('what a player has begun survives a lost connection and ends when he leaves', async () => {
  const game = await play();
  const { playerScope, rootModel } = game.app;
  const catches = ofPlayer(() => 0);
  const ended = vi.fn();
  playerScope.onEnd(ended);
  playerScope.every(1, () => catches.value++);
  await game.pass(3100);
  expect(catches.value).toBe(3);

  game.server.maintenance = true;
  game.server.disconnect();
  await game.until(() => game.isOpen(UIConfirm));
  await game.pass(5000);
  expect(catches.value).toBe(3);
  game.server.maintenance = false;
  await game.tap('确定');
  await game.until(() => rootModel.isInGame);
  await game.pass(1000);
  expect(catches.value).toBe(4);

  await rootModel.backToLogin();
  expect([ended.mock.calls.length, catches.value]).toEqual([1, 0]);
  await game.login();
  await game.pass(3000);
  expect(catches.value).toBe(0);
});

test('state keeps its value when something changes that it began with', () => {
  const level = ref(3);
  const chosen = ofPlayer(() => level.value);
  expect(chosen.value).toBe(3);
  chosen.value = 2;
  level.value = 4;
  expect(chosen.value).toBe(2);
});

test('regular work waits for itself and can be ended early', async () => {
  const game = await play();
  const work = vi.fn(() => new Promise((resolve) => nodeHost.setTimeout(() => resolve(null), 5000)));
  const stop = game.app.playerScope.every(1, work);
  await game.pass(5900);
  expect(work).toHaveBeenCalledTimes(1);
  await game.pass(1500);
  expect(work).toHaveBeenCalledTimes(2);
  stop();
  await game.pass(10_000);
  expect(work).toHaveBeenCalledTimes(2);
});
