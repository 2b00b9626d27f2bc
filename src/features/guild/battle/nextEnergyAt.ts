import type { Row } from '../../../app/data';
import type { GDGuildBattleGroundPlayer } from '../../../generated/records';

/** When he gets his next point of energy, in epoch ms. */
export function nextEnergyAt(
  { energyRecoverLastTime }: Pick<GDGuildBattleGroundPlayer, 'energyRecoverLastTime'>,
  { energyRecoverInterval }: Pick<Row<'GuildBattleBase'>, 'energyRecoverInterval'>,
) {
  return energyRecoverLastTime + energyRecoverInterval * 1000;
}
