import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import {
  GDCrossBattleActivity,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerCrossBattle,
  GDShopData,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UIBattleNewPanel } from '../battles/UIBattleNewPanel';
import { UILogin } from '../login/UILogin';
import { EMShopType } from '../shops/EMShopType';
import { robberyArena } from './arena.server';
import { peakArena } from './peak/peakArena.server';
import type { UIPvpRankItem } from './ranking/UIPvpRankItem';
import { UIRank } from './ranking/UIRank';
import { UIEnemy } from './UIEnemy';
import { UIEnemyItem } from './UIEnemyItem';
import { UIFightList } from './UIFightList';
import { UIFightTargetItem } from './UIFightTargetItem';

/** The server's luck in a fight. */
const WIN = 0;
const LOSS = 0.99;
const MINUTE = 60_000;
const DAY = 86_400_000;

const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);
const top = (game: Game) => game.panels.at(-1);
const ownRow = (game: Game) => game.panel(UIRank).MyItem as UIPvpRankItem;
const me = (game: Game) => game.server.players[0];

async function enter(type: EMFunctionType, start: PlayerStart = {}) {
  const game = await play({ isVeteran: true, ...start });
  await game.app.functionManager.enter(type);
  await game.pass(0);
  return game;
}

async function openFights(start: PlayerStart = {}, type = EMFunctionType.pvp) {
  const game = await enter(type, start);
  await game.tap('btnFight');
  await game.until(() => game.rows('UIItemsEx').length > 0);
  return game;
}

/** Skips a fight that has begun, and closes its result. */
async function endFight(game: Game) {
  await game.until(() => top(game) === 'UIBattleNewPanel');
  game.panel(UIBattleNewPanel).onBtnJumpClick();
  await game.until(() => top(game) === 'UIBattlePVPResult');
  await game.pass(1000);
  await game.tap('点击任意位置关闭');
}

test('the ranking shows the first places, then all; an award is claimed, and the own places are marked', async () => {
  const game = await enter(EMFunctionType.pvp, {
    counters: { pendingDailyBattleRankAward: true },
    items: { diamond: 0 },
  });
  const { UIListView } = game.panel(UIRank);
  expect([UIListView.totalCount, ownRow(game).data!.rankIndex]).toEqual([21, 34]);
  UIListView.scrollView.scrollToBottom();
  await game.tap('点击查看更多排名');
  expect(UIListView.totalCount).toBe(41);

  await game.tap('btnGetReward');
  expect(top(game)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  expect([held(game, EMValueItemId.Diamond), game.isVisible('btnGetReward')]).toEqual([50, false]);

  await game.tap('btnRankRewardPrew');
  const own = game.rows('UIItemsEx').filter((row) => row.isVisible('objMeRank'));
  expect(own.map((row) => row.text('labRank'))).toEqual(['31-100']);
});

test.each([
  ['loses his place before he claims the award', 1000, 50],
  ['has never had a place', 0, 30],
])('who %s gets what the arena has shown him', async (_, battleScore, diamonds) => {
  const game = await enter(EMFunctionType.pvp, { counters: { battleScore }, items: { diamond: 0 } });
  expect(game.panel(UIRank).UIRankRewardDay.UIItemsEx.items).toHaveLength(3);
  expect(game.isVisible(`x${diamonds}`)).toBe(true);
  game.server.clock.advance(10 * MINUTE);
  await game.pass(21_000, 500);
  game.server.change(() => {
    me(game).get(GDPlayerBaseInfo).battleScore = 0;
  });
  await game.tap('btnGetReward');
  expect(held(game, EMValueItemId.Diamond)).toBe(diamonds);
});

test('who leaves the game while the ranking is on its way reads nothing of it before the login', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.trouble('GetRank', { late: 1000 });
  game.app.functionManager.enter(EMFunctionType.pvp);
  await game.pass(100);
  await game.app.rootModel.backToLogin();
  await game.pass(2000);
  expect([game.panels, game.tips]).toEqual([['UILogin'], []]);
});

