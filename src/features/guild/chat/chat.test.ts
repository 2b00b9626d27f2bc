import { expect, onTestFinished, test, vi } from 'vitest';
import { type Game, play } from '../../../../tests/play';
import { UIText } from '../../../app/UIText';
import { nodeHost } from '../../../engine/nodeHost';
import { EMGuildPost, GDGuildPlayer, GDPlayer } from '../../../generated/records';
import { sendOther } from '../../home/Neighbours';
import { Ropes } from '../../home/Ropes';
import { askForBoxHelp } from '../fellows.server';
import { Guilds } from '../Guilds';
import { UIGuildSamples } from '../UIGuildSamples';

const { Leader } = EMGuildPost;

async function goToChat(game: Game) {
  await game.tap('btnGuild');
  await game.pass(300);
  await game.tap(UIText.UIGuildNew_tab1_chat);
  await game.pass(300);
}

/** The guild's chat is open; `says` lets a fellow write. */
async function openChat(start: PlayerStart) {
  const game = await play({ mainTasks: 99, ...start });
  await goToChat(game);
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const fellows = guilds.membersOf(guilds.of(me)!).filter((player) => player !== me);
  const says = async (content: string, [fellow] = fellows) => {
    fellow.request(fellow.get(GDGuildPlayer), 'SendTextMessage', { content });
    await game.pass(100);
  };
  return { game, fellows, says };
}

const lastLine = (game: Game) => game.rows('messages').at(-1)!;

test('the chat opens at its newest message, and each new one leads back there', async () => {
  const { game, says } = await openChat({ guild: { post: Leader, messages: 199 } });
  expect(lastLine(game).text('labText')).toBe('新人求带～');
  await says('第一句');
  expect(lastLine(game).text('labText')).toBe('第一句');

  for (let step = 0; step < 5; step++) await game.drag('messages', 0, -400);
  expect(game.isVisible('第一句')).toBe(false);
  const long = '很长很长'.repeat(20);
  await says(long);
  expect(lastLine(game).text('labText')).toBe(long);
  expect(game.isVisible('第一句')).toBe(true);
});

test('what the player writes is there once, and comes back when it was refused or lost', async () => {
  const { game } = await openChat({ guild: { messages: 0 } });
  await game.tap('btnClosed'); // the notice, once
  const said = (text: string) =>
    game.app.guildManager.getChatList().filter(({ textMessageInfo }) => textMessageInfo?.content === text).length;

  await game.type('input', ' 晚上好 ');
  expect([said(' 晚上好 '), game.text('input')]).toEqual([1, UIText.guild_sendMes]);
  expect(lastLine(game).text('labPlayerName')).toBe(UIText.wo);
  // Only who means to send something reads that there is nothing to send.
  await game.tap('input');
  nodeHost.editing!.onInput('　 ');
  await game.tap('labPlayerName');
  expect([game.text('input'), game.tips]).toEqual([UIText.guild_sendMes, []]);
  await game.type('input', '');
  expect(game.tips).toEqual([UIText.messageNotCanNull]);

  game.server.trouble('SendTextMessage', { refused: 'TOO_OFTEN' });
  await game.type('input', '再见');
  expect([said('再见'), game.text('input')]).toEqual([0, '再见']);
  game.expectError('TOO_OFTEN');
  // The server has got it, only its answer hasn't come.
  game.server.trouble('SendTextMessage', 'lost');
  await game.type('input', '再见');
  await game.pass(8000);
  game.expectError('NETWORK_ERROR');
  expect([said('再见'), game.text('input')]).toEqual([1, UIText.guild_sendMes]);

  await game.tap('btnFace');
  await game.tap('icon');
  expect(lastLine(game).isVisible('faceIcon')).toBe(true);
  expect([game.isVisible('btnFace'), game.isVisible('faceUIItemsEx')]).toEqual([false, false]);
  await game.pass(2100);
  expect(game.isVisible('btnFace')).toBe(true);
});

test('a line that is said twice is there twice, also while the server is slow', async () => {
  const { game } = await openChat({ guild: { messages: 0 } });
  await game.tap('btnClosed'); // the notice, once
  game.server.trouble('SendTextMessage', { slow: 3000 });
  for (let times = 0; times < 2; times++) await game.type('input', '666');
  await game.pass(5000);
  expect(game.app.guildManager.getChatList().map(({ textMessageInfo }) => textMessageInfo?.content)).toEqual([
    '666',
    '666',
  ]);
});

