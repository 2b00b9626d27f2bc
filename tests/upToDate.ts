// Runs once before all tests: they never see what was generated of older sources.
import { spawnSync } from 'node:child_process';
import { isMadeOf, stateOfSources } from '../tools/sources';

export default function bringUpToDate() {
  if (isMadeOf(stateOfSources())) return;
  const { status } = spawnSync(process.execPath, ['node_modules/tsx/dist/cli.mjs', 'tools/generate.ts'], {
    stdio: 'inherit',
  });
  if (status) process.exit(1); // It has told why.
}
