import type { GDBattleTarget } from '../../generated/records';

/** The button beside another player's attributes. */
export enum EmUIPlayerInfoShowBtnProType {
  /** All his attributes. */
  BtnProDetail = 0,
  /** His attributes beside the own ones. */
  BtnProDuiBi = 1,
}

export enum EmUIPlayerInfoShowScoreType {
  ArenaScore = 0,
  none = 1,
  PeakArenaScore = 2,
}

/** What a guild battle adds to a player's attributes, by attribute. */
export interface GuildBattleEffects {
  effects: ReadonlyMap<number, number>;
}

/** Whom the player's panel shows, and how. */
export class UIPlayerInfoData {
  constructor(
    readonly data: GDBattleTarget,
    readonly btnType = EmUIPlayerInfoShowBtnProType.BtnProDetail,
    readonly showScoreType = EmUIPlayerInfoShowScoreType.ArenaScore,
    readonly inGuildBattle = false,
    readonly guildBattleEffects: GuildBattleEffects | null = null,
  ) {}

  static fromGuild(data: GDBattleTarget, guildBattleEffects: GuildBattleEffects | null) {
    const { BtnProDetail } = EmUIPlayerInfoShowBtnProType;
    return new UIPlayerInfoData(data, BtnProDetail, EmUIPlayerInfoShowScoreType.none, true, guildBattleEffects);
  }
}
