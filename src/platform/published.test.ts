import { afterEach, expect, test, vi } from 'vitest';
import { launch } from '../../tests/play';
import { nodeHost } from '../engine/nodeHost';
import { getPlatform } from './getPlatform';
import { platform as sdk } from './Platform';

const built = vi.hoisted(() => ({ sdk: '' }));
vi.mock('../app/settings', async (original) => ({
  ...(await original<object>()),
  IS_TRIAL: false,
  get PAGE_SDK() {
    return built.sdk;
  },
}));
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  built.sdk = '';
});

test('on a published page nobody is who the address says, nor whoever else can be guessed, and nothing is paid', async () => {
  vi.stubGlobal('location', { search: '?user=ann' });
  const logIn = async () => JSON.parse(await getPlatform().login());
  const one = await logIn();
  expect(await logIn()).toEqual(one);
  // Another device, at the same moment.
  nodeHost.storage.removeItem('userId');
  const other = await logIn();
  expect(other.id).not.toBe(one.id);
  expect([one.name, other.name]).toEqual(Array(2).fill(String(nodeHost.now())));
  expect(sdk.canPay).toBe(false);
  await expect(sdk.pay({ orderId: 'o1' })).rejects.toBeUndefined();
});

test('where the platform’s SDK belongs to the page, nobody plays before it has told who he is', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  built.sdk = 'https://sdk.example.com/qsdk.js';
  const weakLogin = vi.fn<() => Promise<unknown>>();
  const runScript = vi.fn().mockRejectedValue(new Error('blocked'));
  Object.assign(nodeHost, { runScript });
  const game = await launch();
  // Of the guest that he was before the page had an SDK.
  nodeHost.storage.setItem('__VEL_DORN_TOKEN__', game.server.accounts.signIn('guest', 0).token);
  await game.tap('duihaoButton');
  const isRefused = async (after = 0) => {
    await game.tap('btnLogin');
    await game.pass(after, 100);
    await game.until(() => game.tips.includes('无法连接登录服务，或者你还没有登录'));
    await game.until(() => game.tips.length === 0);
  };
  await isRefused();

  runScript.mockImplementation(async () => void vi.stubGlobal('QSDK', { weakLogin }));
  weakLogin
    .mockResolvedValueOnce(undefined)
    .mockResolvedValueOnce({})
    .mockReturnValueOnce(new Promise(() => {}));
  await isRefused();
  await isRefused();
  await isRefused(19_000);
  expect(game.server.players).toEqual([]);
  weakLogin.mockResolvedValueOnce({ id: 'ann' });
  await game.login();
  expect(game.server.players).toHaveLength(1);
});
