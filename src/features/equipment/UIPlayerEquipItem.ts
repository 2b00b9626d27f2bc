import { EMEquipSlot, type GDBattleTarget, type GDBattleTargetEquip } from '../../generated/records';
import { UITools } from '../../ui/UITools';
import { EquipSlotView } from './EquipSlotView';

/** A slot of any player's equipment, to look at. */
export class UIPlayerEquipItem extends EquipSlotView<{ equipTypeId: EMEquipSlot; player: GDBattleTarget }> {
  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    const { equipTypeId: slot, player } = this.data;
    this.scope.follow(
      () => this.gdItem,
      (piece) => {
        this.objHave.active = piece !== null;
        this.objNoHave.active = piece === null;
        if (slot === EMEquipSlot.Pet) this.showPet(piece?.templateId);
        else this.showPiece(slot, piece?.templateId);
      },
    );
    this.watchBadges(slot, () => ({
      level: this.gdItem?.level ?? 0,
      enchantLevel: this.gdItem?.enchantsLevel ?? 0,
      enchantEndAt: this.gdItem?.enchantsEndAt ?? 0,
      appearance: player.appearances.get(slot),
    }));
  }

  private get gdItem() {
    const { equipTypeId, player } = this.data;
    return this.game.playerManager.getEquipByOtherPlayerEMEquipSlot<GDBattleTargetEquip>(equipTypeId, player);
  }

  onBtnClick() {
    const { game, gdItem: target } = this;
    if (target) this.describe(target);
    else game.guiTipsManager.showTips('thisPosNoEquip');
  }

  /** Others may look, whatever they have unlocked themselves. */
  private describe(target: GDBattleTargetEquip) {
    const { guiManager } = this.game;
    const { equipTypeId, player } = this.data;
    switch (equipTypeId) {
      case EMEquipSlot.GemSlot:
        return guiManager.pushPanel('UIGemTips', { target, tuzhi: target });
      case EMEquipSlot.Mounts:
        return guiManager.pushPanel('UIMountTips', { self: false, target });
      case EMEquipSlot.Mythic:
        return guiManager.pushPanel('UIMythicTipsOtherPLayer', { data: target, mythicMap: player.mythicsQualityLv });
      case EMEquipSlot.Wing:
        return guiManager.pushPanel('UIWingTips', { target, gdBattleTarget: player });
      case EMEquipSlot.Pet:
        return guiManager.pushPanel('UIPetEnterTips', { target });
      default:
        return guiManager.pushPanel('UIEquipTips', { target, gdBattleTarget: player });
    }
  }
}
