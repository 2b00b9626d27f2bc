/*
 * Translates the state of a ground into what the player is offered there: a button, or a text that
 * says why nothing can be done. No state stands in both tables, and both are partial, so a lookup
 * can come back undefined and the caller has to cope with that. The button pictures follow a
 * pattern: grey stops or leaves, red is hostile or drives someone off, gold explores or collects.
 */
import type { UIText } from '../../../../app/UIText';
import { GBMapGroundState as State } from '../GBMapGroundState';

/**
 * Captions are keys of UIText, so a mistyped or removed one fails to compile.
 */
type Text = keyof typeof UIText;
/**
 * Names of costs, not amounts: whoever shows the button has to look the number up. Exploring a
 * ground in fogNormal carries activeCostEnergy, while stopping in fogUnlockingBySelf has no cost
 * entry, so the field must be checked before use.
 */
type Cost =
  | 'activeCostEnergy'
  | 'lootCostEnergy'
  | 'attackCostEnergy'
  | 'rescueCostEnergy'
  | 'repairCostEnergy'
  | 'brokenCostEnergy';

/** What the player can do with a ground in a state, as the button says it. */
export const groundButtons: Partial<Record<State, { img: string; text: Text; cost?: Cost }>> = {
  [State.fogNormal]: { img: 'ui_btn_gold', text: 'GBMapBottom_btn_explore', cost: 'activeCostEnergy' },
  [State.fogUnlockingBySelf]: { img: 'ui_btn_grey', text: 'GBMapBottom_btn_stop' },
  [State.resNormal]: { img: 'ui_btn_gold', text: 'GBMapBottom_btn_collect', cost: 'lootCostEnergy' },
  [State.resOwnMyGuild]: { img: 'ui_btn_gold', text: 'GBMapBottom_btn_collect', cost: 'lootCostEnergy' },
  [State.resOwnSelf]: { img: 'ui_btn_gold', text: 'GBMapBottom_btn_collect', cost: 'lootCostEnergy' },
  [State.resCollectingBySelf]: { img: 'ui_btn_grey', text: 'GBMapBottom_btn_stop' },
  [State.resCollectingByOther]: { img: 'ui_btn_red', text: 'GBMapBottom_btn_attack' },
  [State.strongholdOwnMonster]: { img: 'ui_btn_red', text: 'GBMapBottom_btn_attack', cost: 'attackCostEnergy' },
  [State.strongholdOwnOtherGuild]: { img: 'ui_btn_red', text: 'GBMapBottom_btn_attack', cost: 'attackCostEnergy' },
  [State.strongholdOwnGuild]: { img: 'ui_btn_blue', text: 'GBMapBottom_btn_take' },
  [State.strongholdOwnSelf]: { img: 'ui_btn_grey', text: 'GBMapBottom_btn_leave' },
  [State.buildNormal]: { img: 'ui_btn_blue', text: 'GBMapBottom_btn_look' },
  [State.buildBeBreaking]: { img: 'ui_btn_red', text: 'GBMapBottom_btn_drive', cost: 'rescueCostEnergy' },
  [State.buildBroken]: { img: 'ui_btn_green', text: 'GBMapBottom_btn_repair', cost: 'repairCostEnergy' },
  [State.buildRepairingBySelf]: { img: 'ui_btn_grey', text: 'GBMapBottom_btn_stop' },
  [State.otherBuildNormal]: { img: 'ui_btn_red', text: 'GBMapBottom_btn_destroy', cost: 'brokenCostEnergy' },
  [State.otherBuildBeBreakingBySelf]: { img: 'ui_btn_grey', text: 'GBMapBottom_btn_stop' },
};

/** Why there is nothing to do. */
export const groundHindrances: Partial<Record<State, Text>> = {
  [State.fogUnlockingByOther]: 'GBMapBottom_no_exploring',
  [State.strongholdAtkProtect]: 'GBMapBottom_no_protected',
  [State.strongholdEmpty]: 'GBMapBottom_no_empty',
  [State.resOwnMonter]: 'GBMapBottom_no_monsters',
  [State.resOwnNone]: 'GBMapBottom_no_stronghold',
  [State.resOwnOtherGuild]: 'GBMapBottom_no_stronghold',
  [State.resCollectingByGuildSlef]: 'GBMapBottom_no_collecting',
  [State.buildRepairingByGuild]: 'GBMapBottom_no_repairing',
  [State.otherBuildRepairing]: 'GBMapBottom_no_repairing',
  [State.otherBuildBeBreakingByGuild]: 'GBMapBottom_no_breaking',
  [State.otherBuildBeBreakingByOtherGuild]: 'GBMapBottom_no_breaking',
  [State.otherBuildBroken]: 'GBMapBottom_no_broken',
};
