import { createCanvas } from '@napi-rs/canvas';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { bundles, type Host, host, Node, Sprite } from '../engine';
import type { BundleIndex } from '../engine/bundleFormat';
import { nodeHost } from '../engine/nodeHost';
import type { GameApplication } from '../game/GameApplication';
import { AssetsManager } from './AssetsManager';
import { AtlasManager } from './AtlasManager';
import { EMBundleName } from './EMBundleName';

vi.mock('./settings', async (original) => ({
  ...(await original<object>()),
  REMOTE_SERVER_ROOT: 'https://cdn.test/',
  REMOTE_SERVER_ADDRESS: 'https://backup.test/',
}));

const place = { page: 0, x: 0, y: 0, width: 20, height: 10 };

function atlas(): BundleIndex {
  const frames = Object.fromEntries(
    ['altas/old/sword', 'altas/new/sword', 'altas/shield', 'other/hidden'].map((path, x) => [
      `${path}/spriteFrame`,
      { ...place, x },
    ]),
  );
  return {
    name: EMBundleName.Atlas,
    pages: [{ file: 'page.webp', width: 64, height: 64 }],
    frames,
    json: {},
    skeletons: {},
    sounds: {},
  };
}

/** What the servers have, by address. Everything else is missing. */
let files: Record<string, unknown>;
let asked: string[];

function make() {
  const game = {} as { assetsManager: AssetsManager; atlasManager: AtlasManager };
  const application = game as unknown as GameApplication;
  game.assetsManager = new AssetsManager(application);
  game.atlasManager = new AtlasManager(application);
  return game;
}

beforeEach(() => {
  bundles.clear();
  asked = [];
  files = { '/bundles/resources-atlas/index.json': atlas() };
  vi.spyOn(host, 'fetch').mockImplementation(async (url) => {
    asked.push(url);
    const file = files[url];
    if (file instanceof Uint8Array) return new Response(file as Uint8Array<ArrayBuffer>);
    return file ? Response.json(file) : new Response(null, { status: 404 });
  });
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
});

afterEach(() => vi.restoreAllMocks());

test('pictures are found by name, in the atlas unless another bundle is named; the later of two counts', async () => {
  const { assetsManager } = make();
  expect(await assetsManager.getSpriteFrame('')).toBeNull();
  expect(asked).toEqual([]);
  const sword = await assetsManager.getSpriteFrame('sword', '');
  expect([sword!.width, sword!.texture.frame.x]).toEqual([20, 1]);
  expect(await assetsManager.getSpriteFrame('sword')).toBe(sword);
  expect(await assetsManager.getSpriteFrame('hidden')).toBeNull();
  expect(await assetsManager.getSpriteFrame('sword', EMBundleName.Pet)).toBeNull();
  expect(takeErrors().map(String)).toEqual([expect.stringContaining('404')]);
});

test('a bundle that fails comes from the backup server, progress from 0 to 1', async () => {
  const { assetsManager } = make();
  files = {
    'https://backup.test/resources-pet/index.json': {
      ...atlas(),
      prefabs: 'layouts.json',
      layouts: ['prefabs/panels/UIPet'],
    },
  };
  files['https://backup.test/resources-pet/layouts.json'] = { 'prefabs/panels/UIPet': { name: 'UIPet' } };
  const progress: number[] = [];
  await assetsManager.start((fraction) => progress.push(fraction), EMBundleName.Pet);
  expect(progress.at(-1)).toBe(1);
  expect(progress).toEqual([...progress].sort());
  expect(assetsManager.isPrefabLoaded('prefabs/panels/UIPet', EMBundleName.Pet)).toBe(false);
  expect(await assetsManager.getPrefab('prefabs/panels/UIPet', EMBundleName.Pet)).toEqual({ name: 'UIPet' });
  expect(assetsManager.isPrefabLoaded('prefabs/panels/UIPet', EMBundleName.Pet)).toBe(true);
  expect(await assetsManager.getPrefab('prefabs/panels/UIFish', EMBundleName.Pet)).toBeNull();
  expect(takeErrors().map(String)).toEqual([expect.stringContaining('has no prefab')]);
});

test('a bundle that no server has rejects, and can be had once a server has it', async () => {
  const { assetsManager } = make();
  await expect(assetsManager.start(null, EMBundleName.Fish)).rejects.toThrow('404');
  expect(assetsManager.isBundleAlready(EMBundleName.Fish)).toBe(false);
  files['/bundles/resources-fish/index.json'] = atlas();
  expect(await assetsManager.start(null, EMBundleName.Fish)).toBe(true);
});

test('a folder is loaded by type', async () => {
  const { assetsManager } = make();
  await assetsManager.start(null, EMBundleName.Atlas);
  const frames = await assetsManager.loadDir('altas/new', 'frame', EMBundleName.Atlas);
  expect([...frames.keys()]).toEqual(['altas/new/sword/spriteFrame']);
  expect(assetsManager.get('altas/new/sword/spriteFrame', 'frame', EMBundleName.Atlas)).toBe([...frames.values()][0]);
  expect(await assetsManager.isAssetExists('altas/new/sword/spriteFrame', 'json', EMBundleName.Atlas)).toBe(false);
});

