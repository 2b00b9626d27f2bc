import type { GameApplication } from '../../../game/GameApplication';
import { KeepsakeLog } from './KeepsakeLog';

/** What the player has sent, and what has become of it. */
export class UIHelperTradeXinWuSendLog extends KeepsakeLog {
  protected override gifts({ helperManager }: GameApplication) {
    return helperManager.getHelperXinWuSendLogList();
  }
}
