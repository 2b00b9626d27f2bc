import { TimeUtil } from '../../app/TimeUtil';
import type { GameApplication } from '../../game/GameApplication';
import type { GDServerGroupInfo, GDServerInfo, GDServerPlayer, RespListServers } from '../../generated/records';
import type { Address } from '../../net/addresses';
import { globalEntity } from '../../net/globalEntity';

/** One server that an account may enter. */
export interface ServerListEntry {
  serverInfo: GDServerInfo;
  /** The account's role there, if it has one. */
  serverPlayer: GDServerPlayer | null;
  serverGroup: GDServerGroupInfo | null;
  /** Together: what a row calls when its server was chosen. */
  target: object;
  callbackEnd: (() => void) | null;
}

/** Asks for the game servers of an account and orders them for the login. */
export class RollServerManager {
  /** Roles among the servers of the last answer; 0 marks a new player. */
  serverPlayerNum = 0;
  /** The server of the current session; -1 before the first login. */
  nowServerId = -1;

  constructor(private readonly game: GameApplication) {}

  /**
   * The servers, the one played last first. Rejects with "ban-<end>" or "refund" when the account may not enter.
   * `onlyHasRole` leaves out servers without a role of the account.
   */
  async getLastLoginServerId(
    token: string,
    callbackEnd: (() => void) | null,
    target: object,
    onlyHasRole: boolean,
  ): Promise<ServerListEntry[]> {
    this.serverPlayerNum = 0;
    const answer = await globalEntity(this.game.tesselManager).requestListServers(token, onlyHasRole);
    this.refuseBanned(answer);
    if (answer.refundOrders.size > 0) throw 'refund';
    const servers = [...answer.servers.values()].map((address) => this.findServer(address, answer.roles));
    return servers.map((server) => ({ ...server, target, callbackEnd })).sort(byLastLogin);
  }

  private refuseBanned({ banLoginTo }: RespListServers) {
    if (banLoginTo === 0 || this.game.rootModel.getCDLeftTime(banLoginTo) <= 0) return;
    const { year, mouth, day, hour, minute, s } = TimeUtil.getDataTimeFormat2(banLoginTo);
    throw `ban-${year}年${mouth}月${day}日 ${hour}:${minute}:${s}`;
  }

  private findServer(address: Address<GDServerInfo>, roles: ReadonlyMap<number, Address<GDServerPlayer>>) {
    const { tesselManager } = this.game;
    const serverInfo = tesselManager.getEntity(address);
    if (!serverInfo) throw new Error(`No server at ${address}`);
    const role = roles.get(serverInfo.serverId);
    if (role !== undefined) this.serverPlayerNum += 1;
    return {
      serverInfo,
      serverPlayer: role === undefined ? null : tesselManager.getEntity(role),
      serverGroup: tesselManager.getEntity(serverInfo.serverGroup),
    };
  }
}

/** Servers with a role first, the latest played in front; the others from the newest number down. */
function byLastLogin(a: ServerListEntry, b: ServerListEntry) {
  if (a.serverPlayer && b.serverPlayer) return b.serverPlayer.lastLoginAt - a.serverPlayer.lastLoginAt;
  if (a.serverPlayer || b.serverPlayer) return a.serverPlayer ? -1 : 1;
  return b.serverInfo.serverId - a.serverInfo.serverId;
}