test('who comes back to the arena while its ranking is on its way gets in', async () => {
  const game = await enter(EMFunctionType.pvp);
  game.server.trouble('GetRank', { slow: 3000 });
  game.panel(UIRank).updateRank();
  await game.tap('btnClosed');
  game.app.functionManager.enter(EMFunctionType.pvp);
  await game.until(() => game.isOpen(UIRank) || game.tips.length > 0);
  expect(game.tips).toEqual([]);
});

test('a victory brings gold and score, takes the beaten off the list, and changes the ranking', async () => {
  // A victory is enough to pass the next one.
  const game = await openFights({ counters: { battleScore: 1016 } });
  const gold = held(game, EMValueItemId.Gold);
  const tickets = held(game, EMValueItemId.Ticket);
  const [first, second] = game.rows('UIItemsEx');
  const worth = Number(game.text('labGold').replace('每胜 ', ''));
  const next = second.text('labPlayerName');
  game.server.random.script(WIN);
  // However many he challenges before the answer is there, he fights one.
  game.server.trouble('AttackPlayer', { late: 200 });
  await first.tap('btnFight');
  await expect(second.tap('btnFight')).rejects.toThrow();
  await endFight(game);
  expect([held(game, EMValueItemId.Gold) - gold, tickets - held(game, EMValueItemId.Ticket)]).toEqual([worth, 1]);
  const { items: left } = game.panel(UIFightList).UIItemsEx;
  expect([left.length, game.rows('UIItemsEx')[0].text('labPlayerName')]).toEqual([6, next]);

  // The ranking is asked anew; meanwhile he wants to see more of it.
  game.server.trouble('GetRank', { late: 500 });
  await game.tap('btnClosed');
  const { UIListView } = game.panel(UIRank);
  UIListView.scrollView.scrollToBottom();
  await game.tap('点击查看更多排名');
  await game.until(() => UIListView.totalCount === 41);
  expect(ownRow(game).labScore.string).toBe(String(game.app.playerManager.battleScore));
  expect(ownRow(game).data!.rankIndex).toBeLessThan(33);
});

test('new opponents cost gold and a pause; the next ones come by themselves when none is left', async () => {
  const game = await openFights({ items: { gold: 1500 } });
  await game.tap('btnUpdate');
  expect([held(game, EMValueItemId.Gold), game.isVisible('btnUpdate')]).toEqual([500, false]);
  await game.pass(32_000, 500);
  await game.tap('btnUpdate');
  expect([game.tips, held(game, EMValueItemId.Gold)]).toEqual([['金币不足'], 500]);
  game.server.change(() => me(game).get(GDPlayer).battleTargets.clear());
  await game.until(() => game.panel(UIFightList).UIItemsEx.items.length === 7);
  expect(held(game, EMValueItemId.Gold)).toBe(500);
});

test('the first list is asked for once, though its panel is closed and opened again before it comes', async () => {
  const game = await enter(EMFunctionType.pvp);
  const sent = vi.spyOn(game.app.tesselManager.transport!, 'request');
  game.server.trouble('RefreshPvpTargets', { late: 5000 });
  await game.tap('btnFight');
  await game.tap('btnUpdate');
  await game.tap('btnClosed');
  await game.tap('btnFight');
  expect(sent.mock.calls.filter(([route]) => route.endsWith('RefreshPvpTargets'))).toHaveLength(1);
});

test('a robbery lights the dot; revenge costs the own protection and marks the attack', async () => {
  const game = await openFights();
  expect(game.isVisible('red_btnlog')).toBe(false);
  game.server.change(() => robberyArena.raid(me(game), true));
  await game.until(() => game.isVisible('red_btnlog'));
  await game.tap('btnLog');
  const [attack] = game.rows('UIListView');
  await game.until(() => attack.text('labPlayerLevel') !== '');
  expect([game.app.pvpManager.robbedLogRedPoint, attack.isVisible('objFail')]).toEqual([false, true]);

  vi.spyOn(game.app.guiManager, 'pushPanel').mockResolvedValueOnce(null); // the question can't be loaded
  await attack.tap('btnFuChou');
  await attack.tap('btnFuChou');
  await game.tap('btnClosed');
  expect([game.panels.at(-1), held(game, EMValueItemId.Ticket)]).toEqual(['UIEnemy', 100]);
  await attack.tap('btnFuChou');
  game.server.random.script(LOSS);
  await game.tap('btnConfrim');
  await endFight(game);
  expect([attack.isVisible('btnFuChou'), attack.isVisible('已复仇')]).toEqual([false, true]);
  expect(game.app.playerManager.protectEndAt).toBe(0);
});

