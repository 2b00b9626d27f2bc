import { Button, guarded, Label, Node, RichText, type SpriteFrame } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';

export interface UIConfirmWithTitleData {
  textTitle?: string;
  /** The question, in rich-text markup. */
  richTextDesc?: string;
  /** Gives the question the dialogs' usual size and colour. */
  useDefalutStyleDesc?: boolean;
  /** Pictures that the question shows by name. */
  imgMap?: Map<string, SpriteFrame>;
  richTextOpt?: { horizontalAlign?: 'left' | 'center' | 'right'; verticalAlign?: 'top' | 'center' | 'bottom' };
  hideCloseBtn?: boolean;
  /** No cancel button. */
  onlySure?: boolean;
  /** A tick beside the question, such as "don't remind me again". */
  toggleOpt?: { isSelect: boolean; desc?: string };
  /** Both get the state of the tick. */
  confirmCallback?: ((ticked: boolean) => void) | null;
  cancelCallback?: ((ticked: boolean) => void) | null;
  /** What `showConfirmWithTitle` asks about: when its value changes, the question goes, unanswered. */
  about?: () => unknown;
}

/** Asks a question under a title, with an optional tick. */
export class UIConfirmWithTitle extends Panel.with({
  btnSure: Button,
  btnCancel: Button,
  btnClose: Button,
  /** The tick row. */
  toggle: Node,
  selectBtn: Button,
  toggleSelect: Node,
  labToggleDesc: Label,
  richTextDesc: RichText,
  textTitle: Label,
  titleNode: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  private data!: UIConfirmWithTitleData;

  override onShow(game: GameApplication, data: UIConfirmWithTitleData) {
    this.data = data;
    this.showQuestion(data);
    this.titleNode.active = !!data.textTitle;
    this.textTitle.string = data.textTitle ?? '';
    this.btnClose.node.active = !data.hideCloseBtn;
    this.btnCancel.node.active = !data.onlySure;
    this.toggle.active = !!data.toggleOpt;
    this.toggleSelect.active = !!data.toggleOpt?.isSelect;
    this.labToggleDesc.string = data.toggleOpt?.desc ?? game.languageManager.getText('noReminder');
  }

  private showQuestion({ richTextDesc, useDefalutStyleDesc, imgMap, richTextOpt }: UIConfirmWithTitleData) {
    const field = this.richTextDesc;
    field.node.active = !!richTextDesc;
    if (!richTextDesc) return;
    if (imgMap) field.pictures = Object.fromEntries(imgMap);
    if (richTextOpt?.horizontalAlign) field.align = richTextOpt.horizontalAlign;
    if (richTextOpt?.verticalAlign) field.verticalAlign = richTextOpt.verticalAlign;
    field.string = useDefalutStyleDesc ? `<size=32><color=#8A2C00>${richTextDesc}</c></size>` : richTextDesc;
  }

  confirmClick() {
    guarded(() => this.data.confirmCallback?.(this.toggleSelect.active));
    super.onBtnClosedClick();
  }

  cancelClick() {
    this.onBtnClosedClick();
  }

  override onBtnClosedClick() {
    guarded(() => this.data.cancelCallback?.(this.toggleSelect.active));
    super.onBtnClosedClick();
  }

  selectClick() {
    this.toggleSelect.active = !this.toggleSelect.active;
  }
}
