import { expect, test } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import {
  EMEquipSlot,
  EMRankType,
  GDBattleTarget,
  GDFinalProperties,
  GDTurntableTeamMember,
} from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { askRanking } from '../../arena/ranking/askRanking';
import { PetId } from '../../pets/PetId';
import { askForPlayer } from '../../profile/lookAtPlayer';
import { placed } from '../attack';
import { HuntTeams } from '../HuntTeams';
import { UITurntable } from '../UITurntable';
import { lineUp } from './lineUp';
import { UITurntableGame } from './UITurntableGame';
import { UITurntableGameItem } from './UITurntableGameItem';
import { UITurntableGameRank } from './UITurntableGameRank';
import type { UITurntableGameRankItem } from './UITurntableGameRankItem';

const strong = { level: 60, mainTasks: 999 };
const RABBIT = 90_100_003;

async function openMap(start: PlayerStart = {}) {
  const game = await play({ ...strong, treasureHunt: 'run', ...start });
  await game.open(UITurntableGame);
  await game.pass(800);
  return game;
}

const coins = (game: Game) => game.app.rootModel.getItemCount(EMValueItemId.TurntableBossCoin);
const teamOf = (game: Game) => game.server.get(HuntTeams).of(game.server.players[0])!;
const stage = (game: Game, number: number) =>
  game.rows('UIListView').find((row) => row.text('lab_name').endsWith(`-${number}`))!;

test('the leader pays once for an attack, and its outcome stays with its stage', async () => {
  const game = await openMap();
  const before = coins(game);
  expect([stage(game, 1).isVisible('obj_closed'), stage(game, 2).isVisible('obj_closed')]).toEqual([false, true]);
  game.server.trouble('Attack', { late: 700 });
  await stage(game, 1).tap('btn_battle');
  // The row goes, and comes back as another one; the fight is still on.
  await game.drag('UIListView', 0, 900);
  await game.drag('UIListView', 0, -900);
  await game.app.guiManager.findPanel('UITurntableGame')!.attack(1);
  await game.until(() => stage(game, 1).isVisible('effect'));
  expect(stage(game, 1).isVisible('btn_battle')).toBe(false);
  await game.pass(1500);
  expect(before - coins(game)).toBe(15);
  expect([stage(game, 1).isVisible('btn_win'), stage(game, 2).isVisible('btn_win')]).toEqual([true, false]);
  expect(stage(game, 2).isVisible('obj_closed')).toBe(false);

  await stage(game, 1).tap('btn_win');
  await game.until(() => game.panels.at(-1) === 'UIBattleNewPanel');
  game.app.guiManager.closePanels('UIBattleNewPanel');
  await game.pass(500);
  expect(game.panels.at(-1)).toBe('UITurntableGameResult');
});

test('the map shows the last fights, also when the log is opened before they have come', async () => {
  const game = await play({ ...strong, treasureHunt: 'run' });
  game.server.change(() => game.server.get(HuntTeams).record(teamOf(game), 1, true, ''));
  game.server.trouble('ListRecord', { late: 1500 });
  await game.open(UITurntableGame);
  await game.pass(700);
  await game.tap('btn_log');
  await game.until(() => game.panels.at(-1) === 'UITurntableGameLog');
  await game.pass(500);
  await game.tap('btnClosed');
  await game.pass(500);
  expect(stage(game, 1).isVisible('btn_win')).toBe(true);
});

test('the map goes when the hunt ends; the log that was opened there stays', async () => {
  const game = await play({ ...strong, treasureHunt: 'run' });
  await game.open(UITurntable);
  await game.tap('btn_enterGame');
  await game.pass(800);
  await game.tap('btn_log');
  game.server.change(() => Object.assign(teamOf(game), { bossEndTime: game.server.clock.now() - 1 }));
  await game.pass(1500);
  expect(game.panels).toEqual(['UIMain', 'UITurntable', 'UITurntableGameLog', 'UIConfirmNew']);
});

