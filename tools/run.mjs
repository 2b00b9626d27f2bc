// The commands of package.json. Installs what is missing first, so that a fresh clone needs nothing else.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { checkSettings, cleanEnvironment, describeBuild } from './settings.mjs';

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
  check: ['tsx tools/checkDynamic.ts'],
};

const env = cleanEnvironment(process.env);

function install() {
  const lock = createHash('sha1').update(readFileSync('package-lock.json')).digest('hex');
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === lock) return;
  // The tools count as dependencies for development, which npm can be told to leave out.
  run('npm ci --include=dev --no-audit --no-fund');
  writeFileSync(STAMP, lock);
}

function run(command) {
  const { status, signal } = spawnSync(command, { shell: true, stdio: 'inherit', env });
  if (signal || status) process.exit(status ?? 1);
}

const [name, ...rest] = process.argv.slice(2);
// "npm run build -- wechat" names a mini-game host.
const kind = name === 'build' && /^\w/.test(rest[0] ?? '') ? rest[0] : 'web';
const steps = kind === 'web' ? COMMANDS[name] : ['tsx tools/generate.ts', 'tsx tools/miniGame/build.ts'];
if (!steps) throw new Error(`Unknown command: ${name}`);
if (name === 'build') {
  // Whoever copies what lies there must not publish an earlier build for one that failed.
  for (const folder of [kind, `${kind}-network`]) rmSync(`dist/${folder}`, { recursive: true, force: true });
  try {
    checkSettings(kind, env);
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}
install();
// npm puts node_modules/.bin on the path; arguments go to the last step, as in "npm test -- wings".
steps.forEach((step, index) => {
  run(index === steps.length - 1 ? [step, ...rest.map((word) => JSON.stringify(word))].join(' ') : step);
});
if (name === 'build') for (const line of describeBuild(kind, process.env)) console.warn(line);
