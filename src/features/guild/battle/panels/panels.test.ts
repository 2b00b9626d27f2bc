import { expect, onTestFinished, test, vi } from 'vitest';
import { addressOf } from '../../../../../server';
import { broughtByLetter } from '../../../../../tests/letters';
import { type Game, play } from '../../../../../tests/play';
import {
  EMGuildBattleAlarmType as Alarm,
  EMGuildPost,
  GDGuildBattleMemberLog,
  GDGuildPlayer,
  GDUserInfo,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../../generated/records';
import { EMValueItemId } from '../../../../items/enums';
import { UIItemIconEx } from '../../../../items/icons/UIItemIconEx';
import { Guilds } from '../../Guilds';
import { UIGuildRaid } from '../../raids/UIGuildRaid';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { GuildBattles } from '../GuildBattles';
import { UIGuildBattleJoinCountDown } from '../map/UIGuildBattleJoinCountDown';
import { ArchitectureStata } from './ArchitectureStata';
import { GuildBattleArchitectureInfo } from './GuildBattleArchitectureInfo';
import { UIGuildBattleArchitectureUpgrade } from './UIGuildBattleArchitectureUpgrade';
import { UIGuildBattleAward } from './UIGuildBattleAward';
import { UIGuildBattleAwardPreview } from './UIGuildBattleAwardPreview';
import { UIGuildBattleEnterTips } from './UIGuildBattleEnterTips';
import { UIGuildBattleInfoMemberAddJournal } from './UIGuildBattleInfoMemberAddJournal';
import { UIGuildBattleMapFind } from './UIGuildBattleMapFind';
import { UIGuildBattleNews } from './UIGuildBattleNews';
import { UIGuildBattleResource } from './UIGuildBattleResource';
import { UIGuildBattleSeasonAwardEnd } from './UIGuildBattleSeasonAwardEnd';
import { UIGuildBattleTakePoint } from './UIGuildBattleTakePoint';

const held = (game: Game, item: EMValueItemId) => game.app.rootModel.getItemCount(item);

/** The player on the ground, where nobody else acts, and what the server has there. */
async function fight(start: PlayerStart = {}) {
  const game = await play({ guildBattle: 'battle', ...start });
  const { gbMapManager } = game.app;
  const [me] = game.server.players;
  // As if he had gone there before he logged in: his map stays closed.
  const { battleStartAt } = game.server.get(GuildBattles).activity;
  me.request(me.get(GDGuildPlayer), 'GuildBattleEnterGround', { battleStart: battleStartAt });
  await gbMapManager.reqGroundInfo();
  await gbMapManager.loadMapData();
  await game.pass(300);
  const field = [...game.server.get(GuildBattles).fields.values()].find(({ parties }) =>
    parties.some(({ players }) => players.has(me.id)),
  )!;
  const own = field.partyOf(me);
  const rival = field.parties.find((party) => party !== own)!;
  const [mate] = [...own.players.values()].filter((player) => player !== me);
  const [enemy] = rival.players.values();
  // Whoever is busy stops, and finds nothing more to do.
  game.server.change(() => {
    for (const party of field.parties) {
      for (const player of party.players.values()) if (player !== me) field.exit(player);
      party.explore.openSlots.clear();
    }
  });
  const open = (slotId: number) => {
    for (const { explore } of [own, rival]) explore.openSlots.set(slotId, true);
  };
  const find = (type: Type) =>
    [...field.slots.values()].find(
      (slot) => slot.slotType === type && (type === Type.Stronghold || slot.ownerGuildId === own.info.id),
    )!;
  return { game, field, me, mate, enemy, own, rival, open, find };
}

test('the leader signs up, and leads his guild into the battle', async () => {
  const game = await play({ guildBattle: 'signUp', mainTasks: 99 });
  await game.open(UIGuildRaid);
  await game.tap('峡谷征战');
  await game.pass(100); // it unfolds
  await game.tap('进入');
  await game.until(() => game.isOpen(UIGuildBattleEnterTips));
  await game.tap('报名');
  expect([game.tips, game.isVisible('btnSignUpSucc')]).toEqual([['报名成功'], true]);
  await game.pass(4 * 60_000 + 15_000, 1000);
  await game.tap('进入活动');
  await game.tap('btnSure');
  await game.until(() => game.panels.includes('UIGuildBattleMap'));
  expect(game.isOpen(UIGuildBattleEnterTips)).toBe(false);
});

test('a member learns that only the leader signs up, and looks at awards and ranks', async () => {
  const game = await play({ guildBattle: 'signUp', guild: { post: EMGuildPost.Member, members: 12, messages: 0 } });
  await game.open(UIGuildBattleEnterTips);
  await game.tap('报名');
  expect([game.tips, game.isVisible('none')]).toEqual([['只有团长可以报名'], true]);
  await game.tap('奖励预览');
  expect(game.rows('UIItemsEx').map((row) => row.text('labName'))).toContain('王者骑士团');
  await game.tap('btnClosed');
  await game.tap('赛季排行');
  await game.until(() => game.panels.at(-1) === 'UIGuildBattleSeasonRank');
  expect(game.text('labSeverName')).toContain('服');
});

test('a mount among the awards is drawn smaller', async () => {
  const game = await play({ guildBattle: 'signUp' });
  const [best] = game.app.staticConfig.GuildBattleRewardConfigList;
  const others = best.rankType.slice(1);
  vi.spyOn(best, 'rankType', 'get').mockReturnValue([21700071, ...others]);
  const { UIItemsEx } = await game.open(UIGuildBattleAwardPreview);
  const icons = UIItemsEx.node.getComponentsInChildren(UIItemIconEx).map(({ icon }) => icon.node.scaleX);
  expect(icons.filter((scale) => scale !== 1)).toEqual([0.85]);
});

test('without the race score nobody signs up: the leader reads it before, and is led to the race', async () => {
  const game = await play({ guildBattle: 'signUp' });
  const score = vi.spyOn(game.app.guildRaidManager, 'getGuildScore').mockReturnValue(99);
  await game.open(UIGuildBattleEnterTips);
  expect(game.text('labNeed')).toContain('99/100');
  await game.tap('报名');
  expect(game.text('labBtnContent')).toContain('99/100');
  await game.tap('btnConfirm');
  await game.tap('骑士团赛');
  await game.until(() => game.panels.at(-1) === 'UIGuildRace');
  score.mockReturnValue(100);
  await game.tap('btnClosed');
  await game.app.guiManager.closePanels('UIGuildBattleEnterTips');
  await game.open(UIGuildBattleEnterTips);
  expect(game.isVisible('needs')).toBe(false);
});

test('where there is no guild race, the canyon says so in place of leading there', async () => {
  const game = await play({ guildBattle: 'signUp' });
  const { guildRaidManager, rootModel } = game.app;
  const spies = [
    vi.spyOn(guildRaidManager, 'getGuildScore').mockReturnValue(99),
    vi.spyOn(rootModel, 'isZvoZero').mockReturnValue(false),
  ];
  onTestFinished(() => spies.forEach((spy) => void spy.mockRestore()));
  await game.open(UIGuildBattleEnterTips);
  await game.tap('骑士团赛');
  expect([game.panels.at(-1), game.tips]).toEqual(['UIGuildBattleEnterTips', ['骑士团赛系统维护中，暂不开放']]);
});

test("a veteran's guild may sign up at once", async () => {
  const game = await play({ isVeteran: true });
  await game.pass(1000);
  await game.open(UIGuildBattleEnterTips);
  await game.tap('报名');
  expect(game.tips).toEqual(['报名成功']);
});

test('after a battle the player gets its award and one for taking part, and sees how the guilds did', async () => {
  const game = await play({ guildBattle: 'ended' });
  await game.pass(1000);
  await game.open(UIGuildBattleEnterTips);
  await game.tap('领取奖励');
  await game.until(() => game.isOpen(UIGuildBattleAward) && game.rows('UIItemsEx').length > 0);
  const diamonds = held(game, EMValueItemId.Diamond);
  expect([diamonds > 0, game.isVisible('btnGetReward')]).toEqual([true, false]);
  await game.tap('确定');
  await game.tap('赛季奖励');
  await game.rows('steps')[0].tap('领取');
  await game.tap('btnClosed');
  expect([held(game, EMValueItemId.Diamond) - diamonds, game.app.redPointManager.GuildBattleSeasonAward]).toEqual([
    50,
    false,
  ]);
  await game.tap('btnClosed');
  await game.tap('查看详情');
  await game.until(() => game.panels.at(-1) === 'UIGuildBattleGroundRank');
  expect(game.rows('list').map((row) => row.text('labScore'))).toEqual(['+60', '+30', '+10', '-10']);
});

test('whose ground is decided before the awards open reads that his is on its way, as long as it can come', async () => {
  const { field, game } = await fight();
  game.server.change(() => field.finish());
  await game.open(UIGuildBattleAward);
  expect(game.text('none')).toBe('奖励正在结算，请稍候');
  const { activity } = game.server.get(GuildBattles);
  game.server.change(() => Object.assign(activity, { rewardEndAt: game.server.clock.now() }));
  await game.pass(100);
  expect(game.text('none')).toBe('本场战斗没有奖励');
});

test('a lost request leaves the award to be asked for again', async () => {
  const game = await play({ guildBattle: 'ended' });
  await game.pass(1000);
  game.server.trouble('GBSettlementRewards', { refused: 'GB_CLOSED' });
  await game.open(UIGuildBattleAward);
  game.expectError('GB_CLOSED');
  await game.tap('领取奖励');
  expect(game.rows('UIItemsEx')).toHaveLength(1);
});

test('the end of a season shows the new grade, and its award until it is taken', async () => {
  const game = await play({ guildBattle: 'seasonEnd' });
  for (let time = 0; time < 2; time++) {
    await game.open(UIGuildBattleEnterTips);
    await game.until(() => game.isOpen(UIGuildBattleSeasonAwardEnd));
    if (time === 0) {
      await game.tap('btnClosed');
      await game.tap('btnClosed');
    }
  }
  expect([game.text('lablv'), game.text('lablvEnd')]).toEqual(['白银骑士团', '青铜骑士团']);
  expect(game.app.redPointManager.GuildBattleSeasonAward).toBe(true);
  await game.tap('领取奖励');
  await game.tap('btnClosed');
  expect(game.isVisible('btn_getDone')).toBe(true);
  game.app.guiManager.closePanels('UIGuildBattleEnterTips');
  await game.open(UIGuildBattleEnterTips);
  await game.pass(3000);
  expect(game.isOpen(UIGuildBattleSeasonAwardEnd)).toBe(false);
});

test('who fights in a new season gets by letter what he hasn’t taken in the last one', async () => {
  const game = await play({ guildBattle: 'seasonEnd' });
  const { activity } = game.server.get(GuildBattles);
  const last = activity.seasonStartAt;
  await game.pass(4 * 60_000, 1000);
  expect([activity.seasonStartAt > last, game.app.gbManager.isCanGetSeasonReward()]).toEqual([true, true]);
  // For his first battle; that of the season waits until he fights again.
  const { Diamond, GuildRaceTicket } = EMValueItemId;
  expect(broughtByLetter(game, '峡谷赛季奖励')).toEqual([[[Diamond, 50]]]);
  await game.app.guildManager.getInfo()!.requestGuildBattleSignUp(activity.battleStartAt);
  await game.pass(activity.battleStartAt - game.server.clock.now() + 1000, 1000);
  await game.app.gbMapManager.reqEnterBattle();
  const [, season] = broughtByLetter(game, '峡谷赛季奖励');
  expect(season).toEqual([
    [Diamond, 500],
    [GuildRaceTicket, 300],
  ]);
});

test.each([false, true])('the award of a battle comes by letter unless he has taken it: %s', async (isTaken) => {
  const game = await play({ guildBattle: 'ended' });
  const { gbManager, rootModel } = game.app;
  const { groundId } = gbManager.getGuildBattleSelfData!;
  if (isTaken) await rootModel.player!.requestGBSettlementRewards(groundId);
  await game.pass(3 * 60_000, 1000);
  expect(broughtByLetter(game, '峡谷征战奖励').length).toBe(isTaken ? 0 : 1);
  await expect(rootModel.player!.requestGBSettlementRewards(groundId)).rejects.toThrow('ALREADY_RECEIVED');
});

test('after a season no battle is to come, and the grade beside the score is always that of the score', async () => {
  const game = await play({ guildBattle: 'seasonEnd' });
  const [me] = game.server.players;
  const guild = game.server.get(Guilds).all.find(({ members }) => members.has(me.id))!;
  const record = game.server.get(GuildBattles).recordOf(guild);
  const score = (gradeScore: number) => game.server.change(() => void Object.assign(record, { gradeScore }));
  score(1300);
  await game.pass(100);
  const { gblvIcon, labSurplus } = await game.open(UIGuildBattleEnterTips);
  await game.until(() => game.isOpen(UIGuildBattleSeasonAwardEnd));
  expect([gblvIcon.image, labSurplus.string]).toEqual(['gvg_grade4', '还有0个战斗日']);
  score(2000);
  await game.pass(100);
  expect(gblvIcon.image).toBe('gvg_grade5');
});

test('who has joined too few battles reads so once a season', async () => {
  const game = await play({ guildBattle: 'seasonEnd' });
  vi.spyOn(game.app.gbManager, 'getGuildBattleMemberGBJoinCount').mockReturnValue(1);
  await game.open(UIGuildBattleEnterTips);
  await game.until(() => game.panels.at(-1) === 'UIConfirmWithTitle');
  await game.tap('btnSure');
  await game.tap('btnClosed');
  await game.open(UIGuildBattleEnterTips);
  await game.pass(3000);
  expect(game.panels.at(-1)).toBe('UIGuildBattleEnterTips');
});

test('a rival wrecks a building: the news lead there, and the journal replays the fight for it', async () => {
  const { enemy, field, find, game, me, open } = await fight();
  const mill = find(Type.LumberMill);
  game.server.change(() => {
    open(mill.slotId);
    field.memberOf(enemy).status = 1;
    field.attackBuilding(enemy, mill.slotId);
  });
  await game.pass(100);
  const moved = vi.fn();
  game.app.gbMapManager.on('moveTo', moved, moved);
  await game.open(UIGuildBattleNews);
  expect([game.text('newName'), game.text('newDesc')]).toEqual(['伐木场', expect.stringContaining('正在被')]);
  await game.tap('前往');
  expect([moved.mock.calls, game.isOpen(UIGuildBattleNews)]).toEqual([[[mill.slotId]], false]);
  expect(game.app.redPointManager.GuildBattleAlarm).toBe(false);

  game.server.change(() => void field.rescue(me, mill.slotId));
  await game.pass(100);
  await game.open(UIGuildBattleInfoMemberAddJournal);
  expect(game.rows('members')[0].text('actCnt')).toBe('行动次数 0');
  await game.tap('日志');
  expect(game.text('journalDesc')).toContain('在伐木场驱赶敌人');
  await game.tap('查看');
  await game.until(() => game.panels.at(-1) === 'UIBattlePVPResult');
  await game.tap('btn_playback');
  await game.until(() => game.panels.at(-1) === 'UIBattleNewPanel');
});

test('each kind of alarm has its words in the news; the end of the battle leads nowhere', async () => {
  const { field, find, game, mate, own, rival } = await fight();
  const { name } = rival.info;
  // The other guild is named by its banner.
  const expected = [
    [Alarm.Lost, rival.info.id, '伐木场', '伐木场被夺走了'],
    [Alarm.Broken, rival.info.id, '伐木场', '伐木场正在被破坏'],
    [Alarm.Invalid, '', '伐木场', '伐木场被摧毁了'],
    [Alarm.OppBuild, rival.info.id, `发现${name}`, '发现了的建筑'],
    [Alarm.ActEnd, '', '战斗即将结束', '战斗将在1分钟后结束'],
    [Alarm.SlotMsg, mate.id, mate.get(GDUserInfo).name, '分享了位置：1级伐木场'],
  ] as const;
  await game.open(UIGuildBattleNews);
  for (const [type, about, title, text] of expected) {
    game.server.change(() => field.warn(own, type, find(Type.LumberMill).slotId, about));
    await game.pass(50);
    const [row] = game.rows('list');
    expect([row.text('newName'), row.text('newDesc'), row.isVisible('前往')]).toEqual([
      title,
      text,
      type !== Alarm.ActEnd,
    ]);
  }
});

test('the open journal goes on when the server drops the oldest fight for a new one', async () => {
  const { find, game, me, own } = await fight();
  const { memberLogRedPoint, memberLogs } = own.ground;
  const log = (type: Type) => {
    const { clock, world } = game.server;
    const logExt = `${own.info.id}_${me.id}`;
    const line = world.create(GDGuildBattleMemberLog, {
      createAt: clock.now(),
      slotId: find(type).slotId,
      logType: 7,
      logExt,
    });
    memberLogs.set(line.id, addressOf(line));
    memberLogRedPoint.set(me.id, true);
  };
  game.server.change(() => log(Type.LumberMill));
  await game.pass(100);
  await game.open(UIGuildBattleInfoMemberAddJournal, 1);
  expect(game.text('journalDesc')).toContain('伐木场');
  game.server.change(() => {
    memberLogs.clear();
    log(Type.Blacksmith);
  });
  await game.pass(200);
  expect([game.text('journalDesc'), game.app.redPointManager.GuildBattleJournal]).toEqual([
    expect.stringContaining('铁匠铺'),
    false,
  ]);
});

test('a mate asks for the stronghold of the player, and gets it as soon as he is free', async () => {
  const { field, find, game, mate, me, open } = await fight();
  const stronghold = find(Type.Stronghold);
  game.server.change(() => {
    open(stronghold.slotId);
    game.server.random.script(0, 0, 0);
    field.attackPoint(me, stronghold.slotId);
    field.memberOf(mate).status = 1;
    field.askForPoint(mate, stronghold.slotId);
  });
  await game.pass(100);
  await game.open(UIGuildBattleTakePoint);
  game.server.change(() => void Object.assign(field.memberOf(mate), { status: Status.Explore }));
  await game.tap('确定');
  game.expectError('GB_MATE_BUSY');
  expect(game.tips.at(-1)).toBe('对方现在无法接管据点');
  game.server.change(() => void Object.assign(field.memberOf(mate), { status: Status.Idle }));
  await game.tap('确定');
  await game.pass(100);
  expect([game.tips.at(-1), game.isOpen(UIGuildBattleTakePoint)]).toEqual(['已移交据点', false]);
  expect(field.workerAt(stronghold)).toBe(mate);
});

test('the list of who asks for the stronghold opens once, and a refusal keeps it', async () => {
  const { field, find, game, mate, me, open } = await fight();
  const stronghold = find(Type.Stronghold);
  const tree = [...field.slots.values()].find(({ slotId }) =>
    field.rowOf(slotId).masterSlot.includes(stronghold.slotId),
  )!;
  game.server.change(() => {
    for (const { slotId } of [stronghold, tree]) open(slotId);
    game.server.random.script(0, 0, 0);
    field.attackPoint(me, stronghold.slotId);
    stronghold.attackProtectEndAt = 0;
  });
  const { gbMapManager, guiManager } = game.app;
  gbMapManager.emit(GuildBattleMapEvent.enterBattle);
  await game.until(() => game.isOpen(UIGuildBattleJoinCountDown));
  guiManager.closePanels('UIGuildBattleJoinCountDown');
  gbMapManager.selectGroundId = stronghold.slotId;
  await game.pass(2000); // the curtain lifts
  await game.tap('btnApplyList');
  await game.until(() => game.isOpen(UIGuildBattleTakePoint));
  expect(game.isVisible('暂无申请')).toBe(true);
  game.server.change(() => {
    field.memberOf(mate).status = Status.Attack; // busy elsewhere
    field.askForPoint(mate, stronghold.slotId);
  });
  await game.pass(31_000, 500);
  game.server.change(() => field.askForPoint(mate, stronghold.slotId));
  await game.pass(500);
  expect(game.rows('list')).toHaveLength(1);
  expect([game.panels.slice(1), game.isVisible('暂无申请')]).toEqual([
    ['UIGuildBattleMap', 'UIGuildBattleTakePoint'],
    false,
  ]);
  await game.tap('拒绝');
  await game.pass(100);
  expect([game.tips, game.panels.at(-1)]).toEqual([['已拒绝申请'], 'UIGuildBattleMap']);
  expect(field.workerAt(stronghold)).toBe(me);

  // It waits until nothing lies over the map.
  await game.open(UIGuildBattleNews);
  await game.pass(31_000, 500);
  game.server.change(() => field.askForPoint(mate, stronghold.slotId));
  await game.pass(500);
  expect(game.panels.at(-1)).toBe('UIGuildBattleNews');
  await game.tap('btnClosed');
  await game.until(() => game.isOpen(UIGuildBattleTakePoint));

  // Nobody asks any more when he is back at the map.
  await game.tap('btnClosed');
  await game.open(UIGuildBattleNews);
  await game.pass(31_000, 500);
  game.server.change(() => field.askForPoint(mate, stronghold.slotId));
  await game.pass(500);
  game.server.change(() => field.memberOf(me).taskApplyList.clear());
  await game.tap('btnClosed');
  await game.pass(1000);
  expect(game.panels.at(-1)).toBe('UIGuildBattleMap');

  // What lies around it is the guild's now, and has its colours.
  expect(gbMapManager.getGroundOwnCamp(tree.slotId)).toBe(gbMapManager.getGuildCamp(gbMapManager.selfGuildId));
  await game.open(UIGuildBattleResource, tree.slotId);
  expect(game.rows('lines').map((row) => row.text('desc'))).toEqual(expect.arrayContaining(['空闲', '1']));
});

test('the leader raises a building once for two quick taps, and reads what is missing for the next level', async () => {
  const items = { gbWood: 30, gbStone: 30, gbIron: 30, gbWheat: 30 };
  const { find, game, open } = await fight({ items });
  const smithy = find(Type.Blacksmith);
  game.server.change(() => open(smithy.slotId));
  await game.open(UIGuildBattleArchitectureUpgrade, smithy.slotId);
  expect([game.text('effectBefore'), game.text('effectAfter')]).toEqual(['+5', '+10']);
  game.tap('升级');
  await game.tap('升级').catch(() => {});
  await game.pass(2000);
  expect([game.text('lv'), held(game, EMValueItemId.GbWood)]).toEqual(['Lv.2', 10]);
  await game.tap('升级');
  expect(game.tips).toEqual(['材料不足，无法升级']);
  game.server.change(() => {
    smithy.isBroken = true;
  });
  await game.pass(100);
  expect(game.text('destoryLab')).toBe('建筑已被摧毁，修好后才能升级 (行动力消耗 1)');
});

test('what can be done with a building, and what it costs', async () => {
  const { find, game, open, rival } = await fight();
  const mill = find(Type.LumberMill);
  const info = new GuildBattleArchitectureInfo(game.app, mill.slotId);
  const { guildBattleTime } = game.app.staticConfig.GuildBattleBaseConfig;
  const protectedFor = (seconds: number) => game.server.clock.now() + (guildBattleTime + seconds) * 1000;
  const seen = [];
  for (const change of [
    () => {}, // in the fog
    () => open(mill.slotId),
    () => Object.assign(mill, { isBroken: true }),
    () => Object.assign(mill, { ownerGuildId: rival.info.id }),
    () => Object.assign(mill, { isBroken: false }),
    () => Object.assign(mill, { attackProtectEndAt: protectedFor(-5) }),
    () => Object.assign(mill, { attackProtectEndAt: protectedFor(5) }),
  ]) {
    game.server.change(() => void change());
    await game.pass(50);
    seen.push([ArchitectureStata[info.stata], info.viewConsum, info.consumPhysical]);
  }
  expect(seen).toEqual([
    ['denseFog', false, 1],
    ['nomal', false, 2],
    ['repair', true, 1],
    ['invalid', false, 1],
    ['attacked', true, 2],
    ['attacked', true, 2],
    ['protectoring', false, 0],
  ]);
});

test('the places to look up: what lies in the fog can not be chosen', async () => {
  const { game } = await fight();
  const moved = vi.fn();
  game.app.gbMapManager.on('moveTo', moved, moved);
  await game.open(UIGuildBattleMapFind);
  const names = game.rows('list').map((row) => row.text('labName'));
  expect(names.slice(0, 2)).toEqual(['骑士团大厅', '尚未探索']);
  await game.rows('list')[1].tap();
  await game.tap('前往查看');
  expect(moved.mock.calls).toEqual([
    [game.app.gbMapManager.getGuildBase(game.app.gbMapManager.selfGuildId)!.hallSlotId],
  ]);
});
