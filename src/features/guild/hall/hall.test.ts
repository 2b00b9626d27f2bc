import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { UIText } from '../../../app/UIText';
import { EMGuildPost, GDGuildPlayer, GDPlayer, GDPlayerBaseInfo } from '../../../generated/records';
import { type FakeMiniGame, fakeHost } from '../../../platform/fakes';
import { PlatformType } from '../../../platform/IPlatform';
import { UIGuildList } from '../finding/UIGuildList';
import { Guilds } from '../Guilds';
import { UIGuildMenu } from './UIGuildMenu';
import { UIGuildNew } from './UIGuildNew';

const { Deputy, Leader } = EMGuildPost;

async function enterGuild(start: Parameters<typeof play>[0]) {
  const game = await play({ mainTasks: 99, ...start });
  await game.app.functionManager.enter(EMFunctionType.Guild);
  await game.pass(300);
  return game;
}
const namesIn = (game: Game) => game.rows('members').map((row) => row.text('labPlayerName'));

test('a player searches in vain, applies, is accepted, reads the notice once, and buys in the shop', async () => {
  const game = await enterGuild({ items: { guildRaceTicket: 100 } });
  await game.type('input', '没有这个');
  await game.tap(UIText.UIGuildList_btnSearch);
  expect(game.tips).toContain(UIText.tips_UIGuildList_searchNull);
  const [, guild, full] = game.rows('UIItemsEx');
  await full.tap('btnJoin');
  game.expectError('GUILD_FULL');
  await guild.tap(UIText.appJoin);
  expect(guild.isVisible(UIText.UIGuildList_btnApplyJoinSucc)).toBe(true);

  await game.until(() => game.isOpen(UIGuildNew));
  expect([game.isOpen(UIGuildList), game.text('labName')]).toEqual([false, '青石堡']);
  await game.tap(UIText.UIGuildNew_tab1_chat);
  await game.until(() => game.panels.at(-1) === 'UIGuildNotice');
  expect(game.text('label')).toContain('欢迎加入青石堡');
  await game.tap(UIText.determine);
  await game.tap(UIText.UIGuildNew_tab4_shop);
  await game.tap('lablimit');
  await game.tap('btnBuy');
  expect(game.server.players[0].get(GDPlayerBaseInfo).guildRaceTicket).toBe(80);
  await game.pass(500);
  while (game.panels.at(-1) !== 'UIGuildShop') await game.tap('btnClosed');
  await game.tap(UIText.UIGuildNew_tab1_chat);
  await game.pass(300);
  expect(game.panels.at(-1)).toBe('UIGuildChat');
});

test('a founder accepts one applicant, refuses one, and learns that the third is elsewhere', async () => {
  const game = await enterGuild({ items: { diamond: 100 } });
  const [me] = game.server.players;
  await game.tap('btnCreate');
  await game.type('input', '雨燕');
  await game.tap('btnCreate');
  expect(game.isOpen(UIGuildNew)).toBe(false);
  game.server.change(() => {
    me.get(GDPlayerBaseInfo).diamond = 200;
  });
  await game.pass(50);
  while (game.panels.at(-1) !== 'UIGuildCreate') await game.tap('btnClosed');
  await game.tap('btnCreate');
  await game.until(() => game.isOpen(UIGuildNew));
  expect(game.panels).not.toContain('UIGuildCreate');

  await game.pass(9500);
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.until(() => game.isVisible('btnAppRed'));
  await game.tap('btnApp');
  const late = game.rows('applications').at(-1)!;
  const guilds = game.server.get(Guilds);
  const third = game.server.players.findLast((player) => player.get(GDPlayer).requestingGuilds.size > 0)!;
  game.server.change(() => guilds.enter(third, guilds.all[0]));
  await late.tap('btn_agree');
  game.expectError('GUILD_JOINED_ELSEWHERE');
  // Who comes now doesn't push the others from under his finger.
  const [name] = game.rows('applications').map((row) => row.text('labPlayerName'));
  game.server.change(() => void guilds.openRequest(guilds.of(me)!, guilds.strangers(me, 9)[8]));
  await game.pass(100);
  expect(game.rows('applications')[0].text('labPlayerName')).toBe(name);
  await game.rows('applications')[0].tap('btn_refuse');
  await game.rows('applications')[0].tap('btn_agree');
  await game.rows('applications')[0].tap('btn_agree');
  expect(game.isVisible(UIText.guild_noapp)).toBe(true);
  await game.tap('btnClosed');
  expect([namesIn(game).length, game.isVisible('btnAppRed'), game.text('labCount')]).toEqual([3, false, '团员 3/100']);
});

