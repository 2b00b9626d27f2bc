// npm run build -- wechat (bytedance, qq, huawei): the folder that the host's own tool opens.
import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { version } from '../../package.json';
import { buildBundles, CLIENT } from '../bundles';
import { ROOT } from '../cache';
import { START } from '../homes';
import { toTrueType } from './fonts';
import { MINI_GAME_FORMATS } from './formats';
import { KINDS, type Package } from './kinds';
import { buildScripts } from './scripts';

/** Bytes that the hosts take. */
const FIRST_PACKAGE = 4e6;
const ALL_PACKAGES = 20e6;

const BUNDLES = join(ROOT, '.cache/miniGame/bundles');
/** What the first scene shows. */
const FIRST_BUNDLES = ['resources-startSpine', 'resources-firstScene'];
/** For people who make panels. */
const SAMPLES = 'gallery';
/** What every player needs in his first minutes comes in packages, also where there is a content network. */
const ALWAYS_PACKED = [START, 'resources-atlas', 'login', 'mainscreen', 'boxes', 'equipment'];

/** Played and shown by files of the operator; these are for trying the game without them. */
const OPERATOR_FILES = {
  'qsdk.js': process.env.MINI_GAME_QSDK ?? join(ROOT, 'tools/miniGame/trial/qsdk.js'),
  'verify.js': process.env.MINI_GAME_VERIFY ?? join(ROOT, 'tools/miniGame/trial/verify.js'),
};

interface BuildOptions {
  outDir?: string;
  /** A module that runs with the game's scripts: the eyes of a test. */
  extra?: string;
}

export async function buildMiniGame(kind: string, { outDir = join(ROOT, 'dist', kind), extra }: BuildOptions = {}) {
  const hostFiles = KINDS[kind];
  if (!hostFiles) throw new Error(`There is no host ${kind}, only ${Object.keys(KINDS).join(', ')}`);
  const { mistakes } = await buildBundles({
    ...CLIENT,
    onCatalogue: undefined,
    output: BUNDLES,
    formats: MINI_GAME_FORMATS,
  });
  if (mistakes.length > 0) throw new Error(mistakes.join('\n'));

  for (const folder of [outDir, `${outDir}-network`]) rmSync(folder, { recursive: true, force: true });
  const write = (file: string, content: string | Buffer) => {
    mkdirSync(dirname(join(outDir, file)), { recursive: true });
    writeFileSync(join(outDir, file), content);
  };

  const names = readdirSync(BUNDLES).filter((name) => name !== SAMPLES);
  const network = process.env.VITE_CDN && `${outDir}-network`;
  const networkPath = `mini/${fingerprint(names)}/`;
  const isPacked = (name: string) => !network || ALWAYS_PACKED.includes(name);
  const packed = names.filter((name) => !FIRST_BUNDLES.includes(name) && isPacked(name));
  const packages: Package[] = [
    { name: 'scripts', root: 'scripts/' },
    ...packed.map((name) => ({ name, root: `bundles/${name}/` })),
  ];
  for (const name of names) {
    const isHere = FIRST_BUNDLES.includes(name) || isPacked(name);
    copyBundle(name, join(isHere ? outDir : join(network!, networkPath), 'bundles', name));
  }
  // Hosts want each package to have something to run.
  for (const { root } of packages) write(`${root}game.js`, '');
  if (!network) cpSync(join(ROOT, 'src/generated/public/dynamic'), join(outDir, 'dynamic'), { recursive: true });

  const places = { first: FIRST_BUNDLES, packages: packed, network: networkPath };
  for (const [file, code] of Object.entries(await buildScripts(places, extra))) {
    write(file, code);
  }
  for (const [file, source] of Object.entries(OPERATOR_FILES)) write(file, readFileSync(source));
  const { resolve } = createRequire(import.meta.url);
  for (const [name, weight] of Object.entries({ normal: 700, bold: 900 })) {
    const woff = readFileSync(resolve(`@fontsource/nunito/files/nunito-latin-${weight}-normal.woff`));
    write(`fonts/${name}.ttf`, toTrueType(woff));
  }
  for (const [file, content] of Object.entries(hostFiles(packages, version))) {
    write(file, JSON.stringify(content, null, 2));
  }
  return checkSizes(outDir, packages);
}

/** Changes with every bundle: games of other versions go on finding what belongs to them. */
function fingerprint(names: string[]) {
  const all = createHash('sha1');
  for (const name of names) all.update(readFileSync(join(BUNDLES, name, 'index.json')));
  return all.digest('hex').slice(0, 12);
}

/** The files that a bundle's index names, without those of earlier builds. */
function copyBundle(name: string, target: string) {
  const folder = join(BUNDLES, name);
  const index = readFileSync(join(folder, 'index.json'), 'utf8');
  const isUsed = (path: string) =>
    path === folder || path.endsWith('index.json') || index.includes(path.split('/').at(-1)!);
  cpSync(folder, target, { recursive: true, filter: isUsed });
}

function sizeOf(path: string): number {
  if (!existsSync(path)) return 0;
  if (!statSync(path).isDirectory()) return statSync(path).size;
  return readdirSync(path).reduce((sum, file) => sum + sizeOf(join(path, file)), 0);
}

/** Bytes of the first package and of all; fails when the hosts would refuse them. */
function checkSizes(outDir: string, packages: Package[]) {
  const all = sizeOf(outDir);
  const first = all - packages.reduce((sum, { root }) => sum + sizeOf(join(outDir, root)), 0);
  if (first > FIRST_PACKAGE) throw new Error(`The first package has ${first} bytes, and hosts take ${FIRST_PACKAGE}`);
  if (all > ALL_PACKAGES) {
    throw new Error(
      `The packages have ${all} bytes, and hosts take ${ALL_PACKAGES}: VITE_CDN moves bundles out of them`,
    );
  }
  return { first, all };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const [kind] = process.argv.slice(2);
  const { first, all } = await buildMiniGame(kind);
  console.log(`dist/${kind}: first package ${(first / 1e6).toFixed(2)} MB, all ${(all / 1e6).toFixed(2)} MB`);
  if (!process.env.VITE_SERVERS) console.warn('Without VITE_SERVERS the game starts, but finds no server.');
}