test('a known attack that arrives when the log is open already is listed, and is no news', async () => {
  const game = await openFights();
  const { pvpManager, rootModel, tesselManager } = game.app;
  game.server.change(() => robberyArena.raid(me(game), true));
  await game.until(() => game.isVisible('red_btnlog'));
  await game.tap('btnLog');
  await game.tap('btnClosed');
  const [address] = rootModel.player!.robbedLog.values();
  const attack = tesselManager.getEntity(address)!;
  tesselManager.entities.delete(address);
  await game.tap('btnLog');
  expect(game.isVisible('还没有人挑战过你')).toBe(false);
  tesselManager.entities.set(address, attack);
  await game.pass(100);
  expect([game.rows('UIListView').length, pvpManager.robbedLogRedPoint]).toEqual([1, false]);
});

test('whose mark of what he has seen is damaged gets a new one from the log', async () => {
  const game = await openFights();
  const { pvpManager } = game.app;
  pvpManager.seenAttackAt.value = 'damaged';
  game.server.change(() => robberyArena.raid(me(game), true));
  await game.tap('btnLog');
  expect(pvpManager.seenAttackAt.value).toBe(String(pvpManager.lastPvpCreatedAt));
});

test('a row of the log that has come to another attack ignores the late answer about the first one', async () => {
  const game = await openFights();
  game.server.change(() => {
    for (let count = 0; count < 2; count++) {
      robberyArena.raid(me(game), true);
      robberyArena.protect(me(game), 0);
    }
  });
  await game.until(() => game.app.rootModel.player!.robbedLog.size === 2);
  game.server.trouble('GetPlayerDetails', { late: 500 });
  await game.open(UIEnemy);
  const { UIListView } = game.panel(UIEnemy);
  const [first, second] = UIListView.itemDataList as UIEnemyItem['data'][];
  UIListView.updataData([second, first]);
  await game.pass(2000);
  const shown = UIListView.items.map((row) => row.getComponent(UIEnemyItem)!.gdBattleTarget!.userInfo);
  expect(shown).toEqual([second.target.userInfo, first.target.userInfo]);
});

test('somebody was faster: the fight is refused, and a shield shows until when', async () => {
  const game = await openFights();
  const [first] = game.rows('UIItemsEx');
  const { id } = game.panel(UIFightList).UIItemsEx.items[0].getComponent(UIFightTargetItem)!.data.target;
  const target = game.server.playerOf(id)!;
  // His client hasn't heard of it yet.
  robberyArena.protect(target, game.server.clock.now() + MINUTE);
  await first.tap('btnFight');
  game.expectError('PLAYER_PROTECTED');
  expect([game.tips, first.isVisible('btnFight'), first.text('labDunCd')]).toEqual([
    ['对方正在保护中'],
    false,
    '01:00',
  ]);
  expect(held(game, EMValueItemId.Ticket)).toBe(100);

  const tell = vi.spyOn(game.app.showItemTipsManager, 'showItemTips2');
  const row = game.panel(UIFightList).UIItemsEx.items[0].getComponent(UIFightTargetItem)!;
  row.updateItem(game.app, row.data);
  await game.pass(100);
  await first.tap('objDunCd');
  expect(tell.mock.calls.map(([name]) => name)).toEqual(['保护中']);
});

