import { expect, test } from 'vitest';
import { broughtByLetter } from '../../../../tests/letters';
import { type Game, play } from '../../../../tests/play';
import { GDFireworksAct } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { FireworksTimeState } from '../FireworksTimeState';
import { FireworksRankTab } from './FireworksRankTab';
import { UIActFireworksRank } from './UIActFireworksRank';

const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);

/** Someone who has made and shown enough to be the first. */
async function celebrate(seconds: [number, number] = [600, 600]) {
  const game = await play({ mainTasks: 99, fireworks: seconds, items: { diamond: 0, fireBindCoin: 0 } });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  game.server.change(() => {
    Object.assign(game.server.players[0].get(GDFireworksAct), { skillfulPoint: 50, showPoint: 30 });
  });
  return game;
}

/** The title, and what the first on the podium is praised for. */
const shown = (game: Game) => [game.text('labTitle'), game.text('desc')];

test('each tab shows its own ranking, however late the answer to the other one comes', async () => {
  const game = await celebrate();
  game.server.trouble('RankFireworksShow', { slow: 800 });
  await game.open(UIActFireworksRank, { tab: FireworksRankTab.play });
  await game.tap('制作排行');
  await game.until(() => game.rows('list').length > 0);
  expect(shown(game)).toEqual(['能工巧匠', '熟练度 50']);
  await game.pass(1500);
  expect(shown(game)).toEqual(['能工巧匠', '熟练度 50']);
  await game.tap('燃放排行');
  expect(shown(game)).toEqual(['火树银花', '观赏度 30']);
});

test('places are rewarded once the festival winds up, each of them once, even if an answer gets lost', async () => {
  const game = await celebrate([60, 600]);
  await game.open(UIActFireworksRank, { tab: FireworksRankTab.play });
  await game.tap('领取奖励');
  expect([game.text('labRank'), game.isVisible('btnGet')]).toEqual(['第1名', false]);
  await game.pass(61_000, 100);
  const { actFireworksManager: manager } = game.app;
  expect(manager.timeState).toBe(FireworksTimeState.dropEnd);
  await game.until(() => game.isVisible('btnGet'));

  game.server.trouble('FireworksShowRankAward', 'lost');
  await game.tap('btnGet');
  await game.until(() => !manager.IsSetOffAward);
  game.expectError('NETWORK_ERROR');
  expect(held(game, EMValueItemId.Diamond)).toBe(1500);
  await game.until(() => !game.isVisible('btnGet'));
  await game.tap('btnConfirm');

  await game.tap('制作排行');
  await game.until(() => manager.IsMakeAward);
  await game.tap('领取奖励');
  await game.tap('btnGet');
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  expect([held(game, EMValueItemId.Diamond), manager.IsMakeAward]).toEqual([1600, false]);
});

test.each(['RankFireworksShow', 'RankMyFireworksSkillful'] as const)(
  'a reward that was earned can be claimed though the answer to %s came too late',
  async (request) => {
    const game = await celebrate([20, 600]);
    await game.pass(10_000, 100);
    game.server.trouble(request, { late: 11_000 });
    const { actFireworksManager: manager } = game.app;
    await game.pass(50_000, 100);
    expect([manager.IsSetOffAward, manager.IsMakeAward]).toEqual([true, true]);
    game.takeComplaints();
  },
);

test('what he hasn’t claimed comes by letter when the festival is over', async () => {
  const game = await celebrate([60, 60]);
  game.server.change(() => game.server.players[0].emit('fire', 5));
  await game.pass(130_000, 1000);
  const { Diamond, FireBindCoin } = EMValueItemId;
  expect(broughtByLetter(game, '烟花庆典排名奖励')).toEqual([expect.arrayContaining([[Diamond, 1600]])]);
  expect(broughtByLetter(game, '活动奖励')).toEqual([[[FireBindCoin, 20]]]);
});

test('a new day closes the rankings', async () => {
  const game = await celebrate([200_000, 600]);
  await game.open(UIActFireworksRank, { tab: FireworksRankTab.make });
  game.server.clock.advance(86_400_000);
  await game.until(() => !game.isOpen(UIActFireworksRank));
});
