import { expect, test, vi } from 'vitest';
import { broughtByLetter } from '../../../../tests/letters';
import { type Game, play } from '../../../../tests/play';
import {
  EMTurntableGameTeamApplyType,
  GDMailBox,
  GDTurntableMyTeam,
  GDTurntableTeamMember,
} from '../../../generated/records';
import { attack } from '../attack';
import { HuntTeams, stageOf } from '../HuntTeams';
import { UITurntable } from '../UITurntable';
import { UITurntableGameMyTeam } from './UITurntableGameMyTeam';
import { UITurntableGameTeamList } from './UITurntableGameTeamList';
import { UITurntableGameTeamSearch } from './UITurntableGameTeamSearch';
import { UITurntableGameTeamSet } from './UITurntableGameTeamSet';

/** The board is open, and what its button for teams shows. */
async function openTeams(start: PlayerStart = {}) {
  const game = await play({ level: 30, mainTasks: 999, ...start });
  await game.open(UITurntable);
  await game.tap('btn_team');
  await game.pass(600);
  return game;
}

const teamOf = (game: Game) => game.server.get(HuntTeams).of(game.server.players[0]);
const seats = (game: Game) =>
  game.rows('UIItemsEx').map((row) => (row.isVisible('obj_player') ? row.text('lab_playername') : ''));
/** Opens the menu of a seat, from 0, and takes one of its choices. */
async function choose(game: Game, seat: number, choice: string) {
  await game.rows('UIItemsEx')[seat].tap('btn_detail');
  await game.pass(500);
  await game.tap(choice);
  await game.pass(500);
}

test('a player looks for a team by its number, and founds his own', async () => {
  const game = await openTeams();
  expect(game.isOpen(UITurntableGameTeamList)).toBe(true);
  expect([game.isVisible('btn_updateList'), game.text('lab_btn_updateList_gray')]).toEqual([false, '00:30']);
  await game.tap('btn_search');
  await game.type('input', '007');
  expect(game.text('input')).toBe('7');
  await game.tap('btn_search');
  expect(game.tips).toEqual(['请输入id', '队伍不存在']);
  await game.type('input', String(game.server.get(HuntTeams).all[0].teamId));
  await game.tap('btn_search');
  await game.pass(500);
  expect(game.isOpen(UITurntableGameTeamSearch)).toBe(true);
  await game.tap('btnClosed');

  await game.pass(30_000, 100);
  await game.tap('btn_updateList');
  expect([game.tips.at(-1), game.isVisible('btn_updateList')]).toEqual(['刷新成功', false]);
  await game.tap('btn_CreateTeam');
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UITurntable', 'UITurntableGameMyTeam']);
  expect(game.text('lab_desc')).toBe(`队伍编号：${teamOf(game)!.teamId}`);
  expect(seats(game).filter(Boolean)).toHaveLength(1);
});

test('the last seat goes to somebody else; another leader takes the player in, or doesn’t', async () => {
  const game = await openTeams();
  const row = (action: string) => game.rows('UIListView').find((one) => one.isVisible(action))!;
  const teams = game.server.get(HuntTeams);
  const open = row('btnJoin');
  const wanted = teams.all.find((team) => open.text('labId') === `ID ${team.teamId}`)!;
  game.server.trouble('JoinTeam', { refused: 'TURNTABLE_TEAM_FULL' });
  await open.tap('btnJoin');
  game.expectError('TURNTABLE_TEAM_FULL');
  game.server.change(() => {
    while (!teams.isFull(wanted)) teams.enter(teams.strangers(game.server.players[0], 1)[0], wanted);
  });
  await game.pass(100);
  expect(open.isVisible('objFull')).toBe(true);
  await row('btnApply').tap('btnApply');
  expect(game.tips).toEqual(['队伍已满员', '已发送申请信息']);
  await game.pass(6000, 50);
  expect(game.panels.at(-1)).toBe('UITurntableGameMyTeam');
  // A member sees what he can do, and what he waits for.
  const buttons = ['btn_tuichu', 'btn_share', 'btn_app', 'btn_set', 'btn_zhaomu', 'btn_enter', 'btn_enter_gray'];
  expect(buttons.filter((name) => game.isVisible(name))).toEqual(['btn_tuichu', 'btn_enter_gray']);
});

