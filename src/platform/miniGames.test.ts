import { afterEach, beforeEach, describe, expect, it, test, vi } from 'vitest';
import { drawHostPictures } from '../../tools/miniGame/pictures';
import { nodeHost } from '../engine/nodeHost';
import { FakeMiniGame, startPlatform } from './fakes';
import { getPlatform } from './getPlatform';
import { AuditType, type IPlatform, PlatformType, SharePoint } from './IPlatform';
import type { PlatformQuessel } from './PlatformQuessel';
import type { PlatformQuesselByte } from './PlatformQuesselByte';
import type { PlatformQuesselHW } from './PlatformQuesselHW';
import type { PlatformQuesselQQ } from './PlatformQuesselQQ';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

async function open<P extends IPlatform = PlatformQuessel>(type: ConstructorParameters<typeof FakeMiniGame>[0]) {
  const host = new FakeMiniGame(type);
  host.install();
  const platform = getPlatform() as P;
  const game = await startPlatform(platform);
  return { host, platform, game };
}

it.each([PlatformType.WECHAT, PlatformType.QQ, PlatformType.BYTE] as const)(
  'what %s draws by itself has its pictures in the package',
  async (type) => {
    const { host, platform } = await open(type);
    platform.showAuthButton(0, 0, 1, 1, () => {});
    const { shareData, getUserInfoBtn } = host.sdk.last('init');
    const wanted = [shareData.imageUrl, getUserInfoBtn.image, host.sdk.last('createUserInfoButton').image];
    expect(Object.keys(await drawHostPictures())).toEqual(expect.arrayContaining(wanted));
  },
);

describe('WeChat', () => {
  it.each([
    ['an answer without a message', {}, true],
    ['an empty message', { errMsg: '' }, true],
    ['a failure', { errMsg: 'cancel' }, false],
    ['long away', { errMsg: 'unknown', isFake: true, diffTime: 2500, successDiff: 2000 }, true],
    ['hardly away', { errMsg: 'unknown', isFake: true, diffTime: 1999, successDiff: 2000 }, false],
    ['no answer', undefined, false],
  ])('a share with %s counts as shared: %o', async (_case, answer, isShared) => {
    const { platform } = await open(PlatformType.WECHAT);
    vi.spyOn(QSDK, 'share').mockResolvedValue(answer);
    expect(await platform.share(SharePoint.Invite, '')).toBe(isShared);
  });

  it('cards name the player once there is one', async () => {
    const { platform, game } = await open(PlatformType.WECHAT);
    expect(platform.getShareQuery(SharePoint.None, '&teamId=3')).toBe('shareType=none');
    game.rootModel.player = null;
    expect(platform.getShareQuery(SharePoint.Invite, '')).toBe('shareType=none');
  });

  it('review mode stays as it was when the switch can’t be asked', async () => {
    const { host, platform } = await open(PlatformType.WECHAT);
    host.switches = { audit: true };
    await platform.checkSwitch(AuditType.audit, {}, false);
    vi.spyOn(QSDK, 'checkSwitches').mockRejectedValue(new Error('offline'));
    expect(await platform.checkSwitch(AuditType.audit, {}, false)).toBe(false);
    expect(platform.isAudit).toBe(true);
    await expect(platform.checkSwitchs(['Trade'], {}, [true])).rejects.toThrow('offline');
    // An answer that leaves the switch out says that it isn't configured.
    vi.spyOn(QSDK, 'checkSwitches').mockResolvedValue({});
    expect(await platform.checkSwitch(AuditType.audit, {}, true)).toBe(true);
    expect(platform.isAudit).toBe(false);
  });

  it('tells where its menu button ends, in units of the view', async () => {
    const { host, platform } = await open(PlatformType.WECHAT);
    expect(platform.getNotchData()).toEqual({ wxMenuPosY: 120, wxMenuHeight: 60 });
    delete host.runtime.api.getMenuButtonBoundingClientRect;
    expect(platform.getNotchData()).toEqual({ wxMenuPosY: 168, wxMenuHeight: 64 });
  });

  it('draws each of its buttons once, until it is gone', async () => {
    const { host, platform } = await open(PlatformType.WECHAT);
    const agreed = vi.fn();
    platform.showAuthButton(50, 610, 150, 40, agreed);
    platform.showAuthButton(0, 0, 1, 1, agreed);
    expect(host.buttons).toHaveLength(1);
    expect(host.sdk.last('createUserInfoButton').style).toEqual({ left: 50, top: 610, width: 150, height: 40 });
    host.buttons[0].fire('onTap', { userInfo: {} });
    expect(agreed).toHaveBeenCalledOnce();
    platform.hideAuthButton();
    platform.showAuthButton(0, 0, 1, 1, agreed);

    platform.createGameCircleBtn(1, 2, 3, 4);
    platform.createGameCircleBtn(1, 2, 3, 4);
    expect(host.buttons).toHaveLength(3);
    platform.hideGameCircleBtn();
    expect(host.buttons.map((button) => button.count('destroy'))).toEqual([1, 0, 1]);
  });

  it('reads the first picture that the player chooses', async () => {
    const { host, platform } = await open(PlatformType.WECHAT);
    expect(await platform.uploadFile({ count: 1 })).toBe('UE5H');
    expect(host.files.last('readFile')).toMatchObject({ filePath: 'tmp/1.png', encoding: 'base64' });
    host.runtime.api.chooseImage = ({ fail }: { fail(): void }) => fail();
    await expect(platform.uploadFile({ count: 1 })).rejects.toBeUndefined();
  });

  it('gives the key for the login, or an empty one', async () => {
    const { host, platform } = await open(PlatformType.WECHAT);
    expect(await platform.getLastUserKey()).toEqual({ encryptKey: 'K'.repeat(16), version: 3, iv: 'I'.repeat(16) });
    host.keys.api.getLatestUserKey = ({ fail }: { fail(): void }) => fail();
    expect(await platform.getLastUserKey()).toEqual({ encryptKey: '', version: -1, iv: '' });
    expect(await platform.decodeShareTicket()).toMatchObject({ valid: false, encryptedData: '' });
  });

  it('a host that never answers doesn’t keep the player from logging in', async () => {
    const { host, platform } = await open(PlatformType.WECHAT);
    host.keys.api.getLatestUserKey = () => {};
    vi.spyOn(QSDK, 'decodeShareTicket').mockReturnValue(new Promise(() => {}));
    const answers = Promise.all([platform.getLastUserKey(), platform.decodeShareTicket()]);
    await nodeHost.advance(10_000, 1000);
    expect(await answers).toMatchObject([{ version: -1 }, { valid: false }]);
  });

  it('a new version starts when the player agrees', async () => {
    const { host } = await open(PlatformType.WECHAT);
    host.updates.fire('onUpdateReady');
    await nodeHost.settle();
    expect(host.updates.count('applyUpdate')).toBe(1);
  });

  it('an event that can’t be sent harms nobody', async () => {
    const { platform } = await open(PlatformType.WECHAT);
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    vi.spyOn(QSDK, 'gameTrack').mockImplementation(() => {
      throw new Error('broken');
    });
    platform.traceLog('step', {});
    expect(console.warn).toHaveBeenCalledOnce();
  });
});

