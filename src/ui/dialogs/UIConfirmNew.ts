/*
 * Adds a title to the confirm dialog and leaves its question, buttons and closing to the base
 * class.
 */
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIConfirm, type UIConfirmData } from './UIConfirm';

export interface UIConfirmNewData extends Omit<UIConfirmData, 'isUseRichText'> {
  strTitle: string;
}

/** The same question under a title. */
export class UIConfirmNew extends UIConfirm.with({ labTitle: Label }) {
  /**
   * Needed because `UIConfirm` sets `shown` on the class of the instance.
   */
  static override shown: UIConfirmNew | null = null;

  override onShow(game: GameApplication, data: UIConfirmNewData) {
    super.onShow(game, data);
    this.labTitle.string = data.strTitle;
  }
}
