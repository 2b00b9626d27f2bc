import { EMFunctionType } from '../../app/EMFunctionType';
import { remembered } from '../../app/remembered';
import type { GameApplication } from '../../game/GameApplication';
import { newestAttackAt } from './attacksOf';

/** What the arena's buttons ask: whether somebody has attacked the player, and whether an award waits. */
export class PvpManager {
  /** Asks for the ranking anew; the ranking sets it while it is open. */
  updateRankFunc: (() => void) | null = null;

  /** When the newest attack that he has seen in the log took place, in digits. */
  readonly seenAttackAt = remembered('pvpRed', '0', { isBare: true });

  constructor(private readonly game: GameApplication) {}

  /** When the last attack took place; 0: never. Opening the log notes it as seen. */
  get lastPvpCreatedAt() {
    return newestAttackAt(this.game, this.game.rootModel.player?.robbedLog);
  }

  /** Somebody has attacked the player since he last opened the log. */
  get robbedLogRedPoint(): boolean {
    return (
      this.game.functionManager.IsOpen(EMFunctionType.pvp) && this.lastPvpCreatedAt > Number(this.seenAttackAt.value)
    );
  }

  /** A daily or weekly award waits to be claimed. */
  havePvpReward(): boolean {
    const { pendingDailyBattleRankAward, pendingWeeklyBattleRankAward } = this.game.playerManager;
    return pendingDailyBattleRankAward || pendingWeeklyBattleRankAward;
  }
}
