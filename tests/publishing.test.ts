import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { checkSettings, cleanEnvironment, describeBuild, SETTINGS } from '../tools/settings.mjs';

test('a build takes every setting that the game reads, and the operator’s page names them', () => {
  const read = (file: string) => readFileSync(new URL(`../${file}`, import.meta.url), 'utf8');
  expect(Object.keys(SETTINGS).sort()).toEqual([...new Set(read('src/app/settings.ts').match(/VITE_\w+/g))].sort());
  const page = read('docs/publishing.md');
  expect(Object.keys(SETTINGS).filter((setting) => !page.includes(`\`${setting}\``))).toEqual([]);
});

const MINI_GAME = {
  VITE_CDN: 'https://cdn.example.com/',
  VITE_SERVERS: '{"product_plus": "wss://game.example.com/ws"}',
};
const QQ = { ...MINI_GAME, VITE_SERVERS: '{"product_plus_qq": "wss://game.example.com/ws"}' };
const servers = (product: string) => ({ VITE_SERVERS: JSON.stringify({ product }) });

test.each<[slip: string, kind: string, environment: Record<string, string>, outcome: object | RegExp]>([
  ['a variable that is passed on empty', 'web', { VITE_ENV: '', VITE_CDN: '' }, {}],
  ['somebody else’s variable', 'web', { VITE_SECRET_TOKEN: 'hunter2', VITE_AREA: '2' }, { VITE_AREA: '2' }],
  ['a machine for production, which leaves out tools', 'web', { NODE_ENV: 'production' }, {}],
  ['a machine for development', 'web', { NODE_ENV: 'development' }, {}],
  ['another word for product', 'web', { VITE_ENV: 'production' }, /VITE_ENV is "production".* product/],
  ['another word for on', 'web', { VITE_LANGUAGES: 'true' }, /VITE_LANGUAGES is "true".* on/],
  ['a server without ws://', 'web', servers('localhost:21300/ws'), /"product" is "localhost:21300\/ws".* wss:/],
  ['a server behind https://', 'web', servers('https://game.example.com/ws'), /"product" is "https:.* wss:/],
  ['an empty server', 'web', servers(''), /"product" is "".* wss:/],
  ['no JSON', 'web', { VITE_SERVERS: 'wss://game.example.com/ws' }, /has to be JSON/],
  ['other players’ server', 'web', { VITE_SERVERS: MINI_GAME.VITE_SERVERS }, /no server for web/],
  ['a root without https://', 'web', { VITE_CDN: '127.0.0.1:21340/' }, /VITE_CDN is .* https:/],
  ['a root without its end', 'web', { VITE_PICTURES: 'https://cdn.example.com/art' }, /VITE_PICTURES is .* "\/"/],
  ['an address without https://', 'web', { VITE_IDENTITY: 'id.example.com' }, /VITE_IDENTITY is .* https:/],
  ['a host with https://', 'web', { VITE_FACES: 'https://a.example.com' }, /VITE_FACES is .* without https:/],
  ['a mini game without servers', 'wechat', { VITE_CDN: MINI_GAME.VITE_CDN }, /no server for wechat/],
  ['a mini game without a network', 'qq', { VITE_SERVERS: MINI_GAME.VITE_SERVERS }, /VITE_CDN has to name/],
  ['a page’s own address in a mini game', 'qq', { ...MINI_GAME, ...servers('/ws') }, /"product" is "\/ws"/],
  ['a host that nobody knows', 'wechta', MINI_GAME, /no host wechta/],
  ['none, on a page', 'web', servers('/ws'), servers('/ws')],
  ['none, in a mini game', 'bytedance', MINI_GAME, MINI_GAME],
  ['none, with the host’s own servers', 'qq', QQ, QQ],
])('the build’s settings: %s', (_, kind, environment, outcome) => {
  const settings = cleanEnvironment(environment);
  const check = () => checkSettings(kind, settings);
  if (outcome instanceof RegExp) expect(check).toThrow(outcome);
  else expect([settings, check()]).toEqual([outcome, undefined]);
});

test('a trial is called one, and what isn’t in a build or can’t be reached from it is named', () => {
  const report = (environment: Record<string, string>) => describeBuild('web', environment).join('\n');
  expect(report({ VITE_ENV: 'test', VITE_SECRET: 'x' })).toMatch(/Not known, and so not in it: VITE_SECRET\n.*TRIAL/);
  expect(report(servers('ws://localhost:5173/ws'))).toMatch(/https can’t use .*VITE_SERVERS/);
  expect(report(servers('wss://game.example.com/ws'))).not.toContain('VITE_SERVERS');
  expect(report({ VITE_ENV: '' })).not.toContain('TRIAL');
});
