import { levelText } from '../../../app/amounts';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { grouped, propertyList } from '../tackle/propertyList';

/** What fishing does for the player's hunter: his aquarium, and his atlas. */
export class UIFishAttributeTip extends Panel.with({
  aquariumLv: Label,
  aquariumList: UIItemsEx,
  atlasList: UIItemsEx,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { fishManager } = game;
    this.scope.bind(this.aquariumLv, 'string', () => levelText(fishManager.getFishBoxData()?.fishBoxLevel || 1));
    this.aquariumList.setData(game, grouped(game, propertyList(game, fishManager.getFishAttribute())));
    this.atlasList.setData(game, grouped(game, propertyList(game, fishManager.getAllAtlasPropertyData())));
  }
}
