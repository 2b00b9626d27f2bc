import { afterEach, expect, test, vi } from 'vitest';
import { nodeHost } from '../engine/nodeHost';
import { getPlatform } from './getPlatform';
import { platform as sdk } from './Platform';

vi.mock('../app/settings', async (original) => ({ ...(await original<object>()), IS_TRIAL: false }));
afterEach(() => {
  vi.unstubAllGlobals();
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
