import { Node, RichText } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIFishBaseType } from '../../generated/records';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { closeWhenOver } from './closeWhenOver';

export interface UIFishSellConfirmData {
  /** The question, with rich-text marks. */
  strContent: string;
  confirmCallback?: (() => unknown) | null;
  /** Run by whatever closes the panel but the confirm button. */
  cancelCallback?: (() => void) | null;
  len: number;
  templateId: number;
  /** Of the holiday island's aquarium. */
  isHolidayAct?: boolean;
}

/** Asks before a fish of the aquarium is given away, and shows what it brings. */
export class UIFishSellConfirm extends Panel.with({
  richTextContent: RichText,
  priceList: UIItemsEx,
  /** In place of a price. */
  desc: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  private data!: UIFishSellConfirmData;

  override onShow(game: GameApplication, data: UIFishSellConfirmData) {
    this.data = data;
    const mode = game.fishManager.getMode(data.isHolidayAct ? UIFishBaseType.holidayIsLand : UIFishBaseType.fish);
    const isKnown = mode.getFishConf(data.templateId) !== undefined;
    const awards = mode.getFishSellAwardInfo(data.templateId, data.len, true);
    this.priceList.setData(
      game,
      awards.map(({ itemId, price }) => new ItemIconInfoEx(game, itemId, price)),
    );
    this.desc.active = isKnown && mode.isDeliver && awards.length === 0;
    this.priceList.node.active = isKnown && !this.desc.active;
    this.richTextContent.string = isKnown ? data.strContent : '';
    closeWhenOver(this, mode, () => this.onBtnCancelClick());
  }

  onBtnConfirmClick() {
    this.onBtnClosedClick();
    return this.data.confirmCallback?.();
  }

  onBtnCancelClick() {
    this.data.cancelCallback?.();
    this.onBtnClosedClick();
  }
}
