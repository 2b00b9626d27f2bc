import { readFileSync } from 'node:fs';
import { StaticConfig } from '../src/net/StaticConfig';

/** The game data that the client has too, and the version of the settings that the server hands out. */
export async function loadGameData() {
  const file = new URL('../src/generated/gameData.json', import.meta.url);
  const { dynamicVersion, tables } = JSON.parse(readFileSync(file, 'utf8'));
  return { staticConfig: new StaticConfig(tables), dynamicVersion: dynamicVersion as string };
}
