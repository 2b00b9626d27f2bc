import { expect, test, vi } from 'vitest';

import { type Game, play } from '../../../tests/play';
import { GDHome, GDHomeResource, GDPlayerHome } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { others } from '../../net/player.server';
import type { PlatformQuessel } from '../../platform/PlatformQuessel';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';
import { EMHomeItemId } from './EMHomeItemId';

/** A player in his home. */
async function enter(start: PlayerStart) {
  const game = await play({ mainTasks: 99, ...start });
  await game.tap('btnHomeEX');
  await arrive(game, 'UIHome');
  return game;
}

async function arrive(game: Game, panel: string) {
  await game.until(() => game.panels.at(-1) === panel);
  await game.pass(1000);
}

test('new loads come after a video that was watched to its end, or for diamonds that one has', async () => {
  const game = await enter({ home: { fields: [105, 3001] }, items: { diamond: 50 } });
  const { homeManager, platform, rootModel } = game.app;
  Object.assign(platform, { hasVideos: true });
  const loads = () => homeManager.getResources(homeManager.getCurrentHome()!);
  const [pulled, free] = loads();
  await game.rows('homeResourceItems')[0].tap('btnItem');
  await game.tap('派出工人');
  await game.tap('btnUpdate');
  expect([game.rows('loads').length, game.text('btnADBuylabTips')]).toEqual([1, '本日剩余3次']);

  const video = vi.spyOn(platform as PlatformQuessel, 'playAdVideo').mockResolvedValueOnce(false);
  await game.tap('btnADBuy');
  await game.tap('btnAD');
  expect([game.panels.at(-1), game.tips, loads().length]).toEqual(['UIHomeReshConfrim', ['视频播放失败'], 2]);
  video.mockResolvedValueOnce(true);
  await game.tap('btnADBuy');
  await game.tap('btnAD');
  await game.pass(100);
  expect([game.panels.at(-1), game.tips.at(-1), loads().length]).toEqual(['UIHome', '刷新成功', 8]);
  expect([loads().includes(pulled), loads().includes(free)]).toEqual([true, false]);

  // The next video has to wait; diamonds needn't, but the price goes up.
  await game.tap('btnUpdate');
  expect([game.isVisible('btnADBuy'), game.text('btnADBuylabCD')]).toEqual([false, '00:05:00']);
  await game.tap('btnBuy');
  expect([game.panels.at(-1), rootModel.getItemCount(EMValueItemId.Diamond)]).toEqual(['UIHome', 30]);
  await game.tap('btnUpdate');
  await game.tap('btnBuy');
  expect([game.panels.at(-1), game.tips.at(-1)]).toEqual(['UIHomeReshConfrim', '钻石不足']);
  await game.pass(302_000, 1000);
  expect(game.isVisible('btnADBuy')).toBe(true);
});

test('where no videos play, new loads can be had for the price of one', async () => {
  const game = await enter({ home: { fields: [105] }, items: { diamond: 100 } });
  const refresh = async (...way: string[]) => {
    await game.tap('btnUpdate');
    for (const button of way) await game.tap(button);
    return game.app.rootModel.getItemCount(EMValueItemId.Diamond);
  };
  expect([await refresh('btnBuy'), await refresh('btnBuy')]).toEqual([80, 40]);
  expect(game.isVisible('btnUpdateRed')).toBe(true);
  expect(await refresh('btnADBuy', 'btnBuy')).toBe(20);
  expect(game.isVisible('btnUpdateRed')).toBe(false);
});

test('where all fields are being pulled, new loads cost nothing: the player reads why there are none', async () => {
  const game = await enter({ home: { fields: Array(8).fill(105), workers: 8 }, items: { diamond: 50 } });
  const home = game.app.homeManager.getPlayerHome()!;
  const { resources } = game.app.homeManager.getCurrentHome()!;
  for (const [index, field] of game.app.tesselManager.getEntities(resources.values()).entries()) {
    const worker = game.app.tesselManager.getEntity([...home.workers.values()][index])!;
    await home.requestCollectHomeResource(field.ownerPlayerId, field.id, new Map([[1, worker.id]]), 0);
  }
  await game.tap('btnUpdate');
  await game.tap('btnBuy');
  game.expectError('HOME_ALL_PULLED');
  expect([game.tips.length, game.app.rootModel.getItemCount(EMValueItemId.Diamond)]).toEqual([1, 50]);
});

