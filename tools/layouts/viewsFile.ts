/*
 * Generates the TypeScript modules that connect layouts with the classes they name. `viewClasses`
 * first finds the file of each class; its result feeds `writeViews`, which writes the
 * registrations per bundle, and `writePanels`, which writes types only. Classes without exactly
 * one file are noted as mistakes and are absent from that result, so the generated code doesn't
 * import them.
 */
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { basename, join, relative } from 'node:path';
import { ROOT } from '../cache';
import { writeGenerated } from '../gather';
import { FIRST } from '../homes';
import { filesNamed } from './SourceFiles';

const GENERATED = join(ROOT, 'src/generated');

/** The files of the classes that layouts use: a class lies in the file of its name, anywhere below `src`. */
export function viewClasses(uses: Map<string, string>, mistakes: string[]): Map<string, string> {
  const places = new Map<string, string[]>();
  for (const file of filesNamed(/\.ts$/)) {
    const name = basename(file, '.ts');
    places.set(name, [...(places.get(name) ?? []), file]);
  }
  const found = new Map<string, string>();
  // Sorted so that the generated modules keep the same order from run to run; `writeViews` takes
  // its order from this map.
  for (const [name, layout] of [...uses].sort()) {
    const files = places.get(name) ?? [];
    if (files.length === 1) found.set(name, files[0]);
    else if (files.length === 0) mistakes.push(`${layout}: there is no file ${name}.ts for the class ${name}`);
    else
      mistakes.push(
        `${layout}: the class ${name} has ${files.length} files: ${files.map((file) => relative(ROOT, file)).join(', ')}`,
      );
  }
  return found;
}

/**
 * Writes the modules that make the layouts' classes known to the engine: one for what shows from the start, and one for
 * each other bundle, which is loaded with its layouts.
 */
export function writeViews(classes: Map<string, string>, users: Map<string, Set<string>>) {
  const names = [...classes.keys()];
  // A class that any of the first bundles uses is registered at the start and left out of the
  // other modules. One shared by two later bundles is registered in both, since either may be
  // loaded first. Each class needs an entry in `users`.
  const first = new Set(names.filter((name) => FIRST.some((bundle) => users.get(name)!.has(bundle))));
  const bundles = [...new Set([...users.values()].flatMap((all) => [...all]))]
    .filter((bundle) => !FIRST.includes(bundle))
    .sort();
  for (const bundle of bundles) {
    const own = names.filter((name) => !first.has(name) && users.get(name)!.has(bundle));
    writeGenerated(`views/${bundle}.ts`, registration(own, classes, '../'));
  }
  removeOthers(bundles);
  // The imports stay inside functions, so a bundle's classes are loaded only when its function is
  // called.
  const code = bundles.map((bundle) => `  ${JSON.stringify(bundle)}: () => import('./views/${bundle}'),\n`);
  writeGenerated(
    'views.ts',
    `import './catalogue';\n${registration([...first], classes, '')}\nbundles.code = {\n${code.join('')}};\n`,
  );
}

/**
 * `up` leads from the module's folder back to `src/generated`: empty for `views.ts`, `../` for the
 * modules in `views`. Only `views.ts` assigns `bundles.code`, so only it imports `bundles`.
 */
function registration(names: string[], classes: Map<string, string>, up: string) {
  const imports = names.map((name) => `import { ${name} } from '${up}${modulePath(classes.get(name)!)}';\n`);
  return `import { ${up ? '' : 'bundles, '}registerComponents } from '${up}../engine';\n${imports.join('')}\nregisterComponents({ ${names.join(', ')} });\n`;
}

/**
 * Relative to `src/generated` and without its ending: `src/ui/Shop.ts` becomes `../ui/Shop`.
 */
const modulePath = (file: string) => relative(GENERATED, file).replace(/\.ts$/, '');

/**
 * Deletes whatever in `views` doesn't belong to a current bundle, so nothing written by hand may
 * lie there.
 */
function removeOthers(bundles: string[]) {
  const folder = join(GENERATED, 'views');
  if (!existsSync(folder)) return;
  for (const file of readdirSync(folder)) if (!bundles.includes(basename(file, '.ts'))) rmSync(join(folder, file));
}

/** Writes the types that let panels be opened by their names. */
export function writePanels(layouts: string[], classes: Map<string, string>) {
  // The last part of a layout's path has to equal the name of its class; panels without a found
  // class are left out.
  const names = layouts
    .filter((path) => /^prefabs\/panels(_new)?\//.test(path) && classes.has(basename(path)))
    .map((path) => basename(path))
    .sort();
  const types = names.map((name) => `  ${name}: import('${modulePath(classes.get(name)!)}').${name};\n`);
  writeGenerated(
    'panels.ts',
    `/** What lies in the panels' layouts, by the names of the classes. */\nexport interface PanelViews {\n${types.join('')}}\n`,
  );
}
