// Holds three rules about imports. Types may come from anywhere.
// - Code imports only from its own folder and from those before it in ORDER.
// - A feature's panels travel with the feature: what is there from the start, and other features, open them by their
//   names.
// - The local server runs without the renderer, and would not start with it.
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative, sep } from 'node:path';
import { bundleOf } from './homes';
import { fileOf, importsOf } from './imports';

const ORDER = ['engine', 'net', 'app', 'platform', 'ui', 'items', 'features', 'mainscreen', 'operator', 'game'];
/** Run by the build or by the local server, never shipped. */
const TOOLING = /(\.(test|server|data|records)|[/\\]art)\.ts$/;
/** Brings the renderer along. */
const RENDERER = join('src', 'engine');

const level = (path: string) => ORDER.indexOf(path.split(sep)[1]);

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .map((file) => join('src', file))
  .filter((path) => /\.tsx?$/.test(path) && !TOOLING.test(path) && level(path) >= 0);
const imports = new Map(files.map((path) => [path, importsOf(path)]));
const wrong: string[] = [];

for (const [path, targets] of imports) {
  for (const target of targets) if (level(target) > level(path)) wrong.push(`${path} imports ${target}`);
}

/** The panels that travel with a feature. */
const panels = new Set(
  [...readFileSync('src/generated/panels.ts', 'utf8').matchAll(/import\('\.\.\/([^']+)'\)/g)]
    .map(([, path]) => join('src', path))
    .filter((path) => featureOf(path)),
);

function featureOf(path: string) {
  return bundleOf(relative('src', path), undefined, '');
}

/** All that is loaded with these. */
function loadedWith(paths: string[], endsAt: ReadonlySet<string>) {
  const loaded = new Set(paths);
  for (const path of loaded) {
    const file = fileOf(path);
    if (file && !endsAt.has(path)) for (const target of importsOf(file, /^(import|export) /)) loaded.add(target);
  }
  return loaded;
}

const rules = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.server.ts'));
for (const file of rules) {
  const path = join('src', file.replace(/\.ts$/, ''));
  if (loadedWith([path], new Set()).has(RENDERER)) wrong.push(`${path}.ts, or what it imports, imports ${RENDERER}`);
}

/** What the client loads before it shows the login panel. */
const atStart = loadedWith(['src/game/main', 'src/game/scripts'], panels);

for (const [path, targets] of imports) {
  const isThere = atStart.has(path.replace(/\.tsx?$/, ''));
  for (const target of targets) {
    if (panels.has(target) && (isThere || featureOf(target) !== featureOf(path)))
      wrong.push(`${path} imports the panel ${target}: open it by its name`);
  }
}

// A build has shortened the names of classes, so it finds a panel's layout by its class only once that has been loaded.
for (const bundle of readdirSync('src/generated/views').map((file) => file.replace(/\.ts$/, ''))) {
  if (bundle === 'gallery') continue;
  const others = new Set([...panels].filter((panel) => featureOf(panel) !== bundle));
  for (const path of loadedWith([join('src/generated/views', bundle)], others)) {
    if (others.has(path)) wrong.push(`What travels with ${bundle} imports the panel ${path}: open it by its name`);
  }
}

for (const line of wrong) console.error(line);
if (wrong.length > 0) process.exit(1);
