import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { UIList } from '../lists/UIList';
import { UIPopListCtr } from '../lists/UIPopListCtr';
import { Panel } from '../Panel';
import { GALLERY } from './samples';

const ROWS = 10_000;

/** A list that snaps, a very long one, and drop-down choices that refill it. */
export class UIListGallery extends Panel.with({
  kind: UIPopListCtr,
  order: UIPopListCtr,
  cells: UIList,
  list: UIList,
}) {
  override showMask = false;
  static override prefabUrl = 'prefabs/dev/UIListGallery';
  static override bundleName = GALLERY;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const texts = ['A', 'B', 'C', 'D'];
    const choices = new Map(texts.map((text, index) => [index, text]));
    const fill = (text: string) => this.list.setData(game, new Array(ROWS).fill(text));
    this.cells.setData(game, new Array(30).fill(''));
    this.order.setData(game, choices, 0, () => {});
    this.kind.setData(game, choices, 0, (index) => fill(texts[index]));
  }
}
