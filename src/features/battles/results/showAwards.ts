import type { GameApplication } from '../../../game/GameApplication';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import type { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import type { Awards } from '../openBattleResult';

/** So many stand in one row; more lie in a grid that can be moved. */
const ONE_ROW = 4;

export function showAwards(game: GameApplication, row: UIItemsEx, grid: UIItemsEx, awards: Awards) {
  const isRow = awards.size <= ONE_ROW;
  row.node.active = isRow;
  grid.node.active = !isRow;
  const items = [...awards.values()].map(({ templateId, count }) => new RewardItemData(templateId, count));
  (isRow ? row : grid).setData(game, items);
}
