import type { EMFunctionType } from '../../app/EMFunctionType';
import type { Node } from '../../engine';
import type { Panel } from '../Panel';
import { UITools } from '../UITools';
import { UIMainFunctionActiveBtn } from './UIMainFunctionActiveBtn';
import { UIMainFunctionBtn } from './UIMainFunctionBtn';

/** Brings the function tiles in a part of a panel to life: each follows its function, and a tap calls back with it. */
export function showFunctions({ game }: Panel, place: Node, onTap: (type: EMFunctionType) => void) {
  const tiles = [
    ...place.getComponentsInChildren(UIMainFunctionBtn),
    ...place.getComponentsInChildren(UIMainFunctionActiveBtn),
  ];
  for (const tile of tiles) {
    // The layout says which function; whoever placed a tile without one fills it himself.
    if (tile.data === null) continue;
    tile.updateItem(game, tile.data);
    UITools.AddButtonEvent(tile.btn, () => onTap(tile.data), tile, true, game);
  }
}
