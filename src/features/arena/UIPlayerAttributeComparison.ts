import type { GameApplication } from '../../game/GameApplication';
import { summaryProperties } from '../../items/attributes/attributeSummaries';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';
import { attributeRows } from '../profile/attributesOf';

/** Another player's attributes beside the own ones. */
export class UIPlayerAttributeComparison extends Panel.with({ UIListView }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, theirs: ReadonlyMap<number, number>) {
    const mine = summaryProperties(game);
    const rows = attributeRows(game, theirs).map(({ attributeId, num }) => {
      return { attributeId, theirs: num, mine: mine.get(attributeId) ?? 0 };
    });
    this.UIListView.setData(game, rows);
  }
}