test('a question whether to call workers back goes when their load is home', async () => {
  const game = await enter({ home: { fields: [3001] } });
  await game.rows('homeResourceItems')[0].tap('btnItem');
  await game.tap('派出工人');
  await game.tap('btnHomeWorker');
  await game.rows('UIItemsEx')[0].tap('召回');
  expect(game.panels.at(-1)).toBe('UIConfirm');
  await game.pass(80_000, 200);
  expect(game.isOpen(UIConfirm)).toBe(false);
});

test('the bosses are beaten one after the other', async () => {
  const game = await enter({ level: 12, wears: { 8: 4, 2: 4, 1: 4, 12: 4 } });
  await game.tap('btnMap');
  const states = () =>
    game
      .rows('UIItemsEx')
      .slice(0, 3)
      .flatMap((row) => ['btnFight', 'objDefeat', 'btnLock', 'btnLevel'].filter((name) => row.isVisible(name)));
  expect([states(), game.text('labBoss')]).toEqual([['btnFight', 'btnLock', 'btnLevel'], '野猪莽汉']);
  const requests = vi.spyOn(game.app.tesselManager, 'request');
  await game.tap('btnLock');
  expect([game.tips, requests.mock.calls]).toEqual([['击败前一个首领后解锁'], []]);

  game.server.trouble('AttackHomeBoss', { refused: 'LEVEL_NOT_ENOUGH' });
  await game.tap('btnFight');
  game.expectError('LEVEL_NOT_ENOUGH');
  expect(game.tips.at(-1)).toBe('等级不足');
  await game.tap('btnFight');
  await game.until(() => game.panels.at(-1) === 'UIBattleNewPanel');
  for (let i = 0; i < 60 && game.panels.at(-1) === 'UIBattleNewPanel'; i++) await game.pass(1000, 50);
  expect(game.isVisible('胜利')).toBe(true);
  await game.tap('点击任意位置关闭');
  expect([states(), game.text('labBoss')]).toEqual([['objDefeat', 'btnFight', 'btnLevel'], '灰狼游骑']);
  expect(game.app.rootModel.getItemCount(EMHomeItemId.Timber)).toBe(20);
});

test.each(['before', 'just after'])(
  'what a load brings shows at home, after the fight that began %s it came',
  async (when) => {
    const game = await enter({ level: 12, home: { fields: [3001] } });
    const hasCome = () => game.until(() => game.app.rootModel.getItemCount(EMHomeItemId.Food) > 0);
    await game.rows('homeResourceItems')[0].tap('btnItem');
    await game.tap('派出工人');
    await game.pass(73_000, 500);
    await game.tap('btnMap');
    if (when === 'just after') await hasCome();
    game.server.trouble('AttackHomeBoss', { late: 2000 });
    await game.tap('btnFight');
    await hasCome();
    await game.pass(4000);
    expect(game.panels.slice(-2)).toEqual(['UIHomeMap', 'UIBattleNewPanel']);
    for (let i = 0; i < 60 && game.panels.at(-1) === 'UIBattleNewPanel'; i++) await game.pass(1000, 50);
    await game.pass(1000);
    await game.tap('点击任意位置关闭');
    await game.pass(2000);
    expect(game.panels.at(-1)).toBe('UIHomeMap');
    await game.tap('btnClosed');
    await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  },
);

