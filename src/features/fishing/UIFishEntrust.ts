import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';
import { UIEntrustFunctionButton } from '../boxes/UIEntrustFunctionButton';
import { UIEntrustQualityPopListItem } from '../boxes/UIEntrustQualityPopListItem';

/** Settings of automatic fishing that stop for a quality in place of chosen fish. The gallery has it. */
export class UIFishEntrust extends Panel.with({
  btnQuality: UIEntrustFunctionButton,
  objQualityPopListPanel: Node,
  UIDelegeteQualityPopListItemList: [UIEntrustQualityPopListItem],
  objNewHandbookCancel: Node,
  objFishQualityCancel: Node,
  objSubmitOrderCancel: Node,
}) {
  override closesOutside = true;
  private confirm: (() => void) | undefined;

  override onShow({ fishEntrustManager }: GameApplication, { btnConfrim }: { btnConfrim?: () => void } = {}) {
    const { fishQuality, newAtlas, quality, submitOrder } = fishEntrustManager;
    const { scope } = this;
    this.confirm = btnConfrim;
    this.onBtnClsoedQualityPopListClick();
    for (const choice of this.UIDelegeteQualityPopListItemList) {
      choice.onShow((index) => {
        quality.value = index;
        this.save();
        this.onBtnClsoedQualityPopListClick();
      });
      scope.follow(
        () => quality.value === choice.index,
        (isChosen) => choice.showSelect(isChosen),
      );
    }
    scope.bind(this.btnQuality.lab, 'string', () => fishEntrustManager.getQualityPopBtnName(quality.value));
    scope.bind(this.objNewHandbookCancel, 'active', () => newAtlas.value);
    scope.bind(this.objFishQualityCancel, 'active', () => fishQuality.value);
    scope.bind(this.objSubmitOrderCancel, 'active', () => submitOrder.value);
  }

  private save() {
    this.game.fishEntrustManager.onSaveEntrustData();
  }

  onBtnQualityClick() {
    this.btnQuality.setPress();
    this.objQualityPopListPanel.active = true;
  }

  onBtnClsoedQualityPopListClick() {
    this.btnQuality.setCommom();
    this.objQualityPopListPanel.active = false;
  }

  /** The rows for records and for the atlas only save what there is. */
  onBtnNewRecord() {
    this.save();
  }

  onBtnFishQualityCancel() {
    const { fishQuality } = this.game.fishEntrustManager;
    fishQuality.value = !fishQuality.value;
    this.save();
  }

  onBtnSubmitOrderCancel() {
    const { submitOrder } = this.game.fishEntrustManager;
    submitOrder.value = !submitOrder.value;
    this.save();
  }

  onBtnConfrimClick() {
    this.game.fishEntrustManager.onEntrustStart();
    this.confirm?.();
    this.onBtnClosedClick();
  }
}
