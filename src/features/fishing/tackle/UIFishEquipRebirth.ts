import { UIText } from '../../../app/UIText';
import { Node } from '../../../engine';
import type { EMFishSlot, GDPropertyData } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { valuesOf } from './propertyList';

const { Diamond, Pearl } = EMValueItemId;

/** Rolls other attributes for a piece. What was rolled waits until the player takes it or rolls again. */
export class UIFishEquipRebirth extends UIItemTemplate.with({
  oldList: UIItemsEx,
  newList: UIItemsEx,
  labCost: UICostIdNumTemplate,
  /** Ticks that he pays in diamonds. */
  selectNode: Node,
  btnReplace: Node,
}) {
  /** The slot. */
  declare data: EMFishSlot;

  override dataChanged() {
    const { game, scope } = this;
    const { fishManager } = game;
    const equip = fishManager.getEquipData(this.data);
    if (!equip) return;
    scope.bind(this.selectNode, 'active', () => this.paysDiamonds);
    scope.follow(
      () => [this.currency, this.price],
      () => this.labCost.setData(game, this.currency, this.price, true),
    );
    scope.follow(
      () => valuesOf(equip.randProperties),
      () => this.oldList.setDataNoDestoryItems(game, equip.randProperties.values()),
    );
    scope.follow(
      () => valuesOf(this.rolled),
      () => this.newList.setData(game, this.rolled.values()),
    );
    scope.bind(this.btnReplace, 'active', () => this.isPending);
  }

  /** The last roll was for this piece. */
  private get isPending() {
    return this.game.fishManager.fishBaseData?.recoinLastSlot === this.data;
  }

  private get rolled(): ReadonlyMap<number, GDPropertyData> {
    return this.isPending ? this.game.fishManager.fishBaseData!.recoinProperties : new Map();
  }

  private get currency() {
    return this.game.fishManager.rebirthCurrency.value;
  }

  private get paysDiamonds() {
    return this.currency === Diamond;
  }

  private get price() {
    const { fishManager } = this.game;
    const { templateId, quality } = fishManager.getEquipData(this.data)!;
    return this.paysDiamonds
      ? fishManager.getRebirthCostDiamond(templateId, quality)
      : fishManager.getRebirthCost(templateId, quality);
  }

  onBtnSelectUseClick() {
    this.game.fishManager.saveRebirthUseItemId(this.paysDiamonds ? Pearl : Diamond);
  }

  async onBtnRebirthClick() {
    const { fishManager, guiTipsManager, rootModel } = this.game;
    const { currency, paysDiamonds, price } = this;
    if (!(await this.mayLoseRoll())) return;
    if (rootModel.getItemCount(currency) < price) {
      guiTipsManager.showTips(paysDiamonds ? 'diamondsNotEnough' : 'UIFishEquipLv_zzbz');
      return;
    }
    await fishManager.reqRebirth(this.data, paysDiamonds);
  }

  /** Asks when the last roll, for whichever piece, has something rare. */
  private async mayLoseRoll() {
    const { fishManager, guiManager } = this.game;
    const { recoinLastSlot, recoinProperties } = fishManager.fishBaseData!;
    const waiting = fishManager.getEquipData(recoinLastSlot) ? [...recoinProperties.values()] : [];
    if (!waiting.some(({ type }) => fishManager.isSpeacialRebirthPro(type))) return true;
    return guiManager.showConfirm({
      strContent: this.paysDiamonds ? UIText.UIFishEquipLv_warn_wy : UIText.UIFishEquipLv_warn_xy,
      strBtnComfirml: UIText.xilian,
      strBtnCancel: UIText.cancel,
      showTwoBtns: true,
    });
  }

  onBtnReplaceClick() {
    return this.game.fishManager.reqRebirthReplace();
  }
}
