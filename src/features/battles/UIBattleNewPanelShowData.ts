import type { GDBattleReport, GDBattleTarget } from '../../generated/records';
import type { EMBattleType } from './EMBattleType';
import type { Awards, PvpScores } from './openBattleResult';

/** A battle for the second kind of playback. */
export class UIBattleNewPanelShowData {
  constructor(
    /** The opponent, when he is a player. */
    readonly battleTarget: GDBattleTarget | null,
    readonly type: EMBattleType,
    readonly report: GDBattleReport,
    /** The fight has raised the player's level. */
    readonly levelUpgraded: boolean,
    /** None: nothing follows the playback. */
    readonly awards: Awards | null,
    /** The answer to an attack or revenge in the arena. */
    readonly pvpRespRevenge: PvpScores | null = null,
    /** The result has been seen already. */
    readonly isLookPlayback = false,
  ) {}
}
