// Collects the red dots of all `*.dots.ts` files.
// By hand: npx tsx tools/dots.ts

import { fileURLToPath } from 'node:url';
import { gather } from './gather';

export function writeDots() {
  gather('.dots.ts', 'dots', '');
}

if (process.argv[1] === fileURLToPath(import.meta.url)) writeDots();
