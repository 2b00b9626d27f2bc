// The commands of package.json. Installs what is missing first, so that a fresh clone needs nothing else.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const STAMP = 'node_modules/.installed';

const COMMANDS = {
  generate: ['tsx tools/generate.ts'],
  start: ['tsx tools/generate.ts', 'tsx tools/dev.ts'],
  test: [
    'tsx tools/generate.ts',
    'tsc --noEmit',
    'biome check',
    'tsx tools/checkImports.ts',
    'tsx tools/checkWords.ts',
    'vitest run',
  ],
  bench: ['tsx tools/generate.ts', 'tsx tests/bench/index.ts'],
  build: ['tsx tools/generate.ts', 'tsx tools/buildWeb.ts'],
};

// The build's configuration imports TypeScript without file extensions, which is fine where it runs.
process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true';

function install() {
  const lock = createHash('sha1').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === lock) return;
  run('npm ci --no-audit --no-fund');
  writeFileSync(STAMP, lock);
}

function run(command) {
  const { status, signal } = spawnSync(command, { shell: true, stdio: 'inherit' });
  if (signal || status) process.exit(status ?? 1);
}

const [name, ...rest] = process.argv.slice(2);
// "npm run build -- wechat" names a mini-game host.
const isMiniGame = name === 'build' && /^\w/.test(rest[0] ?? '');
const steps = isMiniGame ? ['tsx tools/generate.ts', 'tsx tools/miniGame/build.ts'] : COMMANDS[name];
if (!steps) throw new Error(`Unknown command: ${name}`);
install();
// npm puts node_modules/.bin on the path; arguments go to the last step, as in "npm test -- wings".
steps.forEach((step, index) => {
  run(index === steps.length - 1 ? [step, ...rest].join(' ') : step);
});
