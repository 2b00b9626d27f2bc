import { TaskPage } from '../activities/TaskPage';

/** What the players of both servers strive for. */
export class UIActivityCombineServerTask extends TaskPage {
  protected override get source() {
    return this.game.activityCombineServerManager;
  }
}
