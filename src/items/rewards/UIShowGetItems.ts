import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { ObtainedItemsPanel } from './ObtainedItemsPanel';

/** Lists won items. */
export class UIShowGetItems extends ObtainedItemsPanel {
  override onShow(_game: GameApplication, { target }: { target: GDAward[] }) {
    this.showItems(target);
  }
}
