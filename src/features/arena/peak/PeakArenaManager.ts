import { EMFunctionType } from '../../../app/EMFunctionType';
import { remembered } from '../../../app/remembered';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDBattleTarget, RespGetRank } from '../../../generated/records';
import { EMShopType } from '../../shops/EMShopType';
import type { ShopGoodsEntry } from '../../shops/ShopGoodsEntry';
import { newestAttackAt } from '../attacksOf';
import type { RankEntry } from '../ranking/RankEntry';
import { settlementEnd } from '../settlement';

/** Reads the peak arena, where players of several servers meet, and makes the rows of rankings. */
export class PeakArenaManager {
  /** Asks for the ranking anew; set by its panel while it is open. */
  updateRankFunc: (() => void) | null = null;

  /** When the newest attack that he has seen in the log took place, in digits. */
  readonly oldPvpCreatedAt = remembered(() => this.getLogKey(), '0', { isBare: true });

  constructor(private readonly game: GameApplication) {}

  /** A round has ended. */
  closedAllUI() {
    this.game.guiManager.closePanels('UIPeakArenaBuyTimes', 'UIPeakArenaFightList', 'UIPeakArenaLog');
  }

  // ---- The player's part of it

  /** Null while the server has none. */
  getInfo() {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.crossBattle);
  }

  /** The season; null between two of them. */
  getActivity() {
    return this.game.tesselManager.getEntity(this.getInfo()?.activity);
  }

  get battleScore() {
    return this.getInfo()?.score ?? 0;
  }

  getBattleTicketCount() {
    return this.getInfo()?.battleTicket ?? 0;
  }

  getNextCanRefreshBattleTargetAt() {
    return this.getInfo()?.nextCanRefreshBattleTargetAt ?? 0;
  }

  /** The current opponents, as far as they have arrived. */
  getFightList(): GDBattleTarget[] {
    const targets = this.getInfo()?.targets ?? new Map();
    return this.game.tesselManager.getEntities([...targets.keys()].map((_, place) => targets.get(place)));
  }

  /** The tickets that are for sale. */
  getShopGoodsInfo(): ShopGoodsEntry | undefined {
    return this.game.shopManager.getShoopGoods(EMShopType.PeakArenaShop)[0];
  }

  /** Where the server keeps the last attack that the player has seen. */
  getLogKey() {
    return `peakArenaRed${this.game.rootModel.player?.id ?? ''}`;
  }

  // ---- When it is open

  getActiveOpenAt() {
    return this.getActivity()?.startAt ?? 0;
  }

  getActiveClsoedAt() {
    return this.getActivity()?.endAt ?? 0;
  }

  /** From when on the player can enter. */
  getFunctionOpenAt(): number {
    const startAt = this.getInfo()?.startAt ?? 0;
    return this.game.timerManager.hasCome(startAt) ? startAt : Math.max(startAt, this.getActiveOpenAt());
  }

  FunctionIsOpen(): boolean {
    return this.getInfo() !== null && this.game.timerManager.hasCome(this.getFunctionOpenAt());
  }

  /** The season runs: its first and its last moment belong to it. */
  activeIsOpen(): boolean {
    const { timerManager } = this.game;
    const season = this.getActivity();
    return season !== null && timerManager.hasCome(season.startAt) && !timerManager.hasCome(season.endAt + 1);
  }

  /** Seconds that the ranking may still be settled for; 0 while fights are possible. */
  getJieSuanEnd(): number {
    const end = this.settlementEnd;
    return end ? Math.max(0, this.game.timerManager.secondsLeft(end)) : 0;
  }

  /** The ranking is being settled: no fight may start. */
  isSettling(): boolean {
    return this.settlementEnd !== 0;
  }

  private get settlementEnd() {
    const { dailyBattleRoundEndAt = 0, weeklyBattleRoundEndAt = 0 } = this.getInfo() ?? {};
    return settlementEnd(this.game, dailyBattleRoundEndAt, weeklyBattleRoundEndAt);
  }

  // ---- Red dots

  showRedInUIMain(): boolean {
    if (!this.game.functionManager.IsOpen(EMFunctionType.PeakArena)) return false;
    if (this.showWeekRewardRed() || this.showDayRewardRed()) return true;
    return this.activeIsOpen() && (this.showLogRed() || this.haveBattleTicketCount());
  }

  /** When the last attack took place; 0: never. */
  get lastPvpCreatedAt() {
    return newestAttackAt(this.game, this.getInfo()?.robbedLog);
  }

  /** Somebody has attacked the player since he last opened the log. */
  showLogRed(): boolean {
    if (!this.game.functionManager.IsOpen(EMFunctionType.PeakArena)) return false;
    return this.lastPvpCreatedAt > Number(this.oldPvpCreatedAt.value);
  }

  /** He hasn't used any of today's free tickets. */
  haveBattleTicketCount(): boolean {
    const info = this.getInfo();
    return info !== null && info.battleTicket >= this.game.staticConfig.SettingConfig.peakArenaDailyFreeTicketCount;
  }

  showDayRewardRed(): boolean {
    return this.getInfo()?.hasDailyAward ?? false;
  }

  showWeekRewardRed(): boolean {
    return this.getInfo()?.hasWeeklyAward ?? false;
  }

  // ---- Rankings

  /**
   * The rows of any ranking, and the own one. `noJoinSelfRank` is how the server marks a player without a place: 0 in
   * the robbery arena, else -1. Players who haven't arrived are left out.
   */
  getRankList(
    { players, percent, selfRank }: Pick<RespGetRank, 'players' | 'percent' | 'selfRank'>,
    needShowRankPercent = false,
    noJoinSelfRank = -1,
  ): { selfData: RankEntry; list: RankEntry[] } {
    const { rootModel, tesselManager } = this.game;
    const rankPercent = needShowRankPercent ? percent : 0;
    const list = [...players]
      .map(([place, address]) => ({ rankIndex: place + 1, player: tesselManager.getEntity(address), rankPercent }))
      .filter(({ player }) => player !== null)
      .sort((a, b) => a.rankIndex - b.rankIndex);
    const hasPlace = players.size > 0 && selfRank !== noJoinSelfRank;
    const selfData = list.find(({ player }) => player!.id === rootModel.player?.id) ?? {
      rankIndex: hasPlace ? selfRank + 1 : -1,
      player: null,
      rankPercent,
    };
    return { selfData, list };
  }
}
