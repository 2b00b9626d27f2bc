import type { Awards } from '../features/battles/openBattleResult';
import type { ShareHelperZengSongXinWuData } from '../platform/ShareManager';

/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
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
    requestActivateShare(targetId: string, targetUid: number): unknown;
    requestLingQuXinWuShare(targetId: string, targetUid: number, shareData: ShareHelperZengSongXinWuData): unknown;
    requestEventZhuLiShare(targetId: string, targetUid: number): unknown;
  };
  readonly turntableGameManager?: { requestActivateShare(teamId: number): unknown };
  readonly actFireworksManager?: {
    makeFireworksHelp(friendId: string, shareTime: string): Promise<{ suc: boolean; errStr: string }>;
    splitFireworksGoods?(awards: Awards): { otherList: Awards; fireworksList: Awards };
  };
}
