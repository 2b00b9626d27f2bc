import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

interface Question {
  /** Once, however the panel is left. */
  callback(attacks: boolean): void;
}

/** Asks a protected player whether he attacks all the same. */
export class UIFightListSecondConfrim extends Panel {
  override depth = IPanelDepth.PanelThree;
  private attacks = false;
  private question!: Question;

  override onShow(_game: GameApplication, question: Question) {
    this.question = question;
  }

  onBtnConfrimClick() {
    this.attacks = true;
    this.onBtnClosedClick();
  }

  override onHide() {
    this.question.callback(this.attacks);
  }
}