test('a line that waits for its turn is not said in the guild to which the player has changed meanwhile', async () => {
  const { game } = await openChat({ guild: { post: Leader, messages: 0 } });
  game.server.trouble('SendTextMessage', { slow: 3000 });
  for (const line of ['再见', '这里的人真小气']) await game.type('input', line);
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const old = guilds.of(me)!;
  const next = guilds.all.find((guild) => guild !== old)!;
  game.server.change(() => guilds.leave(me, old));
  game.server.change(() => guilds.enter(me, next));
  await game.pass(6000);
  game.takeComplaints();
  const said = game.app.guildManager.getChatList().map(({ textMessageInfo }) => textMessageInfo?.content);
  expect(said).not.toContain('这里的人真小气');
});

test('what the server has refused waits in the line, also after a look at the shop, until it is sent', async () => {
  const { game } = await openChat({ guild: { post: Leader, messages: 0 } });
  game.server.trouble('SendTextMessage', { refused: 'TOO_OFTEN' });
  await game.tap('input');
  nodeHost.editing!.onInput('再见');
  await game.tap('btnSend');
  await game.pass(200);
  game.expectError('TOO_OFTEN');
  for (const tab of [UIText.UIGuildNew_tab4_shop, UIText.UIGuildNew_tab1_chat]) {
    await game.tap(tab);
    await game.pass(300);
  }
  expect([game.text('input'), game.rows('messages').length]).toEqual(['再见', 0]);
  await game.tap('btnSend');
  expect([game.text('input'), lastLine(game).text('labText')]).toEqual([UIText.guild_sendMes, '再见']);
  expect(game.tips).not.toContain(UIText.messageNotCanNull);
});

test('a drawer leaves old messages before the player who reads them, and the newest before all others', async () => {
  const { game, says } = await openChat({ guild: { post: Leader, messages: 60 } });
  const toggleDrawer = async () => {
    await game.tap('btnFace');
    await game.pass(300);
  };
  await says('最后一句');
  await toggleDrawer();
  expect(game.isVisible('最后一句')).toBe(true);
  await toggleDrawer();
  for (let step = 0; step < 5; step++) await game.drag('messages', 0, -400);
  const { displayData } = game.app.guiManager.findPanel('UIGuildChat')!.messages;
  await toggleDrawer();
  expect(game.app.guiManager.findPanel('UIGuildChat')!.messages.displayData[0].id).toBe(displayData[0].id);
});

test('a line that the player was writing when he was removed from his guild is not said in the next one', async () => {
  const { game } = await openChat({ guild: { messages: 0 } });
  expect(game.panels.at(-1)).toBe('UIGuildNotice');
  await game.tap('btnClosed');
  await game.tap('input');
  nodeHost.editing!.onInput('团长真小气');
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  game.server.change(() => guilds.leave(me, guilds.of(me)!));
  await game.pass(500);
  expect([game.panels, game.tips]).toEqual([['UIMain'], [UIText['tips_You have been kicked out of the guild']]]);
  game.server.change(() => guilds.enter(me, guilds.all[0]));
  await goToChat(game);
  expect(game.text('input')).toBe(UIText.guild_sendMes);
});

test('a fellow’s call for help is news on the main screen, also the first one that the guild ever had', async () => {
  const game = await play({ mainTasks: 99 });
  const guilds = game.server.get(Guilds);
  const [me] = game.server.players;
  const [fellow, another] = guilds.strangers(me, 2);
  const onNews = vi.spyOn(game.app.messagePromptManager, 'onAddNewGuildBox').mockResolvedValue();
  onTestFinished(() => onNews.mockRestore());
  game.server.change(() => {
    for (const player of [fellow, another]) guilds.enter(player, guilds.all[0]);
    askForBoxHelp(another);
  });
  game.server.change(() => guilds.enter(me, guilds.all[0]));
  await game.pass(500);
  expect(onNews).not.toHaveBeenCalled();
  game.server.change(() => guilds.removeHelpRequest(another));
  await game.pass(500);
  game.server.change(() => askForBoxHelp(fellow));
  await game.pass(500);
  expect(onNews).toHaveBeenCalledOnce();
});

