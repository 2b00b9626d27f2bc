import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { UIEditBox, type UIEditBoxData } from '../widgets/UIEditBox';

export interface SelectNumberPanelData extends Omit<UIEditBoxData, 'cur'> {
  /** What the number is for. */
  desc: string;
  /** The lowest unless given. */
  cur?: number;
  /** Called with the number that the player agreed to. */
  confirmCallback: (count: number) => unknown;
}

/** Lets the player choose how many. */
export class SelectNumberPanel extends Panel.with({ labDesc: Label, editBox: UIEditBox }) {
  override depth = IPanelDepth.PanelThree;
  private data!: SelectNumberPanelData;

  override onShow(game: GameApplication, data: SelectNumberPanelData) {
    this.data = data;
    this.labDesc.string = data.desc;
    this.editBox.setData(game, { ...data, cur: data.cur ?? data.min });
  }

  onBtnConfirmClick() {
    const { curValue } = this.editBox;
    this.onBtnClosedClick();
    return this.data.confirmCallback(curValue);
  }
}
