import type { GameApplication } from '../../game/GameApplication';
import { type EquipQuestion, UIShowEquipConfirm } from './UIShowEquipConfirm';

/** Asks whether the player wants to lose a better piece than the worn one; with the tick not again until he leaves the game. */
export class UIShowEquipConfirm2 extends UIShowEquipConfirm {
  override onShow(game: GameApplication, showData: EquipQuestion) {
    super.onShow(game, { ...showData, gaoQuality: true });
  }

  override onBtnConfirmClick() {
    return this.confirm();
  }
}
