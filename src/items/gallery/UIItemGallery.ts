/*
 * A panel that fills the item lists with sample data and starts the reward displays by hand.
 * onShow gives each list its rows once; after that the buttons act on their own, each building new
 * awards and handing them to showRewardManager or propInit. Apart from the chest's, the awards
 * come from awardsOf, so they follow the item table.
 */
import { AttributeItemData } from '../../app/AttributeItemData';
import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDAward } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { EMPropertyType, EMValueItemId } from '../enums';
import { UICostIdNumTemplate } from '../icons/UICostIdNumTemplate';

/** Items to tap, rewards to win. */
export class UIItemGallery extends Panel.with({
  awards: UIItemsEx,
  costs: [UICostIdNumTemplate],
  attributes: UIItemsEx,
  upgrades: UIItemsEx,
  box: Node,
}) {
  override showMask = false;
  static override prefabUrl = 'prefabs/dev/UIItemGallery';
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    this.awards.setData(game, this.awardsOf(100).values());
    this.costs[0].setData(game, EMValueItemId.Gold, 12800, true);
    this.costs[1].setData(game, EMValueItemId.Diamond, 0, true);
    // Each value is ten times the one before: 0.042, 0.42 and 4.2, for small and large numbers in
    // one list.
    const attributes = [EMPropertyType.Hp, EMPropertyType.Atk, EMPropertyType.Crit].map(
      (type, index) => new AttributeItemData(type, 0.042 * 10 ** index),
    );
    this.attributes.setData(game, attributes);
    // Object.assign changes the objects that the list above was given and returns them. The third
    // gets an empty next level, to show a row without one.
    this.upgrades.setData(
      game,
      attributes.map((one, index) => Object.assign(one, { valueAddStr: '+', nextLevelNum: index < 2 ? '+99' : '' })),
    );
  }

  /** That many different items, each another number of times. */
  private awardsOf(count: number) {
    // Starts at the second row of the table; a table with fewer rows gives fewer awards. The
    // counts run 1, 18, 35 and so on.
    const rows = this.game.staticConfig.ItemConfigList.slice(1, count + 1);
    return new Map(
      rows.map(({ id }, index) => [index, Object.assign(new GDAward(), { templateId: id, count: 1 + index * 17 })]),
    );
  }

  onOneClick() {
    this.game.showRewardManager.showUIShowGetItems(this.awardsOf(1), true);
  }

  onThreeClick() {
    this.game.showRewardManager.showUIShowGetItems(this.awardsOf(3), true);
  }

  onSevenClick() {
    this.game.showRewardManager.showUIShowGetItems(this.awardsOf(7), true);
  }

  onAllClick() {
    this.game.showRewardManager.showUIShowGetItems(this.awardsOf(100), true);
  }

  onBoxClick() {
    const { x, y } = this.box.toWorld();
    const won = [EMValueItemId.Gold, EMValueItemId.Diamond, EMValueItemId.Pearl];
    // The awards differ in item only; entries() then gives the map the keys 0, 1 and 2.
    const awards = won.map((templateId) => Object.assign(new GDAward(), { templateId, count: 1286 }));
    this.game.propInit.showTurntableReward(x, y, new Map(awards.entries()));
  }
}
