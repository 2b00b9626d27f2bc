import type { GDTradeInvite } from '../../../generated/records';

/** A friend who can help, and his key among the player's helpers. */
export interface TradeInviteInfo {
  index: number;
  data: GDTradeInvite;
}
