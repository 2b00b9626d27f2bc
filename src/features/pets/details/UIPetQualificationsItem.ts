import { Label, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { PetQualification } from '../PetRules';
import { QualificationsComposeTab } from '../QualificationsComposeTab';
import { showPetPicture } from '../showPet';

/** One aptitude of a pet. */
export class UIPetQualificationsItem extends UIItemTemplate.with({ icon: Sprite, count: Label }) {
  declare data: PetQualification;

  override dataChanged() {
    const { type, count } = this.data;
    showPetPicture(this.game, this.icon, this.game.petManager.getPetQualificationsIcon(type));
    this.count.string = type === QualificationsComposeTab.ingore ? `${count}%` : `${count}`;
  }
}