test('a leader moves members, removes one, calls others and chooses among them', async () => {
  const game = await openTeams({ treasureHunt: 'leader' });
  const [me, first, second] = seats(game);
  await choose(game, 1, 'btn_pos3');
  expect(seats(game)).toEqual([me, second, first]);
  await choose(game, 1, 'btn_delMember');
  expect(game.tips.at(-1)).toBe(`将${second}移出队伍`);
  await choose(game, 2, 'btn_delMember');
  expect(seats(game)).toEqual([me, '', '']);

  await game.tap('btn_set');
  await game.pass(500);
  await game.type('input', '150');
  expect(game.text('input')).toBe('100');
  await game.type('input', '2');
  await game.tap('手动审批');
  await game.tap('btnQueDing');
  await game.pass(500);
  expect([teamOf(game)!.levelLimit, teamOf(game)!.applyType]).toEqual([2, 1]);
  await game.tap('btn_zhaomu');
  await game.pass(6000, 50);
  expect(game.isVisible('btn_zhaomu')).toBe(false);

  await game.tap('btn_app');
  await game.pass(500);
  expect(game.text('lab_desc')).toBe('申请数量：3/20');
  const applicants = () => game.rows('UIListView').map((row) => row.text('lab_name'));
  const [wanted] = applicants();
  await game.rows('UIListView')[0].tap('btn_agree');
  await game.pass(100);
  expect(applicants()).not.toContain(wanted);
  await game.rows('UIListView')[0].tap('btn_refuse');
  await game.pass(100);
  expect(game.text('lab_desc')).toBe('申请数量：1/20');
  await game.tap('btn_alljujue');
  await game.pass(100);
  expect([game.text('lab_desc'), game.isVisible('objNullPanel')]).toEqual(['申请数量：0/20', true]);
  await game.tap('btnClosed');
  expect(seats(game)).toEqual([me, wanted, '']);
});

test('a leader goes on inviting where the host never tells how that went', async () => {
  const game = await openTeams({ treasureHunt: 'leader' });
  const share = vi.spyOn(game.app.platform, 'share').mockReturnValue(new Promise(() => {}));
  await choose(game, 1, 'btn_delMember');
  for (const _ of 'ab') await game.tap('邀请');
  expect(share).toHaveBeenCalledTimes(2);
});

test('a leader who empties the level limit sees what that means', async () => {
  const game = await openTeams({ treasureHunt: 'leader' });
  game.server.change(() => Object.assign(teamOf(game)!, { levelLimit: 30 }));
  await game.pass(100);
  const { input } = await game.open(UITurntableGameTeamSet);
  await game.pass(500);
  await game.type('input', '');
  const shown = input.string || input.placeholder;
  await game.tap('btnQueDing');
  await game.pass(500);
  expect(shown).toBe(String(teamOf(game)!.levelLimit));
});

test('the menu follows who leads and who sits where', async () => {
  const game = await openTeams({ treasureHunt: 'leader' });
  await game.rows('UIItemsEx')[1].tap('btn_detail');
  await game.pass(500);
  const offered = () =>
    ['lookPlayer', 'changedDuiZhang', 'delMember', 'pos1', 'pos2', 'pos3'].filter((name) =>
      game.isVisible(`btn_${name}`),
    );
  expect(offered()).toEqual(['lookPlayer', 'changedDuiZhang', 'delMember', 'pos1', 'pos3']);
  const [, second, third] = game.server.get(HuntTeams).membersOf(teamOf(game)!);
  game.server.change(() => {
    second.get(GDTurntableTeamMember).teamPos = 3;
    third.get(GDTurntableTeamMember).teamPos = 2;
  });
  await game.pass(100);
  // He is the one who moves, not whoever has his old seat.
  await game.tap('btn_pos1');
  expect(second.get(GDTurntableTeamMember).teamPos).toBe(1);
  await game.pass(500);
  await choose(game, 0, 'btn_changedDuiZhang');
  expect(game.tips.at(-1)).toBe('转让队长成功');
  await game.rows('UIItemsEx')[0].tap('btn_detail');
  await game.pass(500);
  expect(offered()).toEqual(['lookPlayer']);
});

test.each([
  ['run', 'obj_endCD', '副本未结束，不能踢人', '副本未结束，不能转让队长'],
  ['coolDown', 'obj_lengqueCD', '队伍冷却时间内，不能踢人', '转让队长成功'],
] as const)('in the phase "%s" the team stays together', async (treasureHunt, shown, ...tips) => {
  const game = await play({ level: 30, mainTasks: 999, treasureHunt });
  await game.open(UITurntableGameMyTeam);
  await game.pass(500);
  expect(game.isVisible(shown)).toBe(true);
  await choose(game, 1, 'btn_delMember');
  expect(game.tips.at(-1)).toBe(tips[0]);
  await game.tap('btn_changedDuiZhang');
  expect(game.tips.at(-1)).toBe(tips[1]);
  expect(teamOf(game)!.member.size).toBe(3);
});

