import { basename, join, relative } from 'node:path';
import { ROOT } from '../cache';
import { writeGenerated } from '../gather';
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

/** Writes the module that makes the layouts' classes known to the engine. */
export function writeViews(name: string, classes: Map<string, string>) {
  const imports = [...classes].map(([name, file]) => {
    const path = relative(GENERATED, file).replace(/\.ts$/, '');
    return `import { ${name} } from '${path}';\n`;
  });
  const content = `import { registerComponents } from '../engine';\n${imports.join('')}\nregisterComponents({ ${[...classes.keys()].join(', ')} });\n`;
  writeGenerated(name, content);
}

/** Writes the module that lets panels be opened by their names. */
export function writePanels(layouts: string[], classes: Map<string, string>) {
  const names = layouts
    .filter((path) => path.startsWith('prefabs/panels/') && classes.has(basename(path)))
    .map((path) => basename(path))
    .sort();
  const pathOf = (name: string) => relative(GENERATED, classes.get(name)!).replace(/\.ts$/, '');
  const types = names.map((name) => `  ${name}: import('${pathOf(name)}').${name};\n`);
  const loaders = names.map((name) => `  ${name}: async () => (await import('${pathOf(name)}')).${name},\n`);
  writeGenerated(
    'panels.ts',
    `/** What lies in the panels' layouts, by the names of the classes. */
export interface PanelViews {\n${types.join('')}}\n
/** Loads the code of a panel. */
export const panelLoaders = {\n${loaders.join('')}};\n`,
  );
}