test('a fellow is helped with his box, unless others were faster', async () => {
  const { game, fellows } = await openChat({ guild: { post: Leader, messages: 0 } });
  const [first, second, ...others] = fellows;
  game.server.change(() => askForBoxHelp(first));
  await game.pass(100);
  const row = lastLine(game);
  expect(row.text('slider_value')).toBe('0/5');
  await game.tap('btn_help');
  expect([row.text('slider_value'), row.isVisible('btn_help')]).toEqual(['1/5', false]);
  expect(game.tips).toContain(UIText.yiBangZhu);
  await game.tap('btnTip');
  expect(game.isVisible('协助者已缩短10分钟')).toBe(true);
  await game.tap('btnClosed');

  game.server.change(() => askForBoxHelp(second));
  await game.pass(100);
  game.server.trouble('HelpBoxUpgrade', { refused: 'TIMES_USED_UP' });
  await game.tap('btnBox');
  expect(game.rows('calls').map((call) => call.isVisible('btnHelp'))).toEqual([true, false]);
  await game.tap('btnHelp');
  game.expectError('TIMES_USED_UP');
  expect(game.rows('calls')[0].text('labSlider')).toBe('0/5');
  for (const helper of others.slice(0, 5)) {
    helper.request(helper.get(GDPlayer), 'HelpBoxUpgrade', { targetPlayerId: second.id });
  }
  await game.pass(100);
  expect(game.rows('calls')[0].isVisible('objIsFull')).toBe(true);
});

test('fellows help with the box until it has all the help there can be', async () => {
  const game = await play({
    mainTasks: 99,
    guild: { post: Leader, messages: 0 },
    counters: { boxLevel: 20, boxUpgradeOrder: 50 },
  });
  await game.tap('btnGaiLv');
  await game.tap('free_btnLevelup');
  await game.tap('busy_btnGuildHelp');
  expect(game.tips).toEqual([UIText.yiSendGuildXieZhuQingQiu]);
  await game.tap('btnClosed');
  await goToChat(game);
  await game.tap('btnBox');
  game.server.trouble('SendBoxUpgradeHelpRequest', { refused: 'TOO_OFTEN' });
  await game.tap('btnQiuZhu');
  game.expectError('TOO_OFTEN');
  await game.tap('btnQiuZhu');
  expect(game.text('btnQiuZhuGrayCD')).toMatch(/00:00:5\d|00:01:00/);
  await game.pass(21_000, 50);
  expect(game.rows('calls')[0].isVisible('objIsFull')).toBe(true);
  expect(lastLine(game).text('slider_value')).toBe('5/5');
  await game.tap('btnClosed');
  await game.tap('btnGaiLv');
  await game.tap('busy_btnGuildHelp');
  expect(game.tips).toEqual([UIText.xieZhuIsFull]);
});

test('a call for carriers sends one free worker, and then says so', async () => {
  const { game, fellows } = await openChat({ guild: { post: Leader, messages: 0 }, mainTasks: 99 });
  const [fellow] = fellows;
  game.server.change(() => {
    const field = game.server.get(Ropes).addField(fellow, 105);
    sendOther(fellow, field);
    const call = { resourceId: field.id, resourceOwnerId: fellow.id };
    fellow.request(fellow.get(GDGuildPlayer), 'SendHomeCollectHelpRequest', call);
  });
  await game.pass(100);
  const homeCall = game.app.guildManager.getChatList().at(-1)!;
  await game.open(UIGuildSamples, { face: homeCall, homeCall, rewards: [] });
  const helpers = () => game.text('labHelperDesc').slice(-3);
  expect([helpers(), game.isVisible('btn_help_gray')]).toEqual(['0/3', false]);
  await game.tap(UIText.UIGuildChat_sendWorker);
  expect(game.tips).toEqual([UIText.UIGuildChat_workerSent]);
  expect([helpers(), game.isVisible('btn_help_gray'), game.text('btn_lab')]).toEqual([
    '1/3',
    true,
    UIText.UIGuildChat_helping,
  ]);
  game.server.change(() => game.server.clock.advance(24 * 3_600_000));
  await game.pass(100);
  expect(game.app.guildManager.getChatList()).not.toContain(homeCall);
});
