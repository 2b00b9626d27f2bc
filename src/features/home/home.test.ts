import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMHomeLogType, GDHome, GDPlayerHome } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { others } from '../../net/player.server';
import { EMHomeItemId } from './EMHomeItemId';
import { raid } from './Neighbours';
import { Ropes } from './Ropes';

const SECOND = 1000;

/** The player's own home, entered, with what its manager and server know of it. */
async function enter(home: PlayerStart['home'], items: PlayerStart['items'] = {}) {
  const game = await play({ mainTasks: 99, home, items });
  const { homeManager } = game.app;
  const own = () => homeManager.getPlayerHome()!;
  await own().requestVisitHome(game.app.rootModel.player!.id);
  const fields = () => homeManager.getResources(homeManager.getCurrentHome()!);
  const [player] = game.server.players;
  const pull = (index: number, count: number, hired = 0) => {
    const field = fields()[index];
    const workers = homeManager.getCanUsedHomeWorker(field).slice(0, count);
    const ids = new Map(workers.map(({ data }, place) => [place + 1, data.id]));
    return own().requestCollectHomeResource(field.ownerPlayerId, field.id, ids, hired);
  };
  return { game, homeManager, own, fields, player, ropes: game.server.get(Ropes), pull };
}

const refusal = (game: Game, code: string, asked: Promise<unknown>) =>
  expect(asked, code)
    .rejects.toThrow(code)
    .then(() => game);

test('one worker pulls a load home in 75 seconds, and its award buys the second worker', async () => {
  const { game, homeManager, own, fields, pull } = await enter({ fields: [3001, 101] });
  await pull(0, 1);
  const [field] = fields();
  expect([field.finishAt - field.lastUpdatedAt, homeManager.homeWorkerFreeCount]).toEqual([75 * SECOND, 0]);
  await game.pass(74 * SECOND, 500);
  expect(own().finishedResources.size).toBe(0);
  await game.pass(2 * SECOND, 500);
  expect([own().finishedResources.size, homeManager.homeWorkerFreeCount, homeManager.isRed()]).toEqual([1, 1, true]);
  homeManager.claimFinished();
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(game.app.rootModel.getItemCount(EMHomeItemId.Food)).toBe(20);
  await own().requestUpgradeHome(1);
  expect([homeManager.homeWorkerAllCount, game.app.rootModel.getItemCount(EMHomeItemId.Food)]).toEqual([2, 0]);
});

test('an intruder pulls at the other end: the owner hires, beats him, and who loses reads it in his log', async () => {
  const { game, homeManager, own, fields, player, ropes, pull } = await enter(
    { fields: [101, 401], workers: 3 },
    { diamond: 50 },
  );
  raid(player, others(player, 1)[0]);
  game.server.push();
  await game.pass(10 * SECOND, 500);
  const index = fields().findIndex(({ enemyGroup }) => enemyGroup);
  expect(fields()[index].speed).toBeGreaterThan(0);
  await pull(index, 1, 1);
  expect(fields()[index].speed).toBeLessThan(0);
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond)).toBe(40);

  // Called off, the intruder wins; with low morale it takes him longer.
  await pull(index, 0);
  const field = fields()[index];
  expect([field.ownerCasualWorker, homeManager.homeWorkerFreeCount]).toEqual([0, 3]);
  const before = field.finishAt;
  game.server.change(() =>
    ropes.demoralise(player, ropes.playerOf(homeManager.getEnemyGroup(field)!.playerId), 600_000),
  );
  await game.pass(100);
  expect(field.finishAt).toBeGreaterThan(before);
  expect(homeManager.enemyIsHaveBuff(field)).toBeGreaterThan(590);
  await game.pass(field.finishAt - before + 70 * SECOND, 500);
  const types = [...own().logs.values()].map((address) => game.app.tesselManager.getEntity(address)!.type);
  expect([types, own().enemies.size]).toEqual([expect.arrayContaining([EMHomeLogType.Enemy]), 1]);
});

test('what can’t be pulled is refused, and a pull that is over counts as settled', async () => {
  const { game, own, fields, player, pull } = await enter(
    { fields: [401, 101], workers: 2 },
    { diamond: 5, box: 3000 },
  );
  await refusal(game, 'HOME_BOX_FULL', pull(0, 1));
  await refusal(game, 'ITEM_NOT_ENOUGH', pull(1, 1, 1));
  expect(fields()[1].ownerGroup).toBe('');
  await pull(1, 1);
  const { id, ownerPlayerId } = fields()[1];
  await refusal(game, 'HOME_FIELD_GONE', own().requestCollectHomeResource(ownerPlayerId, 'gone', new Map(), 0));
  await game.pass(80 * SECOND, 500);
  await own().requestCollectHomeResource(ownerPlayerId, id, new Map(), 0);
  expect(player.get(GDPlayerHome).groups.size).toBe(0);
});

test('in a stranger’s home some fields are free, one is defended, one is taken; the owner answers after 15 seconds', async () => {
  const { game, homeManager, own, fields, pull } = await enter({ workers: 3 });
  const target = game.app.tesselManager.getEntity([...own().randomEnemies.values()][0])!;
  await own().requestVisitHome(game.app.tesselManager.getEntity(target.userInfo)!.id);
  const stateOf = () =>
    fields().map(({ ownerGroup, enemyGroup }) => (enemyGroup ? 'taken' : ownerGroup ? 'defended' : 'free'));
  expect([...new Set(stateOf())].sort()).toEqual(['defended', 'free', 'taken']);
  await refusal(game, 'HOME_FIELD_TAKEN', pull(stateOf().indexOf('taken'), 1));

  const free = stateOf().indexOf('free');
  await pull(free, 2);
  const field = fields()[free];
  await refusal(game, 'HOME_BUSY_HERE', pull(stateOf().lastIndexOf('free'), 1));
  expect([field.speed > 0, homeManager.isBusyInThisHome(fields()[stateOf().lastIndexOf('free')])]).toEqual([
    true,
    true,
  ]);
  await game.pass(16 * SECOND, 500);
  expect(homeManager.getOwnerGroup(field)!.workers.size).toBeGreaterThan(0);
});

test('new loads turn up each minute while there is room, and somebody comes to rob', async () => {
  const { game, fields } = await enter({ fields: [101, 101, 101, 101, 101, 101] });
  await game.pass(130 * SECOND, 500);
  expect([fields().length, fields().some(({ enemyGroup }) => enemyGroup)]).toEqual([8, true]);
  expect(game.server.players[0].get(GDHome).resources.size).toBe(8);
});
