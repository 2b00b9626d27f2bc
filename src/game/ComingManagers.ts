import type { Awards } from '../features/battles/openBattleResult';

/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
  readonly towerManager?: {
    /** 0 as long as no layer was climbed. */
    geMyMaxLayer(): number;
    /** How often he can enter, and how often he has. */
    getPlayMaxTimes(): number;
    getPlayTimes(): number;
  };
  readonly turntableGameManager?: { requestActivateShare(teamId: number): unknown };
  readonly actFireworksManager?: {
    makeFireworksHelp(friendId: string, shareTime: string): Promise<{ suc: boolean; errStr: string }>;
    splitFireworksGoods?(awards: Awards): { otherList: Awards; fireworksList: Awards };
  };
}
