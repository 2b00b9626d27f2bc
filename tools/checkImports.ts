// Holds the order of the house: code imports only from its own folder and from those before it in this list.
// Types may come from anywhere.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize, sep } from 'node:path';

const ORDER = ['engine', 'net', 'app', 'platform', 'ui', 'items', 'features', 'mainscreen', 'operator', 'game'];
/** Run by the build or by the local server, never shipped. */
const TOOLING = /(\.(test|server|data|records)|[/\\]art)\.ts$/;
const IMPORT = /(?:^(?:import|export) (?!type\b)(?:[^;]*? from )?|\bimport\()'(\.[^']+)'/gms;

const level = (path: string) => ORDER.indexOf(path.split(sep)[1]);

const wrong: string[] = [];
for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
  const path = join('src', file);
  if (!path.endsWith('.ts') || TOOLING.test(path) || level(path) < 0) continue;
  for (const [statement, target] of readFileSync(path, 'utf8').matchAll(IMPORT)) {
    if (/\{[^}]*\}/.test(statement) && onlyTypes(statement)) continue;
    const other = normalize(join(dirname(path), target));
    if (level(other) > level(path)) wrong.push(`${path} imports ${other}`);
  }
}

function onlyTypes(statement: string) {
  const names = /\{([^}]*)\}/
    .exec(statement)![1]
    .split(',')
    .filter((name) => name.trim());
  return names.length > 0 && names.every((name) => name.trim().startsWith('type '));
}

for (const line of wrong) console.error(line);
if (wrong.length > 0) process.exit(1);
