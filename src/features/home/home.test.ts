import { afterEach, expect, test, vi } from 'vitest';
import { addressOf, type Player } from '../../../server';
import type { Part } from '../../../tests/Part';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { stage } from '../../engine';
import {
  EMHomeLogType,
  GDGuildPlayer,
  GDHome,
  GDHomeResource,
  GDPlayerHome,
  GDUserInfo,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { others } from '../../net/player.server';
import { TesselManager } from '../../net/TesselManager';
import { Guilds } from '../guild/Guilds';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { EMHomeItemId } from './EMHomeItemId';
import { raid, sendOther } from './Neighbours';
import { Ropes } from './Ropes';
import { UIHomeResourceSecondNew } from './UIHomeResourceSecondNew';

const SECOND = 1000;

afterEach(() => void vi.restoreAllMocks());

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

test('an intruder pulls at the other end: the owner hires, beats him, and who loses reads it in his log', async () => {
  const { game, homeManager, own, fields, player, ropes, pull } = await enter(
    { fields: [101, 401], workers: 3 },
    { diamond: 50 },
  );
  const [intruder] = others(player, 1);
  game.server.change(() => raid(player, intruder));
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
  game.server.change(() => ropes.demoralise(player, intruder, 600_000));
  await game.pass(100);
  expect(field.finishAt).toBeGreaterThan(before);
  expect(homeManager.enemyIsHaveBuff(field)).toBeGreaterThan(590);
  await game.pass(field.finishAt - before + 70 * SECOND, 500);
  const types = [...own().logs.values()].map((address) => game.app.tesselManager.getEntity(address)!.type);
  expect([types.includes(EMHomeLogType.Enemy), own().enemies.has(intruder.id)]).toEqual([true, true]);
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

test('a worker helps a guild member, and is free again when the load is home', async () => {
  const { game, homeManager, own, player, ropes } = await enter({ workers: 2 });
  const [member] = others(player, 1);
  game.server.change(() => {
    sendOther(member, ropes.addField(member, 101));
  });
  const [{ id, finishAt }] = ropes.fieldsOf(member).filter(({ ownerGroup }) => ownerGroup);
  const help = (worker: number) =>
    own().requestHelpHomeCollect(member.id, id, member.id, [...own().workers.keys()][worker]);
  await help(0);
  expect([homeManager.isHelpHomeIng(), homeManager.homeWorkerFreeCount]).toEqual([true, 1]);
  expect(ropes.fieldsOf(member).find((one) => one.id === id)!.finishAt).toBeLessThan(finishAt);
  await refusal(game, 'HOME_BUSY_HERE', help(1));
  await game.pass(60 * SECOND, 500);
  expect([homeManager.isHelpHomeIng(), homeManager.homeWorkerFreeCount]).toEqual([false, 2]);
});

test('new loads turn up each minute while there is room, and somebody comes to rob', async () => {
  const { game, fields } = await enter({ fields: [101, 101, 101, 101, 101, 101] });
  await game.pass(130 * SECOND, 500);
  expect([fields().length, fields().some(({ enemyGroup }) => enemyGroup)]).toEqual([8, true]);
  expect(game.server.players[0].get(GDHome).resources.size).toBe(8);
});

// ---- As players do it

/** What slides in at the edge of the screen. */
function listen(game: Game) {
  const read: string[] = [];
  const manager = game.app.messagePromptManager as unknown as { show(text: string): Promise<void> };
  vi.spyOn(manager, 'show').mockImplementation(async (text) => void read.push(text.replace(/<.*?>/g, '')));
  return read;
}

/** What the server says of entities of this class waits until the test lets it in. */
function keepBack(entity: string) {
  const late: (() => void)[] = [];
  const notify = TesselManager.prototype.onNotify;
  vi.spyOn(TesselManager.prototype, 'onNotify').mockImplementation(function (this: TesselManager, route, data) {
    if (route.includes(entity)) late.push(() => notify.call(this, route, data));
    else notify.call(this, route, data);
  });
  return late;
}

async function goHome(game: Game) {
  await game.tap('btnHomeEX');
  await arrive(game, 'UIHome');
}

async function arrive(game: Game, home: string) {
  await game.until(() => game.panels.at(-1) === home);
  await game.pass(1000);
}

const fieldsOf = (game: Game) => game.rows('homeResourceItems');

test('a worker goes to a field and comes home with food, which buys the next one', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [3001, 9001] } });
  const told = listen(game);
  await goHome(game);
  const [food, lostGoods] = fieldsOf(game);
  // Lost goods are several things: no single amount would be true.
  expect([food, lostGoods].map((load) => load.text('labCount'))).toEqual(['x20', '']);
  expect(game.text('labHomeWorkerFreeCount')).toBe('1');
  await food.tap('btnItem');
  expect([game.text('labTitle'), game.text('labSelectNum'), game.text('labNeedTime')]).toEqual([
    '1级食物',
    '1/1',
    '00:01:15',
  ]);
  await game.tap('派出工人');
  expect([game.panels.at(-1), game.text('labHomeWorkerFreeCount')]).toEqual(['UIHome', '0']);
  await food.tap('btnItem');
  await game.pass(76_000, 100);
  // He sees his worker win before he gets what that brings.
  expect(game.panels.at(-1)).toBe('UIHomeResourceSecondNew');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect([game.panels.at(-1), game.text('labHomeWorkerFreeCount')]).toEqual(['UIHome', '1']);
  expect(told).toContain('1级食物采集完成');
  expect(game.app.rootModel.getItemCount(EMHomeItemId.Food)).toBe(20);
  await game.tap('btnHomeWorker');
  await game.tap('招募');
  expect([game.tips.at(-1), game.text('labHomeWorkerAllCount')]).toEqual(['购买工人成功', '/2']);
});

