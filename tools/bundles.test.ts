/*
 * Runs the real bundle build on small features that each test writes into a temporary folder, then
 * checks the index and atlas pages read back from disk. The helpers share one folder, which is new
 * for each test and gone after it, so they work only while a test runs. Each check follows the
 * same path: sources go into src, the build fills out, and the index says which page and place a
 * picture has.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { BundleIndex } from '../src/engine/bundleFormat';
import { buildBundles } from './bundles';
import { ROOT } from './cache';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'bundles-'));
});

afterEach(() => rmSync(folder, { recursive: true }));

function write(path: string, content: string | Buffer) {
  const file = join(folder, 'src', path);
  mkdirSync(join(file, '..'), { recursive: true });
  writeFileSync(file, content);
}

/**
 * The pictures are TypeScript source, pasted into the module as it stands. The import has to be
 * relative because the feature lies in the temporary folder, outside the project.
 */
function writeArt(feature: string, pictures: string) {
  const tools = relative(join(folder, 'src', feature), join(ROOT, 'tools/art'));
  write(
    `${feature}/art.ts`,
    `import { art, drawing } from '${tools}';\nexport default art('resources-pond', {${pictures}});\n`,
  );
}

const square = (colour: string, more = '') =>
  `drawing(20, 10, '<rect width="20" height="10" fill="${colour}"/>', { scale: 2${more} })`;

function png(width: number, height: number, colour: string) {
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  context.fillStyle = colour;
  context.fillRect(0, 0, width, height);
  return canvas.toBuffer('image/png');
}

const output = () => join(folder, 'out');

/**
 * The state of the last build is kept in the cache under a name hashed from the output path, so a
 * new folder starts without one and a second call within a test finds it. Without onCatalogue, the
 * project's generated catalogue stays untouched.
 */
function build() {
  return buildBundles({
    source: join(folder, 'src'),
    output: output(),
    documents: async () => new Map([['resources-pond', { 'config/pond': { depth: 3 } }]]),
    layouts: async () => ({ packs: new Map(), mistakes: [] }),
  });
}

function readIndex(): BundleIndex {
  return JSON.parse(readFileSync(join(output(), 'resources-pond/index.json'), 'utf8'));
}

/** Colour in the middle of a picture, as the client's atlas has it. */
async function colourOf(path: string) {
  const index = readIndex();
  const { page, x, y, width, height } = index.frames[path];
  const context = createCanvas(1, 1).getContext('2d');
  const image = await loadImage(join(output(), 'resources-pond', index.pages[page].file));
  // Shifts the page so that the middle of the frame falls on the only pixel; channels then shrink
  // from 0–255 to 0–5, which forgives small changes of colour.
  context.drawImage(image, -(x + width / 2), -(y + height / 2));
  return [...context.getImageData(0, 0, 1, 1).data].map((value) => Math.round(value / 51));
}

test('drawings and files of all features lie in the atlas, files in the place of drawings', async () => {
  writeArt('carp', `frog: ${square('#f00')}, 'deep/carp': ${square('#0f0', ', sliced: [1, 2, 3, 4]')}`);
  writeArt('newt', `frog: ${square('#ff0')}, 'deep/frog': ${square('#fff')}`);
  write('carp/art/gold/carp.png', png(60, 30, '#00f'));
  write('carp/art/reed@2x.png', png(8, 16, '#0ff'));

  expect((await build()).mistakes).toEqual([]);

  const { frames } = readIndex();
  const paths = ['frog', 'deep/carp', 'reed', 'deep/frog'].map((path) => `altas/${path}/spriteFrame`);
  expect(Object.keys(frames)).toEqual(paths);
  // The file is 60 pixels wide for a drawing of 20, hence scale 3; the slices still come from the
  // drawing.
  expect(frames[paths[1]]).toMatchObject({ width: 60, height: 30, scale: 3, sliced: [1, 2, 3, 4] });
  expect(frames[paths[2]]).toMatchObject({ width: 8, height: 16, scale: 2 });
  expect(await colourOf(paths[0])).toEqual([5, 5, 0, 5]);
  expect(await colourOf(paths[1])).toEqual([0, 0, 5, 5]);
});

test('builds only what changed', async () => {
  writeArt('carp', `frog: ${square('#f00')}`);
  expect((await build()).changed).toEqual(['resources-pond']);
  const times = () =>
    readdirSync(output(), { recursive: true, encoding: 'utf8' }).map((file) => statSync(join(output(), file)).mtimeMs);
  const before = times();
  expect((await build()).changed).toEqual([]);
  // The listing includes index.json and the bundle's folder, so even rewriting equal content would
  // show.
  expect(times()).toEqual(before);

  const { pages } = readIndex();
  writeArt('carp', `frog: ${square('#00f')}`);
  expect((await build()).changed).toEqual(['resources-pond']);
  expect(readIndex().pages).not.toEqual(pages);

  // Someone else's run may have put its own files there.
  rmSync(join(output(), 'resources-pond', readIndex().json['config/pond']));
  // The sources are the same as before: the missing file alone makes the build distrust its saved
  // state.
  expect((await build()).changed).toEqual(['resources-pond']);
});

test('a picture that can not be drawn is named each time, and the others are there', async () => {
  writeArt('carp', `frog: ${square('#f00')}, ghost: drawing(32, 32, '{{no-such-emoji}}')`);
  // A build with mistakes saves an empty key, so the second run can't pass as unchanged and lose
  // the message.
  for (let run = 0; run < 2; run++) {
    expect((await build()).mistakes).toEqual([
      expect.stringContaining('resources-pond: ghost: no emoji "no-such-emoji"'),
    ]);
    expect(Object.keys(readIndex().frames)).toEqual(['altas/frog/spriteFrame']);
  }
});

test('what a studio exports takes the place of drawn skeletons and written sounds', async () => {
  writeArt('carp', `frog: ${square('#f00')}`);
  // Red on the left and green on the right, packed turned by 90 degrees.
  const canvas = createCanvas(20, 40);
  const context = canvas.getContext('2d');
  context.fillStyle = '#0f0';
  context.fillRect(0, 0, 20, 20);
  context.fillStyle = '#f00';
  context.fillRect(0, 20, 20, 20);
  write('carp/art/spine/carp.png', canvas.toBuffer('image/png'));
  // The region is 40 by 20 but fills 20 by 40 in the page; turning it back brings the lower, red
  // half to the left.
  write('carp/art/spine/carp.atlas', 'carp.png\nsize: 20, 40\nfin\nbounds: 0, 0, 40, 20\nrotate: 90\n');
  write('carp/art/spine/carp.json', '{"skeleton":{"spine":"4.3.13"}}');
  write('carp/art/splash.mp3', Buffer.from('ID3'));

  expect((await build()).mistakes).toEqual([]);
  const { frames, skeletons, sounds } = readIndex();
  // File names are hashes of the content, so only the ending can be foretold.
  expect(skeletons['spine/carp']).toMatch(/\.json$/);
  expect(sounds['sounds/splash']).toMatch(/\.mp3$/);
  expect(Object.keys(frames)).toEqual(['altas/frog/spriteFrame', 'altas/fin/spriteFrame']);
  const { page, x, y, width, height } = frames['altas/fin/spriteFrame'];
  expect([width, height]).toEqual([40, 20]);
  const image = await loadImage(join(output(), 'resources-pond', readIndex().pages[page].file));
  const look = createCanvas(40, 20).getContext('2d');
  look.drawImage(image, -x, -y);
  const [red, green] = look.getImageData(5, 10, 1, 1).data;
  expect(red > 200 && green < 50).toBe(true);
});
