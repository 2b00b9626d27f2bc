/** What a helper brings to the start of a round. */
export enum TradeInviteProType {
  /** Room in the warehouse. */
  CangKu = 1,
  /** Trade coins. */
  MaoYiBi = 2,
}

/** So much more of one of them. */
export class UITradeHelpsProItemData {
  constructor(
    readonly type: TradeInviteProType,
    readonly num: number,
  ) {}
}
