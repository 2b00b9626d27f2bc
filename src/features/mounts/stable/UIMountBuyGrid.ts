import { Button } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { Panel } from '../../../ui/Panel';
import { cellPrice } from '../mountRules';

/** Asks before the player pays for another cell. */
export class UIMountBuyGrid extends Panel.with({ cost: UICostIdNumTemplate, btnBuy: Button }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    this.cost.setData(game, EMValueItemId.Diamond, this.price, true);
    // Also when the answer that told of it was lost: the next cell costs more.
    this.closeOnChange(() => game.mountManager.mountsInfo?.slotCount);
  }

  private get price() {
    return cellPrice(this.game.mountManager.mountsInfo?.slotCount ?? 1);
  }

  async onBtnBuyClick() {
    const { guiTipsManager, mountManager, rootModel } = this.game;
    const { mountsInfo } = mountManager;
    if (!mountsInfo || !rootModel.IsEnough(EMValueItemId.Diamond, this.price, true)) return;
    await mountsInfo.requestBuyMountsSlot();
    guiTipsManager.showTips('tips_UIMount_newCell');
  }
}