describe('ByteDance', () => {
  it.each([
    [7, '&teamId=7', 'trade=&teamId=7'],
    [7, '', 'uid=7'],
    [0, '', undefined],
  ])('the card of player %i with "%s" says %s', async (uid, tradeInvite, query) => {
    const { platform, game } = await open<PlatformQuesselByte>(PlatformType.BYTE);
    game.rootModel.player!.uid = uid;
    expect(platform.getShareQuery(SharePoint.Turntable, tradeInvite)).toBe(query);
  });

  it('the contact button goes with the menu, even when it comes late', async () => {
    const { host, platform } = await open<PlatformQuesselByte>(PlatformType.BYTE);
    const show = () => platform.showCustomerButton(0, 0, 80, 80, '7', 'player', 3, 0, () => {});
    const late = show();
    platform.hideCustomerButton();
    await late;
    await nodeHost.settle();
    expect(host.buttons[0].calls.map(({ name }) => name)).toEqual(['destroy']);
    await Promise.all([show(), show()]);
    expect(host.buttons).toHaveLength(2);
    expect(host.buttons[1].count('show')).toBe(1);
  });

  it('a recording ends with its file', async () => {
    const { host, platform } = await open<PlatformQuesselByte>(PlatformType.BYTE);
    const onStop = vi.fn();
    platform.initRecord(onStop);
    platform.initRecord(vi.fn());
    platform.startRecord();
    platform.endRecord();
    host.recorder.fire('onStop', { videoPath: 'tmp/a.mp4' });
    expect(onStop.mock.calls).toEqual([['tmp/a.mp4']]);
    expect(host.recorder.count('stop')).toBe(1);
  });
});

describe('Huawei', () => {
  test('the game puts itself on the home screen once', async () => {
    const { host, platform } = await open<PlatformQuesselHW>(PlatformType.HW);
    expect(await platform.makeDeskLink()).toBe(true);
    host.runtime.api.hasShortcutInstalled = ({ success }: { success(is: boolean): void }) => success(true);
    expect(await platform.makeDeskLink()).toBe(false);
    expect(host.runtime.count('installShortcut')).toBe(1);
  });
});

describe('QQ', () => {
  it('sends a picture behind its loading indicator, which always goes', async () => {
    const { host, platform } = await open<PlatformQuesselQQ>(PlatformType.QQ);
    const upload = () => platform.uploadFile({ count: 1, url: 'https://pictures', name: 'file' });
    expect(await upload()).toBe('stored');
    expect(host.runtime.last('uploadFile')).toMatchObject({ filePath: 'tmp/1.png', url: 'https://pictures' });
    host.runtime.api.uploadFile = ({ fail }: { fail(error: Error): void }) => fail(new Error('offline'));
    await expect(upload()).rejects.toThrow('offline');
    expect(host.runtime.count('hideLoading')).toBe(2);
  });

  it('plays its music on one player', async () => {
    const { host, platform } = await open<PlatformQuesselQQ>(PlatformType.QQ);
    platform.playBgmMusic();
    platform.playBgmMusic();
    expect(host.runtime.count('createInnerAudioContext')).toBe(1);
    expect(host.audio.count('play')).toBe(1);
  });
});
