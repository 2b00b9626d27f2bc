import type { GameApplication } from '../../../game/GameApplication';
import { KeepsakeLog } from './KeepsakeLog';

/** What the player has got from friends. */
export class UIHelperTradeXinWuRecvLog extends KeepsakeLog {
  protected override gifts({ helperManager }: GameApplication) {
    return helperManager.getHelperXinWuRecvLogList();
  }
}
