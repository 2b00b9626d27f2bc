import { beforeEach, expect, test, vi } from 'vitest';
import { make } from '../../../server/rules';
import { type Game, play } from '../../../tests/play';
import { stage } from '../../engine';
import {
  EMBattleTeamSide,
  EMEquipSlot,
  GDAward,
  GDBattleAction2,
  GDBattleCharacter,
  GDUserInfo,
} from '../../generated/records';
import { EMPropertyType, EMValueItemId } from '../../items/enums';
import { monsterSide, playerSide } from './battles.server';
import { fightGold } from './fightGold';
import { GuildBossBar } from './GuildBossBar';
import { makeReport } from './reports/makeReport';

let game: Game;
beforeEach(async () => {
  game = await play({ level: 5 });
});

test('a step without infos takes three bytes for each of its fields', () => {
  expect(new GDBattleAction2().__marshal()).toHaveLength(33);
});

test('a report in words names the fighters and the outcome, whatever the names are', () => {
  const { battleManager } = game.app;
  const [me] = game.server.players;
  const other = game.server.addPlayer({ name: '<b>Bo' });
  const report = makeReport(1, playerSide(me), monsterSide(me, 1), EMBattleTeamSide.Left);
  battleManager.setData(report);
  expect(battleManager.newlist).toHaveLength(report.actions.size);
  expect(battleManager.newlist[0].str).toBe('<color=#429F3B>你</c>攻击<color=#166FB3>野猪莽汉</c>，造成12点伤害');

  game.app.tesselManager.getEntity = vi.fn(() => other.get(GDUserInfo)) as never;
  expect(battleManager.getPlayerName(new GDBattleCharacter())).not.toContain('<b>');
  vi.restoreAllMocks();
});

test('the last rows tell what the fight has brought', () => {
  const { battleManager } = game.app;
  const [me] = game.server.players;
  const gold = make(GDAward, { templateId: EMValueItemId.Gold, count: 5 });
  const lines = (winner: EMBattleTeamSide, awards: GDAward[], hasRisen = false) => {
    const report = makeReport(2, playerSide(me), monsterSide(me, 1), winner);
    battleManager.setData(report);
    const map = new Map(awards.map((award, index) => [index, award]));
    return battleManager.calculationAddRewardAndLevelUp(report, map, hasRisen).map(({ str }) => str);
  };
  expect(lines(EMBattleTeamSide.Left, [gold, gold])).toEqual(['你胜利了, 金币+5 , 金币+5']);
  expect(lines(EMBattleTeamSide.Right, [], true)).toEqual(['你失败了', '你升级了，当前等级 lv.']);
});

test.each([
  [[100, 500, 2000], [10, 20, 40, 80], { 0: 10, 99: 10, 100: 20, 500: 40, 2000: 80 }],
  [[100, 500, 2000], [10, 20, 40], { 2000: 40 }],
  [[0, 100], [10, 20], { 50: 10, 100: 20, 99999999999999: 0 }],
])('limits %j with rewards %j', (limits, rewards, expected) => {
  const { app } = game;
  const gold = Object.keys(expected).map((score) => {
    const setting = { RivalGoldScoreSection: limits, RivalGoldScoreSectionReward: rewards };
    vi.spyOn(app.staticConfig, 'SettingConfig', 'get').mockReturnValue(setting as never);
    vi.spyOn(app.playerManager, 'battleScore', 'get').mockReturnValue(Number(score));
    return app.battleManager.getFightGold();
  });
  expect(gold).toEqual(Object.values(expected));
  vi.restoreAllMocks();
});

test('a fight pays what is shown, though one side knows the attributes less exactly', () => {
  const setting = { RivalGoldScoreSection: [100], RivalGoldScoreSectionReward: [200] } as never;
  const worth = (rob: number) => fightGold(setting, 0, new Map([[EMPropertyType.Rob, rob]]));
  expect([0.025, Math.fround(0.025)].map(worth)).toEqual([205, 205]);
});

test('the pictures of all that is worn are known before the fight, each once', () => {
  const { staticConfig, battleManager } = game.app;
  const weapon = staticConfig.ItemConfigList.find(({ type, subtype }) => type === 2 && subtype === EMEquipSlot.Weapon)!;
  const armed = make(GDBattleCharacter, { playerEquipTemplateIds: new Map([[EMEquipSlot.Weapon, weapon.id]]) });
  const report = { characters: new Map([armed, armed, new GDBattleCharacter()].map((one, i) => [String(i), one])) };
  const bundle = weapon.resBundle ? `,${weapon.resBundle}` : '';
  expect(battleManager.getAltasIconList(report as never)).toEqual([`${weapon.icon}_weapon${bundle}`]);
  expect(battleManager.getAltasIconList(null)).toEqual([]);
});

test('the damage bar of the guild boss passes levels with their awards, and knows the last one', async () => {
  const levels = [100, 300, 600].map((damage, index) => ({ id: index + 1, damage }));
  vi.spyOn(game.app.staticConfig, 'getGuildBossConfigById').mockImplementation((id) => levels[id - 1]);
  const reward = vi.spyOn(game.app.propInit, 'showBossReward').mockReturnValue();
  const field = await game.app.guiManager.addPrefab(stage.root, 'prefabs/panels/UIBattleNewPanel');
  const [bar] = field!.getComponentsInChildren(GuildBossBar);
  bar.node.active = true;
  const awards = new Map([0, 1, 2].map((key) => [key, make(GDAward, { count: key })]));
  const onFinished = vi.fn();
  bar.begin({ game: game.app, awards, fewestAwards: 2, onFinished });

  /** All at the same moment. */
  const hit = async (...damages: number[]) => {
    for (const damage of damages) {
      bar.playerAccackDamage += damage;
      bar.showAttackDamageImgPro();
    }
    await game.pass(2000);
    return [bar.lab_level.string, bar.lab_accacknum.string, Math.round(bar.img_accackUp.width)];
  };
  expect(await hit(50)).toEqual(['Lv.1', '50/100', 200]);
  expect(await hit(250, 50)).toEqual(['Lv.3', '350/600', 67]);
  expect(reward.mock.calls.map(([, , award]) => award?.count)).toEqual([0, 1]);
  expect(onFinished).not.toHaveBeenCalled();
  expect(await hit(900)).toEqual(['Lv.4', '1250/600', 400]);
  expect(onFinished).toHaveBeenCalledOnce();
  field!.destroy();
  vi.restoreAllMocks();
});
