import { expect, test } from 'vitest';
import type { Player } from '../../../server';
import { type Game, play } from '../../../tests/play';
import {
  EMChatMessageType,
  EMGuildCommand,
  EMGuildPost,
  GDGuildMember,
  GDGuildPlayer,
  GDPlayer,
  GDPlayerBaseInfo,
  GDUserInfo,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { Guilds } from './Guilds';

const { Deputy, Leader, Member } = EMGuildPost;

/** The player's guild from both sides. */
function guildIn({ app, server }: Game) {
  const guilds = server.get(Guilds);
  const me = server.players[0];
  const fellows = () => guilds.membersOf(guilds.of(me)!).filter((player) => player !== me);
  return { guilds, me, fellows, manager: app.guildManager, side: app.guildManager.getMyGuildPlayer()! };
}
const postOf = (player: Player) => player.get(GDGuildMember).post;

test('a player finds a guild, applies, and is one of its members a moment later', async () => {
  const game = await play({ mainTasks: 99 });
  const { manager } = guildIn(game);
  const player = game.app.rootModel.player!;
  const search = async (param: string) => {
    const { guilds } = await player.requestSearchGuild(param);
    return [...guilds.values()].map((address) => game.app.tesselManager.getEntity(address)!);
  };
  const [open, byApproval, full, high] = await search('');
  expect(await search('夜行')).toEqual([]);
  expect((await search(String(byApproval.guildId)))[0]).toBe(byApproval);
  expect((await search(''))[0]).not.toBe(open);
  await expect(player.requestSendGuildJoinRequest(full.id)).rejects.toThrow('GUILD_FULL');
  await expect(player.requestSendGuildJoinRequest(high.id)).rejects.toThrow('LEVEL_NOT_ENOUGH');

  await player.requestSendGuildJoinRequest(byApproval.id);
  expect([manager.isJoinEdUnion(byApproval), manager.isHaveUnion()]).toEqual([true, false]);
  await game.pass(3100);
  expect([manager.isJoinEdUnion(byApproval), manager.isMyUnion(byApproval)]).toEqual([false, true]);
  expect(manager.getMemberList().map(({ post }) => post)).toEqual([Leader, Deputy, ...Array(11).fill(Member)]);
  expect(manager.getChatList().at(-1)).toMatchObject({ type: EMChatMessageType.GuildJoin, senderId: player.id });
  await expect(player.requestSendGuildJoinRequest(open.id)).rejects.toThrow('GUILD_ALREADY');
});

test('a founder pays, then decides who joins', async () => {
  const game = await play({ items: { diamond: 150 }, mainTasks: 99 });
  const { guilds, manager, me, side } = guildIn(game);
  const player = game.app.rootModel.player!;
  await expect(player.requestCreateGuild('雨燕')).rejects.toThrow('ITEM_NOT_ENOUGH');
  game.server.change(() => {
    me.get(GDPlayerBaseInfo).diamond = 250;
  });
  await expect(player.requestCreateGuild(' 晨曦骑士团')).rejects.toThrow('NAME_TAKEN');
  await player.requestCreateGuild('雨燕');
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond)).toBe(50);
  expect([manager.getGuildName(), manager.getMyPost()]).toEqual(['雨燕', Leader]);
  expect(game.app.redPointManager.addNewGuildApp).toBe(false);

  await game.pass(9100);
  const [first, second, third] = manager.getJoinRequests();
  expect(game.app.redPointManager.addNewGuildApp).toBe(true);
  await manager.noteApplicationsSeen();
  expect(game.app.redPointManager.addNewGuildApp).toBe(false);

  await side.requestAckJoinRequest(first.id, true);
  await side.requestAckJoinRequest(second.id, false);
  game.server.change(() => guilds.enter(guilds.applicantOf(third), guilds.all[0]));
  await expect(side.requestAckJoinRequest(third.id, true)).rejects.toThrow('GUILD_JOINED_ELSEWHERE');
  expect([manager.getMemberList().length, manager.getJoinRequests().length]).toEqual([2, 0]);
});

