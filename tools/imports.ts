import { existsSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';

const IMPORT = /(?:^(?:import|export) (?!type\b)(?:[^;]*? from )?|\bimport\()'(\.[^']+)'/gms;

/** What a file of the project needs to run, as paths without endings; imports of types aside. */
export function importsOf(file: string, kind = /^/): string[] {
  const found = [...readFileSync(file, 'utf8').matchAll(IMPORT)];
  return found
    .filter(([statement]) => kind.test(statement) && !onlyTypes(statement))
    .map(([, target]) => normalize(join(dirname(file), target)));
}

function onlyTypes(statement: string) {
  const names = /\{([^}]*)\}/
    .exec(statement)?.[1]
    .split(',')
    .filter((name) => name.trim());
  return !!names?.length && names.every((name) => name.trim().startsWith('type '));
}

/** The file that an import names without its ending. */
export function fileOf(path: string) {
  return [`${path}.ts`, `${path}.tsx`, join(path, 'index.ts')].find((file) => existsSync(file));
}
