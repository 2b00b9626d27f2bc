import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { GuildBattles } from './GuildBattles';
import { UIGuildBattleEnterTips } from './panels/UIGuildBattleEnterTips';

test('from the raids into the battle, through all that its bar offers, to the award', async () => {
  const game = await play({ guildBattle: 'battle' });
  const { gbMapManager: map, guiManager } = game.app;
  await guiManager.pushPanel(UIGuildBattleEnterTips);
  await game.pass(500);
  await game.tap('进入战场');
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
