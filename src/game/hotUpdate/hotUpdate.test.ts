/*
 * Plays whole updates through the real game page: a small HTTP server stands for the operator and
 * a temporary folder for the phone's disk. A test installs an app with `install`, offers a version
 * with `publish`, starts the client with `open` and waits with `until`. What HotUpdate stores at
 * the end of one run is passed to the next `open`, which is how a restart is played. Server,
 * offers and requests are shared by the tests, so they are emptied after each one.
 */
import { mkdtemp, readdir, rm } from 'node:fs/promises';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { zipSync } from 'fflate';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Game, openPage } from '../../../tests/play';
import { nodeHost } from '../../engine/nodeHost';
import { encodeUtf8 } from '../../engine/utf8';
import { UILogin } from '../../features/login/UILogin';
import { FakeApp } from '../../platform/fakes';
import { PlatformType } from '../../platform/IPlatform';
import { DiskFiles } from './DiskFiles';
import { HotUpdate } from './HotUpdate';

type Contents = Record<string, string | Uint8Array>;

/** What the operator offers for download. */
const offered = new Map<string, Uint8Array>();
/** What was asked for. */
let requests: string[] = [];
/** Answers that a test gives by itself. */
let answer: ((path: string, response: ServerResponse) => boolean) | null = null;

/**
 * Notes a request before anything else, so those that end in 404 or are answered by the test
 * itself are counted too.
 */
const server = createServer(({ url }, response) => {
  const path = decodeURIComponent(url!.slice(1));
  requests.push(path);
  if (answer?.(path, response)) return;
  const found = offered.get(path);
  response.writeHead(found ? 200 : 404).end(found);
});
let address = '';
/** The phone's disk. */
let disk = '';

beforeAll(async () => {
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
});
afterAll(() => void server.close());

beforeEach(async () => {
  disk = await mkdtemp(join(tmpdir(), 'update-'));
});

afterEach(async () => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  offered.clear();
  requests = [];
  answer = null;
  await rm(disk, { recursive: true });
});

const bytes = (content: string | Uint8Array) => (typeof content === 'string' ? encodeUtf8(content) : content);

function manifestOf(version: string, contents: Contents) {
  const assets = Object.entries(contents).map(([path, content]) => {
    const data = bytes(content);
    // Digest and size are those of the archive, not of what is in it. For other files `compressed`
    // is undefined, which JSON.stringify leaves out.
    return [path, { size: data.length, md5: bytesToHex(md5(data)), compressed: path.endsWith('.zip') || undefined }];
  });
  // There is no `remoteVersionUrl`, so a check asks for the manifest at once. `packageUrl` lacks
  // its last slash, which parseManifest has to add.
  return {
    version,
    packageUrl: `${address}files`,
    remoteManifestUrl: `${address}project.manifest`,
    assets: Object.fromEntries(assets),
  };
}

/** The operator publishes a version. `changes` spoils its manifest. */
function publish(version: string, contents: Contents, changes: object = {}) {
  offered.clear();
  for (const [path, content] of Object.entries(contents)) offered.set(`files/${path}`, bytes(content));
  // `changes` comes last and replaces whole fields: given `assets`, nothing of the computed list
  // is left.
  offered.set('project.manifest', encodeUtf8(JSON.stringify({ ...manifestOf(version, contents), ...changes })));
}

/** The store brings an app onto the phone. */
async function install(version: string, contents: Contents, changes: object = {}) {
  const files = new DiskFiles(disk);
  // Writes to the package folder alone. An update downloaded earlier stays on the disk, as when
  // the store replaces an app.
  for (const [path, content] of Object.entries(contents)) await files.write(files.packagePath + path, bytes(content));
  await files.write(
    `${files.packagePath}project.manifest`,
    JSON.stringify({ ...manifestOf(version, contents), ...changes }),
  );
}

/** The player opens the app; `stored` is what the run before has left, `elsewhere` what other servers answer. */
async function open(stored?: string | null, elsewhere: Record<string, unknown> = {}) {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const platform = new FakeApp(PlatformType.IOS);
  const files = new DiskFiles(disk, stored);
  // Has to be set before the page opens, since HotUpdate picks up its files once, when it is
  // created.
  platform.files = files;
  Object.assign(platform.downloads, elsewhere);
  const game = await openPage({ platform });
  /** Files and downloads take time of the real clock. */
  const until = (isSo: () => boolean) =>
    vi.waitFor(
      async () => {
        // Each look moves the game's clock on by 20 ms, while the 5 ms between looks are real time
        // for disk and network.
        await game.pass(20);
        // Throwing is what makes `waitFor` look again; the message shows the source of the
        // condition if time runs out.
        if (!isSo()) throw new Error(`Still not so: ${isSo}`);
      },
      { timeout: 10_000, interval: 5 },
    );
  return { game, files, until };
}

