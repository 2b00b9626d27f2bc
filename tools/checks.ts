// Collects the red-dot checks of all `*.checks.ts` files.
// By hand: npx tsx tools/checks.ts

import { fileURLToPath } from 'node:url';
import { gather } from './gather';

export function writeChecks() {
  gather('.checks.ts', 'checks');
}

if (process.argv[1] === fileURLToPath(import.meta.url)) writeChecks();
