import type { Awards } from '../features/battles/openBattleResult';
import type { TradeBoard } from '../features/trade/TradeBoard';

/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
  /** The parties' games are played on the trading board. */
  readonly activityAnchorManager?: { makeAnchorTradeMapData(): TradeBoard };
  readonly turntableGameManager?: { requestActivateShare(teamId: number): unknown };
  readonly actFireworksManager?: {
    makeFireworksHelp(friendId: string, shareTime: string): Promise<{ suc: boolean; errStr: string }>;
    splitFireworksGoods?(awards: Awards): { otherList: Awards; fireworksList: Awards };
  };
}
