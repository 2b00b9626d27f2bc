import { Label } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { PetQualityGroup } from '../PetRules';

/** The pets of one quality. */
export class UIPetTypeAtlasItem extends UIItemTemplate.with({ quality: Label, list: UIItemsEx }) {
  declare data: PetQualityGroup;

  override dataChanged() {
    const { game, data } = this;
    const known = game.petManager.getQualityDesc(data.quality);
    if (known) this.quality.string = known.desc;
    this.list.setData(game, data.confList);
  }
}
