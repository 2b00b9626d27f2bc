import { expect, onTestFinished, test, vi } from 'vitest';
import { make } from '../../../../server';
import { comeBackLate } from '../../../../tests/late';
import { type Game, launch, play } from '../../../../tests/play';
import {
  EMGuildPost,
  EvtGuildBattleScoreNotify,
  GDGuildBattleGroundPlayer,
  GDGuildBattleSelf,
  GDGuildPlayer,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { Guilds } from '../Guilds';
import { EMGuildBattleShowBtnType as Button } from './EMGuildBattleShowBtnType';
import { GBMapGroundState as State } from './GBMapGroundState';
import { GuildBattleMapEvent } from './GuildBattleMapEvent';
import { GuildBattles } from './GuildBattles';
import { planGrounds } from './groundPlan';

/** The nearest ground in this state. */
function find({ app }: Game, state: State, type?: Type) {
  const { gbMapManager } = app;
  const grounds = gbMapManager.getMapList.filter(({ id }) => gbMapManager.getGroundState(id) === state);
  const found = grounds.find(({ id }) => !type || gbMapManager.getMapResConf(id)?.type === type);
  if (!found) throw new Error(`There is no ground in state ${State[state]}`);
  return found.id;
}

async function fight(game: Game) {
  const { gbMapManager } = game.app;
  await gbMapManager.reqEnterBattle();
  await gbMapManager.reqGroundInfo();
  await gbMapManager.loadMapData();
  await game.pass(300);
}

test('the map has no gap, and all guilds have the same way', () => {
  const cells = new Set<string>();
  const grounds = planGrounds();
  for (const { column, height, line, width } of grounds) {
    for (let y = 0; y < height; y++) for (let x = 0; x < width; x++) cells.add(`${line + y} ${column + x}`);
  }
  expect(cells.size).toBe(1600);
  expect(grounds.reduce((sum, { height, width }) => sum + height * width, 0)).toBe(1600);
  expect(grounds.filter(({ type }) => type === Type.Hall)).toHaveLength(4);
  expect(grounds.filter(({ masterSlot }) => masterSlot.length > 0).length).toBeGreaterThan(60);
});

test('a leader signs up, his guild is matched, and its members can enter until the battle ends', async () => {
  const game = await play({ guildBattle: 'signUp' });
  const { gbManager, guildManager, redPointManager } = game.app;
  expect([gbManager.showBtnType(), redPointManager.GuildBattleSignUp]).toEqual([Button.BtnSignUp, true]);
  await guildManager.getInfo()!.requestGuildBattleSignUp(gbManager.getActiveOpenAt());
  await game.pass(100);
  expect([gbManager.showBtnType(), redPointManager.GuildBattleSignUp]).toEqual([Button.BtnSignUpSucc, false]);
  await game.pass(4 * 60_000, 1000);
  expect([gbManager.showBtnType(), gbManager.battleMatchingIng()]).toEqual([Button.BtnGetBattleMap, true]);
  await game.pass(12_000, 100);
  expect([gbManager.showBtnType(), redPointManager.GuildBattleIng]).toEqual([Button.BtnEnter, true]);
  await game.pass(9 * 60_000, 1000);
  expect(gbManager.showBtnType()).toBe(Button.BtnNone);
});

test('he explores the fog and gathers wood, which costs energy', async () => {
  const game = await play({ guildBattle: 'battle' });
  await fight(game);
  const { gbMapManager: map, rootModel } = game.app;
  const { energy } = map;
  const fog = find(game, State.fogNormal);
  await map.reqExplore(fog);
  await game.pass(100);
  expect([map.getGroundState(fog), map.selfMember!.status, energy - map.energy]).toEqual([
    State.fogUnlockingBySelf,
    Status.Explore,
    1,
  ]);
  await game.pass(10_000, 100);
  expect([map.getIsDenseFog(fog, map.selfGuildId), map.selfGroundId]).toEqual([false, 0]);

  const tree = find(game, State.resNormal, Type.Tree);
  await map.reqCollection(tree);
  await game.pass(100);
  expect(map.getPlayerGroundDesc(map.selfGuildId, rootModel.player!.id, fog)?.desc).toContain('树林');
  await game.pass(15_000, 100);
  expect(rootModel.getItemCount(EMValueItemId.GbWood)).toBeGreaterThan(0);
  expect(map.energy).toBeGreaterThan(energy - 2);
});

test('who holds a stronghold gathers on one of its grounds at a time', async () => {
  const game = await play({ guildBattle: 'holding' });
  const { gbMapManager: map } = game.app;
  await map.reqGroundInfo();
  const [me] = game.server.players;
  const [field] = game.server.get(GuildBattles).fields.values();
  const [first, second] = map.getMapConf(Number(field.memberOf(me).statusValue))!.ownSlots;
  game.server.change(() => {
    for (const id of [first, second]) field.partyOf(me).explore.openSlots.set(id, true);
  });
  await map.reqCollection(first);
  await expect(map.reqCollection(second)).rejects.toThrow('GB_BUSY');
  await map.reqGiveUpCollection(first);
  await map.reqCollection(second);
  expect(field.memberOf(me).status).toBe(Status.Attack);
});

test('who has given up is out of this battle, and its award is not for him', async () => {
  const game = await play({ guildBattle: 'battle' });
  await fight(game);
  const { gbManager, gbMapManager: map } = game.app;
  await map.reqExplore(find(game, State.fogNormal));
  await map.sendCancelOperation();
  await map.reqExitBattle();
  await game.pass(200);
  expect([gbManager.showBtnType(), gbManager.battleFlag()]).toEqual([Button.BtnExit, false]);
  await game.pass(9 * 60_000, 1000);
  expect(gbManager.showBtnType()).toBe(Button.BtnNone);
});

test('the award of a battle is paid once', async () => {
  const game = await play({ guildBattle: 'ended' });
  const { gbManager, gbMapManager, redPointManager } = game.app;
  await game.pass(1000);
  expect([gbManager.showBtnType(), redPointManager.GuildBattleJoinAward]).toEqual([Button.BtnGetReward, true]);
  const response = await gbMapManager.requestAward();
  expect(response!.awards.size).toBe(1);
  await game.pass(100);
  expect(gbManager.isCanGetBattleReward()).toBe(false);
  expect(await gbMapManager.requestAward()).toBeNull();
  game.expectError('ALREADY_RECEIVED');
});

test('a member fights too when somebody else leads, and who is removed from his guild is out', async () => {
  const game = await play({ guild: { post: EMGuildPost.Member, members: 12, messages: 0 } });
  const { gbManager, gbMapManager: map } = game.app;
  await game.pass(4 * 60_000 + 15_000, 1000);
  expect(gbManager.showBtnType()).toBe(Button.BtnEnter);
  await map.reqEnterBattle();
  await game.until(() => game.panels.includes('UIGuildBattleMap'));
  await game.pass(8000, 100);
  const fog = find(game, State.fogNormal);
  await map.reqExplore(fog);

  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const guild = guilds.of(me)!;
  game.server.change(() => guilds.leave(me, guild));
  await game.pass(1000);
  expect(game.panels).toEqual(['UIMain']);
  expect(me.get(GDGuildBattleGroundPlayer).status).toBe(Status.Exit);
});

test('who is asked to go back can surrender, until the battle ends', async () => {
  const game = await play({ guildBattle: 'battle' });
  const { gbManager, gbMapManager: map } = game.app;
  const { activity } = game.server.get(GuildBattles);
  const [me] = game.server.players;
  // As if he had gone there before he logged in.
  gbManager.getGuildBattleSelfData!.offCtx(map);
  me.request(me.get(GDGuildPlayer), 'GuildBattleEnterGround', { battleStart: activity.battleStartAt });
  await map.reqGroundInfo();
  await game.pass(500);
  map.checkAndShowResumePanel('');
  await game.until(() => game.panels.includes('UIGuildBattleResume'));
  await game.pass(500);
  game.server.trouble('GuildBattleExitGround', { refused: 'GB_CLOSED' });
  await game.tap('投降');
  await game.pass(500);
  expect([game.panels.at(-1), gbManager.battleFlag()]).toEqual(['UIConfirmWithTitle', true]);
  await game.tap('btnSure');
  await game.pass(500);
  game.expectError('GB_CLOSED');
  expect(game.panels.at(-1)).toBe('UIGuildBattleResume');
  game.server.change(() => game.server.clock.advance(activity.battleEndAt - game.server.clock.now()));
  await game.pass(2000, 100);
  expect([game.panels, Button[gbManager.showBtnType()]]).toEqual([['UIMain'], 'BtnGetReward']);
});

test.each([600, 4000])('who enters while the ground loads for %i ms after his login gets there', async (ms) => {
  const game = await launch({ guildBattle: 'battle' });
  game.server.trouble('GuildBattleGroundInfo', { late: ms });
  await game.login();
  await game.app.gbMapManager.reqEnterBattle();
  await game.until(() => game.panels.includes('UIGuildBattleMap'));
  await game.pass(3000, 100);
  expect(game.panels).not.toContain('UIGuildBattleResume');
});

test('who comes back to his battle sees what his guild scores, though his own record comes late', async () => {
  const game = await play({ guildBattle: 'holding' });
  await comeBackLate(game, 2000, ['guildBattleSelf']);
  const { gbMapManager: map } = game.app;
  map.emit(GuildBattleMapEvent.enterBattle);
  await game.until(() => game.panels.includes('UIGuildBattleMap'));
  const onScore = vi.fn();
  map.on(GuildBattleMapEvent.addScore, onScore, onScore);
  const [me] = game.server.players;
  const { groundId } = map.gbGroundInfo!;
  const notify = make(EvtGuildBattleScoreNotify, { groundId, slotId: 1, guildId: map.selfGuildId, score: 77 });
  game.server.change(() => me.notify(me.get(GDGuildBattleSelf), 'GuildBattleScoreNotify', notify));
  await game.pass(500);
  expect(onScore).toHaveBeenCalledWith(1, 77);
});

test('who has left a battle is asked to return, though the server is slow to tell what he has', async () => {
  const game = await launch({ guildBattle: 'holding' });
  game.server.habits = { late: 5000 };
  await game.login();
  await game.until(() => game.panels.includes('UIGuildBattleResume'));
});

test('who has surrendered is not asked to return, though his own record comes late', async () => {
  const game = await play({ guildBattle: 'holding' });
  const { gbMapManager: map, guiManager } = game.app;
  await map.reqGroundInfo();
  await game.pass(500);
  await map.reqExitBattle();
  const pushPanel = vi.spyOn(guiManager, 'pushPanel');
  onTestFinished(() => pushPanel.mockRestore());
  await comeBackLate(game, 3000, ['guildBattleSelf']);
  await game.pass(3000, 100);
  expect(pushPanel).not.toHaveBeenCalledWith('UIGuildBattleResume', expect.anything());
});

test('a refused ground is asked for until the server shows it, and the player reads nothing of that', async () => {
  const game = await play({ guildBattle: 'matched' });
  const showTips = vi.spyOn(game.app.guiManager, 'showTips');
  onTestFinished(() => showTips.mockRestore());
  for (let second = 0; second < 120; second++) {
    game.server.trouble('GuildBattleGroundInfo', { refused: 'GB_CLOSED' });
    await game.pass(1000, 100);
  }
  await game.pass(15_000, 100);
  expect(game.app.gbMapManager.gbGroundInfo).not.toBeNull();
  expect(showTips).not.toHaveBeenCalled();
});

test('who logs in anew while he is refused the ground of his battle is asked once to return', async () => {
  const game = await launch({ guildBattle: 'holding' });
  game.server.trouble('GuildBattleGroundInfo', { refused: 'SERVER_BUSY' });
  await game.login();
  await game.pass(500);
  await game.app.rootModel.backToLogin();
  await game.login();
  await game.pass(10_000, 100);
  game.expectError('SERVER_BUSY');
  expect(game.panels).toEqual(['UIMain', 'UIGuildBattleResume']);
});
