import { join } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';
import type { Places } from '../../src/engine/miniGame/Files';
import { ROOT } from '../cache';
import { NOTICES, withNotices } from '../notices';

const FIRST = join(ROOT, 'src/game/miniGame.ts');
const SCRIPTS = join(ROOT, 'src/game/scripts.ts');

/** The host's global object, whose members aren't always names of their own. */
const GLOBAL = '$game';
const FIND_GLOBAL = `var ${GLOBAL} = typeof GameGlobal === 'object' ? GameGlobal : globalThis;`;
/** What code expects as global names and finds as members of that object. */
const MEMBERS = ['Intl', 'navigator', 'performance', 'queueMicrotask', 'TextEncoder', 'TextDecoder', 'QSDK', 'VERIFY'];

/** Runs before all else. What the operator's files export becomes global, unless they have seen to it themselves. */
const ENTRY = `${FIND_GLOBAL}
if (typeof wx === 'object') ${GLOBAL}.wx = wx;
if (typeof tt === 'object') ${GLOBAL}.tt = tt;
if (typeof qq === 'object') ${GLOBAL}.qq = qq;
if (typeof qg === 'object') ${GLOBAL}.qg = qg;
var sdk = require('./qsdk.js');
if (!${GLOBAL}.QSDK) ${GLOBAL}.QSDK = sdk.QSDK || sdk;
var verify = require('./verify.js');
if (!${GLOBAL}.VERIFY) ${GLOBAL}.VERIFY = verify.VERIFY || verify;
require('./first.js');
`;

/** Nothing of this runs there, and some of it couldn't even be loaded. */
const LEFT_OUT = /browserAll|webworkerAll|^@pixi\/sound$|views\/gallery$/;
const NOTHING = '\0nothing';

const withoutPages: Plugin = {
  name: 'without-pages',
  enforce: 'pre',
  resolveId: (id) => (LEFT_OUT.test(id) ? NOTHING : null),
  load: (id) => (id === NOTHING ? 'export {}' : null),
};

/** Packages share nothing but the global object for sure. */
const SHARED = `(typeof GameGlobal=='object'?GameGlobal:globalThis).$first`;

/** Beside the packages. */
const WATCHER_FILE = '../watcher.js';
/** Sees the game, but is no part of it. */
const WATCHER = /[/\\]tests[/\\]/;

/** The code as files: what the first scene needs, and all the rest. A watcher becomes a file of its own. */
export async function buildScripts(places: Places, watcher?: string): Promise<Record<string, string>> {
  const result = (await build({
    configFile: false,
    envDir: false,
    root: ROOT,
    publicDir: false,
    logLevel: 'warn',
    plugins: [withoutPages, withNotices],
    define: {
      globalThis: GLOBAL,
      ...Object.fromEntries(MEMBERS.map((name) => [name, `${GLOBAL}.${name}`])),
      'import.meta.env.VITE_PLACES': JSON.stringify(JSON.stringify(places)),
      'import.meta.url': '""',
    },
    // Code of one file that asks for another needs no help of a page.
    ssr: { target: 'webworker', noExternal: true },
    build: {
      ssr: true,
      minify: true,
      // Hosts fill in what libraries lack, but no syntax.
      target: 'es2015',
      write: false,
      rolldownOptions: {
        input: { first: FIRST, scripts: SCRIPTS, ...(watcher && { watcher }) },
        // Objects are made so often that plain assignments count on phones.
        transform: { target: 'es2015', assumptions: { setPublicClassFields: true } },
        preserveEntrySignatures: 'allow-extension',
        output: {
          format: 'cjs',
          banner: FIND_GLOBAL,
          entryFileNames: '[name].js',
          codeSplitting: {
            groups: [
              { name: 'first', test: (id: string) => id === FIRST || id === NOTHING, priority: 2 },
              { name: 'scripts', test: (id: string) => !WATCHER.test(id), priority: 1 },
            ],
          },
        },
      },
    },
  })) as Rolldown.RolldownOutput;
  const code = Object.fromEntries(
    result.output.map((file) => [file.fileName, 'code' in file ? file.code : String(file.source)]),
  );
  const withShared = (file: string) => code[file].replace(/require\(["'`]\.\/first\.js["'`]\)/g, SHARED);
  return {
    'game.js': ENTRY,
    'first.js': `${code['first.js']}\n${SHARED}=exports;`,
    'scripts/game.js': withShared('scripts.js'),
    [NOTICES]: code[NOTICES],
    ...(watcher && { [WATCHER_FILE]: withShared('watcher.js') }),
  };
}
