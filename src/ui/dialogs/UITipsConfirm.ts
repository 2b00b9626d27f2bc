import { Label, Node, RichText, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';

export interface UITipsConfirmData {
  /** Called once, when the dialog closes: whether "not again today" is ticked, and whether the player agreed. */
  cb: (toggleStatus: boolean, suc: boolean) => void;
  /** The question. */
  descO: string;
  /** How much, beside the picture of what is spent. */
  descT: string;
  /** Name of that picture. */
  sprite: string;
  /** Ticked at the start. */
  isToggle?: boolean;
  /** One more line, with rich-text marks. */
  richTextDesc?: string;
}

/** Asks before something is spent. */
export class UITipsConfirm extends Panel.with({
  labQuestion: Label,
  spIcon: Sprite,
  labAmount: Label,
  richTextDesc: RichText,
  /** The tick in "not again today". */
  toggleSelect: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  private data!: UITipsConfirmData;
  private isConfirmed = false;

  override onShow(game: GameApplication, data: UITipsConfirmData) {
    this.data = data;
    this.labQuestion.string = data.descO;
    this.labAmount.string = data.descT;
    game.atlasManager.AttachImage(this.spIcon, data.sprite);
    this.richTextDesc.node.active = !!data.richTextDesc;
    this.richTextDesc.string = data.richTextDesc ?? '';
    this.toggleSelect.active = !!data.isToggle;
  }

  override onHide() {
    this.data.cb(this.toggleSelect.active, this.isConfirmed);
  }

  onBtnSelectClick() {
    this.toggleSelect.active = !this.toggleSelect.active;
  }

  onBtnConfirmClick() {
    this.isConfirmed = true;
    this.onBtnClosedClick();
  }
}
