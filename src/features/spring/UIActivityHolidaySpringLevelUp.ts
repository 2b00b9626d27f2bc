/*
 * Lists the rewards for the tree's height, with the time left and the current height above them.
 * The manager gives the rewards lowest first, and both the list and the search for the row to show
 * turn them round, so that their indexes agree.
 */
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showLevelPacks } from '../activities/showLevelPacks';
import { showTimeLeft } from '../activities/showTimeLeft';
import { UIActivityShopCheckItemData } from '../activities/UIActivityShopCheckItemData';

/** Rewards for the height of the tree. They stand as they grow: the highest on top. */
export class UIActivityHolidaySpringLevelUp extends Panel.with({ lab_time: Label, lab_height: Label, UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { activityHolidaySpringManager: manager } = game;
    showTimeLeft(this, this.lab_time, () => manager.getActiveEndAt(), { form: 'suffix' });
    this.scope.bind(this.lab_height, 'string', () => UIText.spring_text_curHeight + manager.getHeight());
    this.scope.follow(
      () => manager.getLevelUpShopList().reverse(),
      (rewards) =>
        showLevelPacks(game, this.UIItemsEx, rewards, (reward) => {
          return new UIActivityShopCheckItemData(reward, '', '', true, 'm');
        }),
    );
    // This runs once per opening, after the list has been set up; a reward taken later doesn't
    // scroll it again.
    this.showNextReward();
  }

  /** The lowest reward that the player hasn't taken: it waits for him, or is his next goal. */
  private showNextReward() {
    const { activityHolidaySpringManager, shopManager } = this.game;
    const rewards = activityHolidaySpringManager.getLevelUpShopList().reverse();
    // The order is descending, so the last match is the lowest. With heights 30, 20, 10 and only
    // 10 taken, the result is index 1, the 20. When all are taken it is -1.
    this.UIItemsEx.showRow(rewards.findLastIndex((reward) => !shopManager.isSellOut(reward)));
  }

  onBtnHelpClick() {
    this.game.activityHolidaySpringManager.openHelp(this);
  }
}
