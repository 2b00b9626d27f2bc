import { expect, test } from 'vitest';
import { broughtByLetter } from '../../../../tests/letters';
import { type Game, play } from '../../../../tests/play';
import { GDGuildBoss, GDGuildPlayer, GDGuildTaskActivityMember, GDPlayerBaseInfo } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { fakeHost } from '../../../platform/fakes';
import { PlatformType } from '../../../platform/IPlatform';
import { UIBattlePanel } from '../../battles/UIBattlePanel';
import { UIGuildBattleEnterTips } from '../battle/panels/UIGuildBattleEnterTips';
import { Guilds } from '../Guilds';
import { GuildRaces } from './GuildRaces';
import { UIGuildBossResult } from './UIGuildBossResult';
import { UIGuildRace } from './UIGuildRace';
import { UIGuildRaceTask } from './UIGuildRaceTask';
import { UIGuildRaid } from './UIGuildRaid';

const mainTasks = 99;
/** Row of GuildRaceTask. */
const GATHER_TWICE = 42;
const races = ({ server }: Game) => server.get(GuildRaces);
const held = (game: Game, item: EMValueItemId) => game.app.rootModel.getItemCount(item);

/** Takes the first task that is free. */
async function takeTask(game: Game) {
  const free = game.app.guildRaidManager.getTaskList().findIndex(({ refreshEndAt }) => refreshEndAt === 0);
  await game.rows('taskUIItemsEx')[free].tap();
  await game.tap('btnTaskGet');
  await game.pass(100);
}

test('a leader signs up, sees what the race brings, and the race begins', async () => {
  const game = await play({ guildRace: 'signUp', mainTasks });
  await game.tap('btnGuild');
  await game.until(() => game.isVisible('tabs'));
  await game.tap('tabs', 2);
  await game.until(() => game.isOpen(UIGuildRaid));
  await game.tap('骑士团赛');
  await game.pass(100);
  await game.tap('进入');
  await game.until(() => game.isOpen(UIGuildRace));
  await game.tap('报名');
  expect([game.tips.at(-1), game.isVisible('btnSignUpSucc')]).toEqual(['报名成功', true]);
  await game.tap('活动奖励');
  expect(game.panels.at(-1)).toBe('UIRankRewardPreview');
  await game.tap('btnClosed');
  await game.pass(3 * 60_000 + 1000, 500);
  expect([game.isVisible('btnTask'), game.rows('UIItemsEx').length]).toEqual([true, 7]);
  await game.tap('成员排行');
  await game.until(() => game.rows('UIListView').length > 0);
  await game.tap('btnClosed');
  await game.tap('查看任务');
  await game.until(() => game.isOpen(UIGuildRaceTask));
});

test('a member takes a task, does it and sees his guild climb; another was faster elsewhere', async () => {
  const game = await play({ guildRace: 'running', mainTasks });
  await game.pass(1000);
  await game.open(UIGuildRace);
  await game.tap('查看任务');
  await game.until(() => game.isOpen(UIGuildRaceTask));
  game.server.trouble('ClaimTask', { refused: 'RACE_TASK_TAKEN' });
  await takeTask(game);
  expect([game.tips, game.isVisible('objTaskNoHave')]).toEqual([['任务已被其他成员领取'], true]);
  game.expectError('RACE_TASK_TAKEN');

  await game.tap('btnTaskGet');
  await game.pass(100);
  const { guildRaidManager } = game.app;
  expect(guildRaidManager.getCurrentTask()).not.toBeNull();
  const before = guildRaidManager.getGuildScore();
  const [me] = game.server.players;
  game.server.change(() => {
    Object.assign(races(game).taskOf(me)!, { taskTemplateId: GATHER_TWICE, request: 2 });
    me.emit('gather', 5); // something of the fifth level, once
  });
  await game.pass(100);
  expect(game.text('labSlider')).toBe('1/2');
  game.server.change(() => me.emit('gather', 5));
  await game.pass(100);
  await game.tap('提交');
  await game.pass(100);
  expect(game.tips.at(-1)).toBe('完成任务成功');
  expect(guildRaidManager.getGuildScore()).toBeGreaterThan(before);
});

