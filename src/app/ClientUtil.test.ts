import { beforeEach, expect, it, vi } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { Node, Scope, TypedEmitter } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { ClientUtil } from './ClientUtil';
import { setTextSource } from './UIText';

setTextSource((key) => key);

const reasons: Record<string, { cn: string }> = {
  AIDE_GIFT_EXPIRED: { cn: '礼物已过期' },
  WITHOUT_TEXT: { cn: '' },
  NETWORK_ERROR: { cn: '网络错误' },
};
const guiManager = { showTips: vi.fn(), showConfirmWithTitle: vi.fn() };
const errorLog = vi.spyOn(console, 'error').mockImplementation(() => {});

beforeEach(() => {
  vi.clearAllMocks();
  ClientUtil.game = {
    guiManager,
    staticConfig: { getErrorCodeStringConfigById: (code: string) => reasons[code] },
  } as unknown as GameApplication;
});

const failing = (error: unknown) => () => Promise.reject(error);
const loggedCodes = () => errorLog.mock.calls.flat().filter((line) => String(line).startsWith('错误码_'));

it('says nothing when a request succeeds', async () => {
  const onFail = vi.fn();
  await ClientUtil.sendMessage(async () => {}, onFail);
  expect(onFail).not.toHaveBeenCalled();
  expect(guiManager.showTips).not.toHaveBeenCalled();
});

it.each([
  ['a refusal with a reason', new Error('AIDE_GIFT_EXPIRED'), 'AIDE_GIFT_EXPIRED', '礼物已过期', 1],
  ['a refusal without a row', new Error('UNHEARD_OF'), 'UNHEARD_OF', undefined, 1],
  ['a refusal without a text', new Error('WITHOUT_TEXT'), 'WITHOUT_TEXT', undefined, 1],
  ['a lost connection on the web', new Error('NETWORK_ERROR'), 'NETWORK_ERROR', undefined, 1],
  ['a lost connection elsewhere', 'NETWORK_ERROR', undefined, undefined, 0],
  ['no connection at all', new Error(), '', undefined, 0],
])('reports %s once', async (_, error, code, tip, logged) => {
  const onFail = vi.fn();
  await ClientUtil.sendMessage(failing(error), onFail);
  expect(takeErrors()).toEqual([error]);
  expect(onFail.mock.calls).toEqual([[code]]);
  expect(guiManager.showTips.mock.calls).toEqual(tip ? [[tip]] : []);
  expect(loggedCodes()).toHaveLength(logged);
});

it.each([
  ['confirms', true, 1],
  ['cancels', false, 0],
])('shows the reason in a dialog and goes on when the player %s', async (_, answer, logged) => {
  let close = (_answer: boolean) => {};
  guiManager.showConfirmWithTitle.mockReturnValue(new Promise((resolve) => (close = resolve)));
  const onFail = vi.fn();
  const sent = ClientUtil.sendMessage(failing(new Error('AIDE_GIFT_EXPIRED')), onFail, '', true);
  await Promise.resolve();
  expect(guiManager.showConfirmWithTitle).toHaveBeenCalledWith(
    expect.objectContaining({ textTitle: 'tishi', richTextDesc: '礼物已过期', hideCloseBtn: true }),
  );
  expect(onFail).not.toHaveBeenCalled();

  close(answer);
  await sent;
  expect(takeErrors()).toHaveLength(1);
  expect(onFail).toHaveBeenCalledOnce();
  expect(loggedCodes()).toHaveLength(logged);
});

it('waits for the player’s return only while he isn’t in the game', async () => {
  const rootModel = Object.assign(new TypedEmitter<{ reconnect: [] }>(), { isInGame: true });
  ClientUtil.game = { rootModel, playerScope: new Scope({}) } as unknown as GameApplication;
  expect(ClientUtil.waitConnect()).toBeUndefined();

  rootModel.isInGame = false;
  const onConnected = vi.fn();
  const waiting = ClientUtil.waitConnect()!.then(onConnected);
  await Promise.resolve();
  expect(onConnected).not.toHaveBeenCalled();
  rootModel.emit('reconnect');
  await waiting;
});

const NO_KEY = { encryptLogin: '', versionLogin: -1, activityKey: '', shareIv: '', shareEncryptedData: '' };

it.each([
  ['another host', 'IOS', 'k'.repeat(16), NO_KEY],
  ['WeChat without a key', 'WECHAT', '', { ...NO_KEY, activityKey: 'key', shareIv: 'iv', shareEncryptedData: 'data' }],
  [
    'WeChat',
    'WECHAT',
    'k'.repeat(16),
    // openssl: SHA-1 of "login" as text, then AES-128-CBC
    {
      encryptLogin: 'e4621f2fec83104258fc7cae75603e3c54d5646da9157c589d279b3f10ccdad4eeba87dc8fe28189be05381ce760ac19',
      versionLogin: 3,
      activityKey: 'key',
      shareIv: 'iv',
      shareEncryptedData: 'data',
    },
  ],
])('makes the share key of %s', async (_, type, encryptKey, expected) => {
  const platform = {
    type,
    getLastUserKey: async () => ({ encryptKey, version: encryptKey ? 3 : -1, iv: encryptKey && 'i'.repeat(16) }),
    decodeShareTicket: async () => ({ iv: 'iv', encryptedData: 'data', valid: true, errMsg: '', activityKey: 'key' }),
  };
  ClientUtil.game = { platform } as unknown as GameApplication;
  expect(await ClientUtil.computeShareKey('login')).toEqual(expected);
});

it('finds nodes below another, direct children first', () => {
  const top = new Node('btn');
  const panel = top.addChild(new Node('panel'));
  const deep = panel.addChild(new Node('btn'));
  expect(ClientUtil.findNodeByName(top, 'btn')).toBe(deep);
  const direct = top.addChild(new Node('btn'));
  expect(ClientUtil.findNodeByName(top, 'btn')).toBe(direct);
  expect(ClientUtil.findNodeByName(top, 'other')).toBeNull();
});
