import { EMFunctionType } from '../../app/EMFunctionType';
import { remembered } from '../../app/remembered';
import type { GameApplication } from '../../game/GameApplication';
import { newestAttackAt } from './attacksOf';

/** What the arena's buttons ask: whether somebody has attacked the player, and whether an award waits. */
export class PvpManager {
  /** When the last attack took place, as of the last look at `robbedLogRedPoint`. Opening the log notes it as seen. */
  lastPvpCreatedAt = 0;
  /** Asks for the ranking anew; the ranking sets it while it is open. */
  updateRankFunc: (() => void) | null = null;

  /** The newest attack that he has seen in the log. */
  readonly seenAttackAt = remembered('pvpRed', 0, { isBare: true });

  constructor(private readonly game: GameApplication) {}

  /** Somebody has attacked the player since he last opened the log. */
  get robbedLogRedPoint(): boolean {
    const { functionManager, rootModel } = this.game;
    if (!functionManager.IsOpen(EMFunctionType.pvp)) return false;
    this.lastPvpCreatedAt = newestAttackAt(this.game, rootModel.player?.robbedLog);
    return this.lastPvpCreatedAt > this.seenAttackAt.value;
  }

  /** A daily or weekly award waits to be claimed. */
  havePvpReward(): boolean {
    const { pendingDailyBattleRankAward, pendingWeeklyBattleRankAward } = this.game.playerManager;
    return pendingDailyBattleRankAward || pendingWeeklyBattleRankAward;
  }
}