test('who is removed in the middle of a hunt has nothing of it open any more', async () => {
  const game = await play({ level: 30, mainTasks: 999, treasureHunt: 'run' });
  await game.open(UITurntable);
  await game.tap('btn_enterGame');
  await game.pass(600);
  expect(game.panels.at(-1)).toBe('UITurntableGame');
  game.server.change(() => game.server.get(HuntTeams).leave(game.server.players[0], teamOf(game)!));
  await game.pass(600);
  expect(game.panels).toEqual(['UIMain', 'UITurntable', 'UITurntableGameTeamList']);
});

test('a list of teams that comes after the board has closed stays away', async () => {
  const game = await play({ level: 30, mainTasks: 999 });
  await game.open(UITurntable);
  game.server.trouble('ListTeamMatch', { late: 1000 });
  await game.tap('btn_team');
  await game.tap('btnClosed');
  await game.pass(2000);
  expect(game.panels).toEqual(['UIMain']);
});

test('who leaves his team sees the others again; who changes his mind stays', async () => {
  const game = await openTeams({ treasureHunt: 'member' });
  await game.tap('btn_tuichu');
  await game.pass(500);
  await game.tap('取消');
  await game.pass(500);
  expect(teamOf(game)).toBeDefined();
  await game.tap('btn_tuichu');
  await game.pass(500);
  await game.tap('确认');
  await game.pass(500);
  expect(game.server.players[0].get(GDTurntableMyTeam).team).toBe('');
  expect(game.panels).toEqual(['UIMain', 'UITurntable', 'UITurntableGameTeamList']);
});

test.each([
  ['leaves', 1],
  ['leaves, after a hunt for nothing,', 4],
  ['is removed from', 1],
])('who %s his team gets by letter what his hunts have brought', async (way, hunts) => {
  const game = await play({ level: 30, mainTasks: 999, treasureHunt: 'coolDown' });
  const manager = game.app.turntableGameManager;
  const [player] = game.server.players;
  const [key] = manager.getGDTurntableTeam()!.recordAwardKeys.keys();
  stageOf(player).dailyEnterCnt = hunts;
  if (way.startsWith('leaves')) await manager.getInfo().requestQuitTeam();
  else game.server.change(() => game.server.get(HuntTeams).leave(player, teamOf(game)!));
  const letters = game.server.world.all(player.get(GDMailBox).mails.values());
  expect(letters.map(({ title, attachments }) => [title, attachments.size > 0])).toContainEqual(['讨伐奖励', true]);
  await expect(manager.getInfo().requestBossAward(key)).rejects.toThrow('ALREADY_RECEIVED');
});

test('who has hunted on for nothing gets nothing for that by letter either', async () => {
  const game = await play({ level: 30, mainTasks: 999, treasureHunt: 'leader' });
  const [player] = game.server.players;
  const team = teamOf(game)!;
  game.server.change(() => {
    stageOf(player).dailyEnterCnt = 3;
    game.server.get(HuntTeams).start(team);
    attack(game.server, team, 1);
    team.bossEndTime = game.server.clock.now() - 1;
  });
  await game.app.turntableGameManager.getInfo().requestQuitTeam();
  expect([team.recordAwardKeys.size, broughtByLetter(game, '讨伐奖励')]).toEqual([1, []]);
});

test('who joins the team of others hunts with it again and again, as long as it pays', async () => {
  const game = await play({ level: 30, mainTasks: 999 });
  const manager = game.app.turntableGameManager;
  const { teams } = await manager.getInfo().requestListTeamMatch();
  const [, whoseLeaderDecides] = teams.keys();
  await manager.getInfo().requestJoinTeam(whoseLeaderDecides, EMTurntableGameTeamApplyType.ZiDong);
  const hunts = new Set<number>();
  for (let minutes = 0; minutes < 30; minutes++) {
    await game.pass(60_000, 1000);
    hunts.add(manager.getBossEndTime());
  }
  expect([hunts.size, manager.getTodayJoinLeftTimes()]).toEqual([3, 0]);
});
