import { ServerActivity } from '../activities/ServerActivity';

/** The celebration of two game servers that have become one. */
export class ActivityCombineServerManager extends ServerActivity {
  override getInfo() {
    const { playerActivityManager, tesselManager } = this.game;
    return tesselManager.getEntity(playerActivityManager.getPlayerActivity()?.mergeServer);
  }
}
