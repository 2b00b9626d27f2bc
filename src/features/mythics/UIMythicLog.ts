import { Button } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

/** The player's last draws, the latest first. */
export class UIMythicLog extends Panel.with({ btnClosed: Button, UIItemsEx }) {
  override showMask = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { mythicsManager, tesselManager } = game;
    const logs = [...(mythicsManager.info?.logs.values() ?? [])].flatMap(
      (address) => tesselManager.getEntity(address) ?? [],
    );
    this.UIItemsEx.setData(
      game,
      logs.sort((a, b) => b.createdAt - a.createdAt),
    );
  }
}
