import { RichText, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { View } from '../../../ui/View';
import { showPetPicture } from '../showPet';

/** One page of the guide. */
export class UIPetGuideItem extends View.with({ icon: Sprite, desc: RichText }) {
  setData(game: GameApplication, iconStr: string, desc: string) {
    showPetPicture(game, this.icon, iconStr);
    this.desc.string = desc;
  }
}
