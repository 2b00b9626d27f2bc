import type { AttributeItemData } from '../../../app/AttributeItemData';
import { Node, ScrollView } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** So near to an end of the list counts as there. */
const EDGE = 10;

/** What all helping pets do for the player. */
export class UIPetHelpAttribute extends Panel.with({ proList: UIItemsEx, objNone: Node, objDown: Node, objUp: Node }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const scroller = this.proList.getComponent(ScrollView)!;
    for (const event of ['scrolling', 'sizechanged']) this.scope.listen(scroller.node, event, this.showHints);
    this.scope.listen(scroller.content, 'sizechanged', this.showHints);
    this.scope.follow(
      () => game.petManager.getAttributeRows(game.petManager.getPetHelpAttributeList()),
      (entries) => this.showEntries(entries),
    );
  }

  private showEntries(entries: AttributeItemData[]) {
    this.proList.setDataNoDestoryItems(this.game, entries);
    this.proList.node.active = entries.length > 0;
    this.objNone.active = entries.length === 0;
    this.showHints();
  }

  /** Says at either end of a long list that there is more. */
  private showHints() {
    const scroller = this.proList.getComponent(ScrollView)!;
    const most = scroller.getMaxScrollOffset().y;
    const { y } = scroller.getScrollOffset();
    this.objDown.active = most > 0 && y <= EDGE;
    this.objUp.active = most > 0 && y >= most;
  }
}
