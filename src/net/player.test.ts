import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Server } from '../../server';
import { loadGameData } from '../../server/gameData';
import { startServer } from '../../server/start';
import { TestClient } from '../../server/testClient';
import { nodeHost } from '../engine/nodeHost';
import { type GDPlayer, GDPlayerBaseInfo, GDUserInfo, UIUpdateType } from '../generated/records';
import { chapterOf, gainExperience, others } from './player.server';

const DAY = 86_400_000;

/** The chapter that players of level 10 have to clear, with two stages. */
const chapter = { id: 1, contain: [1, 2] };

let server: Server;
let client: TestClient;
let player: GDPlayer;

beforeEach(async () => {
  const { staticConfig } = await loadGameData();
  const chapters = {
    ChapterConfigList: [chapter],
    getChapterConfigById: (id: number) => (id === 1 ? chapter : undefined),
  };
  const config = Object.assign(Object.create(staticConfig), chapters);
  server = await startServer({ config, start: { level: 9, counters: { exp: 5 } } });
  client = new TestClient();
  player = await client.play(server);
});
afterEach(() => server.close());

const baseInfo = () => client.tesselManager.getEntity(player.playerBaseInfo)!;
const userInfo = () => client.tesselManager.getEntity(player.userInfo)!;

test('gaps in the field numbers stay gaps', () => {
  const hex = (entity: GDPlayerBaseInfo | GDUserInfo) => Buffer.from(entity.__marshal()).toString('hex');
  expect(hex(new GDUserInfo())).toBe('0400000c00001400001c0000240000280000300000380000400000680000');
  const counters = hex(Object.assign(new GDPlayerBaseInfo(), { gold: 100_000, boxUpgradeFinishAt: 1_610_368_558_987 }));
  expect(counters).toContain('1a00a0860100');
  expect(counters).toContain('4b008b2772f176010000');
  expect(counters).toMatch(/180200$/);
});

test('the player is complete when he has chosen his server', () => {
  expect(player.uid).toBe(100_001);
  expect(baseInfo()).toMatchObject({ level: 9, exp: 5, boxLevel: 1 });
  expect(userInfo()).toMatchObject({ level: 9, serverId: 1, avatar: 'avatar_1' });
  expect(userInfo().name).not.toBe('');
});

test('what one save stores survives the next', async () => {
  await player.requestUpdateClientSave(new Map([['a', '1']]));
  await player.requestUpdateClientSave(new Map([['b', '2']]));
  await player.requestUpdateClientSave(new Map([['a', '3']]));
  expect(Object.fromEntries(player.clientSave)).toEqual({ a: '3', b: '2' });
});

test('experience raises the level, as often as it reaches and as the chapters allow', async () => {
  const [me] = server.players;
  const gain = async (amount: number) => {
    server.change(() => gainExperience(me, amount));
    await nodeHost.settle();
  };
  const needed = (level: number) => server.config.getRoleLevelConfigById(level)!.exp;
  const strength = () => {
    const { properties } = client.tesselManager.getEntity(player.finalProperties)!;
    return [...properties.values()].reduce((sum, value) => sum + value);
  };
  const before = strength();

  await gain(needed(9) - 6);
  expect(baseInfo()).toMatchObject({ level: 9, exp: needed(9) - 1 });
  await gain(1 + needed(10));
  expect(baseInfo()).toMatchObject({ level: 10, exp: 0 });
  expect(userInfo().level).toBe(10);
  expect(strength()).toBeGreaterThan(before);

  chapterOf(me, 1).defeatedMonster = 1;
  await gain(1);
  expect(baseInfo().exp).toBe(0);
  chapterOf(me, 1).defeatedMonster = 2;
  await gain(needed(10) + needed(11) + 7);
  expect(baseInfo()).toMatchObject({ level: 12, exp: 7 });
});

test('a player takes over the name of his account, and changes his picture once in a while', async () => {
  await expect(player.requestUpdateUserInfo2(' ', '', UIUpdateType.HeadAndNick)).rejects.toThrow('NAME_INVALID');
  expect(player.authed).toBe(false);

  await player.requestUpdateUserInfo2('Ada', 'https://a.example/1', UIUpdateType.HeadAndNick);
  expect(player.authed).toBe(true);
  expect(userInfo()).toMatchObject({ name: 'Ada', avatar: 'https://a.example/1' });

  const change = (avatar: string) => player.requestUpdateUserInfo2('', avatar, UIUpdateType.HeadOnly);
  await change('avatar_4');
  expect(userInfo()).toMatchObject({ name: 'Ada', avatar: 'avatar_4' });
  await expect(change('avatar_5')).rejects.toThrow('TOO_OFTEN');
  server.clock.advance(baseInfo().changeAvatarExpireAt - server.clock.now());
  await change('avatar_6');
  expect(userInfo().avatar).toBe('avatar_6');
});

test('the client learns the time of the server', async () => {
  server.clock.advance(DAY);
  expect((await player.requestGetServerTime()).st).toBe(nodeHost.now() + DAY);
});

test('the others are always the same, and nobody meets himself among them', () => {
  const [me] = server.players;
  const crowd = others(me, 3);
  expect(others(me, 4).slice(0, 3)).toEqual(crowd);
  expect(others(crowd[0], 3)).not.toContain(crowd[0]);
  expect(others(crowd[0], 3)).not.toContain(me);
});
