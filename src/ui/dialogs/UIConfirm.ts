import { Button, guarded, Label, RichText } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { optional } from '../View';

export interface UIConfirmData {
  /** The question. */
  strContent: string;
  /** The question carries rich-text marks. */
  isUseRichText?: boolean;
  confirmCallback?: (() => void) | null;
  /** Run by the cancel button and by the close button. */
  cancelCallback?: (() => void) | null;
  /** Empty: the usual word. */
  strBtnComfirml?: string;
  strBtnCancel?: string;
  /** Shows the cancel button too. */
  showTwoBtns?: boolean;
  showBtnClsoed?: boolean;
  /** False: the buttons leave the dialog open. */
  clickCanClose?: boolean;
  /** Must be answered first, whatever else is or comes on the screen; see `Panel.isUrgent`. */
  isUrgent?: boolean;
  /** What `showConfirm` asks about: when its value changes, the question goes, unanswered. */
  about?: () => unknown;
}

/** Asks the player a question with one or two buttons. What they call may fail: the dialog closes all the same. */
export class UIConfirm extends Panel.with({
  btnClose: Button,
  btnConfirm: Button,
  btnCancel: Button,
  labBtnConfirm: Label,
  labBtnCancel: Label,
  labBtnContent: Label,
  richTextContent: optional(RichText),
}) {
  /** The one that was shown last, for managers that must close it; none as soon as any of them closes. */
  static shown: UIConfirm | null = null;
  override depth = IPanelDepth.PanelFour;
  private data!: UIConfirmData;

  override onShow(game: GameApplication, data: UIConfirmData) {
    this.data = data;
    this.kind.shown = this;
    this.isUrgent = !!data.isUrgent;
    const words = game.multilingualManager;
    this.btnClose.node.active = !!data.showBtnClsoed;
    this.btnCancel.node.active = !!data.showTwoBtns;
    this.labBtnConfirm.string = data.strBtnComfirml || words.determine;
    this.labBtnCancel.string = data.strBtnCancel || words.cancel;
    this.showQuestion(data);
  }

  private showQuestion({ strContent, isUseRichText }: UIConfirmData) {
    const field = (isUseRichText && this.richTextContent) || this.labBtnContent;
    for (const one of [this.labBtnContent, this.richTextContent]) if (one) one.node.active = one === field;
    field.string = strContent;
  }

  override onHide() {
    this.kind.shown = null;
  }

  private get kind() {
    return this.constructor as typeof UIConfirm;
  }

  onBtnConfirmClick() {
    guarded(() => this.data.confirmCallback?.());
    this.closeUnlessKept();
  }

  onBtnCancelClick() {
    guarded(() => this.data.cancelCallback?.());
    this.closeUnlessKept();
  }

  override onBtnClosedClick() {
    guarded(() => this.data.cancelCallback?.());
    this.onClosedPanel();
  }

  private closeUnlessKept() {
    if (this.data.clickCanClose !== false) this.onClosedPanel();
  }

  /** Closes the dialog without an answer. */
  onClosedPanel() {
    this.game.guiManager.closePanel(this);
  }
}
