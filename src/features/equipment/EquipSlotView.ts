import { levelText } from '../../app/amounts';
import { StringDefine } from '../../app/StringDefine';
import { Button, Label, Node, Skeleton, Sprite } from '../../engine';
import { EMEquipSlot } from '../../generated/records';
import { showPicture } from '../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { getItemRow } from '../../items/itemRows';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';
import { showRareLight } from './showRareLight';

/** What a slot shows besides its piece. */
export interface SlotBadges {
  /** Of the piece; 0 shows none. */
  level: number;
  enchantLevel: number;
  /** End of the enchantment's active period in epoch ms; 0: none. */
  enchantEndAt: number;
  /** The look that is worn instead (row of Item). */
  appearance: number | undefined;
}

/** Slots that tell when another look than the piece's own is chosen. */
const MARKS_LOOK: readonly EMEquipSlot[] = [EMEquipSlot.Weapon, EMEquipSlot.Shield, EMEquipSlot.Helmet];

/** Pictures of slots that the player has unlocked, but not filled. */
const EMPTY: Partial<Record<EMEquipSlot, string>> = {
  [EMEquipSlot.Mounts]: 'Mounts_00_000',
  [EMEquipSlot.Pet]: 'zjm_rk_cw',
};

/** One slot of somebody's equipment: the piece in its frame, and what is special about it. */
export class EquipSlotView<T = any> extends UIItemTemplate.with({
  btn: Button,
  /** The empty look and the filled one; one of them shows. */
  objNoHave: Node,
  objHave: Node,
  itemIcon: Sprite,
  itemQuality: Sprite,
  itemLevel: Label,
  itemGemIconParent: Node,
  objFuMoLevelParent: Node,
  labFuMoLevel: Label,
  /** The enchantment is active. */
  objFuMoIng: Node,
  /** Whether another look than the piece's own is chosen. */
  objAppearancePanel: Node,
  objAppearanceYes: Node,
  objAppearanceNo: Node,
  se_eqicon_bg: optional(Skeleton),
}) {
  declare data: T;
  private spIconGem: Promise<Node | null> | null = null;

  /** The piece, or what stands there for none. */
  protected showPiece(slot: EMEquipSlot, templateId: number | undefined) {
    const { game, itemIcon, itemQuality, itemGemIconParent } = this;
    const isGem = slot === EMEquipSlot.GemSlot;
    itemIcon.node.active = !isGem;
    itemGemIconParent.active = isGem;
    if (templateId === undefined) {
      const icon = slot === EMEquipSlot.Mythic ? game.playerManager.getMythicIcon() : EMPTY[slot];
      if (icon) showPicture(game, itemIcon, icon);
      showPicture(game, itemQuality, `${StringDefine.Quality_ResName}0`);
      showRareLight(this.se_eqicon_bg, 0);
      return;
    }
    const { icon, resBundle, quality } = getItemRow(game, templateId);
    if (isGem) this.spIconGem ??= game.guiManager.addPrefab(itemGemIconParent, 'prefabs/item/UIGemIcon');
    else showPicture(game, itemIcon, icon, resBundle);
    const frame = isGem
      ? StringDefine.Quality_ResName + quality
      : getItemQualityTextAndColor(game, templateId).qualityFrame;
    showPicture(game, itemQuality, frame);
    showRareLight(this.se_eqicon_bg, slot <= EMEquipSlot.Shield ? quality : 0);
  }

  protected showPet(templateId: number | undefined) {
    const { game, itemIcon, itemQuality } = this;
    const row = game.staticConfig.getPetConfigById(templateId ?? 0);
    if (row) showPicture(game, itemIcon, row.icon, 'resources-pet');
    else showPicture(game, itemIcon, EMPTY[EMEquipSlot.Pet]!);
    showPicture(game, itemQuality, StringDefine.Quality_ResName + (row?.quality ?? 0));
  }

  /** Follows the level, in the current language; 0 shows none. */
  protected watchLevel(read: () => number) {
    this.scope.bind(this.itemLevel.node, 'active', () => read() > 0);
    this.scope.bind(this.itemLevel, 'string', () => levelText(read()));
  }

  /** Follows the badges; those of the enchantment go out by themselves. */
  protected watchBadges(slot: EMEquipSlot, read: () => SlotBadges) {
    const { game, scope } = this;
    const { playerManager, staticConfig, timerManager } = game;
    const hasLevel = slot !== EMEquipSlot.GemSlot && slot !== EMEquipSlot.Wing;
    this.watchLevel(() => (hasLevel ? read().level : 0));
    const hasAppearance = () => !!staticConfig.getItemConfigById(read().appearance ?? 0);
    this.objAppearancePanel.active = MARKS_LOOK.includes(slot);
    scope.bind(this.objAppearanceYes, 'active', hasAppearance);
    scope.bind(this.objAppearanceNo, 'active', () => !hasAppearance());
    const canEnchant = playerManager.canFuMo(slot);
    scope.follow(
      () => (canEnchant ? read().enchantLevel : 0),
      (level) => {
        this.objFuMoLevelParent.active = level > 0;
        this.labFuMoLevel.string = String(level);
      },
    );
    scope.bind(this.objFuMoIng, 'active', () => canEnchant && !timerManager.hasCome(read().enchantEndAt));
  }
}