test('tickets bring the next task sooner; one more task costs diamonds, and giving one up costs the task', async () => {
  const game = await play({ guildRace: 'running', mainTasks, items: { boostTicket: 5, diamond: 60 } });
  await game.open(UIGuildRaceTask);
  await takeTask(game);
  await game.tap('放弃');
  await game.tap('btnConfirm');
  await game.pass(100);
  const { guildRaidManager } = game.app;
  expect([guildRaidManager.getCurrentTask(), guildRaidManager.getLeftTime()]).toEqual([null, 4]);

  const slot = guildRaidManager.getTaskList().findIndex(({ refreshEndAt }) => refreshEndAt > 0);
  await game.rows('taskUIItemsEx')[slot].tap();
  await game.tap('加速');
  await game.until(() => game.panels.at(-1) === 'UIAddSpeed');
  await game.tap('btn');
  expect(game.tips.at(-1)).toBe('刷新任务成功');
  expect(held(game, EMValueItemId.BoostTicket)).toBeLessThan(5);

  game.server.change(() => {
    game.server.players[0].get(GDGuildTaskActivityMember).completeTaskCount = 4;
  });
  for (const left of [10, 10]) {
    await game.until(() => game.isVisible('btnBuy'));
    await game.tap('btnBuy');
    await game.tap('btnConfirm');
    await game.pass(100);
    expect(held(game, EMValueItemId.Diamond)).toBe(left);
    game.server.change(() => {
      game.server.players[0].get(GDGuildTaskActivityMember).completeTaskCount = 5;
    });
    await game.pass(100);
  }
});

test('the race ends over an open question: all closes, and then the award is claimed once', async () => {
  const game = await play({ guildRace: 'running', mainTasks });
  await game.pass(1000);
  await game.open(UIGuildRace);
  await game.tap('查看任务');
  await game.until(() => game.isOpen(UIGuildRaceTask));
  await takeTask(game);
  await game.tap('放弃');
  game.server.change(() => {
    game.server.players[0].get(GDGuildTaskActivityMember).score = 300;
    races(game).next();
  });
  await game.pass(500);
  expect([game.panels, game.tips.at(-1)]).toEqual([['UIMain', 'UIGuildRace'], '骑士团赛活动已结束']);
  expect(game.isVisible('objJieSuanZhong')).toBe(true);
  await game.tap('领取奖励');
  await game.until(() => game.panels.includes('UIShowGetItems'));
  // Of guilds with equal scores the newest comes last.
  expect([game.app.guildRaidManager.myGuildRank, held(game, EMValueItemId.GuildRaceTicket)]).toEqual([8, 400]);
  expect(game.server.players[0].get(GDGuildPlayer).guildTaskActivityHasAward).toBe(false);
});

test.each([300, 0])('the award of a race comes by letter when the next one begins, to who scored %i', async (score) => {
  const game = await play({ guildRace: 'running', mainTasks });
  const [me] = game.server.players;
  game.server.change(() => {
    me.get(GDGuildTaskActivityMember).score = score;
    races(game).next();
  });
  const place = game.app.guildRaidManager.myGuildRank;
  await game.pass(5 * 60_000, 1000);
  expect([races(game).phase, place]).toEqual(['running', 8]);
  const { Diamond, GuildRaceTicket } = EMValueItemId;
  const award = [
    [GuildRaceTicket, 400],
    [Diamond, 150],
  ];
  expect(broughtByLetter(game, '骑士团赛奖励')).toEqual(score ? [award] : []);
});

test('who leaves his guild after a race doesn’t lose its award', async () => {
  const game = await play({ guildRace: 'running', mainTasks });
  const [me] = game.server.players;
  game.server.change(() => {
    me.get(GDGuildTaskActivityMember).score = 300;
    races(game).next();
    const guilds = game.server.get(Guilds);
    guilds.leave(me, guilds.of(me)!);
  });
  expect(broughtByLetter(game, '骑士团赛奖励')).toHaveLength(1);
});

