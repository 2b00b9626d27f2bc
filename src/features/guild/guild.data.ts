import { errors, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { EMShopType } from '../shops/EMShopType';

export default [
  texts({
    guild_nowIsNoGuild: ['现在还没有任何公会', 'There are no guilds yet'],
    guild_noapp: ['暂时无人申请加入哦', 'Nobody has applied yet'],
    guild_hasDeputy: ['需解除原有副团长，才能任命新的副团长', 'Dismiss the present deputy first'],
  }),

  errors({
    GUILD_ALREADY: ['你已经有骑士团了', 'You are in a guild already.'],
    GUILD_NONE: ['你还没有加入骑士团', 'You are not in a guild.'],
    GUILD_GONE: ['这个骑士团已经解散了', 'This guild no longer exists.'],
    GUILD_FULL: ['骑士团已满员', 'This guild is full.'],
    GUILD_APPLIED: ['已经申请过了，请耐心等待', 'You have applied there already.'],
    GUILD_REQUEST_GONE: ['这份申请已经不在了', 'This application is gone.'],
    GUILD_JOINED_ELSEWHERE: ['对方已加入其他骑士团', 'This player has joined another guild.'],
    GUILD_MEMBER_GONE: ['对方已不在骑士团中', 'This player is no longer in your guild.'],
    GUILD_NOT_YOUR_POST: ['你的职位无权这样做', 'Your post does not allow this.'],
    GUILD_HAS_DEPUTY: ['需解除原有副团长，才能任命新的副团长', 'Dismiss the present deputy first.'],
    GUILD_LEADER_ONLINE: ['团长在线，无法变更', 'The leader is here right now.'],
    GUILD_TEXT_EMPTY: ['消息不能为空', 'Write something first.'],
    GUILD_TEXT_TOO_LONG: ['内容太长了', 'This is too long.'],
  }),

  table('Shop', [{ id: EMShopType.GuildShop, name: ['骑士团商店', 'Guild Shop'] }]),
  table(
    'ShopGoods',
    { shop: EMShopType.GuildShop },
    (
      [
        [Value.Box, 20, 20, 5, 'day'],
        [Value.BoostTicket, 5, 20, 5, 'day'],
        [Value.Ticket, 5, 25, 3, 'day'],
        [Value.Gold, 10, 15, 10, 'day'], // in units, which grow with the player
        [Value.BoxLevelStone, 5, 40, 3, 'week'],
        [Value.PetTicket, 1, 60, 3, 'week'],
        [Value.MythicTicket, 2, 80, 3, 'week'],
        [Value.WingTicket, 10, 50, 5, 'week'],
        [Value.Diamond, 50, 100, 2, 'week'],
      ] as const
    ).map(([showAwardType, showAwardCount, medals, limit, limitReset], index) => ({
      id: 100 * EMShopType.GuildShop + index,
      showAwardType,
      showAwardCount,
      price: [Value.GuildRaceTicket, medals],
      limit,
      limitReset,
    })),
  ),
];
