// Writes a class for every record that the `*.records.ts` files declare.

import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { register } from 'tsx/esm/api';
import { ROOT } from './cache';
import { type RecordsFile, renderReadShortAscii, renderRecords } from './renderRecords';

/** Generates all records. Can be called again after a change. */
export async function generateRecords(): Promise<void> {
  const records = renderRecords(await readDeclarations('src'));
  writeFolder('src/generated/records', records.set('readShortAscii.ts', renderReadShortAscii()));
  // The tests' own records, which no client carries.
  writeFolder('src/generated/testRecords', renderRecords(await readDeclarations('tests')));
}

async function readDeclarations(folder: string): Promise<RecordsFile[]> {
  const paths = readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .filter((path) => path.endsWith('.records.ts'))
    .sort();
  // A namespace of its own makes each call load the files anew.
  const loader = register({ namespace: `records-${performance.now()}` });
  const files: RecordsFile[] = [];
  try {
    // One after the other, so that requests which several files add to an entity always come in the same order.
    for (const path of paths) {
      const file = join(ROOT, folder, path);
      const { default: _, ...declarations } = await loader.import(pathToFileURL(file).href, import.meta.url);
      files.push({ path, source: readFileSync(file, 'utf8'), declarations });
    }
  } finally {
    await loader.unregister();
  }
  return files;
}

/** Leaves files alone that are the same as before, so that nothing that watches them starts over. */
function writeFolder(folder: string, files: Map<string, string>) {
  const path = join(ROOT, folder);
  mkdirSync(path, { recursive: true });
  const present = new Set(readdirSync(path));
  for (const name of present) {
    if (!files.has(name)) rmSync(join(path, name));
  }
  for (const [name, code] of files) {
    const file = join(path, name);
    if (!present.has(name) || readFileSync(file, 'utf8') !== code) writeFileSync(file, code);
  }
}
