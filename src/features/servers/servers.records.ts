import { GDGlobal } from '../../net/global.records';
import { GDPlayer } from '../../net/player.records';
import {
  addRequests,
  address,
  boolean,
  entity,
  enumeration,
  int32,
  int64,
  map,
  message,
  record,
  text,
} from '../../net/records';

export const EMServerTag = enumeration({ Normal: 0, New: 1, Hot: 2 });

/** Servers that share one place; maintenance closes them together. */
export const GDServerGroupInfo = entity({
  serverGroupId: int32,
  maintaining: [5, boolean],
});

export const GDServerGroupWatcher = entity();

/** One game server. */
export const GDServerInfo = entity({
  serverId: int32,
  /** Address of its group. */
  serverGroup: address(GDServerGroupInfo),
  /** The page of the server list that shows it, from 0. */
  displayGroup: int32,
  createdAt: int64,
  name: text,
  tag: EMServerTag,
});

/** The account's role on one server. */
export const GDServerPlayer = entity({
  level: int32,
  serverId: int32,
  lastLoginAt: int64,
});

/** A real-money order that was refunded and has to be paid again. */
export const GDRefundOrder = record({
  id: text,
  originGoodsName: text,
  originPayAt: int64,
  refundAt: int64,
  /** In cents. */
  originGoodsPrice: int32,
});

export const ReqListServers = message({
  token: text,
  /** Only the servers on which the account has a role. */
  onlyHasRole: boolean,
});
export const RespListServers = message({
  /** Server id to the address of the account's role there. */
  roles: [3, map(int32, address(GDServerPlayer))],
  /** Addresses of the servers. */
  servers: map(int32, address(GDServerInfo)),
  /** End of a ban; 0: none. */
  banLoginTo: int64,
  banReason: text,
  refundOrders: map(int32, GDRefundOrder),
});

export const ReqSelectServer = message({ serverId: int32, token: text, version: text });
export const RespSelectServer = message({
  playerAddress: address(GDPlayer),
  /** Minutes */
  timezoneOffset: int32,
  /** Version of the dynamic configuration to load. */
  dynamicVer: text,
});

/** Pays a refunded order again. */
export const ReqCreatePatchOrder = message({
  token: text,
  refundOrderId: text,
  platform: text,
  isNative: boolean,
});
export const RespCreatePatchOrder = message({ orderId: text });

addRequests(GDGlobal, {
  ListServers: [ReqListServers, RespListServers],
  SelectServer: [ReqSelectServer, RespSelectServer],
  CreatePatchOrder: [ReqCreatePatchOrder, RespCreatePatchOrder],
});