test('a guild that stays out of a race gets nothing for it, and finds its rivals again in the next', async () => {
  const game = await play({ guildRace: 'running', mainTasks });
  const scores = () => game.app.guildRaidManager.getGuildRankList().map(({ player }) => player.totalScore);
  await game.open(UIGuildRace);
  game.server.change(() => {
    game.server.players[0].get(GDGuildTaskActivityMember).score = 300;
    races(game).next();
  });
  await game.pass(1500);
  await game.tap('领取奖励');
  await game.until(() => game.panels.includes('UIShowGetItems'));
  await game.tap('btnClosed');
  await game.pass(5 * 60_000, 1000);
  expect([races(game).phase, scores()]).toEqual(['running', []]);
  game.server.change(() => races(game).next());
  await game.pass(1000);
  expect(game.isVisible('btnGetReward')).toBe(false);

  await game.pass(60_000, 1000);
  await game.tap('报名');
  await game.pass(8 * 60_000, 1000);
  expect(scores().filter((score) => score > 0).length).toBeGreaterThan(4);
});

test('who joins a guild in the middle of the race finds it there', async () => {
  const game = await play({ mainTasks });
  const { guildRaidManager, rootModel, tesselManager } = game.app;
  game.server.change(() => races(game).next());
  const { guilds } = await rootModel.player!.requestSearchGuild('');
  const [open] = tesselManager.getEntities(guilds.values());
  await rootModel.player!.requestSendGuildJoinRequest(open.id);
  await game.pass(1000);
  await game.open(UIGuildRace);
  await game.tap('查看任务');
  await game.until(() => game.isOpen(UIGuildRaceTask));
  await takeTask(game);
  expect(guildRaidManager.getCurrentTask()).not.toBeNull();
});

test('who is removed from the guild is out of its race, which goes on for a player who comes back', async () => {
  const game = await play({ guildRace: 'running', mainTasks });
  const { guildManager, guildRaidManager, rootModel } = game.app;
  await game.pass(10_000, 500);
  const [worker] = guildRaidManager.getGuildMemberTaskRankList();
  const fellow = game.server.players.find((player) => player.get(GDGuildTaskActivityMember).id === worker.id)!;
  await guildManager.getInfo()!.requestKickGuildMember(fellow.id);
  await game.pass(100);
  expect([guildRaidManager.getMembers().length, guildRaidManager.getMembers().includes(worker)]).toEqual([11, false]);

  await rootModel.backToLogin();
  await game.pass(10_000, 500);
  await game.login();
  await game.until(() => rootModel.isInGame);
  const before = guildRaidManager.getGuildMemberTaskRankList().length;
  await game.pass(15_000, 500);
  expect(guildRaidManager.getGuildMemberTaskRankList().length).toBeGreaterThan(before);
});

test('what unfolds at the end of the list comes into view, also below a host’s own buttons', async () => {
  const game = await play({ guildBattle: 'signUp', mainTasks, platform: fakeHost(PlatformType.QQ) });
  await game.open(UIGuildRaid);
  await game.tap('峡谷征战');
  await game.pass(400);
  await game.tap('进入');
  await game.until(() => game.isOpen(UIGuildBattleEnterTips));
});

test('a training fight brings an award for each level, three times a day', async () => {
  const game = await play({ guild: { members: 5, messages: 0 }, bossLevels: [2], mainTasks });
  await game.open(UIGuildRaid);
  await game.tap('骑士训练');
  await game.pass(100);
  expect(game.text('LabAttackTime')).toBe('今日剩余3次');
  await game.tap('挑战');
  await game.until(() => game.isOpen(UIBattlePanel));
  const reached = () => [game.text('lab_level'), game.text('lab_accacknum')];
  let before = reached();
  while (!game.isOpen(UIGuildBossResult)) {
    before = reached();
    await game.pass(200, 50);
  }
  expect([before, reached()]).toEqual([
    ['Lv.3', '4400/9000'],
    ['Lv.3', '4400/9000'],
  ]);
  await game.pass(500);
  await game.tap('btnClosed');
  await game.pass(500);
  expect([game.panels, game.text('LabAttackTime')]).toEqual([['UIMain', 'UIGuildRaid'], '今日剩余2次']);
  game.server.change(() => {
    game.server.players[0].get(GDGuildBoss).bossDailyCnt = 3;
  });
  await game.pass(100);
  expect(game.isVisible('btnFightGray')).toBe(true);
  game.server.change(() => {
    game.server.players[0].get(GDGuildBoss).bossDailyCntExpireAt = game.server.clock.now() + 2000;
  });
  await game.pass(3000);
  expect([game.text('LabAttackTime'), game.isVisible('btnFight')]).toEqual(['今日剩余3次', true]);
  expect(game.server.players[0].get(GDPlayerBaseInfo).guildRaceTicket).toBe(50);
});
