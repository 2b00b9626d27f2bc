import { SLOT_FUNCTIONS } from '../../app/slotFunctions';
import { UIText } from '../../app/UIText';
import { EMEquipSlot, type GDBattleTarget, type GDBattleTargetEquip } from '../../generated/records';
import { UITools } from '../../ui/UITools';
import { EquipSlotView } from './EquipSlotView';
import { UIEquipTips } from './UIEquipTips';

/** A slot of any player's equipment, to look at. */
export class UIPlayerEquipItem extends EquipSlotView<{ equipTypeId: EMEquipSlot; player: GDBattleTarget }> {
  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    const { equipTypeId: slot, player } = this.data;
    this.scope.watch(
      () => this.gdItem,
      (piece) => {
        this.objHave.active = piece !== null;
        this.objNoHave.active = piece === null;
        if (slot === EMEquipSlot.Pet) this.showPet(piece?.templateId, piece?.level ?? 0);
        else this.showPiece(slot, piece?.templateId);
      },
      { immediate: true },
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
    const { equipTypeId: slot, player: gdBattleTarget } = this.data;
    const { functionManager, guiManager, guiTipsManager } = game;
    const type = SLOT_FUNCTIONS[slot];
    if (!target) guiTipsManager.showTips(UIText.thisPosNoEquip, false);
    else if (type !== undefined) functionManager.openEntry(type, this.panelData(target));
    else guiManager.pushPanel(UIEquipTips, { target, gdBattleTarget });
  }

  /** What the panel of the slot's feature gets. */
  private panelData(target: GDBattleTargetEquip) {
    const { equipTypeId, player } = this.data;
    switch (equipTypeId) {
      case EMEquipSlot.GemSlot:
        return { target, tuzhi: target };
      case EMEquipSlot.Mounts:
        return { self: false, target };
      case EMEquipSlot.Mythic:
        return { data: target, mythicMap: player.mythicsQualityLv };
      case EMEquipSlot.Wing:
        return { target, gdBattleTarget: player };
      default:
        return { target };
    }
  }
}
