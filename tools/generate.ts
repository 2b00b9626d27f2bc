// Makes everything under src/generated, unless it was made of the same sources.
import { isUpToDate, remember, stateOfSources } from './sources';

if (!isUpToDate()) {
  // Sources that change meanwhile are generated next time.
  const state = stateOfSources();
  const { generateAll } = await import('./generateAll');
  const { changed, mistakes } = await generateAll();
  if (changed.length > 0) console.log(`built ${changed.join(', ')}`);
  for (const mistake of mistakes) console.error(mistake);
  if (mistakes.length > 0) process.exitCode = 1;
  else remember(state);
}
