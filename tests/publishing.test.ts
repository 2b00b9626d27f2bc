import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test('the operator’s page names every setting that the game reads', () => {
  const read = (file: string) => readFileSync(new URL(`../${file}`, import.meta.url), 'utf8');
  const settings = new Set(read('src/app/settings.ts').match(/VITE_\w+/g));
  const page = read('docs/publishing.md');
  expect(settings.size).toBeGreaterThan(20);
  expect([...settings].filter((setting) => !page.includes(`\`${setting}\``))).toEqual([]);
});
