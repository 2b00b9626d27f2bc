// npm run bench: one line for each figure that the client is held to.
import { benchCodec } from './codec';
import { benchLists } from './lists';
import { benchPanels } from './panels';
import { benchScene } from './scene';
import { benchWatches } from './watches';

for (const bench of [benchCodec, benchLists, benchPanels, benchWatches, benchScene]) {
  for (const [name, value] of Object.entries(await bench())) console.log(`${name}: ${Number(value.toFixed(2))}`);
}
process.exit();
