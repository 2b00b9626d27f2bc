import { expect, test, vi } from 'vitest';
import { TestClient } from '../../../server/testClient';
import { broughtByLetter } from '../../../tests/letters';
import { type Game, play } from '../../../tests/play';
import { GDPlayer } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { setManager } from '../../net/tesselCodecUtils';
import { UIActivityInviteFriends } from './UIActivityInviteFriends';

const DAY = 86_400_000;
const start = { activities: ['inviteFriends'], mainTasks: 99, items: { box: 0 } };

/** Somebody comes into the game by the player's link. */
async function join({ app, server }: Game, name: string) {
  const client = new TestClient();
  await client.tesselManager.connect(server.url);
  const { uid } = server.players[0];
  await client.global.requestPlatformLogin('', name, uid, '{}', -1, '', '', '', '');
  // From here on the player asks again, not his friend.
  setManager(app.tesselManager);
}

const infoOf = ({ server }: Game) => server.world.at(server.players[0].get(GDPlayer).inviteNewActivity)!;

test('who comes for the first time sits down at the fire and brings a reward, once', async () => {
  const game = await play(start);
  await game.tap('btnActivityInviteFriends');
  const [task] = game.rows('UIItemsEx');
  await task.tap('btnGetRewardGray');
  expect(game.tips).toEqual(['当前平台无法发送邀请']);
  const share = vi.spyOn(game.app.platform, 'share').mockResolvedValue(true);
  expect([task.text('labTitle'), task.text('labSlider')]).toEqual(['邀请1名好友进入游戏', '0/1']);
  await task.tap('btnGetRewardGray');
  expect(share).toHaveBeenCalledWith('invite', '');
  share.mockRestore();

  await join(game, 'friend');
  await join(game, 'friend');
  await game.until(() => task.isVisible('btnGetReward'));
  expect(game.rows('UIItemsEx').map((row) => row.text('labSlider'))).toContain('1/2');
  expect(
    game
      .panel(UIActivityInviteFriends)
      .friends.map(({ active }) => active)
      .filter(Boolean),
  ).toHaveLength(1);

  game.server.trouble('GetAwards', { refused: 'NOT_READY' });
  await task.tap('btnGetReward');
  game.expectError('NOT_READY');
  await task.tap('btnGetReward');
  await game.tap('btnClosed');
  expect([game.app.rootModel.getItemCount(Value.Box), task.isVisible('objGetRewardSucc')]).toEqual([50, true]);
  expect(game.app.activityInviteFriendsManager.showRed()).toBe(false);
});

test('the tasks are refreshed when he comes, again after a refresh that was lost, and at the end', async () => {
  const game = await play(start);
  await game.until(() => infoOf(game).lastRefreshAt > game.server.clock.now() - 10_000);
  game.server.disconnect();
  game.server.change(() => {
    infoOf(game).lastRefreshAt = 0;
  });
  await game.until(() => infoOf(game).lastRefreshAt > 0);
  game.takeComplaints();

  // He hasn't asked for it, and reads of no refusal.
  game.server.trouble('Refresh', { refused: 'SERVER_ERROR' });
  game.server.disconnect();
  await game.pass(5000);
  expect(game.tips).toEqual([]);

  await game.tap('btnActivityInviteFriends');
  const { closeAt } = infoOf(game);
  game.server.clock.advance(30 * DAY - 12 * 3_600_000);
  await game.until(() => game.panels.length === 1 && infoOf(game).lastRefreshAt >= closeAt);
  expect(game.isVisible('btnActivityInviteFriends')).toBe(false);
});

test('what friends have brought comes by letter at the end, if he hasn’t claimed it', async () => {
  const game = await play(start);
  game.server.change(() => game.server.players[0].emit('friendJoined'));
  game.server.clock.advance(31 * DAY);
  expect(broughtByLetter(game, '活动奖励')).toEqual([[[Value.Box, 50]]]);
});