test('a member sees on the map what his leader has just won', async () => {
  const game = await openMap({ treasureHunt: 'member' });
  game.server.change(() => game.server.get(HuntTeams).record(teamOf(game), 1, true, ''));
  await game.pass(500);
  expect(stage(game, 1).isVisible('btn_win')).toBe(true);
});

test.each(['lost', 'damaged'] as const)('an attack whose answer is %s still shows how it went', async (trouble) => {
  const game = await openMap();
  await stage(game, 1).tap('btn_battle');
  await game.pass(2000);
  expect(stage(game, 1).isVisible('btn_win')).toBe(true);
  game.server.change(() => {
    const members = game.server.get(HuntTeams).membersOf(teamOf(game));
    for (const member of members) member.get(GDFinalProperties).properties.clear();
  });
  game.server.trouble('Attack', trouble);
  await stage(game, 1).tap('btn_battle');
  await game.pass(12_000, 50);
  game.expectError(/NETWORK_ERROR|RangeError/);
  expect([stage(game, 1).isVisible('btn_win'), stage(game, 1).isVisible('btn_lose')]).toEqual([false, true]);
});

test('who can’t attack reads why, and a refused attack can be tried again', async () => {
  const game = await openMap();
  game.server.trouble('Attack', { refused: 'TURNTABLE_NO_HUNT' });
  await stage(game, 1).tap('btn_battle');
  game.expectError('TURNTABLE_NO_HUNT');
  game.server.change(() => {
    game.server.get(HuntTeams).bossOf(teamOf(game)).coin = 14;
  });
  await stage(game, 1).tap('btn_battle');
  game.server.change(() => {
    game.server.players[0].get(GDTurntableTeamMember).isLeader = false;
  });
  await stage(game, 1).tap('btn_battle');
  expect(game.tips).toEqual(['讨伐已结束', '探险币不足', '只有队长可以开启讨伐']);
  expect(stage(game, 1).isVisible('btn_lose')).toBe(false);
});

test('the line-up shows the team with its pets, and tells of the monsters', async () => {
  const game = await openMap();
  await stage(game, 1).tap('btn_find');
  await game.pass(2000);
  expect(game.text('lab_customs')).toBe('海盗沙滩');
  const names = game.app.guiManager.findPanel('UITurntableGameLookCustoms')!.box_roleParent.children;
  const members = teamOf(game).member.size;
  // The player has no pet, the others have; the monster has one too.
  expect(names).toHaveLength(members + 2 + 2);
  expect(game.isVisible('野猪莽汉')).toBe(true);
  await game.tap('btn_data', members);
  await game.pass(500);
  expect(game.panels.at(-1)).toBe('UITurntableGameLevelTips');
  expect(game.isVisible('小刺猬')).toBe(true);
});

test.each([
  ['in front of', PetId.Chick, [1, 0]],
  ['behind', RABBIT, [0, 1]],
])('a pet that fights %s its owner stands there in the line-up too', async (_, pet, places) => {
  const game = await play({ ...strong, treasureHunt: 'run', pets: { 0: pet } });
  const { id } = game.server.players[0];
  const details = await askForPlayer(game.app, id);
  const { TreasureHunterLevelConfigList: stages } = game.app.staticConfig;
  const shown = lineUp(game.app, [{ seat: 1, details: details! }], stages[0]);
  expect([...shown.values()].slice(0, 2).map(({ pos }) => pos)).toEqual(places);
  expect(placed(game.server.players[0]).map(({ pos }) => pos)).toEqual(places);
});

test.each([
  ['alone', 2, undefined, 0, [3]],
  ['behind his pet', 2, 7, 0, [3, 2]],
  ['in front of his pet', 2, 7, 1, [2, 3]],
  ['in the last row', 3, 7, 0, [5, 4]],
])('a member stands %s', (_, seat, pet, petBattleGroundPos, places) => {
  const worn = pet && { id: 'same', templateId: pet };
  const details = Object.assign(new GDBattleTarget(), { id: 'same', petBattleGroundPos });
  const findWorn = (slot: EMEquipSlot) => (slot === EMEquipSlot.Pet ? worn : undefined);
  const game: any = {
    playerManager: { getEquipByOtherPlayerEMEquipSlot: findWorn },
    staticConfig: { getMonsterGroupConfigById: () => undefined },
  };
  const fighters = lineUp(game, [{ seat, details }], { contain: 1 } as never);
  expect([...fighters.values()].map(({ pos }) => pos)).toEqual(places);
});

