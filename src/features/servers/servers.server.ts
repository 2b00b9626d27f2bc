import { addressOf, on, onLogin, onNewPlayer, refuse, type Server, serveAnyone } from '../../../server';
import { EMServerTag, GDGlobal, GDServerGroupInfo, GDServerInfo, GDServerPlayer } from '../../generated/records';

const DAY = 86_400_000;
const SERVER_ZONE_MINUTES = 480;

/** Three pages of the server list, in Chinese and in English; the second server is being worked on. */
const SERVERS = [
  { names: ['晨曦港', 'Dawnport'], displayGroup: 0, age: 400 },
  { names: ['月影林', 'Moonshade'], displayGroup: 0, age: 350, maintaining: true },
  { names: ['龙息谷', 'Dragon’s Rest'], displayGroup: 0, age: 300 },
  { names: ['星落原', 'Starfall'], displayGroup: 1, age: 200 },
  { names: ['霜语峰', 'Frostpeak'], displayGroup: 1, age: 150 },
  { names: ['金麦镇', 'Wheatfield'], displayGroup: 2, age: 40, tag: EMServerTag.Hot },
  { names: ['云顶城', 'Cloudtop'], displayGroup: 2, age: 2, tag: EMServerTag.New },
];

declare global {
  interface PlayerStart {
    /** Game servers on which a new account finds players of its own. */
    servers?: number[];
  }
}

/** The game servers that there are, numbered from 1. */
export class GameServers {
  readonly list: GDServerInfo[];

  constructor({ world, clock }: Server) {
    this.list = SERVERS.map(
      ({ names: [name], displayGroup, age, maintaining = false, tag = EMServerTag.Normal }, index) => {
        const serverId = index + 1;
        const group = world.create(GDServerGroupInfo, { serverGroupId: serverId, maintaining });
        const createdAt = clock.dayStart() - age * DAY;
        return world.create(GDServerInfo, {
          serverId,
          name,
          displayGroup,
          tag,
          createdAt,
          serverGroup: addressOf(group),
        });
      },
    );
  }
}

export default [
  onNewPlayer((player, { level = 1 }) => {
    const role = player.get(GDServerPlayer);
    role.serverId = player.serverId;
    role.level = level;
    role.lastLoginAt = player.server.clock.now();
  }),

  on('levelUp', (player, level) => {
    player.get(GDServerPlayer).level = level;
  }),

  onLogin((player) => {
    player.get(GDServerPlayer).lastLoginAt = player.server.clock.now();
  }),

  serveAnyone(GDGlobal, {
    /** An account without any role is offered every server. */
    ListServers({ server }, request, response) {
      const account = server.accounts.withToken(request.token);
      if (!account.players.size) {
        for (const serverId of server.start.servers ?? []) server.addPlayer(server.start, serverId, account);
      }
      const { players } = account;
      for (const [index, info] of server.get(GameServers).list.entries()) {
        info.name = SERVERS[index].names[server.language.startsWith('zh') ? 0 : 1];
        const isOffered = !request.onlyHasRole || !players.size || players.has(info.serverId);
        if (isOffered) response.servers.set(info.serverId, addressOf(info));
      }
      for (const [serverId, player] of players) response.roles.set(serverId, addressOf(player.get(GDServerPlayer)));
      response.banLoginTo = account.banLoginTo;
      response.refundOrders = account.refundOrders;
    },

    /** The player comes into being when the account first enters the server. */
    SelectServer(session, request, response) {
      const { server } = session;
      const account = server.accounts.withToken(request.token);
      const info = server.get(GameServers).list.find(({ serverId }) => serverId === request.serverId);
      if (!info) refuse('SERVER_NOT_EXISTS');
      if (server.world.at(info.serverGroup)?.maintaining) refuse('SERVER_MAINTAINING');
      if (account.banLoginTo > server.clock.now()) refuse('ACCOUNT_BANNED');
      const player = account.players.get(info.serverId) ?? server.addPlayer(server.start, info.serverId, account);
      session.enter(player);
      response.playerAddress = player.address;
      response.timezoneOffset = SERVER_ZONE_MINUTES;
      response.dynamicVer = server.dynamicVersion;
    },
  }),
];
