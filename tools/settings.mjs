// The settings of a build, as docs/publishing.md describes them. They are read here and nowhere else, before anything is
// installed, so this file needs nothing.

const MINI_GAMES = ['wechat', 'bytedance', 'qq', 'huawei'];
const EVERYWHERE = ['web', ...MINI_GAMES];

/** What a value has to look like, and an example of it. */
const SWITCH = [/^(on|off)$/, 'on'];
const HTTPS = [/^https:\/\/[^/\s]+/, 'https://id.example.com'];
const ROOT = [/^(https?:\/\/[^/\s]+)?\/(\S+\/)?$/, 'https://cdn.example.com/, with "/" at its end'];
const HOSTS = [/^[^/\s]+$/, 'a.example.com, without https://'];
const ANY = [/^/];
const SERVER = /^wss?:\/\/[^/\s]/;
/** A page also finds what lies at its own address. */
const OWN = /^\/[^/]/;

/** All that there are: no other variable gets into a build. */
export const SETTINGS = {
  VITE_SERVERS: ANY,
  VITE_CDN: ROOT,
  VITE_CDN_BACKUP: ROOT,
  VITE_CDN_BACKUP_BYTE: ROOT,
  VITE_IDENTITY: HTTPS,
  VITE_QSDK: HTTPS,
  VITE_LANGUAGES: SWITCH,
  VITE_ENV: [/^(product|test|develop)$/, 'product, or test or develop for a trial'],
  VITE_AREA: ANY,
  VITE_FACES: HOSTS,
  VITE_WALL_KEY: ANY,
  VITE_PICTURES: ROOT,
  VITE_HUAWEI_PACKAGE: ANY,
  VITE_HUAWEI_SIGN: ANY,
  VITE_HUAWEI_APP: ANY,
  VITE_IOS_VERSION: ANY,
  VITE_IOS_BUNDLE: ANY,
  VITE_APP_STORE: HTTPS,
  VITE_ANDROID_PACKAGE: ANY,
  VITE_SERVICE_ACCOUNT: ANY,
  VITE_MONITOR: HOSTS,
  VITE_MONITOR_TEST: HOSTS,
  VITE_MONITOR_AREAS: ANY,
  VITE_PLATFORM_HOSTS: HOSTS,
};

/** What becomes of a game without a setting. */
const WITHOUT = [
  ['VITE_SERVERS', ['web'], 'the page looks for the game server at its own address, under /ws'],
  ['VITE_QSDK', ['web'], 'each browser is a guest of its own, and nobody can pay'],
  ['VITE_IDENTITY', EVERYWHERE, 'nobody can prove his real name'],
  ['MINI_GAME_QSDK', MINI_GAMES, 'it is good for a trial only: no payments, no videos'],
  ['MINI_GAME_VERIFY', MINI_GAMES, 'everybody counts as human'],
  ['MINI_GAME_ID', ['wechat', 'bytedance', 'qq'], 'the host’s tool asks for the game’s id'],
  ['VITE_WALL_KEY', MINI_GAMES, 'the SDK starts without its key'],
  ['VITE_HUAWEI_PACKAGE', ['huawei'], 'the host takes no package without a name'],
  ['VITE_HUAWEI_SIGN', ['huawei'], 'players can’t log in'],
  ['VITE_HUAWEI_APP', ['huawei'], 'players can’t log in'],
];

const isForeign = (name) => name.startsWith('VITE_') && !(name in SETTINGS);

/**
 * The environment in which a command runs: empty variables count as unset, and what is built doesn't depend on what others
 * call their environment.
 */
export function cleanEnvironment(environment) {
  const wanted = ([name, value]) => value !== '' && name !== 'NODE_ENV' && !isForeign(name);
  return Object.fromEntries(Object.entries(environment).filter(wanted));
}

/** Refuses settings with which a build would be useless, or something else than it was meant to be. */
export function checkSettings(kind, settings) {
  if (!EVERYWHERE.includes(kind)) throw new Error(`There is no host ${kind}, only ${MINI_GAMES.join(', ')}`);
  const mistakes = Object.entries(SETTINGS)
    .filter(([name, [form]]) => settings[name] && !form.test(settings[name]))
    .map(([name, [, example]]) => `${name} is "${settings[name]}", and has to look like ${example}`);
  if (kind !== 'web' && !settings.VITE_CDN?.startsWith('http')) {
    mistakes.push('VITE_CDN has to name the content network: hosts don’t take the whole game as packages');
  }
  if (kind !== 'web' || settings.VITE_SERVERS) mistakes.push(...checkServers(kind, settings.VITE_SERVERS));
  if (mistakes.length > 0) throw new Error(mistakes.join('\n'));
}

/** Deployments of their own, on some hosts. */
const OWN_SERVERS = { qq: 'product_plus_qq', huawei: 'product_plus_hw' };

function checkServers(kind, text = '{}') {
  /** Deployments that serve this kind of game; one of them is enough. */
  const wanted = kind === 'web' ? ['product'] : ['product_plus', 'product', OWN_SERVERS[kind]];
  const example = `{"${wanted[0]}": "wss://game.example.com/ws"}`;
  let servers;
  try {
    servers = Object.entries(JSON.parse(text));
  } catch {
    return [`VITE_SERVERS has to be JSON, such as ${example}`];
  }
  if (!servers.some(([name]) => wanted.includes(name))) {
    return [`VITE_SERVERS names no server for ${kind}, as this would: ${example}`];
  }
  return servers
    .filter(([, address]) => !SERVER.test(address) && !(kind === 'web' && OWN.test(address)))
    .map(
      ([name, address]) => `VITE_SERVERS: "${name}" is "${address}", and has to look like wss://game.example.com/ws`,
    );
}

/** Lines on what an operator should know of what he has just built. */
export function describeBuild(kind, environment) {
  const settings = cleanEnvironment(environment);
  const missing = WITHOUT.filter(([name, kinds]) => kinds.includes(kind) && !settings[name]);
  const foreign = Object.keys(environment).filter(isForeign);
  const lines = [];
  if (missing.length > 0) lines.push('Without these settings (docs/publishing.md)');
  lines.push(...missing.map(([name, , without]) => `  ${name}: ${without}`));
  if (foreign.length > 0) lines.push(`Not known, and so not in it: ${foreign.join(', ')}`);
  const open = Object.keys(SETTINGS).filter((name) => /\b(ws|http):/.test(settings[name]));
  if (open.length > 0)
    lines.push(`Pages and games that come by https can’t use ws:// and http://, as in ${open.join(', ')}`);
  if ((settings.VITE_ENV ?? 'product') !== 'product') {
    lines.push(
      'THIS IS A TRIAL, as VITE_ENV says: anybody can play as anybody, and nothing is paid. Don’t publish it.',
    );
  }
  return lines;
}
