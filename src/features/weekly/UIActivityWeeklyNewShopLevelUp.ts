import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showLevelPacks } from '../activities/showLevelPacks';
import { showTimeLeft } from '../activities/showTimeLeft';
import { showWeekLevel } from './showWeekLevel';

/** A reward for each step of the week level. */
export class UIActivityWeeklyNewShopLevelUp extends Panel.with({
  labLv: Label,
  itemIcon: Sprite,
  labTime: Label,
  UIItemsEx,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { activityWeeklyNewManager: manager } = game;
    showWeekLevel(this);
    showTimeLeft(this, this.labTime, () => manager.getActivityWeeklyClosedAt(), { form: 'suffix' });
    this.scope.follow(
      () => manager.getShopLevelUpList(),
      (list) => showLevelPacks(game, this.UIItemsEx, list),
    );
  }
}