/** Lets an update run to its end, and the app start again. */
async function update(stored?: string | null) {
  const { game, files, until } = await open(stored);
  await until(() => files.restarts === 1);
  // Launcher reports every failed start, and a found update counts as one, so the test has to
  // expect this error.
  game.expectError('needUpdate');
  const searchPaths = nodeHost.storage.getItem('HotUpdateSearchPaths');
  await game.end();
  return searchPaths;
}

const reads = (game: Game, text: string) => game.isVisible('info') && game.text('info').includes(text);
/** What was downloaded of the version itself. */
const assets = () => requests.filter((path) => path.startsWith('files/')).map((path) => path.slice(6));

test('an app that is up to date starts the game', async () => {
  await install('1.6', { 'main.js': 'old' });
  publish('1.6', { 'main.js': 'old' });
  const { game, files, until } = await open();
  await until(() => game.isOpen(UILogin));
  expect(requests).toEqual(['project.manifest']);
  expect(files.restarts).toBe(0);
});

test('a new version is brought to the phone and runs from the next start on', async () => {
  await install('1.6', { 'main.js': 'old', 'same.js': 'same' });
  const pictures = zipSync({ 'a.png': encodeUtf8('A'), 'more/b.png': encodeUtf8('B') });
  publish('1.6.1', { 'main.js': 'new', 'same.js': 'same', 'art/all.zip': pictures });

  const { game, files, until } = await open();
  await until(() => reads(game, 'Update finished. '));
  game.expectError('needUpdate');
  expect(game.text('fileLabel')).toBe('2 / 2');
  // "new" has 3 bytes; the rest is the archive. The unchanged same.js counts neither here nor
  // among the 2 files.
  expect(game.text('byteLabel')).toBe(`${3 + pictures.length} / ${3 + pictures.length}`);
  expect(game.isVisible('retryBtn')).toBe(false);
  // Sorted because several downloads run at once and may be asked for in any order.
  expect(assets().sort()).toEqual(['art/all.zip', 'main.js']);
  // Together with the last look's 20 ms this stays below the RESTART_DELAY of 1000 ms; the next
  // 100 ms reach it.
  await game.pass(900);
  expect(files.restarts).toBe(0);
  await game.pass(100);
  expect(files.restarts).toBe(1);
  const stored = nodeHost.storage.getItem('HotUpdateSearchPaths');
  expect(JSON.parse(stored!).at(-1)).toBe(files.packagePath);
  await game.end();

  const next = await open(stored);
  await next.until(() => next.game.isOpen(UILogin));
  // same.js was not copied into the update: it is found in the app's own folder, last in the list.
  // The archive is unpacked where it lay, so its a.png becomes art/a.png.
  const run = ['main.js', 'same.js', 'art/a.png', 'art/more/b.png'].map((path) => next.files.find(path));
  expect(await Promise.all(run)).toEqual(['new', 'same', 'A', 'B']);
});

test('each update builds on the one before', async () => {
  await install('1', { 'main.js': '1', 'other.js': '1' });
  publish('2', { 'main.js': '2', 'other.js': '2', 'gone.js': '2' });
  const first = await update();
  requests = [];
  publish('3', { 'main.js': '3', 'other.js': '2' });
  const second = await update(first);
  expect(assets()).toEqual(['main.js']);
  // The new folder and the app's own. The folder of version 2 has dropped out of the list.
  expect(JSON.parse(second!)).toHaveLength(2);
  const files = new DiskFiles(disk, second);
  // other.js comes from the copy of version 2, which is why it wasn't downloaded again. gone.js
  // was removed from that copy, and version 1 had none to fall back on.
  expect(await Promise.all(['main.js', 'other.js', 'gone.js'].map((path) => files.find(path)))).toEqual([
    '3',
    '2',
    null,
  ]);
});

test('a damaged file is not accepted, and the player can fetch it again', async () => {
  await install('1', { 'main.js': 'old' });
  publish('2', { 'main.js': 'new', 'other.js': 'other' });
  // As long as "new", so only the digest can tell them apart.
  offered.set('files/main.js', encodeUtf8('bad'));
  const { game, files, until } = await open();
  await until(() => game.isVisible('retryBtn'));
  game.expectError('needUpdate');
  expect(game.text('info')).toContain('Update failed. 1 of 2');
  // The launcher's own button stays hidden after "needUpdate"; trying again is left to the update
  // view.
  expect(game.isVisible('button')).toBe(false);
  await game.pass(2000);
  expect(files.restarts).toBe(0);

  offered.set('files/main.js', encodeUtf8('new'));
  requests = [];
  await game.tap('retryBtn');
  await until(() => files.restarts === 1);
  // The manifest is still known from the first try, and other.js waits among the downloads with
  // the right digest.
  expect(requests).toEqual(['files/main.js']);
  expect(await files.find('main.js')).toBe('new');
});