test('without tickets he reads so, and finds more in the shop', async () => {
  const game = await openFights({ items: { ticket: 0 } });
  await game.rows('UIItemsEx')[0].tap('btnFight');
  expect([game.tips, top(game)]).toEqual([['挑战券不足，无法挑战'], 'UIFightList']);
  await game.tap('btnAddTicket');
  expect(top(game)).toBe('UIShop');
});

test('a round ends over an open list: nobody fights while it is settled, and then an award waits', async () => {
  const game = await openFights();
  game.server.clock.advance(10 * MINUTE);
  await game.until(() => game.app.rootModel.isCanPvp());
  await game.rows('UIItemsEx')[0].tap('btnFight');
  expect([game.tips.at(-1), held(game, EMValueItemId.Ticket)]).toEqual(['结算中', 100]);
  await game.tap('btnClosed');
  await game.pass(21_000, 500);
  expect([game.app.rootModel.isCanPvp(), game.isVisible('btnGetReward')]).toEqual([false, true]);
});

test('the peak arena: a fight, a revenge, another ticket, and who is stronger', async () => {
  const game = await openFights({ items: { crossBattleTicket: 2, diamond: 500 } }, EMFunctionType.PeakArenaBtn);
  const { peakArenaManager } = game.app;
  expect(game.rows('UIItemsEx').some((row) => row.text('labServerName') === '1服')).toBe(false);
  game.server.random.script(WIN);
  await game.rows('UIItemsEx')[0].tap('btnFight');
  await endFight(game);
  await game.tap('btnClosed');
  expect([peakArenaManager.battleScore > 1000, peakArenaManager.getBattleTicketCount()]).toEqual([true, 1]);

  game.server.change(() => peakArena.raid(me(game), true));
  await game.until(() => game.isVisible('red_btnlog'));
  await game.tap('btnLog');
  const [attack] = game.rows('UIListView');
  await game.until(() => attack.text('labPlayerLevel') !== '');
  await attack.tap('btnHead');
  await game.tap('btnOtherProsDuiBi');
  expect(game.rows('UIListView')[0].text('labMine')).not.toBe('');
  await game.tap('btnClosed');
  await game.tap('btnClosed');

  game.server.random.script(WIN);
  await attack.tap('btnFuChou');
  await endFight(game);
  expect(attack.isVisible('已复仇')).toBe(true);
  await game.tap('btnAddTicket');
  game.server.change(() => {
    const { goods } = me(game).get(GDShopData).shops.get(EMShopType.PeakArenaShop)!;
    for (const { price } of goods.values()) price.set(EMValueItemId.Diamond, 60);
  });
  await game.until(() => game.text('cost') === '60');
  await game.tap('btnBuy');
  expect([peakArenaManager.getBattleTicketCount(), held(game, EMValueItemId.Diamond)]).toEqual([1, 500 + 5 + 5 - 60]);
});

test('who gets no opponents in the peak arena reads why', async () => {
  const game = await enter(EMFunctionType.PeakArenaBtn);
  game.server.trouble('RefreshTargets', { refused: 'SERVER_ERROR' });
  await game.tap('btnFight');
  game.expectError('SERVER_ERROR');
  expect(game.tips).toEqual(['服务器开小差了，请稍后再试']);
});

test('a round of the peak arena ends over its opponents: they close, and then an award is claimed', async () => {
  const game = await openFights({}, EMFunctionType.PeakArenaBtn);
  game.server.clock.advance(10 * MINUTE);
  await game.until(() => top(game) === 'UIPeakArenaJieSuanIng');
  expect(game.panels).toEqual(['UIMain', 'UIPeakArena', 'UIPeakArenaJieSuanIng']);
  await game.pass(22_000, 500);
  expect(top(game)).toBe('UIPeakArena');
  await game.tap('btnDayReward');
  expect(top(game)).toBe('UIShowGetItems');
});

test.each([
  ['before', ['UIMain'], '巅峰竞技场暂未开启'],
  ['over', ['UIMain', 'UIPeakArena'], '本赛季已结束'],
] as const)('%s its season the peak arena has no fights', async (season, panels, tip) => {
  const game = await enter(EMFunctionType.PeakArenaBtn, { peakArena: season });
  if (season === 'over') await game.tap('btnFight');
  expect([game.panels, game.tips]).toEqual([panels, [tip]]);
});

