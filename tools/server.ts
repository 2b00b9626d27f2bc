// Collects the local server's rules of all `*.server.ts` files.
// By hand: npx tsx tools/server.ts

import { fileURLToPath } from 'node:url';
import { gather } from './gather';

export function writeServerRules() {
  gather('.server.ts', 'serverRules');
}

if (process.argv[1] === fileURLToPath(import.meta.url)) writeServerRules();
