import { expect, test, vi } from 'vitest';
import { loadFace } from '../faces';
import type { Host } from '../host';
import { nodeHost } from '../nodeHost';
import { openClock } from './clock';
import { Files } from './Files';
import { Keyboard } from './Keyboard';
import type { InnerAudio, MiniGameApi } from './MiniGameApi';
import { MiniGameAudio } from './MiniGameAudio';
import { pictureLoader } from './pictures';

const later = (run?: (answer: any) => void, answer: unknown = {}) => void Promise.resolve().then(() => run?.(answer));

test.each([
  ['a phone counts microseconds', 1000],
  ['the host’s tool counts milliseconds', 1],
  ['a host without a clock', 0],
])('%s, and time is the same', (_, unitsPerMs) => {
  let time = 5000;
  // Each look takes a while.
  const now = () => (time += 0.5);
  const api = { getPerformance: unitsPerMs ? () => ({ now: () => time * unitsPerMs }) : undefined };
  const uptime = openClock(api as MiniGameApi, now);
  const start = uptime();
  time += 2000;
  expect(uptime() - start).toBeCloseTo(2000, -1);
  // The player sets his clock back.
  if (!unitsPerMs) {
    time -= 3_600_000;
    expect(uptime() - start).toBeCloseTo(2000, -1);
  }
});

test('more sounds than players: the oldest effect gives way, and music comes back with the player', async () => {
  const players: (InnerAudio & { isPlaying: boolean })[] = [];
  let comeBack = () => {};
  const api = {
    createInnerAudioContext() {
      const player = {
        src: '',
        loop: false,
        volume: 1,
        isPlaying: false,
        play: () => void (player.isPlaying = true),
        stop: () => void (player.isPlaying = false),
        onEnded() {},
        onError() {},
      };
      players.push(player);
      return player;
    },
    onShow: (run: () => void) => void (comeBack = run),
  } as unknown as MiniGameApi;
  const files = { locate: async (url: string) => url } as Files;
  const audio = new MiniGameAudio({ api, readsPictures: false, sounds: 2 }, files);
  const play = async (url: string, loop = false) => (await audio.load(url)).play({ loop, volume: 0.5 });

  const music = await play('music', true);
  const first = await play('first');
  await play('second');
  expect(players.map(({ src }) => src)).toEqual(['music', 'second']);
  first.stop();
  expect(players[1].isPlaying).toBe(true);

  for (const player of players) player.isPlaying = false;
  comeBack();
  expect(players.map(({ isPlaying }) => isPlaying)).toEqual([true, false]);
  audio.setMuted(true);
  music.volume = 1;
  expect(players[0].volume).toBe(0);
  audio.setMuted(false);
  expect(players[0].volume).toBe(1);
});

test('the keyboard goes from one field to the next, and ends with a touch elsewhere', () => {
  const heard: Record<string, (event: any) => void> = {};
  const on = (name: string) => (run: (event: any) => void) => void (heard[name] = run);
  let time = 0;
  const updateKeyboard = vi.fn();
  const api = {
    onKeyboardInput: on('input'),
    onKeyboardConfirm: on('confirm'),
    onKeyboardComplete: on('complete'),
    onTouchStart: on('touch'),
    showKeyboard() {},
    hideKeyboard() {},
    updateKeyboard,
  } as unknown as MiniGameApi;
  const keyboard = new Keyboard(api, () => time);
  const edit = (accept = (text: string) => text) => {
    const field = { text: '', kind: 'text', multiline: false, maxLength: 0, align: 'left', color: '' } as const;
    const events = { onInput: vi.fn(accept), onEnd: vi.fn() };
    keyboard.edit({ ...field, ...events });
    return events;
  };

  time = 1000;
  const first = edit();
  const second = edit((text) => text.replace(/\D/g, ''));
  expect(first.onEnd).toHaveBeenCalledOnce();
  // The first keyboard tells of its end when the second is open already.
  heard.complete({ value: 'old' });
  expect(second.onInput).not.toHaveBeenCalled();
  time = 3000;
  heard.input({ value: '12a' });
  expect(updateKeyboard).toHaveBeenCalledWith({ value: '12' });
  heard.touch({});
  heard.complete({ value: 'late' });
  expect(second.onInput).toHaveBeenCalledOnce();
  expect(second.onEnd).toHaveBeenCalledOnce();
});

test('a full device, and more downloads than the host allows', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  let running = 0;
  let most = 0;
  const api = {
    env: { USER_DATA_PATH: 'user' },
    downloadFile({ url, success }: any) {
      most = Math.max(most, ++running);
      later(() => {
        running -= 1;
        success({ statusCode: 200, tempFilePath: `tmp/${url}` });
      });
    },
    getFileSystemManager: () => ({
      accessSync(path: string) {
        if (!path.startsWith('tmp/')) throw new Error('no such file');
      },
      mkdirSync() {},
      saveFile: ({ fail }: any) => later(fail, { errMsg: 'the storage is full' }),
      readFile: ({ filePath, success }: any) => later(success, { data: filePath }),
    }),
  } as unknown as MiniGameApi;
  const files = new Files(api, { first: [], packages: [], network: '' });
  const urls = Array.from({ length: 20 }, (_, index) => `${index}.png`);
  const answers = await Promise.all(urls.map((url) => files.fetch(url, { isLasting: true })));
  expect(await answers[19].text()).toBe('tmp/19.png');
  expect(most).toBeLessThanOrEqual(10);
  vi.restoreAllMocks();
});

