import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, sep } from 'node:path';
import { ROOT } from './cache';
import { fileOf, importsOf } from './imports';
import { memberOf } from './managers';

/** Names the state of the sources that `src/generated` was made of. */
const STAMP = join(ROOT, 'src/generated/sources.txt');
/** What the generators read, together with all that it imports. */
const READ = /\.(records|data)\.ts$|\.prefab\.tsx$|[/\\]art(\.ts$|[/\\])/;
const ALWAYS = ['tools/generateAll.ts', 'src/ui/kit/jsx-runtime.ts', 'package-lock.json'];

/** Another text whenever the generators would make something else. */
export function stateOfSources(): string {
  const hash = createHash('sha1');
  const files = [...filesIn('src'), ...filesIn('tests').filter((file) => READ.test(file))];
  // Of the others it counts only where they are: layouts find their classes by name.
  hash.update(files.join());
  for (const file of files) if (file.endsWith('Manager.ts')) hash.update(memberOf(join(ROOT, file)));
  const read = new Set([...ALWAYS, ...files.filter((file) => READ.test(file))]);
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

export function isUpToDate() {
  return existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stateOfSources();
}

export function remember(state: string) {
  writeFileSync(STAMP, state);
}
