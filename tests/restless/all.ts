// Lets restless players play on all cores: npx tsx tests/restless/all.ts [minutes] [cores] [first seed]
// Writes every game that went wrong, with the way to repeat it, and at the end the panels that nobody has opened.
import { spawn } from 'node:child_process';
import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';

const [minutes = 30, cores = availableParallelism(), first = 1000] = process.argv.slice(2).map(Number);
/** Games of one process, which has to start first. */
const GAMES = 5;
const STEPS = 400;

const end = Date.now() + minutes * 60_000;
const seen = join(mkdtempSync(join(tmpdir(), 'restless-')), 'seen.txt');
writeFileSync(seen, '');
let next = first;
let failed = 0;

async function playOn() {
  while (Date.now() < end) {
    const from = next;
    next += GAMES;
    const output = await play(`${from}-${next - 1}`);
    // Each fault is told once with all that led to it.
    for (const fault of output.split(/(?= FAIL )/).slice(1)) {
      failed++;
      const seed = /seed (\d+)/.exec(fault)?.[1];
      console.log(`SEEDS=${seed} STEPS=${STEPS} npx vitest run tests/restless\n${fault}`);
    }
  }
}

function play(seeds: string) {
  return new Promise<string>((resolve) => {
    const env = { ...process.env, NO_COLOR: '1', SEEDS: seeds, STEPS: `${STEPS}`, SEEN: seen };
    const run = spawn('npx', ['vitest', 'run', 'tests/restless', '--maxWorkers=1'], { env });
    let output = '';
    run.stdout.on('data', (text) => (output += text));
    run.stderr.on('data', (text) => (output += text));
    run.on('close', () => resolve(output));
  });
}

await Promise.all(Array.from({ length: cores }, playOn));

const opened = new Set(readFileSync(seen, 'utf8').split('\n'));
const panels = [...readFileSync('src/generated/panels.ts', 'utf8').matchAll(/^ {2}(\w+): import/gm)].map(
  ([, name]) => name,
);
const missed = panels.filter((name) => !opened.has(name));
console.log(`${next - first} games, ${failed} went wrong. Never opened: ${missed.join(', ') || 'none'}`);
