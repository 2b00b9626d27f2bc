import { KINDS } from './miniGame/kinds';

const MINI_GAMES = Object.keys(KINDS);
const EVERYWHERE = ['web', ...MINI_GAMES];

/** What an operator supplies: the setting, where it is asked for, and what becomes of a game without it. */
const SUPPLIES: [setting: string, kinds: readonly string[], without: string][] = [
  ['VITE_SERVERS', MINI_GAMES, 'nobody gets in'],
  ['VITE_SERVERS', ['web'], 'the page looks for the game server at its own address, under /ws'],
  ['VITE_IDENTITY', EVERYWHERE, 'nobody can prove his real name'],
  ['MINI_GAME_QSDK', MINI_GAMES, 'it is good for a trial only: no payments, no videos'],
  ['MINI_GAME_VERIFY', MINI_GAMES, 'everybody counts as human'],
  ['MINI_GAME_ID', ['wechat', 'bytedance', 'qq'], 'the host’s tool asks for the game’s id'],
  ['VITE_WALL_KEY', MINI_GAMES, 'the SDK starts without its key'],
  ['VITE_HUAWEI_PACKAGE', ['huawei'], 'the host takes no package without a name'],
  ['VITE_HUAWEI_SIGN', ['huawei'], 'players can’t log in'],
  ['VITE_HUAWEI_APP', ['huawei'], 'players can’t log in'],
];

/** The deployments that serve a kind of game; one of them is enough. */
const serversOf = (kind: string) => (kind === 'web' ? ['product'] : ['product_plus', 'product']);

/** Tells which settings a build has been made without. */
export function tellMissing(kind: string, settings = process.env) {
  const missing = SUPPLIES.filter(([setting, kinds]) => kinds.includes(kind) && !settings[setting]);
  const lines = missing.map(([setting, , without]) => `  ${setting}: ${without}`);
  if (lines.length > 0) console.warn(['Without these settings (docs/publishing.md)', ...lines].join('\n'));
}

/** Refuses settings with which no game could be played. */
export function checkSettings(kind: string, settings = process.env) {
  if (kind !== 'web' && !settings.VITE_CDN) {
    throw new Error('VITE_CDN is missing, the content network’s address: hosts don’t take the whole game as packages');
  }
  for (const setting of ['VITE_CDN', 'VITE_PICTURES']) {
    if (settings[setting] && !settings[setting].endsWith('/')) throw new Error(`${setting} has to end in "/"`);
  }
  if (!settings.VITE_SERVERS) return;
  const names = readNames(settings.VITE_SERVERS);
  const wanted = serversOf(kind);
  if (!wanted.some((name) => names.includes(name))) {
    throw new Error(`VITE_SERVERS names no server for ${kind}, which is called ${wanted[0]}`);
  }
}

function readNames(servers: string) {
  try {
    return Object.keys(JSON.parse(servers));
  } catch {
    throw new Error('VITE_SERVERS has to be JSON: {"product": "wss://…"}');
  }
}
