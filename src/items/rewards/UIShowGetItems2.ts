import type { GameApplication } from '../../game/GameApplication';
import { ObtainedItemsPanel } from './ObtainedItemsPanel';
import type { UIShowGetItem2Data } from './UIShowGetItem2Data';

/** Lists the prizes of a draw. */
export class UIShowGetItems2 extends ObtainedItemsPanel {
  override onShow(_game: GameApplication, { list }: { list: UIShowGetItem2Data[] }) {
    this.showItems(list);
  }
}
