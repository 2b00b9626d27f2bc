import type { GameApplication } from '../../../game/GameApplication';
import { UIFishBaseType } from '../../../generated/records';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { EMUIShopType } from '../../shops/EMUIShopType';
import { closeWhenOver } from '../closeWhenOver';

/** Sells baits, and nothing else, to those who are out fishing. */
export class UIFishShopNew extends Panel.with({
  /** Whose shop it is: "fish" or "isLand". */
  titleIconContent: ContentSwitch,
  baitShopList: UIItemsEx,
}) {
  override closesOutside = true;

  override onShow(
    game: GameApplication,
    { fishType }: { fishType: UIFishBaseType } = { fishType: UIFishBaseType.fish },
  ) {
    const { fishManager, shopManager } = game;
    const mode = fishManager.getMode(fishType);
    this.titleIconContent.setName(fishType === UIFishBaseType.holidayIsLand ? 'isLand' : 'fish');
    // What is forbidden here would be money wasted.
    const allowed = () =>
      shopManager.getShoopGoods(EMUIShopType.BaitShop).filter(({ conf }) => !mode.isBaitBanned(conf.showAwardType));
    this.scope.follow(
      () => allowed().map(({ info }) => info),
      () => {
        const goods = allowed().map((entry) => ({ ...entry, ext: { fishType } }));
        this.baitShopList.setData(game, goods);
      },
    );
    closeWhenOver(this, mode);
  }
}
