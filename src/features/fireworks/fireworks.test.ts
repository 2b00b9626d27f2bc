import { test } from 'vitest';
import { play } from '../../../tests/play';
import { FireworksTimeState } from './FireworksTimeState';

test('the festival goes from its full swing over its end to nothing, whatever the line does', async () => {
  const game = await play({ mainTasks: 30, fireworks: [60, 60] });
  const { actFireworksManager: manager } = game.app;
  await game.until(() => manager.timeState === FireworksTimeState.normal);
  game.server.disconnect();
  await game.pass(59_000, 100);
  await game.until(() => manager.timeState === FireworksTimeState.dropEnd);
  await game.pass(59_000, 100);
  await game.until(() => !manager.activeIsOpen());
});
