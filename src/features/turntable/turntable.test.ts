import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMRankType, EMTurntableGameTeamApplyType, GDTurntable, GDTurntableTeamMember } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UIShowGetItems } from '../../items/rewards/UIShowGetItems';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { UIConfirmNew } from '../../ui/dialogs/UIConfirmNew';
import { askRanking } from '../arena/ranking/askRanking';
import { HuntTeams, setScore } from './HuntTeams';
import { UITurntableGameRank } from './stages/UITurntableGameRank';
import { UITurntable } from './UITurntable';
import { UITurntableGameLengQueCD } from './UITurntableGameLengQueCD';

const ready = { level: 30, mainTasks: 999 };

async function openBoard(start: PlayerStart = {}) {
  const game = await play({ ...ready, ...start });
  await game.open(UITurntable);
  return game;
}

const board = (game: Game) => game.server.players[0].get(GDTurntable);
const gold = (game: Game) => game.app.rootModel.getItemCount(EMValueItemId.Gold);
/** The next numbers of the die. */
const rig = (game: Game, ...numbers: number[]) =>
  game.server.random.script(...numbers.map((number) => (number - 0.5) / 6));
/** Long enough for one throw and all that follows. */
const THROW = 5000;

test('free throws come first, then each costs gold; each tile gives what it shows', async () => {
  const game = await openBoard({ items: { gold: 1000 } });
  expect(game.text('freeLab')).toBe('剩余3次');
  rig(game, 1, 2, 4);
  for (let count = 0; count < 3; count++) {
    await game.tap('btnFree');
    await game.pass(THROW);
  }
  expect([board(game).position, gold(game)]).toEqual([7, 1000 + 80 + 120 + 100]);
  rig(game, 2);
  await game.tap('btnGold');
  await game.pass(THROW);
  expect([board(game).position, gold(game)]).toEqual([9, 1300 - 200]);
});

test('throws go on by themselves until the gold runs out', async () => {
  const game = await openBoard({ items: { gold: 300 } });
  game.server.change(() => Object.assign(board(game), { freeTimes: 1, position: 19 }));
  await game.pass(0);
  // Past the start, which brings 300 for the lap; then 120 and 100 for 200 each.
  rig(game, 2, 2, 4, 4);
  await game.tap('btnContinuous');
  await game.tap('btnFree');
  expect(game.isVisible('obj_continuousGetAward')).toBe(true);
  await game.pass(6 * THROW);
  expect(gold(game)).toBeLessThan(200);
  expect(game.isVisible('obj_continuousGetAward')).toBe(false);
  expect(game.isOpen(UIShowGetItems)).toBe(false);
});

test('while throws go on by themselves the tiles follow what they have paid, and a hunt that begins', async () => {
  const game = await openBoard({ treasureHunt: 'member' });
  const count = (position: number) => game.panel(UITurntable).gridItemArr[position].img_num.string;
  game.server.change(() => Object.assign(board(game).tiles.get(1)!, { multiple: 3 }));
  await game.pass(1000);
  expect(count(1)).toBe('240');
  rig(game, 1, 1, 1);
  await game.tap('btnContinuous');
  await game.tap('btnFree');
  await game.pass(THROW);
  expect([count(1), game.isVisible('obj_continuousGetAward')]).toEqual(['80', true]);
  const teams = game.server.get(HuntTeams);
  game.server.change(() => teams.start(teams.of(game.server.players[0])!));
  await game.pass(THROW);
  expect([count(1), board(game).tilesBoss.get(1)!.itemRewards.get(0)!.count]).toEqual(['4', 4]);
});

test('closing the board in mid-move ends the throws, and shows what the last one has won', async () => {
  const game = await openBoard({ items: { gold: 1000 } });
  rig(game, 2);
  await game.tap('btnContinuous');
  await game.tap('btnFree');
  await game.tap('btnClosed');
  await game.until(() => game.isOpen(UIShowGetItems));
  await game.pass(2 * THROW);
  expect([board(game).freeTimes, board(game).position]).toEqual([2, 2]);
});

