import { countText } from '../../app/amounts';
import type { CostIdNumData } from '../../app/DataTypes';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

interface Hire {
  playerCount: number;
  costData: CostIdNumData;
  /** When the player agrees and can pay. */
  callback(): unknown;
}

/** Asks whether to hire workers at this price. */
export class UIHomeAddWorkerConfrim extends Panel.with({ labCount: Label, cost: UICostIdNumTemplate }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  private hire!: Hire;

  override onShow(game: GameApplication, hire: Hire) {
    this.hire = hire;
    this.labCount.string = countText(hire.playerCount);
    this.cost.setData(game, hire.costData.costId, hire.costData.costNum, true);
  }

  async onBtnConfirmClick() {
    const { callback, costData } = this.hire;
    if (!this.game.rootModel.IsEnough(costData.costId, costData.costNum, true)) return;
    await callback();
    if (this.isValid) this.onBtnClosedClick();
  }
}
