import type { GameApplication } from '../../game/GameApplication';
import type { UIItemsEx } from '../../ui/lists/UIItemsEx';
import type { Panel } from '../../ui/Panel';

/** Shows the goods of a shop, also those that come while the player looks. */
export function showGoods(game: GameApplication, { scope }: Panel, list: UIItemsEx, shop: () => number) {
  const { shopManager } = game;
  scope.follow(
    () => shopManager.getShoopGoods(shop()).map(({ info }) => info),
    () => list.setData(game, shopManager.getShoopGoods(shop())),
  );
}