test.each([
  [3, '111'],
  [10, '1111111111'],
  [13, '1111111222'],
  [20, '2222222222'],
  [25, '2222233333'],
])('stage %i has the stars %s', (id, stars) => {
  expect(UITurntableGameItem.prototype.getStarList(id).join('')).toBe(stars);
});

test('awards are claimed from the log, one or all, until the period ends', async () => {
  const game = await play({ ...strong, treasureHunt: 'coolDown' });
  const openLog = async () => {
    const records = await game.app.turntableGameManager.getGDTurntableTeamPlayer()!.requestListRecord();
    await game.app.guiManager.pushPanel('UITurntableGameLog', records);
    await game.pass(500);
  };
  const teams = game.server.get(HuntTeams);
  game.server.change(() => {
    teams.record(teamOf(game), 2, true, '');
    teams.record(teamOf(game), 3, true, '');
    // Of a stage that this client doesn't know.
    const [record] = teams.recordsOf(teamOf(game));
    record.progress = 99;
  });
  await openLog();
  const rows = () => game.rows('UIListView').map((row) => [row.text('lab_name'), row.isVisible('btn_getReward')]);
  const won = rows().filter(([, canClaim]) => canClaim).length;
  expect(rows().map(([name]) => name)).not.toContain('');
  await game
    .rows('UIListView')
    .find((row) => row.text('lab_name') === '椰林小径')!
    .tap('btn_getReward');
  await game.pass(500);
  expect([game.panels.at(-1), game.isVisible('金币')]).toEqual(['UIShowGetItems', false]);
  await game.tap('btnClosed');
  expect(rows().filter(([, canClaim]) => canClaim)).toHaveLength(won - 1);
  await game.tap('一键领取');
  await game.pass(500);
  await game.tap('btnClosed');
  // The unknown one is claimed with all others.
  expect([rows().some(([, canClaim]) => canClaim), game.app.redPointManager.TurntableBtnLog]).toEqual([false, false]);
  expect(game.isVisible('没有可领取的奖励')).toBe(true);

  game.server.change(() => teams.record(teamOf(game), 2, true, ''));
  await game.tap('btnClosed');
  await openLog();
  expect(game.isVisible('一键领取')).toBe(true);
  game.server.change(() => {
    teamOf(game).bossStageEndAt = game.server.clock.now() - 1;
  });
  await game.pass(1500);
  expect(game.isVisible('一键领取')).toBe(false);
  await game.tap('btn_getReward');
  expect(game.tips).toEqual(['奖励已失效']);
});

test('a new period pays for the places in the last one', async () => {
  const game = await play({ ...strong, treasureHunt: 'run' });
  game.server.change(() => game.server.get(HuntTeams).record(teamOf(game), 1, true, ''));
  const ranking = await askRanking(game.app, EMRankType.TurntableBoss);
  await game.open(UITurntableGameRank, ranking!);
  await game.pass(500);
  const mine = game.panel(UITurntableGameRank).MyItem as UITurntableGameRankItem;
  expect([mine.labRank.string, mine.labScore.string]).toEqual(['前\n98%', '10']);
  expect(game.isVisible('btnClaim')).toBe(false);

  await game.server.clock.advance(7 * 86_400_000);
  await game.pass(500);
  const before = game.app.rootModel.getItemCount(EMValueItemId.Diamond);
  await game.tap('btnClaim');
  await game.pass(500);
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond) - before).toBe(30);
  await game.tap('btnClosed');
  expect(game.isVisible('btnClaim')).toBe(false);
});
