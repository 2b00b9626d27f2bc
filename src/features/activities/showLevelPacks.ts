import type { GameApplication } from '../../game/GameApplication';
import type { UIItemsEx } from '../../ui/lists/UIItemsEx';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';
import { UIActivityShopCheckItemData } from './UIActivityShopCheckItemData';

/** Shows gift packs that open with levels (`LevelPackRow`), each beside the way to the next one. */
export function showLevelPacks(
  game: GameApplication,
  list: UIItemsEx,
  packs: readonly ShopGoodsEntry[],
  rowOf = (pack: ShopGoodsEntry) => new UIActivityShopCheckItemData(pack),
) {
  game.shopManager.checkFundList(packs);
  list.setDataNoDestoryItems(game, packs.map(rowOf));
}
