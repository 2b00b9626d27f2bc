import { expect, test } from 'vitest';
import { type Game, launch, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { nodeHost } from '../../engine/nodeHost';
import { GDFireworksAct, GDFireworksHelper, GDMainTaskInfo, GDPlayer } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { FakeMiniGame } from '../../platform/fakes';
import { PlatformType } from '../../platform/IPlatform';
import { FireworksTimeState } from './FireworksTimeState';
import { UIActFireworksBloom } from './UIActFireworksBloom';

const DAY = 86_400;
const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);

async function celebrate(start: PlayerStart = {}) {
  const game = await play({ mainTasks: 99, fireworks: [7 * DAY, DAY], ...start });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  await game.tap('btnActivityFireworks');
  await game.until(() => game.isOpen(UIActFireworksBloom));
  return game;
}

test('the festival goes from its full swing over its end to nothing, whatever the line does', async () => {
  const game = await celebrate({ fireworks: [60, 60] });
  const { actFireworksManager: manager } = game.app;
  expect(game.text('labTime')).toMatch(/^0天0小时1分钟后结束$/);
  game.server.disconnect();
  await game.pass(1500);
  game.server.disconnect();
  await game.pass(56_000, 100);
  await game.until(() => manager.timeState === FireworksTimeState.dropEnd);
  expect(game.text('labTime')).toMatch(/^活动已结束，00时0[01]分后关闭$/);
  await game.tap('焰火工坊');
  await game.pass(57_000, 100);
  await game.until(() => !manager.activeIsOpen());
  await game.pass(100);
  expect([game.panels, game.tips.at(-1)]).toEqual([['UIMain'], '烟花庆典活动已结束']);
});

test('the festival and the helpers open with the tasks that are there for them', async () => {
  const game = await play({ mainTasks: 32 });
  const { functionManager, staticConfig } = game.app;
  const types = [EMFunctionType.FireWorks, EMFunctionType.Helper];
  expect(types.map((type) => functionManager.IsOpen(type))).toEqual([false, false]);
  const tasks = types.map((type) => staticConfig.MainTaskConfigList.find(({ unlock }) => unlock.includes(type))!);
  expect(tasks.map(({ kind }) => kind)).toEqual(['level', 'beatBoss']);
  functionManager.tellsWhyNot(EMFunctionType.FireWorks);
  await game.until(() => game.tips.length > 0);
  expect(game.tips).toEqual(['角色达到17级即可加入活动']);
});

test('boxes hold powder, its dot leads to the workshop; missing tubes are bought, and a great success is made', async () => {
  const game = await play({ mainTasks: 99, fireworks: [DAY, DAY], items: { fireBindCoin: 10, fireCoin: 100 } });
  const { redPointManager } = game.app;
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  const [player] = game.server.players;
  game.server.random.script(0.1, 0.1, 0.1, 0.9, 0.9, 0.9);
  game.server.change(() => player.emit('openBox', 3));
  await game.pass(200);
  expect([held(game, Value.FireA), held(game, Value.FireB), redPointManager.FireworksMake]).toEqual([3, 0, false]);
  game.server.change(() => {
    player.get(GDFireworksAct).fireA = 8;
  });

  await game.tap('btnActivityFireworks');
  await game.until(() => game.isOpen(UIActFireworksBloom));
  await game.tap('焰火工坊');
  expect(game.rows('missing').map((row) => row.text('labNum'))).toEqual(['x4']);
  expect(game.rows('recipes')[0].texts('labNames')).toEqual(['红色火药', '纸筒']);
  await game.tap('一键购买');
  // Four tubes at three coins: the bound ones go first.
  expect(game.texts('labNeed')).toEqual(['10', '2']);
  await game.tap('确定');
  await game.tap('btnClosed');
  expect([held(game, Value.TubeA), held(game, Value.FireBindCoin), held(game, Value.FireCoin)]).toEqual([4, 0, 98]);
  expect([game.isVisible('材料充足'), redPointManager.FireworksMake]).toEqual([true, true]);

  game.server.change(() => {
    player.get(GDFireworksAct).skillfulPoint = 100;
  });
  await game.until(() => game.text('labChance') === '25.00%');
  game.server.random.script(0.24);
  const [firecrackers, fireworks] = game.rows('recipes');
  expect([firecrackers.text('labCounts'), fireworks.text('labCounts')]).toEqual(['8/2', '0/2']);
  const button = firecrackers.find('btnMake');
  await Promise.all([game.tap(button), game.tap(button).catch(() => {})]);
  await game.until(() => game.panels.at(-1) === 'UIFireworksMakeAward');
  expect([game.isVisible('大成功'), held(game, Value.Firecracker), held(game, Value.FireA)]).toEqual([true, 4, 6]);
});

