import { ServerActivity } from '../activities/ServerActivity';

/** The welcome party of whoever is new to the game. */
export class ActivityNewPlayerManager extends ServerActivity {
  override getInfo() {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.newPlayer);
  }
}
