import { EMBundleName } from '../../../app/EMBundleName';
import type { GameApplication } from '../../../game/GameApplication';
import type { ItemCard } from '../../../items/trade/ItemCard';

/** How the market's dialogs show an item. */
export function itemCard(game: GameApplication, id: number): ItemCard {
  const row = game.staticConfig.getItemConfigById(id);
  return {
    id,
    name: row?.name ?? '',
    icon: row?.icon ?? '',
    bundleName: EMBundleName.Fireworks,
  };
}
