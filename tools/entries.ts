// Collects the ways into features of all `*.entries.ts` files.
// By hand: npx tsx tools/entries.ts

import { fileURLToPath } from 'node:url';
import { gather } from './gather';

export function writeEntries() {
  gather('.entries.ts', 'entries');
}

if (process.argv[1] === fileURLToPath(import.meta.url)) writeEntries();
