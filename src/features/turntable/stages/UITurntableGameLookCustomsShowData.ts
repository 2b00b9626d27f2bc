import type { Row } from '../../../app/data';
import type { BattleDataCharacter } from '../../battles/figures/BattleDataCharacter';

/** Who meets at a stage. */
export class UITurntableGameLookCustomsShowData {
  constructor(
    readonly customsData: Row<'TreasureHunterLevel'>,
    /** In the order in which they appear. */
    readonly battleTargetMap: ReadonlyMap<string, BattleDataCharacter>,
  ) {}
}
