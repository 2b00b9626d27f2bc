import { delay } from '../../app/time';
import { Button } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDMythicLog } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

/** More draws than the panel has room for. */
const AT_ONCE = 8;

/** The player's last draws, the latest first. */
export class UIMythicLog extends Panel.with({ btnClosed: Button, UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { mythicsManager, tesselManager } = game;
    const logs = tesselManager.getEntities(mythicsManager.info?.logs.values());
    logs.sort((a, b) => b.createdAt - a.createdAt);
    this.UIItemsEx.setData(game, logs.slice(0, AT_ONCE));
    this.addOthers(logs.slice(AT_ONCE));
  }

  /** One in each frame: all of them at once would hold the screen up. */
  private async addOthers(logs: GDMythicLog[]) {
    for (const log of logs) {
      await delay(0);
      if (!this.isValid) return;
      this.UIItemsEx.add(log);
    }
  }
}
