import { UIText } from '../../app/UIText';
import { RichText } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

const PLAIN = '#8A2C00';
const NUMBER = '#0F8E9C';

/** Asks whether universal fragments shall stand in for those that a mythic lacks. */
export class UIMythicSecondConfirmLevelUp extends Panel.with({ labCount: RichText }) {
  override depth = IPanelDepth.PanelFour;
  private confirm!: () => void;

  override onShow(_game: GameApplication, { count, confirmCallback }: { count: number; confirmCallback: () => void }) {
    this.confirm = confirmCallback;
    this.labCount.string = [
      `<color=${PLAIN}>${UIText.UIMythic_upChangePowerfulFront}</color>`,
      `<color=${NUMBER}>${count}</color>`,
      `<color=${PLAIN}>${UIText.UIMythic_upChangePowerfulLater}</color>`,
    ].join('');
  }

  onBtnConfirmClick() {
    this.confirm();
    this.onBtnClosedClick();
  }
}
