import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../cache';
import type { ModuleLoader } from './ModuleLoader';

/** Files below `src`, as absolute paths. */
export function filesNamed(pattern: RegExp): string[] {
  return readdirSync(join(ROOT, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => pattern.test(file) && !file.startsWith('generated'))
    .sort()
    .map((file) => join(ROOT, 'src', file));
}

/** Files of one kind, watched for changes, also of what they import. */
export class SourceFiles {
  private names = '';

  constructor(
    private readonly pattern: RegExp,
    private readonly loader: ModuleLoader,
  ) {}

  /** What the modules among them export, when anything has changed since the last time. */
  async loadChanged(stale: Set<string>): Promise<unknown[] | undefined> {
    const files = filesNamed(this.pattern);
    const names = files.join();
    if (names === this.names && !files.some((file) => stale.has(file))) return undefined;
    const exported: unknown[] = [];
    // All of them again next time, should one of them fail now.
    this.names = '';
    for (const file of files) if (file.endsWith('.ts')) exported.push((await this.loader.load(file)).default);
    this.names = names;
    return exported;
  }
}