test('remote JSON comes from the first root that has it, else there is none', async () => {
  const { assetsManager } = make();
  files = { 'https://cdn.test/a.json': 1, 'https://backup.test/a.json': 2, 'https://backup.test/b/b.json': 3 };
  expect(await assetsManager.loadRemoteJson('a.json')).toBe(1);
  expect(await assetsManager.loadRemoteJson('b/b.json')).toBe(3);
  expect(await assetsManager.loadRemoteJson('c.json')).toBeNull();
  expect(asked.filter((url) => url.endsWith('c.json'))).toHaveLength(4);
});

test('a picture goes onto its sprite with the borders that were asked for', async () => {
  const { atlasManager } = make();
  const sprite = new Node().addComponent(Sprite);
  const attach = (name: string, sliced: { top: number } | null = null) =>
    new Promise((resolve) => atlasManager.AttachImage(sprite, name, null, sliced, resolve));
  expect(await attach('sword', { top: 3 })).toBe(sprite.frame);
  expect(sprite.frame!.insets).toEqual({ top: 3, bottom: 0, left: 0, right: 0 });
  expect(await attach('missing')).toBeNull();
  expect(sprite.frame!.name).toBe('sword');
  const late = attach('shield');
  sprite.node.destroy();
  expect(await late).toBeNull();
});

test('of two requests for one sprite the later one counts, also when the first is answered last', async () => {
  const { assetsManager, atlasManager } = make();
  const sprite = new Node().addComponent(Sprite);
  let answer!: () => void;
  const slow = new Promise<void>((resolve) => (answer = resolve));
  const find = assetsManager.getSpriteFrame.bind(assetsManager);
  vi.spyOn(assetsManager, 'getSpriteFrame').mockImplementation(async (name, bundle) => {
    if (name === 'sword') await slow;
    return find(name, bundle);
  });
  const first = new Promise((resolve) => atlasManager.AttachImage(sprite, 'sword', '', null, resolve));
  await new Promise((resolve) => atlasManager.AttachImage(sprite, 'shield', '', null, resolve));
  answer();
  expect(await first).toBeNull();
  expect(sprite.frame!.name).toBe('shield');
});

test('the face of a player is downloaded once when it may be kept', async () => {
  const { atlasManager } = make();
  const node = new Node();
  const sprite = node.addComponent(Sprite);
  const failed = vi.fn();
  files['https://faces.test/1'] = createCanvas(9, 9).toBuffer('image/png');
  atlasManager.AttachImageRemote('https://faces.test/1', node, true, failed);
  await vi.waitFor(() => expect(atlasManager.headIconMap.size).toBe(1));
  const face = sprite.frame;
  expect(face).not.toBeNull();
  atlasManager.AttachImageRemote('https://faces.test/2', node, true, failed);
  await vi.waitFor(() => expect(failed).toHaveBeenCalledOnce());
  expect(sprite.frame).toBe(face);
  sprite.frame = null;
  atlasManager.AttachImageRemote('https://faces.test/1', node, true);
  expect(sprite.frame).toBe(face);
  expect(asked).toHaveLength(2);
});

test('a face is asked for once, however many rows show it, and not again at once when it can’t be had', async () => {
  const { atlasManager } = make();
  files['https://faces.test/3'] = createCanvas(9, 9).toBuffer('image/png');
  const show = async (address: string) => {
    const sprites = [1, 2, 3].map(() => new Node().addComponent(Sprite));
    const failed = vi.fn();
    for (const { node } of sprites) atlasManager.AttachImageRemote(address, node, false, failed);
    await vi.waitFor(() => expect(sprites.every(({ frame }) => frame) || failed.mock.calls.length === 3).toBe(true));
    return asked.filter((url) => url === address).length;
  };
  expect(await show('https://faces.test/3')).toBe(1);
  expect([await show('https://faces.test/4'), await show('https://faces.test/4')]).toEqual([1, 1]);
  await nodeHost.advance(60_000, 1000);
  expect(await show('https://faces.test/4')).toBe(2);
});

test('a missing skeleton keeps nothing away that is fetched ahead after it', async () => {
  const phone: Host = nodeHost;
  const pictures: unknown[] = [];
  phone.loadPicture = async (url) => {
    pictures.push(url);
    return createCanvas(1, 1) as unknown as HTMLCanvasElement;
  };
  onTestFinished(() => void delete phone.loadPicture);
  files['/bundles/home/index.json'] = { ...atlas(), name: 'home', skeletons: { 'spine/owner': 'owner.json' } };
  await make().assetsManager.fetchMeanwhile('home', EMBundleName.Atlas);
  expect(pictures).toEqual(['/bundles/home/page.webp', '/bundles/resources-atlas/page.webp']);
});
