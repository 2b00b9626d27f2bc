import type { Row } from '../../app/data';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { rewardItems } from '../../items/rewards/rewardItems';
import { placeNear } from '../../ui/helpers/placeNear';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

interface SetOffAward {
  row: Row<'FireworksFire'>;
  /** What was tapped. */
  near: Node;
}

/** Tells what setting off brings. */
export class UIActFireWorksSetOffAwardPro extends Panel.with({
  panel: Node,
  /** What the show is worth. */
  labShow: Label,
  fixed: UIItemsEx,
  random: UIItemsEx,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { near, row }: SetOffAward) {
    this.labShow.string = `+${row.showPoint}`;
    this.fixed.setData(game, rewardItems(row.fixedIds, row.fixedCount));
    this.random.setData(game, rewardItems(row.randomIds, row.randomCount));
    placeNear(this.panel, near);
  }
}
