import type { GDBattleReport, GDBattleTarget } from '../../generated/records';
import type { EMBattleType } from './EMBattleType';
import type { Awards, PvpScores } from './openBattleResult';

/** A battle for the first kind of playback. */
export class UIBattlePanelShowData {
  constructor(
    /** The opponent, when he is a player. */
    readonly battleTarget: GDBattleTarget | null,
    readonly type: EMBattleType,
    readonly report: GDBattleReport,
    /** The fight has raised the player's level. */
    readonly levelUpgraded: boolean,
    readonly awards: Awards,
    /** The answer to an attack or revenge in the arena. */
    readonly pvpRespRevenge: PvpScores | null = null,
  ) {}
}