test('after a lost answer the piece stands where the server has it', async () => {
  const game = await openBoard();
  const { objPlayer, gridItemArr } = game.panel(UITurntable);
  rig(game, 4);
  game.server.trouble('Spin', 'lost');
  await game.tap('btnFree');
  await game.pass(3 * THROW);
  game.expectError('NETWORK_ERROR');
  expect(board(game).position).toBe(4);
  expect([objPlayer.node.x, objPlayer.node.y]).toEqual([gridItemArr[4].node.x, gridItemArr[4].node.y]);
});

test('free throws can be had for diamonds or a video, so many a day and with a pause between videos', async () => {
  const game = await openBoard({ items: { diamond: 100 } });
  Object.assign(game.app.platform, { hasVideos: true });
  vi.spyOn(game.app.platform, 'playAdVideo').mockResolvedValue(true);
  const buy = async (name: string) => {
    await game.tap('btn_getFreeNum');
    await game.tap(name);
    await game.pass(500);
  };
  await buy('btnBuy');
  await buy('btnAD');
  expect(board(game)).toMatchObject({ freeTimes: 5, dailyFreeSpinBuyTimes: 2 });
  await game.tap('btn_getFreeNum');
  expect([game.text('labFreeNum'), game.isVisible('btnAD'), game.isVisible('btnADGray')]).toEqual([
    '剩余3次',
    false,
    true,
  ]);
  await game.tap('btnBuy');
  await buy('btnBuy');
  await buy('btnBuy');
  await game.tap('btn_getFreeNum');
  expect([game.text('labComtent'), game.isVisible('btnBuy')]).toEqual(['今日获取次数已用完', false]);
  await game.pass(45_000_000, 60_000); // past midnight, while he still looks at it
  expect([game.text('labFreeNum'), game.isVisible('btnBuy')]).toEqual(['剩余5次', true]);
});

test('a hunt: companions go round the board and gather coins, then it ends and the team rests', async () => {
  const game = await openBoard({ treasureHunt: 'run' });
  expect(game.isVisible('money')).toBe(true);
  await game.pass(60_000, 50);
  const coins = game.app.rootModel.getItemCount(EMValueItemId.TurntableBossCoin);
  expect(coins).toBeGreaterThan(200);
  await game.pass(242_000, 100);
  expect([game.isOpen(UIConfirmNew), game.isVisible('team_2')]).toEqual([true, false]);
  await game.tap('btnConfirm');
  await game.tap('btn_enterGame');
  expect(game.text('labContent')).toMatch(/^当前队伍处于冷却时间：\n00:5\d$/);
  await game.pass(60_000, 100);
  expect(game.isOpen(UITurntableGameLengQueCD)).toBe(false);
  await game.tap('btnClosed');
  await game.open(UITurntable);
  expect(game.isOpen(UIConfirmNew)).toBe(false);
});

test('when two change seats while one walks, each piece still gets to where its player is', async () => {
  const game = await openBoard({ treasureHunt: 'leader' });
  const teams = game.server.get(HuntTeams);
  const team = teams.of(game.server.players[0])!;
  const [, first, second] = teams.membersOf(team).map((player) => player.get(GDTurntableTeamMember));
  // Nobody throws by himself.
  game.server.change(() => Object.assign(team, { bossEndTime: game.server.clock.now() + 60_000 }));
  await game.pass(100);
  game.server.change(() => Object.assign(first, { mapPos: 3 }));
  await game.pass(400);
  game.server.change(() => Object.assign(first, { teamPos: 3 }) && Object.assign(second, { teamPos: 2 }));
  await game.pass(50);
  game.server.change(() => Object.assign(second, { mapPos: 2 }));
  await game.pass(THROW);
  const { gridItemArr, team_2, team_3 } = game.panel(UITurntable);
  const places = gridItemArr.map(({ node }) => `${node.x} ${node.y}`);
  expect([team_2, team_3].map(({ node }) => places.indexOf(`${node.x} ${node.y}`))).toEqual([2, 3]);
});

