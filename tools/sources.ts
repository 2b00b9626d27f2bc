import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import { ROOT } from './cache';
import { fileOf, importsOf } from './imports';
import { memberOf } from './managers';

/** Lies in a folder that was made, and names the state of the sources that it was made of. */
const STAMP = 'sources.txt';
const GENERATED = join(ROOT, 'src/generated');
/** What the generators read, together with all that it imports. */
const READ = /\.(records|data)\.ts$|\.prefab\.tsx$|[/\\]art(\.ts$|[/\\])/;
const ALWAYS = ['tools/generateAll.ts', 'src/ui/kit/jsx-runtime.ts', 'package-lock.json'];

/** Another text whenever the generators, or what else makes something of the same sources, would make something else. */
export function stateOfSources(...makers: string[]): string {
  const hash = createHash('sha1');
  const files = [...filesIn('src'), ...filesIn('tests').filter((file) => READ.test(file))];
  // Of the others it counts only where they are: layouts find their classes by name.
  hash.update(files.join());
  for (const file of files) if (file.endsWith('Manager.ts')) hash.update(memberOf(join(ROOT, file)));
  const read = new Set([...ALWAYS, ...makers, ...files.filter((file) => READ.test(file))]);
  for (const file of read) {
    const path = join(ROOT, file);
    hash.update(readFileSync(path));
    if (!/\.tsx?$/.test(file)) continue;
    for (const target of importsOf(path)) {
      const found = fileOf(target)?.slice(ROOT.length + 1);
      if (found && !isGenerated(found)) read.add(found);
    }
  }
  return hash.digest('hex');
}

function filesIn(folder: string) {
  return readdirSync(join(ROOT, folder), { recursive: true, encoding: 'utf8' })
    .map((file) => join(folder, file))
    .filter((file) => /\.\w+$/.test(file) && !file.endsWith('.test.ts') && !isGenerated(file))
    .sort();
}

const isGenerated = (file: string) => file.startsWith(join('src', 'generated', sep));

export function isMadeOf(state: string, folder = GENERATED) {
  const stamp = join(folder, STAMP);
  return existsSync(stamp) && readFileSync(stamp, 'utf8') === state;
}

export function remember(state: string, folder = GENERATED) {
  writeFileSync(join(folder, STAMP), state);
}

/** Before anything there is written: what fails halfway is made of nothing known. */
export function forget(folder = GENERATED) {
  rmSync(join(folder, STAMP), { force: true });
}