test('what is made reaches the player who has left the workshop meanwhile; a refusal gives it back', async () => {
  const game = await celebrate({ items: { fireB: 9, tubeB: 9 } });
  await game.tap('焰火工坊');
  game.server.trouble('FireworksCompose', { refused: 'NOT_READY' });
  await game.rows('recipes')[1].tap('btnMake');
  await game.until(() => !game.isVisible('cover'));
  game.expectError('NOT_READY');
  game.server.trouble('FireworksCompose', { late: 900 });
  await game.rows('recipes')[1].tap('btnMake');
  game.app.guiManager.closePanels('UIActFireworksBloom');
  await game.until(() => game.panels.join() === 'UIMain,UIFireworksMakeAward');
});

test('he sets off ten and lacks some for the next; a show that he has seen enough of ends at once', async () => {
  const game = await celebrate({ items: { fireworks: 19, firecracker: 2 } });
  await game.tap('fireWorksType');
  expect([game.text('firecrackersType'), game.text('fireWorksType')]).toEqual(['x1', 'x10']);
  await game.tap('燃放', 1);
  expect([held(game, Value.Fireworks), game.isVisible('查看奖励')]).toEqual([9, true]);
  await game.tap('燃放', 1);
  expect(game.tips).toEqual(['烟花数量不足']);
  await game.tap('燃放', 0);
  await game.tap('查看奖励');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
  await game.tap('btnClosed');
  expect([game.isVisible('查看奖励'), game.server.players[0].get(GDFireworksAct).showPoint]).toEqual([false, 51]);
  // What he has won reaches him wherever he goes meanwhile.
  await game.tap('燃放', 0);
  await game.tap('btnClosed');
  await game.until(() => game.panels.join() === 'UIMain,UIShowGetItems');
  await game.tap('btnClosed');
  await game.tap('btnActivityFireworks');
  await game.until(() => game.text('fireWorksType') === 'x10');
});

test('who was in the game when the festival was announced can join in', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.hear('fireworks 10');
  game.server.trouble('FireworksInfo', { slow: 800 });
  await game.tap('btnActivityFireworks');
  await game.until(() => game.isOpen(UIActFireworksBloom));
  // Nor does he read that it is over while its times are on their way.
  await game.tap('焰火工坊').catch(() => {});
  await game.until(() => game.text('labTime') !== '' && game.panels.length === 2);
  expect(game.tips).toEqual([]);
  await game.tap('焰火工坊');
  expect(game.panels.at(-1)).toBe('UIActFireworksMake');
});

test('nor does he miss how long it runs when the answer gets lost', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.hear('fireworks 10');
  game.server.trouble('FireworksInfo', 'lost');
  await game.tap('btnActivityFireworks');
  await game.pass(12_000, 50);
  expect(game.text('labTime')).toContain('结束');
});

test('the festival is known soon after its times came too late', async () => {
  const game = await launch({ mainTasks: 99, fireworks: [DAY, DAY], items: { fireworks: 1 } });
  game.server.trouble('FireworksInfo', { late: 11_000 });
  await game.login();
  await game.pass(15_000, 100);
  expect(game.app.actFireworksManager.showRed()).toBe(true);
  game.takeComplaints();
});