test('a raid is announced; hired workers hold the rope, and a won fight takes the intruder’s heart', async () => {
  const game = await play({ level: 60, mainTasks: 99, home: { fields: [105] }, items: { diamond: 50 } });
  const told = listen(game);
  await goHome(game);
  await game.tap('btnClosed');
  const [player] = game.server.players;
  game.server.change(() => raid(player, others(player, 1)[0]));
  await game.pass(500);
  expect(told).toEqual(['5级金币正在被抢夺']);

  await goHome(game);
  const [gold] = fieldsOf(game);
  expect(gold.text('labEnemyWorkerCount')).toBe('1');
  await gold.tap('btnItem');
  await game.tap('btnAdd', 1);
  expect(game.text('labOutcome')).toBe('后归你所有');
  await game.tap('派出工人');
  await game.tap('雇用');
  expect([game.panels.at(-1), gold.text('labOwnerWorkerCount')]).toEqual(['UIHome', '2']);
  expect(['ownerHelp', 'enemyHelp'].map((mark) => gold.isVisible(mark))).toEqual([true, false]);
  game.server.change(() => sendOther(others(player, 1)[0], game.server.get(Ropes).fieldsOf(player)[0], 2));
  await game.pass(500);
  expect(told).toEqual(['5级金币正在被抢夺', '5级金币正在被夺回', '5级金币正在被夺回']);
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond)).toBe(40);

  await gold.tap('btnItem');
  const before = game.app.homeManager.GDHomeResource.value!.speed;
  await game.tap('反击');
  await game.tap('挑战');
  await game.until(() => game.panels.at(-1) === 'UIBattleNewPanel');
  for (let i = 0; i < 60 && game.panels.at(-1) === 'UIBattleNewPanel'; i++) await game.pass(1000, 50);
  await game.tap('btnClosed');
  expect([game.panels.at(-1), game.text('labBuffValue'), game.isVisible('反击')]).toEqual([
    'UIHomeResourceSecondNew',
    '-40%',
    false,
  ]);
  expect(game.app.homeManager.GDHomeResource.value!.speed).toBeLessThan(before);
});

test('in another’s home somebody is faster; the player pulls elsewhere, and goes home', async () => {
  const game = await play({ mainTasks: 99, home: { workers: 2 } });
  await goHome(game);
  await game.tap('btnHomeRob');
  await game.rows('upUIItemsEx')[0].tap('前往');
  await arrive(game, 'UIHomeOtherPlayer');

  const isFree = (one: Part) => one.isVisible('labCount');
  const [first] = fieldsOf(game).filter(isFree);
  await first.tap('btnItem');
  expect(game.isVisible('派出工人')).toBe(true);
  const { id } = game.app.homeManager.GDHomeResource.value!;
  const [player] = game.server.players;
  const field = game.server.world.find(GDHomeResource, id)!;
  const isIdle = (one: Player) => one.get(GDPlayerHome).groups.size === 0 && !one.get(GDHome).resources.has(id);
  const faster = others(player, 12).find(isIdle)!;
  game.server.change(() => sendOther(faster, field));
  await game.pass(100);
  expect([game.isVisible('派出工人'), game.isVisible('其他玩家正在抢夺这处资源')]).toEqual([false, true]);
  // When he gives up, it is a free load like any other: the first worker is chosen already.
  game.server.change(() => game.server.get(Ropes).send(faster, field, []));
  await game.pass(100);
  expect(game.texts('labSelectNum')[0]).toBe('1/2');
  await game.tap('btnClosed');

  const [second] = fieldsOf(game).filter(isFree);
  await second.tap('btnItem');
  await game.tap('派出工人');
  expect([game.panels.at(-1), second.text('labEnemyWorkerCount')]).toEqual(['UIHomeOtherPlayer', '1']);
  await game.tap('回家');
  await arrive(game, 'UIHome');
  expect([game.panels, game.text('labHomeWorkerFreeCount')]).toEqual([['UIMain', 'UIHome'], '1']);
});

