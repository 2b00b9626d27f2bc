import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { nodeHost } from '../../engine/nodeHost';
import { FakeApp } from '../fakes';
import { PlatformType } from '../IPlatform';
import { loadNativeSdk } from './loadNativeSdk';
import type { SdkRecorder } from './SdkRecorder';

let app: FakeApp;
let sdk: any;
let log: string[];

function open(type: FakeApp['type']) {
  app = new FakeApp(type);
  app.install();
  loadNativeSdk();
  sdk = QSDK;
}

beforeEach(() => {
  log = [];
  vi.spyOn(console, 'log').mockImplementation((...parts) => void log.push(parts.join(' ')));
  open(PlatformType.ANDROID);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const base64 = (text: string) => Buffer.from(text).toString('base64');
const last = (action: string) => app.messages.findLast((message) => message.action === action)?.extra;
/** Lets everything under way arrive. */
const settle = () => nodeHost.settle();

// ---- Messages

it('replies go to the requests of their action in order', async () => {
  app.answers['get-notice-info'] = undefined!;
  const first = sdk.getNotice();
  const second = sdk.getNotice();
  const third = expect(sdk.getNotice()).rejects.toEqual({ errCode: '0' });
  const fourth = expect(sdk.getNotice()).rejects.toBeUndefined();
  await settle();
  app.send('get-notice-info', { list: [{ id: 1, content: base64('维护公告') }] });
  app.send('get-notice-info', {});
  app.send('get-notice-info', {}, { errCode: '0' });
  app.sendText('{"action":"get-notice-info"}');
  expect(await first).toEqual({ list: [{ id: 1, content: '维护公告' }] });
  expect(await second).toEqual({ list: [] });
  await third;
  await fourth;
});

it('what can’t be read is reported, and what nobody waits for is dropped', () => {
  app.sendText('null');
  app.sendText('{oops');
  app.sendText('{"action":"user_login_show_dialog", "ticket": SECRET');
  app.send('unknown');
  const reports = app.messages.filter(({ action }) => action === 'report_log_post').map(({ extra }) => extra);
  expect(reports.map(({ eventName, extra }) => [eventName, extra.nativeMsg])).toEqual([
    ['qsdk_json_parse_err', '{oops'],
    ['qsdk_json_parse_err', 'user_login_show_dialog'],
  ]);
  (QSDK as any).onMessage('other', '{oops');
  expect(app.messages).toHaveLength(2);
});

it('logs what it does, but not who the player is and what proves it', async () => {
  app.answers['sdk-get-secret'] = () => ({ data: base64('SECRET-KEY') });
  await sdk.init({});
  await sdk.dialogLogin();
  await sdk.wechatLogin();
  expect(await sdk.getKeyByKeyType({ secretKeyType: 'ECC' })).toEqual({ secretKey: 'SECRET-KEY' });
  app.send('sdk-get-userId', { userId: 'SECRET-ID' }, 'SECRET');
  const text = log.join('\n');
  expect(text).toContain('user_login_show_dialog 0');
  expect(text).not.toMatch(/SECRET|user-1|unique-1/);
  expect(text).not.toContain(base64('SECRET-KEY'));

  log = [];
  await sdk.init({ isOpenDebug: false });
  expect(log.filter((line) => line.startsWith('[QSDK]'))).toEqual([]);
  await sdk.init({ isOpenDebug: true });
});

// ---- Operations

it('starts with what the app tells', async () => {
  const info = { gameID: 'g', env: 2, gameVersion: '2', channel: 'c', distinctId: 'd', deviceInfo: {} };
  app.answers['game-init'] = () => info;
  const answer = { distinctId: 'd', gameId: 'g', env: '', gameVersion: '2', channel: 'c', rawInfo: info };
  expect(await sdk.init()).toEqual(answer);
  expect(last('game-init')).toEqual({ qsdkVersion: '1.5.5', hideProtocolView: false });
});

it('shares one of the cards that are kept for a share', async () => {
  const card = { shareTitle: 't', shareImgUrl: 'i', shareDescription: 'd', shareSuccessDiff: 5 };
  app.answers['wx-share-get-data'] = () => ({ 'invite-appshare': [card], 'trade-appshare': [] });
  expect(await sdk.getShareData({ id: 'invite' })).toMatchObject({ title: 't', imageUrl: 'i', desc: 'd' });
  await expect(sdk.getShareData({ id: 'trade' })).rejects.toEqual({ errMsg: "can't find share data" });
  await expect(sdk.getShareData()).rejects.toEqual({ errMsg: "id can't be empty" });

  app.answers.cp_share_img_sdcard = ({ filePath }) => ({ filePath: `/sdcard${filePath}` });
  expect(await sdk.share({ id: 'invite', title: 'Hi', imagePath: '/a.png' })).toEqual({ errMsg: '' });
  expect(last('user-share-by-view')).toMatchObject({ shareTypeNameEn: 'invite-appshare', imagePath: '/sdcard/a.png' });
});

it('of several launch queries in a row the last one counts', async () => {
  const listener = vi.fn();
  sdk.onQueryChange({ listener });
  app.send('send-url-param', { name: 'first' });
  app.send('send-url-param', { name: 'a%20b' });
  app.send('send-url-param', { name: '100%' });
  await nodeHost.advance(1200);
  expect(listener.mock.calls).toEqual([[{ name: 'a b' }]]);
});

it('answers about switches find their query by number, or in order', async () => {
  app.answers['get-check-switchs'] = undefined!;
  const [first, second, third] = [['a'], ['b', 'c'], ['d']].map((switchIdList) => sdk.checkSwitches({ switchIdList }));
  app.send('get-check-switchs', { sequence: 3, data: [1] });
  app.send('get-check-switchs', { data: [2] });
  app.send('get-check-switchs');
  expect(await third).toEqual({ d: 1 });
  expect(await first).toEqual({ a: 2 });
  expect(await second).toEqual({});
});

it('notification data comes in order for each template', async () => {
  const requests = ['a', 'b', 'a'].map((templateId) => sdk.getNotifyData({ templateId }));
  for (const [templateId, n] of [
    ['b', 1],
    ['a', 2],
    ['a', 3],
  ])
    app.send('push-get-data', { templateId, n });
  expect((await Promise.all(requests)).map(({ n }) => n)).toEqual([2, 1, 3]);
});

it.each([
  [{ url: 'u', md5: 'm' }, true],
  [{ url: 'u' }, false],
  [{ url: 'u', isAutoInstall: true }, false],
  [{ url: 'u', md5: 'm', isAutoInstall: false }, false],
])('the download %o installs an app: %s', (options, isInstallApk) => {
  sdk.downloadFile(options);
  expect(last('download_file')).toMatchObject({ downloadUrl: 'u', isInstallApk });
});

it('tells how a download goes', () => {
  const told: unknown[] = [];
  const tell = (name: string) => (value: unknown) => told.push([name, value]);
  sdk.downloadFile({ url: 'u', onProgress: tell('progress'), onComplete: tell('complete'), onError: tell('error') });
  app.send('download_file', { status: 'onProgress', progress: 0.5 });
  app.send('download_file', { status: 'onComplete' });
  app.send('download_file', {}, { errCode: 4 });
  expect(told).toEqual([
    ['progress', 0.5],
    ['complete', undefined],
    ['error', { errCode: 4 }],
  ]);
});

it('describes device and build, or says why not', async () => {
  app.answers['sdk-get-network'] = () => ({ networkType: 'WIFI' });
  expect(await sdk.getNetworkType()).toEqual({ networkType: 'wifi' });
  app.answers['sdk-get-network'] = () => ({});
  await expect(sdk.getNetworkType()).rejects.toEqual({ networkType: 'unknown', errMsg: 'native not support!' });
  app.answers['sdk-get-secret'] = () => ({});
  await expect(sdk.getKeyByKeyType({})).rejects.toEqual({ errMsg: '公钥获取失败{}' });
  Object.assign(app.answers, {
    get_app_channel: () => ({ channel: 'c' }),
    get_placement_id: () => ({ placement: 'p' }),
    get_is_mobile_login: () => ({ isMobile: 1 }),
  });
  expect(await sdk.getBuildKey()).toEqual({ channel: 'c', placement: 'p', isMobile: 1 });
});

it('a recording ends before its failure is told', () => {
  const recorder: SdkRecorder = sdk.createRecorder({ duration: 3000 });
  const told: unknown[] = [];
  recorder.onStop(() => told.push('stop'));
  recorder.onMessage((text) => told.push(text));
  recorder.onError(({ errMsg }) => told.push({ errMsg }));
  recorder.start();
  expect(last('start_recorder')).toEqual({ recTime: 3 });
  app.send('start_recorder', { resultText: 'hello', end: 0, code: 0 });
  app.send('start_recorder', { resultText: 'broken', end: 1, code: 1000 });
  app.send('start_recorder', { resultText: 'late', end: 0, code: 0 });
  expect(told).toEqual(['hello', 'stop', { errMsg: 'broken' }]);
});

// ---- Advertisements

/** Loads and shows a placement, and keeps what is told. */
async function show(id: string) {
  const told: string[] = [];
  const names = ['onFinishClose', 'onQuitClose', 'onClose', 'onShowFail', 'onPlayFail', 'onLoadFail', 'onReward'];
  sdk.showAd({ id, ...Object.fromEntries(names.map((name) => [name, () => told.push(name)])) });
  await settle();
  return told;
}

it('a reward counts for the showing that earned it', async () => {
  await sdk.preloadAd({ id: 'a' });
  expect(await show('a')).toEqual(['onReward', 'onFinishClose', 'onClose']);
  app.video = 'left';
  expect(await show('a')).toEqual(['onQuitClose', 'onClose']);
});

it('a failure settles the placement that it names', async () => {
  app.answers.preload_ad = undefined!;
  const a = expect(sdk.preloadAd({ id: 'a' })).rejects.toEqual({ errCode: 3 });
  const b = sdk.preloadAd({ id: 'b' });
  expect(sdk.preloadAd({ id: 'b' })).toBe(b);
  const told = show('b');
  app.send('preload_ad', { placementId: 'a' }, { errCode: 3 });
  await a;
  app.answers.show_ad = ({ placementId }) => app.send('show_ad', { placementId, callbackName: 'yh_adClose' });
  app.send('preload_ad', { placementId: 'b', callbackName: 'yh_loadSuccess' });
  await b;
  await settle();
  // Shown as soon as it was there.
  expect(await told).toEqual(['onQuitClose', 'onClose']);
  expect(await show('never loaded')).toEqual(['onShowFail']);
});

it('hiding keeps a loading advertisement from being shown', async () => {
  app.answers.preload_ad = undefined!;
  sdk.preloadAd({ id: 'a' });
  sdk.showAd({ id: 'a' });
  sdk.hideAd({ id: 'a' });
  app.send('preload_ad', { placementId: 'a', callbackName: 'onAdLoaded' });
  expect(last('show_ad')).toBeUndefined();
});

it.each([
  [PlatformType.ANDROID, 'no fill'],
  [PlatformType.IOS, base64('no fill')],
] as const)('failures on %s say "%s"', (type, param) => {
  vi.unstubAllGlobals();
  open(type);
  const onPlayFail = vi.fn();
  sdk.showInterstitialAd({ id: 'a', onPlayFail });
  const event = { callbackName: 'onInterstitialAdVideoError', param: base64('no fill'), error: { errMsg: '' } };
  app.send('show_topon_interstitial_ad', { ...event, placementId: 'b' });
  app.send('show_topon_interstitial_ad', { ...event, placementId: 'a' });
  expect(onPlayFail.mock.calls).toEqual([[param]]);
});
