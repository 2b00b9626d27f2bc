import type { AttributeItemData } from '../../app/AttributeItemData';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { HuntingPanel } from './HuntingPanel';

/** What the player's attributes have become, before he goes to the hunt. */
export class UIHuntingAttributeConversion extends HuntingPanel.with({ UIItemsEx }) {
  private closedfunc!: () => void;

  override onShow(game: GameApplication, { list, closedfunc }: { list: AttributeItemData[]; closedfunc: () => void }) {
    this.closedfunc = closedfunc;
    this.UIItemsEx.setData(game, list);
  }

  onBtnOKClick() {
    this.closedfunc();
    this.onBtnClosedClick();
  }
}
