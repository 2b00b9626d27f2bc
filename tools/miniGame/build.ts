// npm run build -- wechat (bytedance, qq, huawei): the folder that the host's own tool opens.
import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { version } from '../../package.json';
import type { Places } from '../../src/engine/miniGame/Files';
import { FIRST_BUNDLES } from '../../src/game/firstBundles';
import { readFeatureArt } from '../art/features';
import { draw } from '../art/render';
import { buildBundles, CLIENT } from '../bundles';
import { ROOT } from '../cache';
import { SHARED, START } from '../homes';
import { forget, isMadeOf, remember, stateOfSources } from '../sources';
import { toTrueType } from './fonts';
import { MINI_GAME_FORMATS } from './formats';
import { KINDS, type Package } from './kinds';
import { drawHostPictures, drawNetworkPictures } from './pictures';
import { buildScripts } from './scripts';

/** Bytes that the hosts take. */
const FIRST_PACKAGE = 4e6;
const ALL_PACKAGES = 20e6;

const BUNDLES = join(ROOT, '.cache/miniGame/bundles');
/** What the first scene shows. */
const FIRST: readonly string[] = FIRST_BUNDLES;
/** What players need in their first minutes comes in packages, all else from the content network. */
const SOON = [START, SHARED, 'login', 'mainscreen', 'boxes', 'equipment'];
/** For people who make panels. */
const SAMPLES = 'gallery';
/** The game's sign, 192 pixels wide as hosts want it, and the picture of the contact button that one of them draws. */
const ICON = 192;
const CONTACT = 'fn_service';

interface BuildOptions {
  outDir?: string;
  /** A module that sees the game from outside, for tests: it is written beside the packages, as "watcher.js". */
  watcher?: string;
}

/**
 * Writes the packages, and beside them what belongs on the content network. Gives the bytes of the first package and of
 * all; fails when the hosts would refuse them.
 */
export async function buildMiniGame(kind: string, { outDir = join(ROOT, 'dist', kind), watcher }: BuildOptions = {}) {
  const network = `${outDir}-network`;
  for (const folder of [outDir, network]) rmSync(folder, { recursive: true, force: true });

  const places = placeBundles(await listBundles());
  const packages: Package[] = [
    { name: 'scripts', root: 'scripts/' },
    ...places.packages.map((name) => ({ name, root: `bundles/${name}/` })),
  ];
  for (const name of [...places.first, ...places.packages]) copyBundle(name, outDir);
  for (const name of places.others) copyBundle(name, join(network, places.network));
  cpSync(join(ROOT, 'src/generated/public/dynamic'), join(network, 'dynamic'), { recursive: true });
  writeFiles(network, await drawNetworkPictures());

  writeFiles(outDir, {
    // Hosts want each package to have something to run.
    ...Object.fromEntries(packages.map(({ root }) => [`${root}game.js`, ''])),
    ...(await buildScripts(places, watcher)),
    ...readOperatorFiles(),
    ...readFonts(),
    ...(await drawPictures()),
    ...KINDS[kind](packages, version),
  });
  return checkSizes(outDir, packages);
}

function writeFiles(folder: string, files: Record<string, string | Buffer>) {
  for (const [file, content] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, file)), { recursive: true });
    writeFileSync(join(folder, file), content);
  }
}

// ---- The asset bundles

async function listBundles() {
  const options = { ...CLIENT, onCatalogue: undefined, output: BUNDLES, formats: MINI_GAME_FORMATS };
  const state = stateOfSources('tools/miniGame/formats.ts');
  if (!isMadeOf(state, BUNDLES)) {
    forget(BUNDLES);
    const { mistakes } = await buildBundles(options);
    if (mistakes.length > 0) throw new Error(mistakes.join('\n'));
    remember(state, BUNDLES);
  }
  const folders = readdirSync(BUNDLES, { withFileTypes: true }).filter((entry) => entry.isDirectory());
  return folders.map(({ name }) => name).filter((name) => name !== SAMPLES);
}

function placeBundles(names: string[]): Places & { others: string[] } {
  const later = names.filter((name) => !FIRST.includes(name));
  // The address changes with every bundle: games of other versions go on finding what belongs to them.
  const fingerprint = createHash('sha1');
  for (const name of names) fingerprint.update(readFileSync(join(BUNDLES, name, 'index.json')));
  return {
    first: FIRST,
    packages: later.filter((name) => SOON.includes(name)),
    others: later.filter((name) => !SOON.includes(name)),
    network: `mini/${fingerprint.digest('hex').slice(0, 12)}/`,
  };
}

/** The files that a bundle's index names, without those of earlier builds. */
function copyBundle(name: string, target: string) {
  const folder = join(BUNDLES, name);
  const index = readFileSync(join(folder, 'index.json'), 'utf8');
  for (const file of readdirSync(folder)) {
    if (file === 'index.json' || index.includes(file)) cpSync(join(folder, file), join(target, 'bundles', name, file));
  }
}

// ---- Other files

/** The operator's SDK and verification tool, which run before the game; without them, what is enough to try it. */
function readOperatorFiles() {
  return {
    'qsdk.js': readScript('MINI_GAME_QSDK', 'qsdk.js'),
    'verify.js': readScript('MINI_GAME_VERIFY', 'verify.js'),
  };
}

function readScript(setting: string, trial: string) {
  const file = process.env[setting] ?? join(ROOT, 'tools/miniGame/trial', trial);
  try {
    const script = readFileSync(file, 'utf8');
    // Only looks whether it can be read as one, which a page that was saved in its place can't.
    new Function(script);
    return script;
  } catch (error) {
    throw new Error(`${setting}: ${file}: ${(error as Error).message}`);
  }
}

function readFonts() {
  const { resolve } = createRequire(import.meta.url);
  const read = (weight: number) =>
    toTrueType(readFileSync(resolve(`@fontsource/nunito/files/nunito-latin-${weight}-normal.woff`)));
  return { 'fonts/normal.ttf': read(700), 'fonts/bold.ttf': read(900) };
}

async function drawPictures() {
  const [, icon] = /href="data:image\/svg\+xml,([^"]+)"/.exec(readFileSync(join(ROOT, 'index.html'), 'utf8'))!;
  const arts = await readFeatureArt(join(ROOT, 'src'), []);
  const contact = arts.flatMap(({ pictures }) => pictures).find(({ path }) => path.endsWith(CONTACT))!;
  return { 'icon.png': await draw(icon, ICON), 'kefu.png': await contact.png(), ...(await drawHostPictures()) };
}

// ---- Sizes

function sizeOf(path: string): number {
  if (!existsSync(path)) return 0;
  if (!statSync(path).isDirectory()) return statSync(path).size;
  return readdirSync(path).reduce((sum, file) => sum + sizeOf(join(path, file)), 0);
}

function checkSizes(outDir: string, packages: Package[]) {
  const all = sizeOf(outDir);
  const first = all - packages.reduce((sum, { root }) => sum + sizeOf(join(outDir, root)), 0);
  if (first > FIRST_PACKAGE) throw new Error(`The first package has ${first} bytes, and hosts take ${FIRST_PACKAGE}`);
  if (all > ALL_PACKAGES) throw new Error(`The packages have ${all} bytes, and hosts take ${ALL_PACKAGES}`);
  return { first, all };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const [kind] = process.argv.slice(2);
  try {
    const { first, all } = await buildMiniGame(kind);
    console.log(`dist/${kind}: first package ${(first / 1e6).toFixed(2)} MB, all ${(all / 1e6).toFixed(2)} MB`);
  } catch (error) {
    console.error((error as Error).message);
    process.exitCode = 1;
  }
}
