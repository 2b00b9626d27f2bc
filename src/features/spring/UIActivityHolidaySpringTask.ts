/*
 * Feeds the general task page with the festival manager, which a getter looks up at each read.
 */
import { TaskPage } from '../activities/TaskPage';

/** What brings watering cans. */
export class UIActivityHolidaySpringTask extends TaskPage {
  override showMask = true;
  override closesOutside = true;

  protected override get source() {
    return this.game.activityHolidaySpringManager;
  }

  onBtnHelpClick() {
    this.game.activityHolidaySpringManager.openHelp(this);
  }
}
