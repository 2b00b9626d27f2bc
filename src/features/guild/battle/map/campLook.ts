/*
 * Looks up how a camp is shown, its bar filling from a fixed table and its icon and colour from
 * the static configuration, with a fallback for each.
 */
import type { GameApplication } from '../../../../game/GameApplication';
import { EMGuildBattleCampType as Camp } from '../../../../generated/records';

const FILLINGS: Partial<Record<Camp, string>> = {
  [Camp.One]: 'gvg_loading_fill_red',
  [Camp.Two]: 'gvg_loading_fill_purple',
  [Camp.Three]: 'gvg_loading_fill_blue',
  [Camp.Four]: 'gvg_loading_fill_green',
};

/** What a bar of this camp is filled with. */
export const fillingOf = (camp: Camp) => FILLINGS[camp] ?? 'gvg_loading_fill_white';

export function campIcon({ staticConfig }: GameApplication, camp: Camp) {
  return staticConfig.getGuildBattleCampConfigById(camp)?.icon ?? '';
}

/** White for nobody. */
export function campColour({ staticConfig }: GameApplication, camp: Camp) {
  // The configured colour must come without a leading #, which is added here.
  return `#${staticConfig.getGuildBattleCampConfigById(camp)?.color ?? 'FFFFFF'}`;
}
