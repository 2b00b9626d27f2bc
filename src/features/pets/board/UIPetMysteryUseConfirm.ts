import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Node, RichText } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { getItemQualityTextAndColor } from '../../../items/itemQuality';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { totalExp } from '../levels';
import { UIPetAni } from '../UIPetAni';

interface MysteryUse {
  /** Once, when the panel closes: whether he agrees. */
  func: (isSure: boolean) => void;
  /** Client slot ids. */
  mysterySlot: number;
  targetSlot: number;
}

/** Shows what a mystery pet makes of another one, and asks twice: both are lost. */
export class UIPetMysteryUseConfirm extends Panel.with({
  labDesc: RichText,
  lostAni: UIPetAni,
  newAni: UIPetAni,
  /** The tick. */
  toggle: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  private data!: MysteryUse;
  private result = false;

  override onShow(game: GameApplication, data: MysteryUse) {
    this.data = data;
    this.toggle.active = false;
    const { petManager, staticConfig } = game;
    // He agrees to these two, not to whoever stands there next.
    this.closeOnChange(() => [data.mysterySlot, data.targetSlot].map((slot) => petManager.getPetDataBySlot(slot)?.id));
    const pet = petManager.getPetDataBySlot(data.targetSlot);
    const lost = petManager.getPetConfBySlot(data.targetSlot);
    const mystery = petManager.getPetConfBySlot(data.mysterySlot);
    if (!pet || !lost || !mystery) return;
    const { exp, mysteryQualityMonster: kinds } = mystery;
    const won = staticConfig.getPetConfigById(kinds[lost.quality - 1] || kinds.at(-1)!);
    const level = petManager.getLvByExp(totalExp(staticConfig, pet) + exp);
    // Agreed with the operator: the lost pet has the larger name.
    this.labDesc.string = StringUtil.stringFormat(
      UIText.UIPetMysteryUseConfirm_desc,
      this.nameOf(lost, 36),
      `${level}${UIText.ji}`,
      won ? this.nameOf(won, 28) : '',
    );
    this.lostAni.data = { game, idx: lost.id, isBottomAlign: true, showQuality: true };
    if (won) this.newAni.data = { game, idx: won.id, isBottomAlign: true, showQuality: true };
  }

  /** In the colours of its quality. */
  private nameOf(row: Row<'Pet'>, size: number) {
    const { qualityColor, qualityOutLineColor } = getItemQualityTextAndColor(this.game, row.id);
    const name = `<color=${qualityColor}>${row.name}</color>`;
    return `<size=${size}><outline color=${qualityOutLineColor} width=3>${name}</outline></size>`;
  }

  onBtnMyConfirmClick() {
    this.toggle.active = !this.toggle.active;
  }

  onBtnSureClick() {
    if (!this.toggle.active) {
      this.game.guiTipsManager.showTips('UIPetMysteryUseConfirm_gx');
      return;
    }
    this.result = true;
    this.onBtnClosedClick();
  }

  override onHide() {
    this.data.func(this.result);
  }
}
