import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { UIText } from '../../../app/UIText';

test.each([
  ['青石', 1],
  // Nothing is found, but what the player was to see first still comes.
  ['没有', 8],
])('a search for %s overtakes the first guilds', async (text, count) => {
  const game = await play({ mainTasks: 99 });
  game.server.trouble('SearchGuild', { late: 1500 });
  await game.app.functionManager.enter(EMFunctionType.Guild);
  await game.pass(100);
  await game.type('input', text);
  await game.tap('btnSearch');
  expect(game.tips.includes(UIText.tips_UIGuildList_searchNull)).toBe(count > 1);
  await game.pass(2000);
  expect(game.app.guiManager.findPanel('UIGuildList')!.UIItemsEx.items).toHaveLength(count);
});

test('who comes back while the first guilds are on their way finds them', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.trouble('SearchGuild', { slow: 3000 });
  for (let visit = 0; visit < 2; visit++) {
    game.app.guiManager.closePanels('UIGuildList');
    await game.app.functionManager.enter(EMFunctionType.Guild);
    await game.pass(500);
  }
  await game.pass(3000);
  expect(game.rows('UIItemsEx').length).toBeGreaterThan(0);
});
