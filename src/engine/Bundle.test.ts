import { createCanvas } from '@napi-rs/canvas';
import { expect, onTestFinished, test, vi } from 'vitest';
import { Bundle } from './Bundle';
import { Defer } from './Defer';
import type { Host } from './host';
import { nodeHost } from './nodeHost';

const open = () =>
  Bundle.open(
    '/bundles/resources-atlas',
    async () => {},
    () => undefined,
  );

test('what somebody wants to see comes before what is only fetched ahead', async () => {
  const phone: Host = nodeHost;
  const asked: string[] = [];
  const arrived = new Defer();
  phone.loadPicture = async (url) => {
    asked.push(url as string);
    if (asked.length === 1) await arrived.promise;
    return createCanvas(1, 1) as unknown as HTMLCanvasElement;
  };
  onTestFinished(() => void delete phone.loadPicture);
  const bundle = await open();
  bundle.get(bundle.list('altas', 'frame')[0], 'frame');
  const others = bundle.loadPictures(true);
  await new Promise((resolve) => setTimeout(resolve));
  expect(asked.length).toBe(1);
  arrived.resolve();
  await others;
  expect(asked.length).toBe(bundle.index.pages.length);
});

test('a missing picture keeps the others away for a while only', async () => {
  const phone: Host = nodeHost;
  const asked: string[] = [];
  phone.loadPicture = async (url) => {
    asked.push(url as string);
    if (asked.length === 1) throw new Error('404');
    return createCanvas(1, 1) as unknown as HTMLCanvasElement;
  };
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {});
  onTestFinished(() => {
    delete phone.loadPicture;
    warning.mockRestore();
  });
  const bundle = await open();
  const others = bundle.loadPictures(true);
  await nodeHost.advance(11_000, 1000);
  await others;
  expect(new Set(asked).size).toBe(bundle.index.pages.length);
});

test.each([
  ['one by one', true],
  ['at once', false],
])('pictures are fetched %s', async (_, oneByOne) => {
  let loading = 0;
  let most = 0;
  const phone: Host = nodeHost;
  phone.loadPicture = async () => {
    most = Math.max(most, ++loading);
    await Promise.resolve();
    loading--;
    return createCanvas(1, 1) as unknown as HTMLCanvasElement;
  };
  onTestFinished(() => void delete phone.loadPicture);
  const bundle = await open();
  await bundle.loadPictures(oneByOne);
  expect(most < bundle.index.pages.length / 4).toBe(oneByOne);
});