test('a download that stops arriving ends in another try', async () => {
  await install('1', {});
  publish('2', { 'main.js': 'new' });
  // Sends 2 of the 3 bytes and leaves the response open. `write` returns true here, which keeps
  // the server from answering as usual.
  answer = (path, response) => path === 'files/main.js' && response.writeHead(200).write('ne');
  const { game, until } = await open();
  await until(() => game.text('byteLabel') === '2 / 3');
  game.expectError('needUpdate');
  await game.pass(20_000, 1000);
  await until(() => game.isVisible('retryBtn'));
  // The 2 bytes were taken back when the download failed; otherwise the next try would count them
  // twice.
  expect(game.text('byteLabel')).toBe('0 / 3');
});

/**
 * A complete entry, so that in the rows below the path alone is what parseManifest refuses.
 */
const asset = { size: 3, md5: bytesToHex(md5(encodeUtf8('bad'))) };

test.each([
  ['leaves its folder', { assets: { '../evil.js': asset } }],
  ['leaves it on the way', { assets: { 'a/../../evil.js': asset } }],
  ['starts at the root', { assets: { '/evil.js': asset } }],
  ['hides behind another name', { assets: { 'good.js': { ...asset, path: '..\\evil.js' } } }],
  ['is to be searched elsewhere', { searchPaths: ['../../'] }],
  ['can’t be checked', { assets: { 'evil.js': { size: 3 } } }],
])('nothing is taken from a version with a file that %s', async (_, changes) => {
  await install('1', { 'main.js': 'old' });
  publish('2', { 'main.js': 'new' }, changes);
  const { game, until } = await open();
  await until(() => game.isVisible('button'));
  game.expectError('needRetry');
  expect(assets()).toEqual([]);
  // The manifest is refused as a whole during the check, before the folder for downloads is even
  // made.
  expect(await readdir(disk)).toEqual(['package']);
});

test('an archive can’t write outside of its folder', async () => {
  await install('1', {});
  // The manifest is right about the archive, so its digest passes and only the check while
  // unpacking can stop it. From data/rovuvedor-remote-asset/a/ three steps up lead to `disk`
  // itself, where the last line looks.
  publish('2', { 'all.zip': zipSync({ '../../../evil.js': encodeUtf8('bad') }) });
  const { game, files, until } = await open();
  await until(() => game.isVisible('retryBtn'));
  game.expectError('needUpdate');
  expect(files.restarts).toBe(0);
  expect(await readdir(disk, { recursive: true })).not.toContain('evil.js');
});

test('the player can try again when the manifest can’t be had', async () => {
  await install('1', {});
  const { game, until } = await open();
  await until(() => game.isVisible('button'));
  game.expectError('needRetry');
  // The same version as the installed one, so the second try finds nothing newer and goes on to
  // the login.
  publish('1', {});
  await game.tap('button');
  await until(() => game.isOpen(UILogin));
});

test('a manifest that anybody on the way could have changed is not trusted', async () => {
  const remoteManifestUrl = 'http://cdn.example/project.manifest';
  await install('1', {}, { remoteManifestUrl });
  // This address would answer with a newer version. Had it been asked, the error would be
  // "needUpdate".
  const { game, until } = await open(null, { [remoteManifestUrl]: manifestOf('2', { 'evil.js': 'bad' }) });
  await until(() => game.isVisible('button'));
  game.expectError('needRetry');
});

test('a check without a manifest in the app, or during another one, wants another try', async () => {
  publish('1', {});
  const { game, until } = await open();
  await until(() => game.isVisible('button'));
  game.expectError('needRetry');

  // The failed read left no local manifest behind, so the next check reads the file again and
  // finds it.
  await install('1', {});
  const hotUpdate = game.node.getComponentInChildren(HotUpdate)!;
  // Not awaited: it marks itself as running before its first wait, so the second call is turned
  // away at once.
  const check = hotUpdate.checkUpdatePromise();
  await expect(hotUpdate.checkUpdatePromise()).rejects.toBe('needRetry');
  expect(await check).toBe(true);
});

test('a newer app from the store runs on its own files again', async () => {
  await install('1', { 'main.js': '1' });
  publish('2', { 'main.js': '2' });
  const stored = await update();
  // Version 2 still lies on the disk and in the stored list, but is older than the 3 that now
  // ships with the app.
  await install('3', { 'main.js': '3' });
  const { game, files, until } = await open(stored);
  await until(() => files.restarts === 1);
  // Without a stored list the next run begins with the app's own folder alone.
  expect(nodeHost.storage.getItem('HotUpdateSearchPaths')).toBeNull();
  game.expectError('needRetry');
});

// A missing part of B counts as 0, so 1.2.1 against 1.2 gives 1 - 0. Parts are compared as
// numbers: 10 - 9 gives 1, where text would put 1.10 first. For 1.2 and 1.2.0 the length decides.
test.each([
  ['1.2.1', '1.2', 1],
  ['1.2', '1.2.0', -1],
  ['1.10', '1.9', 1],
  ['1.6.3', '1.6.3', 0],
])('%s against %s gives %i', (a, b, expected) => {
  expect(HotUpdate.prototype.versionCompareHandle(a, b)).toBe(expected);
});
