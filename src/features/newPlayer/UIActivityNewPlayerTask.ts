import { TaskPage } from '../activities/TaskPage';

/** First steps. */
export class UIActivityNewPlayerTask extends TaskPage {
  protected override get source() {
    return this.game.activityNewPlayerManager;
  }
}
