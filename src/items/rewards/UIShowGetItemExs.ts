import type { GameApplication } from '../../game/GameApplication';
import type { ItemIconInfoExOnly } from '../icons/ItemIconInfoExOnly';
import { ObtainedItemsPanel } from './ObtainedItemsPanel';

/** Lists rewards that a feature describes itself. */
export class UIShowGetItemExs extends ObtainedItemsPanel {
  override onShow(_game: GameApplication, { target }: { target: ItemIconInfoExOnly[] }) {
    this.showItems(target);
  }
}
