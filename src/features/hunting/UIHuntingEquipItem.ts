import type { EMEquipSlot } from '../../generated/records';
import { UITools } from '../../ui/UITools';
import { EquipSlotView } from '../equipment/EquipSlotView';

/** A slot of the hunter's own gear. A tap describes the piece. */
export class UIHuntingEquipItem extends EquipSlotView<EMEquipSlot> {
  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    this.scope.follow(
      () => this.piece,
      (piece) => {
        this.objHave.active = piece !== null;
        this.objNoHave.active = piece === null;
        this.showPiece(this.data, piece?.templateId);
      },
    );
    this.watchLevel(() => this.piece?.level ?? 0);
  }

  private get piece() {
    return this.game.huntingManager.getEquipByEMEquipSlot(this.data);
  }

  onBtnClick() {
    const { game, piece: item } = this;
    if (item) game.guiManager.pushPanelFrom(this, 'UIHuntingShowEquip', { item });
    else game.guiTipsManager.showTips('thisPosNoEquip');
  }
}
