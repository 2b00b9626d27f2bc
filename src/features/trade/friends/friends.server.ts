import { addressOf, on, type Player, refuse, serve, veteran } from '../../../../server';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { GDPlayerTrade, GDTradeInvite, GDUserInfo } from '../../../generated/records';
import { others } from '../../../net/player.server';
import { LastRound } from '../market/LastRound';
import { HELPER_SLOTS, HELPERS_IN_USE } from '../tradeRules';
import { TradeInviteProType } from './UITradeHelpsProItemData';

declare global {
  interface PlayerStart {
    /** How many friends have come to help him trade. */
    tradeFriends?: number;
  }
}

/** Browsers can't share. So friends come by themselves to a player who unlocks the trade: some at once, one later. */
const FRIENDS = 3;
const DELAY = 20_000;

export default [
  veteran({ tradeFriends: FRIENDS }),

  on('begun', (player, { tradeFriends = 0 }) => {
    if (tradeFriends > 0) addHelpers(player, tradeFriends);
  }),

  on('unlocked', (player, type) => {
    if (type !== EMFunctionType.Trade || !player.isOnline) return;
    addHelpers(player, FRIENDS);
    player.server.clock.after(DELAY, () => addHelpers(player, FRIENDS + 1));
  }),

  serve(GDPlayerTrade, {
    AcceptInvite(player, { targetId }, response) {
      const inviter = player.server.playerOf(targetId) ?? refuse('NOT_READY');
      if (inviter === player) refuse('NOT_READY');
      addHelper(inviter, player);
      response.rs = 1;
    },

    ActivateInviteBuff(player, { idx }) {
      const { config, random } = player.server;
      const helper = helpersOf(player).get(idx) ?? refuse('NOT_READY');
      if (helper.isActivate) refuse('NOT_READY');
      const { assistantTradeCoinRandomRange, assistantWarehouseRandomRange } = config.SettingConfig;
      helper.isActivate = true;
      helper.type = random.pick([TradeInviteProType.CangKu, TradeInviteProType.MaoYiBi]);
      const isRoom = helper.type === TradeInviteProType.CangKu;
      const [least, most] = isRoom ? assistantWarehouseRandomRange : assistantTradeCoinRandomRange;
      helper.num = random.int(least, most);
    },

    UseInviteBuff(player, { uses }) {
      const helpers = helpersOf(player);
      if (player.get(LastRound).isRunning) refuse('TRADE_RUNNING');
      const chosen = [...helpers].filter(([index, { isUse }]) => uses.get(index) ?? isUse);
      if (chosen.some(([, { isActivate }]) => !isActivate)) refuse('NOT_READY');
      if (chosen.length > HELPERS_IN_USE) refuse('TRADE_HELPERS_FULL');
      for (const [index, helper] of helpers) helper.isUse = uses.get(index) ?? helper.isUse;
    },
  }),
];

/** What those bring who help: so much more to begin a round with. */
export function friendsBring(player: Player, kind: TradeInviteProType): number {
  const helping = [...helpersOf(player).values()].filter(({ isUse, type }) => isUse && type === kind);
  return helping.reduce((sum, { num }) => sum + num, 0);
}

/** By their keys. */
function helpersOf(player: Player): Map<number, GDTradeInvite> {
  const { invite } = player.get(GDPlayerTrade);
  return new Map([...invite].map(([index, address]) => [index, player.server.world.at(address)!]));
}

/** Until there are so many. */
function addHelpers(player: Player, count: number) {
  const { size } = player.get(GDPlayerTrade).invite;
  for (const friend of others(player, count).slice(size)) addHelper(player, friend);
}

/** Refuses when he helps already, or when there is no place left. */
function addHelper(player: Player, friend: Player) {
  const { invite } = player.get(GDPlayerTrade);
  const userInfo = addressOf(friend.get(GDUserInfo));
  if ([...helpersOf(player).values()].some((helper) => helper.userInfo === userInfo)) refuse('ALREADY_RECEIVED');
  if (invite.size >= HELPER_SLOTS) refuse('TRADE_HELPERS_FULL');
  invite.set(invite.size, addressOf(player.server.world.create(GDTradeInvite, { userInfo })));
}
