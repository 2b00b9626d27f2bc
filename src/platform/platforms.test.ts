import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { nodeHost } from '../engine/nodeHost';
import { FakeApp, FakeMiniGame, fakeHost, startPlatform } from './fakes';
import { getPlatform } from './getPlatform';
import { AdBonusPoint, AuditType, PlatformType, SharePoint } from './IPlatform';
import { platform as sdk } from './Platform';
import { PlatformQuessel } from './PlatformQuessel';
import { PlatformQuesselByte } from './PlatformQuesselByte';
import { PlatformQuesselHW } from './PlatformQuesselHW';
import { PlatformQuesselIos } from './PlatformQuesselIos';
import { PlatformQuesselQQ } from './PlatformQuesselQQ';

const { WECHAT, QQ, BYTE, HW, IOS, ANDROID, ANDROID_MIX, WEB } = PlatformType;

let log: string[];
beforeEach(() => {
  log = [];
  for (const name of ['log', 'warn', 'error'] as const) {
    vi.spyOn(console, name).mockImplementation((...parts) => void log.push(parts.map(String).join(' ')));
  }
  nodeHost.storage.clear();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const FULL_QUERY = 'uid=7&id=p7&shareType=turntable&teamId=3';

describe.each([
  { type: WECHAT, kind: PlatformQuessel, adVideoUnit: 'mirvonew_mix-1', extras: {}, card: ['turntable', FULL_QUERY] },
  { type: QQ, kind: PlatformQuesselQQ, adVideoUnit: 'mirvo_qq', extras: {}, card: ['turntable', FULL_QUERY] },
  { type: HW, kind: PlatformQuesselHW, adVideoUnit: 'mirvonew_mix-1', extras: {}, card: ['turntable', FULL_QUERY] },
  {
    type: BYTE,
    kind: PlatformQuesselByte,
    adVideoUnit: 'mirvonew_mix-1',
    extras: { adFrom: 'ad1', uid: '', trade: '' },
    card: ['default', 'trade=&teamId=3'],
  },
  ...[IOS, ANDROID, ANDROID_MIX].map((type) => ({
    type,
    kind: PlatformQuesselIos,
    adVideoUnit: type === IOS ? 'mirvonew_mix-iOS' : 'mirvonew_mix-1',
    extras: { adFrom: 'ad1', uid: '' },
    card: ['default', 'uid=7'],
  })),
])('on $type', ({ type, kind, adVideoUnit, extras, card }) => {
  it('the whole road works', async () => {
    const host = fakeHost(type as Exclude<PlatformType, PlatformType.WEB>).install();
    host.launch = { adFrom: 'ad1' };
    const platform = getPlatform();
    expect(platform).toBeInstanceOf(kind);
    expect(platform.type).toBe(type);

    // Start and login
    const game = await startPlatform(platform);
    await nodeHost.advance(500);
    expect(platform.adVideoUnit).toBe(adVideoUnit);
    expect(platform.getLaunchOptions().params).toEqual({ adFrom: 'ad1' });
    expect(JSON.parse(platform.loginData || (await platform.login()))).toEqual({ ...host.user, ...extras });
    expect(platform.uniqueId).toBe('unique-1');

    // Switches
    const auditKey = { [IOS]: 'auditNativeIos', [ANDROID]: 'auditNativeAnd', [ANDROID_MIX]: 'auditNativeAnd' }[
      type as string
    ];
    host.switches = { [auditKey ?? 'audit']: true, Trade: false };
    expect(await platform.checkSwitch(auditKey ?? AuditType.audit, {}, false)).toBe(true);
    expect(platform.isAudit).toBe(true);
    expect(await platform.checkSwitchs(['Trade', 'unknown', 'Hunt'], {}, [true, true, false])).toEqual([
      false,
      true,
      false,
    ]);

    // An event
    platform.traceLog('step', { c_step_str: '1' });
    await nodeHost.settle();
    expect(host.events).toEqual([
      { eventName: 'step', customData: { c_step_str: '1', client_time: 5000 }, ...flags() },
    ]);

    // A share
    expect(await platform.share(SharePoint.Turntable, '&teamId=3')).toBe(true);
    host.shares = false;
    expect(await platform.share(SharePoint.Turntable, '&teamId=3')).toBe(false);
    expect([host.cards[0].id, host.cards[0].query]).toEqual(card);

    // Videos
    const outcomes = [];
    for (const video of ['watched', 'left', 'broken', 'none', 'watched'] as const) {
      host.video = video;
      outcomes.push(await platform.playAdVideo(AdBonusPoint.AdShopBuy));
      await nodeHost.settle();
    }
    expect(outcomes).toEqual([true, false, false, false, true]);
    expect(host.videosShown).toBe(4);

    // Payment
    await sdk.pay({ orderId: 'o1' });
    host.pays = false;
    await expect(sdk.pay({ orderId: 'o2' })).rejects.toBeDefined();

    // Back in the foreground, by a friend's card
    host.bringToFront({ trade: 'p9', shareType: 'trade' });
    await nodeHost.advance(500);
    if (type === BYTE) expect(game.rootModel.tradeInvited.mock.calls).toEqual([['p9']]);
    else if (host instanceof FakeMiniGame) {
      expect(game.shareManager.setInvitedIdHot).toHaveBeenCalledOnce();
      expect(game.timerManager.resetDateNowRecord).toHaveBeenCalledOnce();
    } else expect(platform.getLaunchOptions().params).toEqual({ trade: 'p9', shareType: 'trade' });

    // What the stores ask for
    await platform.deleteAccount();
    platform.showCommentIos();
    const { calls } = host instanceof FakeMiniGame ? host.sdk : (host as FakeApp).services;
    expect(calls.slice(-2).map(({ name }) => name)).toEqual(['deleteAccount', 'requestRating']);

    expect(log.join('\n')).not.toContain('SECRET');
  });

  /** Only hosts' own SDK gets the flags and kinds of events unchanged. */
  const flags = () => ([IOS, ANDROID, ANDROID_MIX].includes(type) ? {} : { logType: 4 | 8, eventType: 'track' });

  it('a start that failed can be tried again, and hears the host once', async () => {
    const host = fakeHost(type as Exclude<PlatformType, PlatformType.WEB>).install();
    const platform = getPlatform();
    host.canStart = false;
    await expect(startPlatform(platform)).rejects.toBeDefined();
    host.canStart = true;
    const game = await startPlatform(platform);
    await startPlatform(platform, game);
    if (host instanceof FakeMiniGame) {
      host.bringToFront({ trade: 'p9' });
      const invited = type === BYTE ? game.rootModel.tradeInvited : game.shareManager.setInvitedIdHot;
      expect(invited).toHaveBeenCalledOnce();
      expect(host.sdk.count('onLogin')).toBe(1);
      expect(host.sdk.count('init')).toBe(2);
      expect(host.verify.count('bootstrap')).toBe(1);
    } else if (host instanceof FakeApp) {
      expect(host.services.count('onPaySupplement')).toBe(1);
      expect(host.messages.filter(({ action }) => action === 'game-init')).toHaveLength(2);
    }
  });
});

describe('in a browser', () => {
  it('nothing of a host works, but the player can log in', async () => {
    vi.stubGlobal('location', { search: '?server=test&invite=5' });
    const platform = getPlatform();
    await startPlatform(platform);
    expect(platform.type).toBe(WEB);
    expect(platform.getLaunchOptions()).toEqual({ params: { server: 'test', invite: '5' } });
    const user = await platform.login();
    expect(JSON.parse(user)).toEqual({ id: String(nodeHost.now()), name: String(nodeHost.now()), authed: false });
    await nodeHost.advance(1000);
    expect(await platform.login()).toBe(user);
    vi.stubGlobal('location', { search: '?user=ann' });
    expect(JSON.parse(await platform.login()).id).toBe('ann');

    expect(await platform.checkSwitch('audit', {}, true)).toBe(true);
    expect(await platform.share(SharePoint.Trade, '')).toBe(false);
    expect(await platform.playAdVideo(AdBonusPoint.AdShopBuy)).toBe(false);
    await expect(sdk.miniProgram.checkIsAddedToMyMiniProgram()).rejects.toBeUndefined();
    await sdk.pay({});
  });
});
