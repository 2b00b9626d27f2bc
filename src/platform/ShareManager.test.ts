import { beforeEach, expect, it, vi } from 'vitest';
import type { GameApplication } from '../game/GameApplication';
import { ShareManager } from './ShareManager';
import { SubscribeManager } from './SubscribeManager';
import { shareParameters } from './shareParameters';

const ENTRIES = [
  'tradeInvited',
  'helperInvited',
  'turntableInvited',
  'helperZengSongXinWuInvited',
  'helperEventZhuLiInvited',
] as const;

let handed: unknown[][];
let makeFireworksHelp: ReturnType<typeof vi.fn>;
let shown: string[];
let manager: ShareManager;

beforeEach(() => {
  handed = [];
  shown = [];
  makeFireworksHelp = vi.fn(async () => ({ suc: false, errStr: 'too late' }));
  manager = new ShareManager({
    rootModel: Object.fromEntries(ENTRIES.map((name) => [name, (...args: unknown[]) => handed.push([name, ...args])])),
    actFireworksManager: { makeFireworksHelp },
    guiManager: { showConfirm: async ({ strContent }: { strContent: string }) => void shown.push(strContent) },
  } as unknown as GameApplication);
});

const gift = (name: string, itemId = 0) => ({ gitId: 'g1', itemId, itemCount: 0, sendPlayerName: name });
const name = shareParameters({ sendPlayerName: '50%&小麦=' }).split('=')[1];

it.each([
  [{ shareType: 'trade', id: '' }, ['tradeInvited', '0']],
  [{ shareType: 'helper', id: 'p1', uid: '5' }, ['helperInvited', 'p1', '5']],
  [{ shareType: 'turntable', id: 'p1', uid: '5', teamId: '3' }, ['turntableInvited', 'p1', '5', '3']],
  [{ shareType: 'helperEventZhuLi', id: 'p1', uid: '5' }, ['helperEventZhuLiInvited', 'p1', '5']],
  [
    { shareType: 'helperZengSongXinWu', id: 'p1', uid: '5', gitId: 'g1', itemId: '7', sendPlayerName: name },
    ['helperZengSongXinWuInvited', 'p1', '5', gift('50%&小麦=', 7)],
  ],
  [
    { shareType: 'helperZengSongXinWu', gitId: 'g1', sendPlayerName: '100%' },
    ['helperZengSongXinWuInvited', '0', '0', gift('100%')],
  ],
  [{ shareType: 'invite', uid: '5' }, undefined],
  [{}, undefined],
])('the card %o leads to %o, whether the game was running or not', (query: Record<string, string>, entry) => {
  manager.makeInvitedId(JSON.stringify(query));
  manager.setInvitedIdCode();
  manager.setInvitedIdCode();
  expect(handed).toEqual(entry ? [entry] : []);
  manager.setInvitedIdHot({ query });
  expect(handed).toEqual(entry ? [entry, entry] : []);
});

it.each([
  [{ shareType: 'invite', uid: '123' }, 123],
  [{ shareType: 'invite', uid: 'x' }, 0],
  [{ shareType: 'trade', uid: '123' }, 0],
])('%o names the inviter %i', (query, uid) => {
  expect(manager.makeInvitedId(JSON.stringify(query))).toBe(uid);
});

it('help with fireworks is asked for once, however often the festival changes meanwhile', async () => {
  manager.makeInvitedId(JSON.stringify({ shareType: 'fireworks', id: 'p1', shareTime: '900' }));
  await Promise.all([manager.setFireworksInvitedId(), manager.setFireworksInvitedId()]);
  expect(makeFireworksHelp.mock.calls).toEqual([['p1', '900']]);
  expect(shown).toEqual(['too late']);
  makeFireworksHelp.mockResolvedValue({ suc: false, errStr: '' });
  await manager.setInvitedIdHot({ query: { shareType: 'fireworks', id: 'p2' } });
  expect(makeFireworksHelp).toHaveBeenLastCalledWith('p2', '');
  expect(shown).toHaveLength(1);
});

it('the player is asked about the first three notices of the screen', () => {
  const rows = ['a', 'b', 'c', 'd'].flatMap((template) => [
    { page: 'UIHome', template },
    { page: 'UITower', template: `${template}2` },
  ]);
  const setSubscribe = vi.fn();
  const subscribeManager = new SubscribeManager({
    staticConfig: { SubcribeNotifyConfigList: rows },
    rootModel: { player: { id: 'p1' } },
    platform: { setSubscribe },
  } as unknown as GameApplication);
  subscribeManager.callSubscribeFrame('UIHome');
  subscribeManager.callSubscribeFrame('UIMount');
  expect(setSubscribe.mock.calls).toEqual([['p1', ['a', 'b', 'c']]]);
});
