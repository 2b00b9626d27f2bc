import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, ProgressBar, Sprite } from '../../../engine';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { UIFishAtlasCollectRewards } from './UIFishAtlasCollectRewards';

/** A page of the atlas: a water, and how many of its fish the player knows. */
export class UIFishAtlasItem extends UIListItem.with({
  newFishNode: Node,
  labName: Label,
  atlasLockDesc: Label,
  atlasIcon: Sprite,
  known: ProgressBar,
}) {
  declare data: Row<'FishAtlas'>;

  override dataChanged() {
    const { data, game, scope } = this;
    const { fishManager, rootModel, staticConfig } = game;
    const fishes = data.fetters.flatMap((id) => staticConfig.getFishFetterConfigById(id)?.fishes ?? []);
    this.labName.string = data.name;
    this.atlasIcon.image = `fish_bg_${data.id}`;
    scope.follow(
      () => fishes.filter((id) => rootModel.player?.fishAtlases.has(id)).length,
      (count) => {
        this.atlasLockDesc.string = StringUtil.stringFormat(UIText.UIFishAtlas_known, count, fishes.length);
        this.known.progress = count / fishes.length;
      },
    );
    scope.bind(this.newFishNode, 'active', () => fishManager.fishAtlasItemRed(data.id));
  }

  onLookAtlasClick() {
    this.game.guiManager.pushPanel(UIFishAtlasCollectRewards, { fetters: this.data.fetters });
  }
}