test.each([
  ['btnApp', 'UIGuildAppList'],
  ['btnNoticeBianJi', 'UIGuildNoticeChanged'],
  ['btnGuildSetting', 'UIGuildSetting'],
])('%s: what only the leader decides is no longer before him when he has lost the lead', async (button, panel) => {
  const game = await enterGuild({ guild: { post: Leader, messages: 0, applications: 3 } });
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.tap(button);
  expect(game.panels.at(-1)).toBe(panel);
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const guild = guilds.of(me)!;
  game.server.change(() => guilds.lead(guilds.membersOf(guild).find((player) => player !== me)!, guild));
  await game.pass(300);
  expect(game.panels.at(-1)).toBe('UIGuildMember');
});

test('a leader appoints one deputy, hands over the lead, and is removed while a menu is open', async () => {
  const game = await enterGuild({ guild: { post: Leader, members: 6, messages: 0 } });
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.pass(300);
  const menuOf = async (index: number) => {
    await game.rows('members')[index].tap('labPlayerName');
    await game.pass(300);
  };
  await menuOf(1);
  await game.tap('btnRenMing');
  await game.tap('btnConfirm');
  expect(game.isOpen(UIGuildMenu)).toBe(false);
  const [, deputy, member] = namesIn(game);
  await menuOf(2);
  await game.tap('btnRenMing');
  expect(game.tips).toContain(UIText.guild_hasDeputy);
  await game.tap('btnZhuanRang');
  await game.tap('btnConfirm');
  expect(namesIn(game).slice(0, 2)).toEqual([member, deputy]);
  expect(game.isVisible('btnGuildSetting')).toBe(false);

  await menuOf(0);
  expect([game.isVisible('btnChangedTuanZhang_CD'), game.isVisible('btnKickGuild')]).toEqual([true, false]);
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const leader = guilds.leaderOf(guilds.of(me)!)!;
  leader.request(leader.get(GDGuildPlayer), 'KickGuildMember', { memberUserId: me.id });
  await game.pass(300);
  expect(game.panels).toEqual(['UIMain']);
  expect(game.tips).toContain(UIText['tips_You have been kicked out of the guild']);
});

test('the menu of a member takes one order at a time, and tells when the answer was lost', async () => {
  const game = await enterGuild({ guild: { post: Leader, members: 6, messages: 0 } });
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.pass(300);
  await game.rows('members')[1].tap('labPlayerName');
  await game.tap('btnRenMing');
  game.server.trouble('GuildLeaderCommand', 'lost');
  await game.tap('btnConfirm');
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');

  await game.tap('btnJieChuRenMing');
  game.server.trouble('GuildLeaderCommand', { slow: 1000 });
  await game.tap('btnConfirm');
  await game.tap('btnZhuanRang');
  expect(game.panels.at(-1)).toBe('UIGuildMenu');
  await game.pass(1000);
  expect(game.panels.at(-1)).toBe('UIGuildMember');
});

test('a leader sets who may join, until he is removed with the keyboard open', async () => {
  const game = await enterGuild({ guild: { post: Leader, messages: 0 } });
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const guild = guilds.of(me)!;
  await game.tap('btnGuildSetting');
  game.server.trouble('UpdateJoinSettings', { slow: 800 });
  await game.tap(UIText.UIGuildSetting_text_shenpiZ);
  // The first choice is on its way, and must not be taken back by the second.
  await game.tap(UIText.UIGuildSetting_text_searchH);
  await game.pass(1000);
  expect(guilds.baseOf(guild)).toMatchObject({ autoAgree: true, isPublic: true });
  await game.tap(UIText.UIGuildSetting_text_searchH);
  await game.type('level', '999');
  expect(guilds.baseOf(guild)).toMatchObject({ autoAgree: true, isPublic: false, joinRequestLevel: 200 });

  await game.tap('level');
  game.server.change(() => guilds.leave(me, guild));
  await game.pass(300);
  expect([game.panels, game.tips]).toEqual([['UIMain'], [UIText['tips_You have been kicked out of the guild']]]);
});

test('a new member who is removed no longer has the notice before him', async () => {
  const game = await enterGuild({ guild: { messages: 0 } });
  await game.tap(UIText.UIGuildNew_tab1_chat);
  await game.until(() => game.panels.at(-1) === 'UIGuildNotice');
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  game.server.change(() => guilds.leave(me, guilds.of(me)!));
  await game.pass(300);
  expect(game.panels).toEqual(['UIMain']);
});

