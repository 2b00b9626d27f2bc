import { Button } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

interface Farewell {
  /** Called when the player has left. */
  succ?: () => void;
}

/** Asks before the player leaves his employer. */
export class UIHelperDelGuZhuConfrim extends Panel.with({ btn_comfrin: Button }) {
  override showMask = true;
  override depth = IPanelDepth.PanelFour;
  private farewell!: Farewell;

  override onShow(_game: GameApplication, farewell: Farewell) {
    this.farewell = farewell;
  }

  async onBtnComfrinClick() {
    const { guiTipsManager, helperManager } = this.game;
    const id = helperManager.getMeHelperInfo()?.accountId ?? '';
    const isOver = await send(async () => helperManager.getInfo()?.requestFire(id));
    if (!isOver) return;
    guiTipsManager.showTips('UIHelperDelGuZhuConfrim_left');
    if (this.isValid) this.onBtnClosedClick();
    this.farewell.succ?.();
  }
}