test('the answer to a visit gets lost: the own home stays as it is, and the next tap arrives', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [3001] } });
  const [player] = game.server.players;
  game.server.change(() => {
    const [robber] = others(player, 1);
    const enemyUserInfo = addressOf(robber.get(GDUserInfo));
    const ropes = game.server.get(Ropes);
    ropes.log(player, { type: EMHomeLogType.Enemy, resourceTemplateId: 403, enemyUserInfo });
  });
  await game.pass(100);
  await goHome(game);
  expect(game.isVisible('btnHomeLogRedPoint')).toBe(true);
  await game.tap('btnHomeLog');
  const [entry] = game.rows('logs');
  expect(entry.text('labDesc')).toMatch(/趁你不在，从你的领地抢走【3级宝箱】/);

  game.server.trouble('VisitHome', 'lost');
  await entry.tap('复仇');
  await game.pass(5000);
  game.expectError('NETWORK_ERROR');
  expect([game.panels.at(-1), game.isVisible('btnHomeLogRedPoint')]).toEqual(['UIHomeLog', false]);
  expect(fieldsOf(game)[0].text('labCount')).toBe('x20');
  await game.rows('logs')[0].tap('复仇');
  await arrive(game, 'UIHomeOtherPlayer');
  expect(game.panels).toEqual(['UIMain', 'UIHomeOtherPlayer']);
});

test('who closes what he has pressed before the server answers stays where he is', async () => {
  const game = await play({ mainTasks: 99 });
  await goHome(game);
  await game.tap('btnHomeRob');
  game.server.trouble('VisitHome', { late: 1500 });
  await game.rows('upUIItemsEx')[0].tap('前往');
  await game.tap('btnClosed');
  await game.tap('btnClosed');
  await game.pass(4000);
  expect(game.panels).toEqual(['UIMain']);
});

test('the answer to hiring gets lost: the player chooses anew, and pays once', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [105], workers: 2 }, items: { diamond: 50 } });
  await goHome(game);
  await fieldsOf(game)[0].tap('btnItem');
  await game.tap('btnAdd', 1);
  await game.tap('btnAdd', 1);
  game.server.trouble('CollectHomeResource', 'lost');
  await game.tap('派出工人');
  await game.tap('雇用');
  await game.pass(5000);
  game.expectError('NETWORK_ERROR');
  expect([game.panels.at(-1), game.app.rootModel.getItemCount(EMValueItemId.Diamond)]).toEqual(['UIHome', 30]);
  await fieldsOf(game)[0].tap('btnItem');
  expect(game.texts('labSelectNum')).toEqual(['1/2', '+0']);
  // Without a worker of his own the hired ones go too.
  await game.tap('btnSub');
  await game.tap('召回工人');
  expect(fieldsOf(game)[0].isVisible('objOwner')).toBe(false);
});

test('one more worker begins the choice anew, with those who are there already', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [101], workers: 2 } });
  await goHome(game);
  await fieldsOf(game)[0].tap('btnItem');
  expect(game.texts('labSelectNum')[0]).toBe('1/2');
  game.server.change(() => game.server.get(Ropes).addWorker(game.server.players[0]));
  await game.pass(100);
  expect(game.texts('labSelectNum')[0]).toBe('0/3');
  await game.tap('btnCaiJi');
  expect(game.panels.at(-1)).toBe('UIHomeResourceSecondNew');
});

test('a worker who comes home while the player looks at another load can be sent there at once', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [3001, 105] } });
  await goHome(game);
  const [food, gold] = fieldsOf(game);
  await food.tap('btnItem');
  await game.tap('派出工人');
  await gold.tap('btnItem');
  await game.pass(80_000, 100);
  await game.tap('派出工人');
  expect(gold.isVisible('objOwner')).toBe(true);
});

