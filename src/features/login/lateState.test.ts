import { expect, test, vi } from 'vitest';
import { comeBackLate } from '../../../tests/late';
import { play } from '../../../tests/play';
import { GDFishBaseData, GDPlayer, GDPlayerBaseInfo } from '../../generated/records';
import { UIFishEntrustment } from '../fishing/UIFishEntrustment';
import { UIFishMain } from '../fishing/UIFishMain';

test.each([0, 1000, 5000])('what a player has long had is no news when it comes %i ms after the login', async (ms) => {
  const game = await play({ isVeteran: true, mainTasks: 99 });
  const { functionManager, messagePromptManager: prompts } = game.app;
  const news = (['onNewFunctionOpen', 'onGetNewHuanHua', 'onBoxlevelupSucc', 'onBoxCountIsMax'] as const).map((name) =>
    vi.spyOn(prompts, name),
  );
  await comeBackLate(game, ms);
  expect(game.text('labBoxLevel')).toBe('Lv.1');
  expect(news.flatMap(({ mock }) => mock.calls)).toEqual([]);
  expect(functionManager.fristOpenFishing.value).toBe(false);
});

test('automatic fishing goes on as soon as its data comes', async () => {
  const catches = Array.from({ length: 40 }, () => ({ fish: 80_100_001, length: 5 }));
  const game = await play({ mainTasks: 99, fishing: { card: true, grounds: 2, catches } });
  await game.tap('btnFish');
  await game.until(() => game.isOpen(UIFishMain));
  await game.pass(5000);
  // The fish card, offered once.
  await game.tap('btnClosed');
  await game.tap('btnEntrust');
  await game.until(() => game.isOpen(UIFishEntrustment));
  await game.tap('btnConfrim');
  await game.pass(3000);
  await game.tap('btnBack');
  await game.pass(1000);

  await comeBackLate(game, 1000, ['fishBase']);
  const base = game.server.players[0].get(GDFishBaseData);
  const lastCast = base.fishingEndTime;
  await game.pass(60_000, 50);
  expect(base.fishingEndTime).toBeGreaterThan(lastCast);
});

test('a player whose server keeps something back plays, and hears his news', async () => {
  const game = await play({ mainTasks: 99 });
  const succeeded = vi.spyOn(game.app.messagePromptManager, 'onBoxlevelupSucc');
  await game.app.rootModel.backToLogin();
  const [me] = game.server.players;
  game.server.change(() => Object.assign(me.get(GDPlayer), { playerEquips: '' }));
  await game.login();
  await game.pass(31_000, 100);
  game.server.change(() => me.get(GDPlayerBaseInfo).boxLevel++);
  await game.pass(1000);
  expect(succeeded).toHaveBeenCalledOnce();
});
