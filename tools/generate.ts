// Makes everything under src/generated: records, game data, the local server's rules, red-dot checks, ways into features, managers, layouts and bundles.
import { buildBundles } from './bundles';
import { writeChecks } from './checks';
import { writeGameData } from './data';
import { writeEntries } from './entries';
import { writeManagers } from './managers';
import { generateRecords } from './records';
import { writeServerRules } from './server';

await generateRecords();
await writeGameData();
writeServerRules();
writeChecks();
writeEntries();
writeManagers();
const { changed, mistakes } = await buildBundles();
if (changed.length > 0) console.log(`built ${changed.join(', ')}`);
for (const mistake of mistakes) console.error(mistake);
if (mistakes.length > 0) process.exitCode = 1;
