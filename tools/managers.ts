// Finds the managers of the features: the class `WishManager` in `WishManager.ts` becomes `game.wishManager`.

import { readdirSync, readFileSync } from 'node:fs';
import { basename, join, sep } from 'node:path';
import { ROOT } from './cache';
import { writeGenerated } from './gather';

/** What others call the manager in this file. It may say so: `static readonly member = 'gbManager';`. */
export function memberOf(file: string) {
  const name = basename(file, '.ts');
  const said = /static readonly member = '(\w+)'/.exec(readFileSync(file, 'utf8'));
  return said?.[1] ?? name[0].toLowerCase() + name.slice(1);
}

export function writeManagers() {
  const folder = join(ROOT, 'src/features');
  const managers = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('Manager.ts'))
    .sort()
    .map((file) => {
      const name = basename(file, '.ts');
      const member = memberOf(join(folder, file));
      return { name, member, path: `../features/${file.replaceAll(sep, '/').replace(/\.ts$/, '')}` };
    });
  const imports = managers.map(({ name, path }) => `import { ${name} } from '${path}';\n`);
  const members = managers.map(({ name, member }) => `  readonly ${member}: ${name};\n`);
  const classes = managers.map(({ name, member }) => `  ${member}: ${name},\n`);
  writeGenerated(
    'managers.ts',
    `${imports.join('')}
/** The features' managers, as members of the application object. */
export interface FeatureManagers {
${members.join('')}}

/** Their classes, in the order in which they are made. */
export const featureManagers = {
${classes.join('')}};
`,
  );
}