test.each([
  ['新春求符', 'UIActFireworksTask'],
  ['btn_help', 'UIActFireworksHelp'],
])('of two pages that he asks for only the last one opens (%s)', async (button, page) => {
  const game = await celebrate();
  game.server.trouble('FireworksShopInfo', { slow: 800 });
  await game.tap('焰火工坊');
  await game.tap(button);
  await game.pass(1500);
  expect(game.panels).toEqual(['UIMain', 'UIActFireworksBloom', page]);
});

test('who comes back while the workshop is on its way finds it', async () => {
  const game = await celebrate();
  game.server.trouble('FireworksShopInfo', { late: 3000 });
  await game.tap('焰火工坊');
  await game.tap('btnClosed');
  await game.open(UIActFireworksBloom);
  await game.tap('焰火工坊');
  await game.pass(4000, 50);
  expect(game.panels.at(-1)).toBe('UIActFireworksMake');
});

test('nor does he miss the call of a friend', async () => {
  const game = await play({ mainTasks: 99 });
  const { id } = game.server.addPlayer();
  game.server.hear('fireworks 10');
  const shareTime = String(game.app.timerManager.timestamps.second / 1000);
  game.app.shareManager.setInvitedIdHot({ query: { shareType: 'fireworks', id, shareTime } });
  await game.until(() => game.isVisible('协助成功'));
});

test('a friend’s help makes great successes likelier, until the player leaves the workshop', async () => {
  const game = await celebrate();
  const [player] = game.server.players;
  const friend = game.server.addPlayer({ name: '阿铁' });
  game.server.change(() => {
    friend.get(GDFireworksAct).skillfulPoint = 100;
  });
  await game.tap('焰火工坊');
  expect(game.text('labChance')).toBe('0.00%');
  const help = () =>
    friend.request(friend.get(GDFireworksAct), 'FireworksAcceptComposeInvite', { inviteId: player.id });
  help();
  await game.until(() => game.text('labChance') === '15.00%');
  expect([game.text('labHelper'), game.text('labHelperSkill')]).toEqual(['阿铁', '100']);
  expect(help).toThrow('NOT_READY');
  await game.tap('btnClosed');
  await game.until(() => !player.get(GDFireworksHelper).playerId);
});

test('who opens a friend’s call after a while in another app helps him, though the line has broken meanwhile', async () => {
  const game = await play({ mainTasks: 99, fireworks: [DAY, DAY] });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  const { id } = game.server.addPlayer();
  const shareTime = String(game.app.timerManager.timestamps.second / 1000);
  game.server.disconnect();
  game.app.shareManager.setInvitedIdHot({ query: { shareType: 'fireworks', id, shareTime } });
  await game.until(() => game.isVisible('协助成功'));
});

test('a newcomer who began with a friend’s call doesn’t read of it when he unlocks the festival', async () => {
  const host = new FakeMiniGame(PlatformType.WECHAT);
  host.launch = { shareType: 'fireworks', id: 'p100001', uid: '100001', shareTime: String(nodeHost.now() / 1000) };
  const game = await launch({ mainTasks: 32, fireworks: [DAY, DAY], platform: host });
  game.server.addPlayer();
  await game.login();
  await game.pass(700_000, 1000);
  const { rootModel, staticConfig } = game.app;
  const player = game.server.players.find(({ id }) => id === rootModel.player!.id)!;
  game.server.change(() => {
    player.get(GDMainTaskInfo).completedMainTasks.set(staticConfig.SettingConfig.UnlockFireworks, true);
  });
  await game.pass(5000, 50);
  expect(game.panels).toEqual(['UIMain']);
});

