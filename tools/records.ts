// Writes a class for every record that the `*.records.ts` files declare.

import { readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from './cache';
import { writeGenerated } from './gather';
import { type RecordsFile, renderReadShortAscii, renderRecords } from './renderRecords';

/** Generates all records. */
export async function generateRecords(): Promise<void> {
  const records = renderRecords(await readDeclarations('src'));
  writeFolder('records', records.set('readShortAscii.ts', renderReadShortAscii()));
  // The tests' own records, which no client carries.
  writeFolder('testRecords', renderRecords(await readDeclarations('tests')));
}

async function readDeclarations(folder: string): Promise<RecordsFile[]> {
  const paths = readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((path) => path.endsWith('.records.ts'))
    .sort();
  const files: RecordsFile[] = [];
  // One after the other, so that requests which several files add to an entity always come in the same order.
  for (const path of paths) {
    const file = join(ROOT, folder, path);
    const { default: _, ...declarations } = await import(pathToFileURL(file).href);
    files.push({ path, source: readFileSync(file, 'utf8'), declarations });
  }
  return files;
}

function writeFolder(folder: string, files: Map<string, string>) {
  for (const [name, code] of files) writeGenerated(`${folder}/${name}`, code);
  const path = join(ROOT, 'src/generated', folder);
  for (const name of readdirSync(path)) if (!files.has(name)) rmSync(join(path, name));
}
