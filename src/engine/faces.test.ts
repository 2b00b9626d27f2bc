import { createCanvas } from '@napi-rs/canvas';
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { loadFace } from './faces';
import type { Host } from './host';
import { nodeHost } from './nodeHost';
import { pictureSize } from './pictureSize';

const canvas = createCanvas(300, 40);

afterEach(() => vi.restoreAllMocks());

test.each([
  ['PNG', () => canvas.encode('png')],
  ['JPEG', () => canvas.encode('jpeg')],
  [
    'JPEG with filled gaps',
    async () => {
      const bytes = await canvas.encode('jpeg');
      return Buffer.concat([bytes.subarray(0, 2), Buffer.from([0xff, 0xff]), bytes.subarray(2)]);
    },
  ],
  ['lossy WebP', () => canvas.encode('webp', 50)],
  ['lossless WebP', () => canvas.encode('webp', 100)],
  ['GIF', () => Buffer.from('474946383961 2c01 2800'.replaceAll(' ', ''), 'hex')],
])('the size of a %s is read from its head', async (_kind, encode) => {
  const bytes = await encode();
  expect(pictureSize(bytes)).toEqual([300, 40]);
  expect(pictureSize(bytes.subarray(0, 9))).toBeNull();
});

function answer(bytes: Uint8Array) {
  return vi.spyOn(nodeHost, 'fetch').mockImplementation(async () => new Response(bytes as Uint8Array<ArrayBuffer>));
}

test.each([
  ['a page', async () => Buffer.from('<html>')],
  ['too many pixels', () => createCanvas(2049, 10).encode('png')],
  ['too many bytes', async () => Buffer.concat([await canvas.encode('png'), Buffer.alloc(1_000_000)])],
])('no face: %s', async (_what, make) => {
  answer(await make());
  await expect(loadFace('https://stranger/face')).rejects.toThrow('https://stranger/face');
});

test('of a large face a small picture is kept, as it was turned when it was decoded', async () => {
  answer(await createCanvas(2000, 1000).encode('jpeg'));
  const phone: Host = nodeHost;
  phone.loadPicture = async () => createCanvas(1000, 2000) as unknown as HTMLCanvasElement;
  onTestFinished(() => void delete phone.loadPicture);
  const { width, height } = await loadFace('https://stranger/face');
  expect([width, height]).toEqual([72, 144]);
});

test('machines that never answer take two downloads, and not for ever', async () => {
  const asked = vi.spyOn(nodeHost, 'fetch').mockImplementation(() => new Promise(() => {}));
  const faces = [1, 2, 3, 4].map((one) => loadFace(`https://stranger/${one}`).catch(() => 'none'));
  await nodeHost.advance(10_000, 1000);
  expect(asked).toHaveBeenCalledTimes(2);
  await nodeHost.advance(25_000, 1000);
  expect(await Promise.all(faces)).toEqual(Array(4).fill('none'));
});
