import type { EMFunctionType } from '../../app/EMFunctionType';
import { SLOT_FUNCTIONS } from '../../app/slotFunctions';
import { UIText } from '../../app/UIText';
import { watchNews } from '../../app/watchNews';
import { Node } from '../../engine';
import { EMEquipSlot } from '../../generated/records';
import { UITools } from '../../ui/UITools';
import { EquipSlotView } from './EquipSlotView';

/** What an unlocked slot is announced as. */
const NAMES: Partial<Record<EMEquipSlot, keyof typeof UIText>> = {
  [EMEquipSlot.Pet]: 'pet',
  [EMEquipSlot.Mounts]: 'mount',
  [EMEquipSlot.GemSlot]: 'gem',
  [EMEquipSlot.Wing]: 'wing',
  [EMEquipSlot.Mythic]: 'shenqi',
};

/** A slot of the player's own equipment. A tap describes what he wears there, or leads into the slot's feature. */
export class UIMainEquipItem extends EquipSlotView.with({ objRed: Node }) {
  declare data: EMEquipSlot;
  /** The player has just unlocked the feature and not looked at it yet. */
  private isNew = false;

  override addListener() {
    UITools.AddButtonEvent(this.btn, this.onBtnClick, this, true, this.game);
  }

  override dataChanged() {
    const { game, data: slot, scope } = this;
    const { playerManager } = game;
    const type = SLOT_FUNCTIONS[slot];
    this.objRed.active = false;
    if (type !== undefined) this.watchFeature(type);
    scope.follow(
      () => this.gdItem,
      (piece) => {
        if (type === undefined) this.showFilled(piece !== null);
        if (slot !== EMEquipSlot.Pet) this.showPiece(slot, piece?.templateId);
      },
    );
    if (slot === EMEquipSlot.Pet) {
      this.watchPet();
      return;
    }
    this.watchBadges(slot, () => {
      const enchantment = playerManager.enchants.get(slot);
      return {
        level: playerManager.getEquipLevel(slot),
        enchantLevel: enchantment?.level ?? 0,
        enchantEndAt: enchantment?.endAt ?? 0,
        appearance: playerManager.appearances.get(slot),
      };
    });
  }

  private get gdItem() {
    return this.game.playerManager.getEquipByEMEquipSlot(this.data);
  }

  private showFilled(isFilled: boolean) {
    this.objHave.active = isFilled;
    this.objNoHave.active = !isFilled;
  }

  /** Looks empty until the feature is unlocked, which is announced. */
  private watchFeature(type: EMFunctionType) {
    const { functionManager, messagePromptManager } = this.game;
    const isOpen = () => functionManager.IsOpen(type);
    this.scope.follow(isOpen, (isOpen) => this.showFilled(isOpen));
    watchNews(this.game, this.scope, isOpen, (isOpen) => {
      if (!isOpen) return;
      this.isNew = this.objRed.active = true;
      messagePromptManager.onNewFunctionOpen(UIText[NAMES[this.data]!]);
    });
    this.scope.follow(
      () => functionManager.isRed(type),
      (isRed) => {
        this.objRed.active = isRed || this.isNew;
      },
    );
  }

  private watchPet() {
    const { petManager } = this.game;
    this.scope.follow(
      () => petManager.getInBattlePetData()?.templateId,
      (templateId) => this.showPet(templateId),
    );
    this.watchLevel(() => petManager.getInBattlePetData()?.level ?? 0);
  }

  async onBtnClick() {
    const { game, data: slot, gdItem } = this;
    const { functionManager, guiManager, guiTipsManager } = game;
    const type = SLOT_FUNCTIONS[slot];
    if (type === undefined) {
      if (gdItem) guiManager.pushPanel('UIEquipTips', { target: gdItem, gdBattleTarget: null });
      else guiTipsManager.showTips('thisPosNoEquip');
      return;
    }
    if (!(await functionManager.enter(type, this.panelData))) return;
    this.isNew = false;
    this.objRed.active = functionManager.isRed(type);
  }

  /** What the feature's panel gets. */
  private get panelData() {
    const target = this.gdItem;
    switch (this.data) {
      case EMEquipSlot.GemSlot:
        return { target, tuzhi: target };
      case EMEquipSlot.Mounts:
        return { self: true, target };
      case EMEquipSlot.Pet:
        return { target: null };
      case EMEquipSlot.Wing:
        return { target };
      default:
        return undefined;
    }
  }
}
