import type { Ref } from '@vue/reactivity';
import { Node, Sprite } from '../../../engine';
import type { GDItem } from '../../../generated/records';
import { showPicture } from '../../../items/icons/showPicture';
import { getItemRow } from '../../../items/itemRows';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

interface BlueprintChoice {
  data: GDItem;
  chosen: Ref<GDItem | null>;
}

/** A blueprint that the player has. */
export class UIGemPaneTuZhiItem extends UIItemTemplate.with({
  quality: Sprite,
  icon: Sprite,
  /** He wears it. */
  objMaskUsed: Node,
  objSelect: Node,
}) {
  declare data: BlueprintChoice;

  override dataChanged() {
    const { data: blueprint, chosen } = this.data;
    const { game, scope } = this;
    const { icon, quality, resBundle } = getItemRow(game, blueprint.templateId);
    showPicture(game, this.icon, icon, resBundle);
    showPicture(game, this.quality, `icon_quality_0${quality}`);
    scope.bind(this.objMaskUsed, 'active', () => game.gemstoneManager.isUsedBlueprint(blueprint));
    scope.bind(this.objSelect, 'active', () => chosen.value?.id === blueprint.id);
  }

  onBtnClick() {
    this.data.chosen.value = this.data.data;
  }
}
