import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { gemsOf } from '../../features/gems/shapes';
import { EMBattleTeamSide, GDPlayer, GDPlayerBaseInfo } from '../../generated/records';

/** Taps the task, and then what the hand points at, until it points at nothing. */
async function followHand(game: Game) {
  await game.pass(1000);
  await game.tap('lab_taskname');
  for (;;) {
    // Long enough for a change of scene.
    await game.pass(2500);
    const step = game.app.guideManager.guideData.value;
    if (!step || !game.node.findByName('guideLayer')?.active) return;
    await game.tap(step.uiBtn);
  }
}

const WITHOUT_CHESTS = { counters: { boxCount: 0 } };

test('who needs chests and has none is led to where he gets some, and then to these', async () => {
  const game = await play({ mainTasks: 8, ...WITHOUT_CHESTS });
  await followHand(game);
  expect(game.app.playerManager.boxCount).toBeGreaterThan(0);
  await game.tap('lab_taskname');
  expect(game.app.guideManager.guideData.value?.uiBtn).toBe('btn_entrust');
});

test('who was beaten and has no chests left is led home, where they grow', async () => {
  const game = await play({ mainTasks: 13, home: { fields: [101, 401] }, ...WITHOUT_CHESTS });
  const [player] = game.server.players;
  game.server.change(() => {
    player.get(GDPlayer).chapters.get(1)!.defeatedMonster = 9;
  });
  const { report } = await game.app.rootModel.player!.requestAttackChapter(true);
  expect(report?.winner).toBe(EMBattleTeamSide.Right);
  await followHand(game);
  const [gold, chests] = game.rows('homeResourceItems').map((row) => row.isVisible('objOwner'));
  expect([gold, chests]).toEqual([false, true]);
});

test('the hand goes on to the new level when an order has been bought before', async () => {
  const game = await play({ mainTasks: 19, counters: { gold: 50_000 } });
  await game.app.rootModel.player!.requestCommitBoxUpgradeOrder();
  await followHand(game);
  expect(game.server.players[0].get(GDPlayerBaseInfo).boxUpgrading).toBe(true);
});

test('the hand leads on into a tower run that has begun', async () => {
  const game = await play({ mainTasks: 23 });
  await game.app.towerManager.getInfo()!.requestJoin();
  await followHand(game);
  expect(game.panels).toContain('UITowerSecond');
});

test('the hand shows how to lay a gem', async () => {
  const game = await play({ mainTasks: 99, gems: { owned: [[gemsOf(1)[0].id]] } });
  const { guideManager } = game.app;
  await game.tap('slotGemSlot');
  await game.tap('btnEnter');
  const step = game.app.staticConfig.GuideConfigList.find(({ uiBtn }) => uiBtn === 'btnStartXiangQian')!;
  guideManager.startGuide(step.id);
  await game.pass(500);
  await game.tap('btnStartXiangQian');
  await game.pass(500);
  expect([guideManager.guideData.value?.uiBtn, game.node.findByName('guideLayer')?.active]).toEqual(['landing', true]);
});
