import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { className } from '../../../tests/className';
import { takeErrors } from '../../../tests/errors';
import { isVisible, pass, tap, textOf } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import { Defer, registerComponents, stage, TypedEmitter } from '../../engine';
import { nodeHost } from '../../engine/nodeHost';
import type { GameApplication } from '../../game/GameApplication';
import { UIUpdateType } from '../../generated/records';
import { FakeApp, FakeMiniGame } from '../../platform/fakes';
import { getPlatform } from '../../platform/getPlatform';
import { AdBonusPoint, type IPlatform, PlatformType } from '../../platform/IPlatform';
import { AdBonusManager } from './AdBonusManager';
import { UIConfirmAuthorization } from './UIConfirmAuthorization';
import { UIConfrimAD } from './UIConfrimAD';
import { UINativeService } from './UINativeService';

registerComponents({ UIConfirmAuthorization, UIConfrimAD, UINativeService });

let game: GameApplication;
let player: Record<'requestUpdateUserInfo' | 'requestUpdateUserInfo2', ReturnType<typeof vi.fn>>;
let diamonds: number;
let done: string[];
const call = (name: string) => () => void done.push(name);

/** The screen on this host; a browser unless one is given. */
async function open(host?: FakeApp | FakeMiniGame) {
  host?.install();
  game = await openScreen();
  player = { requestUpdateUserInfo: vi.fn(async () => ({})), requestUpdateUserInfo2: vi.fn(async () => ({})) };
  const rootModel = Object.assign(new TypedEmitter(), {
    player,
    isInGame: true,
    getItemCount: () => diamonds,
    IsEnough: (_id: number, need: number) => diamonds >= need,
  });
  const platform = Object.assign(getPlatform(), { hasVideos: true });
  Object.assign(game, { platform, rootModel, adBonusManager: new AdBonusManager(game) });
  vi.spyOn(game.platform, 'traceLog').mockImplementation((_name, { c_step_str }) => void done.push(`${c_step_str}`));
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  diamonds = 100;
  done = [];
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const openPanels = () => game.guiManager.getPanels().map((panel) => className(panel.constructor));

// ---- Diamonds or a video

async function offer(costNum = 20) {
  await game.guiManager.pushPanel(UIConfrimAD, {
    content: '?',
    costNum,
    adBonusPoint: AdBonusPoint.UpgradeBox,
    buycallback: call('bought'),
    adcallback: call('rewarded'),
  });
  await pass(200);
}

/** Plays a video that ends when the test says so. */
function holdVideo(platform: IPlatform) {
  const video = new Defer<boolean>();
  vi.spyOn(platform, 'playAdVideo').mockReturnValue(video.promise);
  return video;
}

it('where no videos play, diamonds alone are asked for', async () => {
  await open();
  Object.assign(game.platform, { hasVideos: false });
  await offer();
  expect(isVisible(seen('btnBuy'))).toBe(true);
  expect(() => seen('btnAD')).toThrow();
});

it('diamonds pay at once, if there are enough', async () => {
  await open();
  await offer(200);
  await tap(seen('btnBuy'));
  expect([openPanels(), done]).toEqual([['UIConfrimAD'], []]);
  diamonds = 200;
  await tap(seen('btnBuy'));
  expect([openPanels(), done]).toEqual([[], ['bought']]);
});

it('while a video is under way the panel rests; its reward waits for the connection', async () => {
  await open();
  Object.assign(game.rootModel, { isInGame: false });
  const video = holdVideo(game.platform);
  await offer();
  expect(textOf(seen('labBtnADMoneyNum'))).toBe('x1');
  for (const button of ['btnAD', 'btnAD', 'btnBuy', 'btnClosed']) await tap(seen(button));
  expect([openPanels(), done]).toEqual([['UIConfrimAD'], ['0']]);
  video.resolve(true);
  await nodeHost.settle();
  expect(done).toEqual(['0', '1']);
  (game.rootModel as unknown as TypedEmitter).emit('reconnect');
  await nodeHost.settle();
  expect([openPanels(), done]).toEqual([[], ['0', '1', '3', 'rewarded']]);
});

it('a host that never answers lets the player try again, or go; what he watches after all still counts', async () => {
  await open();
  const video = holdVideo(game.platform);
  vi.mocked(game.platform.playAdVideo).mockReturnValueOnce(new Promise(() => {}));
  await offer();
  for (const _ of 'ab') {
    await tap(seen('btnAD'));
    await pass(16_000, 100);
  }
  await tap(seen('btnClosed'));
  expect([openPanels(), done]).toEqual([[], ['0', '0']]);
  video.resolve(true);
  await nodeHost.settle();
  expect(done).toEqual(['0', '0', '1', '3', 'rewarded']);
});

it.each([0, 20_000])('who leaves a video after %i ms gets nothing, and reads so', async (length) => {
  await open();
  const tips = vi.spyOn(game.guiTipsManager, 'showTips');
  const video = holdVideo(game.platform);
  await offer();
  await tap(seen('btnAD'));
  await pass(length, 100);
  video.resolve(false);
  await nodeHost.settle();
  expect([openPanels(), done]).toEqual([[], ['0', '2']]);
  expect(tips).toHaveBeenCalledWith('adPlayFailed');
});

it.each([
  [PlatformType.BYTE, false],
  [PlatformType.WECHAT, true],
] as const)('on %s the usual sign of videos shows: %s', async (type, isUsual) => {
  await open(new FakeMiniGame(type));
  await offer();
  expect([
    isVisible(seen('btnAD').findByName('adIcon')!),
    isVisible(seen('btnAD').findByName('adIconDouyin')!),
  ]).toEqual([isUsual, !isUsual]);
});

// ---- The player's name and picture

async function ask(updateType = UIUpdateType.HeadAndNick, isTouchClose = true) {
  const [succcallback, failcallback] = [call('allowed'), call('left')];
  const data = { content: '?', isTouchClose, updateType, succcallback, failcallback };
  const panel = await game.guiManager.pushPanel(UIConfirmAuthorization, data);
  await pass(200);
  return panel!;
}

it('WeChat draws its own button exactly where the panel leaves room for it', async () => {
  const host = new FakeMiniGame(PlatformType.WECHAT);
  await open(host);
  const panel = await ask();
  const { x, y, width, height } = panel.btnPH.worldBox();
  const scale = 375 / stage.visibleSize.width;
  const { left, top, ...size } = host.sdk.last('createUserInfoButton').style;
  expect([left, size.width]).toEqual([x * scale, width * scale]);
  expect((top + size.height) / 812).toBeCloseTo(1 - y / stage.visibleSize.height);
  expect(size.height).toBeCloseTo((height * 812) / stage.visibleSize.height);
  expect(isVisible(panel.btnAuthIos.node)).toBe(false);

  host.buttons[0].fire('onTap', { errMsg: 'declined' });
  await nodeHost.settle();
  expect([openPanels(), host.buttons[0].count('destroy')]).toEqual([['UIConfirmAuthorization'], 0]);
  host.buttons[0].fire('onTap', { userInfo: {} });
  await nodeHost.settle();
  expect([openPanels(), host.buttons[0].count('destroy'), done]).toEqual([[], 1, ['allowed']]);
});

it('the host’s button goes with the panel whatever closes it, and comes back when the server refuses', async () => {
  const host = new FakeMiniGame(PlatformType.QQ);
  await open(host);
  await ask();
  game.guiManager.closeAllPanel();
  await pass(50);
  expect(host.buttons[0].count('destroy')).toBe(1);

  await ask(UIUpdateType.HeadAndNick, false);
  player.requestUpdateUserInfo.mockRejectedValueOnce(new Error('TOO_OFTEN'));
  host.buttons[1].fire('onTap', { userInfo: {} });
  await pass(50);
  expect([openPanels(), host.buttons.map((button) => button.count('destroy'))]).toEqual([
    ['UIConfirmAuthorization'],
    [1, 1, 0],
  ]);
  expect(takeErrors()).toHaveLength(1);
  host.buttons[2].fire('onTap', { userInfo: {} });
  await nodeHost.settle();
  expect(done).toEqual(['allowed']);
});

it('elsewhere the panel has a button of its own, and asks once for two taps', async () => {
  await open(new FakeMiniGame(PlatformType.BYTE));
  const panel = await ask(UIUpdateType.HeadOnly);
  panel.onBtnAuthClick();
  await tap(panel.btnAuthIos.node);
  const token = JSON.stringify({ userName: 'Ann', userIcon: 'ann.png' });
  expect(player.requestUpdateUserInfo.mock.calls).toEqual([['WECHAT_QUESSEL', token, UIUpdateType.HeadOnly]]);
  expect([openPanels(), done]).toEqual([[], ['allowed']]);
});

it('the apps tell name and picture themselves', async () => {
  await open(new FakeApp(PlatformType.ANDROID));
  const panel = await ask();
  await tap(panel.btnAuthIos.node);
  expect(player.requestUpdateUserInfo2.mock.calls).toEqual([['Ann', 'ann.png', UIUpdateType.HeadAndNick]]);
});

it('an invitation can’t be left without an answer, everything else can', async () => {
  await open(new FakeApp(PlatformType.ANDROID));
  const panel = await ask(UIUpdateType.HeadAndNick, false);
  expect(isVisible(panel.btnClosed.node)).toBe(false);
  panel.onBtnClosedClick();
  expect(openPanels()).toEqual(['UIConfirmAuthorization']);
  game.guiManager.closeAllPanel();
  await ask();
  await tap(seen('btnClosed'));
  expect([openPanels(), done]).toEqual([[], ['left']]);
});

it('a browser has no account to ask for, so the player is let go', async () => {
  await open();
  const panel = await ask(UIUpdateType.HeadOnly, false);
  expect(isVisible(panel.btnAuthIos.node)).toBe(false);
  expect(textOf(seen('labComtent'))).toBe('浏览器中没有可以授权的账号');
  await tap(seen('btnClosed'));
  expect([openPanels(), done]).toEqual([[], ['left']]);
});

it('players of the apps read whom to ask for help', async () => {
  await open();
  await game.guiManager.pushPanel(UINativeService);
  expect(textOf(seen('labAccount'))).toBe('微信号：Korvane');
  await tap(seen('btnClosed'));
  expect(openPanels()).toEqual([]);
});