test('seasons of the peak arena follow each other; between them nothing is settled', async () => {
  const game = await play({ isVeteran: true });
  const { peakArenaManager: arena } = game.app;
  // Until the client has asked what time it is.
  const wait = async (ms: number) => {
    game.server.clock.advance(ms);
    await game.pass(11_000, 500);
    return [arena.getActivity()!.roundId, arena.activeIsOpen(), arena.showDayRewardRed()];
  };
  expect(await wait(5 * DAY)).toEqual([1, false, true]);
  game.server.change(() => {
    me(game).get(GDPlayerCrossBattle).hasDailyAward = false;
  });
  expect(await wait(60 * MINUTE)).toEqual([1, false, false]);
  expect(await wait(DAY)).toEqual([2, true, true]);
});

test.each([
  ['begins tomorrow', { startAt: DAY, endAt: 8 * DAY }, ['第1赛季', '距赛季开启：1天0小时0分0秒']],
  ['isn’t known', null, ['休赛期', '新赛季即将开启']],
])('the peak arena is open, and its season %s', async (_, season, texts) => {
  const game = await play({ isVeteran: true });
  game.server.change(() => {
    const now = game.server.clock.now();
    const info = me(game).get(GDPlayerCrossBattle);
    info.startAt = now - DAY;
    if (!season) info.activity = '';
    else
      Object.assign(me(game).get(GDCrossBattleActivity), { startAt: now + season.startAt, endAt: now + season.endAt });
  });
  await game.pass(100);
  await game.app.functionManager.enter(EMFunctionType.PeakArenaBtn);
  await game.pass(0);
  expect([game.text('labSeason'), game.text('labSeasonEnd')]).toEqual(texts);
});

test('an attacker whose profile comes later than his attack can be looked at then', async () => {
  const game = await openFights();
  const log = () => game.server.world.at([...me(game).get(GDPlayer).robbedLog.values()][0])!;
  let profile = '';
  game.server.change(() => {
    robberyArena.raid(me(game), true);
    profile = log().userInfo;
    log().userInfo = '';
  });
  await game.until(() => game.isVisible('red_btnlog'));
  await game.tap('btnLog');
  const [attack] = game.rows('UIListView');
  expect(attack.text('labPlayerLevel')).toBe('');
  game.server.change(() => {
    log().userInfo = profile;
  });
  await game.until(() => attack.text('labPlayerLevel') !== '');
});

test('what a player has seen of the peak arena’s log is known when he comes back', async () => {
  const game = await enter(EMFunctionType.PeakArenaBtn);
  const { peakArenaManager, rootModel } = game.app;
  game.server.change(() => peakArena.raid(me(game), true));
  await game.until(() => peakArenaManager.showLogRed());
  await game.tap('btnLog');
  await game.pass(100);
  await rootModel.backToLogin();
  await game.until(() => game.isOpen(UILogin));
  await game.login();
  await game.pass(100);
  expect([peakArenaManager.getInfo()!.robbedLog.size, peakArenaManager.showLogRed()]).toEqual([1, false]);
});

test('a newcomer reads that the server has no peak arena, not which tasks are left', async () => {
  const game = await play();
  game.server.change(() => {
    me(game).get(GDPlayer).crossBattle = '';
  });
  await game.pass(100);
  await game.app.functionManager.enter(EMFunctionType.PeakArenaBtn);
  await game.pass(100);
  expect(game.tips).toEqual(['系统维护中，敬请期待']);
});

test('a day away costs few points', async () => {
  const game = await openFights({ counters: { battleScore: 1000 } });
  vi.spyOn(me(game), 'isOnline', 'get').mockReturnValue(false);
  game.server.clock.advance(DAY);
  expect(me(game).get(GDPlayerBaseInfo).battleScore).toBeGreaterThan(850);
});
