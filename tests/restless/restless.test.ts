import { appendFileSync } from 'node:fs';
import { test } from 'vitest';
import { RestlessPlayer } from './RestlessPlayer';

// Three short games each time; `npx tsx tests/restless/all.ts` plays long ones.
const [from, to = from] = (process.env.SEEDS ?? '1-3').split('-').map(Number);
const STEPS = Number(process.env.STEPS ?? 100);

for (let seed = from; seed <= to; seed++) {
  test(`a restless player breaks nothing (seed ${seed})`, { timeout: 60_000 + STEPS * 1000 }, async () => {
    const player = new RestlessPlayer(seed);
    try {
      await player.play(STEPS);
    } finally {
      if (process.env.SEEN) appendFileSync(process.env.SEEN, `${[...player.seen].join('\n')}\n`);
    }
  });
}
