import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { type Chances, showPrizes } from './showPrizes';
import type { UIActivityRewardListItemData } from './UIActivityRewardListItemData';

/** Shows what can be won, and how likely it is. */
export class UIActivityRewardListNew extends Panel.with({ UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  /** `map` has the prizes by their quality: `getActivityRewardMap` of the activities' manager. */
  override onShow(
    game: GameApplication,
    { map, ...chances }: Chances & { map: ReadonlyMap<number, readonly UIActivityRewardListItemData[]> },
  ) {
    showPrizes(game, this.UIItemsEx, chances, (quality) => map.get(quality));
  }
}
