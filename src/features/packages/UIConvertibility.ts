import { UIText } from '../../app/UIText';
import { Button, EditBox } from '../../engine';
import { claim } from '../../items/rewards/claim';
import { Panel } from '../../ui/Panel';

/** Redeems gift codes. */
export class UIConvertibility extends Panel.with({ editBoxConvertibility: EditBox, btnConvert: Button }) {
  static override prefabUrl = 'prefabs/panels_new/UIConvertibility';
  override closesOutside = true;

  override onShow() {
    this.editBoxConvertibility.placeholder = UIText.UIConvertibility_input;
    this.onChange();
  }

  /** Without a code there is nothing to redeem. */
  onChange() {
    this.btnConvert.interactable = this.editBoxConvertibility.string !== '';
  }

  /** The code goes as it was typed: only the server knows what is one. */
  async onBtnConvertClick() {
    const code = this.editBoxConvertibility.string;
    if (!code) return;
    await claim(this.game, () => this.game.rootModel.player!.requestUseGiftCard(code));
  }
}
