import { Label, Node, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { FishItemInfo } from '../FishItemInfo';
import { showFishDetails } from '../showFishDetails';

/** A kind of fish; only its shadow as long as the player hasn't caught one. */
export class UIAtlasFishItem extends UIItemTemplate.with({
  newNode: Node,
  quality: Sprite,
  icon: Sprite,
  labName: Label,
}) {
  /** Row of Fish. */
  declare data: number;

  override dataChanged() {
    const { data, game, scope } = this;
    const info = new FishItemInfo(game, data);
    this.icon.image = info.icon;
    scope.follow(
      () => game.rootModel.player?.fishAtlases.has(data) ?? false,
      (isKnown) => {
        this.quality.image = isKnown ? info.quality : 'icon_quality_00';
        this.icon.color = isKnown ? '#ffffff' : '#000000';
        this.icon.node.opacity = isKnown ? 255 : 90;
        this.labName.string = isKnown ? info.name : '???';
      },
    );
    scope.bind(this.newNode, 'active', () => game.fishManager.fishAtlasRed(data));
  }

  onFishClick() {
    showFishDetails(this.game, this.data);
  }
}
