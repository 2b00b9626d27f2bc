import { getGDPackageConfigPackDesc } from '../../app/configTexts';
import { arrangeAll, Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { RewardItemData } from '../../items/icons/RewardItemData';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import type { ShopGoodsEntry } from '../shops/ShopGoodsEntry';

/** What a `PackageOffer` of the layout has; for `Panel.with({ ...packageParts })`. */
export const packageParts = {
  bg: Sprite,
  labName: Label,
  /** How much more it is worth. */
  labValue: Label,
  /** Up to three rewards, and more. */
  rewardItems3: UIItemsEx,
  rewardItems: UIItemsEx,
};

type PackageView = { [K in keyof typeof packageParts]: InstanceType<(typeof packageParts)[K]> };

/** Shows a package and what it holds. */
export function showPackage(game: GameApplication, view: PackageView, entry: ShopGoodsEntry) {
  const { conf, list } = game.shopManager.getPackageData(entry, 90);
  game.atlasManager.AttachImage(view.bg, conf.backGroundIcon);
  view.labName.string = getGDPackageConfigPackDesc(game, conf);
  view.labValue.string = `${conf.showMutiple}%`;
  showRewards(game, view.rewardItems3, view.rewardItems, list);
}

/** Up to three rewards stand large in a row of their own. */
export function showRewards(game: GameApplication, few: UIItemsEx, many: UIItemsEx, rewards: RewardItemData[]) {
  few.node.active = rewards.length <= 3;
  many.node.active = !few.node.active;
  (few.node.active ? few : many).setData(game, rewards);
  if (!many.node.active) return;
  // As wide as they are, they stand in the middle; when there is no room for all, they can be moved.
  arrangeAll();
  many.node.width = Math.min(many.scrollView!.content.width, many.node.parent!.width);
}
