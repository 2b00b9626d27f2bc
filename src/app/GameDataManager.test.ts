import { expect, test } from 'vitest';
import { make } from '../../server';
import type { GameApplication } from '../game/GameApplication';
import {
  EMBattleTeamSide,
  GDBattleAction,
  GDBattleAction2,
  GDBattleActionDamageHeal,
  GDBattleCharacter,
  GDBattleReport,
  GDBattleTeam,
} from '../generated/records';
import { GameDataManager } from './GameDataManager';

const { Left, Right, Unknown } = EMBattleTeamSide;

const manager = new GameDataManager({
  tesselManager: { getEntity: (address: string) => (address === 'me' ? { name: '一二三四五六七' } : null) },
  staticConfig: { getMonsterConfigById: (id: number) => (id === 3 ? { name: '史莱姆' } : undefined) },
} as unknown as GameApplication);

const report = make(GDBattleReport, {
  characters: new Map([
    ['a', make(GDBattleCharacter, { id: 'a', playerUserInfo: 'me' })],
    ['b', make(GDBattleCharacter, { id: 'b', isMonster: true, monsterTemplateId: 3 })],
  ]),
  teams: new Map([
    [Left, make(GDBattleTeam, { characters: new Map([[0, 'a']]) })],
    [Right, make(GDBattleTeam, { characters: new Map([[0, 'b']]) })],
  ]),
  // Maps arrive backwards.
  actions: new Map([
    [1, make(GDBattleAction, { source: 'b', target: 'a', isDodge: true })],
    [0, make(GDBattleAction, { source: 'a', target: 'b', damage: 7 })],
  ]),
  actions2: new Map([
    [
      0,
      make(GDBattleAction2, { damageHealInfo: make(GDBattleActionDamageHeal, { characterId: 'b', damageValue: 9 }) }),
    ],
  ]),
  winner: Left,
});

test('names the fighters of a battle and their sides', () => {
  expect(manager.getBattlePlayerInfo(report, Left)?.playerName).toBe('一二三四五六..');
  expect(manager.getBattlePlayerInfo(report, Right)?.playerName).toBe('史莱姆');
  expect(manager.getBattlePlayerInfo(report, Unknown)).toBeNull();
  expect(['a', 'b', 'c'].map((id) => manager.getEMBattleTeamSide(report, id))).toEqual([Left, Right, Unknown]);
});

test('tells the battle in its order', () => {
  expect(manager.getBattleReportList(report, true, null).map(({ str }) => str)).toEqual([
    '一二三四五六.. 攻击 史莱姆，造成 7 点伤害',
    '一二三四五六.. 躲开了 史莱姆 的攻击',
    '史莱姆 失去 9 点生命',
    '你胜利了',
    '你升级了',
  ]);
});
