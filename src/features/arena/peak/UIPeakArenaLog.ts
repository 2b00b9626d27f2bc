import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { showAttacks } from '../attacksOf';
import { UIPeakArenaFightTime } from './UIPeakArenaFightTime';

/** Who has attacked the player in the peak arena. */
export class UIPeakArenaLog extends Panel.with({ UIPeakArenaFightTime, UIListView, objNullPanel: Node }) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { peakArenaManager } = game;
    this.UIPeakArenaFightTime.updateItem(game, null);
    showAttacks(game, this, peakArenaManager.getInfo()?.robbedLog, peakArenaManager.oldPvpCreatedAt);
  }
}
