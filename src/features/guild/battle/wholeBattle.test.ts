import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import { EMGuildBattleShowBtnType as Button } from './EMGuildBattleShowBtnType';
import { GuildBattles } from './GuildBattles';
import { UIGuildBattleEnterTips } from './panels/UIGuildBattleEnterTips';

test('from the raids into the battle, through all that its bar offers, to the award', async () => {
  const game = await play({ guildBattle: 'battle' });
  const { gbMapManager: map, guiManager } = game.app;
  await game.open(UIGuildBattleEnterTips);
  await game.pass(500);
  await game.tap('进入活动');
  await game.tap('btnSure');
  await game.until(() => game.panels.includes('UIGuildBattleMap'));
  await game.pass(8000, 100);
  expect(game.panels.at(-1)).toBe('UIGuildBattleMap');
  expect(map.energy).toBeGreaterThan(0);

  for (const [button, panel] of [
    ['战报', 'UIGuildBattleNews'],
    ['查找', 'UIGuildBattleMapFind'],
    ['成员', 'UIGuildBattleInfoMemberAddJournal'],
    ['查看', 'UIGuildBattleArchitectureUpgrade'],
  ]) {
    await game.tap(button);
    await game.pass(600);
    expect(game.panels.at(-1)).toBe(panel);
    guiManager.closePanel(guiManager.getPanels().at(-1)!);
    await game.pass(400);
  }
  const [field] = game.server.get(GuildBattles).fields.values();
  game.server.change(() => field.finish());
  await game.pass(3000, 100);
  expect(game.panels).toEqual(['UIMain', 'UIGuildBattleAward']);
});

/** The connection breaks, and comes back when this moment has passed. */
async function miss(game: Game, time: number) {
  game.server.disconnect();
  game.server.change(() => game.server.clock.advance(time + 1000 - game.server.clock.now()));
  await game.pass(20_000, 100);
}

test('whose connection breaks as the battle ends gets his award; the next one has nothing of the old', async () => {
  const game = await play({ guildBattle: 'battle' });
  const { gbManager, gbMapManager: map, guildManager, guiManager, redPointManager } = game.app;
  const { activity } = game.server.get(GuildBattles);
  await map.reqEnterBattle();
  await game.until(() => game.panels.includes('UIGuildBattleMap'));
  await game.pass(8000, 100);
  map.findData = map.getStrongpointList()[0];

  game.server.trouble('GuildBattleGroundInfo', { refused: 'SERVER_BUSY' });
  await miss(game, activity.battleEndAt);
  expect(game.panels).toEqual(['UIMain', 'UIGuildBattleAward']);
  guiManager.closePanel(guiManager.getPanels().at(-1)!);

  // His guild sits one out.
  await game.pass(activity.rewardEndAt + 4 * 60_000 + 20_000 - game.server.clock.now(), 1000);
  expect([Button[gbManager.showBtnType()], redPointManager.GuildBattleIng]).toEqual(['BtnNoSignUp', false]);
  await game.pass(activity.rewardEndAt + 5000 - game.server.clock.now(), 1000);
  await guildManager.getInfo()!.requestGuildBattleSignUp(gbManager.getActiveOpenAt());
  await game.pass(4 * 60_000 + 15_000, 1000);
  expect([Button[gbManager.showBtnType()], redPointManager.GuildBattleIng]).toEqual(['BtnEnter', true]);
  expect([map.hasEnterBattle, map.findData]).toEqual([false, null]);
  game.expectError('SERVER_BUSY');
});
