// Makes everything under src/generated: records, game data, the local server's rules, red dots, ways into features, managers, layouts and bundles.
import { buildBundles } from './bundles';
import { writeGameData } from './data';
import { writeDots } from './dots';
import { writeEntries } from './entries';
import { writeManagers } from './managers';
import { generateRecords } from './records';
import { writeServerRules } from './server';

await generateRecords();
await writeGameData();
writeServerRules();
writeDots();
writeEntries();
writeManagers();
const { changed, mistakes } = await buildBundles();
if (changed.length > 0) console.log(`built ${changed.join(', ')}`);
for (const mistake of mistakes) console.error(mistake);
if (mistakes.length > 0) process.exitCode = 1;
