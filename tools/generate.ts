// Makes everything under src/generated, unless it was made of the same sources.
import { existsSync } from 'node:fs';
import { CACHE } from './cache';
import { forget, isMadeOf, remember, stateOfSources } from './sources';

// Sources that change from now on are generated next time.
const state = stateOfSources();
if (!isMadeOf(state)) {
  if (!existsSync(CACHE)) console.log('Drawing the game’s pictures and sounds: a minute or two, this once …');
  const { generateAll } = await import('./generateAll');
  forget();
  const { changed, mistakes } = await generateAll();
  if (changed.length > 0) console.log(`built ${changed.join(', ')}`);
  for (const mistake of mistakes) console.error(mistake);
  if (mistakes.length > 0) process.exitCode = 1;
  else remember(state);
}
