import { Layout, type Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemTemplate } from './UIItemTemplate';

/** Brings rows in line with a list: row i shows element i, missing rows are made, surplus ones destroyed. */
export function fillRows(
  game: GameApplication,
  rows: Node[],
  list: Iterable<unknown> | null | undefined,
  parent: Node,
  make: () => Node,
) {
  const elements = [...(list ?? [])];
  for (const row of rows.splice(elements.length)) row.destroy();
  elements.forEach((element, index) => {
    let row = rows[index];
    if (!row) {
      row = make();
      row.active = true;
      rows.push(parent.addChild(row));
    }
    row.getComponent(UIItemTemplate)?.updateItem(game, element);
  });
  // Whoever asks for its size next gets the new one.
  parent.getComponent(Layout)?.updateLayout();
}

/** Shows what belongs to a list with rows, or to one without. */
export function showEmptyState(rows: Node[], objHaveItems: Node | null, objNoHaveItems: Node | null) {
  if (objHaveItems) objHaveItems.active = rows.length > 0;
  if (objNoHaveItems) objNoHaveItems.active = rows.length === 0;
}
