import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { RankedMember } from './HolidayIslandManager';

/** Everybody's place in the last match. */
export class UIActHolidayIsLandRank extends Panel.with({ UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, { list }: { list: RankedMember[] }) {
    this.UIItemsEx.setData(game, list);
  }
}