test('a member hears once that his leader has started the hunt', async () => {
  const game = await play({ ...ready, treasureHunt: 'member' });
  const teams = game.server.get(HuntTeams);
  const team = teams.of(game.server.players[0])!;
  game.server.change(() => teams.start(team));
  await game.until(() => game.isOpen(UIConfirm));
  expect(game.text('labBtnContent')).toBe('队长开启讨伐盗宝团活动');
});

test('the fights of a hunt are claimed once, and the ranking of its week when that is over', async () => {
  const game = await play({ ...ready, treasureHunt: 'coolDown' });
  const { redPointManager, turntableGameManager: manager } = game.app;
  expect([redPointManager.TurntableBtnLog, redPointManager.TurntableBtnRank]).toEqual([true, false]);
  const { list } = await manager.getGDTurntableTeamPlayer()!.requestListRecord();
  await game.pass(0);
  const fights = manager.getLogList({ list } as never);
  expect(fights.map(({ progress, isWin }) => [progress, isWin]).sort()).toEqual([
    [1, true],
    [10, false],
  ]);
  const keys = new Map(fights.map(({ id }) => [id, false]));
  expect((await manager.getInfo().requestBossAwardMulti(keys)).awards.size).toBe(2);
  await expect(manager.getInfo().requestBossAwardMulti(keys)).rejects.toThrow('ALREADY_RECEIVED');
  expect([redPointManager.TurntableBtnLog, manager.getScore()]).toEqual([false, 10]);

  await game.pass(0);
  game.server.clock.advance(7 * 86_400_000);
  await game.pass(2000);
  expect([redPointManager.TurntableBtnRank, manager.getScore()]).toEqual([true, 0]);
  expect((await manager.getInfo().requestBossRankAward()).awards.size).toBe(2);
  await game.pass(0);
  expect(redPointManager.TurntableBtnRank).toBe(false);
});

test('the ranking of hunters pays what it has shown for the own place', async () => {
  const game = await play({ ...ready, treasureHunt: 'run' });
  // Among the first 38 %.
  game.server.change(() => setScore(game.server.players[0], 250));
  await game.open(UITurntableGameRank, (await askRanking(game.app, EMRankType.TurntableBoss))!);
  expect(game.isVisible('x60')).toBe(true);
  game.server.clock.advance(7 * 86_400_000);
  await game.pass(500);
  const before = game.app.rootModel.getItemCount(EMValueItemId.Diamond);
  await game.tap('btnClaim');
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond) - before).toBe(60);
});

test('teams of others: one is full, one hunts soon, one lets the player in later, one removes him', async () => {
  const game = await play(ready);
  const { turntableGameManager: manager } = game.app;
  const { teams } = await manager.getInfo().requestListTeamMatch();
  const [hunting, deciding, full, strict] = [...teams.keys()];
  const join = (id: number) => manager.getInfo().requestJoinTeam(id, EMTurntableGameTeamApplyType.ZiDong);
  await expect(join(full)).rejects.toThrow('TURNTABLE_TEAM_FULL');
  await join(strict);
  await game.pass(29_000, 100);
  expect(manager.getTeamId()).toBe(strict);
  await game.pass(2000);
  expect(manager.isHaveTeam()).toBe(false);
  await join(deciding);
  await expect(join(deciding)).rejects.toThrow('TURNTABLE_APPLIED');
  await game.pass(6000);
  expect(manager.getTeamId()).toBe(deciding);
  await manager.getInfo().requestQuitTeam();
  await join(hunting);
  await game.pass(21_000, 100);
  expect(manager.isGameIng()).toBe(true);
  await expect(manager.getInfo().requestQuitTeam()).rejects.toThrow('TURNTABLE_HUNTING');
});

test('also the server where stores review the game has the treasure hunt', async () => {
  const game = await play(ready);
  game.app.rollServerManager.nowServerId = 0;
  await game.tap('btnFuBtn');
  await game.pass(500);
  await game.tap('btnTurntable');
  await game.until(() => game.isOpen(UITurntable));
});
