import { levelText } from '../../app/amounts';
import { Label, Node, Sprite } from '../../engine';
import type { EMFishSlot } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A piece of tackle on the fishing screen. A tap opens its panel. */
export class TackleIcon extends UIItemTemplate.with({ icon: Sprite, quality: Sprite, labLv: Label, red: Node }) {
  /** Set by the layout: the slot. */
  declare data: EMFishSlot;

  override dataChanged() {
    const { data: slot, game, scope } = this;
    const { fishManager } = game;
    const equip = () => fishManager.getEquipData(slot);
    scope.bind(this.icon, 'image', () => {
      const { templateId = 0, quality = 0 } = equip() ?? {};
      return fishManager.getEquipToolIcon(templateId, quality);
    });
    scope.bind(this.quality, 'image', () => `icon_quality_0${equip()?.quality ?? 1}`);
    scope.bind(this.labLv, 'string', () => levelText(equip()?.level ?? 1));
    scope.bind(this.red, 'active', () => fishManager.equipCanBreak(slot));
  }

  onTap() {
    this.game.functionManager.openEntry('UIFishEquip', this.data);
  }
}
