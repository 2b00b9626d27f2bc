import { buildBundles } from './bundles';
import { writeGameData } from './data';
import { gather } from './gather';
import { writeManagers } from './managers';
import { generateRecords } from './records';

/** Records, game data, the local server's rules, red dots, ways into features, managers, layouts and bundles. */
export async function generateAll() {
  await generateRecords();
  await writeGameData();
  gather('.server.ts', 'serverRules');
  gather('.dots.ts', 'dots', '');
  gather('.entries.ts', 'entries');
  writeManagers();
  return buildBundles();
}
