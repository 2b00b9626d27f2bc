import { expect, test } from 'vitest';
import { type Game, play } from '../../../../../tests/play';
import { GuildBattleMapEvent as Event } from '../GuildBattleMapEvent';
import { UIGuildBattleMap } from './UIGuildBattleMap';

/** Into the battle, as the menu's button leads there. */
async function enter(game: Game) {
  const { gbMapManager } = game.app;
  await game.pass(500);
  await gbMapManager.reqEnterBattle();
  await game.pass(3000);
  console.log(game.panels, game.texts('labDesc'), game.app.gbManager.getGuildBattleActivityInfo()?.groundId, [...gbMapManager.battlePanelShowSet]);
  await game.until(() => game.isOpen(UIGuildBattleMap));
  await game.pass(1500);
  return game.panel(UIGuildBattleMap);
}

test('first look', async () => {
  const game = await play({ guildBattle: 'battle' });
  const screen = await enter(game);
  console.log(game.panels, screen.map.itemMap.size, game.texts('labName').slice(0, 10));
  void Event;
  expect(1).toBe(1);
});
