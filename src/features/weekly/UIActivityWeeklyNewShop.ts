import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showLevelPacks } from '../activities/showLevelPacks';
import { showTimeLeft } from '../activities/showTimeLeft';
import { showWeekLevel } from './showWeekLevel';

/** The week's shop: what everybody can have, and what opens with the level. */
export class UIActivityWeeklyNewShop extends Panel.with({
  labLv: Label,
  itemIcon: Sprite,
  labTime: Label,
  upItems: UIItemsEx,
  downItems: UIItemsEx,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { activityWeeklyNewManager: manager } = game;
    showWeekLevel(this);
    const onEnd = () => this.onBtnClosedClick();
    showTimeLeft(this, this.labTime, () => manager.getActivityWeeklyClosedAt(), { form: 'suffix', onEnd });
    if (!this.isValid) return;
    // Packs can come while he looks.
    this.scope.follow(
      () => Object.values(manager.getShopCheckList()).map((packs) => packs.map(({ info }) => info)),
      () => {
        const { up, down } = manager.getShopCheckList();
        this.upItems.setDataNoDestoryItems(game, up);
        showLevelPacks(game, this.downItems, down);
      },
    );
  }
}