test('training goes on stage by stage, until it takes a larger home', async () => {
  const game = await enter({
    home: { training: [2, 2, 2, 1] },
    items: { [EMHomeItemId.Stone]: 60, [EMHomeItemId.Timber]: 30 },
  });
  await game.tap('btnTrain');
  const buildings = () => game.rows('UIItemsEx');
  expect(buildings().map((row) => row.isVisible('升级'))).toEqual([false, false, false, true]);
  expect([game.text('labStage'), buildings()[3].text('labPro'), buildings()[3].text('labProAdd')]).toEqual([
    '第2阶段（共20）',
    '防御 +3',
    '+4',
  ]);
  await buildings()[3].tap('升级');
  expect([game.text('labStage'), buildings()[3].text('labPro')]).toEqual(['第3阶段（共20）', '防御 +7']);

  const [stable] = buildings();
  expect([stable.text('labHomeLevel'), stable.isVisible('btnRed')]).toEqual(['需要领地2级', false]);
  await stable.tap('升级');
  game.expectError('HOME_LEVEL_TOO_LOW');
  expect(game.tips.at(-1)).toBe('需要提升领地等级');
  await game.tap('btnClosed');
  await game.tap('btnHomeWorker');
  expect([game.text('labHomeLevel'), game.text('labRoom')]).toEqual(['LV.1', '3']);
  await game.tap('扩建');
  expect([game.text('labHomeLevel'), game.text('labRoom')]).toEqual(['LV.2', '4']);
  await game.tap('扩建');
  expect(game.tips.at(-1)).toBe('木料不足');
  await game.tap('btnClosed');
  await game.tap('btnTrain');
  await buildings()[0].tap('升级');
  expect([buildings()[0].text('labLevel'), buildings()[0].isVisible('本阶段已完成')]).toEqual(['Lv.3', true]);
});

test('the player hires, sees where his workers pull, goes there and calls them back', async () => {
  const game = await enter({ home: { fields: [105], workers: 1 }, items: { [EMHomeItemId.Food]: 100 } });
  await game.tap('btnHomeWorker');
  await game.tap('招募');
  expect([game.text('labHomeWorkerAllCount'), game.tips]).toEqual(['/2', ['购买工人成功']]);
  // Beginners are offered supplies.
  await game.tap('btnClosed');
  await arrive(game, 'UIPackagePopUpHomeNew');
  await game.tap('btnClosed');

  const [player] = game.server.players;
  const own = game.app.homeManager.getPlayerHome()!;
  const workers = [...player.get(GDPlayerHome).workers.keys()];
  const send = (owner: string, field: string, worker: string) =>
    own.requestCollectHomeResource(owner, field, new Map([[1, worker]]), 0);
  await send(player.id, [...player.get(GDHome).resources.keys()][0], workers[0]);
  await own.requestVisitHome(others(player, 1)[0].id);
  const stranger = game.app.homeManager.getCurrentHome()!;
  const free = game.app.homeManager
    .getResources(stranger)
    .find(({ enemyGroup, ownerGroup }) => !enemyGroup && !ownerGroup)!;
  await send(free.ownerPlayerId, free.id, workers[1]);
  await own.requestVisitHome(player.id);

  await game.tap('btnHomeWorker');
  const rows = () => game.rows('UIItemsEx');
  expect(rows().map((row) => [row.text('labPlayerName'), row.isVisible('前往')])).toEqual([
    ['你的领地', false],
    [expect.stringMatching(/的领地$/), true],
  ]);
  await rows()[0].tap('btnItem');
  expect(game.panels.at(-1)).toBe('UIHomeResourceSecondNew');
  await game.tap('btnClosed');
  await rows()[0].tap('召回');
  await game.tap('btnConfirm');
  expect([rows().length, game.text('labHomeWorkerFreeCount')]).toEqual([1, '1']);
  await rows()[0].tap('前往');
  await arrive(game, 'UIHomeOtherPlayer');
  expect(game.panels).toEqual(['UIMain', 'UIHomeOtherPlayer']);
});

test('a load that has arrived while nobody looked is settled when the player looks at his workers', async () => {
  const game = await enter({ home: { fields: [105, 105], workers: 2 } });
  for (const field of [0, 1]) {
    await game.rows('homeResourceItems')[field].tap('btnItem');
    await game.tap('派出工人');
  }
  const [over] = game.app.homeManager.groups;
  const ids = [...over.workers.values()].map((address) => game.app.tesselManager.getEntity(address)!.id);
  game.server.change(() => {
    game.server.world.find(GDHomeResource, over.resourceId)!.finishAt = game.server.clock.now() - 1000;
  });
  await game.pass(100);
  const ask = vi.spyOn(game.app.homeManager.getPlayerHome()!, 'requestCollectHomeResource');
  await game.tap('btnHomeWorker');
  expect(ask.mock.calls).toEqual([[over.ownerPlayerId, over.resourceId, new Map([[1, ids[0]]]), 0]]);
});