test('a claim that is refused stays for later, and the others are taken', async () => {
  const game = await play({ mainTasks: 99, home: { won: [101, 3001, 3011] }, items: { gold: 0 } });
  game.server.trouble('GetHomeResourceReward', { refused: 'NOT_READY' });
  await game.tap('btnHomeEX');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  const held = (id: number) => game.app.rootModel.getItemCount(id);
  expect([EMValueItemId.Gold, EMHomeItemId.Food, EMHomeItemId.Timber].map(held)).toEqual([0, 20, 20]);
  game.expectError('NOT_READY');
  await game.pass(1000);
  await game.tap('btnClosed');
  await game.tap('btnClosed');
  await game.tap('btnHomeEX');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(held(EMValueItemId.Gold)).toBe(2000);
});

test('the answer to a claim gets lost: its goods have come, and the others follow', async () => {
  const game = await play({ mainTasks: 99, home: { won: [101, 3001, 3011] }, items: { gold: 0 } });
  game.server.trouble('GetHomeResourceReward', 'lost');
  await game.tap('btnHomeEX');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  game.expectError('NETWORK_ERROR');
  const held = (id: number) => game.app.rootModel.getItemCount(id);
  expect([EMValueItemId.Gold, EMHomeItemId.Food, EMHomeItemId.Timber].map(held)).toEqual([2000, 20, 20]);
});

test('a load whose claim never got to the server is taken when the player is back', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [] }, items: { gold: 0 } });
  await goHome(game);
  const [player] = game.server.players;
  const won = { templateId: 101, ownerPlayerId: player.id, ownerUserInfo: addressOf(player.get(GDUserInfo)) };
  game.app.tesselManager.transport!.socket!.send = () => {};
  game.server.change(() => game.server.get(Ropes).win(player, won, []));
  await game.pass(500);
  game.server.disconnect();
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  game.expectError('NETWORK_ERROR');
  expect(game.app.rootModel.getItemCount(EMValueItemId.Gold)).toBe(2000);
});

test('what he has won arrives after word of it: he gets it while his home is open', async () => {
  const late = keepBack('GDHomeFinishedResource');
  const game = await play({ mainTasks: 99, home: { fields: [3001] } });
  await goHome(game);
  await fieldsOf(game)[0].tap('btnItem');
  await game.tap('派出工人');
  await game.pass(76_000, 100);
  expect([game.panels.at(-1), late.length > 0]).toEqual(['UIHome', true]);
  for (const arrive of late) arrive();
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(game.app.rootModel.getItemCount(EMHomeItemId.Food)).toBe(20);
});

test('what arrives while something else is being claimed is claimed after it', async () => {
  const late = keepBack('GDHomeFinishedResource');
  const game = await play({ mainTasks: 99, home: { won: [101, 3001] }, items: { gold: 0 } });
  await goHome(game);
  game.server.trouble('GetHomeResourceReward', { late: 1000 });
  late[1]();
  await game.pass(500);
  late[0]();
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  const held = (id: number) => game.app.rootModel.getItemCount(id);
  expect([EMValueItemId.Gold, EMHomeItemId.Food].map(held)).toEqual([2000, 20]);
});

/** A worker of his brings a load of food. */
function bringFood({ server }: Game) {
  const [player] = server.players;
  const won = { templateId: 3001, ownerPlayerId: player.id, ownerUserInfo: addressOf(player.get(GDUserInfo)) };
  server.change(() => server.get(Ropes).win(player, won, []));
}

test('loads that come while he looks at something else show together when he is back', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [] } });
  await goHome(game);
  await game.tap('btnMap');
  for (let load = 0; load < 3; load++) {
    bringFood(game);
    await game.pass(3000);
  }
  expect(game.panels.at(-1)).toBe('UIHomeMap');
  await game.tap('btnClosed');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  expect(game.isVisible('60')).toBe(true);
  await game.pass(1000);
  await game.tap('btnClosed');
  await game.pass(3000);
  expect(game.panels.at(-1)).toBe('UIHome');
});

