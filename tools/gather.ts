import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, sep } from 'node:path';
import { ROOT } from './cache';

/** What lower folders add comes first, so that features find what they add to. */
const FOLDERS = ['net', 'app', 'platform', 'ui', 'items', 'features', 'mainscreen'];
const placeOf = (file: string) => FOLDERS.indexOf(file.split('/')[0]);

/**
 * Writes `src/generated/<name>.ts`: one list of all that the files with this ending export as their default lists.
 * With an empty `spread` each default export is one element. Plain imports work wherever the code runs.
 */
export function gather(ending: string, name: string, spread = '...') {
  const files = readdirSync(join(ROOT, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith(ending))
    .map((file) => file.replaceAll(sep, '/').replace(/\.ts$/, ''))
    .sort()
    .sort((a, b) => placeOf(a) - placeOf(b));
  const imports = files.map((file, index) => `import list${index} from '../${file}';\n`);
  const lists = files.map((_, index) => `  ${spread}list${index},\n`);
  const content = `${imports.join('')}\nexport default [\n${lists.join('')}];\n`;
  writeGenerated(`${name}.ts`, content);
}

/** Writes a file of `src/generated`, unless it is the same as before: somebody may watch it. */
export function writeGenerated(name: string, content: string) {
  const target = join(ROOT, 'src/generated', name);
  if (existsSync(target) && readFileSync(target, 'utf8') === content) return;
  mkdirSync(dirname(target), { recursive: true });
  writeFileSync(target, content);
}