test('posts decide who may do what, and a guild always has a leader', async () => {
  const game = await play({ guild: { post: Leader, members: 5, messages: 0 }, mainTasks: 99 });
  const { fellows, guilds, manager, me, side } = guildIn(game);
  const [first, second, third, fourth] = fellows();
  const command = (type: EMGuildCommand, { id }: Player) => side.requestGuildLeaderCommand(type, id);

  await command(EMGuildCommand.AppointDeputy, second);
  await expect(command(EMGuildCommand.AppointDeputy, third)).rejects.toThrow('GUILD_HAS_DEPUTY');
  await side.requestKickGuildMember(fourth.id);
  expect(fourth.get(GDUserInfo).guildInfo).toBe('');
  await command(EMGuildCommand.HandOver, first);
  expect([postOf(first), postOf(second), manager.getMyPost()]).toEqual([Leader, Deputy, Member]);
  await expect(side.requestKickGuildMember(third.id)).rejects.toThrow('GUILD_NOT_YOUR_POST');
  await expect(side.requestUpdateNotice('!')).rejects.toThrow('GUILD_NOT_YOUR_POST');

  // Nobody takes the lead from one who has just got it.
  await expect(side.requestChangeGuildLeader()).rejects.toThrow('TOO_OFTEN');
  game.server.change(() => game.server.clock.advance(24 * 3_600_000));
  await side.requestChangeGuildLeader();
  expect([manager.getMyPost(), postOf(first)]).toEqual([Leader, Member]);

  const guild = guilds.of(me)!;
  await side.requestLeaveGuild();
  expect([manager.isHaveUnion(), manager.getChatList(), postOf(second)]).toEqual([false, [], Leader]);
  for (const last of [second, first, third]) last.request(last.get(GDGuildPlayer), 'LeaveGuild');
  expect(guilds.all).not.toContain(guild);
  // Rankings tell guilds apart by their number.
  const { guildId } = guilds.baseOf(guild);
  expect(guilds.baseOf(guilds.create({ name: '雨燕' })).guildId).toBeGreaterThan(guildId);
});

test('the chat keeps the last 200 messages, and one call for help of each member', async () => {
  const game = await play({ guild: { messages: 0 }, counters: { boxLevel: 20 }, mainTasks: 99 });
  const { fellows, manager, me, side } = guildIn(game);
  const player = game.app.rootModel.player!;
  await expect(side.requestSendBoxUpgradeHelpRequest()).rejects.toThrow('BOX_NOT_UPGRADING');
  game.server.change(() => {
    me.get(GDPlayerBaseInfo).boxUpgradeOrder = 50;
  });
  await player.requestUpgradeBoxLevel();
  await side.requestSendBoxUpgradeHelpRequest();
  const [request] = manager.getChatList();
  await game.pass(4100);
  for (let index = 0; index < 205; index++) {
    game.server.change(() =>
      fellows()[0].request(fellows()[0].get(GDGuildPlayer), 'SendTextMessage', { content: `${index}` }),
    );
    if (index === 100) await side.requestSendBoxUpgradeHelpRequest();
  }
  await game.pass(50);
  const chat = manager.getChatList();
  expect([chat.length, chat.at(-1)?.textMessageInfo?.content]).toEqual([200, '204']);
  expect(chat.filter(({ type }) => type === EMChatMessageType.BoxUpgradeHelpRequest)).toEqual([request]);
  expect(request.boxUpgradeHelpRequestInfo!.helpers.size).toBe(1);

  // Fellows help until there is nobody left to help, and the request goes with the level-up.
  await game.pass(17_000);
  expect(request.boxUpgradeHelpRequestInfo!.helpers.size).toBe(5);
  await expect(
    (async () => fellows()[6].request(fellows()[6].get(GDPlayer), 'HelpBoxUpgrade', { targetPlayerId: me.id }))(),
  ).rejects.toThrow('TIMES_USED_UP');
  game.server.change(() => game.server.clock.advance(48 * 3_600_000));
  await game.pass(100);
  expect(manager.getChatList()).not.toContain(request);
});
