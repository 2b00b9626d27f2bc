import { existsSync, readFileSync, statSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { moduleRunnerTransform, transformWithOxc } from 'vite';
import { ROOT } from '../cache';

interface Loaded {
  exports: Record<string, unknown>;
  imports: string[];
  changedAt: number;
}

const JSX_RUNTIME = join(ROOT, 'src/ui/kit/jsx-runtime.ts');
const AsyncFunction = (async () => {}).constructor as FunctionConstructor;

/**
 * Runs the project's own TypeScript files in this process, whatever started it, and runs again only those that changed
 * and those that import them. One load at a time: a module that is met while it loads is part of a circle.
 */
export class ModuleLoader {
  private readonly modules = new Map<string, Loaded>();

  async load(file: string): Promise<Record<string, any>> {
    const known = this.modules.get(file);
    if (known) return known.exports;
    const module: Loaded = { exports: {}, imports: [], changedAt: statSync(file).mtimeMs };
    this.modules.set(file, module);
    try {
      await this.run(file, module);
    } catch (error) {
      this.modules.delete(file);
      throw error;
    }
    return module.exports;
  }

  /** Forgets what changed on disk since it was loaded, and everything that imports it. */
  forgetChanged(): Set<string> {
    const stale = new Set<string>();
    for (const [file, { changedAt }] of this.modules) {
      if (!existsSync(file) || statSync(file).mtimeMs !== changedAt) stale.add(file);
    }
    for (const file of stale) {
      for (const [importer, { imports }] of this.modules) if (imports.includes(file)) stale.add(importer);
    }
    for (const file of stale) this.modules.delete(file);
    return stale;
  }

  private async run(file: string, { exports, imports }: Loaded) {
    const source = readFileSync(file, 'utf8');
    const plain = await transformWithOxc(source, file, {
      jsx: { runtime: 'automatic', importSource: '#layout', development: false },
      sourcemap: false,
    });
    const { code } = (await moduleRunnerTransform(plain.code, null, file, source))!;
    const add = (name: string, get: () => unknown) =>
      Object.defineProperty(exports, name, { get, enumerable: true, configurable: true });
    const importModule = (id: string) => {
      const target = locate(id, file);
      if (!target) return import(id);
      imports.push(target);
      return this.load(target);
    };
    const exportAll = (from: Record<string, unknown>) => {
      for (const name of Object.keys(from)) if (name !== 'default' && !(name in exports)) add(name, () => from[name]);
    };
    const body = new AsyncFunction(
      '__vite_ssr_import__',
      '__vite_ssr_dynamic_import__',
      '__vite_ssr_exportName__',
      '__vite_ssr_exportAll__',
      '__vite_ssr_import_meta__',
      `"use strict";${code}\n//# sourceURL=${pathToFileURL(file)}`,
    );
    await body(importModule, importModule, add, exportAll, { url: pathToFileURL(file).href, dirname: dirname(file) });
  }
}

/** The file behind an import, or nothing for a package. */
function locate(id: string, importer: string): string | undefined {
  if (id === '#layout/jsx-runtime') return JSX_RUNTIME;
  if (!id.startsWith('.')) return undefined;
  const path = resolve(dirname(importer), id);
  const found = [path, `${path}.ts`, `${path}.tsx`, join(path, 'index.ts')].find(
    (candidate) => existsSync(candidate) && statSync(candidate).isFile(),
  );
  if (!found) throw new Error(`${importer} imports ${id}, which isn't there`);
  return found;
}
