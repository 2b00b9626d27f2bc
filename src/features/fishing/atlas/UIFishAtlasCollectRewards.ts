import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** Sets of fish, and what each does for the player once all of it has been caught. */
export class UIFishAtlasCollectRewards extends Panel.with({ list: UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication, { fetters }: { fetters: readonly number[] }) {
    this.list.setData(game, fetters);
  }
}
