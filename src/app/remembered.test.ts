import { expect, test } from 'vitest';
import { GDPlayer } from '../../src/generated/records';
import { play } from '../../tests/play';
import { remembered } from './remembered';

test('what is remembered holds at once, reaches the server as text, and starts over with the next player', async () => {
  const game = await play();
  const player = game.server.players[0].get(GDPlayer);
  const values = {
    music: remembered('music', true),
    pages: remembered('pages', 0),
    name: remembered('name', ''),
    seen: remembered('seen', { at: 0, ids: [1] }),
    chatRed: remembered('chatRed', 0, { isBare: true }),
  };
  const read = () => Object.values(values).map(({ value }) => value);
  const initial = read();
  const changed = [false, -2, '小麦', { at: 5, ids: [] }, 7];
  Object.values(values).forEach((one, index) => {
    one.value = changed[index] as never;
  });
  expect(read()).toEqual(changed);
  await game.pass(100);
  expect(Object.fromEntries(player.clientSave)).toMatchObject({
    [`${player.id}/music`]: 'false',
    [`${player.id}/pages`]: '-2',
    [`${player.id}/name`]: '小麦',
    [`${player.id}/seen`]: '{"at":5,"ids":[]}',
    chatRed: '7',
  });
  await game.app.rootModel.backToLogin();
  expect(read()).toEqual(initial);
});

test('damaged texts read as what there was before the player chose, older data gets what is new', async () => {
  const game = await play();
  const { clientSave, id } = game.server.players[0].get(GDPlayer);
  game.server.change(() => {
    for (const [key, text] of Object.entries({ pages: 'x', seen: '{"at', ids: 'null', box: '{"level":3}' })) {
      clientSave.set(`${id}/${key}`, text);
    }
  });
  await game.pass(0);
  const read = <T extends object | number>(key: string, initial: T) => remembered(key, initial).value;
  expect([read('pages', 5), read('seen', { at: 1 }), read('ids', [2]), read('box', { level: 1, isOn: true })]).toEqual([
    5,
    { at: 1 },
    [2],
    { level: 3, isOn: true },
  ]);
});

test('what was lost with the connection is sent again, but not over what was set since; a refusal takes it back', async () => {
  const game = await play();
  const { clientSave, id } = game.server.players[0].get(GDPlayer);
  const tab = remembered('tab', '');
  game.server.trouble('UpdateClientSave', { late: 11_000 });
  tab.value = 'old';
  tab.value = 'new';
  await game.pass(12_000, 100);
  expect(clientSave.get(`${id}/tab`)).toBe('new');

  game.server.disconnect();
  tab.value = 'newest';
  await game.until(() => game.app.rootModel.isInGame);
  await game.pass(0);
  expect(clientSave.get(`${id}/tab`)).toBe('newest');

  // The same twice in a row, and neither gets there.
  const { clientSaveManager, tesselManager } = game.app;
  tesselManager.transport!.socket!.send = () => {};
  for (const _ of 'ab') clientSaveManager.saveServerData('page', 3);
  game.server.disconnect();
  await game.pass(1000);
  expect(clientSave.get(`${id}/page`)).toBe('3');

  game.server.trouble('UpdateClientSave', { refused: 'TOO_OFTEN' });
  tab.value = 'refused';
  await game.pass(100);
  game.expectError('TOO_OFTEN');
  expect(tab.value).toBe('newest');
});

test('what he has chosen on another device since holds here too, once the line is back', async () => {
  const game = await play();
  const { clientSave, id } = game.server.players[0].get(GDPlayer);
  const tab = remembered('tab', '');
  tab.value = 'here';
  await game.pass(100);
  game.server.disconnect();
  game.server.change(() => {
    clientSave.set(`${id}/tab`, 'there');
  });
  await game.pass(1000);
  expect(tab.value).toBe('there');
});
