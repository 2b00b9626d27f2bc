import { expect, test } from 'vitest';
import { play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { GDPlayer, GDPlayerAide } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { others } from '../../net/player.server';
import { FakeMiniGame } from '../../platform/fakes';
import { PlatformType } from '../../platform/IPlatform';
import { EMAideSkillId as Skill } from './EMAideSkillId';
import { EMHelperStateType as State } from './helperStates';
import { accountOf } from './workers';

/** The main task that opens the helpers, and those before it. */
const mainTasks = 99;
const MINUTE = 60_000;
// Posts
const MOUNTS = 3;
const FISHING = 4;

async function enter(start: PlayerStart = {}) {
  const game = await play({ mainTasks, helpers: {}, ...start });
  await game.app.functionManager.enter(EMFunctionType.Helper);
  await game.pass(500);
  return game;
}

test('the first helpers stand in the yard; who comes or goes takes his place at once', async () => {
  const friends = Array.from({ length: 7 }, (_, index) => ({ level: 10 - index }));
  const game = await enter({ helpers: { friends } });
  const names = () => game.texts('lab_helperlevel');
  expect(game.text('lab_helperNum')).toBe('助手：9/20');
  // Two whom nobody plays, then the strongest friends. The yard has eight places.
  expect(names()).toEqual(['1', '1', '10', '9', '8', '7', '6', '5']);

  const [, , strongest] = game.app.helperManager.getHelperAllList();
  await game.app.helperManager.getInfo()!.requestFire(strongest.id);
  await game.pass(100);
  expect(names()).toEqual(['1', '1', '9', '8', '7', '6', '5', '4']);
  // The third place shows another one now, also close up.
  await game.tap('btn_clickPlayer', 2);
  expect(game.panels.at(-1)).toBe('UIHelperItemSecound');
  expect(game.text('lab_helperlevel')).toBe('9');
});

test('a helper takes a post, works there at once, and can be called back after a while', async () => {
  const game = await enter({ helpers: { areas: { 1: 100 } } });
  expect(game.isVisible('btn_deployRed')).toBe(true);
  await game.tap('btn_deploy');
  await game.tap('obj_lock');
  expect(game.tips.at(-1)).toBe('完全调查蘑菇林地后解锁');
  await game.tap('obj_add');
  await game.tap('btn_comfrin');
  await game.tap('确认');
  await game.pass(300);
  expect(game.tips.at(-1)).toBe('部署成功');
  expect(game.text('lab')).toBe('【耐心】钓鱼体力上限增加20');
  expect([game.text('lab_playername'), game.text('lab_helperlevel')]).toEqual(['阿福', 'Lv.1']);

  await game.tap('obj_haveItem');
  await game.tap('撤回');
  expect(game.tips.at(-1)).toBe('部署时间未到，无法撤回');
  game.server.clock.advance(30 * MINUTE);
  await game.pass(31_000, 500);
  await game.tap('撤回');
  await game.pass(300);
  expect(game.tips.at(-1)).toBe('撤回成功');
  expect(game.isVisible('lab_playername')).toBe(false);
});

test('the posts call the player only for somebody who is of use there', async () => {
  // One knows about treasure alone, and its post is closed; another knows only what somebody does already.
  const friends = [{ skills: [Skill.skill_605] }, { skills: [Skill.AddMountLiangCaoXiaoLv] }];
  const game = await play({ mainTasks, helpers: { friends, areas: { 1: 100, 4: 100 } } });
  const { helperManager } = game.app;
  const send = (skill: Skill, post: number) => {
    const helper = helperManager.getHelperAllList().find((one) => one.skill.has(skill))!;
    return helperManager.getInfo()!.requestDeployUp(helper.id, post, 0);
  };
  await send(Skill.AddFishEnergyMaximum, FISHING);
  expect(helperManager.showDeployRed()).toBe(true);
  await send(Skill.AddMountLiangCaoXiaoLv, MOUNTS);
  expect([helperManager.getFreeHelpers().length, helperManager.showDeployRed()]).toEqual([2, false]);
});

test('what helpers add at their posts the server gives, too, and only as long as they are there', async () => {
  const friends = [{ skills: [Skill.AddMountGrid] }, { skills: [Skill.AddFishOrderAward] }];
  const game = await play({
    mainTasks,
    helpers: { friends, areas: { 1: 100 } },
    mounts: { owned: [[21_700_071, 1]] },
    fishing: { orders: [1] },
  });
  const { helperManager, mountManager, rootModel, staticConfig, tesselManager } = game.app;
  const aide = helperManager.getInfo()!;
  const whoCan = (wanted: Skill) => helperManager.getHelperAllList().find(({ skill }) => skill.has(wanted))!;
  const [patient, rider, fisher] = [Skill.AddFishEnergyMaximum, Skill.AddMountGrid, Skill.AddFishOrderAward].map(
    whoCan,
  );
  const fish = tesselManager.getEntity(rootModel.player!.fishBase)!;
  const explore = () => mountManager.mountsInfo!.requestUpdateExploreMounts(5, mountManager.GetGridData(0)!.id);

  // A skill works at its own post alone.
  await aide.requestDeployUp(rider.id, FISHING, 0);
  await expect(explore()).rejects.toThrow('NOT_UNLOCKED');
  game.server.clock.advance(30 * MINUTE);
  await aide.requestDeployDown(rider.id, FISHING, 0);
  await aide.requestDeployUp(rider.id, MOUNTS, 0);
  await explore();
  expect(mountManager.getMountExploreGridCountList()).toContain(5);

  await aide.requestDeployUp(patient.id, FISHING, 0);
  game.server.clock.advance(24 * 60 * MINUTE);
  await fish.requestFishSysRefresh();
  expect(fish.fishEnergy).toBe(staticConfig.SettingConfig.FishEnergyMax + 20);

  // Another one takes his place.
  await aide.requestDeployUp(fisher.id, FISHING, 0);
  expect(helperManager.getStateByAccountId(patient.id)).toBe(State.Unkonw);
  const order = game.server.world.at(rootModel.player!.fishOrders.get(1))!;
  game.server.change(() => {
    order.curCount = order.needCount;
  });
  const { awards } = await fish.requestFishOrderGetAward(1);
  const { awardCount } = staticConfig.getFishOrderTaskConfigById(order.taskId)!;
  expect([...awards.values()].map(({ count }) => count)).toEqual(awardCount.map((count) => Math.floor(1.2 * count)));

  // The rider resigns.
  const friend = game.server.playerOf(rider.id)!;
  friend.request(friend.get(GDPlayerAide), 'Fire', { workerId: friend.id });
  await game.pass(100);
  expect(mountManager.getExploringMountByIndex(5)).toBeNull();
});

test.each([
  ['ExploreBegin', ['btn_investigate', 'objExplore', 'face', 'btn_paiqian', 'btn_go'], 'UIInvestigateIng'],
  ['AuctionBuy', ['btn_trade', 'btn', 'btn_buy'], 'UIHelperTrade'],
])('the player goes on when the answer to %s is lost', async (name, taps, panel) => {
  const game = await enter({ items: { aideCoin: 2000 } });
  game.server.random.script(0.9, 0.9);
  game.server.trouble(name, 'lost');
  for (const target of taps) await game.tap(target);
  await game.pass(8000);
  game.expectError('NETWORK_ERROR');
  expect(game.panels.at(-1)).toBe(panel);
});

/** A player on a host with cards, and a friend of his. */
async function meet() {
  const host = new FakeMiniGame(PlatformType.WECHAT);
  const game = await play({ mainTasks, helpers: {}, platform: host });
  const { server } = game;
  const [player] = server.players;
  const [friend] = others(player, 1);
  server.change(() => {
    player.get(GDPlayer).authed = true;
  });
  await game.pass(100);
  const open = async (shareType: string, query: Record<string, string> = {}) => {
    host.bringToFront({ uid: String(friend.uid), id: friend.id, shareType, ...query });
    await game.pass(500);
  };
  return { game, friend, open, player };
}

test('the first to open the card of a keepsake has it, and reads what the server has given him', async () => {
  const { game, friend, open } = await meet();
  const aide = friend.get(GDPlayerAide);
  aide.aideCoin = 50;
  const { giftId: gitId } = friend.request(aide, 'SendGift', { itemId: Value.AideCoin, itemNum: 20 });
  const before = game.app.rootModel.getItemCount(Value.AideCoin);
  const card = { gitId, itemId: String(Value.Diamond), itemCount: '9999', sendPlayerName: 'nobody' };
  await open('helperZengSongXinWu', card);
  expect(game.text('labBtnContent')).toMatch(/^收到 20 信物\n由 .+ 赠送$/);
  expect(game.app.rootModel.getItemCount(Value.AideCoin)).toBe(before + 20);
  await game.tap('确认');

  await open('helperZengSongXinWu', card);
  game.expectError('AIDE_GIFT_ALREADY_GOT');
  expect(game.text('labBtnContent')).toBe('太晚了，已经被别人领走了');
});

test('a friend can be helped as long as he needs it, and three times a day', async () => {
  const { game, open } = await meet();
  await open('helperEventZhuLi');
  expect(game.text('labBtnContent')).toBe('已完成助力！\n今日已助力次数：1/3');
  await game.tap('确认');
  await open('helperEventZhuLi');
  await game.tap('确认');
  await open('helperEventZhuLi');
  game.expectError('AIDE_EVENT_HELP_FAIL_NEED_CNT');
  expect(game.text('labBtnContent')).toBe('助力人数已满！');
  await game.tap('确认');
  const [, another] = others(game.server.players[0], 2);
  await open('helperEventZhuLi', { uid: String(another.uid), id: another.id });
  await game.tap('确认');
  await open('helperEventZhuLi', { uid: String(another.uid), id: another.id });
  expect(game.text('labBtnContent')).toBe('助力次数不足！\n今日已助力次数：3/3');
});

test('who opens an invitation works for his friend, and learns and earns every day', async () => {
  const { game, friend, open, player } = await meet();
  await open('helper');
  expect(game.tips.at(-1)).toBe('恭喜您成为助手');
  const me = game.app.helperManager.getMeHelperInfo()!;
  expect([me.playerIdMaster, me.level, me.salaryToday]).toEqual([friend.id, 1, me.salaryDaily]);
  expect(friend.get(GDPlayerAide).worker.has(accountOf(player).id)).toBe(true);
  expect(game.app.helperManager.showManageRed()).toBe(true);
  await game.app.helperManager.getInfo()!.requestSalary();
  expect(game.app.helperManager.showManageRed()).toBe(false);
  game.server.clock.advance(24 * 60 * MINUTE);
  await game.pass(1000);
  expect([me.level, me.salaryToday]).toEqual([2, me.salaryDaily]);
});

test('whoever is banned from his helpers reads until when', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.change(() => {
    game.server.players[0].get(GDPlayerAide).banTo = new Date(2026, 0, 7, 8, 3, 9).getTime();
  });
  await game.pass(100);
  expect(await game.app.functionManager.enter(EMFunctionType.Helper)).toBe(false);
  await game.pass(500);
  const notice = '由于游戏违规行为，助手功能已被禁用，解封时间为：2026年01月07日 08:03:09';
  expect([game.panels, game.text('labBtnContent')]).toEqual([['UIMain', 'UIConfirm'], notice]);
  await game.tap('确定');
});
