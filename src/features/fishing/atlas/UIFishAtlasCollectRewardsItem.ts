import { AttributeItemData } from '../../../app/AttributeItemData';
import { Label, Node } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { inOrder } from '../tackle/propertyList';

/** What the player doesn't have yet. */
const FAINT = 255 * 0.3;

/** A set of fish. */
export class UIFishAtlasCollectRewardsItem extends UIItemTemplate.with({
  fetterName: Label,
  list: UIItemsEx,
  proItemsEx: UIItemsEx,
  objComplete: Node,
}) {
  /** Row of FishFetter. */
  declare data: number;

  override dataChanged() {
    const { game } = this;
    const row = game.staticConfig.getFishFetterConfigById(this.data);
    if (!row) return;
    this.fetterName.string = row.name;
    this.list.setDataNoDestoryItems(game, row.fishes);
    const bonus = row.effects.map((type, index) => {
      return new AttributeItemData(type, row.effectValues[index] ?? 0, '+');
    });
    this.proItemsEx.setDataNoDestoryItems(game, inOrder(game, bonus));
    this.scope.follow(
      () => row.fishes.every((id) => game.rootModel.player?.fishAtlases.has(id)),
      (isComplete) => {
        this.objComplete.active = isComplete;
        this.proItemsEx.node.opacity = isComplete ? 255 : FAINT;
      },
    );
  }
}
