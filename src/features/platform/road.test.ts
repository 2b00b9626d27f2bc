import { readFileSync } from 'node:fs';
import { expect, it, onTestFinished, vi } from 'vitest';
import { launch, openPage, play } from '../../../tests/play';
import { Debuger } from '../../app/Debuger';
import { nodeHost } from '../../engine/nodeHost';
import { shareFirst } from '../../mainscreen/shareFirst';
import { UIMain } from '../../mainscreen/UIMain';
import { FakeApp, FakeMiniGame, fakeHost } from '../../platform/fakes';
import { PlatformType } from '../../platform/IPlatform';
import { serverList } from '../login/getServerInfo';
import { ServerIds } from '../login/ServerIds';
import { UILogin } from '../login/UILogin';

const { WECHAT, QQ, BYTE, HW, IOS, ANDROID, ANDROID_MIX } = PlatformType;

const START = ['platformInit', 'dynamicLoaded', 'atlasLoaded', 'dataLoaded', 'guiLoaded', 'switchLoaded'];
const CONNECT = [
  'connect_0_con_start',
  'connect_1_con_end',
  'connect_2_login_start',
  'connect_6_login_return',
  'connect_7_login_getInviteUid',
  'connect_8_login_platformLoginResp',
  'connect_9_login_respSelectServer',
  'connect_10_1_login_playerValue',
  'connect_10_login_playerValue',
  'connect_11_login_end',
];

it.each([WECHAT, QQ, BYTE, HW, IOS, ANDROID, ANDROID_MIX] as const)(
  'on %s a new player gets from the logo to the main screen, and the operator learns nothing secret',
  async (type) => {
    const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const host = fakeHost(type);
    host.launch = { channel: 'friends' };
    const game = await play({ platform: host });
    await nodeHost.settle();

    const steps = host.events.map(({ customData }) => customData.c_step_str);
    expect(steps.filter((step) => START.includes(`${step}`))).toEqual(START);
    expect(steps.filter((step) => `${step}`.startsWith('connect_'))).toEqual(CONNECT);
    expect(host.events.every(({ customData }) => Number(customData.client_time) > 0)).toBe(true);

    const token = game.app.rootModel.getTokenItem()!;
    expect(token).toBeTruthy();
    const lines = [warn, vi.mocked(Debuger.LogContent)].flatMap(({ mock }) => mock.calls);
    expect(lines.length).toBeGreaterThan(0);
    for (const text of [JSON.stringify(host.events), JSON.stringify(lines)]) {
      expect(text).not.toContain('SECRET');
      expect(text).not.toContain(token);
    }
  },
);

it.each([
  [QQ, false],
  [HW, false],
  [WECHAT, true],
  [IOS, true],
] as const)('on %s (under review: %s) one server for all hosts is enough', async (type, isReviewed) => {
  const host = fakeHost(type);
  host.switches = { audit: isReviewed, auditNativeIos: isReviewed };
  const game = await launch({ platform: host });
  const known = [...serverList];
  onTestFinished(() => {
    serverList.clear();
    for (const [id, server] of known) serverList.set(id, server);
  });
  const local = serverList.get(ServerIds.DEV)!;
  serverList.clear();
  serverList.set(ServerIds.PROD_PLUS, local);
  await game.login();
});

it.each(['checkSwitches', 'weakLogin', 'init'] as const)(
  'when the host never answers %s, the player gets in, if need be with another try',
  async (operation) => {
    const host = new FakeMiniGame(WECHAT);
    const answer = host.sdk.api[operation];
    host.sdk.api[operation] = () => new Promise(() => {});
    const game = await openPage({ platform: host });
    await game.until(() => !!game.app);
    await game.pass(25_000, 100);
    if (!game.isOpen(UILogin)) {
      host.sdk.api[operation] = answer;
      await game.tap('button');
      await game.until(() => game.isOpen(UILogin));
    }
    await game.tap('duihaoButton');
    await game.tap('btnLogin');
    await game.pass(12_000, 100);
    expect(game.isOpen(UIMain)).toBe(true);
    game.expectError('The host never told how it went');
  },
);

it('an app may show its agreement before it answers, and the player read it as long as he likes', async () => {
  const platform = new FakeApp(ANDROID);
  const answer = platform.answers['game-init'];
  platform.answers['game-init'] = () => new Promise(() => {});
  const send = vi.spyOn(platform, 'send').mockImplementation(() => {});
  const game = await openPage({ platform });
  await game.pass(30_000, 100);
  expect(game.isVisible('button')).toBe(false);
  send.mockRestore();
  platform.send('game-init', answer({}));
  await game.until(() => game.isOpen(UILogin));
});

it('with the SDK for a trial players get into the arena', async () => {
  const host = new FakeMiniGame(WECHAT);
  const game = await play({ platform: host });
  const module = { exports: {} as typeof QSDK };
  new Function('module', 'wx', readFileSync('tools/miniGame/trial/qsdk.js', 'utf8'))(module, {});
  vi.stubGlobal('QSDK', module.exports);
  const enter = vi.fn();
  shareFirst(game.app, 'authorizationToEnterGame', enter);
  await game.pass(500);
  expect(enter).toHaveBeenCalledOnce();
});