test.each([
  ['his own', (game: Game) => game.app.rootModel.player!.id, 0, ''],
  ['one that is too old', () => 'p1', 601, '协助失败\n协助链接过期'],
  ['one that somebody has followed already', () => 'p1', 600, '协助失败\n已有其他玩家进行协助'],
  ['one that still holds', (game: Game) => game.server.players[1].id, 599, '协助成功'],
])('he follows a call for help: %s', async (_, friend, age, answer) => {
  const game = await play({ mainTasks: 99, fireworks: [DAY, DAY] });
  await game.until(() => game.app.actFireworksManager.activeIsOpen());
  game.server.addPlayer();
  const shareTime = String(game.app.timerManager.timestamps.second / 1000 - age);
  game.app.shareManager.setInvitedIdHot({ query: { shareType: 'fireworks', id: friend(game), shareTime } });
  await game.pass(300);
  if (answer.includes('其他')) game.expectError('UNKNOWN_ENTITY');
  expect(game.panels.at(-1) === 'UIConfirm' ? game.text('labBtnContent') : '').toBe(answer);
});

test('who starts the game from a call for help has helped as soon as he is in it', async () => {
  const host = new FakeMiniGame(PlatformType.WECHAT);
  const shareTime = String(nodeHost.now() / 1000);
  host.launch = { shareType: 'fireworks', id: 'p100001', uid: '100001', shareTime };
  const game = await launch({ mainTasks: 99, fireworks: [DAY, DAY], platform: host });
  const friend = game.server.addPlayer();
  await game.login();
  await game.until(() => game.isVisible('协助成功'));
  expect(friend.get(GDFireworksHelper).playerId).toBe(game.app.rootModel.player!.id);
  await game.tap('确定');

  // And calls for help himself.
  await game.tap('btnActivityFireworks');
  await game.tap('焰火工坊');
  await game.tap('邀请好友');
  expect(host.cards.at(-1)?.query).toMatch(/shareType=fireworks&shareTime=\d{10}$/);
});

test('yesterday’s place can be claimed after midnight, and the last one when the festival winds up during a day', async () => {
  const game = await play({ mainTasks: 99, fireworks: [DAY, DAY] });
  const { actFireworksManager: manager, redPointManager } = game.app;
  const [player] = game.server.players;
  const make = () =>
    game.server.change(() => {
      const act = player.get(GDFireworksAct);
      Object.assign(act, { fireB: 2, tubeB: 1 });
      player.request(act, 'FireworksCompose', { index: 102 });
    });
  const claim = () => {
    const { startTime: actStart } = manager.actTimeObj.value;
    return player.request(player.get(GDFireworksAct), 'FireworksSkillfulRankAward', {
      actStart,
      dayZero: manager.awardDay,
    });
  };
  await game.until(() => manager.activeIsOpen());
  make();
  expect(redPointManager.FireWorksMakeAward).toBe(false);
  // The client hears of the time with its next heartbeat, and asks some seconds after midnight.
  game.server.clock.advance(12.5 * 3600 * 1000);
  await game.pass(5000, 50);
  await game.until(() => redPointManager.FireWorksMakeAward);
  expect(claim().awards.size).toBe(3);
  expect(claim).toThrow('ALREADY_RECEIVED');
  await game.until(() => !redPointManager.FireWorksMakeAward);
  make();
  game.server.clock.advance(12 * 3600 * 1000);
  await game.pass(5000, 50);
  await game.until(() => manager.timeState === FireworksTimeState.dropEnd);
  await game.until(() => redPointManager.FireWorksMakeAward);
  claim();
  // He has set nothing off, so his shows have no place.
  expect([redPointManager.FireWorksWatchAward, player.get(GDPlayer).id]).toEqual([false, player.id]);
});

test('what belongs to the festival is shown apart from what else a battle brings', async () => {
  const game = await play({ mainTasks: 99 });
  const awards = [Value.Gold, Value.FireA, Value.Diamond, Value.FireBindCoin].map((templateId) => ({ templateId }));
  const { fireworksList, otherList } = game.app.actFireworksManager.splitFireworksGoods(
    new Map(awards.entries()) as never,
  );
  expect([[...fireworksList.keys()], [...otherList.keys()]]).toEqual([
    [1, 3],
    [0, 2],
  ]);
});
