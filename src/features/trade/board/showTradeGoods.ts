import type { Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';

/** Shows a kind of goods. False for one that the game data doesn't know. */
export function showTradeGoods(game: GameApplication, goodsId: number, icon: Sprite, labName?: Label): boolean {
  const row = game.staticConfig.getTradeGoodsConfigById(goodsId);
  icon.image = row?.icon ?? '';
  if (labName) labName.string = row?.name ?? '';
  return row !== undefined;
}
