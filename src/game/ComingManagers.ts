import type { Awards } from '../features/battles/openBattleResult';
import type { ShareHelperZengSongXinWuData } from '../platform/ShareManager';

/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
  readonly towerManager?: {
    /** 0 as long as no layer was climbed. */
    geMyMaxLayer(): number;
    /** How often he can enter, and how often he has. */
    getPlayMaxTimes(): number;
    getPlayTimes(): number;
  };
  readonly tradeManager?: { getTradeInfo(): { requestAcceptInvite(targetId: string): Promise<unknown> } | null };
  readonly helperManager?: {
    /** Set just before the employer's `UIPlayerInfo` is opened, which takes it back. */
    helperManagerOpenUIPlayerInfo?: boolean;
    getAddFightItemMaxLimitCount(): number;
    /** Fishing energy beyond the usual. */
    getAddFishEnergyMaxmum?(): number;
    /** The fraction by which fish orders bring more. */
    getAddFishOrderAward?(): number;
    /** More places where mounts explore, and the fraction by which each finds more. */
    getMountAddGridCount?(): number;
    AddMountLiangCaoXiaoLv?(): number;
    /** More free spins of the treasure journey that can be bought a day. */
    getXunBaoAddFreeTimes?(): number;
    requestActivateShare(targetId: string, targetUid: number): unknown;
    requestLingQuXinWuShare(targetId: string, targetUid: number, shareData: ShareHelperZengSongXinWuData): unknown;
    requestEventZhuLiShare(targetId: string, targetUid: number): unknown;
  };
  readonly actFireworksManager?: {
    makeFireworksHelp(friendId: string, shareTime: string): Promise<{ suc: boolean; errStr: string }>;
    splitFireworksGoods?(awards: Awards): { otherList: Awards; fireworksList: Awards };
  };
}
