import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { takeErrors } from '../../../../tests/errors';
import { host, RequestFailure, reportError } from '../../../engine';
import { nodeHost } from '../../../engine/nodeHost';
import { FakeApp } from '../../fakes';
import { PlatformType } from '../../IPlatform';
import { loadNativeSdk } from '../loadNativeSdk';
import { ApmTempLogStore } from './ApmTempLogStore';
import { ApmWindow } from './ApmWindow';
import { apmConfig } from './apmConfig';

vi.mock('../../../app/settings', async (original) => ({
  ...(await original<object>()),
  MONITOR: { production: 'monitor', test: 'monitor-test' },
  MONITOR_AREAS: ['', 'sea-'],
  PLATFORM_HOSTS: ['platform'],
}));

interface Report {
  url: string;
  body: any;
}

let reports: Report[];
let app: FakeApp;

beforeEach(() => {
  reports = [];
  vi.spyOn(console, 'log').mockImplementation(() => {});
  app = new FakeApp(PlatformType.ANDROID);
  app.install();
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (url.includes('/wxlog/')) reports.push({ url, body: JSON.parse(String(init!.body)) });
    if (url.endsWith('/broken')) throw new Error('offline');
    if (url.endsWith('/missing')) return new Response('no such file', { status: 404 });
    return new Response('{}', { headers: { 'Content-Length': '2' } });
  });
  loadNativeSdk();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('an error is reported soon, and everything else once a minute', async () => {
  await QSDK.init({ apmPostArea: 1 });
  app.send('sdk-get-userId', { userId: 'u1' });
  await host.fetch('https://cdn.game/a.json');
  await host.fetch('https://cdn.game/a.json');
  await host.fetch('https://cdn.game/missing');
  await host.fetch('https://platform.maker/broken').catch(() => {});
  await host.fetch('https://cdn.game/v1/log');
  await nodeHost.advance(59_000, 1000);
  expect(reports).toEqual([]);
  await nodeHost.advance(1000);
  expect(reports).toHaveLength(1);
  const [{ url, body }] = reports;
  expect(url).toBe('https://sea-monitor/wxlog/api/v1/apmlog');
  expect(body.user).toEqual({ userId: 'u1' });
  expect(body.client).toMatchObject({ model: 'P' });
  expect(body.logs.map(({ type, res, ext }: any) => [type, res, ext.err ?? ext.status])).toEqual([
    ['res-req', 'https://cdn.game/a.json', 200],
    ['res-err', 'https://platform.maker/broken', 'Error: offline'],
    ['res-err', 'https://cdn.game/missing', 'no such file'],
  ]);
  expect(body.requestInfo).toEqual({
    platformSource: { requestTimes: 1, downloadTimes: 0 },
    gameSource: { requestTimes: 3, downloadTimes: 0 },
  });

  // Its own report is no news.
  await nodeHost.advance(30_000, 1000);
  app.onError('main.js', 3, 'oops', '[at]main\n[at]start');
  app.onError('main.js', 3, 'oops', '');
  await nodeHost.advance(2000);
  expect(reports).toHaveLength(2);
  expect(reports[1].body.logs).toEqual([
    {
      type: 'unc-err',
      res: 'main.js',
      ext: { url: 'main.js', line: 3, column: 0, msg: 'oops', stack: ['main', 'start'] },
    },
  ]);
  await nodeHost.advance(120_000, 1000);
  expect(reports).toHaveLength(2);
});

it('the client’s own faults are reported, but not what servers refuse or networks lose', async () => {
  await QSDK.init({});
  const fault = new TypeError('no such node');
  for (const error of [fault, fault, new RequestFailure('ITEM_NOT_ENOUGH'), 'NETWORK_ERROR']) reportError(error);
  expect(takeErrors()).toHaveLength(4);
  await nodeHost.advance(2000);
  const [{ type, ext }, ...others] = reports[0].body.logs;
  expect(others).toEqual([]);
  expect([type, ext.msg, ext.url]).toEqual(['unc-err', 'TypeError: no such node', expect.stringMatching(/monitoring/)]);
  expect(ext.line).toBeGreaterThan(0);
});

it('requests of older code are recorded as well', async () => {
  class OldRequest extends EventTarget {
    status = 304;
    responseText = 'unchanged';
    open(_method: string, url: string) {
      this.status = url.endsWith('new') ? 200 : 304;
    }
    getResponseHeader = () => '9';
  }
  vi.stubGlobal('XMLHttpRequest', OldRequest);
  await QSDK.init({});
  const ask = (url: string) => {
    const request = new XMLHttpRequest();
    request.open('GET', url);
    request.dispatchEvent(new Event('loadend'));
    return request;
  };
  // Its entry is stored already, and becomes another one than those of the requests that follow.
  ask('https://cdn.game/new').dispatchEvent(new Event('timeout'));
  for (const url of ['https://cdn.game/new', 'https://cdn.game/new', 'https://cdn.game/old']) ask(url);
  await nodeHost.advance(60_000, 1000);
  expect(reports[0].body.logs.map(({ type, ext }: any) => [type, ext])).toEqual([
    ['res-err', { url: 'https://cdn.game/new', method: 'GET', status: 200, size: 9, err: 'timeout' }],
    ['res-req', { url: 'https://cdn.game/new', method: 'GET', status: 200, size: 9 }],
    ['res-err', { url: 'https://cdn.game/old', method: 'GET', status: 304, size: 9, err: 'unchanged' }],
  ]);
});

it('reports that were kept go along with the next one', () => {
  const store = new ApmTempLogStore({ ...apmConfig, EnabledTempFailLog: true, MaxTempFailLogLength: 3 });
  const times = (requestTimes: number) => ({ gameSource: { requestTimes } });
  store.setTemp({ logs: [{ n: 1 }, { n: 2 }], times: times(1) });
  store.setTemp({ logs: [{ n: 3 }], sockets: { connectTimes: 1 } });
  const merged = { logs: [{ n: 1 }, { n: 2 }, { n: 4 }], times: times(3), sockets: { connectTimes: 1 } };
  expect(store.getTemp({ logs: [{ n: 4 }], times: times(2) })).toEqual(merged);
  expect(store.checkTemp()).toBe(false);
});

it.each([
  [
    'Mozilla/5.0 (Linux; Android 10; Acme A1 Build/QP1A) AppleWebKit/5 Version/4.0 NetType/WIFI',
    { platform: 'Android 10', system: 'Android 10', brand: 'Acme', model: 'A1', version: '4.0', netType: 'WIFI' },
  ],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 16_0 like Mac OS X) AppleWebKit/5 SDKVersion/2',
    { platform: 'iPhone', brand: 'iPhone', system: 'iPhone OS 16_0', sdk: '2', netType: '' },
  ],
  ['game', { netType: '' }],
])('%s tells of the device', (agent, info) => {
  expect(ApmWindow.getSysInfo(agent)).toMatchObject(info);
});
