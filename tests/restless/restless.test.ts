import { test } from 'vitest';
import { RestlessPlayer } from './RestlessPlayer';

// By hand, for hours of play: SEEDS=1-200 STEPS=2000 npx vitest run tests/restless
const [from, to = from] = (process.env.SEEDS ?? '1-3').split('-').map(Number);
const STEPS = Number(process.env.STEPS ?? 100);

for (let seed = from; seed <= to; seed++) {
  test(`a restless player breaks nothing (seed ${seed})`, { timeout: 60_000 + STEPS * 1000 }, async () => {
    await new RestlessPlayer(seed).play(STEPS);
  });
}