test('a leader who is alone dissolves the guild, but not during its battle', async () => {
  const game = await enterGuild({ guild: { post: Leader, members: 1, messages: 0 } });
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.pass(300);
  await game.rows('members')[0].tap('labPlayerName');
  const battle = vi.spyOn(game.app.gbManager, 'battleMatchingIng').mockReturnValue(true);
  await game.tap(UIText.UIGuildMenu_dissolve);
  expect([game.tips, game.panels.at(-1)]).toEqual([[UIText.UIGuildBattleExit_error], 'UIGuildMenu']);
  battle.mockRestore();
  const { all } = game.server.get(Guilds);
  const count = all.length;
  await game.tap(UIText.UIGuildMenu_dissolve);
  await game.tap('btnConfirm');
  await game.until(() => game.isOpen(UIGuildList));
  expect(all.length).toBe(count - 1);
});

test('a member takes the lead from a leader who is away, once that one has had a day', async () => {
  const game = await enterGuild({ guild: { members: 8, messages: 0 } });
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.pass(300);
  await game.rows('members')[0].tap('labPlayerName');
  expect(game.text('btnChangedTuanZhang_CD_Lable')).toBe('23:59:59');
  game.server.change(() => game.server.clock.advance(86_400_000));
  await game.until(() => game.isVisible('obj_canChagedTuanZhang'));
  await game.tap('obj_canChagedTuanZhang');
  await game.tap('btnConfirm');
  expect([game.isOpen(UIGuildMenu), game.isVisible('btnGuildSetting')]).toEqual([false, true]);
});

test.each(['', 'lost'])('whoever leaves finds himself before the other guilds; the answer: %s', async (answer) => {
  const game = await enterGuild({ guild: { post: Deputy, messages: 0 } });
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.pass(300);
  await game.rows('members')[1].tap('labPlayerName');
  await game.tap('btnQuitGuild');
  if (answer) game.server.trouble('LeaveGuild', 'lost');
  await game.tap('btnConfirm');
  await game.until(() => game.isOpen(UIGuildList));
  if (answer) game.expectError('NETWORK_ERROR');
  expect(game.panels).toEqual(['UIMain', 'UIGuildList']);
  expect(game.tips).toContain(UIText.tuichuGuildSucc);
});

test('who leaves the game while he leaves his guild stands before the login alone', async () => {
  const game = await enterGuild({ guild: { post: Deputy, messages: 0 } });
  await game.tap(UIText.UIGuildNew_tab2_member);
  await game.pass(300);
  await game.rows('members')[1].tap('labPlayerName');
  await game.tap('btnQuitGuild');
  game.server.trouble('LeaveGuild', { late: 3000 });
  await game.tap('btnConfirm');
  await game.app.rootModel.backToLogin();
  await game.pass(4000);
  expect([game.panels, game.tips]).toEqual([['UILogin'], []]);
});

test('on WeChat the leader publishes a group code once a day, and members are led to it', async () => {
  const platform = fakeHost(PlatformType.WECHAT) as FakeMiniGame;
  const game = await enterGuild({ level: 30, guild: { post: Leader, messages: 0 }, platform });
  await game.tap('btnWxQun');
  await game.tap('canAdd');
  expect([game.isVisible('nocanAdd'), game.isVisible('canAdd')]).toEqual([true, false]);
  await game.tap('btnLook');
  expect(game.isVisible('code')).toBe(true);
  // Today's code takes the place of yesterday's, also before his eyes.
  game.server.change(() => game.server.clock.advance(86_400_000));
  await game.until(() => game.isVisible('canAdd'));
  expect(game.isVisible('code')).toBe(false);
  await game.tap('btnLook');
  await game.tap('canAdd');
  expect([game.isVisible('nocanAdd'), game.isVisible('code')]).toEqual([true, false]);
  await game.tap('btnClosed');
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const guild = guilds.of(me)!;
  game.server.change(() => guilds.lead(guilds.membersOf(guild).find((player) => player !== me)!, guild));
  await game.pass(100);
  await game.tap('btnWxQun');
  expect(platform.sdk.last('openCustomerServiceConversation')).toMatchObject({
    sessionFrom: 'joinguild',
    sendMessagePath: `guild|${guild.id}|${me.uid}`,
  });
  // A week later the code no longer leads anywhere.
  game.server.change(() => game.server.clock.advance(7 * 86_400_000));
  await game.pass(6000);
  await game.tap('btnWxQun');
  expect(game.tips).toContain(UIText.UIGuildWXGroup_none);
});