test('strangers’ faces and other pictures that never end leave the game its downloads', async () => {
  const abort = vi.fn();
  const createImage = vi.fn(() => ({}));
  let isKept = false;
  const api = {
    createImage,
    // Told to stop, this host does so without a word.
    downloadFile({ url, success }: any) {
      if (url.startsWith('https://game/')) later(success, { statusCode: 200, tempFilePath: 'tmp/1' });
      const isEndless = url.endsWith('endless');
      return { abort, onProgressUpdate: (hear: any) => isEndless && later(hear, { totalBytesWritten: 1_000_001 }) };
    },
    getFileSystemManager: () => ({
      accessSync(path: string) {
        if (!isKept && path.startsWith('/downloads/')) throw new Error('no such file');
      },
    }),
  } as unknown as MiniGameApi;
  const files = new Files(api, { first: [], packages: [], network: '' });
  vi.spyOn(nodeHost as Host, 'fetch').mockImplementation((url, request) => files.fetch(url, request));
  await expect(loadFace('https://stranger/endless')).rejects.toThrow('too long');
  expect(abort).toHaveBeenCalledOnce();

  for (let stranger = 0; stranger < 8; stranger++) void loadFace(`https://stranger/${stranger}`).catch(() => {});
  await nodeHost.advance(60_000, 1000);
  const show = pictureLoader({ api, readsPictures: false, sounds: 1 }, files);
  for (let picture = 0; picture < 8; picture++) void show(`https://gallery/${picture}.jpg`);
  const arrived = vi.fn();
  files.fetch('https://game/settings.json').then(arrived);
  await vi.waitFor(() => expect(arrived).toHaveBeenCalled());
  // Nor do they keep back those that are on the device.
  isKept = true;
  void show('https://gallery/seen.jpg');
  await vi.waitFor(() => expect(createImage).toHaveBeenCalledOnce());
  vi.restoreAllMocks();
});

test.each([1, 2, 3, 400])('a picture of %d bytes within an answer of the server', async (length) => {
  const picture = Buffer.from(Array.from({ length }, (_, index) => (index * 97) % 256));
  const written = new Map<string, ArrayBuffer>();
  const api = {
    env: { USER_DATA_PATH: 'user' },
    createImage: () => ({
      onload() {},
      source: undefined as unknown,
      set src(source: unknown) {
        this.source = source;
        later(() => this.onload());
      },
    }),
    getFileSystemManager: () => ({
      accessSync() {},
      writeFile({ filePath, data, success }: any) {
        written.set(filePath, data);
        later(success);
      },
    }),
  } as unknown as MiniGameApi;
  const files = new Files(api, { first: [], packages: [], network: '' });
  const load = async (readsPictures: boolean) => {
    const kind = { api, readsPictures, sounds: 1 };
    const image: any = await pictureLoader(kind, files)(`data:image/jpeg;base64,${picture.toString('base64')}`);
    return image.source;
  };
  expect(Buffer.from(await load(true))).toEqual(picture);
  const path = await load(false);
  expect(path).toMatch(/^user\/.+\.jpeg$/);
  expect(Buffer.from(written.get(path)!)).toEqual(picture);
});

test('what earlier runs have left makes room on a full device, and a stubborn file stops nothing', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const kept = new Set(['user/downloads/old.png', 'user/downloads/stubborn']);
  const api = {
    env: { USER_DATA_PATH: 'user' },
    downloadFile: ({ url, success }: any) => later(success, { statusCode: 200, tempFilePath: `tmp/${url}` }),
    getFileSystemManager: () => ({
      accessSync(path: string) {
        if (!kept.has(path)) throw new Error('no such file');
      },
      mkdirSync() {
        throw new Error('the storage is full');
      },
      readdirSync: (folder: string) => [...kept].map((path) => path.slice(folder.length + 1)),
      unlinkSync(path: string) {
        if (path.endsWith('stubborn')) throw new Error('in use');
        kept.delete(path);
      },
      saveFile({ filePath, success, fail }: any) {
        if (kept.size >= 3) later(fail, { errMsg: 'the storage is full' });
        else later(() => success(kept.add(filePath)));
      },
    }),
  } as unknown as MiniGameApi;
  const files = new Files(api, { first: [], packages: [], network: '' });
  const paths = [await files.locate('a.png'), await files.locate('b.png')];
  expect([...kept]).toEqual(['user/downloads/stubborn', ...paths]);
  // Nothing is left that could go.
  expect(await files.locate('c.png')).toBe('tmp/c.png');
  files.forget();
  expect([...kept]).toEqual(['user/downloads/stubborn']);
  vi.restoreAllMocks();
});
