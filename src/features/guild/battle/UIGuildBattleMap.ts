import type { GameApplication } from '../../../game/GameApplication';
import { Panel } from '../../../ui/Panel';

/** The battle's screen. */
export class UIGuildBattleMap extends Panel {
  override onShow({ gbMapManager }: GameApplication, { loadComplete }: { loadComplete: () => void }) {
    gbMapManager.battlePanelShowSet.add(UIGuildBattleMap.prefabUrl);
    loadComplete();
  }

  override onHide() {
    this.game.gbMapManager.battlePanelShowSet.delete(UIGuildBattleMap.prefabUrl);
  }
}