test('whoever answers a call for carriers is named in it, and reads nothing of a robbery', async () => {
  const game = await play({ mainTasks: 99, guild: { messages: 0 } });
  const told = listen(game);
  const guilds = game.server.get(Guilds);
  const [player] = game.server.players;
  const member = guilds.membersOf(guilds.of(player)!).find((one) => one !== player)!;
  const { id } = game.server.change(() => {
    const field = game.server.get(Ropes).addField(member, 105);
    sendOther(member, field);
    return field;
  });
  const guildPlayer = member.get(GDGuildPlayer);
  member.request(guildPlayer, 'SendHomeCollectHelpRequest', { resourceId: id, resourceOwnerId: member.id });
  const own = game.app.homeManager.getPlayerHome()!;
  await own.requestHelpHomeCollect(member.id, id, member.id, [...own.workers.keys()][0]);
  await game.pass(500);
  const call = game.app.guildManager.getChatList().at(-1)!.homeCollectHelpRequestInfo!;
  expect([[...call.helpers.keys()], told]).toEqual([[player.id], []]);
});

test('who has robbed the player last stands first among his enemies, also when he has come before', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [101, 101, 101] } });
  await goHome(game);
  const [player] = game.server.players;
  const [first, second] = others(player, 2);
  for (const robber of [first, second, first]) {
    game.server.change(() => raid(player, robber));
    await game.pass(80_000, 500);
  }
  await game.tap('btnHomeRob');
  const [last] = game.rows('enemyUIItemsEx');
  expect(last.text('labPlayerName')).toBe(game.app.playerManager.getPlayerName(first.get(GDUserInfo)));
});

test('two fingers on two fields open one of them', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [3001, 101] } });
  await goHome(game);
  const fingers = fieldsOf(game)
    .slice(0, 2)
    .map(({ node }, finger) => {
      const { x, y, width, height } = node.worldBox();
      return [finger, x + width / 2, y + height / 2] as const;
    });
  for (const finger of fingers) stage.touches.start(...finger);
  await game.pass(50);
  for (const finger of fingers) stage.touches.end(...finger);
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIHome', 'UIHomeResourceSecondNew']);
  expect(game.isVisible('派出工人')).toBe(true);
});

test('every field of a home can be tapped, also when it has more of them than the screen', async () => {
  const game = await play({ mainTasks: 99, home: { fields: Array(10).fill(101) } });
  await goHome(game);
  for (const field of fieldsOf(game)) {
    await field.tap('btnItem');
    expect(game.panels.at(-1)).toBe('UIHomeResourceSecondNew');
    await game.tap('btnClosed');
  }
});

test('the knot on the bar goes where the load goes', async () => {
  const { game, fields, pull } = await enter({ fields: [3001] });
  await pull(0, 1);
  const { knot, tug } = await game.open(UIHomeResourceSecondNew, fields()[0]);
  await game.pass(40 * SECOND, 500);
  expect([tug.line.x, knot.x].map(Math.sign)).toEqual([-1, -1]);
});

test('a robber’s face shows on the field, also when it arrives after his workers', async () => {
  const { game, homeManager, player } = await enter({ fields: [105] });
  const robber = others(player, 40).at(-1)!;
  const late = keepBack('GDUserInfo');
  const shown = vi.spyOn(UIPlayerIcon.prototype, 'setIcon');
  await homeManager.showCurrentHome();
  game.server.change(() => raid(player, robber));
  await game.pass(500);
  for (const arrive of late) arrive();
  await game.pass(500);
  expect(shown.mock.calls.map(([, avatar]) => avatar)).toEqual([robber.get(GDUserInfo).avatar]);
});

test.each([
  ['chests', 401],
  ['load', 101],
])('the tutorial leads to a load at which nobody pulls yet (%s)', async (name, load) => {
  const { game, homeManager, pull } = await enter({ fields: [load, load], workers: 2 });
  await pull(0, 1);
  await homeManager.showCurrentHome();
  await game.pass(500);
  await game.tap(name);
  await game.tap('派出工人');
  const [first, second] = game.rows('homeResourceItems').map((row) => row.isVisible('objOwner'));
  expect([first, second]).toEqual([true, true]);
});

test.each([
  ['something to take', { won: [101] }, true],
  ['nothing yet', {}, false],
])('a home that is still locked has a dot for %s', async (_what, home, isRed) => {
  const game = await play({ home });
  await game.pass(86_400_000, 3_600_000);
  expect(game.app.functionManager.isRed(EMFunctionType.Home)).toBe(isRed);
});

test('a banned player reads until when his home is closed', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.change(() => {
    game.server.players[0].get(GDPlayerHome).banHomeTo = new Date(2030, 0, 5, 12).getTime();
  });
  await game.pass(100);
  await game.tap('btnHomeEX');
  expect(game.panels).toEqual(['UIMain', 'UIConfirm']);
  expect(game.text('content')).toContain('2030年01月05日 12:00:00');
});
