import { levelText } from '../../app/amounts';
import { Label, Sprite } from '../../engine';
import type { GDResourcePreview } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A load of another home, seen from outside. */
export class UIHomePreviewResItem extends UIItemTemplate.with({ itemIcon: Sprite, labItemLevel: Label }) {
  declare data: GDResourcePreview | null;

  override dataChanged() {
    const row = this.data && this.game.staticConfig.getHomeResourceConfigById(this.data.templateId);
    this.itemIcon.image = row?.icon ?? '';
    this.labItemLevel.string = row ? levelText(row.level, 'LV') : '';
  }
}
