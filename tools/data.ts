// Collects the game data and texts of all `*.data.ts` files.

import { createHash } from 'node:crypto';
import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { Converter } from 'opencc-js/cn2t';
import { buildDocuments, type DataSource, type GameDocuments } from '../src/app/data/buildDocuments';
import { ROOT } from './cache';
import { writeGenerated } from './gather';

const generated = join(ROOT, 'src/generated');

async function readSources(): Promise<DataSource[]> {
  const files = readdirSync(join(ROOT, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.data.ts'))
    .sort();
  return Promise.all(
    files.map(async (file) => {
      const { default: declarations } = await import(pathToFileURL(join(ROOT, 'src', file)).href);
      if (!Array.isArray(declarations)) throw new Error(`src/${file} has no "export default [ … ]"`);
      return { file: `src/${file}`, declarations };
    }),
  );
}

let built: Promise<GameDocuments> | undefined;

/** All game data and texts; read once for each run of the tool. */
function collectGameData(): Promise<GameDocuments> {
  built ??= readSources().then((sources) => buildDocuments(sources, Converter({ from: 'cn', to: 'tw' })));
  return built;
}

/** JSON documents for the asset bundles: bundle name to documents by asset path. */
export async function collectDocuments(): Promise<Map<string, Record<string, unknown>>> {
  const { tables, chinese, english, traditional } = await collectGameData();
  return new Map([
    [
      'resources-dynamic',
      {
        'config/data': tables,
        'configLang/ui': chinese,
        'configLang/data_ch': english,
        'configLang/data_tr': traditional,
      },
    ],
  ]);
}

/** Writes what others read: the text keys' types, the data for the local server and the settings it hands out. */
export async function writeGameData() {
  const { tables, dynamic, chinese } = await collectGameData();

  const keys = Object.entries(chinese).map(
    ([key, text]) =>
      `  /** ${text.replaceAll('*/', '* /').replaceAll('\n', ' ')} */\n  ${JSON.stringify(key)}: string;\n`,
  );
  writeGenerated(
    'I18nUITextKeys.ts',
    `/** The interface texts by key. */\nexport interface I18nUITextKeys {\n${keys.join('')}}\n`,
  );

  const settings = JSON.stringify(dynamic);
  const dynamicVersion = createHash('sha1').update(settings).digest('hex').slice(0, 8);
  writeGenerated(`public/dynamic/${dynamicVersion}/Dynamic.json`, settings);
  for (const version of readdirSync(join(generated, 'public/dynamic'))) {
    if (version !== dynamicVersion) rmSync(join(generated, 'public/dynamic', version), { recursive: true });
  }
  writeGenerated('gameData.json', JSON.stringify({ dynamicVersion, tables }));
}
