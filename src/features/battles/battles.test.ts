import { expect, onTestFinished, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { delay } from '../../app/time';
import { bundles, Component, type Host, host, loadPicturesOf, stage } from '../../engine';
import { nodeHost } from '../../engine/nodeHost';
import {
  EMBattleActionType2,
  EMBattleTeamSide,
  GDBattleAction,
  GDBattleAction2,
  type GDBattleReport,
} from '../../generated/records';
import { PetId } from '../pets/PetId';
import { keepReport, monsterSide, playerSide } from './battles.server';
import { EMBattleType } from './EMBattleType';
import { UIBattleRoleItem } from './figures/UIBattleRoleItem';
import { makeReport } from './reports/makeReport';
import { UIBattlePVEResult } from './results/UIBattlePVEResult';
import { UIBattleNewPanel } from './UIBattleNewPanel';
import { UIBattleNewPanelShowData } from './UIBattleNewPanelShowData';
import { UIBattlePanel } from './UIBattlePanel';
import { UIBattlePanelShowData } from './UIBattlePanelShowData';

const { Left, Right } = EMBattleTeamSide;
/** Longer than any of these fights, in ms. */
const FIGHT = 90_000;
const COARSE = 50;
/** A monster of the treasure hunt. */
const MONSTER_PET = 330_171;
/** It fights beside the player. */
const pets = { 0: PetId.LittleDragon };

function fight(game: Game, kind: 1 | 2, winner = Left) {
  const [me] = game.server.players;
  return makeReport(kind, playerSide(me), monsterSide(me, 25), winner);
}

const watch = (game: Game, report: GDBattleReport, closedFunc?: () => void) =>
  game.open(UIBattleNewPanel, {
    data: new UIBattleNewPanelShowData(null, EMBattleType.Map, report, false, new Map()),
    closedFunc,
  });

const watchFirstKind = (game: Game, report: GDBattleReport) =>
  game.open(UIBattlePanel, { data: new UIBattlePanelShowData(null, EMBattleType.Tower, report, false, new Map()) });

/** Lets the fight go on to its end. Gives the hit points that the fighters are left with. */
async function toResult(game: Game, panel: UIBattlePanel | UIBattleNewPanel) {
  let hp: Record<string, number> = {};
  for (let passed = 0; passed < FIGHT && !game.isOpen(UIBattlePVEResult); passed += 500) {
    hp = Object.fromEntries([...panel.battleTeamMap].map(([id, figure]) => [id, figure.hp]));
    await game.pass(500, COARSE);
  }
  expect(game.panels.at(-1)).toBe('UIBattlePVEResult');
  return hp;
}

test('after a replay from the result, closing that leads back to where the fight began', async () => {
  const game = await play({ pets });
  const report = fight(game, 2);
  const closedFunc = vi.fn();
  await toResult(game, await watch(game, report, closedFunc));
  const replay = new UIBattleNewPanelShowData(null, EMBattleType.Map, report, false, null, null, true);
  await game.open(UIBattleNewPanel, { data: replay });
  await game.tap('btn_jump');
  await game.until(() => game.panels.at(-1) === 'UIBattlePVEResult');
  expect(closedFunc).not.toHaveBeenCalled();
  await game.tap('点击任意位置关闭');
  expect(game.panels).toEqual(['UIMain']);
  expect(closedFunc).toHaveBeenCalledOnce();
});

test.each([1500, 2500, 3500, 4500])(
  'a fight that is left after %s ms, while its fighters load, is over',
  async (wait) => {
    bundles.clear();
    const game = await play({ pets });
    const data = new UIBattleNewPanelShowData(null, EMBattleType.Map, fight(game, 2), false, null, null, true);
    nodeHost.downloadTime = 1000;
    game.app.guiManager.pushPanel('UIBattleNewPanel', { data });
    await game.pass(wait, COARSE);
    game.app.guiManager.closePanels('UIBattleNewPanel');
    await game.pass(5000, COARSE);
    expect(game.panels).toEqual(['UIMain']);
  },
);

test('nothing follows a fight that ends because the player leaves the game', async () => {
  const game = await play({ pets });
  const closedFunc = vi.fn();
  await watch(game, fight(game, 2), closedFunc);
  await game.app.rootModel.backToLogin();
  await game.pass(300);
  expect(closedFunc).not.toHaveBeenCalled();
});

test('a stored battle is downloaded and replayed, and can be skipped', async () => {
  const game = await play({ level: 20, pets });
  const { server, app } = game;
  const report = fight(game, 2);
  keepReport(server, report);

  const { reportUrl } = await app.rootModel.player!.requestGetBattleReportInfo('', report.reportId);
  const stored = await app.battleManager.downLoadBattleReport(reportUrl);
  expect(stored).toEqual(report);
  const panel = await game.open(UIBattleNewPanel, {
    data: new UIBattleNewPanelShowData(null, EMBattleType.Pvp, stored!, false, null, null, true),
  });
  await game.pass(3000);
  expect(panel.playerNode?.gDBattleCharacter.playerId).toBe(app.rootModel.player!.id);
  expect(game.text('lab_bout')).toBe('第1回合');
  expect(game.isVisible('img_playback')).toBe(true);
  await game.tap('btn_jump');
  expect(game.panels).toEqual(['UIMain']);

  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  server.files.set('reports/damaged', server.files.get(reportUrl)!.slice(0, 200));
  expect(await app.battleManager.downLoadBattleReport('reports/damaged')).toBeNull();
  expect(await app.battleManager.downLoadBattleReport('reports/missing')).toBeNull();
  expect(warn.mock.calls).toEqual([['[downBattleReport] error bf empty:', expect.any(Error)]]);
  game.expectError('gzip');
  vi.restoreAllMocks();
});

test('both kinds of battles are told to the end', async () => {
  const game = await play({ level: 20, pets });
  for (const kind of [1, 2] as const) {
    for (const winner of [Left, Right]) {
      const report = fight(game, kind, winner);
      const panel = await (kind === 1 ? watchFirstKind : watch)(game, report);
      const hp = await toResult(game, panel);
      for (const [side, { characters }] of report.teams) {
        const left = [...characters.values()].map((id) => hp[id]);
        if (side === winner) expect(Math.min(...left)).toBeGreaterThan(0);
        else expect(left).toEqual([0, 0]);
      }
      await game.pass(1000);
      await game.tap('btnClosed');
      expect(game.panels).toEqual(['UIMain']);
    }
  }
});

const broken: Record<string, (report: GDBattleReport) => void> = {
  'without steps': ({ actions2 }) => actions2.clear(),
  'without fighters': ({ characters }) => characters.clear(),
  'without a side': ({ teams }) => teams.delete(Right),
  'cut off after a blow': ({ actions2 }) => {
    for (const key of [...actions2.keys()].slice(5)) actions2.delete(key);
  },
  'with a gap': ({ actions2 }) => {
    for (const key of [1, 4, 5, 11, 20]) actions2.delete(key);
  },
  backwards: ({ actions2 }) => {
    const steps = [...actions2.values()].reverse().filter(({ type }) => type !== EMBattleActionType2.End);
    actions2.clear();
    for (const [key, step] of steps.entries()) actions2.set(key, step);
  },
  'with steps of unknown kinds': ({ actions2 }) => {
    for (const [key, step] of actions2) if (key % 3 === 0 && step.type) step.type = [8, 11, 99][key % 3];
  },
  'with steps that say nothing': ({ actions2 }) => {
    for (const [key, { type }] of actions2) {
      if (key % 2) actions2.set(key, Object.assign(new GDBattleAction2(), { type }));
    }
  },
  'with rows that nobody knows': ({ actions2, characters }) => {
    for (const { buffAttachInfo, effectInfo } of actions2.values()) {
      if (buffAttachInfo) buffAttachInfo.buffTemplateId = 999;
      if (effectInfo) effectInfo.effectTemplateId = 999;
    }
    for (const character of characters.values()) character.petTemplateId = character.monsterTemplateId = 999;
  },
};

test.each(Object.entries(broken))('a report %s gets to its result', async (_, breakIt) => {
  const game = await play({ level: 20, pets });
  const report = fight(game, 2);
  breakIt(report);
  await toResult(game, await watch(game, report));
});

test('a report of the first kind with odd steps gets to its result', async () => {
  const game = await play({ level: 20, pets });
  const report = fight(game, 1);
  const steps = [...report.actions.values()].reverse();
  report.actions.clear();
  for (const [key, step] of steps.entries()) report.actions.set(key * 2, step);
  report.actions.set(1, Object.assign(new GDBattleAction(), { type: 77, source: 'nobody' }));
  report.actions.set(3, Object.assign(new GDBattleAction(), { type: 1, source: '1-0', target: 'nobody' }));
  await toResult(game, await watchFirstKind(game, report));
});

test.each([
  ['with his pet', EMBattleType.Map, pets],
  ['monsters that are pets', EMBattleType.Turntable, undefined],
])('nobody appears in parts: fighters come when all their pictures are there, %s', async (_, type, own) => {
  bundles.clear();
  const game = await play({ pets: own });
  const phone: Host = nodeHost;
  let coming = 0;
  phone.loadPicture = async () => {
    coming++;
    await delay(2000);
    coming--;
    return {} as HTMLImageElement;
  };
  onTestFinished(() => void delete phone.loadPicture);
  const report = fight(game, 2);
  const monsters = [...report.characters.values()].filter(({ isMonster }) => isMonster);
  if (type === EMBattleType.Turntable) for (const monster of monsters) monster.monsterTemplateId = MONSTER_PET;
  const data = new UIBattleNewPanelShowData(null, type, report, false, new Map());
  const panel = await game.open(UIBattleNewPanel, { data });
  await game.pass(1500);
  expect([coming > 0, panel.battleTeamMap.size, game.text('lab_bout')]).toEqual([true, 0, '请稍候']);
  await game.until(() => panel.battleTeamMap.size === report.characters.size);
  expect(game.text('lab_bout')).toBe('第1回合');
  // Pets are drawn by their skeletons alone.
  for (const { box_player } of panel.battleTeamMap.values()) loadPicturesOf(box_player.skeleton!.data!);
  expect(coming).toBe(0);
});

test('ten fights in a row leave nothing behind', async () => {
  const game = await play({ level: 20, pets });
  const { guiManager, assetsManager } = game.app;
  const count = () => ({
    nodes: stage.root.getComponentsInChildren(Component).length,
    pictures: [...assetsManager.spriteFramesMap.values()].reduce((sum, frames) => sum + frames.size, 0),
    timers: (host as unknown as { timers: unknown[] }).timers.length,
  });
  const one = async () => {
    const panel = await watch(game, fight(game, 2));
    await game.pass(6000, COARSE);
    expect(panel.battleTeamMap.size).toBe(4);
    guiManager.closePanel(panel);
    await game.pass(3000, COARSE);
    return count();
  };
  await one();
  const second = await one();
  for (let fights = 3; fights < 10; fights++) await one();
  const { timers, ...last } = await one();
  expect(last).toMatchObject({ nodes: second.nodes, pictures: second.pictures });
  // The connection has one or two of its own.
  expect(timers).toBeLessThanOrEqual(second.timers + 1);
  expect(stage.root.getComponentsInChildren(UIBattleRoleItem)).toEqual([]);
});
