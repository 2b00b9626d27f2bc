import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import type { Skeleton } from '../../engine';
import { GDDroneInfo, GDMonthCardsInfo, GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import type { PlatformQuessel } from '../../platform/PlatformQuessel';
import { UIActivityHolloween } from './UIActivityHolloween';
import { UIActivityHolloweenGetReward } from './UIActivityHolloweenGetReward';

const MINUTE = 60_000;
const DRONE = 'se_holloween_bat';
const start = { activities: ['drone'], level: 20 };

const isOut = (game: Game) => game.isVisible(DRONE);
const infoOf = (game: Game) => game.server.players[0].get(GDDroneInfo);
const carry = (game: Game, count: number) =>
  game.server.change(() => {
    const [award] = infoOf(game).nextAward.values();
    infoOf(game).nextAward = new Map(Array.from({ length: count }, (_, index) => [index + 1, award]));
  });

test('too few diamonds keep the present away; who pays has it, and the drone is back after half an hour', async () => {
  const game = await play({ ...start, items: { diamond: 0, gold: 0, box: 0 } });
  await game.until(() => isOut(game));
  await game.tap(DRONE);
  await game.tap('btnGetRewardZuanShi');
  await game.tap('btnBuy');
  expect([game.panels.at(-1), infoOf(game).dailyRemainTimes]).toEqual(['UIConfrimAD', 5]);
  expect(game.tips).toHaveLength(1);

  game.server.change(() => {
    game.server.players[0].get(GDPlayerBaseInfo).diamond = 100;
  });
  const before = [...infoOf(game).nextAward.values()];
  await game.tap('btnBuy');
  expect(game.panels).toEqual(['UIMain', 'UIShowGetItems']);
  const gained = before.find(({ templateId }) => templateId === Value.Diamond)?.count ?? 0;
  expect(game.app.rootModel.getItemCount(Value.Diamond)).toBe(70 + gained);
  expect(isOut(game)).toBe(false);

  await game.tap('btnClosed');
  await game.pass(29 * MINUTE, 1000);
  expect(isOut(game)).toBe(false);
  await game.pass(1.1 * MINUTE, 1000);
  expect(isOut(game)).toBe(true);
});

test('a present whose answer got lost is not offered again', async () => {
  const game = await play({ ...start, items: { diamond: 100 } });
  await game.until(() => isOut(game));
  await game.tap(DRONE);
  await game.tap('btnGetRewardZuanShi');
  game.server.trouble('GetAward', 'lost');
  await game.tap('btnBuy');
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');
  expect([game.panels, isOut(game)]).toEqual([['UIMain'], false]);
});

test('left alone it goes after a minute, and comes again', async () => {
  const game = await play(start);
  await game.until(() => isOut(game));
  await game.pass(62_000, 500);
  expect(isOut(game)).toBe(false);
  await game.pass(30.3 * MINUTE, 1000);
  expect(isOut(game)).toBe(true);
});

test('it comes at level 20, and with the last present of the day it stays away until tomorrow', async () => {
  const game = await play({ ...start, level: 19 });
  await game.pass(2000);
  expect(isOut(game)).toBe(false);
  game.server.change(() => {
    game.server.players[0].get(GDPlayerBaseInfo).level = 20;
  });
  await game.until(() => isOut(game));
  game.server.change(() => {
    infoOf(game).dailyRemainTimes = 0;
  });
  await game.until(() => !isOut(game));
  // The day ends while the connection is lost.
  game.server.trouble('ResetDailyRemainTimes', 'lost');
  await game.pass(12 * 60 * MINUTE, 5000);
  await game.until(() => isOut(game));
  game.takeComplaints();
  expect(infoOf(game).dailyRemainTimes).toBe(5);
});

test('it never leaves its area, and looks where it flies', async () => {
  const game = await play(start);
  await game.until(() => isOut(game));
  const view = game.find(DRONE).parent!.getComponent(UIActivityHolloween)!;
  const { node } = (view as unknown as Record<string, Skeleton>)[DRONE];
  const { width, height } = view.node;
  for (let hop = 0; hop < 300; hop++) {
    const { x, y } = view.getBatMovePos();
    expect(Math.abs(x) + node.width / 2).toBeLessThanOrEqual(width / 2);
    expect(y - node.height / 2).toBeGreaterThanOrEqual(-height);
    expect(y + node.height / 2).toBeLessThanOrEqual(-70);
    node.setPosition(x, y);
  }
});

test('with its plan on, a month card makes the present free; everybody else watches a video', async () => {
  const game = await play(start);
  const { platform, switchManager } = game.app;
  Object.assign(platform, { hasVideos: true });
  vi.spyOn(switchManager, 'get').mockImplementation((key) => key !== SwitchKeys.Payment);
  carry(game, 4);
  await game.until(() => isOut(game));
  const buttons = () =>
    ['btnGetReward', 'btnGetRewardAD', 'btnGetRewardZuanShi', 'items', 'itemsScrolllview'].filter((name) =>
      game.isVisible(name),
    );

  await game.open(UIActivityHolloweenGetReward);
  expect(buttons()).toEqual(['btnGetRewardAD', 'itemsScrolllview']);
  const video = vi.spyOn(platform as PlatformQuessel, 'playAdVideo').mockResolvedValueOnce(false);
  await game.tap('btnGetRewardAD');
  expect([game.panels, game.tips, infoOf(game).dailyRemainTimes]).toEqual([['UIMain'], ['视频播放失败'], 5]);

  // The host never tells how the next ones went.
  await game.open(UIActivityHolloweenGetReward);
  video.mockReturnValueOnce(new Promise(() => {})).mockReturnValueOnce(new Promise(() => {}));
  for (const _ of 'ab') {
    await game.tap('btnGetRewardAD');
    await game.pass(16_000, 50);
  }
  await game.tap('btnClosed');
  expect([game.panels, video.mock.calls.length]).toEqual([['UIMain'], 3]);

  // The connection breaks during another one.
  await game.open(UIActivityHolloweenGetReward);
  let end = (_isWatched: boolean) => {};
  video.mockImplementationOnce(() => new Promise((resolve) => (end = resolve)));
  await game.tap('btnGetRewardAD');
  await game.tap('btnClosed');
  expect(game.panels.at(-1)).toBe('UIActivityHolloweenGetReward');
  game.server.disconnect();
  await game.pass(50);
  game.server.trouble('GetAward', { slow: 1000 });
  end(true);
  await game.pass(200);
  await game.tap('btnClosed');
  expect(game.panels.at(-1)).toBe('UIActivityHolloweenGetReward');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  game.takeComplaints();
  expect(infoOf(game).dailyRemainTimes).toBe(4);
  await game.tap('btnClosed');

  game.server.change(() => {
    game.server.players[0].get(GDMonthCardsInfo).monthCardEndAt = game.server.clock.now() + 60 * MINUTE;
    infoOf(game).lastGotAwardAt = 0;
  });
  carry(game, 3);
  await game.pass(100);
  await game.open(UIActivityHolloweenGetReward);
  expect(buttons()).toEqual(['btnGetReward', 'items']);
  game.server.trouble('GetAward', { refused: 'NOT_READY' });
  await game.tap('btnGetReward');
  game.expectError('NOT_READY');
  await game.tap('btnGetReward');
  expect(infoOf(game).dailyRemainTimes).toBe(3);
});

test('while his present is on its way nobody watches another video for it', async () => {
  const game = await play(start);
  const { platform, switchManager } = game.app;
  Object.assign(platform, { hasVideos: true });
  vi.spyOn(switchManager, 'get').mockImplementation((key) => key !== SwitchKeys.Payment);
  await game.until(() => isOut(game));
  await game.open(UIActivityHolloweenGetReward);
  let end = (_isWatched: boolean) => {};
  const video = vi
    .spyOn(platform as PlatformQuessel, 'playAdVideo')
    .mockImplementation(() => new Promise((resolve) => (end = resolve)));
  await game.tap('btnGetRewardAD');
  await game.pass(20_000, 50);
  game.server.trouble('GetAward', { slow: 3000 });
  end(true);
  await game.pass(1000);
  await game.tap('btnGetRewardAD');
  expect(video).toHaveBeenCalledTimes(1);
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
});
