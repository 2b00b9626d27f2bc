import type { AttributeItemData } from '../../app/AttributeItemData';
import { Button, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDBattleTarget } from '../../generated/records';
import { summaryProperties } from '../../items/attributes/attributeSummaries';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { ScrollViewArrowVertical } from '../../ui/lists/ScrollViewArrowVertical';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { attributeRows } from './attributesOf';

/** Topic of the help table. */
const HELP = '属性详情';

/** All attributes of another player, a ready list of some, or without data those of the own player. */
export class UIPlayerOtherPros extends Panel.with({
  UIItemsEx,
  /** There is more above, and below. */
  objUp: Node,
  objDown: Node,
  btnHelp: Button,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, data?: GDBattleTarget | AttributeItemData[]) {
    const player = data instanceof GDBattleTarget ? data : null;
    this.scope.follow(
      () => (Array.isArray(data) ? data : attributeRows(game, summaryProperties(game, player))),
      (rows) => this.UIItemsEx.setDataNoDestoryItems(game, rows),
    );
    new ScrollViewArrowVertical().initWithUIItemEx(this.UIItemsEx, this.objUp, this.objDown);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf(HELP));
  }
}
