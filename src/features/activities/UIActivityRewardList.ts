import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { type Chances, showPrizes } from './showPrizes';

/** Shows what a wheel can still bring the player, and how likely it is. */
export class UIActivityRewardList extends Panel.with({ UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(
    game: GameApplication,
    { countedBy, wheelKey, ...chances }: Chances & { wheelKey: string; countedBy?: 'index' | 'id' },
  ) {
    const prizes = game.playerActivityManager.getActivityRewardList(wheelKey, countedBy);
    showPrizes(game, this.UIItemsEx, chances, (quality) => prizes[`list${quality as 1}`]);
  }
}
