import { Sprite } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { FishItemInfo } from './FishItemInfo';
import { showFishDetails } from './showFishDetails';

/** A fish that lives in a ground; grey until the player has caught one. A tap tells more about those that he knows. */
export class FishHere extends UIItemTemplate.with({ icon: Sprite, quality: Sprite }) {
  declare data: number;

  override dataChanged() {
    const { data, game, scope } = this;
    const { icon, quality } = new FishItemInfo(game, data);
    this.icon.image = icon;
    this.quality.image = quality;
    scope.bind(this.icon, 'gray', () => game.fishManager.getFishAtlas(data) === null);
  }

  onTap() {
    showFishDetails(this.game, this.data);
  }
}
