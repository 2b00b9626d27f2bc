import { buildBundles } from './bundles';
import { writeGameData } from './data';
import { writeDots } from './dots';
import { writeEntries } from './entries';
import { writeManagers } from './managers';
import { generateRecords } from './records';
import { writeServerRules } from './server';

/** Records, game data, the local server's rules, red dots, ways into features, managers, layouts and bundles. */
export async function generateAll() {
  await generateRecords();
  await writeGameData();
  writeServerRules();
  writeDots();
  writeEntries();
  writeManagers();
  return buildBundles();
}
