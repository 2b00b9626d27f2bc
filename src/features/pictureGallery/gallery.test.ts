import { expect, onTestFinished, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { doubleTap } from '../../../tests/player';
import { nodeHost } from '../../engine/nodeHost';
import { UIActivityGallery } from './UIActivityGallery';

const DAY = 86_400_000;

async function visit() {
  const game = await play({ activities: ['gallery'], mainTasks: 99 });
  const { fetch } = nodeHost;
  const asked: string[] = [];
  const spy = vi.spyOn(nodeHost, 'fetch').mockImplementation((url, init) => {
    if (!url.includes('/game/gallery/')) return fetch.call(nodeHost, url, init);
    asked.push(url);
    return fetch.call(nodeHost, game.server.httpUrl + url.slice(1), init);
  });
  onTestFinished(() => spy.mockRestore());
  // They are painted in the machine's time.
  await vi.waitFor(() => expect(game.server.files.size).toBe(8), { timeout: 30_000 });
  await game.tap('btnMenu');
  await game.pass(1000);
  await game.tap('btn_activityGallery');
  return { game, asked };
}

const left = (game: Game) => game.text('lab_leftTimes');

test('the player walks from picture to picture and likes them, until his ten votes are used up; tomorrow he has new ones', async () => {
  const { game, asked } = await visit();
  expect([game.text('lab_name'), asked]).toEqual(['上传玩家：Mango', ['/game/gallery/harbour.jpg']]);
  const likes = () => Number(game.text('btn_zan_count'));
  const before = likes();
  await game.tap('btn_zan');
  expect([likes() - before, left(game)]).toEqual([1, '今日剩余点评次数：9']);

  await game.tap('btn_right');
  await game.until(() => game.text('lab_name') === '上传玩家：Kiwi');
  await game.pass(1000);
  await game.tap('btn_left');
  await game.pass(1000);
  await game.tap('btn_left');
  await game.until(() => game.text('lab_name') === '上传玩家：Yoyo');
  await game.pass(1000);

  for (let vote = 0; vote < 9; vote++) await game.tap('btn_cai');
  expect(left(game)).toBe('今日剩余点评次数：0');
  await game.tap('btn_zan');
  expect(game.tips).toEqual(['今日点评次数已用完']);
  // Another device doesn't help: the server counts too.
  await expect(game.app.activityGalleryManager.getInfo()!.requestGalleryLike(1, true)).rejects.toThrow('TIMES_USED_UP');

  game.server.clock.advance(DAY);
  await game.until(() => left(game) === '今日剩余点评次数：10');
  await game.tap('btn_zan');
  expect(left(game)).toBe('今日剩余点评次数：9');
});

test('however fast he walks, also on a slow line, he comes to where his steps lead, along a wall without end', async () => {
  const { game } = await visit();
  const { wall } = game.panel(UIActivityGallery);
  const first = game.text('lab_name');
  game.server.trouble('GalleryImageInfo', { late: 500 });
  let farthest = 0;
  for (const button of ['btn_right', 'btn_left', 'btn_left', 'btn_right', 'btn_right', 'btn_left']) {
    await game.tap(button);
    for (let frame = 0; frame < 25; frame++) {
      await game.pass(33);
      farthest = Math.max(farthest, Math.abs(wall.x));
    }
  }
  await game.pass(3000);
  expect(game.text('lab_name')).toBe(first);
  // Half of the wall, less half of what can be seen.
  expect(farthest).toBeLessThan(1000 - 321);
});

test('who doesn’t wait for the first picture goes on from the next one', async () => {
  const game = await play({ activities: ['gallery'] });
  game.server.trouble('GalleryImageInfo', { late: 1500 });
  await game.open(UIActivityGallery);
  await game.tap('btn_right');
  await game.pass(3000);
  expect(game.text('lab_name')).toBe('上传玩家：Kiwi');
  await game.tap('btn_left');
  await game.until(() => game.text('lab_name') === '上传玩家：Mango');
});

test('a vote whose answer was lost counts, as it does for the server', async () => {
  const { game } = await visit();
  game.server.trouble('GalleryLike', 'lost');
  await game.tap('btn_zan');
  await game.until(() => left(game) === '今日剩余点评次数：9');
  game.takeComplaints();
});

test('who taps on while he walks gets as many pictures further, one after the other', async () => {
  const { game } = await visit();
  const { node } = game.panel(UIActivityGallery).UIActivityGalleryTu;
  await doubleTap(game.find('btn_right'));
  expect(node.x).toBeLessThan(0);
  await game.pass(2000);
  expect([node.x, game.text('lab_name')]).toEqual([0, '上传玩家：Lulu']);
});

test('an arrow shows that the next picture is still on its way', async () => {
  const { game } = await visit();
  game.server.trouble('GalleryImageInfo', { late: 1000 });
  await game.tap('btn_right');
  await game.pass(500);
  expect(game.find('btn_right').findByName('waiting')).not.toBeNull();
  await game.pass(600);
  expect(game.find('btn_right').findByName('waiting')).toBeNull();
});

test('when the first picture can’t be had, the player still gets to the others', async () => {
  const game = await play({ activities: ['gallery'], mainTasks: 99 });
  game.server.trouble('GalleryImageInfo', { refused: 'UNKNOWN_ENTITY' });
  await game.open(UIActivityGallery);
  game.expectError('UNKNOWN_ENTITY');
  await game.tap('btn_right');
  await game.until(() => game.isVisible('lab_name'));
  expect(game.text('lab_name')).toBe('上传玩家：Kiwi');
});

test('a picture that can’t be had leaves the player where he is', async () => {
  const { game } = await visit();
  game.server.trouble('GalleryImageInfo', { refused: 'UNKNOWN_ENTITY' });
  await game.tap('btn_right');
  game.expectError('UNKNOWN_ENTITY');
  await game.pass(1000);
  expect(game.text('lab_name')).toBe('上传玩家：Mango');

  // Its file is missing: it doesn't show the one before it.
  const { tu } = game.panel(UIActivityGallery).UIActivityGalleryTu;
  expect(tu.frame).not.toBeNull();
  game.server.files.delete('game/gallery/castle.jpg');
  await game.tap('btn_right');
  await game.until(() => game.text('lab_name') === '上传玩家：Kiwi');
  await game.pass(1000);
  expect([tu.frame, game.isVisible('这幅画暂时看不到')]).toEqual([null, true]);
  await game.tap('btn_left');
  await game.until(() => game.text('lab_name') === '上传玩家：Mango');
  expect(game.isVisible('lab_missing')).toBe(false);
});
