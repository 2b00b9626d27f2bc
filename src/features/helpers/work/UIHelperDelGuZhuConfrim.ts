import { Button } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

interface Farewell {
  /** Called when the player has left. */
  succ?: () => void;
}

/** Asks before the player leaves his employer. */
export class UIHelperDelGuZhuConfrim extends Panel.with({ btn_comfrin: Button }) {
  override depth = IPanelDepth.PanelFour;

  override onShow({ helperManager }: GameApplication, { succ }: Farewell) {
    // Also when the answer got lost.
    this.scope.watch(
      () => helperManager.getMeHelperInfo()?.playerIdMaster,
      () => {
        this.onBtnClosedClick();
        succ?.();
      },
    );
  }

  async onBtnComfrinClick() {
    const { guiTipsManager, helperManager } = this.game;
    const id = helperManager.getMeHelperInfo()?.accountId ?? '';
    const isOver = await helperManager.getInfo()?.requestFire(id);
    if (isOver) guiTipsManager.showTips('UIHelperDelGuZhuConfrim_left');
  }
}
