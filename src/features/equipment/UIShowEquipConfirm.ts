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
  confirmCallback: () => unknown;
  /** The tick is remembered until the player leaves the game: the question isn't asked again. */
  gaoQuality?: boolean;
}

/** Asks whether the player really wants to lose a valuable piece: he has to tick a box. */
export class UIShowEquipConfirm extends Panel.with({
  labDesc: Label,
  labSelectBtn: Label,
  /** The tick in its box. */
  btnSelectYes: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  protected showData!: EquipQuestion;

  override onShow(_game: GameApplication, showData: EquipQuestion) {
    this.showData = showData;
    this.labDesc.string = showData.strContent;
    this.labSelectBtn.string = showData.selectLab;
    this.isTicked = Boolean(showData.gaoQuality) && this.memory.value;
  }

  override onHide() {
    if (this.showData.gaoQuality) this.memory.value = this.isTicked;
  }

  private get memory() {
    const { sellGaoQualityEquip, fenjieGaoQualityEquip } = this.game.equipManager;
    return this.showData.isSellEquip ? sellGaoQualityEquip : fenjieGaoQualityEquip;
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
    if (this.isTicked) return this.confirm();
    this.game.guiTipsManager.showTips('notCheckedToConfirm');
  }

  protected confirm() {
    this.onBtnClosedClick();
    return this.showData.confirmCallback();
  }
}
