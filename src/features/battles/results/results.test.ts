import { expect, test, vi } from 'vitest';
import { make } from '../../../../server/rules';
import { type Game, play } from '../../../../tests/play';
import { EMBattleTeamSide, GDAward, GDBattleCharacter, GDBattleReport, GDBattleTeam } from '../../../generated/records';
import { EMValueItemId as Value } from '../../../items/enums';
import { UIBattlePVEResult } from './UIBattlePVEResult';
import { UIBattlePVPResult } from './UIBattlePVPResult';

const { Left, Right } = EMBattleTeamSide;
/** All functions are open. */
const ALL = { mainTasks: 99 };

const awards = (count: number) =>
  new Map(
    [Value.Exp, Value.Gold, Value.Box, Value.Diamond, Value.Ticket]
      .slice(0, count)
      .map((templateId, index) => [index, make(GDAward, { templateId, count: 5 })]),
  );

const showPve = (game: Game, winner: EMBattleTeamSide, count = 0) =>
  game.open(UIBattlePVEResult, { winner, award: awards(count), closePanel: () => {} });

/** The first recharge can always be offered. */
function offerRecharge(game: Game) {
  const { functionManager, packageManager } = game.app;
  vi.spyOn(packageManager, 'isPopUpUIRechage').mockReturnValue(true);
  vi.spyOn(functionManager, 'openEntry').mockResolvedValue(true);
  return vi.spyOn(packageManager, 'toSavePopUpUIRechageData');
}

test('up to four awards stand in a row, more of them in a grid', async () => {
  const game = await play();
  for (const [count, list, other] of [
    [4, 'UIItemsEx_XiaoYu4', 'UIItemsEx'],
    [5, 'UIItemsEx', 'UIItemsEx_XiaoYu4'],
  ] as const) {
    await showPve(game, Left, count);
    expect(game.rows(list)).toHaveLength(count);
    expect(game.isVisible(other)).toBe(false);
  }
});

test('a defeat names what is open to the player, and closes without the pictures', async () => {
  const game = await play(ALL);
  const { functionManager, guiManager } = game.app;
  vi.spyOn(functionManager, 'isThere').mockReturnValue(true);
  vi.spyOn(guiManager, 'addPrefab').mockResolvedValue(null);
  await showPve(game, Right);
  expect(game.isVisible('合成宝石') && game.isVisible('喂养坐骑')).toBe(true);
  await game.tap('btnClosed');
  expect(game.isOpen(UIBattlePVEResult)).toBe(false);
});

test('the first recharge is offered after a defeat, unless the player goes to what makes him stronger', async () => {
  const game = await play(ALL);
  const offered = offerRecharge(game);
  vi.spyOn(game.app.functionManager, 'isThere').mockReturnValue(true);
  vi.spyOn(game.app.guiManager, 'addPrefab').mockResolvedValue(null);
  const MOUNT = 1;
  for (const [winner, button, index, offers] of [
    [Left, 'btnClosed', 0, 0],
    [Right, 'btnClosed', 0, 1],
    [Right, '前往', MOUNT, 1],
  ] as const) {
    await showPve(game, winner);
    await game.tap(button, index);
    expect(game.isOpen(UIBattlePVEResult)).toBe(false);
    await game.pass(4000);
    expect(offered).toHaveBeenCalledTimes(offers);
  }
  // Whoever leaves the game has no use for it.
  const lost = { gdBattleReport: make(GDBattleReport), respRevenge: null, award: null, winner: Right };
  await game.open(UIBattlePVPResult, { ...lost, closePanel: () => {} });
  await game.app.rootModel.backToLogin();
  expect(offered).toHaveBeenCalledOnce();
});

test('both sides of a fight between players, with their scores', async () => {
  const game = await play({ name: '小麦' });
  const user = game.app.rootModel.player!.userInfo;
  const fighters = [
    make(GDBattleCharacter, { id: 'pet', isPet: true }),
    make(GDBattleCharacter, { id: 'me', playerUserInfo: user }),
    make(GDBattleCharacter, { id: 'monster', isMonster: true, monsterTemplateId: 10 }),
  ];
  const gdBattleReport = make(GDBattleReport, {
    characters: new Map(fighters.map((fighter) => [fighter.id, fighter])),
    teams: new Map([
      [Left, make(GDBattleTeam, { characters: new Map(['pet', 'me'].entries()) })],
      [Right, make(GDBattleTeam, { characters: new Map([[0, 'monster']]) })],
    ]),
  });
  const closePanel = vi.fn();
  const fought = { gdBattleReport, award: awards(2), winner: Left, closePanel };
  const respRevenge = { battleScore: 1012, gotBattleScore: 12, enemyBattleScore: 990, enemyGotBattleScore: -10 };

  await game.open(UIBattlePVPResult, { ...fought, respRevenge });
  expect(game.text('labPlayerName')).toBe('小麦');
  expect([game.texts('labScore'), game.texts('labScoreAdd'), game.texts('labScoreSub')]).toEqual([
    ['1012', '990'],
    ['+12'],
    ['-10'],
  ]);
  expect(game.isVisible('btn_playback')).toBe(false);
  await game.tap('点击任意位置关闭');
  expect(closePanel).toHaveBeenCalledOnce();

  const lookBattlePlayback = vi.fn();
  await game.open(UIBattlePVPResult, { ...fought, respRevenge: null, lookBattlePlayback });
  expect(game.texts('labPlayerName')).toEqual(['小麦', '野猪莽汉']);
  await game.tap('btn_playback');
  expect(lookBattlePlayback).toHaveBeenCalledOnce();
  expect(game.isOpen(UIBattlePVPResult)).toBe(true);
});
