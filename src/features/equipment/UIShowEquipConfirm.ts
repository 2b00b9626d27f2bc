import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

export interface EquipQuestion {
  strContent: string;
  /** Beside the tick. */
  selectLab: string;
  /** He sells the piece; else he decomposes it. */
  isSellEquip: boolean;
  confirmCallback: () => void;
  /** The tick is remembered until the next start: the question isn't asked again. */
  gaoQuality?: boolean;
}

/** Asks whether the player really wants to lose a valuable piece: he has to tick a box. */
export class UIShowEquipConfirm extends Panel.with({
  labDesc: Label,
  labSelectBtn: Label,
  /** The tick in its box. */
  btnSelectYes: Node,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelThree;
  protected showData!: EquipQuestion;

  override onShow(game: GameApplication, showData: EquipQuestion) {
    this.showData = showData;
    this.labDesc.string = showData.strContent;
    this.labSelectBtn.string = showData.selectLab;
    this.isTicked = Boolean(showData.gaoQuality) && game.equipManager[this.memory];
  }

  override onHide() {
    if (this.showData.gaoQuality) this.game.equipManager[this.memory] = this.isTicked;
  }

  private get memory() {
    return this.showData.isSellEquip ? 'sellGaoQualityEquip' : 'fenjieGaoQualityEquip';
  }

  protected get isTicked() {
    return this.btnSelectYes.active;
  }

  protected set isTicked(ticked: boolean) {
    this.btnSelectYes.active = ticked;
  }

  onBtnSelectClick() {
    this.isTicked = !this.isTicked;
  }

  onBtnConfirmClick() {
    if (this.isTicked) this.confirm();
    else this.game.guiTipsManager.showTips('notCheckedToConfirm');
  }

  protected confirm() {
    this.onBtnClosedClick();
    this.showData.confirmCallback();
  }
}
